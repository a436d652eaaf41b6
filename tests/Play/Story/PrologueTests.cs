using Thornvale.Engine.Figures;
using Thornvale.Engine.Screens;
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Story;

public sealed class PrologueTests : StoryTest
{
    const string PagesTurned = "2NO 3NO 4NO 5NO 6NO 6NO", BattlesSkipped = PagesTurned + " 7YES 8YES 9YES 10YES 11YES 12YES";

    static readonly Dictionary<string, Func<bool>> Moments = new()
    {
        ["the third page"] = static () => ScenarioBattleController.PrologueStep == 3,
        ["the guardian"] = static () => InGameManager.Hero!.Module<HeroGuardianModule>()!.GuardianSkill is { Pending: true },
        ["just before the mage's flash"] = static () => Mage is not null && TimeManager.MultTimeScale is > 0 and < 1,
        ["frozen time"] = static () => Mage is not null && TimeManager.MultTimeScale == 0,
        ["a dialogue"] = static () => StoryReader.IsTalking,
        ["a fade between scenes"] = static () => ScenarioBattleController.PrologueStep == 9,
        ["Arger's fight"] = static () => ScenarioBattleController.PrologueStep == 11 && IsFighting,
    };

    static UnitBase? Mage => UnitSpawner.ListAlivedEnemy.Find(static unit => unit is BossDarkMagePrologue);

    [Fact]
    public void A_new_player_watches_it_all_keeps_nothing_that_it_lent_and_then_meets_the_first_tutorial()
    {
        Run(game =>
        {
            game.HasTutorials = true;
            var reader = Begin(game);
            var steps = RecordSteps();
            game.Mouse.Back();
            game.Play(1);
            Assert.True(PopupManager.IsOpened(ePopupType.PROLOGUE_CUTSCENE));

            reader.ReadUntil(Moments["frozen time"]);
            Assert.Equal(3, PDManager.Data.Weapon.ListEquippedItem.Count(static weapon => weapon is not null));
            Assert.Single(ActorReference.ListReference, static actor => actor.Get<ActorBase>()!.Anim.Get<Figure>()!.Playing == "Idle");
            double weakest = 1;
            int framesWithoutCast = 0;
            reader.ReadUntil(() =>
            {
                if (IsFighting && Mage is { CurPlayingSkill: null }) framesWithoutCast++;
                var health = InGameManager.Hero!.StatModule.Parameter;
                if (Moments["Arger's fight"]()) weakest = Math.Min(weakest, health.Hp / health.MaxHp);
                return StoryReader.IsOver;
            });

            Assert.InRange(weakest, .6, .999);
            Assert.InRange(framesWithoutCast, 0, 5);
            Assert.Equal(StepsOf(0), steps);
            Assert.Equal((1, 1, 0L), (Record.CurStage, Record.ClearCount, PDManager.Data.Level.AccExp));
            Assert.Single(PDManager.Data.Weapon.ListEquippedItem, static weapon => weapon is not null);
            Assert.False(ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.GUARDIAN_AUTO));
            new Player(game).FollowGuide();
            game.Until(() =>
            {
                if (PDManager.Data.GuideMission.Done) new Player(game).FollowGuide();
                return TutorialManager.IsPlaying;
            }, "the first tutorial", 120);
            game.Close();
        });
        Run(game =>
        {
            Begin(game);
            Assert.Equal(eBattleMode.STAGE, InGameManager.BattleMode);
        });
    }

    [Fact]
    public void The_lobby_is_covered_until_the_first_page_is_drawn() => Run(game =>
    {
        game.HasPrologue = true;
        game.Enter();
        Assert.True(LobbyUI.FadeInOutPanel.Get<Canvas>() is { Object.IsActive: true, IsOnTop: true });
    });

    [Theory]
    [InlineData("the third page", 1, "2NO 3NO 4YES 5YES 6YES 7NO 7NO 9NO 10NO 11NO 12NO")]
    [InlineData("the guardian", 0, BattlesSkipped)]
    [InlineData("just before the mage's flash", 0, BattlesSkipped)]
    [InlineData("frozen time", 0, BattlesSkipped)]
    [InlineData("a dialogue", 1, PagesTurned + " 8NO 8NO 9NO 10NO 11NO 12NO")]
    [InlineData("a fade between scenes", 1, PagesTurned + " 8YES 8YES 9NO 10NO 11NO 12NO")]
    public void One_press_of_skip_leads_into_the_first_stage(string moment, int clears, string events) => RunReporting(events, game =>
    {
        Begin(game).ReadUntil(Moments[moment]);
        if (moment == "just before the mage's flash") game.Play(.7);
        game.Mouse.Tap(game.Mouse.Await("goSkip", "goButtonSkip"));

        Assert.True(game.Within(2, static () => !Adventurer.IsAway));
        AssertBackInStage(game);
        Assert.Equal((1, clears, 10101), (Record.CurStage, Record.ClearCount, PDManager.Data.Weapon.CurUsed!.SpecItem.id));
    });

    [Theory]
    [InlineData(false, true, PagesTurned + " 7YES 7YES 9YES 10YES 11YES 12YES")]
    [InlineData(true, false, PagesTurned)]
    [InlineData(false, false, PagesTurned)]
    public void The_options_leave_out_the_battles_or_the_scenes(bool hasBattles, bool hasScenes, string events) => RunReporting(events, game =>
    {
        var reader = Begin(game);
        SetOption(eOption.PROLOGUE_BATTLE_ON, hasBattles);
        SetOption(eOption.PROLOGUE_TIMELINE_ON, hasScenes);
        var steps = RecordSteps();
        bool hasMetMage = false;
        reader.ReadUntil(() =>
        {
            hasMetMage |= Mage is not null;
            return StoryReader.IsOver;
        });

        Assert.Equal(hasBattles, hasMetMage);
        Assert.Equal(hasScenes ? StepsOf(0) : [], steps);
        AssertBackInStage(game);
        Assert.Equal((1, 1, 10101), (Record.CurStage, Record.ClearCount, PDManager.Data.Weapon.CurUsed!.SpecItem.id));
    });

    [Theory]
    [InlineData(true), InlineData(false)]
    public void It_starts_again_after_a_crash_or_a_defeat(bool crashes)
    {
        Run(game =>
        {
            Begin(game).ReadUntil(crashes ? static () => PDManager.Data.Weapon.CurUsed!.SpecItem.id == 12101 : Moments["Arger's fight"]);
            if (!crashes)
            {
                InGameManager.Hero!.ForceKill();
                AssertBackInStage(game);
                Assert.True(PopupManager.IsOpened(ePopupType.DUNGEON_FAIL));
            }
            var save = PDManager.SaveImmediatelyAll(SaveType.Sync);
            game.Until(() => save.IsDone, "the save");
        });
        Run(game =>
        {
            Begin(game).SkipPictures();
            AssertBackInStage(game);
            Assert.Equal(10101, PDManager.Data.Weapon.CurUsed!.SpecItem.id);
        });
    }

    /// <param name="events">The step and the answer of each PROLOGUE_SKIP event that must arrive.</param>
    void RunReporting(string events, Action<GameRun> play)
    {
        using var endpoint = new AnalyticsRecorder();
        Run(game =>
        {
            endpoint.Connect();
            play(game);
            game.Close();
            game.Until(static () => NetDispatcher.PendingPosts == 0, "the last post");
        });
        // Batches are posted concurrently and may overtake each other.
        Assert.Equal(events.Split(' ').Order(), endpoint.Named("PROLOGUE_SKIP").Select(static sent => $"{sent["step"]}{sent["skip"]}").Order());
    }

    static void SetOption(eOption option, bool isOn)
    {
        var data = SpecDataManager.Instance!;
        data.SpecContentsOption.Get(option.ToString())!.value = isOn ? 1 : 0;
        data.Init();
    }

    static StoryReader Begin(GameRun game)
    {
        game.HasPrologue = true;
        game.Enter();
        return new StoryReader(game);
    }
}
