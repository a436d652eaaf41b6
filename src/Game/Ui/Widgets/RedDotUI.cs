using JetBrains.Annotations;
using Thornvale.Game.RedDots;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows the badge of one path of the badge tree. It stays subscribed while disabled.</summary>
public sealed class RedDotUI : Component
{
    SceneObject? goDot = null;
    string key = "";
    RedDot? node;
    bool _isLocked;

    public Callbacks OnShow { get; set; } = new();
    public Callbacks OnHide { get; set; } = new();

    public string Path => key;

    public bool IsValid => key.Length > 0;

    SceneObject Dot => goDot ?? Object;

    protected override void Start()
    {
        if (node is not null) return;

        Dot.SetActive(false);
        if (IsValid) _ = RegisterWhenBuilt();
    }

    protected override void Destroyed() => UnRegisterEvent();

    /// <param name="input">Like "HUD/QUEST/DAILY/3".</param>
    public void SetKey(string input)
    {
        Dot.SetActive(true);
        key = input;
        RegisterEvent();
        if (node is not null) return;

        UpdateView(false);
        if (IsValid && !RedDotManager.IsInited) _ = RegisterWhenBuilt();
    }

    public void RegisterEvent()
    {
        UnRegisterEvent();
        if (!IsValid || !RedDotManager.IsInited) return;

        node = RedDotManager.GetRedDot(key);
        node?.OnUpdateValue.Add(CheckEnabled);
        CheckEnabled();
    }

    public void UnRegisterEvent()
    {
        node?.OnUpdateValue.Remove(CheckEnabled);
        node = null;
    }

    public void CheckEnabled()
    {
        if (node is not null) UpdateView(node.value);
    }

    public void UpdateView(bool value)
    {
        bool wasShown = Dot.IsActiveSelf, isShown = value && !_isLocked;
        if (wasShown && !isShown) OnHide.Raise();
        Dot.SetActive(isShown);
        if (!wasShown && isShown) OnShow.Raise();
    }

    /// <summary>Clears the badge. Does nothing for a node with children, whose value depends on them.</summary>
    public void Hide()
    {
        if (node is { children.Count: > 0 }) return;

        Dot.SetActive(false);
        if (node is not null) RedDotManager.SetRedDot(key, 0);
    }

    /// <summary>Locking takes effect at the badge's next change. Unlocking hides the dot until then.</summary>
    public void SetLock(bool active)
    {
        _isLocked = active;
        if (!active) UpdateView(false);
    }

    [PublicAPI]
    public void SetLocalScaleZero() => Object.Scale = Vector3.Zero;

    [PublicAPI]
    public void SetLocalScaleOne() => Object.Scale = Vector3.One;

    // A task rather than a routine: a view that is its own dot has just deactivated itself.
    async GameTask RegisterWhenBuilt()
    {
        if (!RedDotManager.IsInited) await Wait.Until(() => IsGone || RedDotManager.IsInited);
        if (!IsGone) RegisterEvent();
    }
}
