/*
 * Draws one chapter number and passes it to a callback when tapped. InitCell binds the chapter and
 * SetSelected marks it, and both end in UpdateView, which alone decides what is visible.
 */
namespace Thornvale.Game.Ui.Stages;

/// <summary>A button of the chapter bar. Exactly one of its four labels is shown.</summary>
public sealed class CellStageSelectLevel : Component
{
    static readonly Color Unreached = Utils.GetColor("BBAEA3"), Reached = Utils.GetColor("F9F871");

    Label txtLevelClear = null!, txtLevelCurrent = null!, txtLevelUnclear = null!, txtLevelSelected = null!;
    Action<int>? _func;
    int _playerChapter;
    bool _isSelected;

    public int BindedChapter { get; private set; }

    public void InitCell(int chapter, int playerChapter, Action<int> callback)
    {
        (BindedChapter, _playerChapter, _func) = (chapter, playerChapter, callback);
        UpdateView();
    }

    public void UpdateView()
    {
        // Selection comes before progress. With the player in chapter 3, the unselected chapters
        // 2, 3 and 4 take the clear, current and unclear labels.
        var shown = _isSelected ? txtLevelSelected
            : BindedChapter == _playerChapter ? txtLevelCurrent
            : BindedChapter < _playerChapter ? txtLevelClear : txtLevelUnclear;
        foreach (var label in (ReadOnlySpan<Label>)[txtLevelClear, txtLevelCurrent, txtLevelUnclear, txtLevelSelected])
            label.Object.SetActive(label == shown);
        shown.Write(BindedChapter);
        Get<Button>()!.IsEnabled = !_isSelected;
        txtLevelSelected.Color = _playerChapter < BindedChapter ? Unreached : Reached;
    }

    public void SetSelected(bool isSelected)
    {
        // InitCell leaves _isSelected as it was, so a rebound button keeps its mark until this
        // gets a different value.
        if (isSelected == _isSelected) return;

        _isSelected = isSelected;
        UpdateView();
    }

    public void OnClicked() => _func?.Invoke(BindedChapter);
}
