/*
 * Keeps two grades apart: the player's own level, which drives the main icon and the progress bar,
 * and selectSpec, which drives the title, rewards and effects. Show selects the player's level,
 * then UpdateView refills the strip and selects the same grade again by its new index. A tap goes
 * through Select, which also snaps the strip, while a swipe goes straight to
 * OnSelectFoxGradeEvent. Experience changes and claims come back to UpdateView, which needs
 * selectSpec to be set.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>The current grade with its experience bar, a strip of all grades, and the rewards and effects of the selected one.</summary>
public sealed class FoxGrade_ClassesView : Component
{
    const float SnapDelay = .1f;

    readonly List<CellFoxGrade> listGradeCell = [];
    readonly List<CellItemView_FoxGradeReward> listRewardCell = [];

    /// <summary>The hero effect, then the three bonus effects.</summary>
    List<CellFoxGradeDesc> listDescCell = null!;

    Label txtMainGradeTitle = null!, txtMainGrade = null!, txtProgress = null!, txtCurrGrade = null!, txtNextGrade = null!;
    Label txtRewardTitle = null!;
    Image imgMainGrade = null!, imgCurrGrade = null!, imgNextGrade = null!;
    Slider sliderProgress = null!;
    SceneObject goSliderProgress = null!, goSliderMax = null!, rtRewardCellRoot = null!, rtGradeRoot = null!;
    SnapStrip gradeScroller = null!;

    SpecFoxGrade selectSpec = null!;
    bool isInitialized;

    static PlayerFoxGrade Grade => PDManager.Data.FoxGrade;

    /// <summary>
    /// Searches the cells by grade id and gives -1 if none matches, so the strip must be filled
    /// before this is read.
    /// </summary>
    int SelectedIndex => listGradeCell.FindIndex(cell => cell.Spec.id == selectSpec.id);

    protected override void Enabled()
    {
        Subscribe(gradeScroller.Selected, OnSwiped);
        Subscribe(Grade.OnExpChanged, UpdateView);
    }

    public void Show()
    {
        // The offers are checked only on the first Show of this instance.
        if (!isInitialized) PlayerFoxGrade.CheckOffers();
        isInitialized = true;
        // A level below 1 still selects grade 1.
        SetSelectedGradeLevel(Math.Max(1, Grade.Level));
        UpdateView();
    }

    public void UpdateView()
    {
        // Comes before Select, which needs the filled cells to find and mark the selected grade.
        UpdateGradeScroll();
        imgMainGrade.Picture = ResourceManager.GetFoxGradeIcon(Grade.Level);
        txtMainGrade.Write(Grade.Level);
        UpdateProgress();
        Select(SelectedIndex);
    }

    public void SetSelectedGradeLevel(int level) => selectSpec = SpecCall.GetFoxGrade(level)!;

    /// <summary>
    /// Changes the selection without moving the strip, which is what a swipe needs, since the strip
    /// has already moved. Select adds the snap.
    /// </summary>
    public void OnSelectFoxGradeEvent(int currIdx)
    {
        SetSelectedGradeLevel(listGradeCell[currIdx].Spec.id);
        txtMainGradeTitle.TextLocalize(selectSpec.name_key);
        UpdateReward();
        foreach (var (index, cell) in listGradeCell.Index()) cell.SetSelected(index == currIdx);
        UpdateDesc();
    }

    public void ScrollSnapToSelectedLevel() => StartRoutine(coScrollSnapToSelectedLevel(), nameof(coScrollSnapToSelectedLevel));

    IEnumerator<Pause> coScrollSnapToSelectedLevel()
    {
        yield return Pause.RealSeconds(SnapDelay);
        // The index is read after the pause, so the strip goes to whichever grade is selected by
        // then.
        gradeScroller.GoTo(SelectedIndex);
    }

    void OnSwiped(int index) => OnSelectFoxGradeEvent(index);

    void Select(int index)
    {
        OnSelectFoxGradeEvent(index);
        ScrollSnapToSelectedLevel();
    }

    void UpdateGradeScroll()
    {
        var grades = SpecCall.GetFoxGradeAll();
        Utils.SetCellListSize(listGradeCell, grades.Count, rtGradeRoot, ePoolUIType.CellClasses);
        // Each pass has its own index variable, so every callback keeps the index of its own cell.
        foreach (var (index, cell) in listGradeCell.Index()) cell.SetData(grades[index], () => Select(index));
        gradeScroller.GoTo(SelectedIndex);
    }

    void UpdateProgress()
    {
        var current = SpecCall.GetFoxGrade(Grade.Level)!;
        bool hasNext = !Grade.IsMaxLevel;
        // Experience is measured against the current grade's row: 30 of 120 fills a quarter. The
        // top grade has nothing to fill, so its bar is set full.
        sliderProgress.Value = hasNext ? (float)Grade.VolatileExp / current.exp : 1;
        txtProgress.Text = $"{Grade.VolatileExp}/{current.exp}";
        imgCurrGrade.Picture = ResourceManager.GetFoxGradeIcon(current.id);
        txtCurrGrade.Write(current.id);
        goSliderMax.SetActive(!hasNext);
        foreach (var part in (SceneObject[])[imgNextGrade.Object, txtNextGrade.Object, txtProgress.Object, goSliderProgress]) part.SetActive(hasNext);
        // The next grade is taken as the current id plus one, which has no meaning at the top
        // grade.
        if (!hasNext) return;

        imgNextGrade.Picture = ResourceManager.GetFoxGradeIcon(current.id + 1);
        txtNextGrade.Write(current.id + 1);
    }

    void UpdateReward()
    {
        var rewards = selectSpec.listReward;
        txtRewardTitle.TextLocalize("FoxGrade_Reward_Title", selectSpec.id);
        Utils.SetCellListSize(listRewardCell, rewards.Count, rtRewardCellRoot, ePoolUIType.CellItemView_FoxGradeReward);
        foreach (var (cell, reward) in listRewardCell.Zip(rewards))
        {
            // The tap is passed to the reward cell, which claims for the whole grade and not just
            // for this reward.
            cell.Cell.InitCell(eItemCellViewType.QUEST_DAILY, reward, _ => cell.OnClickCell());
            cell.SetData(selectSpec);
            // A full redraw is needed because a claim changes the marks of all the grade's rewards
            // and also the check and red dot in the strip.
            cell.OnReward = UpdateView;
            cell.SetCheck(Grade.IsRewardedId(selectSpec.id));
        }
    }

    void UpdateDesc()
    {
        var row = SpecCall.GetFoxGradeEffect(selectSpec.id)!;
        foreach (var line in listDescCell) line.SetCheck(Grade.Level >= selectSpec.id);
        // A grade may lack a hero effect. Its line is then hidden and SetDesc skipped, so NONE is
        // not turned into a text key.
        listDescCell[0].Object.SetActive(row.stat_effect_type != eHeroEffect.NONE);
        if (row.stat_effect_type != eHeroEffect.NONE) listDescCell[0].SetDesc(row.stat_effect_type, row.stat_effect_value);
        ShowBonus(listDescCell[1], row.bonus_effect_type_1, row.bonus_effect_value_1);
        ShowBonus(listDescCell[2], row.bonus_effect_type_2, row.bonus_effect_value_2);
        ShowBonus(listDescCell[3], row.bonus_effect_type_3, row.bonus_effect_value_3);
    }

    /// <summary>
    /// The same line serves every selected grade, so it must be switched on again here after a
    /// grade that had no such bonus.
    /// </summary>
    static void ShowBonus(CellFoxGradeDesc line, eFoxGradeEffect type, int value)
    {
        line.Object.SetActive(type != eFoxGradeEffect.NONE);
        if (type != eFoxGradeEffect.NONE) line.SetDesc(type, value);
    }
}
