/*
 * Connects the dream event and its pass to the common event popup. Show sets the theme and follows
 * the change of day, and UpdateView redraws the pass only while the event is open.
 */
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Ui.Passes;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The dream event's entry popup, with its pass.</summary>
[Popup(ePopupType.DUNGEON_DREAM)]
public sealed class PopupDreamDungeonWithPass : EventPopup
{
    DreamThemeElement themeScene = null!;
    DreamPassView passView = null!;
    Label txtDreamName = null!;

    protected override eGameEventType EventType => eGameEventType.DREAM;
    protected override bool IsEventOpen => DreamSystem.IsOpened;

    protected override bool IsTutorialDone
    {
        // The stored flag has the opposite meaning: it is true until the tutorial is done, so both
        // accessors negate it.
        get => !PDManager.Data.ContentUnlock.FirstAccessToDreamKey;
        set => PDManager.Data.ContentUnlock.FirstAccessToDreamKey = !value;
    }

    public override void Show()
    {
        base.Show();
        // The base call can leave the popup closed, and then nothing may be subscribed.
        if (!IsOpen) return;
        SelectTheme();
        Subscribe(TimeManager.OnNextDay, UpdateView);
    }

    public void SelectTheme()
    {
        themeScene.UpdateTheme();
        txtDreamName.TextLocalize($"StageType_{DreamSystem.GetStageType()}");
    }

    public override void UpdateView()
    {
        CheckTimer();
        if (IsEventOpen) passView.UpdateView();
    }

    public void OnClickBuyBasicPass() => PassScreens.Offer(eProductID.qvex_pass_dream_basic, UpdateView);
}
