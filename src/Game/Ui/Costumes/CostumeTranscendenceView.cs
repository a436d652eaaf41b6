/*
 * Lists the steps of a grade, scrolls to the current one and takes the next on a click. InitData
 * reads the player's level afresh, finds its row and rebuilds the list, and the update methods
 * rely on the grade and row it stored. OnClickLevelUp saves the new level and goes through
 * InitData again, so that cells, scroll position and button follow.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>One grade's road. The sum of the grade's break levels opens its steps; taking one costs nothing.</summary>
public sealed class CostumeTranscendenceView : Component
{
    const float CentreSeconds = .5f;

    CellList _scroller = null!;
    CostumeTranscendenceCellView cellViewPrafab = null!;
    Label txtBreakLevelSum = null!;
    SceneObject goLevelUpBtnOn = null!, goReqBreakLevel = null!;

    /// <summary>The road, and an empty entry so that the last step can scroll towards the middle.</summary>
    List<SpecCostumeTranscendenceRoad?> _listData = [];
    SpecCostumeTranscendenceRoad? _bindSpec;
    int _currGrade;

    static PlayerCostume Wardrobe => PDManager.Data.Costume;

    /// <summary>
    /// While no step has been taken, the first entry counts as current. Without the null test,
    /// IndexOf would find the empty entry at the end instead.
    /// </summary>
    int CurrentIndex => _bindSpec is null ? 0 : _listData.IndexOf(_bindSpec);

    public void InitData(int grade)
    {
        _currGrade = grade;
        _bindSpec = SpecCall.GetCurrCostumeTranscendence(grade, Wardrobe.GetCurrTranscendenceLevel(grade));
        _listData = [.. SpecCall.GetCostumeTranscendenceList(grade), null];
        UpdateView();
    }

    public void UpdateView()
    {
        UpdateScroll();
        UpdateBreakLevelSum();
        UpdateButton();
    }

    public void UpdateScroll()
    {
        _scroller.Show([.. _listData.Index()], cellViewPrafab, static (cell, entry) =>
        {
            cell.InitData(entry.Item);
            cell.InitBG(entry.Index);
        }, keepsPosition: true);
        _scroller.JumpTo(CurrentIndex, viewShare: .5f, cellShare: .5f, CentreSeconds);
    }

    public void UpdateBreakLevelSum() => txtBreakLevelSum.Write(Wardrobe.GetBreakLevelSum(_currGrade));

    public void UpdateButton()
    {
        goLevelUpBtnOn.SetGrey(!Wardrobe.CanLevelUpTranscendence(_currGrade));
        // Hidden once the break levels open the whole road: with a top level of 10 it shows at a
        // sum of 9 but not at 10.
        goReqBreakLevel.SetActive(Wardrobe.GetBreakLevelSum(_currGrade) < SpecCall.GetCostumeTranscendenceMaxLevel(_currGrade));
    }

    public void OnClickLevelUp()
    {
        if (!Wardrobe.CanLevelUpTranscendence(_currGrade)) return;

        // Both lookups are taken as non-null, relying on the check above to refuse when no step
        // can be taken.
        var next = _bindSpec is null ? _listData[0]! : SpecCall.GetNextCostumeTranscendence(_bindSpec)!;
        Wardrobe.AddTranscendenceLevel(next.grade, next.level);
        InitData(next.grade);
        // Comes after InitData, because CurrentIndex then points to the new step and the redraw
        // can no longer switch the effect off.
        PlayLevelUpFx();
        SoundManager.PlaySFX(SFX.sfx_levelup);
        PopupManager.ShowTotalPower();
    }

    public void PlayLevelUpFx() => _scroller.Find(CurrentIndex)?.Get<CostumeTranscendenceCellView>()!.PlayFx();
}
