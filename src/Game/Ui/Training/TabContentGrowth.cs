using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Trees;

namespace Thornvale.Game.Ui.Training;

/// <summary>The page on which the hero grows. It opens on the view that was shown last.</summary>
[TabContent(eTabMenuType.GROWTH)]
public sealed class TabContentGrowth : TabContentMuffling
{
    TabGroup tabGroup = null!;
    TrainView trainView = null!;
    TraitView traitView = null!;

    eGrowthViewType _viewType = eGrowthViewType.TRAIN;

    public TrainView TrainView => trainView;
    public TabGroup TabGroup => tabGroup;

    public override void Open()
    {
        base.Open();
        tabGroup.Select((int)_viewType);
    }

    /// <summary>While the page is closed it chooses the view of the next opening.</summary>
    public void SelectTab(int viewType)
    {
        if (Object.IsActive) tabGroup.Select(viewType);
        else _viewType = (eGrowthViewType)viewType;
    }

    void OnTabSelectEvent(int idx)
    {
        _viewType = (eGrowthViewType)idx;
        trainView.Object.SetActive(false);
        traitView.Object.SetActive(_viewType == eGrowthViewType.TRAIT);
        if (_viewType == eGrowthViewType.TRAIT) traitView.Init();
        if (_viewType != eGrowthViewType.TRAIN) return;
        trainView.Object.SetActive(true);
        trainView.Init();
    }
}
