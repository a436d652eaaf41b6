/*
 * Lets icons, rows and popups read a skill without asking whether it is active or passive. Each
 * constructor fills one of two fields, and the members choose by whether active is null. The
 * struct refers to the skill data itself, so Level follows later changes, while At wraps new data.
 * A default value holds neither skill, and reading its level fails.
 */
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Skills;

/// <summary>An active or a passive skill, as screens name and describe it.</summary>
public readonly record struct ShownSkill
{
    readonly SkillData? active;
    readonly PassiveSkillData? passive;

    public ShownSkill(SkillData skill) => active = skill;

    public ShownSkill(PassiveSkillData skill) => passive = skill;

    public bool IsActive => active is not null;
    /// <summary>
    /// The fallback is taken only when active is null; a level of 0 still comes from the active
    /// skill.
    /// </summary>
    public int Level => active?.Level ?? passive!.Level;
    public bool IsMaxLevel => active?.IsMaxLevel() ?? passive!.IsMaxLevel();
    /// <summary>
    /// The two kinds keep their name key in different columns: desc for active skills, name_key for
    /// passive ones.
    /// </summary>
    public string Name => ("Skill_Name_" + (active is null ? passive!.SpecSkill!.name_key : active.SpecSkill!.desc)).Localize();

    public Picture Icon => ResourceManager.GetBundle(eSpriteBundle.WEAPON_SKILL_NORMAL_ICON)
        .GetSprite(active is null ? passive!.SpecSkill!.icon! : active.SpecSkill!.icon!);

    /// <summary>The cool-down of an active skill.</summary>
    public double CoolSeconds => active!.SpecSkill!.cooltime * .001;

    /// <summary>How a costume's skill comes into play.</summary>
    public string Usage => active is null
        ? "CostumeView_Skill_Passive_Label".Localize()
        : "CostumeView_Skill_Active_Label".Localize(CoolSeconds.ToString("0.#"));

    /// <summary>A costume may have a skill of each kind. The active one comes first.</summary>
    public static List<ShownSkill> Of(ItemDataCostume costume)
    {
        // Stays empty for a costume without skills.
        var skills = new List<ShownSkill>();
        if (costume.Skill is { } active) skills.Add(new(active));
        if (costume.PassiveSkill is { } passive) skills.Add(new(passive));
        return skills;
    }

    public void Describe(Label label)
    {
        if (active is null) label.Text = passive!.SpecSkill!.effect_key.Describe(passive.GetSkillValue());
        else HeroEffectSystem.GetSKillDesc(active, active.SpecSkill!, label);
    }

    /// <summary>A copy at another level.</summary>
    public ShownSkill At(int level)
    {
        if (active is null)
        {
            // The level is forced on a new object, so the wrapped skill keeps its own.
            var copy = new PassiveSkillData(passive!.Id);
            copy.SetLevelForce(level);
            return new(copy);
        }
        else
        {
            var copy = new SkillData(active.Id, active.WeaponType);
            copy.SetLevelForce(level);
            return new(copy);
        }
    }

    public void OpenDetail()
    {
        // Without a popup there is nothing to fill, and the call ends quietly.
        if (PopupManager.Show<PopupSkillDetail>() is not { } popup) return;

        if (active is null) popup.Init(passive!);
        else popup.Init(active);
    }
}
