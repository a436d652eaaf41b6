/*
 * Shows a total and, when asked to animate, counts it up or down while a signed change fades out
 * beside it. SetAmount is the entry point, and _currAmount remembers the last target as the start
 * of the next count.
 */
namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>A total that counts to its new value while the change floats beside it and fades.</summary>
public sealed class MonsterCardDecompositionAmount : Component
{
    Label? txtTotalAmount = null;
    SceneObject goAddAmount = null!;
    Label txtAddAmount = null!;
    float _duration = .5f;
    long _currAmount;

    /// <summary>
    /// Ends a running animation on its final number, as _currAmount already holds the target by
    /// then.
    /// </summary>
    protected override void Disabled() => SetAmount(_currAmount, 0, animation: false);

    public void SetAmount(long targetAmount, long addAmount, bool animation)
    {
        Tweens.KillOf(this);
        goAddAmount.SetActive(false);
        if (animation)
        {
            AmountAnimation(_currAmount, targetAmount);
            AddAnimation(addAmount);
        }
        else WriteTotal(this, targetAmount);
        // Stored at once, not when the count ends. If a count from 500 to 800 is interrupted by a
        // new target of 1,000, the next one starts at 800.
        _currAmount = targetAmount;
    }

    public void AmountAnimation(long from, long to) => Tweens.Count(this, from, to, _duration, WriteTotal).Ease(Ease.Linear).RealTime();

    public void AddAnimation(long amount)
    {
        // A negative number brings its own minus sign, while zero is shown as +0.
        txtAddAmount.Text = (amount < 0 ? "" : "+") + Utils.GetThousandCommaText(amount);
        goAddAmount.SetActive(true);
        SetAlpha(this, 1);
        Tweens.Number(this, 1, 0, _duration, SetAlpha).Ease(Ease.Linear).RealTime().OnDone(() => goAddAmount.SetActive(false));
    }

    static void WriteTotal(MonsterCardDecompositionAmount view, double amount) => view.txtTotalAmount?.Write(amount, "#,##0");

    static void SetAlpha(MonsterCardDecompositionAmount view, float alpha) => view.txtAddAmount.Color = view.txtAddAmount.Color.WithAlpha(alpha);
}
