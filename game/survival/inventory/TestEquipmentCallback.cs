namespace Vantrel.Survival;

/// <summary>A listener for trying out a panel's events.</summary>
public sealed class TestEquipmentCallback : Component
{
    public void TestCallBack() => Log.Info($"{Object}: Callback");
}
