/*
 * Passes a clip's settings to the bound actor once, when the clip starts. No end event is handled,
 * so the animation goes on after the clip until something else changes it.
 */
namespace Thornvale.Game.Battle.Modes;

/// <summary>Starts an actor's animation and turns it to a side.</summary>
public sealed class ActorAnimTrack : CustomTrack<ActorAnimClip, ActorAnimMixerBehaviour>;

public sealed class ActorAnimClip : CustomClip<ActorAnimBehaviour>;

public sealed class ActorAnimBehaviour : CustomePlayableBehaviour
{
    public enum eFlipMode { NONE = 0, LEFT = 1, RIGHT = 2 }

    public bool loop;
    public float speed = 1;
    public string anim = "";
    public eFlipMode flipMode;
}

public sealed class ActorAnimMixerBehaviour : CustomMixerBehaviour<ActorBase>
{
    protected override void OnClipStart(CustomePlayableBehaviour clip)
    {
        var motion = (ActorAnimBehaviour)clip;
        baseObject!.PlayAnim(motion.anim, motion.loop, motion.speed);
        // NONE leaves the actor facing as before; LEFT flips it and RIGHT removes the flip.
        if (motion.flipMode != ActorAnimBehaviour.eFlipMode.NONE) baseObject.Anim.SetFlip(motion.flipMode == ActorAnimBehaviour.eFlipMode.LEFT);
    }
}
