using Thornvale.Game.Ui.Skills;

namespace Thornvale.Game.Ui.Guardians;

/// <summary>The icon beside the description of a guardian's skill.</summary>
public sealed class GuardianSkillView : Component
{
    Image imgSkillIcon = null!;

    public void Init(GuardianData data) => imgSkillIcon.Picture = new ShownSkill(data.Skill!).Icon;
}
