/*
 * Holds the live copies of the effect templates, in slots indexed by material value.
 * SurfaceManager fills them through SetSurfaceHitFx when it initialises and whenever scene
 * overrides come or go, and fetches them with EffectOf at each hit. Between hits the component
 * follows the scene events, so that effects can clear what they still show when the current scene
 * changes.
 */
namespace Vantrel.Shooter;

public sealed partial class SurfaceManager
{
    /// <summary>Keeps one live impact effect for each material, across scenes.</summary>
    private sealed class RuntimeBehaviour : Component
    {
        private static readonly Vector3 k_OutOfSight = new(0f, -10_000f, 0f);

        private SceneObject? m_EffectsParent;
        private Scene? m_ActiveScene;

        private BaseHitFxBehaviour?[] impactEffectInstances { get; } = new BaseHitFxBehaviour?[FpsSurfaceMaterial.count];

        /// <summary>
        /// Null for a material out of range, an empty slot or an effect that has been destroyed.
        /// </summary>
        public BaseHitFxBehaviour? EffectOf(FpsSurfaceMaterial material) =>
            impactEffectInstances.ElementAtOrDefault(material).OrNone();

        /// <summary>A material for which the data has nothing keeps the effect that it has.</summary>
        public void SetSurfaceHitFx(SurfaceHitFxData? data)
        {
            if (data == null)
                return;

            m_EffectsParent ??= Object.AddChild(new SceneObject("SurfaceManagerEffects"));
            for (byte material = 0; material < impactEffectInstances.Length; material++)
            {
                // The lookup already falls back to the data's Default effect, so a slot is skipped
                // only when that is missing too.
                if (data.GetImpactEffect(material) is not { } template)
                    continue;
                // Destroyed before the slot is overwritten, as nothing else here refers to the old
                // copy and it would linger under the parent.
                EffectOf(material)?.Object.Destroy();
                impactEffectInstances[material] = template.Object.Spawn(m_EffectsParent.Transform).Require<BaseHitFxBehaviour>();
            }

            if (IsRunning)
                StartRoutine(WarmUp());
        }

        protected override void OnCreated()
        {
            m_ActiveScene = Scenes.Current;
            Scenes.Entered.Add(OnScenesChanged);
            Scenes.Left.Add(OnScenesChanged);
        }

        protected override void OnDestroyed()
        {
            Scenes.Entered.Remove(OnScenesChanged);
            Scenes.Left.Remove(OnScenesChanged);
            m_EffectsParent?.Destroy();
        }

        private IEnumerator<Wait> WarmUp()
        {
            // The slots are read after the wait, so the warm-up hits whatever effects are in place
            // by then.
            yield return Wait.NextFrame;
            foreach (var effect in impactEffectInstances)
            {
                if (effect.Exists() && effect.forceInitialise)
                    effect.Hit(null, k_OutOfSight, Vector3.Up);
            }
        }

        private void OnScenesChanged(Scene scene)
        {
            // Entering and leaving both lead here. Comparing with the remembered scene lets one
            // change clear the effects once, and ignores events that leave the current scene as it
            // was.
            if (m_ActiveScene == Scenes.Current)
                return;

            m_ActiveScene = Scenes.Current;
            foreach (var effect in impactEffectInstances)
                effect.OrNone()?.OnActiveSceneChange();
        }
    }
}
