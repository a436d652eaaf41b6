using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>
/// Greys out and disables the button or tab on the same object until its content is unlocked. Clicking it while locked shows the unlock
/// condition.
/// </summary>
public sealed class ContentUnlockButton : Component, IPressed
{
    const float Nudge = .94f;

    readonly List<GraphicMaterial> originalMaterials = [];
    SceneObject? goRoot = null, goLock = null;
    Label? txtDesc = null;

    /// <summary>Defaults to all images of the control except its lock.</summary>
    List<Image> listBindedImage = [];

    bool _isInitialized, _isBaseOriginImageEnabled;

    public eContentUnlockKey unlockKey { get; set; }

    /// <summary>Hides the control while it is locked, if the game options allow that.</summary>
    public bool isDisableWhenLock { get; set; }

    public bool IsLocked { get; private set; }

    string Condition => SpecCall.GetContentUnlock(unlockKey) is { } row ? ContentUnlockSystem.GetConditionDesc(row) : "";

    protected override void Enabled()
    {
        Init();
        Subscribe(LanguageManager.OnLanguageChanged, WriteCondition);
        WriteCondition();
        CheckCondition();
    }

    protected override void Destroyed() => ContentUnlockSystem.UnregisterButton(this);

    void IPressed.Click(Touch touch)
    {
        if (IsLocked) OnClick();
        else PopupManager.DropUnlock(unlockKey);
    }

    public void Init()
    {
        if (_isInitialized) return;

        _isInitialized = true;
        Object.Rect!.TakesTouches = true;
        // Read once: later the lock may have disabled the image.
        _isBaseOriginImageEnabled = Get<Image>() is { IsEnabled: true };
        if (listBindedImage.Count == 0) listBindedImage = [.. Object.GetAllBelow<Image>(true).Except(goLock?.GetAllBelow<Image>(true) ?? [])];
        originalMaterials.AddRange(listBindedImage.Select(static image => image.Material));
    }

    public void CheckCondition()
    {
        bool isUnlocked = ContentUnlockSystem.CheckUnlocked(unlockKey);
        // PERF: a button that stays locked is already registered. This can run on every kill, and must not allocate.
        if (isUnlocked) ContentUnlockSystem.UnregisterButton(this);
        else if (!IsLocked) ContentUnlockSystem.RegisterButton(this);
        ChangeUnlockState(isUnlocked);
    }

    /// <param name="active">True if unlocked.</param>
    public void ChangeUnlockState(bool active)
    {
        IsLocked = !active;
        Get<Button>()?.IsEnabled = active;
        Get<Tab>()?.IsEnabled = active;
        for (int i = 0; i < originalMaterials.Count; i++) listBindedImage[i].Material = active ? originalMaterials[i] : ResourceManager.MatGrayScale;
        if (isDisableWhenLock && SpecCall.Option(eOption.CONTENT_LOCK_VIEW_OFF_MODE) > 0) TakePlace(active);
        goLock?.SetActive(!active);
    }

    public void OnClick()
    {
        Utils.TweenBounceObject(goLock ?? Object, Nudge);
        SoundManager.PlayClick();
        PopupManager.ShowToast(Condition);
    }

    void WriteCondition() => txtDesc?.Text = Condition;

    void TakePlace(bool isThere)
    {
        goRoot?.SetActive(isThere);
        Object.Rect!.IsIgnoredByLayout = !isThere;
        Object.Rect.TakesTouches = isThere;
        Get<Image>()?.IsEnabled = isThere && _isBaseOriginImageEnabled;
    }
}
