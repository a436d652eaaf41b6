/*
 * Shows the meditation tree, laying it out once and selecting a default node again on each
 * showing.
 */
using Thornvale.Game.Ui.Meditation;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Trees;

[Popup(ePopupType.MEDITATION)]
public sealed class PopupMeditationTree : PopupBase
{
    MeditationTreeView treeView = null!;

    bool _isInitialized;

    public MeditationTreeView TreeView => treeView;

    public override void Show()
    {
        base.Show();
        InitView();
    }

    public void InitView()
    {
        // The lines are measured from the cells' final positions, so the layout needs an active
        // view. The flag stays unset until then, and a later call does the work.
        if (!_isInitialized && Object.IsActive)
        {
            treeView.Init();
            _isInitialized = true;
        }
        treeView.SelectDefault(scrolls: false);
    }

    public override void OnClickClose()
    {
        if (PopupManager.GetPopup<PopupMeditationMinigame>() is { Object.IsActive: true } garden) garden.ZoomOut();
        SoundManager.PlayClick();
        base.OnClickClose();
    }
}
