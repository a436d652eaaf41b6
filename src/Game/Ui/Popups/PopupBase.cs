namespace Thornvale.Game.Ui.Popups;

/// <summary>
/// What all popups do alike: they come and go with a motion and a sound, on real time, and answer the back key. A popup is a class
/// with a <see cref="PopupAttribute"/> and a template of the same name, whose root may set the fields below.
/// Whoever overrides <see cref="Disabled"/> calls the base.
/// </summary>
public abstract class PopupBase : Component
{
    const string MotionTween = "popup_motion_";

    public enum ePopupEscapeType
    {
        CAN_ESCAPE = 0,

        /// <summary>The back key does nothing while this is the uppermost popup.</summary>
        BLOCK_ESCAPE = 1,

        /// <summary>Passes the key on to what lies below.</summary>
        IGNORE = 2,
    }

    /// <summary>None calls neither <see cref="ShowComplete"/> nor <see cref="HideComplete"/>, Bubble and Slide call each twice.</summary>
    public enum eAnimType { None = 0, Fade = 1, Bubble = 2, Slide = 3, Animator = 4 }

    /// <summary>What Bubble scales and Slide moves.</summary>
    protected Rect? rtContent = null;

    /// <summary>Seconds of every opening and closing.</summary>
    protected float duration = .2f;

    protected ePopupEscapeType closeByEscapeType = ePopupEscapeType.CAN_ESCAPE;

    /// <summary>A root whose animator can close, as that of PopupMotion does, need not say Animator.</summary>
    protected eAnimType animType = eAnimType.None;

    protected string animatorCloseMessage = "Close";
    protected BGM openingBgm = BGM.None;
    protected SFX openingSfx = SFX.sfx_popup;
    protected SFX closingSfx = SFX.sfx_popup_close;

    bool isClosing;

    public ePopupType popupType { get; private set; }
    public ePopupEscapeType CloseByEscapeType => closeByEscapeType;
    public BGM OpeningBgm => openingBgm;

    /// <summary>False as soon as it begins to close.</summary>
    public bool IsOpen => Object.IsActiveSelf && !isClosing;

    protected Group canvasGroup => Object.GetOrAdd<Group>();
    protected Animator? animator => Get<Animator>();

    TweenId Motion => new(MotionTween, Id);
    Rect Content => rtContent ?? throw new InvalidOperationException($"{this} moves as {animType} and needs an element named rtContent.");
    bool HasOwnMusic => openingBgm != BGM.None && SoundManager.GetBGMCategory(openingBgm.ToEnumString()) == "BGM_UI";

    public void SetType(ePopupType type) => popupType = type;

    /// <summary>Resets; the caller fills afterwards. Also called while open or closing.</summary>
    public virtual void Show()
    {
        Tweens.Kill(Motion);
        if (animType == eAnimType.None && animator?.Has(animatorCloseMessage) == true) animType = eAnimType.Animator;
        switch (animType)
        {
            case eAnimType.Fade: ShowFadeIn(); break;
            case eAnimType.Bubble: ShowBubble(); break;
            case eAnimType.Slide: ShowSlide(); break;
            case eAnimType.Animator: ShowAnimator(); break;
            default:
                Activate();
                PowerSaveSystem.AddPopupType(popupType);
                break;
        }
        if (openingSfx != SFX.None) SoundManager.PlaySFX(openingSfx);
        if (HasOwnMusic) SoundManager.PlayUIBGM(openingBgm.ToEnumString());
        if (closeByEscapeType == ePopupEscapeType.CAN_ESCAPE) InputManager.AddEscapeStack(Object, OnClickClose);
    }

    /// <summary>Also called while hidden; it then makes no sound.</summary>
    public virtual void Hide()
    {
        if (HasOwnMusic) SoundManager.StopAndPlayPrevUIBGM(openingBgm.ToEnumString());
        if (!IsOpen) return;

        Tweens.Kill(Motion);
        Release();
        if (closingSfx != SFX.None) SoundManager.PlaySFX(closingSfx);
        switch (animType)
        {
            case eAnimType.Fade: HideFadeOut(); break;
            case eAnimType.Bubble: HideBubble(); break;
            case eAnimType.Slide: HideSlide(); break;
            case eAnimType.Animator: HideAnimator(); break;
            default: Object.SetActive(false); break;
        }
    }

    public virtual void UpdateData() { }

    /// <summary>The close button and the back key.</summary>
    public virtual void OnClickClose() => PopupManager.Hide(popupType);

    protected virtual void ShowComplete() => PowerSaveSystem.AddPopupType(popupType);

    /// <summary>The object is switched off afterwards, unless this has opened it again.</summary>
    protected virtual void HideComplete() => PowerSaveSystem.RemovePopupType(popupType);

    protected override void Disabled()
    {
        // An opening that ended after this would leave the battle's cameras off.
        if (!isClosing) Tweens.Kill(Motion);
        Release();
        PopupManager.RemoveStack(popupType);
        // Switched off without being hidden, as with its scene: the battle would stay silent for good.
        if (!isClosing && HasOwnMusic) SoundManager.StopAndPlayPrevUIBGM(openingBgm.ToEnumString());
    }

    /// <summary>Each call takes the place of the one before.</summary>
    protected void CloseAfter(Pause pause) => StartRoutine(Linger(pause), nameof(Linger));

    protected void ShowFadeIn()
    {
        Activate();
        canvasGroup.Alpha = 0;
        Play(FadeTo(1), ShowComplete);
    }

    protected void ShowBubble()
    {
        ShowFadeIn();
        Scale(Content, 0);
        Play(Tweens.Number(Content, 0, 1, duration, Scale).Ease(Ease.OutBack), ShowComplete);
    }

    protected void ShowSlide()
    {
        ShowFadeIn();
        Move(Content, -Content.Height);
        Play(Tweens.Number(Content, -Content.Height, 0, duration, Move).Ease(Ease.OutBack), ShowComplete);
    }

    /// <summary>Off and on again starts the animator's first state.</summary>
    protected void ShowAnimator()
    {
        Object.SetActive(false);
        Activate();
        Play(Tweens.Sequence().Pause(duration), ShowComplete);
    }

    protected void HideFadeOut()
    {
        BeginClosing();
        Play(FadeTo(0), EndClosing);
    }

    protected void HideBubble()
    {
        HideFadeOut();
        Play(Tweens.Number(Content, Content.Object.Scale.X, 0, duration, Scale).Ease(Ease.InBack), EndClosing);
    }

    protected void HideSlide()
    {
        HideFadeOut();
        Play(Tweens.Number(Content, Content.AnchoredPosition.Y, -Content.Height, duration, Move).Ease(Ease.OutCubic), EndClosing);
    }

    protected void HideAnimator()
    {
        BeginClosing();
        animator?.Fire(animatorCloseMessage);
        Play(Tweens.Sequence().Pause(duration), EndClosing);
    }

    IEnumerator<Pause> Linger(Pause pause)
    {
        yield return pause;
        OnClickClose();
    }

    void Activate()
    {
        isClosing = canvasGroup.IsFrozen = false;
        Object.SetActive(true);
    }

    /// <summary>A second tap on a button of a popup that is on its way out must not act again.</summary>
    void BeginClosing() => isClosing = canvasGroup.IsFrozen = true;

    void EndClosing()
    {
        HideComplete();
        if (isClosing) Object.SetActive(false);
    }

    void Release()
    {
        PowerSaveSystem.RemovePopupType(popupType);
        InputManager.RemoveEscapeStack(Object);
    }

    void Play(Tween tween, Action done) => tween.Id(Motion).RealTime().OnDone(done);

    Tween FadeTo(float alpha) => Tweens.Number(canvasGroup, canvasGroup.Alpha, alpha, duration, static (group, value) => group.Alpha = value);

    static void Scale(Rect content, float scale) => content.Object.Scale = new Vector3(scale);

    static void Move(Rect content, float y) => content.AnchoredPosition = content.AnchoredPosition with { Y = y };
}
