namespace Thornvale.Balance.Tables;

/// <summary>
/// The monsters of each wave. The main stages share one spawn group for each region, look and position within five stages; every other
/// content has its own.
/// </summary>
public static class SpawnTables
{
    const int Near = 1, Far = 2, Quick = 3, Looks = 3, Ambushes = 3;

    // Patterns of the main stages: 1 to 4 are the stages before a boss, then comes one for each of the six bosses
    const int FirstBoss = 5, LastBoss = FirstBoss + Regions;

    // Monsters that belong to no region
    const int GoldSloth = 3001, Pan = 3011, Crystal = 3021, Scarecrow = 3031, DreamBeast = 3041, GuildBeast = 3051, RaidDragon = 3061,
        DarkMage = 3071, PrologueCaptain = 3072;

    /// <summary>
    /// The order in which the six bosses take turns, as regions counted on from the one they fight in. The last of them ends the region. With
    /// this order at least three others come before a boss returns, also across the border of two regions.
    /// </summary>
    static readonly int[] BossTurns = [0, 3, 1, 4, 2, 5];

    /// <summary>A region and the look that its monsters wear in this lap; after the third lap they keep the strongest.</summary>
    readonly record struct Cast(int Region, int Look)
    {
        public static Cast At(int stage) => new(1 + Curves.Region(stage) % Regions, Math.Min(Looks, 1 + Curves.Region(stage) / Regions));

        public int Monster(int kind) => 1000 + 100 * Region + 10 * Look + kind;
        public int Boss(bool last = false) => 2000 + 100 * Region + 10 * Look + (last ? 2 : 1);
        public int Group(int pattern) => 100 * (10 * Region + Look) + pattern;
    }

    public static int MainGroup(int stage) => Cast.At(stage).Group(stage % BossEvery > 0 ? stage % BossEvery : BossPattern(stage));

    /// <summary>Turns are counted back from the region's end, because the regions of later laps hold more than six bosses.</summary>
    static int BossPattern(int stage)
    {
        int later = 0;
        while (Curves.Region(stage + BossEvery * (later + 1)) == Curves.Region(stage)) later++;
        return later == 0 ? LastBoss : FirstBoss + Regions - 1 - later % Regions;
    }

    // Groups of the other contents; the level's region and look, or its number, is added
    public static int GoldGroup => 20001;
    public static int GemGroup(int stage) => 21000 + Cast.At(stage).Group(0) / 100;
    public static int SkillGroup(int stage) => 22000 + Cast.At(stage).Group(0) / 100;
    public static int CardGroup(int stage) => 23000 + Cast.At(stage).Group(0) / 100;
    public static int NecklaceGroup(int stage) => 24000 + Cast.At(stage).Group(0) / 100;
    public static int TowerGroup(int stage, bool boss) => (boss ? 26000 : 25000) + Cast.At(stage).Group(0) / 100;
    public static int OrbGroup => 27001;
    public static int AttributeGroup(int attribute) => 27010 + attribute;
    public static int LeagueGroup => 27021;
    public static int GuildGroup(int boss) => 27030 + boss;
    public static int RaidGroup => 27041;
    public static int StoryGroup(int order) => 27050 + order;
    public static int DreamGroup(int world, int pattern) => 28000 + 10 * world + pattern;

    public static IEnumerable<SpecSpawn> Spawns()
    {
        int id = 0;
        foreach (var (group, wave, monster, count, boss) in Everyone())
            yield return new()
            {
                id = ++id, group_id = group, wave_step = wave, monster_id = monster, monster_count = count,
                is_boss = boss ? 1 : 0
            };
    }

    static IEnumerable<(int Group, int Wave, int Monster, int Count, bool Boss)> Everyone()
    {
        foreach (int region in Enumerable.Range(1, Regions))
            foreach (int look in Enumerable.Range(1, Looks))
            {
                var cast = new Cast(region, look);
                foreach (var row in MainStages(cast)) yield return row;
                foreach (var row in Dungeons(cast)) yield return row;
            }

        yield return (GoldGroup, 1, GoldSloth, 30, false);
        yield return (OrbGroup, 1, Pan, 1, true);
        yield return (LeagueGroup, 1, Scarecrow, 1, true);
        yield return (RaidGroup, 1, RaidDragon, 1, true);
        foreach (int attribute in Enumerable.Range(1, 3))
        {
            yield return (AttributeGroup(attribute), 1, Crystal + attribute - 1, 1, true);
            yield return (GuildGroup(attribute), 1, GuildBeast + attribute - 1, 1, true);
        }
        foreach (var row in Story()) yield return row;
        foreach (var row in Dreams()) yield return row;
    }

    static IEnumerable<(int, int, int, int, bool)> MainStages(Cast cast)
    {
        (int Waves, (int Near, int Far, int Quick) Mix)[] stages = [(2, (8, 0, 0)), (1, (6, 0, 4)), (1, (5, 5, 0)), (2, (3, 3, 2))];
        for (int pattern = 1; pattern < FirstBoss; pattern++)
            for (int wave = 1; wave <= stages[pattern - 1].Waves; wave++)
                foreach (var row in Mixed(cast, cast.Group(pattern), wave, stages[pattern - 1].Mix))
                    yield return row;

        for (int pattern = FirstBoss; pattern <= LastBoss; pattern++)
        {
            foreach (var row in Mixed(cast, cast.Group(pattern), 1, (4, 2, 2))) yield return row;
            bool last = pattern == LastBoss;
            int turn = BossTurns[last ? ^1 : pattern - FirstBoss];
            yield return (cast.Group(pattern), 2, (cast with { Region = 1 + (cast.Region - 1 + turn) % Regions }).Boss(last), 1, true);
        }
    }

    static IEnumerable<(int, int, int, int, bool)> Mixed(Cast cast, int group, int wave, (int Near, int Far, int Quick) mix)
    {
        if (mix.Near > 0) yield return (group, wave, cast.Monster(Near), mix.Near, false);
        if (mix.Far > 0) yield return (group, wave, cast.Monster(Far), mix.Far, false);
        if (mix.Quick > 0) yield return (group, wave, cast.Monster(Quick), mix.Quick, false);
    }

    static IEnumerable<(int, int, int, int, bool)> Dungeons(Cast cast)
    {
        int place = cast.Group(0) / 100;
        for (int wave = 1; wave <= Ambushes; wave++)                       // the gem dungeon
            foreach (var row in Mixed(cast, 21000 + place, wave, (4, 0, 1 + wave))) yield return row;

        foreach (var row in Mixed(cast, 22000 + place, 1, (2, 1, 0))) yield return row;

        for (int wave = 1; wave <= 10; wave++)                             // the card dungeon: every second wave has a champion
            if (wave % 2 == 0) yield return (23000 + place, wave,
                new Cast(1 + (cast.Region + wave / 2 - 1) % Regions, cast.Look).Boss(), 1, true);
            else foreach (var row in Mixed(cast, 23000 + place, wave, (4, 2, 2))) yield return row;

        foreach (var row in Mixed(cast, 24000 + place, 1, (6, 0, 4))) yield return row;
        foreach (var row in Mixed(cast, 24000 + place, 2, (4, 4, 4))) yield return row;
        yield return (24000 + place, 3, new Cast(5, cast.Look).Boss(), 1, true);   // the pirate in the hold is always the gator

        foreach (var row in Mixed(cast, 25000 + place, 1, (6, 3, 3))) yield return row;
        yield return (26000 + place, 1, cast.Boss(), 1, true);
    }

    /// <summary>Story battles: the waves and their sizes are part of the scripts.</summary>
    static IEnumerable<(int, int, int, int, bool)> Story()
    {
        Cast forest = new(1, 1), coast = new(2, 1), desert = new(3, 1), snow = new(4, 1), swamp = new(5, 1);
        int prologue = StoryGroup(0);
        yield return (prologue, 1, forest.Monster(Near), 12, false);
        yield return (prologue, 2, forest.Monster(Quick), 24, false);
        yield return (prologue, 3, DarkMage, 1, true);
        yield return (prologue, 4, swamp.Monster(Near), 6, false);
        yield return (prologue, 5, PrologueCaptain, 1, true);
        yield return (StoryGroup(1), 1, forest.Monster(Near), 6, false);
        yield return (StoryGroup(1), 2, forest.Monster(Quick), 6, false);
        yield return (StoryGroup(1), 3, forest.Boss(), 1, true);
        yield return (StoryGroup(2), 1, coast.Monster(Near), 6, false);
        yield return (StoryGroup(3), 1, desert.Monster(Quick), 6, false);
        yield return (StoryGroup(4), 1, snow.Monster(Near), 6, false);
        yield return (StoryGroup(5), 1, snow.Monster(Quick), 6, false);
        yield return (StoryGroup(5), 2, snow.Boss(), 1, true);
    }

    /// <summary>Dreams borrow the beasts of the volcano, the snow and the swamp; up to three dream beasts wait together.</summary>
    static IEnumerable<(int, int, int, int, bool)> Dreams()
    {
        for (int world = 1; world <= 3; world++)
        {
            var cast = new Cast(world == 1 ? 6 : world == 2 ? 4 : 5, 2);
            for (int pattern = 1; pattern <= 4; pattern++)
                for (int wave = 1; wave <= 2; wave++)
                    foreach (var row in Mixed(cast, DreamGroup(world, pattern), wave, pattern % 2 == 0 ? (4, 2, 2) : (5, 0, 3)))
                        yield return row;
            for (int bosses = 1; bosses <= 3; bosses++)
            {
                int group = DreamGroup(world, 4 + bosses);
                foreach (var row in Mixed(cast, group, 1, (4, 2, 2))) yield return row;
                yield return (group, 2, DreamBeast + world - 1, bosses, true);
            }
        }
    }
}
