/*
 * Works out where one step of the road stands against the player's progress and switches the parts
 * of the cell to match. InitData binds the row, InitState compares it with the grade's current
 * level and break level sum, and UpdateView draws from the stored State. After progress has
 * changed, UpdateView alone would therefore still draw the old state. A null row gives a blank
 * cell.
 */
using static Thornvale.Game.Ui.Costumes.eTranscendenceState;

namespace Thornvale.Game.Ui.Costumes;

public enum eTranscendenceState
{
    Complete = 0,

    /// <summary>The last step taken, whose effect the hero has.</summary>
    Curr = 1,
    Next = 2,

    /// <summary>Reachable, but not the next one.</summary>
    UpAble = 3,

    /// <summary>Not reachable yet.</summary>
    Prev = 4,
    None = 5,
}

/// <summary>One step of a transcendence road.</summary>
public sealed class CostumeTranscendenceCellView : Component
{
    /// <summary>The icon of one hero effect. The template needs one for each effect that the road table uses.</summary>
    public sealed class TypeImageInfo
    {
        public eHeroEffect type;
        public SceneObject goObject = null!;
    }

    SceneObject goBgRoot = null!, goBGType1 = null!, goBGType2 = null!, goSelect = null!, goSelect_LevelUp = null!, goComplete = null!;
    SceneObject goDimmed = null!, goInfo = null!, goLevelUpFx = null!, goStarRoot = null!;
    List<TypeImageInfo> listTypeImageInfo = null!;
    Label txtLevel = null!, txtValueDesc = null!, txtValueDesc_Select = null!;

    SpecCostumeTranscendenceRoad? _bindData;

    public eTranscendenceState State { get; private set; }

    public void InitData(SpecCostumeTranscendenceRoad? row)
    {
        _bindData = row;
        InitState();
        UpdateView();
    }

    public void InitState()
    {
        State = None;
        if (_bindData is not { } row) return;

        var wardrobe = PDManager.Data.Costume;
        int level = wardrobe.GetCurrTranscendenceLevel(row.grade);
        int index = SpecCall.GetCurrCostumeTranscendence(row.grade, level)?.index ?? 0;
        // The order of the cases matters: a following step that the break levels do not open yet
        // is Prev, not Next. With level 3 and a sum of 5, level 2 is Complete, 3 is Curr, 4 is
        // Next if its index follows directly, 5 is UpAble and 6 is Prev.
        State = row.level < level ? Complete
            : row.level == level ? Curr
            : row.level > wardrobe.GetBreakLevelSum(row.grade) ? Prev
            : row.index == index + 1 ? Next : UpAble;
    }

    public void UpdateView()
    {
        goBgRoot.SetActive(State != None);
        goStarRoot.SetActive(State != None);
        goComplete.SetActive(State == Complete);
        goInfo.SetActive(State is not (None or Complete));
        goSelect.SetActive(State == Curr);
        goSelect_LevelUp.SetActive(State == Next);
        // Both value labels get the same text below. The state decides which one is seen, and
        // Complete and None show neither.
        txtValueDesc_Select.Object.SetActive(State is Curr or Next or UpAble);
        txtValueDesc.Object.SetActive(State == Prev);
        goDimmed.SetActive(State == Prev);
        // A redraw ends a running effect, so PlayFx has to come after it.
        goLevelUpFx.SetActive(false);
        if (_bindData is not { } row) return;

        foreach (var icon in listTypeImageInfo) icon.goObject.SetActive(icon.type == row.effect_type);
        if (!listTypeImageInfo.Exists(icon => icon.type == row.effect_type)) Log.Error($"{this} has no icon for the effect {row.effect_type} of {row}.");
        txtLevel.Write(row.level);
        txtValueDesc.Text = txtValueDesc_Select.Text = $"+{HeroEffect.GetValueForDisplay(row.effect_type, row.effect_value)}%";
    }

    public void InitBG(int dataIndex)
    {
        goBGType1.SetActive(dataIndex % 2 == 0);
        goBGType2.SetActive(dataIndex % 2 == 1);
    }

    public void PlayFx()
    {
        // Activating an object that is already active does nothing, so it is switched off first to
        // restart the effect.
        goLevelUpFx.SetActive(false);
        goLevelUpFx.SetActive(true);
    }
}
