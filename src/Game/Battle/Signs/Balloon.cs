namespace Thornvale.Game.Battle.Signs;

/// <summary>A balloon for one way of speaking.</summary>
public sealed class Balloon
{
    public eSpeechBubbleType type;
    public eSpeechBubbleSpeakerType speakerType;
    public SceneObject? goRoot = null;
    public Label? txt = null;
    public Image? img = null;
}
