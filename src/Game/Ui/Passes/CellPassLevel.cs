/*
 * Shows a group's number in a selected or an unselected look and hands GroupId to the callback on
 * a click, which does nothing until SetData has supplied one.
 */
namespace Thornvale.Game.Ui.Passes;

/// <summary>The tab of one group in a pass's strip.</summary>
public sealed class CellPassLevel : Component
{
    SceneObject goOn = null!, goOff = null!;
    Label txtOn = null!, txtOff = null!;
    Action<int>? _func;
    bool _isSelected;

    /// <summary>
    /// Set this before SetData or SetSelected, as the setter itself does not redraw the labels.
    /// </summary>
    public int GroupId { get; set; }

    public void SetData(Action<int> func)
    {
        _func = func;
        UpdateView();
    }

    public void SetSelected(bool isSelected)
    {
        _isSelected = isSelected;
        UpdateView();
    }

    public void UpdateView()
    {
        goOn.SetActive(_isSelected);
        goOff.SetActive(!_isSelected);
        txtOn.Text = txtOff.Text = $"{GroupId}";
    }

    public void OnClicked() => _func?.Invoke(GroupId);
}
