using JetBrains.Annotations;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Services;

/// <summary>
/// Opens and closes popups by type and keeps the stack of open ones. A popup is built on first use and reused until it has long been
/// closed. Callers open a popup first and fill it afterwards: <c>Show&lt;T&gt;()?.SetData(...)</c>.
/// </summary>
public sealed partial class PopupManager : GameObjectSingleton<PopupManager>
{
    /// <summary>The number of closed popups that stay built. All of them would take 50 MB.</summary>
    const int MaxClosed = 8;

    /// <summary>All instances, in creation order.</summary>
    readonly List<PopupData> _listActivePopup = [];

    /// <summary>The open ones; the last is the top.</summary>
    readonly List<PopupData> _listStackPopup = [];

    readonly List<ePopupType> _listPopupLayer = [];

    /// <summary>The last choices on popups that were destroyed to save memory.</summary>
    readonly Dictionary<ePopupType, object?> choices = [];

    SceneObject? trAnchor;
    int uses;
    bool hasClosed;

    static PopupManager() => StaticState.ResetBy(static () => (HidePopupEvent, CompleteLayer) = (new(), new()));

    public static Callbacks<ePopupType> HidePopupEvent { get; set; } = new();

    /// <summary>Raised by <see cref="ShowLayer"/> when the queue is empty.</summary>
    public static Callbacks CompleteLayer { get; set; } = new();

    public static SceneObject? Parent => Inst?.Anchor;

    /// <summary>The number of open popups, not counting toasts and notices.</summary>
    public static int StackCount
    {
        get
        {
            if (Inst is not { } manager) return 0;
            int count = 0;
            foreach (var data in manager._listStackPopup)
                if (!data.ignoreStackCount) count++;
            return count;
        }
    }

    public static int AllStackCount => Inst?._listStackPopup.Count ?? 0;

    /// <summary>The topmost popup that handles or blocks the back key.</summary>
    public static PopupBase? TopEscapablePopup =>
        Inst?._listStackPopup.FindLast(static data => data.Popup.CloseByEscapeType != PopupBase.ePopupEscapeType.IGNORE)?.Popup;

    [PublicAPI]
    public static int LayerCount => Inst?._listPopupLayer.Count ?? 0;

    SceneObject Anchor => trAnchor ??= new SceneObject("Popups", Object);

    public static bool IsOpened(ePopupType type) => Find(Inst?._listStackPopup, type) is not null;

    /// <summary>Whether an open popup other than the given one plays this track.</summary>
    public static bool IsMusicUsed(BGM music, PopupBase except) =>
        Inst?._listStackPopup.Exists(data => data.Popup.OpeningBgm == music && data.Popup != except) == true;

    /// <param name="isAddLayer">If other popups are queued, queues this one in front of them instead of opening it.</param>
    public static void Show(ePopupType type, bool isAddLayer = false)
    {
        if (type == ePopupType.None) return;
        if (isAddLayer) Inst?.AddFirstLayer(type);
        else Inst?.ShowPopup(type);
    }

    /// <summary>Replaces a popup whose template has changed, because its class may hold on to cells of the old one.</summary>
    /// <returns>Null for any other screen.</returns>
    public static SceneObject? Reopen(SceneObject screen)
    {
        if (Inst?._listActivePopup.Find(data => data.Popup.Owns(screen)) is not { Type: var type, Popup: var popup }) return null;
        var (isOpen, parent) = (popup.IsOpen, popup.Object.Parent);
        Inst.choices[type] = popup.Remembered;
        DestroyPopup(popup);
        if (isOpen) Inst.ShowPopup(type, parent);
        return Inst.FindOrCreate(type, parent)!.Popup.Object;
    }

    /// <param name="trParent">The parent of a newly built instance, until it closes.</param>
    public static void Show(ePopupType type, SceneObject trParent) => Inst?.ShowPopup(type, trParent);

    public static void Hide(ePopupType type)
    {
        if (Inst?.HidePopup(type) == true) HidePopupEvent.Raise(type);
    }

    /// <summary>Removes a popup from the stack; called whenever one is deactivated.</summary>
    public static void RemoveStack(ePopupType type)
    {
        if (Find(Inst?._listStackPopup, type) is { } data) Inst!.Unstack(data);
    }

    public static void DestroyPopup(PopupBase popup)
    {
        if (Inst?._listActivePopup.Find(data => data.Popup == popup) is not { } found) return;
        Inst._listStackPopup.Remove(found);
        Inst._listActivePopup.Remove(found);
        popup.Object.DestroyNow();
        UniTaskManager.Instance?.CancelTasksOfDestroyed();
    }

    /// <summary>The popup of a type, built if none exists. None of its hooks runs before it is first shown.</summary>
    public static PopupBase? CheckAndGetPopUp(ePopupType type) => Inst?.FindOrCreate(type)?.Popup;

    /// <summary>The popup of a class, open or hidden, if it was ever built.</summary>
    public static T? GetPopup<T>() where T : PopupBase
    {
        if (Inst is not { } manager) return null;
        foreach (var data in manager._listActivePopup)
        {
            if (data.Popup is not T popup) continue;
            data.LastUse = ++manager.uses;
            return popup;
        }
        return null;
    }

    /// <summary>Queues a popup until <see cref="ShowLayer"/> is called.</summary>
    public static void AddLayer(ePopupType type) => Inst?._listPopupLayer.Add(type);

    public static void InsertLayer(ePopupType type) => Inst?._listPopupLayer.Insert(0, type);

    [PublicAPI]
    public static bool HasLayer(ePopupType type) => Inst?._listPopupLayer.Contains(type) ?? false;

    public static void RemoveLayer(ePopupType type) => Inst?._listPopupLayer.Remove(type);

    public static void RemoveAllLayer() => Inst?._listPopupLayer.Clear();

    /// <summary>Dequeues and opens the next queued popup; returns false if the queue is empty.</summary>
    public static bool ShowLayer()
    {
        if (Inst?._listPopupLayer is not [var head, ..])
        {
            CompleteLayer.Raise();
            return false;
        }
        RemoveLayer(head);
        Show(head);
        return true;
    }

    [PublicAPI]
    public static void CheckLayer() => ShowLayer();

    /// <summary>Hides all queued popups and clears the queue.</summary>
    [PublicAPI]
    public static void InitLayer()
    {
        foreach (var type in Inst?._listPopupLayer.ToArray() ?? []) Hide(type);
        RemoveAllLayer();
    }

    protected override void Update()
    {
        if (Loop.Current.Pointers.IsInUse) PowerSaveSystem.ResetAutoPowerSave();
        if (hasClosed) DestroyOldest();
    }

    /// <summary>Destroys one popup a frame, the longest unused first, until few enough are left.</summary>
    void DestroyOldest()
    {
        PopupData? oldest = null;
        int closed = 0;
        foreach (var data in _listActivePopup)
        {
            if (data.Popup.Object.IsActiveSelf || _listPopupLayer.Contains(data.Type)) continue;
            closed++;
            if (oldest is null || data.LastUse < oldest.LastUse) oldest = data;
        }
        hasClosed = closed > MaxClosed;
        if (hasClosed)
        {
            choices[oldest!.Type] = oldest.Popup.Remembered;
            DestroyPopup(oldest.Popup);
            Templates.Forget(PopupAttribute.Of(oldest.Type)!.Template!);
        }
        else Utils.CleanUpMemoryInBackground();
    }

    void ShowPopup(ePopupType type, SceneObject? trParent = null)
    {
        if (FindOrCreate(type, trParent) is not { } data) return;
        if (trParent is not null) (data.Popup.Object.Position, data.Popup.Object.Scale) = (Vector3.Zero, Vector3.One);
        if (!data.ignoreStackCount) Log.Info($"{type} opens.");
        data.Popup.Show();
        // A popup may refuse to open, or close itself while opening.
        if (data.Popup.IsOpen) AddStackData(data);
    }

    bool HidePopup(ePopupType type)
    {
        if (Find(_listActivePopup, type) is not { } data) return false;
        if (data.Popup.Object.Parent != Anchor) data.Popup.Object.SetParent(Anchor);
        int index = _listStackPopup.IndexOf(data);
        Unstack(data);
        data.Popup.Hide();
        if (!data.Popup.IsOpen || index < 0 || _listStackPopup.Contains(data)) return true;

        // The popup refused to close.
        _listStackPopup.Insert(Math.Min(index, _listStackPopup.Count), data);
        return false;
    }

    void Unstack(PopupData data)
    {
        if (!_listStackPopup.Remove(data)) return;
        (data.LastUse, hasClosed) = (++uses, true);
        if (!data.ignoreStackCount) Log.Info($"{data.Type} closes.");
    }

    void AddFirstLayer(ePopupType type)
    {
        if (_listPopupLayer.Count == 0)
        {
            ShowPopup(type);
            return;
        }
        InsertLayer(type);
        FindOrCreate(type);
    }

    void AddStackData(PopupData data)
    {
        _listStackPopup.Remove(data);
        if (!data.ignoreStackLayer)
        {
            int highest = 0;
            foreach (var other in _listStackPopup)
                if (!other.ignoreStackLayer) highest = Math.Max(highest, other.Canvas.Order);
            data.Canvas.Order = highest + 1;
        }
        _listStackPopup.Add(data);
    }

    PopupData? FindOrCreate(ePopupType type, SceneObject? trParent = null)
    {
        var data = Find(_listActivePopup, type) ?? CreatePopup(type, trParent);
        data?.LastUse = ++uses;
        return data;
    }

    PopupData? CreatePopup(ePopupType type, SceneObject? trParent)
    {
        if (PopupAttribute.Of(type) is not { } entry) return null;
        var root = Templates.Build(entry.Template!, trParent ?? Anchor, isActive: false);
        var popup = root.Get<PopupBase>() ?? throw new InvalidOperationException($"{type} needs a template {entry.Template}.xml in content/screens, and a popup class of that name.");
        popup.SetType(type);
        if (choices.Remove(type, out object? last) && last is not null) popup.Remembered = last;

        // A top canvas needs no camera, so it is visible on the splash screen and while the cameras are off.
        var canvas = root.GetOrAdd<Canvas>();
        canvas.IsOnTop = true;
        canvas.Order = entry.Order;

        var data = new PopupData(type, popup, canvas, entry.Order != PopupOrder.Stacked, !entry.IsCounted);
        _listActivePopup.Add(data);
        return data;
    }

    static PopupData? Find(List<PopupData>? list, ePopupType type)
    {
        if (list is null) return null;
        foreach (var data in list)
            if (data.Type == type) return data;
        return null;
    }

    sealed record PopupData(ePopupType Type, PopupBase Popup, Canvas Canvas, bool ignoreStackLayer, bool ignoreStackCount)
    {
        public int LastUse { get; set; }
    }
}
