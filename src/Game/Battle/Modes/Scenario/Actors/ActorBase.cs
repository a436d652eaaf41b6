using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A figure that acts in cut scenes and takes no part in the battle.</summary>
public class ActorBase : Component
{
    public static readonly string CTS_MOVE = "move";

    const float Arrived = .1f, Hurry = 1.1f;

    public SceneObject TrDialogueAnchor { get; set; } = null!;
    public UnitAnim Anim { get; set; } = null!;

    /// <summary>Loops from the moment the actor is shown.</summary>
    public string RestMotion { get; set; } = nameof(eAnimKey.Idle);

    public void Init()
    {
        Anim.Init(null);
        PlayAnim(RestMotion, true, 1);
    }

    public void PlayAnim(string animName, bool loop, float speed) => Anim.PlayerCustomAnim(animName, loop, speed);

    /// <summary>Ends when the current animation has played up to a share of its length. A cancellation ends it normally.</summary>
    public async GameTask WaitAnim(float threshold, CancellationToken token)
    {
        await Wait.EndOfFrame();
        // After a long frame a motion may have ended and restarted between two checks.
        for (float before = 0; this != null && Anim.GetProgress() is var now && now < threshold && now >= before; before = now)
            if (await Wait.EndOfFrame(token).OrCancel) return;
    }

    /// <summary>Walks on the ground; the goal's height is ignored. A new move cancels this one, without its end animation.</summary>
    [PublicAPI]
    public async GameTask MoveToGoal(Vector3 goal, float duration, string startAnim, string endAnim)
    {
        this.RefreshTaskToken(CTS_MOVE);
        var token = this.GetTaskToken(CTS_MOVE);
        float speed = Vector3.Distance(Object.WorldPosition, goal) * Hurry / duration;
        PlayAnim(startAnim, true, 1);
        while (((goal - Object.WorldPosition) with { Y = 0 }) is var way && way.Length() > Arrived)
        {
            // The last step stops at the goal instead of passing it.
            if (Time.Delta > 0) Object.CustomMove(Vector3.Normalize(way) * MathF.Min(speed, way.Length() / Time.Delta));
            if (await Wait.EndOfFrame(token).OrCancel) return;
        }
        PlayAnim(endAnim, true, 1);
    }

    /// <summary>Shows a speech bubble, replacing the previous one.</summary>
    public void CreateDialogue(string text, eSpeechBubbleSpeakerType speakerType, float duration) =>
        FXSpeechBubble.Say(text, duration, eSpeechBubbleType.NORMAL, speakerType, TrDialogueAnchor, eSpeechBubbleOrderLevel.ONE);

    protected override void Enabled()
    {
        this.CancelAllTokensFor();
        Init();
    }

    protected override void Destroyed() => this.CancelAllTokensFor();
}
