using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Ui.Passes;

/// <summary>Shows how much of one item the paid track of the season's or the summer's pass holds in total.</summary>
public sealed class SeasonPassRewardTotalCountView : Component
{
    Label txtItemCount = null!;
    long _count;

    public int itemId { get; set; }
    public bool isSummer { get; set; }

    public void Initialized()
    {
        IReadOnlyList<PassData> steps = isSummer ? SummerEventSystem.Data?.Pass.Data ?? [] : PDManager.Data.SeasonPass.CurSeasonPass;
        _count = steps.Where(step => step.Spec!.paid_reward_id == itemId).Sum(static step => step.Spec!.paid_reward_count);
    }

    public void UpdateView() => txtItemCount.Text = $"{_count}";

    protected override void Enabled()
    {
        Initialized();
        UpdateView();
    }
}
