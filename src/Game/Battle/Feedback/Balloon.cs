using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>One variant of the speech bubble, for a bubble type and a speaker type.</summary>
public sealed class Balloon
{
    public eSpeechBubbleType type;
    public eSpeechBubbleSpeakerType speakerType;
    public SceneObject? goRoot = null;
    public Label? txt = null;
    public Image? img = null;
}
