/*
 * Lets the player put a guardian into the bound preset or take it out. A tap only moves
 * selectedId; the preset changes when the cell's button runs the action given to it in
 * SetSelected. OnChanged then tells the owner, saves and redraws.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Chooses or removes the guardian of a dungeon preset.</summary>
public sealed class DungeonGuardianChangeView : SubPanel
{
    List<CellAttributePresetGuardian> listCellGuardian = null!;

    Action? onChanged;
    int selectedId;

    DungeonPreset _binededPreset { get; set; } = null!;

    public void InitGuardianView(DungeonPreset dungeonPreset, Action? onChangedAction)
    {
        (_binededPreset, onChanged) = (dungeonPreset, onChangedAction);
        Open();
        InitData();
        SetSelected(dungeonPreset.SelectedGuardianId);
    }

    /// <summary>Nothing to build: the template holds one cell for each guardian.</summary>
    public void InitCell() { }

    public void InitData()
    {
        // Only in the attribute dungeon is the stage order an element.
        int element = _binededPreset.DungeonType == nameof(eDungeonType.ATTRIBUTE) ? _binededPreset.StageOrder : 0;
        // Cells and guardians are paired by position in id order. SetSelected reads the guardian
        // of each cell, so there must be at least as many guardians as cells.
        foreach (var (cell, guardian) in listCellGuardian.Zip(PDManager.Data.Guardian.All.OrderBy(static guardian => guardian.Id)))
            cell.Init(guardian, element, chosen => SetSelected(chosen.Id));
    }

    public void SetSelected(int groupId)
    {
        selectedId = groupId;
        foreach (var cell in listCellGuardian)
        {
            int id = cell.Guardian!.Id;
            bool isEquipped = id == _binededPreset.SelectedGuardianId;
            cell.SetSelected(id == selectedId, isEquipped, () =>
            {
                // The button toggles: an equipped guardian is replaced by 0, any other by its own
                // id.
                _binededPreset.SelectGuardian(isEquipped ? 0 : id);
                OnChanged();
            });
        }
    }

    public void OnChanged()
    {
        onChanged?.Invoke();
        PDManager.Data.DungeonPreset.SaveDungeonPreset();
        InitData();
        // Hands out new actions that know the changed equipped state, and keeps the selection even
        // after a removal.
        SetSelected(selectedId);
    }
}
