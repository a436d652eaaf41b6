namespace Thornvale.Game.Ui;

/// <summary>What one tap has levelled and merged. It has no look yet.</summary>
public sealed partial class PopupAutoLevelUpResult : PopupBase
{
    /// <param name="dicPrevLevel">The level of each before, by item.</param>
    public void SetLevelUpData(IReadOnlyList<IItemLevelUpHandler> listLevelUp, IReadOnlyDictionary<int, int> dicPrevLevel) { }

    /// <param name="dicUpgrade">How many there were of each, by item.</param>
    public void SetUpgradeData(IReadOnlyList<IItemLevelUpHandler> listUpgrade, IReadOnlyDictionary<int, int> dicUpgrade) { }
}
