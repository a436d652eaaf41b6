/*
 * Shows, lights and animates one speaker's figure. Speak brings it to the front and swaps the
 * figure if the actor has changed, Listen dims and freezes it, and Leave fires the hiding
 * animation. The swap comes before Light and Play, because both act on the figure's current
 * puppet.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The figure on one side of the dialogue box.</summary>
public sealed class DialogueActor : Component
{
    const string ShowState = "Show", WaitState = "Wait", HideState = "Hide";
    const float DimTime = .3f;

    static readonly Color Dimmed = new(.5f, .5f, .5f);

    /// <summary>
    /// The actor whose figure is loaded; it spares a reload when the same one speaks again.
    /// </summary>
    eScenarioActor shown;

    // Set by the template.
    FigureView spine = null!;

    public void Speak(eScenarioActor actor, string animKey)
    {
        Object.SetActive(true);
        Object.SetLast();
        Fire(ShowState);
        if (actor != shown) Become(actor);
        Light(Color.White, speed: 1);
        Play(animKey.Split('/', StringSplitOptions.TrimEntries));
    }

    /// <summary>Dims and freezes the figure while the other side speaks.</summary>
    public void Listen()
    {
        Fire(WaitState);
        Light(Dimmed, speed: 0);
    }

    public void Leave() => Fire(HideState);

    // The hero's costume may change before the next conversation.
    protected override void Disabled() => shown = eScenarioActor.NONE;

    void Become(eScenarioActor actor)
    {
        shown = actor;
        if (actor == eScenarioActor.KEN) spine.ShowHero();
        else spine.TryShow(ResourceManager.GetActorTemplate(actor)!.Figure);
    }

    void Play(string[] motions)
    {
        var puppet = spine.Puppet;
        // A single motion that is already playing goes on without a restart.
        if (motions is [var only] && puppet.Playing == only) return;
        for (int i = 0; i < motions.Length; i++)
        {
            // Motions the puppet lacks are skipped. For "a/b", a plays once and b is queued as the
            // loop; if b is missing, nothing loops.
            if (!puppet.Has(motions[i])) continue;
            bool isLast = i == motions.Length - 1;
            if (i == 0) puppet.Play(motions[i], isLast);
            else puppet.Queue(motions[i], isLast);
        }
    }

    void Light(Color color, float speed)
    {
        spine.Puppet.Speed = speed;
        // Ends the running fade first, or two fades would set the colour at once when the speakers
        // change quickly.
        Tweens.KillOf(spine);
        Tweens.Color(spine, spine.Color, color, DimTime, static (figure, to) => figure.Color = to).RealTime();
    }

    void Fire(string state)
    {
        if (Get<Animator>() is not { } animator) return;
        // Drops triggers still waiting, so that an earlier request can't take effect after this
        // one.
        animator.ResetTriggers();
        if (animator.State != state) animator.Fire(state);
    }
}
