/*
 * Follows accounts through linking, logging out, switching and deletion, with a server that
 * refuses and files that are held or full. Most tests use several runs on one machine: a run
 * changes the account, and the next one shows who is signed in and what was saved. Calls to
 * LogInManager are started without being awaited, because their work goes on while the test plays
 * frames with Until. Shows finds a message by its localized text, and OpenAccountPage leads to the
 * account settings.
 */
using System.Text;
using Com.Quillfen.Tech;
using Grpc.Core;
using Newtonsoft.Json.Linq;
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Platform;

namespace Thornvale.Play.Tests;

public sealed class AccountTests : PlayTest
{
    /// <summary>
    /// Holds the user number as well as the progress, so equality proves the same account and not
    /// just a similar one.
    /// </summary>
    static (int, string, int, int, long) Progress => (GrpcManager.GetUserUid(), PDManager.Data.Profile.Nickname, PDManager.Data.Stage.BestStage,
        PDManager.Data.GuideMission.Id, PDManager.Data.Currency.GetAmount(eCurrencyType.GEM));

    [Fact]
    public void A_linked_account_is_entered_from_another_data_folder_by_its_code_alone()
    {
        List<string> log = [];
        string code = "";
        (int, string, int, int, long) progress = default;
        // Listens through both runs, so that the check at the end covers making the code as well
        // as entering it.
        Log.Written += Record;
        Run(game =>
        {
            game.Enter();
            new Player(game).PlayFor(60);
            OpenAccountPage(game);
            game.Mouse.Tap("Link account");
            code = new AccountHolder(game).MakeCode();
            game.Mouse.Tap($"button2/{"Common_Confirm".Localize()}");
            game.Mouse.Await("Linked");
            game.Mouse.Tap("Log out");
            game.Mouse.Tap("button2");
            game.Until(() => game.Loop.App.IsQuitting, "the end");
            progress = Progress;
        });

        // With the files gone, the second run can learn about the account only from the code and
        // the server. The names are copied first because deleting changes the list being walked.
        foreach (string file in Machine.Files.Names.ToList()) Machine.Files.Delete(file);
        Run(game =>
        {
            // Starts without Enter, which would log in, and so stops at the choice of login.
            Startup.Run();
            game.Mouse.Tap("goButtonLoginGoogle");
            game.Mouse.Await("inputCode");
            game.Mouse.Back();
            game.Mouse.Tap("goButtonLoginGoogle");
            // Changes the last character to one that surely differs: an ending 2 becomes 3, and
            // anything else becomes 2. Such a code is invalid, while the well-formed one entered
            // next is merely unknown.
            new AccountHolder(game).EnterCode(code[..^1] + (code[^1] == '2' ? '3' : '2'));
            game.Mouse.Await("SignIn_Invalid".Localize());
            new AccountHolder(game).EnterCode(AccountCode.Create());
            game.Mouse.Await("SignIn_Unknown".Localize());
            Assert.Equal(0, GrpcManager.GetUserUid());
            // Spaces for hyphens and small letters must be accepted, as a player may copy the code
            // by hand.
            new AccountHolder(game).EnterCode(code.Replace('-', ' ').ToLowerInvariant());
            game.Mouse.Await("goTouchBar");
            Assert.Equal(progress, Progress);
        });
        Log.Written -= Record;
        // Neither the code nor the user id derived from it may appear in a log line.
        Assert.DoesNotContain(log, line => line.Contains(code) || line.Contains(AccountCode.ToUserId(code)!));

        void Record(LogLine line)
        {
            // Log lines may be written from other threads than the test's.
            lock (log) log.Add(line.ToString());
        }
    }

    [Theory]
    [InlineData("log out")]
    [InlineData("delete")]
    [InlineData("switch")]
    public void Leaving_an_account_ends_the_game_though_another_program_holds_its_files_open(string way)
    {
        // Built here instead of through Run, because errors are expected and are examined at the
        // end.
        using var game = new GameRun(Machine, Machine.Address);
        game.Enter();
        // Held only after entering, so that the start itself is not disturbed.
        Machine.Files.IsHeld = true;
        _ = way switch
        {
            "log out" => LogInManager.LogOut(),
            "delete" => LogInManager.DeleteAccount(),
            _ => LogInManager.TryChangePlatform(AuthPlatform.Google, "another"),
        };
        // Only the switch announces itself with a message, which has to be caught before the game
        // quits.
        if (way == "switch") game.Until(() => Shows(game, "SelectAccount_Peristalsis_Desc"), "the message");
        game.Until(() => game.Loop.App.IsQuitting, "the end");
        // An empty list passes too. What may not appear is an error with any other cause.
        Assert.All(game.Errors, static error => Assert.Contains("Another process uses", $"{error}"));
    }

    [Fact]
    public void A_boss_beaten_just_before_a_switch_pays_nothing_to_the_other_account()
    {
        Run(static game =>
        {
            game.Enter();
            MeetBoss(game, 10);
            FellBoss();
            // No frame is played between the boss's fall and the switch, so the reward is still on
            // its way when the account changes.
            _ = LogInManager.TryChangePlatform(AuthPlatform.Google, "another");
            game.Until(() => game.Loop.App.IsAsleep, "the end");
        });
        Run(static game =>
        {
            game.Enter("Hazel");
            Assert.Equal(0, PDManager.Data.Currency.GetAmount(eCurrencyType.GEM));
        });
    }

    [Fact]
    public void Progress_made_while_the_server_refuses_a_deletion_is_saved()
    {
        // The proxy passes the game on to the server but refuses the deletion call.
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "Unregister" };
        Run(proxy.Address, static game =>
        {
            game.Enter();
            game.Play(1);
            _ = LogInManager.DeleteAccount();
            // The count is changed while the deletion is still under way, and its save is started
            // before the refusal is shown.
            PDManager.Data.Profile.TotalSessionCount = 77;
            _ = PDManager.SaveImmediately(eUserData.Profile);
            game.Until(() => Shows(game, "PopupOption_AccountRemove_Failed"), "the refusal");
            game.Play(1);
        });
        Run(static game =>
        {
            game.Enter();
            // The saved 77 and the new session make 78. A save lost to the failed deletion would
            // give another number.
            Assert.Equal(78, PDManager.Data.Profile.TotalSessionCount);
        });
    }

    [Theory]
    [InlineData("http://127.0.0.1", "_Local")]
    [InlineData("https://play.example", "")]
    public void Other_computers_are_promised_only_where_they_reach_the_server(string server, string ending)
    {
        Run(static game => game.Enter());
        Run(new Uri(server), game =>
        {
            var dial = GrpcMetadata.Dial;
            // The game believes in the address under test, while the connection itself goes to the
            // test server. The wording can so be checked for a public address without leaving the
            // machine.
            GrpcMetadata.Dial = (_, _, _) => dial(Machine.Address.Host, Machine.Address.Port, ChannelCredentials.Insecure);
            Startup.Run();
            game.Mouse.Await("btnConfirm");
            // The ending is _Local for the loopback address and empty for the other, which selects
            // the text that is expected.
            Assert.True(Shows(game, "SplashUI_Guest_Login_Confirm_Desc_2" + ending));
            game.LogIn();
            game.Mouse.Await("goTouchBar");
            _ = SignInSheet.Open();
            Assert.True(Shows(game, "SignIn_Desc" + ending));
        });
    }

    [Fact]
    public void A_problem_report_is_saved_with_the_players_details_or_says_that_it_was_not() => Run(game =>
    {
        game.Enter();
        OpenAccountPage(game);
        game.Mouse.Tap("goSupport");
        game.Mouse.Await("Support_Question_1".Localize());
        game.Mouse.Tap("btnReport");
        game.Mouse.Type("Ken ate my gems");
        // The first save meets a full disk. The typed message must survive that, since the second
        // save happens without typing again.
        Machine.Files.IsFull = true;
        game.Mouse.Tap("btnSave");
        game.Mouse.Await("Support_Report_Failed".Localize());
        Machine.Files.IsFull = false;
        game.Play(.5);
        game.Mouse.Tap("btnSave");

        // Single also shows that the failed attempt left no report behind.
        string file = Assert.Single(Machine.Files.Names, static name => name.StartsWith("reports/"));
        Assert.EndsWith(file, game.Mouse.Find("txtResult")!.Get<Label>()!.Text);
        var report = JObject.Parse(Encoding.UTF8.GetString(Machine.Files.Read(file)!));
        var fields = report["options"]!["customIssueFields"]!;
        Assert.Equal(["Ken ate my gems", "Rowan", "GUEST", "0"],
            ((JToken[])[report["message"]!, fields["nickname"]!["value"]!, fields["platform"]!["value"]!, fields["payment"]!["value"]!]).Select(static value => $"{value}"));
        Assert.StartsWith("01/06/2027 ", (string?)fields["start_date"]!["value"]);
    });

    /// <summary>
    /// Compares the whole label, so a text that merely contains the message does not count.
    /// </summary>
    static bool Shows(GameRun game, string key) => game.Loop.Scene.Root.GetAllBelow<Label>().Exists(label => label.Text == key.Localize());

    static void OpenAccountPage(GameRun game)
    {
        PopupManager.Show(ePopupType.OPTION);
        game.Play(.5);
        game.Mouse.Tap("Account");
    }
}
