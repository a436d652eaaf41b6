/*
 * Draws a count against its target as a bar and a label. Show stores the goal and either animates
 * towards it or draws it at once, and both ways end in Draw.
 */
namespace Thornvale.Game.Ui.Quests;

/// <summary>A mission's progress bar with a "3/10" label. The count animation does not allocate.</summary>
public sealed class MissionGauge : Component
{
    const float CountSeconds = .5f;
    /// <summary>
    /// Enough for two ints of up to 11 characters and the slash, 23 in all.
    /// </summary>
    const int LongestText = 24;

    Label txtCount = null!;
    Image imgNormal = null!, imgFull = null!;

    /// <summary>
    /// The value last drawn, even halfway through an animation, so the next one starts from there.
    /// </summary>
    double shownCount;
    int goal, max;

    protected override void Disabled() => Show(goal, max, isTween: false);

    /// <param name="count">May exceed the target.</param>
    public void Show(int count, int target, bool isTween)
    {
        if (isTween && (count, target) == (goal, max)) return;

        (goal, max) = (count, target);
        Tweens.KillOf(this);
        if (isTween && IsRunning) Tweens.Count(this, shownCount, count, CountSeconds, Draw).Ease(Ease.OutCubic).RealTime();
        else Draw(this, count);
    }

    static void Draw(MissionGauge gauge, double count)
    {
        gauge.shownCount = count;
        int whole = (int)Math.Round(count);
        // Capped at 1, so 13 of 10 fills the bar while the label reads 13/10.
        gauge.imgNormal.Share = gauge.imgFull.Share = gauge.max == 0 ? 0 : Math.Min(1, (float)count / gauge.max);
        gauge.imgNormal.Object.SetActive(whole < gauge.max);
        gauge.imgFull.Object.SetActive(whole >= gauge.max);

        Span<char> letters = stackalloc char[LongestText];
        whole.TryFormat(letters, out int slash);
        letters[slash] = '/';
        gauge.max.TryFormat(letters[(slash + 1)..], out int rest);
        gauge.txtCount.Write(letters[..(slash + 1 + rest)]);
    }
}
