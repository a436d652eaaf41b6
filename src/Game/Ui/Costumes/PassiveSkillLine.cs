using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>The passive skill of a costume, below its active one.</summary>
public sealed class PassiveSkillLine : Component
{
    Image imgIcon = null!;
    Label txtName = null!, txtEffect = null!;

    /// <summary>Hides the line unless there is a second skill.</summary>
    public void Show(IReadOnlyList<ShownSkill> skills)
    {
        Object.SetActive(skills.Count > 1);
        if (skills.Count < 2) return;

        imgIcon.Picture = skills[1].Icon;
        txtName.Text = skills[1].Name;
        skills[1].Describe(txtEffect);
    }
}
