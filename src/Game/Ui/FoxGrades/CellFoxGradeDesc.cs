using Thornvale.Game.Systems.FoxGrades;

namespace Thornvale.Game.Ui.FoxGrades;

/// <summary>One effect of a fox grade, with a mark once the grade is reached.</summary>
public sealed class CellFoxGradeDesc : Component
{
    SceneObject goCheck = null!;
    Label txtDesc = null!;

    public void SetCheck(bool isReached) => goCheck.SetActive(isReached);

    public void SetDesc(eHeroEffect type, float value) =>
        txtDesc.TextLocalize($"FoxGradeEffect_HeroEffect_{type.ToEnumString()}", HeroEffect.GetValueForDisplay(type, value));

    public void SetDesc(eFoxGradeEffect type, int value) =>
        txtDesc.TextLocalize($"FoxGradeEffect_{type.ToEnumString()}", FoxGradeSystem.GetValueForDisplay(type, value).ToString("0.#"));
}
