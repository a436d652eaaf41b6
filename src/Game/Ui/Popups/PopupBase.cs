namespace Thornvale.Game.Ui.Popups;

/// <summary>
/// Base class of all popups: opening and closing animations (on real time), sounds and the back key. A subclass needs a <see
/// cref="PopupAttribute"/> and a template, whose root may set the fields below. Overrides of <see cref="Disabled"/> must call the base.
/// </summary>
public abstract class PopupBase : Component
{
    const string MotionTween = "popup_motion_";

    public enum ePopupEscapeType
    {
        CAN_ESCAPE = 0,

        /// <summary>The back key does nothing while this is the uppermost popup.</summary>
        BLOCK_ESCAPE = 1,

        /// <summary>The back key goes to the screen below.</summary>
        IGNORE = 2,
    }

    /// <summary>
    /// With None, <see cref="ShowComplete"/> and <see cref="HideComplete"/> are not called; with Bubble and Slide each is called twice.
    /// </summary>
    public enum eAnimType { None = 0, Fade = 1, Bubble = 2, Slide = 3, Animator = 4 }

    /// <summary>The panel that the Bubble and Slide animations transform.</summary>
    protected Rect? rtContent = null;

    /// <summary>The length of the opening and closing animations, in seconds.</summary>
    protected float duration = .2f;

    protected ePopupEscapeType closeByEscapeType = ePopupEscapeType.CAN_ESCAPE;

    /// <summary>None means Animator if the root's animator has a closing state, as PopupMotion does.</summary>
    protected eAnimType animType = eAnimType.None;

    protected string animatorCloseMessage = "Close";
    protected BGM openingBgm = BGM.None;
    protected SFX openingSfx = SFX.sfx_popup;
    protected SFX closingSfx = SFX.sfx_popup_close;

    readonly List<SceneObject> lateParts = [];
    bool isClosing;

    public ePopupType popupType { get; private set; }
    public ePopupEscapeType CloseByEscapeType => closeByEscapeType;
    public BGM OpeningBgm => openingBgm;

    /// <summary>False as soon as it begins to close.</summary>
    public bool IsOpen => Object.IsActiveSelf && !isClosing;

    protected Group canvasGroup => Object.GetOrAdd<Group>();
    protected Animator? animator => Get<Animator>();

    eAnimType Kind => animType == eAnimType.None && animator?.Has(animatorCloseMessage) == true ? eAnimType.Animator : animType;
    TweenId Motion => new(MotionTween, Id);
    Rect Content => rtContent ?? throw new InvalidOperationException($"{this} moves as {animType} and needs an element named rtContent.");
    bool HasOwnMusic => openingBgm != BGM.None && SoundManager.GetBGMCategory(openingBgm.ToEnumString()) == "BGM_UI";

    public void SetType(ePopupType type) => popupType = type;

    /// <summary>Whether it was built for this popup: the popup itself, or a part that came later.</summary>
    public bool Owns(SceneObject screen) => screen == Object || lateParts.Contains(screen);

    /// <summary>Opens and resets the popup; the caller fills it afterwards. May also be called while it is open or closing.</summary>
    public virtual void Show()
    {
        Tweens.Kill(Motion);
        switch (Kind)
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
        if (closeByEscapeType == ePopupEscapeType.CAN_ESCAPE) InputManager.AddEscapeStack(Object, OnBack);
    }

    /// <summary>May also be called while the popup is hidden; it then plays no sound.</summary>
    public virtual void Hide()
    {
        StopMusic();
        if (!IsOpen) return;

        Tweens.Kill(Motion);
        Release();
        if (closingSfx != SFX.None) SoundManager.PlaySFX(closingSfx);
        switch (Kind)
        {
            case eAnimType.Fade: HideFadeOut(); break;
            case eAnimType.Bubble: HideBubble(); break;
            case eAnimType.Slide: HideSlide(); break;
            case eAnimType.Animator: HideAnimator(); break;
            default: Object.SetActive(false); break;
        }
    }

    public virtual void UpdateData() { }

    /// <summary>Called by the close button and, by default, by the back key.</summary>
    public virtual void OnClickClose() => PopupManager.Hide(popupType);

    /// <summary>Called by the back key.</summary>
    protected virtual void OnBack() => OnClickClose();

    /// <summary>
    /// The choices on which the popup reopens, such as its tab. A popup that has long been closed is destroyed; its next instance takes them over.
    /// </summary>
    protected internal virtual object? Remembered { get => null; set { } }

    /// <summary>Closes the popup, if it is open, without its animation, because the records that it shows are about to go.</summary>
    public void CloseAtOnce()
    {
        if (!Object.IsActive) return;
        OnClickClose();
        Object.SetActive(false);
    }

    protected virtual void ShowComplete() => PowerSaveSystem.AddPopupType(popupType);

    /// <summary>Called when the closing animation ends. The object is then deactivated, unless this method reopened it.</summary>
    protected virtual void HideComplete() => PowerSaveSystem.RemovePopupType(popupType);

    /// <summary>
    /// Builds a part that isn't in the popup's template, hidden. PERF: a large one that is not always needed would hold up the opening.
    /// </summary>
    protected T BuildLate<T>(SceneObject? parent = null) where T : Component
    {
        var part = Templates.Build<T>(parent ?? Object, isActive: false);
        lateParts.Add(part.Object);
        return part;
    }

    protected override void Disabled()
    {
        // An opening tween that completed later would leave the battle cameras off.
        if (!isClosing) Tweens.Kill(Motion);
        Release();
        PopupManager.RemoveStack(popupType);
        // Deactivated without Hide, for example with its scene: restore the battle music.
        if (!isClosing) StopMusic();
    }

    /// <summary>Closes the popup after a delay, replacing any earlier timer.</summary>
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

    /// <summary>Reactivating the object restarts the animator's first state.</summary>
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

    /// <summary>Freezes input, so that a second click on a closing popup does not act again.</summary>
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

    /// <summary>Another open popup may share the track, such as the album below the attendance.</summary>
    void StopMusic()
    {
        if (HasOwnMusic && !PopupManager.IsMusicUsed(openingBgm, this)) SoundManager.StopAndPlayPrevUIBGM(openingBgm.ToEnumString());
    }

    void Play(Tween tween, Action done) => tween.Id(Motion).RealTime().OnDone(done);

    Tween FadeTo(float alpha) => Tweens.Number(canvasGroup, canvasGroup.Alpha, alpha, duration, static (group, value) => group.Alpha = value);

    static void Scale(Rect content, float scale) => content.Object.Scale = new Vector3(scale);

    static void Move(Rect content, float y) => content.AnchoredPosition = content.AnchoredPosition with { Y = y };
}
