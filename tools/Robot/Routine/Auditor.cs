/*
 * Compares a running game with the server's books, and with a snapshot that the auditor itself
 * took when the previous run ended. One instance must span the runs: CheckStart comes first in a
 * run, Check is repeated during play, and End comes last and leaves the snapshot for the next
 * CheckStart. Whatever is wrong surfaces as an InvalidOperationException, while the server's
 * remarks only go into the history.
 */
using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Robot;

/// <summary>Watches a long play from outside, and throws at a logged error, a fight that stands still, a wrong balance or a loss by a restart.</summary>
public sealed class Auditor(Machine machine, PlayLog history)
{
    /// <summary>Checks come about twice a second while the player is idle in the main fight, and seldom during errands.</summary>
    const int MaxChecksWithoutAKill = 300;

    const double SecondsBetweenBalances = 3;

    /// <summary>The end of an event or a dream takes these away.</summary>
    static readonly eCurrencyType[] Seasonal =
    [
        eCurrencyType.EVENT_CURRENCY_1, eCurrencyType.EVENT_CURRENCY_2, eCurrencyType.DREAM_GOLD, eCurrencyType.DREAM_SUMMON_COIN,
        eCurrencyType.DREAM_TREE_COIN,
    ];

    /// <summary>
    /// Progress at the last orderly end. Empty before the first run and after a kill, so that
    /// CheckStart then has nothing to compare.
    /// </summary>
    Dictionary<string, long> kept = [];
    long experience;
    int checksWithoutAKill;
    double nextBalances;

    public ServerLogRecorder ServerLog { get; } = new();

    static PlayerData Data => PDManager.Data;

    public void CheckStart(GameRun game)
    {
        var now = Progress();
        // Goes through the old keys only, so new items and skills pass. A key that has vanished
        // counts as 0: a level kept as 3 is then reported as fallen from 3 to 0.
        var losses = kept.Where(before => now.GetValueOrDefault(before.Key) < before.Value)
            .Select(before => $"{before.Key} fell from {before.Value} to {now.GetValueOrDefault(before.Key)}").ToList();
        if (losses.Count > 0) throw Fault($"Lost by the restart: {string.Join(", ", losses)}");
        // Makes the balances due at once, whatever time the previous run had set.
        nextBalances = 0;
        Check(game);
    }

    public void Check(GameRun game)
    {
        CheckLog(game);
        // Any change of the experience starts the count again. With a limit of 300, the 301st
        // unchanged check in a row throws.
        checksWithoutAKill = Data.Level.AccExp == experience ? checksWithoutAKill + 1 : 0;
        experience = Data.Level.AccExp;
        if (checksWithoutAKill > MaxChecksWithoutAKill) throw Fault("The fight stands still");
        // While a request is under way, one side may have booked what the other hasn't. A check
        // that finds the network busy leaves nextBalances alone, so the next one tries again.
        if (Time.RealTotal >= nextBalances && ScreenDriver.IsNetworkIdle) CheckBalances();
    }

    /// <param name="isKilled">Then only what the server books must outlive the run.</param>
    public void End(GameRun game, bool isKilled)
    {
        // The balances below are compared without a test for idleness, so the requests must have
        // ended first.
        game.Until(static () => ScreenDriver.IsNetworkIdle, "the end of all requests");
        CheckBalances();
        // Must be read before the game is closed. The log is checked after that, to catch errors
        // from the closing too.
        kept = isKilled ? [] : Progress();
        if (!isKilled) game.Close();
        CheckLog(game);
    }

    /// <summary>
    /// Remarks are written before the errors are looked at, so the history has them even if this
    /// throws.
    /// </summary>
    void CheckLog(GameRun game)
    {
        while (ServerLog.Remarks.TryDequeue(out string? remark)) history.Write(remark);
        if (!ServerLog.Errors.IsEmpty) throw new InvalidOperationException(string.Join('\n', ServerLog.Errors));
        if (game.Errors is { Count: > 0 } errors) throw new InvalidOperationException(string.Join('\n', errors));
    }

    void CheckBalances()
    {
        nextBalances = Time.RealTotal + SecondsBetweenBalances;
        // A currency that the server has no entry for counts as 0, so the game must show 0 of it
        // as well.
        var booked = machine.BalancesOf(GrpcManager.GetUserUid());
        foreach (var currency in Enum.GetValues<eCurrencyType>().Where(static currency => Utils.CheckHardCurrency((int)currency)))
        {
            long shown = ItemSystem.GetAmount((int)currency);
            if (shown != booked.GetValueOrDefault(currency))
                throw Fault($"The game has {shown} of {currency}, the server {booked.GetValueOrDefault(currency)}");
        }
    }

    /// <summary>Numbers that no restart may lower.</summary>
    static Dictionary<string, long> Progress()
    {
        Dictionary<string, long> numbers = new()
        {
            ["stage"] = Data.Stage.BestStage, ["experience"] = Data.Level.AccExp, ["guide mission"] = Data.GuideMission.Id,
            ["cards"] = Data.MonsterCard.Items.Count, ["fox grade"] = Data.FoxGrade.Level, ["meditation"] = Data.Meditation.AccExp,
        };
        // The alternatives after "is" form one pattern, so the seasonal exclusion holds for all
        // five item types and not just for currencies.
        foreach (var item in SpecCall.GetAllItem().Where(static item => !Seasonal.Contains((eCurrencyType)item.id)
            && item.main_type is eItemMainType.CURRENCY or eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET or eItemMainType.COSTUME))
        {
            numbers[$"amount of item {item.id}"] = ItemSystem.GetAmount(item);
            if (ItemSystem.GetData(item) is IItemLevelUpHandler growing) numbers[$"level of item {item.id}"] = growing.Level;
            if (ItemSystem.GetData(item) is IItemSmeltHandler smelted) numbers[$"smelting of item {item.id}"] = smelted.SmeltLevel;
        }
        foreach (var training in Data.Train.Trains) numbers[$"training {training.SysType} {training.Key}"] = training.Level;
        foreach (var skill in Data.Skill.Skills) numbers[$"skill {skill.Id}"] = skill.Level;
        foreach (var guardian in Data.Guardian.Guardians) numbers[$"guardian {guardian.Id}"] = guardian.Level;
        foreach (var orb in Data.FoxOrb.FoxOrbs) numbers[$"orb {orb.Id}"] = orb.Level;
        foreach (var relic in Data.Relic.Items) numbers[$"relic {relic.Id}"] = relic.Level;
        foreach (var (type, dungeon) in Data.Dungeon.GetDungeonAll()) numbers[$"dungeon {type}"] = dungeon.HighestClearStage;
        return numbers;
    }

    static InvalidOperationException Fault(string what) => new($"{what} ({Player.Standing}).");
}
