/*
 * Folds and unfolds a drop-down list of tabs by animating its height. Entry points call Init
 * first, because Fold needs the open height measured there. Choosing a tab shows the matching
 * object and then folds the list.
 */
namespace Thornvale.Game.Ui.Widgets;

/// <summary>A tab group in a drop-down list that folds when a tab is selected.</summary>
public sealed class UCSysTypeTabGroup : UCTabGroup
{
    const float FoldSeconds = .2f;

    Rect rtrSysTypeSelectView = null!;
    List<SceneObject> listGOSysType = [], listGOActiveAtFolded = [], listGOActiveAtUnfolded = [];
    bool initialized, folded;
    float openHeight;

    public Callbacks OnInitialized { get; set; } = new();

    public void Init()
    {
        if (initialized) return;

        // Set before the callbacks run, so a listener that selects a tab does not start Init
        // again.
        initialized = true;
        rtrSysTypeSelectView.Rebuild();
        // Measured before the first Fold, which changes this same height.
        openHeight = rtrSysTypeSelectView.Height;
        OnInitialized.Raise();
        Fold(true);
    }

    public void OnClickSysTypeSelectView()
    {
        Init();
        Fold(!folded);
    }

    public void HideSystypeSelectView()
    {
        Init();
        Fold(true);
    }

    protected override void OnTabSelect(int id)
    {
        base.OnTabSelect(id);
        listGOSysType.ShowOnly(id);
        HideSystypeSelectView();
    }

    void Fold(bool isFolded)
    {
        folded = isFolded;
        var panel = rtrSysTypeSelectView;
        // A fold still running would otherwise deactivate the panel after it has been opened
        // again.
        Tweens.KillOf(panel);
        if (!folded) panel.Object.SetActive(true);

        panel.Height = folded ? openHeight : 0;
        var motion = Tweens.Number(panel, panel.Height, folded ? 0 : openHeight, FoldSeconds,
            static (on, height) => on.Height = MathF.Round(height)).RealTime();
        // Deactivated only at the end, so the panel stays visible while it shrinks.
        if (folded) motion.OnDone(() => panel.Object.SetActive(false));
        listGOActiveAtFolded.ShowAll(folded);
        listGOActiveAtUnfolded.ShowAll(!folded);
    }
}
