using static Vantrel.Kit.Widgets;

namespace Vantrel.Shooter;

/// <summary>The lock as it is picked: large before a darkened world, with its overlay below it.</summary>
internal static class LockpickLayout
{
    // The model is made to be seen from 0.3 m. Shrunk and brought nearer alike, it looks the same and covers the gun.
    private const float k_Scale = 0.1f;

    /// <summary>One for a scene.</summary>
    public static SceneObject Create()
    {
        var model = ModelFile.Load("mission/props/lock").Create();
        var popup = new LockpickPopup3D
        {
            m_UiPrefab = Overlay(),
            m_LockTransform = model.RequireChild("Barrel").Transform,
            m_LockPickTransform = model.RequireChild("Pick").Transform,
            m_PickRattleLoop = MissionSounds.Clip("lock-pick-rattle"),
            m_UnlockClip = MissionSounds.Clip("lock-pick-tension-2"), // the door adds the sound of its bolt
            m_PickBreakClip = MissionSounds.Clip("lock-pick-break"),
            m_TensionClip = MissionSounds.Clip("lock-pick-tension-1"),
        };
        var shade = new MeshView
        {
            Mesh = Shapes.Box(new(4f, 1f, 0f), Color.White),
            Material = new() { Shading = Shading.Backdrop, Color = Palette.Shade },
        };
        var speaker = new SoundSource { Group = SoundGroup.Effects };
        return new("Lock", scale: new(k_Scale),
            components: [popup, speaker, new InputLockpick(), new InHand(), new BeforeTheEyes()],
            children:
            [
                new("Model", new Vector3(0f, 0.0155f, 0.3f), Vector3.Up * 180f, children: [model]),
                new("Shade", Vector3.Forward * 0.38f, components: [shade]),
            ]);
    }

    private static LockpickPopupUI Overlay()
    {
        var overlay = new LockpickPopupUI();
        var plate = Box("Plate", From(Anchor.Bottom, 0f, -142f, 800f, 156f), Surfaces.Toast,
        [
            Row("Facts", Across(26f, 44f), gap: 56f, children:
            [
                Word("Difficulty", "", Lettering.Strong(30f)).Into(out overlay.m_DifficultyText),
                Word("Picks", "", Lettering.Strong(30f)).Into(out overlay.m_PickCountText).Into(out overlay.m_PickCountGroup),
            ]),
            Row("Keys", Across(100f, KeyCapHeight), gap: 10f, children:
            [
                .. Hint("Mouse", 70f, "moves the pick"),
                .. Hint("Left button", 104f, "turns the lock"),
                .. Hint("Esc", 46f, "gives up"),
            ]),
        ]);
        return Group("Lock picking", Fill, [plate]).With(new Undimmed(), overlay).Require<LockpickPopupUI>();
    }

    private static SceneObject[] Hint(string key, float width, string does) =>
    [
        Group("Gap", Centered(4f, 0f)),
        KeyCap(key, Anchor.Center, 0f, 0f, width),
        Word("Does", does, Lettering.Plain(20f), Palette.Muted),
        Group("Gap", Centered(4f, 0f)),
    ];

    /// <summary>
    /// The menu's surround lies before the lock and would darken it too; the next popup switches it on again. The on-screen
    /// controls, which it would have darkened, fade instead.
    /// </summary>
    private sealed class Undimmed : Component
    {
        private InGameMenu? m_Menu;

        protected override void OnEnabled()
        {
            GetInParents<BaseMenu>()?.m_PopupSurround.Get<UiImage>()?.Enabled = false;
            m_Menu = GetInParents<InGameMenu>();
            m_Menu?.FadeHud(true);
        }

        protected override void OnDisabled() => m_Menu?.FadeHud(m_Menu.isShown);
    }
}
