namespace Thornvale.Game.Ui;

/// <summary>Shows what was won. It has no look yet.</summary>
public sealed partial class PopupReward : PopupBase
{
    /// <param name="currency">Whose amount is shown beside.</param>
    public void SetNormalCellData(IReadOnlyList<RewardData> listReward, eCurrencyType currency = eCurrencyType.GEM) { }

    public void SetMeditationState(SpecMeditationTree spec) { }
}
