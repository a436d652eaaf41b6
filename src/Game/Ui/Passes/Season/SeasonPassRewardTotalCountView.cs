namespace Thornvale.Game.Ui.Passes;

/// <summary>Shows how much of one item the season's paid track holds in total. It counts once.</summary>
public sealed class SeasonPassRewardTotalCountView : Component
{
    Label txtItemCount = null!;
    long _count;

    public int itemId { get; set; }

    public void Initialized() =>
        _count = PDManager.Data.SeasonPass.CurSeasonPass.Where(step => step.Spec!.paid_reward_id == itemId).Sum(static step => step.Spec!.paid_reward_count);

    public void UpdateView() => txtItemCount.Text = $"{_count}";

    protected override void Created() => Initialized();

    protected override void Enabled() => UpdateView();
}
