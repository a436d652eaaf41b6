namespace Thornvale.Balance;

/// <summary>
/// All growth curves. Change a number, run the tool with "play", then without arguments. Rates are ten-thousandths. s is a stage, l and n a
/// level, j a band of 100 levels from 0, r a rarity from 1 (C) to 6 (SSS), k a grade from 0 (four steps a rarity), m a draw level, d a
/// dungeon level, f a tower floor.
/// </summary>
public static class Curves
{
    public const int Stages = 3600;
    public const int StagesPerChapter = 10;
    public const int BossEvery = 5;
    public const int Regions = 6;

    /// <summary>Regions passed before this one: the remainder by six names the region, the quotient the lap.</summary>
    public static int Region(int s) => s < 181 ? (s - 1) / 30 : s < 601 ? 6 + (s - 181) / 70 : 12 + (s - 601) / 100;

    // Enemies: sums of the percentages by which they grow from stage to stage
    public const int EnemyHp = 3000;
    public const int EnemyAttack = 10;
    public static double HpSum(double s) => 78 * Math.Sqrt(s) - HeadStart(s) + Swell(s);

    /// <summary>Flattens twice, because health has fewer sources than damage: a boss that can be beaten in time must be survivable.</summary>
    public static double AtkSum(double s) => 41 * Math.Sqrt(s) - HeadStart(s) / 2 - 8 * RootBeyond(s, 120) - 11 * RootBeyond(s, 700);

    /// <summary>Enemies lag behind their curve in the first hour, so that it has few walls, and catch up between stages 100 and 200.</summary>
    static double HeadStart(double s) => 45 * Math.Min(1, Math.Sqrt(s) / 5) * Math.Clamp((200 - s) / 100, 0, 1);

    /// <summary>
    /// From the first day to the second month enemies are ahead of their curve: that is when new systems open and let the hero grow fastest.
    /// </summary>
    static double Swell(double s) => 60 * Math.Clamp((s - 115) / 50, 0, 1) * Math.Clamp((1800 - s) / 1000, 0, 1);

    // What a kill brings; the game doubles both
    public static double Gold(double s) => 6 * Cube(1 + s / 50);
    public static double Xp(double s) => 2 + s / 4;
    public static int Ore(int s) => 1 + s / 200;

    // The hero. The power figure adds health and damage, so attack is kept at the size of health or above: otherwise
    // the figure would ignore what decides the fights.
    public const int HeroAttack = 1000, HeroHp = 1000;
    public static double LevelXp(int n) => 30 * Math.Pow(n, 2.8);
    public static double AtkPrice(double n) => 10 * Math.Pow(1 + n / 200, 8);
    public static int AtkGain(int j) => 100 * (1 + j);
    public static int HpGain(int j) => 40 * (1 + j);
    public static int RegenGain(int j) => 1 + j;
    public static double CritPrice(double n) => 300 * Math.Pow(1 + n / 50, 4);
    public static double FinalPrice(double n) => 2e5 * Math.Pow(1 + n / 50, 5);
    public static double DoublePrice(double n) => 1e8 * Math.Pow(1 + n / 50, 5);

    // Equipment
    public static double Gear(int k) => 1000 * Math.Pow(1.3, k);
    public static double Jewel(int k) => 400 * Math.Pow(1.22, k);
    public static int Copies(int l) => (l + 1) / 2;
    public static double Smelt(int r) => Gear(4 * r - 4) / 50;
    public static int SmeltCost(int r, int l) => r * (200 + 100 * l);

    // Draws
    public static double Odds(int r, int m) => Math.Pow(.10 + .03 * m, r - 1);

    /// <summary>The draw level from which the equipment banner offers a rarity. It decides the day of the first A, S, SS and SSS weapon.</summary>
    public static int FirstDrawLevel(int r) => new[] { 1, 1, 4, 6, 7, 8 }[r - 1];

    /// <summary>The draws that lead from level m to the next.</summary>
    public static int Summons(int m) => new[] { 100, 150, 250, 900, 1200, 4000, 7500, 12000, 20000 }[m - 1];

    // Companions and collections
    public static int Pet(int r) => 250 * r * r;
    public static int PetCopies(int l) => (l + 3) / 4;
    public static double Worn(int g, int l) => new[] { 1500, 3000, 5000 }[g - 4] * (1 + l / 10.0);
    public static double Held(int g, int l) => new[] { 50, 120, 300 }[g - 4] * (1 + l / 10.0);
    public static int Stones(int l) => 20 + 10 * l;
    public static int Scrolls(int l) => 4 + 2 * l;
    public static int Fragments(int l) => 20 + 10 * l;
    public static int Prestige(int l) => 30 + 20 * l;
    public static int OrbCost(int t, int l) => t * (10 + 5 * l);
    public static int OrbLevels(int t) => 10 * t;
    public static int OrbGate(int t) => 150 * t * (t + 1);
    public static int Clover(int n) => 1000 + 100 * n;
    public static int GradeXp(int n) => 60 * n;
    public static int Fame(int l) => 60 + 8 * l;
    public static int Temple(int l) => 20 + 20 * l;

    // Dungeons: level d fights like main stage 30 d, tower floor f like stage 15 f
    public const int StagesPerDungeonLevel = 30;
    public const int StagesPerFloor = 15;
    public static int Dungeon(int s) => 1 + s / StagesPerDungeonLevel;
    public static double GoldRun(int d) => 150 * Math.Min(d * d, 80) * Gold(30 * d);
    public static int GemRun(int d) => 100 + 5 * d;
    public static int ScrollRun(int d) => 30 + 4 * d;
    public static int StoneRun(int d) => 20 + 6 * d;
    public static int FragmentRun(int d) => 20 + 4 * d;
    public static int CardRun(int d) => 50 + 5 * d;
    public static int Floor(int f) => 20 + 2 * f;

    /// <summary>The main stage from which the boss raid is fought at a difficulty; the player has no choice.</summary>
    public static int RaidGate(int difficulty) => 140 * difficulty + 200;

    /// <summary>The main stage whose enemies the raid's dragon is measured by: they have about an eighth of the health of those at the gate.</summary>
    public static int RaidStage(int difficulty) => (int)Math.Pow(Math.Sqrt(RaidGate(difficulty)) - 2.7, 2);

    static double RootBeyond(double s, double start) => Math.Max(0, Math.Sqrt(s) - Math.Sqrt(start));

    static double Cube(double x) => x * x * x;
}
