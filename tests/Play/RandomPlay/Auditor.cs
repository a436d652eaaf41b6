using System.Collections.Concurrent;
using Com.Quillfen.Tech;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json.Linq;

namespace Thornvale.Play.Tests.RandomPlay;

/// <summary>Keeps its own books from the calls that reach the server and from the server's balances, and notes what is lost or paid twice.</summary>
sealed class Auditor(Machine machine)
{
    const int FrameHeader = 5;

    /// <summary>Equal requests of these methods are about one reward, which is paid once ever.</summary>
    static readonly string[] OnceEver =
        ["ClearStage", "ClearTower", "UserGuideMission", "UserPostRead", "AchieveFoxGrade", "FirstPurchaseBonus", "ShopPackageReward", "CardDecompose"];

    /// <summary>The same, but at most once a day.</summary>
    static readonly string[] OnceADay =
        ["Attendance", "ClearStageDaily", "QuestDaily", "QuestDailyProgress", "ShopPassReward", "PassDaily", "PassReward", "PassDailyRepeat", "GuildAttendance"];

    /// <summary>Sums that never shrink, by category and JSON path.</summary>
    static readonly (eUserData Category, string Path)[] Progress =
    [
        (eUserData.AlwaysSave, "TotalMonsterKillCount"), (eUserData.Stage, "BestStage"), (eUserData.Level, "AccExp"), (eUserData.GuideMission, "Id"),
        (eUserData.Train, "Trains[*].Level"), (eUserData.Summon, Draws),
    ];

    /// <summary>Records that a start of the game leaves as they are.</summary>
    static readonly eUserData[] Possessions =
    [
        eUserData.Weapon, eUserData.Armor, eUserData.Pet, eUserData.Costume, eUserData.Guardian, eUserData.Skill, eUserData.FoxOrb, eUserData.Train,
        eUserData.Relic, eUserData.Album, eUserData.Trait, eUserData.Mastery, eUserData.MonsterCard, eUserData.Level,
        eUserData.Souvenir, eUserData.Tutorial, eUserData.AlwaysSave, eUserData.DungeonPreset,
    ];

    const string Draws = "Summons[*].AccSummonCount";

    readonly Lock books = new();
    readonly HashSet<string> executed = [], paid = [], claimedInThisRun = [], unsavedPosts = [];
    readonly Dictionary<eUserData, JObject> saved = [];
    Dictionary<eUserData, JObject> expected = [];
    Dictionary<int, long> balances = [];

    /// <summary>What the draws since the last save of the summons have brought and cost.</summary>
    long unsavedDraws, unsavedGems;

    /// <summary>What the last run's unsaved draws have cost, until the next login.</summary>
    long gemsToRefund;

    public ConcurrentQueue<string> Faults { get; } = [];
    public SortedSet<string> Methods { get; } = [];
    public SortedSet<string> Refusals { get; } = [];
    public int Payments { get; private set; }

    /// <summary>Takes the running game's state as the start of the books. The game is to be closed next.</summary>
    public void Open()
    {
        balances = ReadBalances();
        ExpectAllSaved();
    }

    /// <summary>A call that the server has answered. Returns whether it changed a balance.</summary>
    public bool See(string method, string? id, byte[] requestFrame, byte[] replyFrame)
    {
        lock (books)
        {
            var before = balances;
            balances = ReadBalances();
            bool hasPaid = before.Keys.Union(balances.Keys).Any(item => before.GetValueOrDefault(item) != balances.GetValueOrDefault(item));
            long gems = balances.GetValueOrDefault((int)eCurrencyType.GEM) - before.GetValueOrDefault((int)eCurrencyType.GEM);
            if (hasPaid) Payments++;
            Methods.Add(method);
            if (method == "Login" && gemsToRefund > 0 && gems == 0) Faults.Enqueue($"The {gemsToRefund} gems of a draw that was never saved are lost.");
            if (method == "Login") gemsToRefund = 0;
            if (GameService.Descriptor.FindMethodByName(method) is not { } call) return hasPaid;

            var request = call.InputType.Parser.ParseFrom(requestFrame.AsSpan(FrameHeader));
            var reply = call.OutputType.Parser.ParseFrom(replyFrame.AsSpan(FrameHeader));
            int status = ((CommonResponseData)call.OutputType.FindFieldByNumber(1).Accessor.GetValue(reply)).StatusCode;
            call.InputType.FindFieldByNumber(1).Accessor.Clear(request);
            bool isFirst = id is null || executed.Add($"{id} {method}");
            if (!isFirst || status != (int)UniversalResponseCode.Success)
            {
                if (hasPaid) Faults.Enqueue($"A repeated or refused {method} has changed the balances.");
                // The server's answer to an exception of its own, and to requests that no honest client makes.
                if (status == (int)GameErrorCodes.InvalidSituation) Faults.Enqueue($"{method} {request} was refused as invalid.");
                if (isFirst) Refusals.Add($"{method} {(GameErrorCodes)status}");
                return hasPaid;
            }

            string? period = OnceEver.Contains(method) ? "" : OnceADay.Contains(method) ? $"{DayOfClient()}" : null;
            // The game grants its part of a reward whenever the server agrees, and the server agrees again to what it has paid.
            if (period is not null && !claimedInThisRun.Add($"{method} {request} {period}")) Faults.Enqueue($"{method} {request} was claimed twice.");
            if (hasPaid && period is not null && !paid.Add($"{method} {request} {period}")) Faults.Enqueue($"{method} {request} was paid twice.");
            if (hasPaid && method == "UserPostRead") unsavedPosts.Add($"{method} {request} {period}");
            if (method == "Summon") (unsavedDraws, unsavedGems) = (unsavedDraws + ((SummonResponse)reply).Items.Count, unsavedGems - gems);
            if (request is UserDataSaveRequest save)
                foreach (var info in save.UserDataInfos) Store(Enum.Parse<eUserData>(info.Category), JObject.Parse(StringCompressionHelper.Decompress(info.Data)));
            return hasPaid;
        }
    }

    /// <summary>Call just before a clean shutdown with a working connection: the next start must restore the current state.</summary>
    public void ExpectAllSaved()
    {
        lock (books)
            foreach (var (category, record) in PDManager.NormalThemeData.Dic) saved[category] = JObject.Parse(SaveFormat.Write(record));
    }

    /// <summary>Before a start: draws and read posts that were never saved are void.</summary>
    public void Restart()
    {
        lock (books)
        {
            (expected, gemsToRefund, unsavedDraws, unsavedGems) = (new(saved), unsavedGems, 0, 0);
            claimedInThisRun.Clear();
            paid.ExceptWith(unsavedPosts);
            unsavedPosts.Clear();
        }
    }

    /// <summary>After the login: the game holds what the server had last acknowledged.</summary>
    public void CheckLoaded()
    {
        foreach (var (category, before) in expected)
        {
            var now = JObject.Parse(SaveFormat.Write(PDManager.NormalThemeData.Dic[category]));
            CheckProgress(category, before, now, "the start");
            if (Possessions.Contains(category) && !Values(before).SequenceEqual(Values(now)))
                Faults.Enqueue($"The start has changed {category}: {Missing(before, now)} became {Missing(now, before)}.");
        }
    }

    /// <summary>While no request is under way: the game shows what the server holds.</summary>
    public void CheckBalances()
    {
        lock (books)
            foreach (var currency in Enum.GetValues<eCurrencyType>())
            {
                long own = PDManager.Data.Currency.GetAmount(currency), held = balances.GetValueOrDefault((int)currency);
                if (own < 0 || Utils.CheckHardCurrency((int)currency) && own != held) Faults.Enqueue($"The game has {own} {currency}, the server {held}.");
            }
    }

    /// <summary>A claim in flight at midnight is for the old day, as long as the client has not saved its daily reset.</summary>
    long DayOfClient()
    {
        long today = machine.Clock.GetUtcNow().Ticks / TimeSpan.TicksPerDay;
        long? reset = (long?)saved.GetValueOrDefault(eUserData.Profile)?[nameof(PlayerProfile.LastDailyQuestResetTimeSecond)] / 86_400;
        return reset == today - 1 ? reset.Value : today;
    }

    void Store(eUserData category, JObject record)
    {
        if (saved.TryGetValue(category, out var before))
        {
            CheckProgress(category, before, record, "a save");
            if (category == eUserData.Summon && Sum(record, Draws) - Sum(before, Draws) is var drawn && drawn != unsavedDraws)
                Faults.Enqueue($"The server has dealt {unsavedDraws} draws, and the save has {drawn}.");
        }
        if (category == eUserData.Summon) unsavedDraws = unsavedGems = 0;
        if (category == eUserData.Currency) unsavedPosts.Clear();
        saved[category] = record;
    }

    void CheckProgress(eUserData category, JObject before, JObject now, string cause)
    {
        foreach (var (_, path) in Progress.Where(measure => measure.Category == category))
            if (Sum(now, path) < Sum(before, path)) Faults.Enqueue($"{category}.{path} fell from {Sum(before, path)} to {Sum(now, path)} with {cause}.");
    }

    static long Sum(JObject record, string path) => record.SelectTokens(path, errorWhenNoMatch: true).Sum(static value => (long)value);

    static string Missing(JObject of, JObject inOther) => string.Join(", ", Values(of).Except(Values(inOther)).Take(5));

    /// <summary>Without the weapon in hand, which is the first one at every start.</summary>
    static IEnumerable<string> Values(JObject record) =>
        record.Descendants().OfType<JValue>().Where(static value => value.Path != "SelectedIdx").Select(static value => $"{value.Path}={value}");

    /// <summary>Only the test player has balances.</summary>
    Dictionary<int, long> ReadBalances()
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(machine.ServerFolder, "server.db")};Mode=ReadOnly;Pooling=False");
        database.Open();
        using var rows = new SqliteCommand("SELECT item, amount FROM balances", database).ExecuteReader();
        Dictionary<int, long> amounts = [];
        while (rows.Read()) amounts.Add(rows.GetInt32(0), rows.GetInt64(1));
        return amounts;
    }
}
