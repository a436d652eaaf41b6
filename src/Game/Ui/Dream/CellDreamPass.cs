/*
 * Draws one chapter row of the dream pass and handles its clicks. SetData binds the row, chooses
 * between the costume slot and the plain paid slot, renews the subscriptions and calls InitData,
 * which sets the markers again after each pass or purchase change. Clicks on a reward check the
 * claim again and end in Claim, which reports success through OnReward. A quarter tick keeps the
 * countdown to the next chapter running.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Passes;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Dream;

/// <summary>One chapter of the dream: its two pass rewards and, once it is reached, the button that enters the dream.</summary>
public sealed class CellDreamPass : Component
{
    const string Source = "dream_pass";

    Label txtLevel = null!, txtTimer = null!;
    List<SceneObject> listGoGauge = null!;
    CellItemView normalItemView = null!, vipItemView = null!;
    SceneObject goNormalRewardComplete = null!, goVipRewardComplete = null!, goNormalRewardDimmed = null!, goVipRewardDimmed = null!;
    SceneObject goNormalRewardReady = null!, goVipRewardReady = null!, goVipLock = null!, goVipSlot = null!;
    SceneObject goBestChapter = null!, goDimmed = null!, goOn = null!, goOff = null!, goIdle = null!;
    CellPass_CostumeSlot vipCostumeSlot = null!;

    /// <summary>Called after a successful claim.</summary>
    public Action? OnReward { get; set; }

    public PassData? Data { get; private set; }

    static DreamPass Pass => DreamSystem.Data.Info.Pass;

    public bool IsVip() => Pass.IsVip();

    public void SetData(PassData data)
    {
        Data = data;
        bool isCostumeSelect = data.IsCostumeChoice(SPRType.Paid);
        vipCostumeSlot.Object.SetActive(isCostumeSelect);
        vipCostumeSlot.SetData(data);
        // InitData reads this object's active flag to decide whether to draw the plain paid cell,
        // so it must be set before the call below.
        goVipSlot.SetActive(!isCostumeSelect);

        // The same cell can be given another chapter, and the old one's changes must then no
        // longer redraw it.
        UnsubscribeAll();
        Subscribe(data.ChangePassData, InitData);
        Subscribe(PDManager.Data.Purchase.OnUpdatePurchase, InitData);
        Subscribe(TimeManager.OnQuarterTick, CheckTimer);
        InitData();
    }

    public void InitData()
    {
        if (Data is not { } step) return;
        // The open chapters can outnumber the rows. With 12 open and a last row of level 10,
        // lastOpen is 10, so the final row can still be the current one. Pass.Data must not be
        // empty here.
        int lastOpen = Math.Min(DreamSystem.EnabledMaxChapter, Pass.Data[^1].Level);
        bool isCleared = step.IsReached(), isOpen = step.Level <= DreamSystem.EnabledMaxChapter;
        // A cleared row stays current only when it is the last open one: with five chapters open
        // and cleared, row 5 is current and row 4 shows goOff. A row not yet cleared must be open
        // and be the pass's current step.
        bool isCurrent = isCleared ? step.Level == lastOpen : isOpen && PDManager.Data.Pass.IsCurrPass(step);
        txtLevel.Write(step.Spec!.value);
        listGoGauge.ShowAll(isCleared);
        goOn.SetActive(isCurrent);
        goOff.SetActive(isCleared && !isCurrent);
        goIdle.SetActive(isOpen && !isCleared && !isCurrent);
        // This is the first chapter still closed: with five enabled, row 6 carries the countdown
        // and is dimmed as well.
        goBestChapter.SetActive(step.Level == DreamSystem.EnabledMaxChapter + 1);
        goDimmed.SetActive(!isOpen);

        ShowReward(SPRType.Basic, normalItemView, goNormalRewardReady, OnNormalRewardClick);
        goNormalRewardComplete.SetActive(step.IsNormalRewarded);
        goNormalRewardDimmed.SetActive(!isCleared);
        if (goVipSlot.IsActiveSelf) ShowReward(SPRType.Paid, vipItemView, goVipRewardReady, OnVipRewardClick);
        goVipRewardComplete.SetActive(step.IsVipRewarded);
        // Dimming is for owners of the paid track; the others see the lock instead.
        goVipRewardDimmed.SetActive(!isCleared && IsVip());
        goVipLock.SetActive(!IsVip());
        vipCostumeSlot.SetComplete(step.IsVipRewarded);
        vipCostumeSlot.SetDimmed(!isCleared && IsVip());
        vipCostumeSlot.SetRewardButton(step.CanClaim(SPRType.Paid));
        vipCostumeSlot.SetLock(!IsVip());
        CheckTimer();
    }

    public void CheckTimer()
    {
        if (goBestChapter.IsActiveSelf)
            txtTimer.TextLocalize("PopupDungeonDream_PassCell_NextChapter_LeftTime", (TimeManager.Tomorrow - TimeManager.Now).ToString(@"hh\:mm\:ss"));
    }

    public void OnClickEnter()
    {
        // A second press while the mode is already changing must not start another change.
        if (InGameManager.isChaingingBattleMode) return;
        // Inside the dream only its own records are saved, so pending changes of the normal ones must go now.
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        PopupManager.GetOpened<PopupDreamDungeonWithPass>()?.OnClickClose();
    }

    public void OnNormalRewardClick(IItemData itemData)
    {
        // The state may have changed since the cell was drawn, so the claim is checked again. The
        // task is not awaited.
        if (Data!.CanClaim(SPRType.Basic)) _ = TryGetNormalReward();
    }

    public void OnVipRewardClick(IItemData itemData)
    {
        if (Data!.CanClaim(SPRType.Paid)) _ = TryGetVipReward();
    }

    public GameTask TryGetNormalReward() => Claim(SPRType.Basic, normalItemView);

    public GameTask TryGetVipReward() => Claim(SPRType.Paid, vipItemView);

    public void AddRequestRedDot() => PassRules.RequestBadge(ePassType.DREAM);

    void ShowReward(SPRType track, CellItemView cell, SceneObject readyMark, Action<IItemData> click)
    {
        cell.InitCell(eItemCellViewType.REWARD, Data!.RewardOn(track), click);
        cell.SetPressable(Data!.CanClaim(track));
        readyMark.SetActive(Data!.CanClaim(track));
    }

    async GameTask Claim(SPRType track, CellItemView cell)
    {
        // The cell's world position goes along with the claim, and OnReward stays silent when the
        // claim returns false.
        if (await PassScreens.ClaimOne(Data!, track, cell.Object.WorldPosition, Source)) OnReward?.Invoke();
    }
}
