/*
 * Shows the guild's logo, final rank and two rewards, then reveals the reward effects one after
 * the other. SetData is the way in: it stores the rank, draws the view and starts the Reveal
 * routine. The sound's low-pass filter is switched on when the popup is enabled and off when it is
 * disabled.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Announces the guild's final rank in the last season. The server has already paid the reward.</summary>
[Popup(ePopupType.GUILD_SEASON_REWARD)]
public sealed class PopupGuildRankingSeasonReward : PopupBase
{
    /// <summary>
    /// The second delay counts from the first effect, so the effects appear about 0.3 and 0.9
    /// seconds after the start.
    /// </summary>
    const float FirstFxDelay = .3f, SecondFxDelay = .6f;

    CellGuildLogo cellLogo = null!;
    Label txtRank = null!;
    SceneObject goRewardRoot = null!, goFxReward1 = null!, goFxReward2 = null!;
    CellItemView cellReward1 = null!, cellReward2 = null!;
    int _rank = 1;

    public void SetData(MyRankInfo rankInfo)
    {
        _rank = rankInfo.Rank;
        UpdateView();
        StartRoutine(Reveal(), nameof(Reveal));
    }

    public void UpdateView()
    {
        cellLogo.SetLogo(GuildSystem.GuildLogo);
        txtRank.Text = _rank.RankText(60);
        // Both bounds are inclusive and the first match wins: a row from 2 to 5 covers rank 2 as
        // well as rank 5.
        var row = SpecCall.GetGuildRankRewardAll().FirstOrDefault(row => row.rank_min <= _rank && _rank <= row.rank_max);
        goRewardRoot.SetActive(row is not null);
        // A rank that no row covers hides the rewards and logs nothing.
        if (row is null) return;

        cellReward1.InitCell(eItemCellViewType.REWARD, new RewardData(row.reward_item_id_1, row.reward_item_count_1));
        cellReward2.InitCell(eItemCellViewType.REWARD, new RewardData(row.reward_item_id_2, row.reward_item_count_2));
        // Runs on each UpdateView that finds a row, so calling that method just to redraw would
        // log the reward again.
        LogManager.GUILD_RANK_REWARD(_rank, $"{row.reward_item_count_1};{row.reward_item_count_2}", $"{row.reward_item_id_1};{row.reward_item_id_2}");
    }

    protected override void Enabled()
    {
        if (!SoundManager.IsLowPassFilterOn) SoundManager.OnLowpass();
    }

    protected override void Disabled()
    {
        base.Disabled();
        if (SoundManager.IsLowPassFilterOn) SoundManager.OffLowpass();
    }

    IEnumerator<Pause> Reveal()
    {
        // Both go off first, so a repeated SetData reveals them afresh instead of finding them
        // still on.
        goFxReward1.SetActive(false);
        goFxReward2.SetActive(false);
        yield return Pause.RealSeconds(FirstFxDelay);
        goFxReward1.SetActive(true);
        SoundManager.PlaySFX(SFX.sfx_reward_rare);
        yield return Pause.RealSeconds(SecondFxDelay);
        goFxReward2.SetActive(true);
        SoundManager.PlaySFX(SFX.sfx_reward_epic);
    }
}
