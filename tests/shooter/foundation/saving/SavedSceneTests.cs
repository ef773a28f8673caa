using Vantrel.Shooter;

namespace Vantrel.Tests;

public sealed class SavedSceneTests : IDisposable
{
    private readonly TestWorld m_World = new();
    private readonly TolvSerializedGameObject m_Key = SavedNote.On("Key", template: "Key").Require<TolvSerializedGameObject>();
    private readonly PooledObject m_Shell = SavedNote.On("Shell", template: "Shell").Add(new PooledObject());

    public SavedSceneTests()
    {
        Scenes.Define(new("Room", () =>
        [
            new("Info", components: [new SceneSaveInfo { m_Prefabs = [m_Key, m_Shell.Require<TolvSerializedGameObject>()] }]),
            SavedNote.On("Desk", children: [SavedNote.On("Drawer").With(new SavedNote()), SavedNote.On("Secret").Hidden()]),
            new("Shelf", children: [SavedNote.On("Book"), SavedNote.On("Book")]),
            SavedNote.On("Key", template: "Key"),
        ]));
        m_World.Load("Room");
    }

    private static SceneSaveInfo Room => SceneSaveInfo.currentActiveScene!;

    public void Dispose() => m_World.Dispose();

    [Fact]
    public void DestroyedObjectsStayAwayAndNamesakesAreToldApartOverTwoLoads()
    {
        Notes("Book")[1].m_Number = 2;
        Notes("Book")[0].Object.DestroyNow();
        Notes("Secret")[0].Object.DestroyNow(); // never active, so it says no goodbye

        SaveAndLoad();
        SaveAndLoad();

        Assert.Equal(2, Assert.Single(Notes("Book")).m_Number);
        Assert.Empty(Notes("Secret"));
    }

    [Fact]
    public void ReferencesFindMadeObjectsAndTheRightOneOfTwoComponents()
    {
        var box = Saved("Desk").serializedChildren.CreateChildObject("Box");
        box.saveName = true;
        var made = box.InstantiatePrefab(m_Key.Require<SavedNote>());
        (made.m_Number, made.m_Other, Notes("Book")[0].m_Other) = (5, Notes("Drawer")[1], made);
        Notes("Drawer")[0].m_Other = Notes("Drawer")[1];

        SaveAndLoad();
        SaveAndLoad();

        made = Notes("Book")[0].m_Other!;
        Assert.Equal(("Desk/Box/Key", 5), (made.Object.Path, made.m_Number));
        Assert.Equal(
            [Notes("Drawer")[1], Notes("Drawer")[1], null],
            [made.m_Other, .. Notes("Drawer").Select(note => note.m_Other)]);
    }

    [Fact]
    public void ObjectsThatMovedFromTheRootIntoAnotherAreThereOnce()
    {
        var placed = Saved("Key");
        var made = Room.InstantiatePrefab(m_Key);
        (placed.Require<SavedNote>().m_Number, made.Require<SavedNote>().m_Number) = (1, 2);
        placed.SetParent(Saved("Drawer"));
        made.SetParent(Saved("Drawer"));

        SaveAndLoad();

        Assert.Equal(
            [("Desk/Drawer/Key", 1), ("Desk/Drawer/Key", 2)],
            Notes("Key").Select(note => (note.Object.Path, note.m_Number)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AComponentThatFailsStopsNoOther(bool whileWriting)
    {
        foreach (var note in Scenes.FindAll<SavedNote>([]))
            note.m_Number = 7;
        Notes("Drawer")[0].m_Fails = whileWriting;

        SaveAndLoad(beforeReading: () => Notes("Drawer")[0].m_Fails = !whileWriting);

        Assert.Equal([0, 7, 7], Notes("Drawer").Concat(Notes("Key")).Select(note => note.m_Number));
        Assert.Contains("Desk/Drawer", Assert.Single(m_World.TakeErrors()));
    }

    [Fact]
    public void AReferenceToWhatIsNotSavedIsRefused()
    {
        Saved("Desk").m_ChildObjects = [Saved("Drawer")];

        SaveData.Write(writer =>
        {
            Assert.False(writer.WriteTransformReference("a", Saved("Drawer").Transform, Saved("Key")));
            Assert.False(writer.WriteComponentReference("b", Room, Saved("Key")));
            Assert.False(writer.WriteComponentReference("c", "text", Saved("Key")));
            Assert.False(writer.WriteGameObjectReference("", null, Saved("Key")));
        });

        Assert.Equal(4, m_World.TakeErrors().Distinct().Count());
    }

    [Fact]
    public void APoolComesBackWithItsCopiesInUseAndTakesThemBack()
    {
        PoolManager.CreatePool(m_Shell, 5);
        var taken = Enumerable.Range(0, 4).Select(_ => PoolManager.GetPooledObject<PooledObject>(m_Shell)!).ToArray();
        taken[1].ReturnToPool();
        taken[2].ReturnToPool();

        SaveAndLoad();
        m_World.RunFrames();

        Assert.Equal([5, 2], Keys(Scenes.FindAll<PooledObject>([])));
        Scenes.FindFirst<PooledObject>()!.ReturnToPool();
        m_World.RunFrames();
        Assert.Equal([1, 2, 3, 4, 5], Keys(Notes("Shell")).Order());

        static IEnumerable<int> Keys(IEnumerable<Component> copies) =>
            copies.Select(copy => copy.Require<TolvSerializedGameObject>().serializationKey);
    }

    [Fact]
    public void APoolWithNothingInUseIsFilledAgain()
    {
        PoolManager.CreatePool(m_Shell, 5);

        SaveAndLoad();

        Assert.NotNull(PoolManager.GetPooledObject<SavedNote>(m_Shell));
        Assert.Single(Scenes.FindAll<ScenePoolHandler>([]));
    }

    [Fact]
    public void TheBufferCarriesMadeObjectsOnceWithTheSettingsOfItsMode()
    {
        m_Key.m_Overrides = [new() { m_Position = TransformSerialization.Ignore }];
        var made = Room.InstantiatePrefab(m_Key, Vector3.One, Quaternion.Identity);
        made.InstantiatePrefab(m_Shell).Require<SavedNote>().m_Number = 3;
        Assert.False(SaveGameManager.SaveGameObjectsToBuffer([made, Saved("Desk")], SaveMode.Persistence));
        Assert.EndsWith("Invalid: Desk", Assert.Single(m_World.TakeErrors()));

        Assert.True(SaveGameManager.SaveGameObjectsToBuffer([null, made], SaveMode.Persistence));
        m_World.Load("Room");
        var carried = SaveGameManager.LoadGameObjectsFromBuffer(Room.sceneObjects)!;

        Assert.Equal((null, Vector3.Zero, 3), (carried[0], carried[1]!.Transform.Position, Notes("Shell")[0].m_Number));
        Assert.Null(SaveGameManager.LoadGameObjectsFromBuffer(Room.sceneObjects));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void ALimiterOverrulesTheSettingsOfAMode(bool limits, int number)
    {
        m_Shell.Require<TolvSerializedGameObject>().m_Overrides =
            [new() { m_FilterTolvComponents = TolvSerializationFilter.Exclude }];
        m_Shell.Object.Add(new Limiter { restrictTolvComponents = limits });
        var made = Room.InstantiatePrefab(m_Shell).Require<TolvSerializedGameObject>();
        made.Require<SavedNote>().m_Number = 3;

        Assert.True(SaveGameManager.SaveGameObjectsToBuffer([made], SaveMode.Persistence));
        m_World.Load("Room");

        Assert.Equal(number, SaveGameManager.LoadGameObjectsFromBuffer(Room.sceneObjects)![0]!.Require<SavedNote>().m_Number);
    }

    [Fact]
    public void FiltersAndSpacesDecideWhatComesBack()
    {
        var (from, to) = (Build(), Build());
        from.Transform.Parent!.Position = new Vector3(10f, 0f, 0f);
        from.Transform.LocalScale = new Vector3(2f);
        from.GetAllInChildren<SavedNote>([]).ForEach(note => note.m_Number = 1);

        SaveData.CopyTree(from, to);

        Assert.Equal((10f, 2f), (to.Transform.Position.X, to.Transform.LocalScale.X));
        Assert.Equal([0, 1, 0], to.GetAllInChildren<SavedNote>([]).Select(note => note.m_Number));

        SceneObject Build()
        {
            var cart = SavedNote.On("Cart", children: [SavedNote.On("Kept"), SavedNote.On("LeftOut")]);
            var tsgo = cart.Require<TolvSerializedGameObject>();
            (tsgo.m_Position, tsgo.m_LocalScale) = (TransformSerialization.WorldSpace, true);
            tsgo.m_FilterTolvComponents = TolvSerializationFilter.Include;
            tsgo.m_ChildObjects = [cart.RequireChild("LeftOut").Require<TolvSerializedGameObject>()];
            return m_World.Add(new SceneObject("Track")).AddChild(cart);
        }
    }

    [Fact]
    public void AnAnimatorGoesOnWithItsFadeAndWhatHasEndedStaysSo()
    {
        var (from, to) = (Build(), Build());
        from.SetFloat(NameHash.Of("Speed"), 2.5f);
        from.SetLayerWeight(1, 0.4f);
        m_World.Run(1.2f);
        from.CrossFade("Run", seconds: 1f, layer: 0);
        m_World.Run(0.25f);
        to.SetTrigger(NameHash.Of("Jump"));

        SaveData.CopyTree(from.Object, to.Object);

        Assert.Equal(
            (2.5f, false, 0.4f),
            (to.GetFloat(NameHash.Of("Speed")), to.GetBool(NameHash.Of("Jump")), to.GetLayerWeight(1)));
        Assert.Equal(("Walk", "Run", 1f), (to.Current().Name, to.Fade()!.Value.To.Name, to.Current(1).Played));
        Assert.Equal(0.45f, to.Current().Played, 0.01f);
        Assert.Equal(0.75f, to.Fade()!.Value.Seconds, 0.01f);

        Animator Build()
        {
            var animator = m_World.Add(new Animator(new AnimatorGraph(
                [AnimatorParameter.Float("Speed"), AnimatorParameter.Trigger("Jump")],
                [new(new("Walk") { Loops = true }, new("Run") { Loops = true }), new(new AnimatorState("Open"))])));
            animator.Object.Add(new TolvSerializedGameObject { m_OtherComponents = [animator] });
            return animator;
        }
    }

    [Fact]
    public void TheBufferServesWhileASaveIsBeingWritten()
    {
        var made = Room.InstantiatePrefab(m_Key);

        Assert.True(SaveGameManager.AutoSave());
        Assert.True(SaveGameManager.SaveGameObjectsToBuffer([made], SaveMode.Persistence));
        m_World.Load("Room");

        Assert.True(SaveGameManager.AutoSave());
        Assert.NotNull(Assert.Single(SaveGameManager.LoadGameObjectsFromBuffer(Room.sceneObjects)!));
    }

    private static List<SavedNote> Notes(string name) =>
        Scenes.FindAll<SavedNote>([], includeInactive: true).FindAll(note => note.Object.Name == name);

    private static TolvSerializedGameObject Saved(string name) => Notes(name)[0].Require<TolvSerializedGameObject>();

    private void SaveAndLoad(Action? beforeReading = null)
    {
        var reader = SaveData.Write(writer => Room.WriteData(writer));
        m_World.Load("Room");
        beforeReading?.Invoke();
        Room.ReadData(reader);
    }

    private sealed class Limiter : Component, ITolvSerializedGameObjectLimiter
    {
        public bool restrictChildObjects => false;
        public bool restrictTolvComponents { get; init; }
        public bool restrictOtherComponents => false;
    }
}
