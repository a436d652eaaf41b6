using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The page of the two dream trees. It opens on the tree that was shown last.</summary>
[TabContent(eTabMenuType.DREAM_TREE)]
public sealed class TabContentDreamTree : TabContentMuffling
{
    TabGroup tabGroup = null!;
    DreamTreeView treeView = null!;
    eDreamTreeType _viewType = eDreamTreeType.RELIC;

    public override void Open()
    {
        base.Open();
        SelectTab(_viewType);
    }

    public void SelectTab(eDreamTreeType viewType) => tabGroup.Select((int)viewType);

    public void OnTabSelectEvent(int idx)
    {
        _viewType = (eDreamTreeType)idx;
        treeView.Init(_viewType);
    }
}
