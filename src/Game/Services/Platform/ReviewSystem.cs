namespace Thornvale.Game.Services;

/// <summary>Asks for a review at fixed moments, each once on this device, and never again after the player has written one.</summary>
public static class ReviewSystem
{
    /// <summary>The player has pressed the review button.</summary>
    public static bool HasReviewWrite
    {
        get => PDManager.Data.Profile.ReviewWritten == 1;
        set => PDManager.Data.Profile.ReviewWritten = value ? 1 : 0;
    }

    public static bool GetHaveEverSee(eReviewCheckKey reviewKey) => Seen(reviewKey).Value;

    public static void SetHaveEverSee(eReviewCheckKey reviewKey, bool value) => Seen(reviewKey).Value = value;

    public static void CheckKey(eReviewCheckKey reviewKey)
    {
        if (PDManager.Theme != eGameTheme.NORMAL || GetHaveEverSee(reviewKey)) return;
        SetHaveEverSee(reviewKey, true);
        if (!HasReviewWrite) _ = PopupManager.ShowReview(reviewKey == eReviewCheckKey.FirstSSS ? 1 : .5f);
    }

    static Setting<bool> Seen(eReviewCheckKey reviewKey) => new("Review_HaveEverSeen" + reviewKey.ToEnumString(), false);
}
