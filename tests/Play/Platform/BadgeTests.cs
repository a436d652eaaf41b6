/*
 * Checks the red-dot badges as a whole: that their dots lead somewhere, that chores put them out,
 * that the checks allocate nothing, and that each badge on a screen has a check behind it. A test
 * first brings the player into a state, rich, new or with every content open, and then shares the
 * static helpers. AssertTrails follows one badge of each kind, and DoChores works through the
 * Chores table. Both call Return before a trail, because a trail has to start with popups closed.
 */
using System.Text.RegularExpressions;
using Thornvale.Engine.Screens;
using Thornvale.Game.RedDots;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Mail;
using Thornvale.Game.Ui.Platform;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Play.Tests;

public sealed class BadgeTests : PlayTest
{
    /// <summary>
    /// Limit for each badge of the table; a badge that is still lit after 40 visits counts as
    /// stuck.
    /// </summary>
    const int MaxVisits = 40;

    /// <summary>What to press at the end of a badge's trail: each visit takes the next of the controls that are there.</summary>
    static readonly (string Badge, string[] Controls)[] Chores =
    [
        ("MENU/ATTENDANCE", ["goClaimBtn"]),
        ("MENU/POSTBOX/POSTBOX", ["goClaimAll"]),
        ("MENU/POSTBOX/NOTIFICATION", []),
        ("SHOP/CURRENCY/FREE_GEM", []),
        ("SUMMON/SUMMON_EQUIPMENT", []),
        ("SUMMON/SUMMON_PET", []),
        ("HUD/FREE_ADS", []),
        ("HUD/CLOVERBUFF", []),
        ("HUD/PASS", ["listGoClaimAll"]),
        ("HERO/TOTAL_INFO", ["goButtonAutoGrowth", "goButtonAutoLevelUp", "goButtonUpgradeOn", "goButtonMergeOn"]),
        ("HUD/ALBUM", ["goQuickOn"]),
        ("HUD/NEWBIE_QUEST", ["goReceiveOn"]),
        ("HUD/QUEST", ["goClaimAll", "goButtonClaim", "dailyQuestProgressView/cellItem"]),
    ];

    [Fact]
    public void Every_badge_of_a_rich_player_has_a_trail_of_dots_and_goes_out_when_its_chore_is_done() => Run(game =>
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        var forward = new FastForward(Machine, game);
        forward.Enrich();
        FastForward.GoToLevel(40);
        FastForward.GoToMission(200);
        FastForward.GoToStage(300);
        // Of the items up to rarity 4, pets and costumes come six at a time and currencies by 500;
        // other types are passed over.
        foreach (var item in SpecCall.GetAllItem().Where(static item => item.rarity <= 4))
        {
            if (item.main_type is eItemMainType.PET or eItemMainType.COSTUME) forward.Give(item.id, 6);
            else if (item.main_type == eItemMainType.CURRENCY) forward.Give(item.id, 500);
        }
        game.Play(12);

        // Compares first segments only, so HUD/PASS counts as HUD. Further roots may be lit as
        // well, but none of these may be missing.
        Assert.Superset(new HashSet<string> { "HERO", "GROWTH", "DUNGEON", "HUD", "SKY_ISLAND", "MENU", "SHOP", "SUMMON" },
            BadgeFollower.Lit.Select(static path => path.Split('/')[0]).ToHashSet());
        AssertTrails(game);
        DoChores(game);
        Assert.False(BadgeFollower.IsLit("HERO/GEAR/RAPIER"));
    });

    [Fact]
    public void The_checks_allocate_nothing_with_every_content_open() => Run(game =>
    {
        OpenEveryContent(game);

        // None and ALL are left out so that each flag is measured alone and a failure names the
        // flag at fault.
        var flags = Enum.GetValues<eRedDotFlag>().Where(static flag => flag is not (eRedDotFlag.None or eRedDotFlag.ALL));
        // Each check is measured twice and the smaller number counts. A first run may allocate
        // once, for example to fill a cache: 4096 bytes and then 0 pass, while 64 and 64 fail.
        Assert.Equal("", string.Join(", ", flags.Where(static flag => Math.Min(BytesOfCheck(flag), BytesOfCheck(flag)) > 0)));

        static long BytesOfCheck(eRedDotFlag flag)
        {
            // The counter covers the current thread only, which is enough because the update is
            // called directly from here.
            long before = GC.GetAllocatedBytesForCurrentThread();
            RedDotManager.AddRequestRedDotUpdate(flag);
            while (RedDotManager.HasRedDotUpdateRequest(flag)) RedDotManager.Instance!.UpdateRedDotData();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    });

    [Fact]
    public void Every_badge_of_a_screen_has_a_check_that_lights_it() => Run(game =>
    {
        OpenEveryContent(game);
        RedDotManager.InitData(); // forgets what screens have asked for
        while (RedDotManager.HasRedDotUpdateRequest(eRedDotFlag.ALL)) RedDotManager.Instance!.UpdateRedDotData();
        // The server counts the mail, and this player cannot meditate yet.
        var lit = new HashSet<string> { "/MENU/POSTBOX/POSTBOX", "/SKY_ISLAND/MEDITATION_TRAINING_ABLE", "/SKY_ISLAND/MEDITATION_TRAINING_COMPLETE" };
        // The parent of HERO is the root, so this gathers the whole tree that the checks have
        // built. Node paths begin with a slash and those of the widgets do not, hence the slash
        // added in the query.
        Collect(RedDotManager.GetRedDot("HERO")!.Parent!);

        // The templates are built inactive, so the search has to include inactive widgets. Paths
        // under DREAM are not examined.
        var dark = from file in game.Loop.Content.List("screens", ".xml")
                   where !game.Loop.Content.ReadText(file).Contains("<Piece") // others use it, and say which badge it has
                   from badge in Templates.Build(Path.GetFileNameWithoutExtension(file), isActive: false).GetAllBelow<RedDotUI>(includeInactive: true)
                   where badge.IsValid && !badge.Path.StartsWith("DREAM", StringComparison.Ordinal) && !lit.Contains("/" + badge.Path)
                   select $"No check lights {badge.Path} ({Path.GetFileName(file)}).";
        Assert.True(!dark.Any(), string.Join('\n', dark.Distinct()));

        void Collect(RedDot node)
        {
            // A node counts whether or not its dot is on: what matters is that it exists after
            // InitData and a full round of checks.
            lit.Add(node.Path);
            node.children.ForEach(Collect);
        }
    });

    [Fact]
    public void A_new_player_sees_no_badge_at_a_closed_door() => Run(game =>
    {
        game.Enter();
        game.Play(1);
        AssertTrails(game);

        new Player(game).PlayFor(240);
        game.Play(30);
        // Without a lit badge the next AssertTrails would pass with nothing to follow.
        Assert.NotEmpty(BadgeFollower.Lit);
        AssertTrails(game);
        DoChores(game);
    });

    /// <summary>Follows one badge of each kind to the screen of its second segment at least.</summary>
    static void AssertTrails(GameRun game)
    {
        List<string> deadEnds = [];
        // The key is the first three segments without digits, so HERO/SOUVENIR/1 and
        // HERO/SOUVENIR/2 are one kind and only the first is followed.
        foreach (string path in BadgeFollower.Lit.DistinctBy(static path => Regex.Replace(string.Join('/', path.Split('/').Take(3)), @"\d+", "")))
        {
            Return(game);
            string reached = new BadgeFollower(game).Follow(path);
            // MENU/POSTBOX/NOTIFICATION has to reach at least MENU/POSTBOX; for HERO/TOTAL_INFO,
            // arriving at HERO is enough.
            string least = path.StartsWith("HERO/TOTAL_INFO") ? "HERO" : string.Join('/', path.Split('/').Take(2));
            // A badge that went out on the way is no dead end, since its dots vanish with it.
            if (!reached.StartsWith(least) && BadgeFollower.IsLit(path)) deadEnds.Add($"{path} ends at '{reached}'");
        }
        Assert.True(deadEnds.Count == 0, string.Join('\n', deadEnds));
    }

    static void DoChores(GameRun game)
    {
        List<string> stuck = [];
        foreach (var (badge, controls) in Chores)
        {
            for (int visits = 0; visits < MaxVisits && BadgeFollower.IsLit(badge); visits++)
            {
                Return(game);
                // The badge may go out during Return, after the loop has tested it; then no path
                // matches and the badge's own name is followed.
                new BadgeFollower(game).Follow(BadgeFollower.Lit.FindLast(path => path.StartsWith(badge)) ?? badge);
                // An unread notice comes before the listed controls. Otherwise the visits rotate
                // through the controls found: with two, visits 0, 1 and 2 tap the first, the
                // second and the first again. With none, following the trail is the whole chore.
                if (UnreadNotice() is { } notice)
                {
                    game.Mouse.ScrollTo(notice);
                    game.Mouse.Tap(notice);
                }
                else if (controls.SelectMany(game.Mouse.FindAll).ToList() is [_, ..] found) game.Mouse.Tap(found[visits % found.Count]);
                game.Play(1);
                Return(game);
            }
            if (BadgeFollower.IsLit(badge)) stuck.Add(string.Join(' ', BadgeFollower.Lit.Where(path => path.StartsWith(badge))));
        }
        Assert.True(stuck.Count == 0, string.Join('\n', stuck));
    }

    /// <summary>
    /// Null if the post box is closed or no cell in it shows an active dot.
    /// </summary>
    static SceneObject? UnreadNotice() => PopupManager.GetOpened<PopupPostBox>()?.Object.GetAllBelow<CellNotification>()
        .Find(static cell => cell.Object.FindBelow("goRedDot") is { IsActive: true })?.Object;

    /// <summary>Waits for an advert that the last tap has started, then closes everything.</summary>
    static void Return(GameRun game)
    {
        game.Until(() => game.Loop.Scene.Find<AdPanel>() is null, "the end of the advert");
        game.Play(.5);
        new Shopper(game).CloseAll();
    }

    void OpenEveryContent(GameRun game)
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        var forward = new FastForward(Machine, game);
        forward.Enrich();
        FastForward.GoToLevel(60);
        FastForward.GoToMission(200);
        FastForward.GoToStage(600);
        foreach (var item in SpecCall.GetAllItem().Where(static item => item.main_type is eItemMainType.PET or eItemMainType.COSTUME))
            forward.Give(item.id, 6);
        // The break levels are written directly, so InitBreakLevelSumDic has to run after them.
        foreach (var costume in PDManager.Data.Costume.All.Take(2)) costume.BreakLevel = 1;
        PDManager.Data.Costume.InitBreakLevelSumDic(0);
        game.Play(12);
    }
}
