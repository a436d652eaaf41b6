/*
 * Redraws the hero from the player's fox grade on every enabling and at each level-up. Celebrate
 * refreshes the view first, so the cheer plays on a figure that already wears the new tail skin.
 */
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>The hero with one tail for each fox grade class. Plays a cheer at every grade-up.</summary>
public sealed class FoxGradePortrait : Component
{
    const string RiseState = "Rise";

    HeroFigure figure = null!;
    Label txtClassName = null!;
    Spark spark = null!;

    protected override void Enabled()
    {
        Subscribe(PDManager.Data.FoxGrade.OnLevelUp, Celebrate);
        UpdateView();
    }

    void UpdateView()
    {
        var grade = SpecCall.GetFoxGrade(PDManager.Data.FoxGrade.Level)!;
        var weapon = PlayerCostume.GetCurUsedWeapon();
        txtClassName.TextLocalize(grade.name_key);
        figure.Show(weapon);
        // The number is padded to two digits, so group level 3 selects Tail_03. Grades of the same
        // group share a skin.
        figure.Get<FigureView>()!.Puppet.SetCurHeroCostumeSkin($"Tail_{grade.group_level:00}", weapon);
    }

    void Celebrate()
    {
        UpdateView();
        figure.Cheer();
        spark.Play();
        Get<Animator>()!.Play(RiseState);
        SoundManager.PlaySFX(SFX.sfx_tier_up);
    }
}
