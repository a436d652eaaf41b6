/*
 * Runs the life of the reward popup: Show resets everything, a setter fills the shelf through
 * SetCells, and the Reveal routine presents the cells in turn. Two flags steer it: isShowing is
 * true while the routine runs, and isSkip makes it drop its pauses between cells. StopReveal ends
 * a reveal from any point and is called before each new one. Close actions and the completion
 * callback must be set after Show, which clears them.
 */
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Rewards;

/// <summary>
/// Reveals received rewards cell by cell. The caller opens it, fills the cells, then sets up the
/// section for a summon, a dungeon or a meditation if it is one.
/// </summary>
[Popup(ePopupType.REWARD)]
public sealed partial class PopupReward : ResultPopup
{
    const string CellTween = "ShowCell_";
    /// <summary>
    /// Ten cells without a spotlight take .2 + 10 × .05 + .1 = .8 seconds, as each cell starts
    /// before the one before it has finished growing.
    /// </summary>
    const float FirstCellDelay = .2f, CellSeconds = .2f, CellInterval = .05f, LastCellDelay = .1f;

    RewardShelf shelf = null!;
    CurrencyCellView currencyCellView = null!;
    SceneObject goCrest = null!, goChest = null!, goTitle = null!, goBalance = null!, goLift = null!;
    SceneObject goNormalRoot = null!, goMeditationRoot = null!, goMeditationCrest = null!, goBlockPanel = null!;
    MeditationNodeView meditationCell = null!;
    Label txtMeditationTitle = null!, txtMeditationDesc = null!;
    bool isShowing, isSkip;

    /// <summary>Called when the reveal ends. Cleared at each opening.</summary>
    public Action? OnCellShowComplete { get; set; }

    /// <summary>
    /// Shared by the tweens of all cells, so that StopReveal can end them with one call.
    /// </summary>
    TweenId CellMotion => new(CellTween, Id);

    public override void Show()
    {
        // During repeated summons the popup is already open, so only its contents are reset.
        if (!summons.IsRepeating || !IsOpen) base.Show();
        StopReveal();
        StopRoutine(nameof(CloseByItself));
        CloseAction = OnCellShowComplete = null;
        isSkip = false;
        // The setters only switch on what they need; whatever the last use left visible has to be
        // hidden here.
        foreach (var section in (ReadOnlySpan<SceneObject>)[
            goNormalRoot, summons.Object, goSummonTopInfoRoot, goDungeonRoot, goMeditationRoot, goMeditationCrest, goBlockPanel,
            shelf.Object, goBalance, txtDungeonLevel.Object, txtAutoClose.Object])
            section.SetActive(false);
        goCrest.SetActive(true);
        ShowSummonLook(false);
        SoundManager.PlaySFX(SFX.sfx_reward);
    }

    public override void Hide()
    {
        StopRoutine(nameof(CloseByItself));
        // Without this, a repeat that is still waiting could summon again after the popup is
        // hidden.
        summons.EndRepeating();
        base.Hide();
    }

    /// <summary>During the reveal, the first click only shows the remaining cells.</summary>
    public override void OnClickClose()
    {
        // A second click closes even during the reveal, since isSkip is then set. CloseByItself
        // sets isSkip beforehand for the same reason.
        if (isShowing && !isSkip)
        {
            isSkip = true;
            return;
        }

        base.OnClickClose();
    }

    protected override void Disabled()
    {
        base.Disabled();
        // A reveal cut short here never calls OnCellShowComplete.
        StopReveal();
    }

    public void OnClickBlockPanel()
    {
        isSkip |= isShowing;
        goBlockPanel.SetActive(false);
    }

    /// <param name="currencyCellViewType">The currency whose balance is shown with the cells.</param>
    public void SetNormalCellData(IReadOnlyList<RewardData> listReward, eCurrencyType currencyCellViewType = eCurrencyType.GEM)
    {
        SetCells(goNormalRoot, listReward);
        ShowCurrency(currencyCellViewType);
    }

    /// <summary>When the popup closes, shows the costumes among the rewards and breaks their duplicates.</summary>
    public void ShowCostumesLater(List<RewardData> rewards)
    {
        // FindAll makes a new list, so later changes to the caller's list do not affect what is
        // shown at closing.
        var costumes = rewards.FindAll(static reward => reward.Spec.main_type == eItemMainType.COSTUME);
        if (costumes.Count > 0) AddCloseAction(() => PopupManager.Show<PopupSummonCostumeResult>()?.AutoBreakAndSetBreakDic(costumes, isNormal: false));
    }

    public void SetMeditationState(SpecMeditationTree spec)
    {
        // Throws if no node belongs to the group.
        var node = MeditationSystem.TreeModel.ListNode.First(node => node.GroupId == spec.group_id);
        // A node without a current spec falls back to the one passed in.
        var reached = node.CurSpec ?? spec;
        goChest.SetActive(false);
        goMeditationCrest.SetActive(true);
        goMeditationRoot.SetActive(true);
        goNormalRoot.SetActive(true);
        meditationCell.Init(node, null);
        meditationCell.UpdateView();
        txtMeditationTitle.Text = node.GroupName;
        txtMeditationDesc.WriteEffect(reached.upgrade_type, reached.upgrade_value);
    }

    void ShowCurrency(eCurrencyType type)
    {
        currencyCellView.ChangeTargetCurrency(type);
        goBalance.SetActive(true);
    }

    void SetCells(SceneObject section, IReadOnlyList<RewardData> rewards)
    {
        // The running reveal enumerates the shelf's cells, so it must end before Lay changes their
        // number.
        StopReveal();
        section.SetActive(true);
        shelf.Lay(rewards);
        // A tall shelf needs the room of the crest.
        goCrest.SetActive(!shelf.IsTall);
        StartRoutine(Reveal(), nameof(Reveal));
    }

    IEnumerator<Pause> Reveal()
    {
        isShowing = true;
        // The cells are already laid out; they are hidden here and return one at a time.
        foreach (var cell in shelf.Cells) cell.Object.SetActive(false);
        yield return Pause.RealSeconds(FirstCellDelay);

        foreach (var cell in shelf.Cells)
        {
            // The spotlight plays before its cell appears. It gets isSkip as a function, so a
            // click in the middle is noticed.
            if (cell == finest.Cell)
                foreach (var pause in spotlight.Play(cell.BindedData!.SpecItem, finest.IsNew, () => isSkip)) yield return pause;
            Present(cell);
            // Once skipped, the remaining cells follow without a pause.
            if (!isSkip) yield return Pause.RealSeconds(CellInterval);
        }
        yield return Pause.RealSeconds(LastCellDelay);

        // Reset before the callback, so that a callback which closes the popup is not taken for a
        // skipping click.
        isShowing = false;
        goBlockPanel.SetActive(false);
        OnCellShowComplete?.Invoke();
    }

    void Present(CellItemView cell)
    {
        cell.Object.SetActive(true);
        // Starts from nothing, because Grow scales up to 1.
        cell.Object.Scale = Vector3.Zero;
        Grow(cell.Object, CellSeconds).Ease(Ease.OutQuint);
        cell.PlayRewardFx();
        SoundManager.PlaySFX(SFX.sfx_reward_cell);
        SoundManager.PlaySFX(FanfareOf(cell.BindedData?.SpecItem.rarity));
    }

    /// <summary>
    /// Rarities up to 3, and cells without data, get no fanfare.
    /// </summary>
    static SFX FanfareOf(int? rarity) => rarity switch
    {
        4 => SFX.sfx_reward_rare,
        5 => SFX.sfx_reward_epic,
        >= 6 => SFX.sfx_reward_legend,
        _ => SFX.None,
    };

    Tween Grow(SceneObject element, float seconds) => element.ScaleTo(1, seconds).Id(CellMotion);

    void StopReveal()
    {
        StopRoutine(nameof(Reveal));
        Tweens.Kill(CellMotion);
        // The stopped routine can no longer hide the spotlight, so it is done here.
        spotlight.Object.SetActive(false);
        finest = default;
        isShowing = false;
    }
}
