/*
 * Shows the normal costume summon with its mileage and a figure in a random costume drawn from a
 * preview box. A tap on change walks the figure out to one side, dresses it while it is away and
 * walks it in from the other. Each redraw of the banner picks a new costume too and cuts such a
 * walk short.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Costumes;

namespace Thornvale.Game.Ui.Summon;

/// <summary>The normal costume summon, with a random costume preview and the mileage gauge.</summary>
public sealed class SummonViewCostume : SummonViewBase
{
    const int PreviewBox = 401111;
    const float WalkSeconds = 2;
    const string Idle = nameof(eAnimKey.Idle), Move = nameof(eAnimKey.Move);

    SummonGauge gauge = null!;
    Rect spineRoot = null!;
    FigureView spine = null!;
    float moveDis = 350;
    /// <summary>
    /// False from the start of a walk until ResetSkinPos, so that taps in between are ignored.
    /// </summary>
    bool changable = true;

    public override SummonData? Record => Summons.Find(eSummonType.COSTUME_NORMAL);

    /// <summary>The figure walks out of view and returns in another costume.</summary>
    public void OnClickChange()
    {
        if (!changable) return;

        changable = false;
        Walk(0, moveDis).RealTime().OnDone(() =>
        {
            RandomSkin();
            Walk(-moveDis, 0).OnDone(ResetSkinPos);
        });
    }

    protected override void Draw(SummonData record)
    {
        base.Draw(record);
        gauge.Show(record.Mileage, Summons.GetCostumeMillageMax(record));
        RandomSkin();
        // A redraw can interrupt a walk, so position, motion and flag are restored here and not
        // only at the walk's end.
        ResetSkinPos();
    }

    void RandomSkin() => spine.Dress(Dice.Looks.Pick(SpecCall.GetBox(PreviewBox)).reward_id);

    void ResetSkinPos()
    {
        Tweens.KillOf(spineRoot);
        SetX(spineRoot, 0);
        spine.Motion = Idle;
        changable = true;
    }

    Tween Walk(float from, float to)
    {
        SetX(spineRoot, from);
        spine.Motion = Move;
        return Tweens.Number(spineRoot, from, to, WalkSeconds, SetX).Ease(Ease.Linear);
    }

    static void SetX(Rect root, float x) => root.AnchoredPosition = root.AnchoredPosition with { X = x };
}
