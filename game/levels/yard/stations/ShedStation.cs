/*
 * Builds a wooden shed and the darkness inside it. Build merges the walls, roof and furniture into
 * fixed geometry and leaves the dummy, the dark zone and the switch apart. The dark zone is a
 * trigger with a Lighting of its own: DarkZone notes who is inside and, frame by frame, blends
 * that Lighting between the day's values and near black. The constants along z tie the walls to
 * the trigger, so moving a wall moves the darkness with it.
 */
using Vantrel.Shooter;
using static Vantrel.Levels.Blocks;

namespace Vantrel.Levels;

/// <summary>A shed without windows, to try lights in. A screen behind its door keeps the day out of sight.</summary>
internal static class ShedStation
{
    public const string Name = "Dark shed";

    public const string Help = """
        Bring a light: the torch, or the
        carbine from the second lane
        """;

    /// <summary>Where to stand inside, and the feet of the dummy that stands in the dark.</summary>
    public static readonly Vector3 Inside = new(1f, 0f, 7.2f), Dummy = new(0f, 0f, 13f);

    /// <summary>
    /// These are the middles of walls that are 0.2 thick, so the screen fills 5.9 to 6.1.
    /// </summary>
    private const float k_Front = 4f, k_Screen = 6f, k_Back = 14.4f; // along z
    private const float k_Width = 8f, k_Height = 3f, k_Wall = 0.2f, k_Door = 1.6f, k_DoorHeight = 2.3f;

    /// <summary>
    /// The switch stands at z = 3.4, outside the front wall and to the right of the door.
    /// </summary>
    public static IEnumerable<SceneObject> Build(Yard yard) =>
    [
        FixedGeometry.Merge(new("Shed", components: [new SimpleSurface { m_Surface = FpsSurfaceMaterial.Wood }], children:
        [
            .. Walls(),
            .. Roof(),
            Piece("props/barrel", new(-2.9f, 0f, 13.3f), solid: new(0.6f, 0.9f, 0.6f)),
            Piece("props/ammo-crate", new(2.2f, 0f, 13.4f), yaw: 170f, solid: new(1.04f, 0.6f, 0.71f)),
            Piece("props/bench", new(-3.4f, 0f, 10.5f), yaw: 90f, solid: new(1.6f, 0.46f, 0.5f)),
        ])),
        DummyStation.Dummy("In the dark", Dummy, new BasicDamageHandler()),
        Darkness(),
        LevelProps.Switch("Weapon light", "to switch", new(-0.6f, 0f, k_Front - 0.6f), OrdnanceStation.SwitchLight),
    ];

    // The door is on the left, the gap in the screen on the right.
    private static IEnumerable<SceneObject> Walls()
    {
        // With half = 4 the doorway runs from x = -3.2 to -1.6. The screen stops at 2.4, which
        // leaves a gap of 1.6 at the other side, so there is no straight view in.
        const float half = k_Width / 2f, door = -half + 0.8f;
        return
        [
            Across(-half, door, k_Front),
            Across(door, door + k_Door, k_Front, above: k_DoorHeight),
            Across(door + k_Door, half, k_Front),
            Across(-half, half - k_Door, k_Screen),
            Across(-half, half, k_Back),
            .. from side in new[] { -1f, 1f }
               select Block(new(side * (half + k_Wall / 2f), 0f, (k_Front + k_Back) / 2f),
                   new(k_Wall, k_Height, k_Back - k_Front + k_Wall), Paint.Wood),
            .. from x in new[] { door, door + k_Door }
               select Trim(new(x, k_DoorHeight / 2f, k_Front), new(0.12f, k_DoorHeight, k_Wall + 0.06f), Paint.Ivory),
            Trim(new(door + k_Door / 2f, k_DoorHeight + 0.05f, k_Front), new(k_Door + 0.12f, 0.12f, k_Wall + 0.08f), Paint.Ivory),
            .. from board in Enumerable.Range(0, 11)
               select Trim(new(-1.1f + board * 0.5f, k_Height / 2f, k_Front), new(0.05f, k_Height, k_Wall + 0.04f), Paint.Night),
        ];

        // Block takes the middle in x and z but the bottom in y. Over the door, above = 2.3
        // therefore gives a lintel 0.7 high that ends level with the walls.
        static SceneObject Across(float from, float to, float z, float above = 0f) =>
            Block(new((from + to) / 2f, above, z), new(to - from, k_Height - above, k_Wall), Paint.Wood);
    }

    /// <summary>
    /// Three slabs stacked into steps, 9, 6.4 and 3.8 wide, each 0.2 higher than the last.
    /// </summary>
    private static IEnumerable<SceneObject> Roof() =>
        from step in Enumerable.Range(0, 3)
        select Block(new(0f, k_Height + step * 0.2f, (k_Front + k_Back) / 2f),
            new(k_Width + 1f - step * 2.6f, 0.2f, k_Back - k_Front + 0.9f), Paint.Burgundy);

    // It begins a step behind the door, so that nobody who leans on the walls from outside reaches it.
    private static SceneObject Darkness()
    {
        // The depth is 8.2 around z = 10.2, so the trigger runs from 6.1 to 14.3, exactly between
        // the inner faces of screen and back wall. At the sides it stays 0.2 clear of the walls.
        var size = new Vector3(k_Width - 0.4f, k_Height - 0.4f, k_Back - k_Screen - 0.2f);
        return new("Darkness", new Vector3(0f, size.Y / 2f, (k_Screen + k_Back) / 2f),
            components: [new BoxCollider { Size = size, IsTrigger = true }, new Lighting { Enabled = false }, new DarkZone()])
        {
            Layer = PhysicsFilter.LayerIndex.TriggerZones,
        };
    }

    /// <summary>While the player is inside, the lighting beside it holds, and sinks from the day's to almost none.</summary>
    private sealed class DarkZone : CharacterTriggerZone
    {
        private const float k_DuskSeconds = 0.5f;

        private static readonly Vector3 s_Night = new(0.006f, 0.007f, 0.012f);

        /// <summary>
        /// Only read here. The values of the dark Lighting are computed from it, so changes to the
        /// day come through.
        /// </summary>
        private Lighting m_Day = null!;
        private Lighting m_Dark = null!;
        private ICharacter? m_Visitor;
        /// <summary>
        /// From 0, full day, to 1, full dark.
        /// </summary>
        private float m_Dusk;

        /// <summary>
        /// Takes the first Lighting that the search returns as the day's. The scene must hold one
        /// by now, as an empty result would throw.
        /// </summary>
        protected override void OnFirstFrame() => (m_Dark, m_Day) = (Require<Lighting>(), Scenes.FindAll<Lighting>([])[0]);

        protected override void OnCharacterEntered(ICharacter c) => m_Visitor = c;

        protected override void OnCharacterExited(ICharacter c) => m_Visitor = null;

        protected override void OnFrame(float dt)
        {
            // Moves at a steady rate in both directions, so the light also takes half a second to
            // return after the visitor leaves or no longer exists.
            m_Dusk = Maths.MoveTowards(m_Dusk, m_Visitor.Exists() ? 1f : 0f, dt / k_DuskSeconds);
            // Squared, so the light drops fast at first and then eases out: halfway through, at
            // 0.5, only 0.25 of the day is left. The dark Lighting stays enabled until dusk is
            // back at 0, so that it does not cut off the fade.
            var day = (1f - m_Dusk) * (1f - m_Dusk);
            (m_Dark.Sky, m_Dark.Ground) = (Vector3.Lerp(s_Night, m_Day.Sky, day), Vector3.Lerp(s_Night, m_Day.Ground, day));
            (m_Dark.Key, m_Dark.Direction, m_Dark.Enabled) = (m_Day.Key * day, m_Day.Direction, m_Dusk > 0f);
        }
    }
}
