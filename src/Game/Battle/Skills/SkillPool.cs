namespace Thornvale.Game.Battle.Skills;

/// <summary>Spawns and returns the pooled skill objects of weapons, costumes, pets, guardians, enemies and chains.</summary>
public static class SkillPool
{
    const string Prefix = "Skill_";

    static Pool Pool => Pools.Of(ePoolType.SKILL.ToEnumString());

    /// <summary>Spawns a skill as a child of its holder. The caller must call <see cref="SkillBase.Init"/>.</summary>
    public static SkillBase Take(SpecSkill spec, SceneObject holder) => Pool.Spawn<SkillBase>(Prefix + spec.prefab_key, holder);

    /// <summary>Clears and returns a skill and its chain, starting with the last link.</summary>
    public static void Return(SkillBase? skill, bool stopsCoolTimes = true)
    {
        if (skill == null || !Pool.IsWorking(skill.Object)) return;
        for (int i = skill.Object.Children.Count - 1; i >= 0; i--)
            if (skill.Object.Children[i].Get<SkillBase>() is { } chained) Return(chained, stopsCoolTimes);
        skill.Clear();
        if (stopsCoolTimes) skill.Parameter?.StopCoolTimes();
        Pool.Return(skill.Object);
    }

    /// <summary>Returns all skills that are direct children of the holder.</summary>
    public static void ReturnAll(SceneObject holder)
    {
        for (int i = holder.Children.Count - 1; i >= 0; i--)
            if (i < holder.Children.Count && holder.Children[i].Get<SkillBase>() is { } skill) Return(skill);
    }
}
