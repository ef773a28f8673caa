/*
 * Checks building from the backpack: when a button comes alive, what a click builds and costs, and
 * what stops it. Begin stocks three planks and brings up a Barricade preview, which becomes the
 * building itself once the click counts. Most tests therefore keep the preview and look at its
 * collider, material and place afterwards, together with the planks left and the weapon in hand.
 * The last test plays in the yard, where the finished barricade has to turn a zombie aside.
 */
using Vantrel.Survival;
using static Vantrel.Levels.DepotItems;

namespace Vantrel.Tests;

public sealed class PlacementTests : KitTest
{
    private static readonly Vector3 s_Spot = new(0f, 0f, 3f);

    private static ObjectPlacement Placement => Scenes.FindFirst<ObjectPlacement>()!;

    [Fact]
    public void AButtonIsDeadUntilItsCostIsInTheBackpack()
    {
        Stand();
        Me.Give(Planks);
        // A Barricade costs two planks. One is carried and the other lies in the open box, where
        // it must not count.
        Me.Use(AddBox(Create(Planks), Create(Scrap)).Object);
        Me.OpenBag();
        Assert.Equal((false, false), (World.CanPress("Barricade"), World.CanPress("Lamp")));

        Me.Drag(Me.Element(Scrap), Me.CellAt(4, 3));

        Assert.Equal((false, true), (World.CanPress("Barricade"), World.CanPress("Lamp")));
    }

    [Fact]
    public void AClickBuildsForTheCostAndFiresNoShot()
    {
        var preview = Begin();
        var (collider, look) = (preview.Require<Collider>(), preview.RequireInChildren<MeshView>());
        // A preview has no collision, wears the canBuild material and puts the weapon away.
        Assert.Equal((false, Placement.canBuild, null), (collider.Enabled, look.Material, InHand));
        InputFeed.TurnWheel(3f);
        World.RunFrames();
        InputFeed.TurnWheel(1f);
        World.Run(2f);

        // The button stays down after the building stands and the pistol is back in hand; the 36
        // rounds below show that this fires nothing.
        World.Hold(1f, Key.MouseLeft);

        Assert.Equal("Pistol rounds 36 at 0,0; Planks at 0,3; Pistol at 200,200", Carried());
        Assert.Equal((true, null, Pistol), (collider.Enabled, look.Material, InHand));
        // Each mesh gets its own material back: none for the first, Glow for the reflector that
        // Begin added.
        Assert.Same(Material.Glow, preview.RequireChild("Reflector").Require<MeshView>().Material);
        Assert.InRange(Vector3.Distance(s_Spot, preview.Transform.Position), 0f, 0.03f);
        Assert.Equal(20f, preview.Transform.Angles.Y, 0.1f);
    }

    [Fact]
    public void ADoubleClickOnABuildingOnlyChoosesIt()
    {
        Begin();
        Me.OpenBag();

        // The view still rests on a spot fit for building, so a second click that counted would
        // place the preview and clear objectToPlace.
        World.DoubleClick("Barricade");
        World.Run(0.2f);

        Assert.NotNull(Placement.objectToPlace);
    }

    [Theory]
    [InlineData("on concrete", true, 3)]
    [InlineData("in the air", true, 3)]
    [InlineData("with the right button", false, 3)]
    [InlineData("without the planks", false, 1)]
    public void NothingIsBuiltOrPaid(string how, bool goesOn, int planks)
    {
        var preview = Begin();
        if (how == "on concrete")
            World.Add(Levels.Blocks.Block(s_Spot, new(2f, 0.05f, 2f), Color.White));
        if (how == "in the air")
            Me.LookAt(new(0f, 0f, 5.2f)); // it floats just above the ground, which is out of reach
        // Two of the three planks go, leaving one, which is less than the cost.
        for (var i = 0; how == "without the planks" && i < 2; i++)
            Bag.RemoveItem(Me.Element(Planks));
        World.Run(0.2f);

        World.Tap(how == "with the right button" ? Key.MouseRight : Key.MouseLeft);

        Assert.Equal((goesOn, goesOn ? null : Pistol), (preview.Exists(), InHand));
        Assert.Equal(planks, Bag.inventoryItems.Count(element => element.item.title == Planks));
        // A cancelled preview no longer exists, so its material is checked only where it goes on.
        Assert.True(!goesOn || preview.RequireInChildren<MeshView>().Material == Placement.cantBuild);
    }

    [Fact]
    public void TheZombieMustWalkRoundABarricade()
    {
        Me.Enter(Levels.DepotYardScene.Name);
        Array.ForEach([Planks, Planks], title => Me.Give(title));
        var zombie = Scenes.FindFirst<ZombieNPC>()!;
        var between = zombie.Transform.Position + Vector3.Back * 5f;
        // Zombie, barricade and player stand in one line along z, so the straight way to the
        // player is blocked.
        Me.StandAt(between + Vector3.Back * 4f);
        Me.Preview("Barricade", between);
        World.Tap(Key.MouseLeft);

        zombie.isWorried = true;
        World.RunUntil(() => zombie.Transform.Position.Z < between.Z);

        // A sideways distance of at least 1 while passing shows that he went round and not
        // through.
        Assert.InRange(MathF.Abs(zombie.Transform.Position.X - between.X), 1f, 1.5f);
        World.RunUntil(() => Me.Stats.health < 100, seconds: 5f);
    }

    private SceneObject Begin()
    {
        // The reflector is added to the template before any preview is made from it.
        Stand(player => player.RequireInChildren<BuildingButton>().m_Building.BuildingTemplate
            .AddChild(new("Reflector", components: [new MeshView { Material = Material.Glow }])));
        for (var i = 0; i < 3; i++)
            Me.Give(Planks);
        Me.LookAt(s_Spot); // so that the click on the button could build, if it counted
        Me.Preview("Barricade", s_Spot);
        return Placement.objectToPlace!;
    }
}
