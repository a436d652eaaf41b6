/*
 * Plays the trait, mastery and meditation trees through their screens and checks points, effects,
 * currencies, badges and saves. Visit enters the game with the contents unlocked and battle time
 * stopped, so a changed amount comes from the test's own steps. Tests of a restart call Visit
 * twice on the same machine, and the second run sees only what the first has saved. Waiting times
 * are skipped by moving Machine.Clock, either between two runs or within one.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Meditation;
using Thornvale.Game.Ui.Trees;

namespace Thornvale.Play.Tests.SkyIsland;

public sealed class TreeTests : IslandTest
{
    const int Spear = (int)eWeaponType.SPEAR, Rapier = (int)eWeaponType.RAPIER;

    /// <summary>
    /// Looked up anew at each read, so it turns null once a training is collected. SingleOrDefault
    /// also fails the test if two trainings should ever run at once.
    /// </summary>
    static PeriodicData? Training => Player.Periodic.GetData(ePeriodicKey.MEDITATION_TRAINING).SingleOrDefault();
    static MeditationTreeNode FirstMeditation => MeditationSystem.TreeModel.ListNode[0];

    [Fact]
    public void A_held_button_learns_a_trait_to_its_top_which_opens_the_next_and_a_reset_returns_the_points() => Visit((game, islander) =>
    {
        FastForward.GoToLevel(14);
        // Level 14 gives 13 points. The first trait takes 10 of them to reach its top, which
        // leaves 3.
        Player.Trait.InitPoint(14);
        game.Mouse.Tap("BottomTab_GROWTH".Localize());
        game.Mouse.Tap("tabTrait");
        var tree = game.Loop.Scene.Root.GetBelow<TraitTreeView>()!;
        var (first, below) = (tree.ListNodeView[0], tree.ListNodeView[3]);
        // Both must be read before the hold, because WatchPercent measures from the moment it is
        // called.
        var (power, attack) = (Power, WatchPercent(eHeroEffect.ATK_POWER_RATE_UP));

        // A locked node can be selected but offers no button to learn it.
        islander.Select(tree, below.Node.GroupId);
        Assert.Null(game.Mouse.Find("btnTrait"));
        islander.Select(tree, first.Node.GroupId);
        game.Mouse.Hold("btnTrait/goButtonTrainOn", 3);

        Assert.Equal((3, 10), (Player.Trait.Point, attack()));
        Assert.True(Power > power && Shows("HeroEffect_ATK_POWER_RATE_UP".Localize("10")));
        Assert.Equal((TraitNodeView.eState.MAX, TraitNodeView.eState.NORMAL), (first.State, below.State));

        // Sets the gems to 299, one short of the price of a reset, so the 3 points must stay as
        // they are.
        Give(game, Gem, 299 - Held(Gem));
        islander.ResetTree();
        Assert.Equal(3, Player.Trait.Point);
        game.Mouse.Back();
        Give(game, Gem, 301);
        islander.ResetTree();
        // 299 + 301 = 600 gems, less 300 for the reset, leaves 300. The 10 spent points join the 3
        // left over, and the effect is back where it began.
        Assert.Equal((13, 0, 300, 1), (Player.Trait.Point, attack(), Held(Gem), Player.Trait.ResetCount));
        Assert.Equal(TraitNodeView.eState.LOCK, below.State);

        // Nothing is learned now, so a second reset must not take gems.
        islander.ResetTree();
        Assert.Equal(300, Held(Gem));
    });

    [Fact]
    public void The_badge_and_the_guide_lead_to_a_trait() => Visit((game, _) =>
    {
        Assert.False(IsLit("GROWTH/TRAIT"));
        FastForward.GoToLevel(4);
        Player.Trait.InitPoint(4);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_TRAIT);
        FastForward.GoToMission(116);
        game.Play(1);
        Assert.True(IsLit("GROWTH/TRAIT"));

        var player = new Player(game);
        // Each call may learn one level. The loop stops as soon as the mission is done, so that
        // the guide isn't followed beyond it.
        for (int level = 0; level < 3 && !Player.GuideMission.Done; level++) player.FollowGuide();
        Assert.Equal((eMissionType.TRAIT_LEVELUP_TOTAL, true, false), (Player.GuideMission.Type, Player.GuideMission.Done, IsLit("GROWTH/TRAIT")));
    });

    [Fact]
    public void Mastery_is_learned_and_reset_for_one_weapon_and_a_refused_reset_changes_nothing()
    {
        // Stands between the game and the server, and can refuse a single method by its name while
        // the others go through.
        using var proxy = new FaultyProxy(Machine.Address);
        Visit((game, islander) =>
        {
            foreach (int weapon in new[] { Rapier, Spear }) Player.Skill.Skills.First(skill => skill.WeaponType == weapon).Level = 22;
            Player.Mastery.CheckMasterPoint();
            // Enough for exactly two resets at 300 each: one now for the first tree, one at the
            // end for the spear.
            Give(game, Gem, 600 - Held(Gem));
            game.Mouse.Tap("BottomTab_GROWTH".Localize());
            game.Mouse.Tap("tabSkill");
            game.Mouse.Tap("btnMastery");
            game.Mouse.Tap("btnTrain");
            islander.ResetTree();
            game.Mouse.Back();
            // The level just learned has been given back, so the button shows all 21 points again.
            Assert.Equal("21", game.Mouse.Find("btnMastery")!.FindBelow("txtMasteryPoint")!.Get<Label>()!.Text);
            game.Mouse.Tap("btnMastery");
            game.Mouse.Tap("btnTrain");
            var tree = Open(Spear);

            // A level costs 2 points, so ten levels take 20 of the 21 and leave 1, too little for
            // the node selected next.
            for (int level = 0; level < 10; level++) game.Mouse.Tap("btnTrain");
            // Selecting redraws the node while its lines are still filling.
            game.Play(.1);
            islander.Select(tree, 3);
            game.Mouse.Tap("btnTrain");
            game.Play(1);
            Assert.True(Says("Currency_Lack_MASTERY_POINT"));
            Assert.Equal((1, 1500), (Player.Mastery.GetPoint(Spear), HeroEffectSystem.Value(eHeroEffect.SPEAR_POWER_RATE)));
            // The three lines must end up full although the redraw interrupted their filling.
            Assert.Equal([1, 1, 1], tree.ListNodeView[0].Object.GetAllBelow<Slider>().Select(static line => line.Value));

            // With the server refusing, neither the points nor the 300 gems may change, though the
            // player could pay.
            proxy.RefusedMethod = "ResetStatus";
            islander.ResetTree();
            Assert.Equal((1, 300), (Player.Mastery.GetPoint(Spear), Held(Gem)));
            // The popups are closed and the tree is opened anew, so the reset that succeeds starts
            // from a fresh screen.
            proxy.RefusedMethod = null;
            while (PopupManager.StackCount > 0) game.Mouse.Back();
            Open(Spear);
            islander.ResetTree();
            // The spear gets its 20 points back. The rapier keeps the level learned before, 21 - 2
            // = 19, which shows that a reset touches one weapon only.
            Assert.Equal((21, 19, 0), (Player.Mastery.GetPoint(Spear), Player.Mastery.GetPoint(Rapier), Held(Gem)));
            Assert.Equal(0, HeroEffectSystem.Value(eHeroEffect.SPEAR_POWER_RATE));

            MasteryTreeView Open(int weapon)
            {
                var popup = PopupManager.Show<PopupMastery>()!;
                popup.SetType(weapon);
                game.Play(1);
                return popup.TreeView;
            }
        }, proxy.Address);
    }

    [Fact]
    public void A_training_is_shortened_by_an_advert_survives_a_restart_and_is_collected()
    {
        Visit((game, islander) =>
        {
            // A training costs 60 stones, so 59 must not start one.
            Set(Stone, 59);
            islander.Enter("btnMeditation");
            game.Mouse.Tap("btnTrain");
            Assert.Null(Training);
            Set(Stone, 121);
            game.Play(.3);
            Assert.True(IsLit("SKY_ISLAND/MEDITATION_TRAINING_ABLE"));
            game.Mouse.Tap("btnTrain");
            // 121 - 60 leaves 61, enough for another training, yet the badge goes out because one
            // is already running.
            Assert.Equal((61, 4 * 3600, false), (Held(Stone), Training!.Duration, IsLit("SKY_ISLAND/MEDITATION_TRAINING_ABLE")));

            var (end, adverts) = (Training.EndTime, Player.Profile.AdCountMeditationTree);
            game.Mouse.Tap("goButtonWatchAdOn");
            game.Until(() => Training.EndTime != end, "the end of the advert");
            game.Play(.5);
            // The second tap falls into the waiting time between adverts, so only one advert
            // counts: 30 minutes off the end and one fewer left.
            game.Mouse.Tap("goButtonWatchAdOff");
            Assert.Equal((end - 1800, adverts - 1), (Training.EndTime, Player.Profile.AdCountMeditationTree));
            Assert.True(Says("AD_In_CoolTime"));
            game.Close();
        });

        // The advert has cut 4 hours to 3.5. After 3 hours the training still runs, and the 30
        // minutes passed below complete it.
        Machine.Clock.Pass(TimeSpan.FromHours(3));
        Visit((game, islander) =>
        {
            islander.Enter("btnMiniGame");
            Assert.Equal("Concentrate", game.Loop.Scene.Root.GetBelow<PopupMeditationSpine>()!.Object.GetBelow<FigureView>()!.Puppet.Playing);
            game.Mouse.Tap("btnTree");
            game.Mouse.Await("btnFinishNow");
            var attack = WatchPercent(eHeroEffect.ATK_POWER_RATE_UP);

            Machine.Clock.Pass(TimeSpan.FromMinutes(30));
            game.Mouse.Tap("btnCollect");
            Assert.True(Shows(FirstMeditation.GroupName));
            islander.CloseReward();
            Assert.Equal((1, 2, null), (FirstMeditation.CurSpec?.level, attack(), Training));

            game.Mouse.Back();
            game.Mouse.Await("btnTree");
        });
    }

    [Fact]
    public void The_guide_leads_to_the_start_of_a_training_and_to_its_result() => Visit((game, _) =>
    {
        // The mission is found by its type, so the test doesn't depend on its place in the table.
        FastForward.GoToMission(SpecCall.GetGuideMissionAll(eGameTheme.NORMAL).First(static row => row.type == eMissionType.MEDITATION_TREE_COMPLETE).level);
        Set(Stone, 60);
        var player = new Player(game);
        player.FollowGuide();
        Assert.NotNull(Training);

        // Longer than the 4 hours of a training, so following the guide again can collect the
        // result.
        Machine.Clock.Pass(TimeSpan.FromHours(5));
        player.FollowGuide();
        Assert.True(Player.GuideMission.Done);
    });

    /// <summary>
    /// The full price is 240 and half the time left costs 120, also when the training itself is
    /// shorter. The price follows the share of time left, not the hours.
    /// </summary>
    [Theory, InlineData(false, 120), InlineData(true, 120), InlineData(true, 240)]
    public void Finishing_by_gems_costs_the_price_shown_and_the_level_survives_a_crash(bool isTimeReduced, int price)
    {
        long gems = 0;
        Visit((game, islander) =>
        {
            if (isTimeReduced) Player.Meditation.AddTrained(SpecCall.GetMeditationTreeAll().Last(static row => row.upgrade_type == eHeroEffect.TRAINING_TIME_REDUCE));
            Give(game, Gem, 1000);
            Set(Stone, 60);
            islander.Enter("btnMeditation");
            game.Mouse.Tap("btnTrain");
            if (price < 240)
            {
                // Goes just past the middle: of 14400 seconds 7210 pass and 7190 remain, for which
                // 120 is still shown.
                Machine.Clock.Pass(TimeSpan.FromSeconds(Training!.Duration / 2 + 10));
                game.Play(10);
            }
            Assert.True(Shows($"{price}"));

            gems = Held(Gem) - price;
            game.Mouse.Tap("btnFinishNow");
            // Waits until no request is under way, because this run ends without Close and the
            // next one can only know what the server has received.
            game.Until(static () => PopupManager.IsOpened(ePopupType.REWARD) && NetworkManager.CurProcessedRequest is null, "the save");
            Assert.Equal(gems, Held(Gem));
        });
        Visit((_, _) => Assert.Equal((1, gems, null), (FirstMeditation.CurSpec?.level, Held(Gem), Training)));
    }
}
