/*
 * Holds the skills to tables of when their areas appear, whom they reach and which bonuses raise
 * their damage. Timing tests go through Watch, which listens to each link of a chain while the
 * skill is played and returns the areas and hits for comparison with the rows that Read expands.
 * Damage tests go through Blows, which strikes a target once as an enemy and once as a boss and
 * reads the health it loses. They compare ratios of blows before and after a change, so the
 * absolute damage does not matter. The bonuses stay granted within a test, which makes the order
 * of granting and measuring important.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Skills;

/// <summary>The timing, hit count, targets and damage of each skill.</summary>
public sealed partial class SkillTableTests : SkillTest
{
    /// <summary>
    /// Attribute arguments must be constants; this one gives the last argument of a row a readable
    /// name.
    /// </summary>
    const bool Mastered = true;

    /// <summary>Two in front of the hero, one behind, one far away.</summary>
    static readonly (float, float)[] Field = [(2, 0), (3.2f, .6f), (-3.4f, 0), (-22, 4)];

    /// <summary>
    /// The order counts: the names of the bonuses that worked are joined in this order and compared
    /// with the text of the row, which has to list them the same way.
    /// </summary>
    static readonly eHeroEffect[] Bonuses =
    [
        eHeroEffect.RAPIER_POWER_RATE, eHeroEffect.HAMMER_POWER_RATE, eHeroEffect.GATLING_POWER_RATE, eHeroEffect.SPEAR_POWER_RATE,
        eHeroEffect.CROSSBOW_POWER_RATE, eHeroEffect.SHAN_POWER_RATE, eHeroEffect.WEAPON_SKILL_POWER_RATE_UP, eHeroEffect.SKILL_POWER_RATE_UP,
        eHeroEffect.GUARDIAN_ATK_POWER_RATE_UP,
    ];

    /// <param name="areas">
    /// "11@.2" is an area of the link whose name ends in 11, .2 s after the start; "x3" makes it three at once, "x3+.5" three half a second
    /// apart.
    /// </param>
    /// <param name="hits">How often each of the four dummies is reached; "?" where chance decides.</param>
    [Theory]
    [InlineData("RapierNormalAttack", "@.19", "1 1 0 0")]
    [InlineData("RapierNormalAttack2", "2@.13", "1 1 0 0")]
    [InlineData("RapierActive11", "11@0 12@1", "9 9 0 0")]
    [InlineData("RapierActive21", "21@0 22@.3 22@.7", "3 3 0 0")]
    [InlineData("RapierActive21", "21@0 22@.3 22@.7 22@1", "4 4 0 0", Mastered)]
    [InlineData("RapierActive31", "31@0 32@.25 32@.45", "2 2 0 0")]
    [InlineData("RapierActive31", "31@0 32@.25 32@.45 33@.65", "3 3 0 0", Mastered)]
    [InlineData("RapierSpecial11", "11@.2x12+.083 12@1.7", "? ? ? 0")]
    [InlineData("RapierSpecial21", "21@0x34+.3 22@1x9+1 23@10", "? ? ? 0")]
    [InlineData("HammerNormalAttack", "@.26", "1 1 0 0")]
    [InlineData("HammerActive12", "12@.17", "1 1 0 0")]
    [InlineData("HammerActive21", "21@.26 22@.41 23@.56", "3 3 3 0")]
    [InlineData("HammerActive21", "21@.26 22@.41 23@.56 24@.71", "4 4 4 0", Mastered)]
    [InlineData("HammerActive31", "31@.76x3", "2 2 1 0")]
    [InlineData("HammerActive31", "31@.76x3 32@1.26x3", "4 4 2 0", Mastered)]
    [InlineData("HammerSpecial21", "21@1.46", "1 1 1 0")]
    [InlineData("GatlingActive11", "11@0", "5 5 0 0")]
    [InlineData("GatlingActive21", "21@1.5x2", "20 20 0 0")]
    [InlineData("GatlingActive21", "21@1.5x2", "22 22 0 0", Mastered)]
    [InlineData("GatlingActive31", "31@0 32@1", "2 2 0 0")]
    [InlineData("GatlingActive31", "31@0 32@1", "10 10 0 0", Mastered)]
    [InlineData("GatlingSpecial11", "11@0x6+.5 11@0x6+.5", "? ? ? ?")]
    [InlineData("GatlingSpecial21", "21@0", "15 15 15 0")]
    [InlineData("SpearNormalAttack", "@.18 2@.64 3@1.16 4@2.01", "4 4 0 0")]
    [InlineData("SpearNormalAttack3", "3@.22 4@1.07", "2 2 0 0")]
    [InlineData("SpearActive11", "11@0 12@1.51", "9 9 0 0")]
    [InlineData("SpearActive11", "11@0 12@1.45", "9 9 0 0", Mastered)]
    [InlineData("SpearActive21", "21@.22x3+.2", "? ? ? ?")]
    [InlineData("SpearActive21", "21@.22x4+.2", "2 2 1 1", Mastered)]
    [InlineData("SpearActive31", "31@.1 31@.4 32@.65", "3 3 0 0")]
    [InlineData("SpearActive31", "31@.1 31@.4 32@.65 32@1.1", "4 4 0 0", Mastered)]
    [InlineData("SpearSpecial11", "11@.55x15+.2", "? ? ? 0")]
    [InlineData("CrossBowActive21", "21@.3x3+.2", "2 2 1 0")]
    [InlineData("CrossBowActive31", "31@0 32@.15", "7 7 0 0")]
    [InlineData("CrossBowSpecial21", "21@.4", "20 20 20 0")]
    [InlineData("ShanActive21", "21@.75x3+.2", "2 2 1 0")]
    [InlineData("ShanActive21", "21@.75x4+.2", "2 2 1 1", Mastered)]
    [InlineData("ShanActive31", "31@.18", "1 1 0 0")]
    [InlineData("ShanActive31", "31@.18 32@.18", "2 2 0 0", Mastered)]
    [InlineData("ShanSpecial11", "11@0x25+.2 11@0x25+.2 11@0x25+.2 11@0x25+.2 12@5x4", "? ? ? ?")]
    [InlineData("ShanSpecial21", "21@0", "10 10 10 0")]
    public void A_skill_lays_its_areas_in_time_and_reaches_who_is_in_them(string key, string areas, string hits, bool isMastered = false)
    {
        var (laid, reached) = Watch(key, isMastered, Field);

        // Tuples sort by link first and then by time, so links that overlap in time still line up.
        // "21@0 22@.3 22@.7" becomes (21, 0), (22, .3), (22, .7).
        var expected = Read(areas).Order().ToList();
        // Comparing the links first also settles that both lists are equally long. Zip below would
        // silently drop the surplus of the longer one.
        Assert.Equal(expected.Select(static area => area.Link), laid.Order().Select(static area => area.Link));
        // Each wait lasts whole frames, and a chain goes on in the frame after.
        foreach (var (due, area) in expected.Zip(laid.Order())) Assert.InRange(area.Time, due.Time - .02, due.Time + .07);
        // Each "?" turns into one or more digits and the anchors demand the whole text: "? ? ? 0"
        // accepts "7 3 12 0" but not a hit on the fourth dummy.
        Assert.Matches($"^{hits.Replace("?", @"\d+")}$", string.Join(' ', reached));
    }

    /// <summary>Projectiles have travel time, so only the counts are fixed. The dummies stand apart, each in line of sight.</summary>
    [Theory]
    [InlineData("GatlingNormalAttack", 3, "1 1 1 0")]
    [InlineData("GatlingNormalAttack2", 3, "1 1 1 0")]
    [InlineData("CrossBowNormalAttack1", 3, "1 1 1 0")]
    [InlineData("CrossBowActive12", 12, "6 6 0 0")]
    [InlineData("CrossBowActive12", 14, "8 6 0 0", Mastered)]
    [InlineData("ShanNormalAttack", 2, "1 1 0 0")]
    [InlineData("ShanNormalAttack2", 2, "1 1 0 0")]
    [InlineData("ShanActive11", 3, "3 0 0 0")]
    public void Every_shot_finds_its_target(string key, int areas, string hits, bool isMastered = false)
    {
        var (laid, reached) = Watch(key, isMastered, [(.4f, -4), (5, 3), (-6.5f, 0), (-22, 4)]);

        // In each row the hits add up to the areas, for instance 14 areas as 8 and 6 hits, so a
        // shot that is lost or strikes two dummies shows.
        Assert.Equal((areas, hits), (laid.Count, string.Join(' ', reached)));
    }

    /// <summary>
    /// The hero has 10 % more power for the family, 20 % more on enemies, 30 % on bosses, 40 % on critical hits of second skills, 50 % for
    /// third skills and 60 % for special ones. All hits are critical.
    /// </summary>
    /// <param name="factors">The bonus of each link, before the enemy and boss bonuses.</param>
    [Theory]
    [InlineData("RapierActive11", 1.1, 1.1)]
    [InlineData("RapierActive21", 1.54, 1.54)]
    [InlineData("RapierActive31", 1.65, 1.65, 1.65)]
    [InlineData("HammerActive12", 1.1)]
    [InlineData("HammerActive21", 1.54, 1.54, 1.54, 1.54)]
    [InlineData("HammerActive31", 1.1, 1.1)]
    [InlineData("GatlingActive11", 1.1)]
    [InlineData("GatlingActive21", 1.54)]
    [InlineData("GatlingActive31", 1.65, 1.65)]
    [InlineData("SpearActive11", 1.1, 1.1)]
    [InlineData("SpearActive21", 1.54)]
    [InlineData("SpearActive31", 1.65, 1.65)]
    [InlineData("CrossBowActive12", 1.1, 1.1)]
    [InlineData("CrossBowActive21", 1.54)]
    [InlineData("CrossBowActive31", 1.65, 1.65)]
    [InlineData("ShanActive11", 1.1, 1.1, 1.1)]
    [InlineData("ShanActive21", 1.54)]
    [InlineData("ShanActive31", 1.65, 1.1)]
    public void An_active_skill_takes_the_bonuses_of_its_family_and_its_tier(string key, params double[] factors) =>
        Assert.Equal(factors.Select(static factor => new Gain(Math.Round(factor * 1.2, 3), Math.Round(factor * 1.3, 3))), Gains(key));

    /// <summary>
    /// The rows are passed on whole, with their seconds, because special skills need longer than
    /// the three seconds that Gains plays by default.
    /// </summary>
    public static IEnumerable<object[]> AllButActives => Skills.Where(static row => !((string)row[0]).Contains("Active"));

    [Theory, MemberData(nameof(AllButActives))]
    public void Special_skills_have_one_bonus_and_normal_attacks_none(string key, float seconds)
    {
        // The bonuses of the family, of enemies and of bosses are granted here too. A plain 1.6 or
        // 1 therefore also proves that these skills ignore them.
        double factor = key.Contains("Special") ? 1.6 : 1;
        Assert.All(Gains(key, seconds), gain => Assert.Equal(new Gain(factor, factor), gain));
    }

    /// <param name="gainsFrom">Those of <see cref="Bonuses"/> that raise its blow. The guardian strikes beside a hero with a rapier.</param>
    [Theory]
    [InlineData("RapierNormalAttack", "RAPIER_POWER_RATE")]
    [InlineData("HammerNormalAttack", "HAMMER_POWER_RATE")]
    [InlineData("GatlingNormalAttack", "GATLING_POWER_RATE")]
    [InlineData("SpearNormalAttack", "SPEAR_POWER_RATE")]
    [InlineData("CrossBowNormalAttack1", "CROSSBOW_POWER_RATE")]
    [InlineData("ShanNormalAttack", "SHAN_POWER_RATE")]
    [InlineData("RapierActive11", "RAPIER_POWER_RATE WEAPON_SKILL_POWER_RATE_UP SKILL_POWER_RATE_UP")]
    [InlineData("RapierSpecial11", "RAPIER_POWER_RATE SKILL_POWER_RATE_UP")]
    [InlineData("Guardian", "RAPIER_POWER_RATE GUARDIAN_ATK_POWER_RATE_UP")]
    public void A_blow_gains_from_its_own_bonuses_and_no_others(string key, string gainsFrom)
    {
        // The guardian's skill has no key in the sandbox and is reached by summoning him.
        var skill = key == "Guardian" ? Summon() : SkillSandbox.Arm(key);
        var dummy = PlaceTarget();
        double before = Blows(skill, dummy).OnEnemy;
        List<string> raised = [];
        foreach (var bonus in Bonuses)
        {
            SkillSandbox.Grant(bonus, 5000);
            double after = Blows(skill, dummy).OnEnemy;
            // 5000 stands for 50 %, so a bonus that applies multiplies the blow by 1.5. One that
            // was merely added to an earlier bonus would give 2 / 1.5 = 1.333 and not be listed.
            if (Math.Round(after / before, 3) == 1.5) raised.Add(bonus.ToString());
            // Granted bonuses stay, so each step is measured against the one before. Against the
            // first blow, the second bonus to work would show as 2.25.
            before = after;
        }
        Assert.Equal(gainsFrom, string.Join(' ', raised));
    }

    [Fact]
    public void A_blow_grows_with_the_level_of_its_skill()
    {
        var skill = SkillSandbox.Arm("RapierActive11");
        var dummy = PlaceTarget();
        double before = Blows(skill, dummy).OnEnemy;
        // The level is changed on the player's data after the skill was armed and struck, so the
        // next blow has to read the new level.
        Player.Skill.GetSkillData(skill.Spec.id)!.SetLevelForce(4);
        Assert.Equal(1.09, Blows(skill, dummy).OnEnemy / before, 3);
    }

    /// <summary>
    /// Both sides are sorted and compared in full: a skill without a row, a row without a skill and
    /// a row listed twice all fail.
    /// </summary>
    [Fact]
    public void The_tables_know_every_skill_that_weapons_and_costumes_bring() => Assert.Equal(
        SkillSandbox.Families.SelectMany(SkillSandbox.SkillsOf).Order(), Skills.Select(static row => (string)row[0]).Order());

    /// <summary>
    /// Expands each series into single areas. "11@0x3+.5 12@2" gives link 11 at 0, .5 and 1 and
    /// link 12 at 2. Without "x" there is one area, and without "+" all areas of a series share one
    /// time.
    /// </summary>
    static IEnumerable<(string Link, double Time)> Read(string areas) => Series().Matches(areas).SelectMany(static series =>
        Enumerable.Range(0, (int)Number(series, 3, 1)).Select(i => (series.Groups[1].Value, Number(series, 2, 0) + i * Number(series, 4, 0))));

    /// <summary>
    /// Returns the usual value where the part is missing. The invariant culture keeps ".19"
    /// readable on machines that write decimals with a comma.
    /// </summary>
    static double Number(Match series, int part, double usual) =>
        series.Groups[part].Success ? double.Parse(series.Groups[part].Value, CultureInfo.InvariantCulture) : usual;

    /// <summary>
    /// The groups are the digits of the link, the start, the number and the gap. The first may be
    /// empty, as in "@.19", for a link whose name has no digits.
    /// </summary>
    [GeneratedRegex(@"(\d*)@([\d.]+)(?:x(\d+))?(?:\+([\d.]+))?")]
    private static partial Regex Series();

    /// <summary>
    /// The second column of the skill's row. Single throws if the key is missing or stands there
    /// twice.
    /// </summary>
    static float SpanOf(string key) => (float)Skills.Single(row => (string)row[0] == key)[1];

    (List<(string Link, double Time)> Laid, int[] Reached) Watch(string key, bool isMastered, (float, float)[] places)
    {
        // Masteries come before arming and playing because they change the chain: RapierActive31
        // gains a link 33 and SpearActive11 goes on sooner.
        if (isMastered) SkillSandbox.GrantMasteries();
        var skill = SkillSandbox.Arm(key);
        var dummies = PlaceDummies(places);
        Time.Scale = 1;
        Play(1);
        // Taken after the second of waiting, so that the times of the areas count from the cast.
        double start = Time.Total;
        List<(string, double)> laid = [];
        int[] reached = new int[dummies.Count];
        foreach (var link in ChainOf(skill))
        {
            // The link is named by the digits of its prefab key: one that ends in Active21 becomes
            // "21", and one without digits becomes the bare "@" of the tables.
            link.OnAreaLaid.Add(area => laid.Add((string.Concat(area.Skill.Spec.prefab_key!.Where(char.IsDigit)), Time.Total - start)));
            // The links share one array, so a dummy's number is the sum over the whole chain.
            link.OnAttacked.Add(dummy => reached[dummies.IndexOf(dummy)]++);
        }
        // The extra second lets areas that come too late, or are too many, show up in the lists.
        Play(key, SpanOf(key) + 1);
        return (laid, reached);
    }

    /// <summary>How much harder a link hits once it has been played with the bonuses.</summary>
    sealed record Gain(double OnEnemy, double OnBoss);

    /// <summary>
    /// Measures each link, grants the bonuses, plays the skill and measures again. The playing
    /// belongs in between, so that the ratio includes what a link takes up only when it is played.
    /// </summary>
    List<Gain> Gains(string key, float seconds = 3)
    {
        var skill = SkillSandbox.Arm(key);
        var dummy = PlaceTarget();
        var before = ChainOf(skill).Select(link => Blows(link, dummy)).ToList();
        // "RapierActive21" gives RAPIER and so the prefix "SKILL_RAPIER_". A key that begins with
        // no known family throws.
        string family = SkillSandbox.Families.First(key.StartsWith).ToUpperInvariant();
        string prefix = $"SKILL_{family}_";
        foreach (string name in Enum.GetNames<eHeroEffect>().Where(name => name.StartsWith(prefix, StringComparison.Ordinal)))
            SkillSandbox.Grant(Enum.Parse<eHeroEffect>(name), BonusOf(name[prefix.Length..]));
        // Granted for active skills and normal attacks as well, whose expected factors leave it
        // out.
        SkillSandbox.Grant(eHeroEffect.SPECIAL_SKILL_ATK_RATE_UP, 6000);
        Play(key, seconds);
        // The chain is walked in the same order both times, so Zip pairs each link with its own
        // earlier blow.
        return [.. ChainOf(skill).Select(link => Blows(link, dummy))
            .Zip(before, static (now, then) => new Gain(Math.Round(now.OnEnemy / then.OnEnemy, 3), Math.Round(now.OnBoss / then.OnBoss, 3)))];
    }

    /// <summary>
    /// The values are parts of ten thousand. They multiply: a second skill gains 1.1 * 1.4 = 1.54,
    /// which makes 1.848 on enemies and 2.002 on bosses. Any other effect gets 1, which as a rate
    /// is a hundredth of a percent and vanishes when the ratios are rounded to three places.
    /// </summary>
    static double BonusOf(string effect) => effect switch
    {
        "ATK_POWER_RATE_UP" => 1000,
        "ENEMY_DAMAGE_UP" => 2000,
        "BOSS_DAMAGE_UP" => 3000,
        "2_CRITICAL_DAMAGE_RATE_UP" => 4000,
        _ => effect.StartsWith("3_ATK_RATE_UP", StringComparison.Ordinal) ? 5000 : 1,
    };

    /// <summary>Nothing moves it, and all hits on it are critical.</summary>
    static UnitBase PlaceTarget()
    {
        var dummy = PlaceDummies((2, 0))[0];
        dummy.isNoCC = true;
        // If some hits were critical and others not, two blows would differ by chance and their
        // ratio would say nothing about the bonuses.
        Hero.StatModule.AddModifier(eStat.critical_rate, new StatModifier(20000, eStatMode.FLAT, default, -1), "TEST");
        return dummy;
    }

    SkillBase Summon()
    {
        int phoenix = Player.Guardian.Guardians[0].Id;
        // The guardian is unlocked and then equipped; his skill is read from the hero's module
        // only after that.
        Player.Guardian.UnlockGuardian(phoenix);
        Player.Guardian.EquipGuardian(phoenix);
        return Hero.Module<HeroGuardianModule>()!.GuardianSkill!;
    }

    static (double OnEnemy, double OnBoss) Blows(SkillBase link, UnitBase dummy)
    {
        // The boss comes first so that the target is left as an ordinary enemy for whatever is
        // played next.
        double boss = Blow(eUnitType.BOSS);
        return (Blow(eUnitType.ENEMY), boss);

        double Blow(eUnitType type)
        {
            dummy.UnitType = type;
            double hp = dummy.StatModule.Parameter.Hp;
            link.MakeAttackArea(dummy.Position);
            // Cleared at once, so the difference in health holds only what the area struck as it
            // was made and no later hit reaches the next measurement.
            link.Clear();
            return hp - dummy.StatModule.Parameter.Hp;
        }
    }
}
