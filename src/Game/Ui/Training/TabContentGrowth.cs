/*
 * Switches between the growth sub-views by tab index. Open selects the stored _viewType in the tab
 * group, and OnTabSelectEvent stores the chosen index, hides the other sub-views and initialises
 * the chosen one. As _viewType survives closing, it is both the memory of the last view and the
 * place where a reservation for the next opening is kept.
 */
using Thornvale.Game.Ui.FoxOrbs;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Pets;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Trees;

namespace Thornvale.Game.Ui.Training;

/// <summary>The growth page with its five sub-views. It reopens on the last one shown.</summary>
[TabContent(eTabMenuType.GROWTH)]
public sealed class TabContentGrowth : TabContentMuffling
{
    TabGroup tabGroup = null!;
    TrainView trainView = null!;
    TraitView traitView = null!;
    GrowthSkillView skillView = null!;
    PetInventoryView petInventoryView = null!;
    FoxOrbView foxOrbView = null!;

    eGrowthViewType _viewType = eGrowthViewType.TRAIN;

    public TrainView TrainView => trainView;
    public GrowthSkillView SkillView => skillView;
    public PetInventoryView PetInventoryView => petInventoryView;
    public FoxOrbView FoxOrbView => foxOrbView;
    public TabGroup TabGroup => tabGroup;

    public override void Open()
    {
        base.Open();
        // The sub-popups are closed before the selection, so that this can't close a panel opened
        // by the selected view's Init.
        foxOrbView.CloseAllSubPopup();
        skillView.CloseAllSubPopup();
        tabGroup.Select((int)_viewType);
    }

    /// <summary>While the page is closed, this selects the view for the next opening.</summary>
    public void SelectTab(int viewType)
    {
        if (Object.IsActive) tabGroup.Select(viewType);
        else _viewType = (eGrowthViewType)viewType;
    }

    /// <summary>Makes the next opening show the fox orb view with this orb's reward panel.</summary>
    public void ReserveFoxOrbReward(FoxOrbData data)
    {
        // Only stores the choice, so a page that is already open doesn't switch by this call.
        _viewType = eGrowthViewType.FOX_ORB;
        foxOrbView.SetReservedRewardData(data);
    }

    public void OnTabSelectEvent(int idx)
    {
        // Must be set first, because ShowIfChosen compares each type with it. Index 2, for
        // example, leaves only skillView active.
        _viewType = (eGrowthViewType)idx;
        ShowIfChosen(eGrowthViewType.TRAIN, trainView, trainView.Init);
        ShowIfChosen(eGrowthViewType.TRAIT, traitView, traitView.Init);
        ShowIfChosen(eGrowthViewType.SKILL, skillView, skillView.Init);
        ShowIfChosen(eGrowthViewType.PET, petInventoryView, petInventoryView.Init);
        ShowIfChosen(eGrowthViewType.FOX_ORB, foxOrbView, foxOrbView.Init);
    }

    void ShowIfChosen(eGrowthViewType type, Component view, Action init)
    {
        // The chosen view is switched off too, so selecting TRAIN again first disables TrainView,
        // which sends its collected log.
        view.Object.SetActive(false);
        if (type != _viewType) return;

        view.Object.SetActive(true);
        init();
    }
}
