namespace Thornvale.Robot;

/// <summary>Makes the save of a player who is months ahead, for all that opens later than the first month gets.</summary>
public static class Veteran
{
    /// <summary>The current stage. The best stage lies beyond the last unlock, which this hero is too weak for.</summary>
    public const int Stage = 2200;

    const int BestStage = 3241, Level = 270, Training = 995, AttackTraining = 4990, Draws = 8000, Copies = 100;

    /// <summary>What a first month does not always get to. The veteran has the means for all of it.</summary>
    public static readonly string[] LateErrands =
        ["decompose cards", "merge pets", "orb dungeon", "league shop", "raid shop", "summon rings", "summer exchange"];

    /// <inheritdoc cref="LateErrands"/>
    public static readonly eTutorialType[] LateTutorials = [eTutorialType.FOX_ORB_EVOLVE_1, eTutorialType.FOX_ORB_EVOLVE_2, eTutorialType.FIRST_NORMAL_DEATH];

    static readonly (eCurrencyType Currency, long Amount)[] Savings =
    [
        (eCurrencyType.GOLD, 100_000_000_000_000), (eCurrencyType.SMELT_STONE, 5_000_000), (eCurrencyType.CARD_STONE, 1000), (eCurrencyType.FREE_COIN, 500),
        (eCurrencyType.FOX_ORB_STONE, 20_000), (eCurrencyType.GUILD_COIN, 500), (eCurrencyType.MARTIALARTS_COIN, 500), (eCurrencyType.RAID_COIN, 3000),
        (eCurrencyType.EVENT_CURRENCY_1, 1000),
    ];

    public static void Create(Machine machine)
    {
        using var game = new GameRun(machine);
        game.Enter();
        var (forward, data) = (new FastForward(machine, game), PDManager.Data);

        foreach (var item in SpecCall.GetAllItem())
            if (item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET or eItemMainType.COSTUME)
                forward.Give(item.id, Copies);
        forward.Give(data.Pet.All.First().Id, 10 * Copies);
        foreach (var (currency, amount) in Savings) forward.Give((int)currency, amount);
        foreach (var training in data.Train.Trains)
            training.Level = training.MaxLevel > AttackTraining ? AttackTraining : Training;
        foreach (var orb in data.FoxOrb.All.Where(static orb => orb is { Unlocked: true, IsEvolveOrb: false })) orb.Level = orb.Spec.max_level;
        foreach (var skill in data.Skill.Skills) skill.SetLevelForce(skill.GetMaxLevel() - 1);
        data.Summon.Find(eSummonType.EQUIPMENT)!.AccSummonCount = Draws;
        data.Dispatch.AddGiftPoint(SpecCall.Option(eOption.DISPATCH_GIFT_POINT_MAX));

        FastForward.GoToLevel(Level);
        FastForward.GoToMission(SpecCall.GetGuideMissionAll(eGameTheme.NORMAL).Max(static row => row.level));
        FastForward.GoToStage(BestStage);
        data.Stage.CurStage = Stage;
        // So that there is something to sweep.
        data.Dungeon.ClearDungeon(eDungeonType.GOLD, 1);
        game.Play(2);
        new Shopper(game).CloseAll();
        new Shopper(game).Buy(eProductID.qvex_pack_dungeon_master);
        foreach (var tutorial in LateTutorials) data.Tutorial.CompletedIds.Remove((int)tutorial);
        game.Close();
    }
}
