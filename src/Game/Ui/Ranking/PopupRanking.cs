/*
 * Switches between two tabs, the ranking list and the daily stage rewards. Opening selects the
 * list, and a new day or a tab change calls UpdateView, which hides one page and initialises the
 * other according to _viewType.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Ranking;

/// <summary>The stage ranking and the daily stage reward.</summary>
[Popup(ePopupType.RANKING)]
public sealed class PopupRanking : PopupBase
{
    const int ListView = 0, RewardView = 1;

    UCTabGroup tabGroup = null!;
    PopupRankingList rankingList = null!;
    PopupStageReward stageReward = null!;
    int _viewType;

    public override void Show()
    {
        base.Show();
        Subscribe(TimeManager.OnNextDay, UpdateView);
        InitTab();
        UpdateView();
    }

    /// <summary>
    /// _viewType is set before SelectTab runs, so a select event for this tab finds no change and
    /// Show draws the page just once.
    /// </summary>
    public void InitTab() => tabGroup.SelectTab(_viewType = ListView);

    public void OnTabSelectEvent(int idx)
    {
        if (idx == _viewType) return;

        _viewType = idx;
        UpdateView();
    }

    public void UpdateView()
    {
        if (_viewType == RewardView)
        {
            rankingList.Object.SetActive(false);
            stageReward.Init();
        }
        else
        {
            stageReward.Object.SetActive(false);
            rankingList.Init();
        }
    }
}
