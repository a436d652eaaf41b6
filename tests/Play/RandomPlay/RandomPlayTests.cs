/*
 * Plays long random sessions from three starting points: a new account, one of some days and a far
 * advanced one. The latter two first go through Prepare, which advances the account in a run of
 * its own and opens the auditor's books. Play then runs the session, whose own checks throw on a
 * logged error or an auditor's fault, and afterwards asserts that the player got around enough for
 * the run to mean something.
 */
using Com.Quillfen.Tech;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Xunit.Abstractions;

namespace Thornvale.Play.Tests.RandomPlay;

/// <summary>
/// Random input on a bad network, with kills: no logged error, no lock-in, nothing lost and nothing paid twice.
/// THORNVALE_SEEDS=100-120 plays those seeds instead of the fixed one.
/// </summary>
[Trait("Takes", "minutes")]
public sealed class RandomPlayTests(ITestOutputHelper output) : PlayTest
{
    /// <summary>
    /// "100-120" gives the 21 seeds from 100 to 120, and "7" gives just 7, being first and last at
    /// once. Without the variable the pattern fails on null and seed 1 is played.
    /// </summary>
    public static TheoryData<int> Seeds =>
        Environment.GetEnvironmentVariable("THORNVALE_SEEDS")?.Split('-').Select(int.Parse).ToList() is [var first, ..] range
            ? [.. Enumerable.Range(first, range[^1] - first + 1)] : [1];

    [Theory, MemberData(nameof(Seeds))]
    public void A_new_player_with_the_prologue_and_the_tutorials(int seed)
    {
        using var session = new RandomSession(Machine, seed) { Player = { GuidedPercent = 40 } };
        Play(session, minutes: 20, minPopups: 15);
        // The session has no Modes to be taken to, so the player must get here by its own actions.
        Assert.Contains(eBattleMode.SCENARIO, session.Player.Modes);
        Assert.NotEqual(0, session.TutorialsCompleted);
    }

    [Theory, MemberData(nameof(Seeds))]
    public void A_player_of_some_days_with_all_tutorials_still_to_come(int seed)
    {
        using var session = new RandomSession(Machine, seed)
        {
            Modes = [eBattleMode.GEM, eBattleMode.GOLD, eBattleMode.SKILL], Player = { GuidedPercent = 15 },
        };
        Prepare(session, game =>
        {
            new FastForward(Machine, game).Enrich();
            FastForward.GoToLevel(20);
            FastForward.GoToStage(130);
            PDManager.Data.Stage.CurStage = 40;
            PDManager.Data.Tutorial.CompletedIds.Clear();
        });
        Play(session, minutes: 20, minPopups: 30);
    }

    [Theory, MemberData(nameof(Seeds))]
    public void A_far_advanced_player_in_all_modes(int seed)
    {
        // Play fails unless each of these modes was entered, for which the session may add up to
        // 30 minutes.
        using var session = new RandomSession(Machine, seed) { Modes = [.. Enum.GetValues<eBattleMode>().Except([eBattleMode.STAGE])] };
        Prepare(session, Advance);
        Play(session, minutes: 60, minPopups: 65);
        // The counts include calls without a fault, so None must occur too.
        Assert.Equal(Enum.GetValues<Fault>(), session.Proxy.Counts.Keys.Order());
    }

    void Advance(GameRun game)
    {
        var forward = new FastForward(Machine, game);
        foreach (var item in SpecDataManager.Instance!.SpecItem.All)
        {
            // Amounts vary by id from 0 to 54: id 15 gives 1 * 9 = 9, and a multiple of 7 gives
            // none.
            if (item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET or eItemMainType.COSTUME)
                forward.Give(item.id, item.id % 7 * 9);
            else if (item.id == (int)eCurrencyType.GOLD) forward.Give(item.id, 1_000_000_000_000);
            else if (item.main_type == eItemMainType.CURRENCY) forward.Give(item.id, $"{(eCurrencyType)item.id}".Contains("TICKET") ? 60 : 200_000);
        }
        // Half the maximum, capped: 500 becomes 250, and 10,000 becomes 3,000.
        foreach (var training in PDManager.Data.Train.All) training.Level = Math.Min(training.MaxLevel / 2, 3000);
        FastForward.GoToLevel(120);
        FastForward.GoToMission(200);
        FastForward.GoToStage(600);
        PDManager.Data.Stage.CurStage = 100;
        TutorialSetup.MaxOutOrbs();
        var founding = GuildSystem.TryCreateGuildAsync("Wrens", GuildJoinType.Auto, "We meet at dawn.", stGuildLogo.Default, 0, 0);
        game.Until(() => founding.IsDone, "the guild");
    }

    void Prepare(RandomSession session, Action<GameRun> advance) => Run(game =>
    {
        game.Enter();
        advance(game);
        // With a request still open, the server's balances and the game's state could disagree in
        // the books. Open reads the running game, so it comes before Close.
        game.Until(static () => NetworkManager.CurProcessedRequest is null, "the end of the requests");
        session.Auditor.Open();
        game.Close();
    });

    /// <param name="minPopups">Well below what any seed reaches: it fails if the player stops getting around.</param>
    void Play(RandomSession session, int minutes, int minPopups)
    {
        session.Play(minutes);
        // Written before the assertions, so that a failed run shows its summary too.
        output.WriteLine(session.Summary);
        Assert.Empty(session.Modes.Except(session.Player.Modes));
        Assert.InRange(session.Player.Popups.Count, minPopups, int.MaxValue);
        Assert.NotEqual(0, session.Kills);
    }
}
