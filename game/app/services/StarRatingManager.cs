namespace Vantrel.App;

/// <summary>Asks the player for a review in the store.</summary>
public sealed class StarRatingManager : Component
{
    public static StarRatingManager Instance = null!;

    /// <summary>On a desktop the store's review flow is a page in the browser. Without its address this ends quietly.</summary>
    public IEnumerator<Wait> RequestReview()
    {
        yield return Wait.NextFrame;
        Store.OpenReviewPage();
    }

    protected override void OnCreated() => Instance = this;
}
