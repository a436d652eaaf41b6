/*
 * Animates a kill counter that its owner may call every frame: Show and Hide compare with the
 * remembered state and act only on a change.
 */
namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Kills over total. It slides in for a wave and out for a boss.</summary>
public sealed class KillGauge : Component
{
    const float FillSeconds = .2f;

    Image sliderEnemy = null!;
    Label txtEnemyCount = null!;

    (int Kills, int Total) shown = (-1, -1);
    /// <summary>
    /// Null until the first call, so a gauge hidden from the start plays "Closed" and not the
    /// "Close" transition.
    /// </summary>
    bool? isOpen;

    public void Show(int kills, int total)
    {
        if (isOpen != true) Get<Animator>()?.Play("Open");
        isOpen = true;
        if (shown == (kills, total)) return;

        shown = (kills, total);
        Span<char> text = stackalloc char[24];
        text.TryWrite($"{kills}/{total}", out int length);
        txtEnemyCount.Write(text[..length]);

        Tweens.KillOf(sliderEnemy);
        // Zero kills empties the gauge at once, which also avoids dividing 0 by a total of 0.
        if (kills == 0) sliderEnemy.Share = 0;
        else Tweens.Number(sliderEnemy, sliderEnemy.Share, kills / (float)total, FillSeconds, static (bar, share) => bar.Share = share).RealTime();
    }

    public void Hide()
    {
        if (isOpen != false) Get<Animator>()?.Play(isOpen is null ? "Closed" : "Close");
        isOpen = false;
    }

    protected override void Disabled() => Tweens.KillOf(sliderEnemy);
}
