using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// What somebody in the battle says. The balloon follows him over the screen; of two for the same speaker the more important one stays, and
/// the newer of equals.
/// </summary>
public sealed class FXSpeechBubble : Component
{
    const string TWEEN_ID = "FXText_";
    const float CloseTime = .5f, Margin = 40, BalloonPadding = 64;

    static readonly List<FXSpeechBubble> listSpeechBubble = [];

    eSpeechBubbleType _speechBubbleType;
    eSpeechBubbleSpeakerType _speakerType;
    Action? despawn, goBack;

    // What the template sets.
    public List<Balloon> listBalloon = [];

    static FXSpeechBubble() => StaticState.ResetBy(static () => listSpeechBubble.Clear());

    /// <summary>All that are to be seen.</summary>
    public static IReadOnlyList<FXSpeechBubble> ListSpeechBubble => listSpeechBubble;

    /// <summary>Until it begins to close.</summary>
    public bool Initialized { get; private set; }

    public eSpeechBubbleOrderLevel OrderLevel { get; private set; }
    public SceneObject? BindedAnchor { get; private set; }

    TweenId Closing => new(TWEEN_ID, Id);

    /// <summary>Takes a balloon and lets somebody speak.</summary>
    /// <param name="message">The text itself; the name of a picture for an emoticon.</param>
    /// <param name="anchor">The speaker's.</param>
    public static FXSpeechBubble Say(
        string message, float duration, eSpeechBubbleType type, eSpeechBubbleSpeakerType speaker, SceneObject? anchor,
            eSpeechBubbleOrderLevel order)
    {
        var bubble = UIFxManager.PoolSpawnFx(ePoolUIType.FXSpeechBubble, isBatchInCanvas: true).Get<FXSpeechBubble>()!;
        bubble.Init(message, duration, type, speaker, anchor, order);
        return bubble;
    }

    public void Init(string message, float duration, eSpeechBubbleType speechBubbleType, eSpeechBubbleSpeakerType speakerType,
        SceneObject? trAnchor, eSpeechBubbleOrderLevel orderLevel)
    {
        (BindedAnchor, OrderLevel, _speechBubbleType, _speakerType) = (trAnchor, orderLevel, speechBubbleType, speakerType);
        UpdatePos();
        Initialized = false;
        if (!TakeSpeaker())
        {
            UIFxManager.Despawn(Object);
            return;
        }
        foreach (var other in listBalloon) other.goRoot?.SetActive(false);
        if (GetBalloon() is { } balloon)
        {
            if (balloon.txt is { } text) text.Text = message;
            if (speechBubbleType == eSpeechBubbleType.EMOTICON && balloon.img is { } image)
                image.Picture = ResourceManager.GetBundle(eSpriteBundle.SPEECH_BUBBLE_EMOTICON).GetSprite("UI_Ingame_Emoticon_" + message);
            balloon.goRoot?.SetActive(true);
        }
        Open(duration);
        Initialized = true;
    }

    public void Open(float duration)
    {
        Tweens.Kill(Closing);
        Object.Scale = Vector3.One;
        Animate("Open");
        Tweens.Sequence().Pause(duration).Call(despawn ??= Despawn).Tween.Id(Closing).RealTime();
    }

    public void Despawn()
    {
        Tweens.Kill(Closing);
        Initialized = false;
        Animate("Close");
        Tweens.Number(Object, 1, 0, CloseTime, static (bubble, size) => bubble.Scale = new Vector3(size)).Ease(Ease.InBack).Id(Closing)
            .RealTime()
            .OnDone(goBack ??= () => UIFxManager.Despawn(Object));
    }

    public void UpdatePos()
    {
        if (BindedAnchor is not { } anchor) return;
        if (anchor != null && anchor.IsActive) PlaceAt(CameraManager.MainCam.ToView(anchor.WorldPosition));
        else if (Initialized) Despawn();
    }

    public Balloon? GetBalloon()
    {
        Balloon? kin = null;
        foreach (var balloon in listBalloon)
        {
            if (balloon.type != _speechBubbleType) continue;
            if (balloon.speakerType == _speakerType) return balloon;
            kin ??= balloon;
        }
        return kin;
    }

    protected override void Enabled()
    {
        if (!listSpeechBubble.Contains(this)) listSpeechBubble.Add(this);
    }

    protected override void Disabled()
    {
        listSpeechBubble.Remove(this);
        Tweens.Kill(Closing);
        Initialized = false;
    }

    protected override void LateUpdate() => UpdatePos();

    /// <summary>Keeps the words inside the view while the speaker is, and below the boss's bar.</summary>
    void PlaceAt(Vector2 mouth)
    {
        if (_speechBubbleType == eSpeechBubbleType.NORMAL && GetBalloon()?.txt?.Object.Rect is { } words)
        {
            float overhang = mouth.X + words.Size.X + Margin - Scenery.ViewSize.X;
            mouth.X -= Math.Clamp(overhang, 0, words.Size.X + 2 * Margin);
            if (InGameUI.BossBar is { IsOpen: true } bar) mouth.Y = MathF.Min(mouth.Y, bar.LowerEdge - words.Size.Y - BalloonPadding);
        }
        Object.WorldPosition = new Vector3(mouth, 0);
    }

    /// <summary>False when a more important one keeps the speaker.</summary>
    bool TakeSpeaker()
    {
        foreach (var other in listSpeechBubble)
        {
            if (BindedAnchor is null || !other.Initialized || !ReferenceEquals(other.BindedAnchor, BindedAnchor)) continue;
            if (OrderLevel < other.OrderLevel) return false;
            other.Despawn();
        }
        return true;
    }

    void Animate(string state) => GetBalloon()?.goRoot?.Get<Animator>()?.Fire(state);
}
