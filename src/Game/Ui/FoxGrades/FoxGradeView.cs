/*
 * Refreshes the grade strip and the missions together, and hides the total bonus panel on each
 * enabling, so it shows only after its button is tapped.
 */
namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>The fox grade tab of the profile.</summary>
public sealed class FoxGradeView : Component
{
    FoxGrade_ClassesView classView = null!;
    FoxGrade_MissionView missionView = null!;
    FoxGrade_TotalBonusView totalView = null!;

    protected override void Enabled() => totalView.Object.SetActive(false);

    public void UpdateView()
    {
        classView.Show();
        missionView.UpdateView();
    }

    public void OnClickTotalView() => totalView.Show();
}
