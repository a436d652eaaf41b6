/*
 * Draws one block of the ice-break board and carries out the tap on it. Its state is worked out
 * anew from its own data, its neighbours and the board's RewardCount, and UpdateView turns that
 * into visible parts and a usable button. A tap leads to Break, which waits for SummerEventSystem,
 * celebrates a reward, has the parent view redraw the board and then reports back to it. The view
 * must call Init and SetNearNode beforehand.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Ui.Summer;

/// <summary>One block of the ice-break board. It shows its content once a neighbour is broken, or enough blocks anywhere.</summary>
public sealed class SeasonSummerGameCell : Component
{
    public enum eState { COVERED = 0, REVEALED = 1, REWARDED = 2 }

    const int PassPointIcon = 1014;
    const float ThawSeconds = .3f;

    List<SeasonSummerGameCell> listLinkedCell = [];
    SeasonSummerGameView? parent;
    SceneObject goTakenOff = null!, goBlank = null!, goRevealed = null!, goRevealedGold = null!, goRevealedNormal = null!;
    Image goCovered = null!, imgIcon = null!, imgIconOff = null!;
    Label txtAmount = null!, txtAmountOff = null!;
    Animator fxReward = null!;

    public MiniGameIceBreakCellData Data { get; private set; } = null!;
    public eState State { get; private set; }

    /// <summary>In block widths from the centre of the board.</summary>
    public Vector2 Pos { get; set; }

    /// <summary>A blank that is known to be blank cannot be broken.</summary>
    public bool IsBreakable => !Data.IsRewarded && (!Data.IsBlank || State == eState.COVERED);

    static SeasonEventSummerMiniGameData Board => SummerEventSystem.Data!.MiniGame;

    public void Init(SeasonSummerGameView view, MiniGameIceBreakCellData data) => (parent, Data) = (view, data);

    public void SetNearNode(List<SeasonSummerGameCell> list) => listLinkedCell = list;

    /// <summary>
    /// Leaves out the board-wide threshold. A broken blank counts as REVEALED, since it had nothing
    /// to take, and an unbroken block is revealed by one broken neighbour.
    /// </summary>
    public eState GetStateExceptThres() =>
        Data.IsRewarded ? Data.IsBlank ? eState.REVEALED : eState.REWARDED
        : listLinkedCell.Exists(static cell => cell.Data.IsRewarded) ? eState.REVEALED : eState.COVERED;

    /// <summary>
    /// The threshold lifts only unbroken blocks; broken ones keep their own state.
    /// </summary>
    public void UpdateState() =>
        State = !Data.IsRewarded && Board.RewardCount >= SummerEventSystem.MINIGAME_CELL_REVEAL_THRES ? eState.REVEALED : GetStateExceptThres();

    public void UpdateView()
    {
        // Comes first, because the flags below and IsBreakable read State.
        UpdateState();
        if (Data is { IsBlank: false, SpecReward: { } row })
        {
            imgIcon.Picture = imgIconOff.Picture = ResourceManager.GetItemIcon(row.reward_id);
            txtAmount.Text = txtAmountOff.Text = Utils.GetAmountTextForDisplay(SpecCall.GetItemById(row.reward_id)!, row.reward_amount);
        }
        // A thaw still running would go on fading the cover after its colour is reset here.
        Tweens.KillOf(goCovered);
        goCovered.Color = Color.White;
        goCovered.Object.SetActive(State == eState.COVERED);
        goBlank.SetActive(State == eState.REVEALED && Data.IsBlank);
        goRevealed.SetActive(State == eState.REVEALED && !Data.IsBlank);
        goRevealedGold.SetActive(Data.IsPrize);
        goRevealedNormal.SetActive(!Data.IsPrize);
        goTakenOff.SetActive(State == eState.REWARDED);
        Get<Button>()!.IsEnabled = IsBreakable;
    }

    public void OnClick()
    {
        // After a reset the block shows the old board until the wave has passed.
        if (!IsBreakable || !ReferenceEquals(Board.Cells[Data.Idx], Data)) return;
        if (PDManager.Data.Currency.GetAmount(eCurrencyType.EVENT_CURRENCY_2) > 0) _ = Break();
        else PopupManager.ShowToast("PopupSeasonSummer_GameView_Toast_NoHammer".Localize());
    }

    public void PlayerRevealedTween()
    {
        // UpdateView has just hidden the cover of a revealed block, so it must be shown again to
        // be seen fading.
        goCovered.Object.SetActive(true);
        Tweens.Number(goCovered, 1, 0, ThawSeconds, static (frost, alpha) => frost.Color = Color.White.WithAlpha(alpha)).RealTime();
    }

    public void PlayFx()
    {
        Object.SetLast();
        // Switching off and on restarts an effect that is still active.
        fxReward.Object.SetActive(false);
        fxReward.Object.SetActive(true);
    }

    public void PlayFxIfNotRevealed()
    {
        // When the threshold is reached State already says REVEALED for all unbroken blocks, so
        // this asks which of them owe it to the threshold alone.
        if (GetStateExceptThres() == eState.COVERED) PlayFx();
    }

    protected override void Disabled() => fxReward.Object.SetActive(false);

    async GameTask Break()
    {
        // Noted before the break, since the redraw afterwards turns these neighbours to REVEALED
        // and the thaw could no longer find them.
        var covered = listLinkedCell.FindAll(static cell => cell.State == eState.COVERED);
        PlayFx();
        // A refused break changes nothing, and the block may have stopped running during the wait.
        if (!await SummerEventSystem.BreakBlock(Data) || !IsRunning) return;
        if (Data is { IsBlank: false, SpecReward: { } row }) Celebrate(row);
        // Must precede the thaw, because UpdateView kills the cover's tweens.
        parent!.UpdateView();
        covered.ForEach(static cell => cell.PlayerRevealedTween());
        parent.OnBlockBroken(this);
    }

    void Celebrate(SpecSummerMiniGameReward row)
    {
        Utils.CreateDroppedItemForUI(SpecCall.GetItemById(row.reward_id)!, Object.WorldPosition, row.reward_amount);
        DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, PassPointIcon, 1, Object.WorldPosition, PopupManager.GetOpened<PopupSeasonSummer>()?.PassTab);
        SoundManager.PlaySFX(SFX.sfx_event_summer_pick);
        if (Data.IsPrize) SoundManager.PlaySFX(SFX.sfx_duck);
    }
}
