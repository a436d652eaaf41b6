using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// Makes skill objects by the names of the game data: "Skill_RapierActive11" is the class <c>SkillRapierActive11</c>, "Skill_EnemyShotToad"
/// a plain shot of the toad's projectile. A skill that nobody has written strikes plainly.
/// </summary>
public static class SkillTemplates
{
    const string Shot = "EnemyShot", Nothing = "Skill_";

    static readonly Dictionary<string, ePoolFXType> Shots = new()
    {
        ["Hedgehog"] = ePoolFXType.FX_Hedgehog_Projectile_1,
        ["SeaOtter"] = ePoolFXType.FX_Seaotter_Projectile_1,
        ["Porcupine"] = ePoolFXType.FX_Hedgehog_Projectile_1_Desert,
        ["SnowMonkey"] = ePoolFXType.FX_Racoon_Projectile_1_Snow,
        ["Toad"] = ePoolFXType.FX_Racoon_Projectile_1,
        ["Salamander"] = ePoolFXType.FX_Shrew_Projectile_1_Magma,
    };

    /// <summary>Whatever a weapon does, its hits show in its colour.</summary>
    static readonly (string Family, ePoolFXType Spark)[] Sparks =
    [
        ("Rapier", ePoolFXType.FX_Hit_Rapier), ("Hammer", ePoolFXType.FX_Hit_Hammer), ("Gatling", ePoolFXType.FX_Hit_Gatling),
        ("Spear", ePoolFXType.FX_Hit_Spear), ("CrossBow", ePoolFXType.FX_Hit_CrossBow), ("Shan", ePoolFXType.FX_Hit_Shan),
    ];

    static readonly Dictionary<string, Type> Classes = typeof(SkillBase).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(SkillBase)) && !type.IsAbstract)
        .ToDictionary(static type => Plain(type.Name), StringComparer.OrdinalIgnoreCase);

    /// <param name="name">With the pool's prefix.</param>
    public static SceneObject Make(string name)
    {
        var made = new SceneObject(name);
        string key = name[Nothing.Length..];
        if (key.StartsWith(Shot, StringComparison.Ordinal))
            made.Add<SkillEnemyProjectile>().fxType = Shots.GetValueOrDefault(key[Shot.Length..], ePoolFXType.FX_Enemy_Projectile);
        else if (Classes.TryGetValue(key, out var type)) GiveSpark((SkillBase)made.Add(type), key);
        else
        {
            Log.Info($"The skill {key} has no class of its own and strikes plainly.");
            made.Add<SkillEnemyAttack>().animKey = key.Contains("Active") || key.Contains("Special")
                ? nameof(eAnimKey.Skill_1) : nameof(eAnimKey.Attack_1);
        }
        return made;
    }

    static void GiveSpark(SkillBase skill, string key)
    {
        foreach (var (family, spark) in Sparks)
            if (key.StartsWith(family, StringComparison.Ordinal)) skill.hitFxMain = spark;
    }

    /// <summary>Some classes spell the word in their own way.</summary>
    static string Plain(string name) => name.StartsWith("Skill", StringComparison.OrdinalIgnoreCase) ? name[5..] : name["Skil".Length..];
}
