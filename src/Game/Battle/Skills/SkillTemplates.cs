namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// Creates skill objects by their <c>prefab_key</c>: "RapierActive11" is the class <c>SkillRapierActive11</c>, and "EnemyShotToad" a plain
/// shot of the toad's projectile. A key without a class is logged as an error and gets a monster's strike, so that the fight can go on.
/// </summary>
public static class SkillTemplates
{
    const string Shot = "EnemyShot", Prefix = "Skill_";

    static readonly Dictionary<string, ePoolFXType> Shots = new()
    {
        ["Hedgehog"] = ePoolFXType.FX_Hedgehog_Projectile_1,
        ["SeaOtter"] = ePoolFXType.FX_Seaotter_Projectile_1,
        ["Porcupine"] = ePoolFXType.FX_Hedgehog_Projectile_1_Desert,
        ["SnowMonkey"] = ePoolFXType.FX_Racoon_Projectile_1_Snow,
        ["Toad"] = ePoolFXType.FX_Racoon_Projectile_1,
        ["Salamander"] = ePoolFXType.FX_Shrew_Projectile_1_Magma,
    };

    /// <summary>The hit effect of each weapon family, by key prefix.</summary>
    static readonly (string Family, ePoolFXType Spark)[] Sparks =
    [
        ("Rapier", ePoolFXType.FX_Hit_Rapier), ("Hammer", ePoolFXType.FX_Hit_Hammer), ("Gatling", ePoolFXType.FX_Hit_Gatling),
        ("Spear", ePoolFXType.FX_Hit_Spear), ("CrossBow", ePoolFXType.FX_Hit_CrossBow), ("Shan", ePoolFXType.FX_Hit_Shan),
    ];

    static readonly Dictionary<string, Type> Classes = ClassFinder.DerivedFrom(typeof(SkillBase)).Where(static type => !type.IsAbstract)
        .ToDictionary(static type => Plain(type.Name), StringComparer.OrdinalIgnoreCase);

    /// <param name="name">With the pool's prefix.</param>
    public static SceneObject Make(string name)
    {
        var made = new SceneObject(name);
        string key = name[Prefix.Length..];
        if (Classes.TryGetValue(key, out var type)) GiveSpark((SkillBase)made.Add(type), key);
        else if (key.StartsWith(Shot, StringComparison.Ordinal) && Shots.TryGetValue(key[Shot.Length..], out var shot))
            made.Add<SkillEnemyProjectile>().fxType = shot;
        else
        {
            Log.Error($"The skill {key} has no class.");
            made.Add<SkillEnemyAttack>();
        }
        return made;
    }

    static void GiveSpark(SkillBase skill, string key)
    {
        foreach (var (family, spark) in Sparks)
            if (key.StartsWith(family, StringComparison.Ordinal)) skill.hitFxMain = spark;
    }

    /// <summary>A class name without its prefix, which some classes misspell and the guardians lack.</summary>
    static string Plain(string name) =>
        name.StartsWith("Skill", StringComparison.OrdinalIgnoreCase) ? name["Skill".Length..]
        : name.StartsWith("Skil", StringComparison.Ordinal) ? name["Skil".Length..]
        : name;
}
