/*
 * Shows a chapter as cleared, not yet reached, current or selected, by comparing its order with
 * the player's current scenario stage. InitCell must run first, since the state and the click both
 * read the stored stage.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A chapter on the roadmap.</summary>
public sealed class CellAdventureSeason : Component
{
    /// <summary>
    /// The numbers are indexes into listGoState and listDescText, so both lists must keep this
    /// order.
    /// </summary>
    public enum eAdventureSeasonState { Clear = 0, UnClear = 1, Current = 2, Selected = 3 }

    SceneObject goArrow = null!;
    List<SceneObject> listGoState = null!;
    List<Label> listDescText = null!;

    SpecStage? binededData;
    bool isSelected;

    public AdventureRoadmapView? roadmapView { get; set; }

    public eAdventureSeasonState currentState { get; private set; }

    public void InitCell(SpecStage data, bool selected, bool isLast)
    {
        binededData = data;
        goArrow.SetActive(!isLast);
        SetSelected(selected);
    }

    public void SetSelected(bool selected)
    {
        isSelected = selected;
        // The selected cell cannot be clicked again.
        Get<Button>()!.IsEnabled = !selected;
        UpdateState();
    }

    public void UpdateState()
    {
        // With CurStage 5, order 7 gives 2 (UnClear), order 5 gives 0 (Current) and order 3 gives
        // -2 (Clear). Selection outranks all three.
        int ahead = binededData!.stage_order - PDManager.Data.Dungeon.GetDungeon(eDungeonType.SCENARIO).CurStage;
        currentState = isSelected ? eAdventureSeasonState.Selected
            : ahead == 0 ? eAdventureSeasonState.Current
            : ahead > 0 ? eAdventureSeasonState.UnClear
            : eAdventureSeasonState.Clear;
        UpdateView();
    }

    public void UpdateView()
    {
        listGoState.ShowOnly((int)currentState);
        listDescText[(int)currentState].Write(binededData!.stage_order);
    }

    public void OnClickSelect() => roadmapView?.Select(binededData!);
}
