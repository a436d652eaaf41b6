/*
 * Ties the meditation board to its counters, figure and quotes. Show resets the zoom, sets up the
 * board and the figure, subscribes the counters to their data and starts the loop of idle quotes.
 * The board view is initialised on the first opening and only rebound afterwards, with
 * _isInitialized telling the two apart. The idle loop runs under the task key CTS_QUOTE, so a drag
 * quote can silence it until StartNormalQuote begins it again. The zoom into the meditation tree
 * and the way back share one tween id.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Meditation;

/// <summary>Hosts the meditation board, the figure with its quotes, and the point, tool and level counters.</summary>
[Popup(ePopupType.MEDITATION_MINIGAME)]
public sealed class PopupMeditationMinigame : PopupBase
{
    public const string CTS_QUOTE = "quote";

    const int Point = (int)eCurrencyType.MEDITATION_MINIGAME_POINT, Brush = (int)eCurrencyType.MEDITATION_BRUSH, Bomb = (int)eCurrencyType.MEDITATION_BOMB;
    /// <summary>
    /// NoQuote serves both as the exceptId when no quote is to be left out and as the result of
    /// ShowAny when there was nothing to show.
    /// </summary>
    const int IdleQuote = 1, DragQuote = 2, BoomQuote = 3, NoQuote = -1;
    const float ZoomedIn = 8;

    MeditationMiniGameView gameView = null!;
    PopupMeditationSpine gameSpine = null!;
    Label txtMiniGamePoint = null!, txtMiniGameTimer = null!, txtBrushCount = null!, txtBombCount = null!;
    Label txtLevel = null!, txtExp = null!, txtQuote = null!;
    SceneObject zoomRoot = null!;
    Slider sliderExp = null!;
    Animator animatorQuote = null!;

    bool _isInitialized;

    public PopupMeditationSpine GameSpine => gameSpine;
    public MeditationMiniGameView GameView => gameView;

    static PlayerMeditation Record => PDManager.Data.Meditation;

    /// <summary>
    /// Zooming in and zooming out run under this one id, so a new zoom takes the place of a running
    /// one, and Show and OnClickClose can stop either.
    /// </summary>
    TweenId Zoom => new("Zoom_", Id);

    public static List<SpecMeditationQuote> GetQuote(int type, int exceptId)
    {
        List<SpecMeditationQuote> quotes = [];
        foreach (var row in SpecCall.GetMeditationQuote(type))
        {
            // Rows of type NONE pass unconditionally. A STAGE_CLEAR row with activation_value_1 of
            // 100 passes from a BestStage of exactly 100. Rows of other types are not collected.
            if (row.activation_type == eMeditationQuoteActivateType.NONE
                || row.activation_type == eMeditationQuoteActivateType.STAGE_CLEAR && PDManager.Data.Stage.BestStage >= row.activation_value_1) quotes.Add(row);
            if (row.deactivate_group_id != 0) quotes.RemoveAll(quote => quote.group_id == row.deactivate_group_id);
        }
        quotes.RemoveAll(quote => quote.id == exceptId);
        return quotes;
    }

    public override void Show()
    {
        base.Show();
        // A zoom still running would go on writing the scale, so it is killed before the scale is
        // reset.
        Tweens.Kill(Zoom);
        zoomRoot.Scale = Vector3.One;
        InitView();
        gameSpine.Init();
        Subscribe(Record.OnMiniGamePointUpdated, UpdateMiniGamePointView);
        // The time left changes even when no point is gained, so the tick refreshes the same view.
        Subscribe(TimeManager.OnQuarterTick, UpdateMiniGamePointView);
        Subscribe(Record.OnExpUpdated, UpdateLevelView);
        Subscribe(ItemSystem.ChangesOf(Brush), UpdateBrushCount);
        Subscribe(ItemSystem.ChangesOf(Bomb), UpdateBombCount);
        UpdateBrushCount();
        UpdateBombCount();
        UpdateMiniGamePointView();
        _ = StartNormalQuote(afterSuccess: false);
    }

    public void InitView()
    {
        if (!Object.IsActive) return;
        if (_isInitialized) gameView.BindBoard();
        else gameView.Init(this);
        // Runs before the flag is set: on the first opening the slider jumps to its value, on
        // later ones it glides there for a second.
        UpdateLevelView();
        _isInitialized = true;
    }

    public override void OnClickClose()
    {
        SoundManager.PlayClick();
        gameView.DropDrag();
        Tweens.Kill(Zoom);
        this.CancelAllTokensFor();
        base.OnClickClose();
    }

    public void OnClickMeditationTree()
    {
        SoundManager.PlayClick();
        SoundManager.PlaySFX(SFX.sfx_scene_move);
        // The tree opens .2 seconds into the one-second zoom, so the popup appears while the
        // picture is still moving. The call is part of the sequence and therefore runs under the
        // zoom id as well.
        Tweens.Sequence()
            .Insert(0, zoomRoot.ScaleTo(ZoomedIn, 1).Ease(Ease.OutQuart))
            .CallAt(.2f, static () => PopupManager.Show(ePopupType.MEDITATION))
            .Tween.RealTime().Replaces(Zoom);
    }

    /// <summary>Returns from the meditation tree.</summary>
    public void ZoomOut()
    {
        SoundManager.PlaySFX(SFX.sfx_scene_move);
        // Starts the way back from the full zoom, even if the way in had not got that far.
        zoomRoot.Scale = new Vector3(ZoomedIn);
        zoomRoot.ScaleTo(1, .5f).Ease(Ease.OutQuart).RealTime().Replaces(Zoom);
    }

    /// <summary>
    /// Only checks that a brush is owned and switches the board's mode. Nothing is spent here.
    /// </summary>
    public void UseBrush()
    {
        if (ItemSystem.GetAmount(Brush) < 1) PopupManager.ShowToast("Currency_Lack_MEDITATION_BRUSH".Localize());
        else gameView.SetBrushMode();
    }

    public void UseBomb()
    {
        if (ItemSystem.GetAmount(Bomb) < 1) PopupManager.ShowToast("Currency_Lack_MEDITATION_BOMB".Localize());
        else gameView.SetBombMode();
    }

    public void UpdateMiniGamePointView()
    {
        txtMiniGamePoint.Text = $"{ItemSystem.GetAmount(Point)}/{MeditationSystem.GetMeditationMaxCount()}";
        var timer = PDManager.Data.Periodic.GetData(ePeriodicKey.MEDITATION_MINIGAME_POINT, 0);
        // Without a periodic record the label is hidden and emptied, so no old time stays behind.
        txtMiniGameTimer.Object.SetActive(timer is not null);
        txtMiniGameTimer.Text = timer?.LeftTimeString ?? "";
    }

    public void UpdateBrushCount() => txtBrushCount.Text = ItemSystem.GetAmount(Brush).ToString();

    public void UpdateBombCount() => txtBombCount.Text = ItemSystem.GetAmount(Bomb).ToString();

    public void UpdateLevelView()
    {
        int level = Record.GetLevel();
        txtLevel.Text = level.ToString();
        // The highest level is recognised by the lack of a row for the level after it.
        if (SpecCall.GetMeditationLevelByLevel(level + 1) is not { } next)
        {
            sliderExp.MoveTo(1, seconds: 0);
            txtExp.Text = "Gear_Max".Localize();
            return;
        }
        // Experience is stored as running totals, so both numbers are taken relative to the
        // current level's start. With 100 for this level, 250 for the next and 160 gained overall,
        // the label reads 60/150 and the slider stands at 0.4. A missing row for the current level
        // counts as a start of 0.
        long start = SpecCall.GetMeditationLevelByLevel(level)?.meditation_exp ?? 0, gained = Record.AccExp - start, needed = next.meditation_exp - start;
        sliderExp.MoveTo((float)gained / needed, seconds: _isInitialized ? 1 : 0);
        txtExp.Text = $"{gained}/{needed}";
    }

    public async GameTask StartNormalQuote(bool afterSuccess)
    {
        if (!IsOpen) return;
        // Takes a new token under the shared key, so that an earlier loop does not keep talking
        // alongside this one.
        this.RefreshTaskToken(CTS_QUOTE);
        var token = this.GetTaskToken(CTS_QUOTE);
        if (afterSuccess) StartMiniGameEndQuote();

        int last = NoQuote;
        // The first idle quote comes after 2 to 3 seconds, or 4 to 5 after a success so that the
        // end quote can be read; later ones follow every 6 to 7. The last quote is left out of the
        // draw unless it is the only one available.
        for (float pause = Dice.Looks.Next(2f, 3f) + (afterSuccess ? 2 : 0); !await Wait.Seconds(pause, token).OrCancel && IsOpen; pause = Dice.Looks.Next(6f, 7f))
            last = ShowAny(GetQuote(IdleQuote, last) is { Count: > 0 } others ? others : GetQuote(IdleQuote, NoQuote));
    }

    public void StartMiniGameQuote()
    {
        // The idle loop stays silent until StartNormalQuote is called again.
        this.CancelTask(CTS_QUOTE);
        ShowAny(GetQuote(DragQuote, NoQuote));
    }

    public void StartMiniGameEndQuote() => ShowAny(GetQuote(BoomQuote, NoQuote));

    public void ShowQuote(SpecMeditationQuote spec)
    {
        txtQuote.TextLocalize(spec.quote);
        animatorQuote.Fire("Open");
    }

    /// <returns>The id of the quote shown.</returns>
    int ShowAny(List<SpecMeditationQuote> quotes)
    {
        // With nothing to choose from, the text on display stays as it is.
        if (quotes.Count == 0) return NoQuote;
        var quote = Dice.Looks.Pick(quotes);
        ShowQuote(quote);
        return quote.id;
    }
}
