using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// A speech bubble that follows its speaker on the screen. <see cref="SpeechDirector"/> decides whether its words are shown, and
/// <see cref="BalloonPlacement"/> where.
/// </summary>
public sealed class FXSpeechBubble : Component
{
    const string TWEEN_ID = "FXText_";
    const float CloseTime = .5f, AlphaPerSecond = 10;

    static readonly List<FXSpeechBubble> listSpeechBubble = [];

    readonly BalloonPlacement placement = new();

    eSpeechBubbleType _speechBubbleType;
    eSpeechBubbleSpeakerType _speakerType;
    UnitBase? speaker;
    Action? despawn, goBack;

    // Set by the template.
    public List<Balloon> listBalloon = [];

    static FXSpeechBubble() => StaticState.ResetBy(static () => listSpeechBubble.Clear());

    /// <summary>All enabled bubbles. Callers must not modify it.</summary>
    public static List<FXSpeechBubble> ListSpeechBubble => listSpeechBubble;

    /// <summary>True from <see cref="Init"/> until the bubble starts to close.</summary>
    public bool Initialized { get; private set; }

    public eSpeechBubbleOrderLevel OrderLevel { get; private set; }
    public SceneObject? BindedAnchor { get; private set; }
    public string Message { get; private set; } = "";

    /// <summary>It holds words, not a "!" or a picture.</summary>
    public bool HasWords => _speechBubbleType == eSpeechBubbleType.NORMAL;

    /// <summary>A boss is speaking.</summary>
    public bool IsBossLine { get; private set; }

    /// <summary>One of many monsters is speaking.</summary>
    public bool IsCrowdLine { get; private set; }

    /// <summary>What the words cover of the view.</summary>
    public Area Covered => placement.Area;

    /// <summary>It has been hidden for another speaker's line.</summary>
    public bool HasYielded { get; private set; }

    /// <summary>It has not faded out yet.</summary>
    public bool IsSeen => Object.GetOrAdd<Group>().Alpha > 0;

    /// <summary>An idle remark of the hero. It is not shown while a boss is there.</summary>
    public bool IsReminder { get; set; }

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
        (Message, BindedAnchor, OrderLevel, _speechBubbleType, _speakerType) = (message, trAnchor, orderLevel, speechBubbleType, speakerType);
        speaker = trAnchor?.GetInParents<UnitBase>();
        (IsBossLine, IsCrowdLine, HasYielded, IsReminder) = (speaker?.UnitType == eUnitType.BOSS, speaker?.UnitType == eUnitType.ENEMY, false, false);
        Object.GetOrAdd<Group>().Alpha = 0;
        placement.Reset();
        if (!HasWords) Object.SetFirst(); // behind all words
        UpdatePos();
        Initialized = false;
        if (!SpeechDirector.TryTakeTurn(this))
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
        var group = Object.GetOrAdd<Group>();
        group.Alpha = Math.Clamp(group.Alpha + (IsHidden() ? -1 : 1) * AlphaPerSecond * Time.RealDelta, 0, 1);
    }

    void PlaceAt(Vector2 mouth)
    {
        if (HasWords && GetBalloon()?.img?.Object is { Parent.Rect: { } plate } shape)
        {
            placement.Follow(BindedAnchor!, mouth, plate);
            shape.Scale = new Vector3(placement.OpensLeft ? -1 : 1, 1, 1);
            mouth = placement.Origin;
        }
        Object.WorldPosition = new Vector3(mouth, 0);
    }

    /// <summary>
    /// Every bubble is hidden while a page is open or a tutorial speaks, and once its speaker has gone. A "!" is also hidden where it would touch
    /// the HUD, the words that follow it or, from a monster, the hero or a boss, and words while another speaker is heard or the star of a new
    /// level overlaps them; a monster's also while it charges.
    /// </summary>
    bool IsHidden()
    {
        if (!LobbyUI.IsTabClosed || TutorialManager.CoversGame || BindedAnchor is { IsActive: false }) return true;
        if (_speechBubbleType == eSpeechBubbleType.SURPRISE) return speaker is { Death: true } || SpeechDirector.IsSpeaking(BindedAnchor) || IsMarkInWay();
        if (!HasWords) return false;
        // The words of one who charges past the hero would fly over him.
        if (speaker is { IsForceMoving: true, UnitType: not eUnitType.HERO }) return true;
        HasYielded |= SpeechDirector.MustYield(this);
        return HasYielded || SpeechDirector.MustWait(this) || Covered.Overlaps(SpeechDirector.Reserved);
    }

    bool IsMarkInWay() => GetBalloon()?.txt?.Object.Rect is { } mark
        && (BalloonPlacement.IsOnHud(Object.WorldPosition, mark.OffsetMax.Y) || IsCrowdLine && placement.IsOnFighter(BindedAnchor!, mark.InWorld));

    void Animate(string state) => GetBalloon()?.goRoot?.Get<Animator>()?.Fire(state);
}
