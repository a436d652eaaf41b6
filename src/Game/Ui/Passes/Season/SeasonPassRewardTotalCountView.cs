namespace Thornvale.Game.Ui.Passes;

/// <summary>Shows how much of one item the paid track of the season's or another pass holds in total.</summary>
public sealed class SeasonPassRewardTotalCountView : Component
{
    Label txtItemCount = null!;
    long _count;

    public int itemId { get; set; }
    public ePassType passType { get; set; } = ePassType.SEASON;

    public void Initialized() => _count = PDManager.Data.Pass.StepsOf(passType)
        .Where(step => step.Spec!.paid_reward_id == itemId).Sum(static step => step.Spec!.paid_reward_count);

    public void UpdateView() => txtItemCount.Text = $"{_count}";

    protected override void Enabled()
    {
        Initialized();
        UpdateView();
    }
}
