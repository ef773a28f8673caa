namespace Vantrel.Survival;

/// <summary>Water, as large as its object's scale. The player swims in it without a weapon, and sees it from inside.</summary>
public sealed class WaterVolumeTrigger : Component
{
    internal SoundClip? m_Splash, m_Drip;
    internal SoundSource? m_Murmur; // a loop that is enabled while his head is under

    private WaterVolumePostProcessing waterPostProcessing = null!;
    private WeaponManager? weaponManager;
    private bool m_HasPlayer;

    protected override void OnFirstFrame() =>
        (waterPostProcessing, weaponManager) = (Require<WaterVolumePostProcessing>(), Scenes.FindFirst<WeaponManager>());

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Tag == Camera.MainTag)
            SetSubmerged(true);
        if (!other.IsPlayer())
            return;

        Log.Info("Player enter water volume");
        m_HasPlayer = FPSController.isSwimming = true;
        FPSController.highestTriggerEdge = Transform.Position.Y + Transform.Scale.Y / 2f;
        weaponManager?.PutAway();
        Audio.Play(m_Splash, group: SoundGroup.Effects);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.Object.Tag == Camera.MainTag)
            SetSubmerged(false);
        if (!other.IsPlayer())
            return;

        LetGo();
        Audio.Play(m_Drip, group: SoundGroup.Effects);
    }

    // The player outlives the scene, and would swim on in the next.
    protected override void OnDisabled() => LetGo();

    private void LetGo()
    {
        if (!m_HasPlayer)
            return;

        Log.Info("Player exit water volume");
        m_HasPlayer = FPSController.isSwimming = false;
        FPSController.highestTriggerEdge = FPSController.NoWater;
        if (weaponManager is { IsRunning: true })
            weaponManager.BringBack();
    }

    private void SetSubmerged(bool isUnder)
    {
        var light = waterPostProcessing.postProcessVolume;
        (light.FogColor, light.FogDensity) = isUnder ? waterPostProcessing.water : waterPostProcessing.standard;
        m_Murmur?.Enabled = isUnder;
    }
}
