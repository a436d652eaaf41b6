/*
 * Draws one selectable dungeon level as selected, current, cleared or closed, by comparing its
 * stage order with the player's current stage. SetData must come before SetSelected, because both
 * redraw from the bound stage. The subclasses only fix which dungeon's progress is read.
 */
namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A level in the strip of a <see cref="PopupTicketDungeon"/>.</summary>
public abstract class CellDungeonLevel(eDungeonType dungeonType) : Component
{
    static readonly Color OpenColor = Utils.GetColor("F9F871"), ClosedColor = Utils.GetColor("BBAEA3");

    Label txtLevelClear = null!, txtLevelCurrent = null!, txtLevelUnclear = null!, txtLevelSelected = null!;
    SceneObject goCleared = null!, goClosed = null!;

    Action<SpecStage>? _func;
    bool _isSelected;

    public SpecStage? BindedSpec { get; private set; }

    public void SetData(SpecStage bindedSpec, Action<SpecStage> func)
    {
        (BindedSpec, _func) = (bindedSpec, func);
        UpdateView();
    }

    public void SetSelected(bool isSelected)
    {
        _isSelected = isSelected;
        // A selected cell cannot be clicked again, so its callback does not run twice for the same
        // choice.
        Get<Button>()!.IsEnabled = !isSelected;
        UpdateView();
    }

    public void UpdateView()
    {
        int level = BindedSpec!.stage_order, current = PDManager.Data.Dungeon.GetDungeon(dungeonType).CurStage;
        // Selection wins over progress. With current stage 5, unselected levels 4, 5 and 6 use the
        // clear, current and unclear labels.
        var shown = _isSelected ? txtLevelSelected : current == level ? txtLevelCurrent : current > level ? txtLevelClear : txtLevelUnclear;
        foreach (var label in (ReadOnlySpan<Label>)[txtLevelSelected, txtLevelCurrent, txtLevelClear, txtLevelUnclear])
            label.Object.SetActive(label == shown);
        shown.Write(level);
        // The selected label hides the other three, so its colour has to tell whether the level is
        // open.
        txtLevelSelected.Color = current >= level ? OpenColor : ClosedColor;
        goCleared.SetActive(current > level);
        goClosed.SetActive(current < level);
    }

    public void OnClicked() => _func?.Invoke(BindedSpec!);
}

public sealed class CellGoldDungeonLevel() : CellDungeonLevel(eDungeonType.GOLD);

public sealed class CellGemDungeonLevel() : CellDungeonLevel(eDungeonType.GEM);

public sealed class CellSkillDungeonLevel() : CellDungeonLevel(eDungeonType.SKILL);

public sealed class CellMonsterCardDungeonLevel() : CellDungeonLevel(eDungeonType.MONSTER_CARD);

public sealed class CellNecklaceDungeonLevel() : CellDungeonLevel(eDungeonType.NECKLACE);
