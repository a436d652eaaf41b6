namespace Thornvale.Game.Battle.Skills;

/// <summary>Lends skill objects to those who hold them: weapons, costumes, pets, guardians, enemies, and skills that chain into others.</summary>
public static class SkillPool
{
    const string Prefix = "Skill_";

    static Pool Pool => Pools.Of(ePoolType.SKILL.ToEnumString());

    /// <summary>Below its holder. It begins with <see cref="SkillBase.Init"/>.</summary>
    public static SkillBase Take(SpecSkill spec, SceneObject holder) => Pool.Spawn<SkillBase>(Prefix + spec.prefab_key, holder);

    /// <summary>Chained skills go first, from the last link.</summary>
    public static void Return(SkillBase? skill, bool stopsCoolTimes = true)
    {
        if (skill == null || !Pool.IsWorking(skill.Object)) return;
        for (int i = skill.Object.Children.Count - 1; i >= 0; i--)
            if (skill.Object.Children[i].Get<SkillBase>() is { } chained) Return(chained, stopsCoolTimes);
        skill.Clear();
        if (stopsCoolTimes) skill.Parameter?.StopCoolTimes();
        Pool.Return(skill.Object);
    }

    /// <summary>All skills right below a holder.</summary>
    public static void ReturnAll(SceneObject holder)
    {
        for (int i = holder.Children.Count - 1; i >= 0; i--)
            if (i < holder.Children.Count && holder.Children[i].Get<SkillBase>() is { } skill) Return(skill);
    }
}
