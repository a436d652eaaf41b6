/*
 * Hosts the views of the summer event and shows one at a time. The choice lives in viewType, set
 * by a tab tap or through Remembered. UpdateView selects the tab and sends each view through
 * ViewOf, which hides the others and returns only the chosen one, so just that view is refreshed.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summer;

/// <summary>The summer event's five tabs. It reopens on the tab that was shown last.</summary>
[Popup(ePopupType.SEASON_EVENT_SUMMER)]
public sealed class PopupSeasonSummer : EventPopup
{
    /// <summary>
    /// The values double as tab indexes through casts in both directions, so they must follow the
    /// order of the tabs.
    /// </summary>
    public enum eViewType { GAME = 0, QUEST = 1, PASS = 2, EXCHANGE = 3, SHOP = 4 }

    UCTabGroup tabGroup = null!;
    SceneObject tabPass = null!, goViews = null!;
    SeasonSummerGameView? gameView = null;
    SeasonSummerQuestView? questView = null;
    SeasonSummerPassView? passView = null;
    SeasonSummerExchangeView? exchangeView = null;
    SeasonSummerShopView? shopView = null;
    eViewType viewType;

    [PublicAPI]
    public UCTabGroup TabGroup => tabGroup;

    /// <summary>The target of flying pass points.</summary>
    public SceneObject PassTab => tabPass;

    protected override eGameEventType EventType => eGameEventType.SEASON_EVENT_SUMMER;
    protected override bool IsEventOpen => SummerEventSystem.IsOpened;

    protected override bool IsTutorialDone
    {
        get => SummerEventSystem.Data!.TutorialDone;
        set => SummerEventSystem.Data!.TutorialDone = value;
    }

    /// <summary>
    /// Expects the boxed value that the getter gave out; unboxing null would throw.
    /// </summary>
    protected internal override object? Remembered { get => viewType; set => viewType = (eViewType)value!; }

    public override void UpdateView()
    {
        tabGroup.SelectTab((int)viewType);
        ViewOf(eViewType.GAME, ref gameView)?.Init();
        ViewOf(eViewType.QUEST, ref questView)?.Init();
        ViewOf(eViewType.PASS, ref passView)?.UpdateView();
        ViewOf(eViewType.EXCHANGE, ref exchangeView)?.Init();
        ViewOf(eViewType.SHOP, ref shopView)?.Init();
    }

    public void OnTabSelectEvent(int idx)
    {
        // Also stops a loop, should SelectTab in UpdateView raise this event for the tab already
        // chosen.
        if ((eViewType)idx == viewType) return;
        viewType = (eViewType)idx;
        UpdateView();
    }

    /// <summary>Shows a tab's view if it is chosen, and hides it otherwise.</summary>
    /// <returns>Null if it is not chosen.</returns>
    T? ViewOf<T>(eViewType type, ref T? view) where T : Component
    {
        bool isChosen = type == viewType;
        // Built at its first showing and kept in the caller's field through the ref, so later
        // showings reuse it.
        if (isChosen) view ??= BuildLate<T>(goViews);
        view?.Object.SetActive(isChosen);
        return isChosen ? view : null;
    }
}
