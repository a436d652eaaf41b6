namespace Thornvale.Game.Services;

/// <summary>Asks for a review at fixed moments, each once on this device, and never again after the player has written one.</summary>
public static class ReviewSystem
{
    const string SeenKey = "Review_HaveEverSeen";

    /// <summary>The player has pressed the review button.</summary>
    public static bool HasReviewWrite
    {
        get => PDManager.Data.Profile.ReviewWritten == 1;
        set => PDManager.Data.Profile.ReviewWritten = value ? 1 : 0;
    }

    public static bool GetHaveEverSee(eReviewCheckKey reviewKey) => Preferences.GetInt(SeenKey + reviewKey.ToEnumString()) == 1;

    public static void SetHaveEverSee(eReviewCheckKey reviewKey, bool value) => Preferences.Set(SeenKey + reviewKey.ToEnumString(), value ? 1 : 0);

    public static void CheckKey(eReviewCheckKey reviewKey)
    {
        if (PDManager.Theme != eGameTheme.NORMAL || GetHaveEverSee(reviewKey)) return;
        SetHaveEverSee(reviewKey, true);
        if (!HasReviewWrite) _ = PopupManager.ShowReview(reviewKey == eReviewCheckKey.FirstSSS ? 1 : .5f);
    }
}
