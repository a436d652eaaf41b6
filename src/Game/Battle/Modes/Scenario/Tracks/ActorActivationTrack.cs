/*
 * Switches the bound actor's object on and off from the mixer's clip events. Nothing handles the
 * awake event, so the actor appears on a clip's second active frame.
 */
namespace Thornvale.Game.Battle.Modes;

/// <summary>Shows an actor during its clips and hides it outside them.</summary>
public sealed class ActorActivationTrack : CustomTrack<ActorActivationClip, ActorActivationMixerBehaviour>;

public sealed class ActorActivationClip : CustomClip<ActorActivationBehaviour>;

public sealed class ActorActivationBehaviour : CustomePlayableBehaviour;

public sealed class ActorActivationMixerBehaviour : CustomMixerBehaviour<ActorBase>
{
    /// <summary>
    /// Runs on each evaluation while no clip has started, which also hides the actor before the
    /// first clip.
    /// </summary>
    protected override void OnEveryClipDisabled() => baseObject!.Object.SetActive(false);
    protected override void OnClipStart(CustomePlayableBehaviour clip) => baseObject!.Object.SetActive(true);
    protected override void OnClipUpdate(CustomePlayableBehaviour clip, float normalizedTime) => baseObject!.Object.SetActive(true);
    protected override void OnEnd(CustomePlayableBehaviour clip) => baseObject!.Object.SetActive(false);
}
