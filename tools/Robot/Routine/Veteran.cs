namespace Thornvale.Robot;

/// <summary>Makes the save of a player who is months ahead, for all that opens later than the first month gets.</summary>
public static class Veteran
{
    const int Stage = 1081, Level = 149, Training = 995, AttackTraining = 1800, HighestRarity = 5;

    public static void Create(Machine machine)
    {
        using var game = new GameRun(machine);
        game.Enter();
        var (forward, data) = (new FastForward(machine, game), PDManager.Data);

        foreach (var item in SpecCall.GetAllItem())
            if (item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET or eItemMainType.COSTUME && item.rarity <= HighestRarity)
                forward.Give(item.id, 40);
        foreach (var currency in Enum.GetValues<eCurrencyType>().Where(static currency => $"{currency}".EndsWith("_COIN") && currency != eCurrencyType.DREAM_TREE_COIN))
            forward.Give((int)currency, 500);
        forward.Give((int)eCurrencyType.GOLD, 1_000_000_000_000);
        forward.Give((int)eCurrencyType.CARD_STONE, 1000);
        foreach (var training in data.Train.Trains.Where(static training => !$"{training.StatType}".StartsWith("double")))
            training.Level = training.MaxLevel > AttackTraining ? AttackTraining : Training;
        foreach (var orb in data.FoxOrb.All.Where(static orb => orb is { Unlocked: true, IsEvolveOrb: false })) orb.Level = orb.Spec.max_level;
        data.Dispatch.AddGiftPoint(SpecCall.Option(eOption.DISPATCH_GIFT_POINT_MAX));

        FastForward.GoToLevel(Level);
        FastForward.GoToMission(SpecCall.GetGuideMissionAll(eGameTheme.NORMAL).Max(static row => row.level));
        FastForward.GoToStage(Stage);
        game.Play(2);
        new Shopper(game).CloseAll();
        new Shopper(game).Buy(eProductID.qvex_pack_dungeon_master);
        game.Close();
    }
}
