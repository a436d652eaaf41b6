using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// A speech bubble that follows its speaker on the screen. A speaker has one at a time: the higher order level wins, and
/// at equal levels the newer bubble.
/// </summary>
public sealed class FXSpeechBubble : Component
{
    const string TWEEN_ID = "FXText_";
    const float CloseTime = .5f;

    /// <summary>Includes the time that hangs below an offer and is wider.</summary>
    const float ButtonMargin = 24;

    /// <summary>The height of a "!", as in the template.</summary>
    const float MarkHeight = 60;

    /// <summary>From the balloon's edge to the tip of its tail, as in the template.</summary>
    const float TailInset = 36;

    /// <summary>The hero's head reaches this far below and beside his own speech anchor.</summary>
    const float HeadHeight = 66, HeadReach = 44, RiseTime = .12f;

    /// <summary>Hysteresis: a balloon turns round only when its speaker is this far from the middle of the view.</summary>
    const float TurnSlack = 50;

    static readonly List<FXSpeechBubble> listSpeechBubble = [];

    eSpeechBubbleType _speechBubbleType;
    eSpeechBubbleSpeakerType _speakerType;
    Action? despawn, goBack;
    bool opensLeft;
    float rise, push;
    SmoothDamp riseGlide, pushGlide;

    /// <summary>The area of a balloon with words; none for the other kinds.</summary>
    Area covered = Area.None;

    // Set by the template.
    public List<Balloon> listBalloon = [];

    static FXSpeechBubble() => StaticState.ResetBy(static () =>
    {
        listSpeechBubble.Clear();
        Buttons.Clear();
        Reserved = Area.None;
    });

    /// <summary>All enabled bubbles.</summary>
    public static IReadOnlyList<FXSpeechBubble> ListSpeechBubble => listSpeechBubble;

    /// <summary>Buttons that stand between the side columns. Balloons with words keep beside them.</summary>
    public static List<Rect> Buttons { get; } = [];

    /// <summary>Where an announcement stands on the screen. Balloons with words are hidden there.</summary>
    public static Area Reserved { get; set; } = Area.None;

    /// <summary>True from <see cref="Init"/> until the bubble starts to close.</summary>
    public bool Initialized { get; private set; }

    public eSpeechBubbleOrderLevel OrderLevel { get; private set; }
    public SceneObject? BindedAnchor { get; private set; }

    TweenId Closing => new(TWEEN_ID, Id);

    /// <summary>Spawns a bubble from the pool and opens it.</summary>
    /// <param name="message">The localized text, or the picture name of an emoticon.</param>
    /// <param name="anchor">The speaker's dialogue anchor.</param>
    public static FXSpeechBubble Say(
        string message, float duration, eSpeechBubbleType type, eSpeechBubbleSpeakerType speaker, SceneObject? anchor,
            eSpeechBubbleOrderLevel order)
    {
        var bubble = UIFxManager.PoolSpawnFx(ePoolUIType.FXSpeechBubble, isBatchInCanvas: true).Get<FXSpeechBubble>()!;
        bubble.Init(message, duration, type, speaker, anchor, order);
        return bubble;
    }

    public static void AddToList(FXSpeechBubble bubble)
    {
        if (!listSpeechBubble.Contains(bubble)) listSpeechBubble.Add(bubble);
    }

    public static void RemoveFromList(FXSpeechBubble bubble) => listSpeechBubble.Remove(bubble);

    public void Init(string message, float duration, eSpeechBubbleType speechBubbleType, eSpeechBubbleSpeakerType speakerType,
        SceneObject? trAnchor, eSpeechBubbleOrderLevel orderLevel)
    {
        (BindedAnchor, OrderLevel, _speechBubbleType, _speakerType) = (trAnchor, orderLevel, speechBubbleType, speakerType);
        (opensLeft, covered, rise, riseGlide, push, pushGlide) = (false, Area.None, 0, default, 0, default);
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
            if (balloon.txt is { } text) (text.Weight, text.Text) = (LanguageManager.GetSpecialFont(message).Weight, message);
            if (speechBubbleType == eSpeechBubbleType.EMOTICON && balloon.img is { } image)
                image.Picture = ResourceManager.GetBundle(eSpriteBundle.SPEECH_BUBBLE_EMOTICON).GetSprite("UI_Ingame_Emoticon_" + message);
            balloon.goRoot?.SetActive(true);
        }
        Open(duration);
        Initialized = true;
    }

    public void Open(float duration)
    {
        Object.Scale = Vector3.One;
        Animate("Open");
        Tweens.Sequence().Pause(duration).Call(despawn ??= Despawn).Tween.Replaces(Closing).RealTime();
    }

    public void Despawn()
    {
        Initialized = false;
        Animate("Close");
        Tweens.Number(Object, 1, 0, CloseTime, static (bubble, size) => bubble.Scale = new Vector3(size)).Ease(Ease.InBack).Replaces(Closing)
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

    protected override void Enabled() => AddToList(this);

    protected override void Disabled()
    {
        RemoveFromList(this);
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
            var view = Rendering.ViewSize;
            if (MathF.Abs(mouth.X - view.X / 2) > TurnSlack) opensLeft = mouth.X > view.X / 2;
            shape.Scale = new Vector3(opensLeft ? -1 : 1, 1, 1);

            float left = mouth.X - (opensLeft ? size.X - TailInset : TailInset);
            left = MathF.Max(MathF.Min(left, view.X - InGameUI.ColumnWidth - size.X), InGameUI.ColumnWidth);
            push = pushGlide.Next(push, PushFromButtons(new Area(new Vector2(left, mouth.Y), new Vector2(left, mouth.Y) + size)), RiseTime, Time.RealDelta);
            left += push;
            rise = riseGlide.Next(rise, RiseAboveHero(new Vector2(left, mouth.Y), size), RiseTime, Time.RealDelta);
            mouth = new Vector2(left + TailInset, MathF.Max(MathF.Min(mouth.Y + rise, InGameUI.Ceiling - size.Y), 0));
            covered = new Area(mouth with { X = left }, new Vector2(left, mouth.Y) + size);
        }
        Object.WorldPosition = new Vector3(mouth, 0);
    }

    /// <summary>How far a balloon must move towards the middle of the view.</summary>
    static float PushFromButtons(in Area balloon)
    {
        float way = 0;
        foreach (var button in Buttons)
        {
            var area = button.InWorld.Grown(new Vector2(ButtonMargin));
            if (!area.Overlaps(balloon)) continue;
            way = area.Center.X < Rendering.ViewSize.X / 2 ? MathF.Max(way, area.Max.X - balloon.Min.X) : MathF.Min(way, area.Min.X - balloon.Max.X);
        }
        return way;
    }

    /// <summary>How far another speaker's balloon must rise to stay off the hero's head.</summary>
    float RiseAboveHero(Vector2 at, Vector2 size)
    {
        if (InGameManager.Hero?.DialogueAnchor is not { IsActive: true } anchor || ReferenceEquals(anchor, BindedAnchor)) return 0;
        var head = CameraManager.MainCam.ToView(anchor.WorldPosition);
        bool isOver = at.X < head.X + HeadReach && at.X + size.X > head.X - HeadReach && at.Y + size.Y > head.Y - HeadHeight;
        return isOver ? MathF.Max(0, head.Y - at.Y) : 0;
    }

    /// <summary>
    /// Every bubble is hidden while a page is open, a "!" also where it would touch the HUD or has lost its speaker, and a text balloon
    /// while a higher-ranking one or the star of a new level overlaps it.
    /// </summary>
    bool IsCrowdedOut()
    {
        if (!LobbyUI.IsTabClosed) return true;
        if (_speechBubbleType == eSpeechBubbleType.SURPRISE) return BindedAnchor is { IsActive: false } || IsMarkOnHud();
        if (covered.IsEmpty) return false;
        if (covered.Overlaps(Reserved)) return true;
        bool isNewer = false;
        foreach (var other in listSpeechBubble)
        {
            if (ReferenceEquals(other, this)) isNewer = true;
            else if (other.Initialized && covered.Overlaps(other.covered) && (!Initialized || other.OrderLevel > OrderLevel || other.OrderLevel == OrderLevel && isNewer))
                return true;
        }
        return false;
    }

    bool IsMarkOnHud()
    {
        var foot = Object.WorldPosition;
        bool hasColumns = InGameManager.BattleMode == eBattleMode.STAGE;
        return foot.Y + MarkHeight > InGameUI.Ceiling || hasColumns && (foot.X < InGameUI.ColumnWidth || foot.X > Rendering.ViewSize.X - InGameUI.ColumnWidth);
    }

    /// <summary>Closes the speaker's current bubble. Returns false if that one has a higher order level.</summary>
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
