/*
 * Shows a title at one of three positions and hides the whole element when it has faded out. Show
 * activates the matching text set, deactivates the others and hands the match to TweenText, which
 * runs the fades in real time.
 */
namespace Thornvale.Game.Ui.Battle;

/// <summary>One line of a story's title, which fades in and out.</summary>
public sealed class ScenarioTitleUI : Component
{
    public enum ePositionType { TOP = 0, CENTER = 1, BOTTOM = 2 }

    sealed class TextSet
    {
        public ePositionType type = ePositionType.TOP;
        public Group goRoot = null!;
        public Label txt = null!;
    }

    const string FadeTween = "TweenText_";
    const float FadeTime = .5f;

    // Set by the template.
    List<TextSet> listTextSet = null!;

    /// <param name="duration">Seconds between the two fades.</param>
    public void Show(string text, ePositionType position, float duration)
    {
        foreach (var set in listTextSet)
        {
            set.goRoot.Object.SetActive(set.type == position);
            if (set.type != position) continue;
            set.txt.Text = text;
            TweenText(set.goRoot, duration);
        }
        Object.SetActive(true);
    }

    void TweenText(Group line, float duration)
    {
        // The id belongs to this component, so a new title replaces the running sequence, whose
        // last step would otherwise hide it.
        var id = new TweenId(FadeTween, Id);
        line.Alpha = 0;
        // A duration of 2 gives .5 + 2 + .5 = 3 seconds.
        Tweens.Sequence().Append(Fade(0, 1)).Pause(duration).Append(Fade(1, 0)).Call(() => Object.SetActive(false)).Tween.Replaces(id).RealTime();

        Tween Fade(float from, float to) => Tweens.Number(line, from, to, FadeTime, static (faded, alpha) => faded.Alpha = alpha);
    }
}
