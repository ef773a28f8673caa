namespace Vantrel.Shooter;

/// <summary>A firearm's own reserve, which lasts as long as it lasts.</summary>
public class CustomAmmo : CountedAmmo
{
    public override void IncrementAmmo(int amount)
    {
        Log.Info("IncrementCustomAmmo");
        base.IncrementAmmo(amount);
    }
}
