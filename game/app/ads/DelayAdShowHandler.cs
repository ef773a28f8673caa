namespace Vantrel.App;

/// <summary>Allows an ad between two hands every six minutes of game time, and requests a fresh one shortly before.</summary>
public sealed class DelayAdShowHandler : Component
{
    private const float k_Period = 360f; // seconds
    private const float k_RequestTime = 260f;

    public static DelayAdShowHandler Instance = null!;

    private float timer;

    protected override void OnCreated() => Instance = this;

    protected override void OnFrame(float dt)
    {
        var before = timer;
        timer += dt;
        if (timer >= k_Period)
        {
            GameVar.canShowAd = true; // the next hand that ends shows the ad and clears this
            timer = 0f;
        }
        else if (before <= k_RequestTime && timer > k_RequestTime)
        {
            CoreAdmob.instance.RequestInterstitial();
        }
    }
}
