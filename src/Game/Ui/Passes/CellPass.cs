/*
 * Draws one pass step as a list row and turns taps on its two rewards into claims. SetData binds a
 * step, renews the subscriptions and calls InitData, which redraws the row from the step and the
 * player's data and runs again on each subscribed change. A tap passes a CanClaim check and
 * reaches Claim, which leaves the work to PassScreens.ClaimOne and calls OnReward only on success.
 * The paid column holds either the plain item cell or the costume slot, and SetData decides which.
 */
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Passes;

/// <summary>One step of any pass, with its free reward, paid reward and progress bar. A tap on a reward claims it.</summary>
public sealed class CellPass : Component
{
    Label textTitle = null!, txtNormalName = null!, txtVipName = null!;
    CellItemView normalItemView = null!, vipItemView = null!;
    SceneObject goNormalRewardComplete = null!, goVipRewardComplete = null!, goNormalRewardDimmed = null!, goVipRewardDimmed = null!;
    SceneObject goNormalRewardReady = null!, goVipRewardReady = null!, goVipLock = null!, goVipSlot = null!;
    SceneObject goLastSlider = null!, goLastSliderTargetPoint = null!, goProgressSlider = null!, goProgressSliderTargetPoint = null!;
    Image imgLastSlider = null!, imgProgressSlider = null!;
    /// <summary>
    /// While this is null, isCostumeSelect stays false and the paid reward is drawn in the plain
    /// cell, even for a costume step.
    /// </summary>
    CellPass_CostumeSlot? vipCostumeSlot = null;

    /// <summary>
    /// Null until the first SetData. Until then InitData returns early and IsVip gives false, but
    /// the slider, claim and badge methods need a bound step.
    /// </summary>
    PassData? _data;
    bool isLast, isCostumeSelect;

    /// <summary>Called after a successful claim.</summary>
    public Action? OnReward { get; set; }

    public bool IsVip() => _data?.IsVip() ?? false;

    public void SetData(PassData step, bool isLast)
    {
        (_data, this.isLast) = (step, isLast);
        // The slot stands in the paid column, so it must not replace a paid reward that is something else.
        isCostumeSelect = vipCostumeSlot is not null && step.IsCostumeChoice(SPRType.Paid);
        vipCostumeSlot?.Object.SetActive(isCostumeSelect);
        vipCostumeSlot?.SetData(step);
        goVipSlot.SetActive(!isCostumeSelect);

        // Rows are reused, so the subscriptions of the previous step go first. Otherwise each
        // rebinding would add further InitData calls for the same events.
        UnsubscribeAll();
        var player = PDManager.Data;
        foreach (var change in (Callbacks[])[step.ChangePassData, player.Stage.OnStageChanged, player.Purchase.OnUpdatePurchase, player.Level.OnLevelChanged])
            Subscribe(change, InitData);
        InitData();
    }

    public void InitData()
    {
        if (_data is not { } step) return;
        bool isReached = step.IsReached(), isVip = IsVip();
        textTitle.Text = TitleOf(step.Spec!);
        UpdateSlider();

        ShowReward(SPRType.Basic, normalItemView, txtNormalName, goNormalRewardReady, OnNormalRewardClick);
        goNormalRewardComplete.SetActive(step.IsNormalRewarded);
        goNormalRewardDimmed.SetActive(!isReached);
        if (isCostumeSelect)
        {
            vipCostumeSlot!.SetComplete(step.IsVipRewarded);
            // Dimming needs the paid pass and the lock needs its absence, so the two marks never
            // show together.
            vipCostumeSlot.SetDimmed(!isReached && isVip);
            vipCostumeSlot.SetRewardButton(step.CanClaim(SPRType.Paid));
            vipCostumeSlot.SetLock(!isVip);
            // The plain paid cell needs no refresh here, because SetData has switched goVipSlot
            // off for a costume step.
            return;
        }
        ShowReward(SPRType.Paid, vipItemView, txtVipName, goVipRewardReady, OnVipRewardClick);
        goVipRewardComplete.SetActive(step.IsVipRewarded);
        goVipRewardDimmed.SetActive(!isReached && isVip);
        goVipLock.SetActive(!isVip);
    }

    public void UpdateSlider()
    {
        var (step, record) = (_data!, PDManager.Data.Pass);
        bool isReached = step.IsReached();
        goLastSlider.SetActive(isLast);
        goLastSliderTargetPoint.SetActive(isLast && isReached);
        goProgressSlider.SetActive(!isLast);
        goProgressSliderTargetPoint.SetActive(!isLast && isReached);

        var type = step.Spec!.pass_type;
        // A partial bar needs an unreached step that the record calls current, and a step before
        // it. With the previous step at 10, this one at 20 and progress 14, the share is (14 - 10)
        // / (20 - 10) = 0.4. Without a previous step the bar stays at 0.
        var previous = !isReached && record.IsCurrPass(step) ? record.GetPrevPass(type, step.GroupId) : null;
        (isLast ? imgLastSlider : imgProgressSlider).Share =
            isReached ? 1 : previous is null ? 0 : (float)(record.ProgressOf(type) - previous.StageOrder) / (step.StageOrder - previous.StageOrder);
    }

    public void OnNormalRewardClick(IItemData item)
    {
        // Asked again at the tap, because the pressable state dates from the last redraw.
        if (_data!.CanClaim(SPRType.Basic)) _ = TryGetNormalReward();
    }

    public void OnVipRewardClick(IItemData item)
    {
        if (_data!.CanClaim(SPRType.Paid)) _ = TryGetVipReward();
    }

    public GameTask TryGetNormalReward() => Claim(_data!, SPRType.Basic, normalItemView.Object.WorldPosition);

    public GameTask TryGetVipReward() => Claim(_data!, SPRType.Paid, vipItemView.Object.WorldPosition);

    public void AddRequestRedDot() => PassRules.RequestBadge(_data!.Spec!.pass_type);

    void ShowReward(SPRType track, CellItemView cell, Label name, SceneObject readyMark, Action<IItemData> click)
    {
        var reward = _data!.RewardOn(track);
        cell.InitCell(eItemCellViewType.REWARD, reward, click);
        cell.SetPressable(_data!.CanClaim(track));
        readyMark.SetActive(_data!.CanClaim(track));
        name.TextLocalize(reward.Spec.name_key);
    }

    /// <summary>Takes step and place as arguments, since the row may be recycled while the server answers.</summary>
    async GameTask Claim(PassData step, SPRType track, Vector3 from)
    {
        // False means a failed claim or a costume step that only opened its popup, so OnReward
        // stays silent in both cases.
        if (!await PassScreens.ClaimOne(step, track, from)) return;
        // ClaimOne redraws only PopupPass, so the season popup needs its own redraw.
        if (step.Spec!.pass_type == ePassType.SEASON) SeasonPassSystem.RedrawPopup();
        OnReward?.Invoke();
    }

    /// <summary>
    /// A stage-clear step shows the stage's text if its value finds a normal stage. In every other
    /// case the bare value is the title, so 30 gives "30".
    /// </summary>
    static string TitleOf(SpecPass row) => row.pass_type == ePassType.STAGE_CLEAR && SpecCall.GetStage(eStageType.NORMAL, row.value) is { } stage
        ? Utils.GetStageText(stage) : $"{row.value}";
}
