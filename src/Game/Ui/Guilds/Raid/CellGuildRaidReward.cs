/*
 * Shows one raid level's reward with its state and lets the player claim it. Claiming goes through
 * GuildRaidRewardView.Claim, the same path as claiming all, and afterwards the cell and the view's
 * claim-all button are redrawn.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A raid level with its reward.</summary>
public sealed class CellGuildRaidReward : Component
{
    Label txtLevel = null!;
    CellItemView cell = null!;
    SceneObject goLevelComplete = null!, goRewardComplete = null!, goLock = null!, goChallenge = null!;
    SpecGuildRaidReward _bindSpec = null!;

    public void SetData(SpecGuildRaidReward spec)
    {
        _bindSpec = spec;
        UpdateView();
    }

    public void UpdateView()
    {
        int level = _bindSpec.id, reached = GuildSystem.HighestReachGuildRaidLevel;
        txtLevel.Write(level);
        cell.InitCell(eItemCellViewType.REWARD, new RewardData(_bindSpec.reward_id, _bindSpec.reward_count), _ => OnClickReward());
        goLevelComplete.SetActive(GuildSystem.IsRewardableGuildRaidReward(level));
        goRewardComplete.SetActive(GuildSystem.IsRewardedGuildRaidLevel(level));
        goLock.SetActive(reached < level);
        // Marks the next level to beat, which is also still locked. With 4 reached, level 4 is
        // open, level 5 shows both lock and challenge, and level 6 the lock alone.
        goChallenge.SetActive(reached + 1 == level);
    }

    public void OnClickReward()
    {
        // The server answers a repeated claim with success but pays nothing, which must not be shown as a reward.
        if (GuildSystem.IsRewardableGuildRaidReward(_bindSpec.id)) _ = TryGetReward();
        else GuildTexts.Toast(goLock.IsActiveSelf ? "PopupGuildRaid_LevelNotReached" : "PopupGuildRaid_AlreadyClaimed", _bindSpec.id);
    }

    public async GameTask TryGetReward()
    {
        await GuildRaidRewardView.Claim([_bindSpec]);
        // Redrawn whatever the result, from the state GuildSystem now holds.
        UpdateView();
        Object.GetInParents<GuildRaidRewardView>()?.UpdateClaimAllBtn();
    }
}
