/*
 * Hosts the trait tree with its point balance and reset panel. Init lays the tree out once and
 * selects a default node on each call, while point changes and resets redraw the existing cells
 * through UpdateView.
 */
namespace Thornvale.Game.Ui.Trees;

/// <summary>The trait tree on the growth page, which calls <see cref="Init"/> after activating it.</summary>
public sealed class TraitView : Component
{
    TraitTreeView treeView = null!;
    TraitResetView resetView = null!;
    Label txtTraitPoint = null!;

    bool _isInitialized;

    public TraitTreeView TreeView => treeView;

    public void Init()
    {
        // Waits for an active view, whose cell positions the lines need. Until a layout has run,
        // SelectDefault finds no cells and does nothing.
        if (!_isInitialized && Object.IsActive)
        {
            treeView.Init();
            _isInitialized = true;
        }
        treeView.SelectDefault(scrolls: true);
        UpdatePoint();
    }

    public void UpdatePoint() => txtTraitPoint.Text = PDManager.Data.Trait.Point.ToString();

    public void UpdateView()
    {
        UpdatePoint();
        treeView.UpdateView();
    }

    public void OnClickReset()
    {
        resetView.Show();
        resetView.OnReset = Init;
    }

    protected override void Enabled()
    {
        resetView.Object.SetActive(false);
        Subscribe(PDManager.Data.Trait.OnPointChanged, UpdateView);
        Subscribe(PDManager.Data.Trait.OnReset, UpdateView);
    }
}
