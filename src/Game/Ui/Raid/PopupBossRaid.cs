/*
 * Runs the boss raid's entry screen: difficulty, boss figure, season timer, tickets, and the ways
 * into battle, sweep, ranking and shop. Show subscribes to season, rank and ticket changes, then
 * UpdateData closes the sub-views, redraws and starts the reward claim. Rank and ticket changes
 * redraw only the buttons, while a season change redraws the whole view. The displayed state is
 * read from the raid, item and dungeon systems at each redraw, so no copy is kept here.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Shop;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Raid;

/// <summary>The boss raid's entry screen. Each refresh also claims a pending season reward.</summary>
[Popup(ePopupType.BOSS_RAID)]
public sealed class PopupBossRaid : PopupBase
{
    const eCurrencyType Ticket = eCurrencyType.DUNGEON_TICKET_BOSS_RAID;

    List<SceneObject> listGoBossIcon = null!;
    Label txtDifficulty = null!, txtTicketCount = null!;
    FigureView dragon = null!;
    PeriodLeftTimeTimer seasonTimer = null!;
    SceneObject goClosed = null!, goEntries = null!, goSweepBtn = null!, goSweep_Ad = null!, goEnterBtnOn = null!, goEnter_Ad = null!,
        goEnterBtnOff = null!, goAmount_Ticket = null!, goAmount_Ad = null!;
    BossRaidPresetView? presetView = null;
    SweepView_BossRaid sweepView = null!;

    static SpecStage Stage => SpecCall.GetStage(eStageType.DUNGEON_BOSS_RAID, 1)!;
    static SpecDungeonCondition Condition => SpecCall.GetDungeonCondition(eDungeonType.BOSSRAID)!;
    static bool CanEnter => DungeonSystem.HasAnyEnterableProperty(Ticket);

    public override void Show()
    {
        base.Show();
        Subscribe(BossRaidSystem.OnSeasonChanged, OnSeasonChanged);
        Subscribe(BossRaidSystem.OnRankRefreshed, UpdateBtn);
        Subscribe(ItemSystem.ChangesOf((int)Ticket), UpdateBtn);
        UpdateData();
    }

    /// <summary>Also called when new raid information arrives; unlike <see cref="Show"/> it leaves the popup below its shop.</summary>
    public override void UpdateData()
    {
        // The preset view is null until the first successful click on enter.
        presetView?.Object.SetActive(false);
        sweepView.Object.SetActive(false);
        UpdateView();
        // The claim is not awaited, so the screen is usable while the server answers.
        _ = CheckSeasonReward();
    }

    public void UpdateView()
    {
        UpdateDifficultyInfo();
        UpdateBtn();
    }

    public void UpdateDifficultyInfo()
    {
        txtDifficulty.TextLocalize($"BossRaid_Difficulty_{BossRaidSystem.Difficulty}");
        // With main_idx 3, icons 0, 1 and 2 are lit. Without a spec the comparison with null is
        // false, so all icons go dark.
        foreach (var (i, icon) in listGoBossIcon.Index()) icon.SetActive(i < BossRaidSystem.CurrDifficultySpec?.main_idx);
        dragon.TryShow(BossRaidBoss.FigureOf(BossRaidSystem.CurrBossSpec));
        seasonTimer.InitStandardTime();
        seasonTimer.UpdateTime();
    }

    public void UpdateBtn()
    {
        bool isOpen = BossRaidSystem.Status != eBossRaidSeasonStatus.Close, canEnter = isOpen && CanEnter;
        // Ads count only once the tickets are used up: 0 tickets and 2 ad entries give the ad
        // marks, while 1 ticket and 2 ad entries give the ticket amount.
        bool isAd = ItemSystem.GetAmount((int)Ticket) <= 0 && DungeonSystem.GetDungeonAdTicketCount(Condition) > 0;
        goClosed.SetActive(!isOpen);
        goEntries.SetActive(isOpen);
        goEnterBtnOn.SetActive(canEnter);
        goEnterBtnOff.SetActive(isOpen && !canEnter);
        // A sweep needs a result above 0 for the day as well as the right to enter.
        goSweepBtn.SetActive(canEnter && BossRaidSystem.DayBest > 0);
        goEnter_Ad.SetActive(isAd);
        goSweep_Ad.SetActive(isAd);
        goAmount_Ad.SetActive(isAd);
        goAmount_Ticket.SetActive(!isAd);
        txtTicketCount.Text = DungeonSystem.GetDungeonTicketCountString(Condition);
    }

    public void OnClickEnter()
    {
        // The button may be out of date by the time it is clicked, so the right to enter is
        // checked again, and a refusal redraws the view.
        if (!CanEnter)
        {
            UpdateView();
            return;
        }
        // Built on first use and kept for later clicks.
        presetView ??= BuildLate<BossRaidPresetView>();
        presetView.Open();
        presetView.SetData(Stage, Condition, eDungeonType.BOSSRAID);
    }

    public void OnClickSweep()
    {
        if (DungeonMasterPack.Require()) sweepView.SetData(Stage, Condition, UpdateView);
    }

    public void OnClickRanking() => PopupManager.Show(ePopupType.BOSS_RAID_RANKING);

    public void OnClickShop() => PopupManager.Show(ePopupType.BOSS_RAID_SHOP);

    public void OnSeasonChanged()
    {
        // These two popups show data of the season that has just changed, so they are closed
        // before the redraw.
        PopupManager.GetOpened<PopupBossRaidSeasonReward>()?.OnClickClose();
        PopupManager.GetOpened<PopupBossRaidRanking>()?.OnClickClose();
        UpdateView();
    }

    public async GameTask CheckSeasonReward()
    {
        // The claim comes first, so the popup opens only when there is a reward to show. A null
        // result ends the method here; otherwise it splits into the rank and the number of coins.
        if (await BossRaidSystem.ClaimSeasonReward() is not var (rank, coins) || PopupManager.Show<PopupBossRaidSeasonReward>() is not { } popup) return;
        popup.SetRank(rank);
        popup.SetRewardList([new RewardData((int)eCurrencyType.RAID_COIN, coins)]);
    }
}
