using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Ui.FreeGifts;

/// <summary>A shortcut to the free gifts from a screen that spends them, shown while one of its gifts has a view left.</summary>
public sealed class FreeAdsGoButton : Component
{
    SceneObject goRoot = null!;

    public List<CellFreeAds.eCategory> categories { get; set; } = [];

    static bool IsUnlocked => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.GIFT);

    public void Check() =>
        goRoot.SetActive(PDManager.Theme == eGameTheme.NORMAL && IsUnlocked && categories.Exists(static gift => CellFreeAds.GetLeftCount(gift) > 0));

    public void OnClick()
    {
        if (IsUnlocked) PopupManager.Show(ePopupType.FREE_ADS);
    }

    protected override void Enabled() => Check();

    protected override void Update() => Check();
}
