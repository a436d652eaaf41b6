using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Shows short messages in three slots. Unlock notices are queued; in the other slots a new message replaces the old one.</summary>
[Popup(ePopupType.TOAST, Order = PopupOrder.Toast, IsCounted = false)]
public sealed class PopupToast : PopupBase
{
    /// <summary>In game time.</summary>
    const float Seconds = 3;

    const string AnyUnlock = "Unlock";

    readonly Queue<(string Message, string? Icon)> contentUnlockWaitingQueue = [];

    /// <summary>Indexed by <see cref="eToastType"/>.</summary>
    List<Slot> listSlot = null!;

    Image imgUnlocked = null!;

    /// <param name="icon">The sprite name of what was unlocked.</param>
    public void SetData(eToastType type, string msg, string? icon = null)
    {
        if (listSlot.ElementAtOrDefault((int)type) is not { } slot) return;
        if (type == eToastType.CONTENT_UNLOCK && slot.Timer is not null)
        {
            contentUnlockWaitingQueue.Enqueue((msg, icon));
            return;
        }

        slot.goSlot.SetActive(false);
        (slot.textMessage.Text, slot.Icon, slot.IsDropped) = (msg, icon, false);
        if (type == eToastType.CONTENT_UNLOCK) imgUnlocked.Picture = ResourceManager.GetSprite(icon ?? AnyUnlock);
        slot.goSlot.SetActive(true);
        SoundManager.PlaySFX(type == eToastType.CONTENT_UNLOCK ? SFX.sfx_unlock : SFX.sfx_popup_toast);
        slot.Timer?.Abort();
        slot.Timer = Run.After(Seconds, () => ClearAndCheckRun(type));
    }

    /// <summary>Ends the notice with this icon, or takes it out of the queue.</summary>
    public void DropUnlock(string icon)
    {
        for (int rest = contentUnlockWaitingQueue.Count; rest > 0; rest--)
            if (contentUnlockWaitingQueue.Dequeue() is var notice && notice.Icon != icon) contentUnlockWaitingQueue.Enqueue(notice);

        var slot = listSlot[(int)eToastType.CONTENT_UNLOCK];
        if (slot.Timer is null || slot.Icon != icon) return;
        slot.IsDropped = true;
        ClearAndCheckRun(eToastType.CONTENT_UNLOCK);
    }

    protected override void Disabled()
    {
        base.Disabled();
        foreach (var slot in listSlot) slot.goSlot.SetActive(false);
    }

    /// <summary>Ends a slot's message, and closes the popup if no slot shows one.</summary>
    public void ClearAndCheckRun(eToastType type)
    {
        var slot = listSlot[(int)type];
        slot.Timer?.Abort();
        slot.Timer = null;
        bool isMissed = slot.message.IsMissed && !slot.IsDropped;
        slot.goSlot.SetActive(false);
        if (listSlot.TrueForAll(static other => other.Timer is null)) PopupManager.Hide(popupType);
        if (type != eToastType.CONTENT_UNLOCK) return;

        // Nothing else tells what has been unlocked. All go through the lane again, which may hold notices by now.
        List<(string Message, string? Icon)> left = [.. contentUnlockWaitingQueue];
        if (isMissed) left.Insert(0, (slot.textMessage.Text, slot.Icon));
        contentUnlockWaitingQueue.Clear();
        foreach (var (message, icon) in left) PopupManager.ShowToast(message, type, icon);
    }

    sealed class Slot
    {
        public SceneObject goSlot = null!;
        public Label textMessage = null!;
        public LaneMessage message = null!;
        public string? Icon;
        public bool IsDropped;
        public Run? Timer;
    }
}
