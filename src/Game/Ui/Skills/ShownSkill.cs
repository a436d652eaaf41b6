using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Skills;

/// <summary>An active or a passive skill, as screens name and describe it. The active one wins if both are given.</summary>
public readonly record struct ShownSkill(SkillData? Active, PassiveSkillData? Passive = null)
{
    public bool Exists => Active is not null || Passive is not null;
    public int Level => Active?.Level ?? Passive!.Level;
    public bool IsMaxLevel => Active?.IsMaxLevel() ?? Passive!.IsMaxLevel();
    public string Name => ("Skill_Name_" + (Active is null ? Passive!.SpecSkill!.name_key : Active.SpecSkill!.desc)).Localize();

    public Picture Icon => ResourceManager.GetBundle(eSpriteBundle.WEAPON_SKILL_NORMAL_ICON)
        .GetSprite(Active is null ? Passive!.SpecSkill!.icon! : Active.SpecSkill!.icon!);

    /// <summary>The cool-down of an active skill.</summary>
    public double CoolSeconds => Active!.SpecSkill!.cooltime * .001;

    /// <summary>How a costume's skill comes into play.</summary>
    public string Usage => Active is null
        ? "CostumeView_Skill_Passive_Label".Localize()
        : "CostumeView_Skill_Active_Label".Localize(CoolSeconds.ToString("0.#"));

    public static ShownSkill Of(ItemDataCostume costume) => new(costume.Skill, costume.PassiveSkill);

    public void Describe(Label label)
    {
        if (Active is null) label.Text = Passive!.SpecSkill!.effect_key.Describe(Passive.GetSkillValue());
        else HeroEffectSystem.GetSKillDesc(Active, Active.SpecSkill!, label);
    }

    /// <summary>A copy at another level.</summary>
    public ShownSkill At(int level)
    {
        var copy = Active is null ? new ShownSkill(null, new PassiveSkillData(Passive!.Id)) : new ShownSkill(new SkillData(Active.Id, Active.WeaponType));
        copy.Active?.SetLevelForce(level);
        copy.Passive?.SetLevelForce(level);
        return copy;
    }

    public void OpenDetail()
    {
        if (!Exists || PopupManager.Show<PopupSkillDetail>() is not { } popup) return;

        if (Active is null) popup.Init(Passive!);
        else popup.Init(Active);
    }
}
