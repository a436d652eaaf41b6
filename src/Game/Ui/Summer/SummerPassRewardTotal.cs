using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Ui.Summer;

/// <summary>Shows, in the offer of the summer pass, how much of one item its paid track holds in total.</summary>
public sealed class SummerPassRewardTotal : Component
{
    Label txtItemCount = null!;

    public int itemId { get; set; }

    protected override void Enabled() => txtItemCount.Text =
        $"{SummerEventSystem.Data?.Pass.Data.Where(step => step.Spec!.paid_reward_id == itemId).Sum(static step => step.Spec!.paid_reward_count)}";
}
