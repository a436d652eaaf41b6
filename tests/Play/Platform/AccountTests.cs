using System.Text;
using Newtonsoft.Json.Linq;
using Thornvale.Game.App;
using Thornvale.Game.Net;

namespace Thornvale.Play.Tests;

public sealed class AccountTests : PlayTest
{
    static (int, string, int, int, long) Progress => (GrpcManager.GetUserUid(), PDManager.Data.Profile.Nickname, PDManager.Data.Stage.BestStage,
        PDManager.Data.GuideMission.Id, PDManager.Data.Currency.GetAmount(eCurrencyType.GEM));

    [Fact]
    public void A_linked_account_is_entered_from_another_data_folder_by_its_code_alone()
    {
        List<string> log = [];
        string code = "";
        (int, string, int, int, long) progress = default;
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

        foreach (string file in Machine.Files.Names.ToList()) Machine.Files.Delete(file);
        Run(game =>
        {
            Startup.Run();
            game.Mouse.Tap("goButtonLoginGoogle");
            game.Mouse.Await("inputCode");
            game.Mouse.Back();
            game.Mouse.Tap("goButtonLoginGoogle");
            new AccountHolder(game).EnterCode(code[..^1] + (code[^1] == '2' ? '3' : '2'));
            game.Mouse.Await("SignIn_Invalid".Localize());
            new AccountHolder(game).EnterCode(code.Replace('-', ' ').ToLowerInvariant());
            game.Mouse.Await("goTouchBar");
            Assert.Equal(progress, Progress);
        });
        Log.Written -= Record;
        Assert.DoesNotContain(log, line => line.Contains(code) || line.Contains(AccountCode.ToUserId(code)!));

        void Record(LogLine line)
        {
            lock (log) log.Add(line.ToString());
        }
    }

    [Fact]
    public void A_deleted_account_ends_the_game_though_another_program_holds_its_files_open()
    {
        using var game = new GameRun(Machine, Machine.Address);
        game.Enter();
        Machine.Files.IsHeld = true;
        _ = LogInManager.DeleteAccount();
        game.Until(() => game.Loop.App.IsQuitting, "the end");
        Assert.All(game.Errors, static error => Assert.Contains("Another process uses", $"{error}"));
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
        Machine.Files.IsFull = true;
        game.Mouse.Tap("btnSave");
        game.Mouse.Await("Support_Report_Failed".Localize());
        Machine.Files.IsFull = false;
        game.Play(.5);
        game.Mouse.Tap("btnSave");

        string file = Assert.Single(Machine.Files.Names, static name => name.StartsWith("reports/"));
        Assert.EndsWith(file, game.Mouse.Find("txtResult")!.Get<Thornvale.Engine.Screens.Label>()!.Text);
        var report = JObject.Parse(Encoding.UTF8.GetString(Machine.Files.Read(file)!));
        var fields = report["options"]!["customIssueFields"]!;
        Assert.Equal(["Ken ate my gems", "Rowan", "GUEST", "0"],
            ((JToken[])[report["message"]!, fields["nickname"]!["value"]!, fields["platform"]!["value"]!, fields["payment"]!["value"]!]).Select(static value => $"{value}"));
        Assert.StartsWith("01/06/2027 ", (string?)fields["start_date"]!["value"]);
    });

    static void OpenAccountPage(GameRun game)
    {
        PopupManager.Show(ePopupType.OPTION);
        game.Play(.5);
        game.Mouse.Tap("Account");
    }
}
