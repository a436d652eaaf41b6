using Thornvale.Game.Systems.Summon;
using Thornvale.Game.Ui.Summon;

namespace Thornvale.Game.Ui.Rewards;

/// <summary>The part of the reward popup below a summon: its progress, and buttons that repeat it once or until it is stopped.</summary>
public sealed class SummonSection : Component
{
    const float ProgressDelay = .5f, ProgressWidth = .8f, UnfoldSeconds = .4f, RepeatPause = 1.5f;

    SceneObject goSummonButtons = null!, goSummonPlaces = null!, goSummonBottomInfoRoot = null!;
    SceneObject goAutoRoot = null!, goAutoBtn = null!, goAutoCancelBtn = null!;
    ButtonSummon buttonSummon10 = null!, buttonSummon30 = null!;
    SummonGauge gauge = null!;
    Label txtSummonBottomInfo = null!;

    SummonData? summon;
    bool canRepeat;

    /// <summary>Summons again by itself after each result.</summary>
    public bool IsRepeating { get; private set; }

    /// <param name="canRepeat">Whether this kind of summon may be repeated by itself.</param>
    public void Show(SummonData summon, bool canRepeat)
    {
        (this.summon, this.canRepeat) = (summon, canRepeat);
        IsRepeating &= canRepeat;
        Object.SetActive(true);
        Offer();
        if (IsRepeating) StartRoutine(RepeatSoon(), nameof(RepeatSoon));

        goSummonBottomInfoRoot.SetActive(!summon.IsMaxCount());
        long count = summon.GetCurSummonCount(), need = summon.GetNeedSummonCount(summon.Level);
        gauge.Show(count, need);
        txtSummonBottomInfo.TextLocalize("PopupSummonCostumeResult_NextLevelNoti", Math.Max(1, need - count));
        Unfold(goSummonBottomInfoRoot, ProgressWidth, ProgressDelay);
    }

    public void BeginRepeating()
    {
        IsRepeating = true;
        Repeat();
    }

    public void EndRepeating()
    {
        IsRepeating = false;
        StopRoutine(nameof(RepeatSoon));
    }

    /// <summary>Ends the repeating and offers single summons again.</summary>
    public void CancelRepeating()
    {
        EndRepeating();
        Offer();
    }

    /// <summary>Lets a line of the result appear, growing from its middle.</summary>
    internal static void Unfold(SceneObject line, float width, float delay)
    {
        line.Scale = new Vector3(width, 0, 1);
        line.ScaleTo(1, UnfoldSeconds).Ease(Ease.OutBack).Delay(delay).Replaces(new TweenId(nameof(Unfold), line.Id));
    }

    /// <summary>
    /// Shows the smallest and the largest summon, in grey if it cannot be paid: a button that moved into the place of the other would be clicked
    /// by mistake. While they repeat, their places stay empty.
    /// </summary>
    void Offer()
    {
        var offers = SummonSystem.GetOffers(summon!.SummonType, isAd: false);
        buttonSummon10.Init(summon, offers[0].draw_count, isAd: false);
        buttonSummon30.Init(summon, offers[^1].draw_count, isAd: false);

        goSummonButtons.SetActive(!IsRepeating);
        goSummonPlaces.SetActive(IsRepeating);
        goAutoRoot.SetActive(canRepeat && buttonSummon30.IsAffordable);
        goAutoBtn.SetActive(!IsRepeating);
        goAutoCancelBtn.SetActive(IsRepeating);
    }

    IEnumerator<Pause> RepeatSoon()
    {
        yield return Pause.RealSeconds(RepeatPause);
        Repeat();
    }

    void Repeat()
    {
        if (!buttonSummon30.TryRepeat()) CancelRepeating();
    }
}
