/*
 * Draws one grade against the player's current level and claimed rewards. SetData must come first,
 * because UpdateView reads the Spec that it stores. Selection is kept apart: SetSelected changes
 * only the title and the button, and a tap does nothing but call the callback given by the owner.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>One grade in the strip.</summary>
public sealed class CellFoxGrade : Component
{
    SceneObject goFlag = null!, goCheck = null!, goRedDot = null!, goTitleOn = null!, goTitleOff = null!;
    Label txtTitleOn = null!, txtTitleOff = null!;
    UCButton ucButton = null!;
    Image imgClass = null!;
    Action? onClick;

    public SpecFoxGrade Spec { get; private set; } = null!;

    public void SetData(SpecFoxGrade spec, Action onClick)
    {
        (Spec, this.onClick) = (spec, onClick);
        UpdateView();
    }

    public void UpdateView()
    {
        var grade = PDManager.Data.FoxGrade;
        bool isClaimed = grade.IsRewardedId(Spec.id);
        goFlag.SetActive(Spec.id == grade.Level);
        goCheck.SetActive(isClaimed);
        // At level 5 an unclaimed grade 5 shows the dot, while grade 6 does not and has a grey
        // icon.
        goRedDot.SetActive(!isClaimed && Spec.id <= grade.Level);
        imgClass.Picture = ResourceManager.GetFoxGradeIcon(Spec.id);
        imgClass.IsGrey = Spec.id > grade.Level;
        txtTitleOn.Write(Spec.id);
        txtTitleOff.Write(Spec.id);
    }

    public void SetSelected(bool isSelected)
    {
        ucButton.IsEnabled = !isSelected;
        goTitleOn.SetActive(isSelected);
        goTitleOff.SetActive(!isSelected);
    }

    public void OnClick() => onClick?.Invoke();
}
