using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// What somebody in the battle says. The balloon follows him over the screen; of two for the same speaker the more important one stays, and
/// the newer of equals.
/// </summary>
public sealed class FXSpeechBubble : Component
{
    const string TWEEN_ID = "FXText_";
    const float CloseTime = .5f;

    /// <summary>The room that the HUD takes at each side and at the top.</summary>
    const float ColumnWidth = 116, TopBarHeight = 250;

    /// <summary>From the balloon's edge to the tip of its tail, as in the template.</summary>
    const float TailInset = 36;

    /// <summary>Hysteresis: a balloon turns round only when its speaker is this far from the middle of the view.</summary>
    const float TurnSlack = 50;

    static readonly List<FXSpeechBubble> listSpeechBubble = [];

    eSpeechBubbleType _speechBubbleType;
    eSpeechBubbleSpeakerType _speakerType;
    Action? despawn, goBack;
    bool opensLeft;

    /// <summary>The lower left corner and the size of a balloon with words; zero for the other kinds.</summary>
    Vector2 corner, extent;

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
        (opensLeft, extent) = (false, Vector2.Zero);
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

    protected override void LateUpdate()
    {
        UpdatePos();
        Object.GetOrAdd<Group>().Alpha = IsCrowdedOut() ? 0 : 1;
    }

    /// <summary>Keeps a balloon with words between the HUD's columns and below its bars.</summary>
    void PlaceAt(Vector2 mouth)
    {
        if (_speechBubbleType == eSpeechBubbleType.NORMAL && GetBalloon()?.img?.Object is { Parent.Rect.Size: var size } shape)
        {
            var view = Scenery.ViewSize;
            if (MathF.Abs(mouth.X - view.X / 2) > TurnSlack) opensLeft = mouth.X > view.X / 2;
            shape.Scale = new Vector3(opensLeft ? -1 : 1, 1, 1);

            float left = mouth.X - (opensLeft ? size.X - TailInset : TailInset);
            left = MathF.Max(MathF.Min(left, view.X - ColumnWidth - size.X), ColumnWidth);
            float ceiling = InGameUI.BossBar is { IsOpen: true } bar ? bar.LowerEdge : view.Y - TopBarHeight;
            mouth = new Vector2(left + TailInset, MathF.Max(MathF.Min(mouth.Y, ceiling - size.Y), 0));
            (corner, extent) = (mouth with { X = left }, size);
        }
        Object.WorldPosition = new Vector3(mouth, 0);
    }

    /// <summary>Words give way to an open page, above which there is no room, and to an overlapping balloon that outranks them.</summary>
    bool IsCrowdedOut()
    {
        if (extent == Vector2.Zero) return false;
        if (!LobbyUI.IsTabClosed) return true;
        bool isNewer = false;
        foreach (var other in listSpeechBubble)
        {
            if (ReferenceEquals(other, this)) isNewer = true;
            else if (other.Initialized && Overlaps(other) && (!Initialized || other.OrderLevel > OrderLevel || other.OrderLevel == OrderLevel && isNewer))
                return true;
        }
        return false;
    }

    bool Overlaps(FXSpeechBubble other) =>
        Vector2.Min(corner + extent, other.corner + other.extent) - Vector2.Max(corner, other.corner) is { X: > 0, Y: > 0 };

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
