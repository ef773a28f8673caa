/*
 * Builds a small yard for trying out saving and loading, and scripts the pictures of it. The
 * buttons made by Controls do the work, and the scripts press those same buttons, so a person and
 * a shot take the same path. MessUp changes the yard, MessUpAndSave saves it, and StartLoading
 * loads it back once or more. One SaveYard holds the crate and ball prefabs that the save info,
 * the pool and the buttons share, and it must sit on the same object as SceneSaveInfo, where
 * DropCrate looks for it.
 */
using Vantrel.Shooter;
using static Vantrel.Kit.Widgets;

namespace Vantrel.Workbench;

/// <summary>
/// Crates to shove about, break and add, and a ball to throw: something of everything that a save must bring back.
/// </summary>
internal sealed class SaveYard : Component
{
    public const string Name = "SaveYard";

    private const int k_Crates = 13;

    /// <summary>
    /// Serves as the pattern for added crates and is also listed in m_Prefabs. Both places must use
    /// this same instance.
    /// </summary>
    private readonly TolvSerializedGameObject m_Crate = Crate("NewCrate", default).Require<TolvSerializedGameObject>();
    private readonly PooledObject m_Ball = Ball().Require<PooledObject>();

    public static readonly Shot[] Shots =
    [
        new("save-yard", Name, yard => yard.Run(0.2f)),
        new("save-yard-saved", Name, MessUpAndSave),
        new("save-yard-loading-first", Name, yard => StartLoading(yard, times: 1)),
        new("save-yard-loading-again", Name, yard => StartLoading(yard, times: 2)),
        new("save-yard-loaded", Name, yard =>
        {
            StartLoading(yard, times: 1);
            yard.RunUntil(() => !SaveGameManager.inProgress);
        }),
    ];

    public static IEnumerable<SceneObject> Build()
    {
        var yard = new SaveYard();
        var ball = yard.m_Ball.Require<TolvSerializedGameObject>();
        // The box is 1 thick and centred at -0.5, so its top lies at 0, where the crates'
        // colliders begin.
        var ground = new Vector3(30f, 1f, 30f);
        return
        [
            new("Light", components: [new Lighting()]),
            new("Eye", new Vector3(0f, 5f, -7.5f), new Vector3(30f, 0f, 0f), components:
                [new Camera { FieldOfView = 45f, Background = Color.Hex(0xA9C8E4) }]),
            new("Ground", new Vector3(0f, -0.5f, 0f), components:
                [new MeshView { Mesh = Shapes.Box(ground, Color.Hex(0xD6CCB9)) }, new BoxCollider { Size = ground }]),
            new("Crates", children: Enumerable.Range(0, k_Crates).Select(PlacedCrate)),
            ScenePoolHandler.Build(new PoolInfo(yard.m_Ball, 4)),
            Controls(yard),
            new("Yard", components:
            [
                yard,
                new SceneSaveInfo { m_DisplayName = "The yard", m_Prefabs = [yard.m_Crate, ball] },
            ]),
        ];
    }

    /// <summary>Twelve crates moved, one broken, one new, and the ball in the air.</summary>
    public static void MessUp(Driver yard)
    {
        // The order matters: breaking first leaves twelve of the thirteen crates to shove, and the
        // new one is added after the shove, so it only falls.
        yard.Press("Break", "Shove", "Add");
        yard.Run(2f);
        yard.Press("Throw");
        // Short enough that the ball is still in flight when the save is made, so its velocity has
        // to come back as well as its place.
        yard.Run(0.25f);
    }

    private static void MessUpAndSave(Driver yard)
    {
        MessUp(yard);
        yard.Press("Save");
        // A save takes time. Without this wait, a caller could press Load before there is anything
        // to load.
        yard.RunUntil(() => SaveGameManager.canQuickLoad);
    }

    private static void StartLoading(Driver yard, int times)
    {
        MessUpAndSave(yard);
        for (var i = 0; i < times; i++)
        {
            // On the second round this holds the press back until loading is allowed again after
            // the first.
            yard.RunUntil(() => SaveGameManager.canQuickLoad);
            yard.Press("Load");
        }
        // Stops with the loading under way. The "loaded" shot goes on from here until inProgress
        // is false.
        yard.Run(1.2f);
    }

    private static SceneObject Controls(SaveYard yard) => Canvas("Controls",
    [
        Row("Buttons", From(Anchor.Bottom, 0f, -70f, 1400f, 72f), gap: 16f, children:
        [
            Command("Shove", () => Crates().ForEach(crate => crate.Velocity = Chance.OnSphere() * 3f + Vector3.Up * 3f)),
            Command("Break", () => Crates().FirstOrDefault()?.Object.Destroy()),
            Command("Add", yard.DropCrate),
            Command("Throw", yard.ThrowBall),
            Command("Save", () => SaveGameManager.QuickSave()),
            Command("Load", () => SaveGameManager.QuickLoad()),
        ]),
        Notice("Saving...", SaveUIPopup.OnEvent.SaveInProgress, top: 60f),
        Notice("Not saved", SaveUIPopup.OnEvent.SaveFailed, top: 120f),
    ]);

    private static SceneObject Command(string name, Action onClick) => Button(name, name, Centered(200f, 72f), onClick: onClick);

    private static SceneObject Notice(string text, SaveUIPopup.OnEvent on, float top) =>
        TagLabel(on.ToString(), text, From(Anchor.TopRight, -130f, top, 180f, 48f))
            .With(new UiGroup(), new SaveUIPopup { m_OnEvent = on });

    private void DropCrate() => Require<SceneSaveInfo>().InstantiatePrefab(m_Crate, new(0f, 3f, -2f), Chance.Rotation());

    /// <summary>
    /// Taken from the pool that Build fills with four balls, and given its speed at once.
    /// </summary>
    private void ThrowBall() =>
        PoolManager.GetPooledObject<Body>(m_Ball, new(-4f, 1f, -1f), Quaternion.Identity)!.Velocity = new(4f, 6f, 1f);

    /// <summary>
    /// A body with a PooledObject is a ball, so leaving those out keeps Shove and Break to the
    /// crates.
    /// </summary>
    private static List<Body> Crates() => Scenes.FindAll<Body>([]).FindAll(body => body.Get<PooledObject>() == null);

    /// <summary>
    /// Lays out rows of five, 1.5 apart and centred on x = 0. Index 0 stands at (-3, 0, 0) and
    /// index 7 at (0, 0, 1.5); the third row holds the last three.
    /// </summary>
    private static SceneObject PlacedCrate(int index) => Crate($"Crate{index}", new Vector3(index % 5 - 2, 0f, index / 5) * 1.5f);

    private static SceneObject Crate(string name, Vector3 at) => Saved(name, at, template: "YardCrate",
        new MeshView { Mesh = ModelFile.Load("mission/props/crate-small").Mesh },
        new BoxCollider { Center = new(0f, 0.35f, 0f), Size = new(0.7f) });

    private static SceneObject Ball() => Saved("Ball", default, template: "YardBall",
        new MeshView { Mesh = Shapes.Sphere(0.25f, Palette.CardRed) },
        new SphereCollider { Radius = 0.25f, Bounce = 0.5f },
        new TemporaryPooledObject());

    private static SceneObject Saved(string name, Vector3 at, string template, params Component[] components)
    {
        var body = new Body { Mass = 10f, Interpolates = true };
        // The ID comes from the template and not the object's name, so placed and added crates
        // share one. The body listed here is the same instance that goes onto the object below, so
        // its state is saved with it.
        var tsgo = new TolvSerializedGameObject { m_PrefabStrongID = NameHash.Of(template), m_OtherComponents = [body] };
        return new SceneObject(name, at, components: [.. components, body, tsgo]);
    }
}
