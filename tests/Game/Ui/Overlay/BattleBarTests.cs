/*
 * Checks what the overlay shows during a battle: stage bar, boss bar and cut-in, raid life bar,
 * clock, pin and minimap. A test brings the battle into a state, either through the battle's own
 * objects or by tapping a button, and lets frames pass so that the views can follow. It then looks
 * up elements by name and compares text, scale, visibility or place. Where timing is open, Until
 * waits for a condition; where it is fixed, Pass plays a set number of seconds.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tests.Battle;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Ui.Overlay;

public sealed class BattleBarTests : OverlayTest
{
    [Fact]
    public void The_stage_bar_counts_the_enemies_down_and_goes_on_with_the_stage()
    {
        EnterStage(12);
        InGameUI.SetInGameMode();
        // A chapter has ten stages, so stage 12 is the second of chapter 2, and stage 7 reads 1-7.
        Assert.Equal("2-2", TextOf("txtCurStage"));
        int total = Battle.StageData!.GetTotalEnemyCount();
        Battle.StageData.AddKillCount();
        Assert.Equal($"{total - 1}", TextOf("txtEnemyAmount"));
        // Starts at 1 because one kill has been counted above; the loop brings the count to
        // exactly the total.
        for (int i = 1; i < total; i++) Battle.StageData.AddKillCount();
        Pass(.5f);
        Assert.Equal(0, Shown("trEnemyProgressRoot").Get<Group>()!.Alpha);

        ((StageBattleController)Battle).ForceGoNextStage();
        Pass(2);
        Assert.Equal("2-3", TextOf("txtCurStage"));
        Assert.Equal(.5f, Shown("sliderProgress").Get<Slider>()!.Value, .001f);
        // At 2-3 the stages 2-1 and 2-2 lie behind, hence two steps done.
        Assert.Equal(2, AllShown("listStepDone").Count);
    }

    /// <summary>
    /// Stage 5 ends in a boss, so its way out is the summons; stage 3 has none and leads on to the
    /// next stage.
    /// </summary>
    [Theory, InlineData(5, "btnBossSummon", "btnNextStage"), InlineData(3, "btnNextStage", "btnBossSummon")]
    public void A_stage_that_repeats_offers_one_way_out(int stage, string offered, string hidden)
    {
        EnterStage(stage);
        Assert.False(IsShown(offered));
        StageBattleController.StageClimbType = eStageClimbType.LOOP;
        // The climb type is a plain static setting, and the bar gets half a second to take notice
        // of it.
        Pass(.5f);
        Assert.False(IsShown(hidden));

        Tap(offered);
        Assert.Equal(eStageClimbType.UP, StageBattleController.StageClimbType);
        Assert.False(IsShown(offered));
        Until(() => stage == 5 ? InGameUI.BossBar!.IsOpen : Player.Stage.CurStage == stage + 1);
    }

    [Fact]
    public void A_wave_button_of_its_own_lets_the_battle_go_on_and_goes()
    {
        EnterStage(5);
        // Built by itself, outside the stage bar, so the button has to manage without the objects
        // that surround it there.
        var button = new SceneObject("Button").Add<WaveBossSummonButton>();
        button.Show();
        Pass(1);
        Assert.Equal(Vector3.One, button.Object.Scale);

        int wave = Battle.StageData!.Wave;
        button.OnButtonClicked();
        Assert.Equal((false, wave + 1), (button.Object.IsActive, Battle.StageData.Wave));
    }

    [Fact]
    public void From_a_chosen_stage_a_button_leads_back_to_the_best_one()
    {
        (Player.Stage.BestStage, Player.Stage.IsStageSelectState) = (7, true);
        Pass(.2f);
        // The tap gives up the chosen stage, so the text goes to the best one and the button has
        // no reason to stay.
        Tap("btnGoToBestStage");
        Pass(1);
        Assert.Equal("1-7", TextOf("txtCurStage"));
        Assert.False(IsShown("btnGoToBestStage"));
    }

    [Fact]
    public void The_boss_has_a_cut_in_without_controls_and_a_bar_that_follows_him_to_his_end()
    {
        EnterStage(5);
        ((StageBattleController)Battle).ForceGoBossWave();
        Until(static () => IsShown("bossRoot"));
        Assert.Equal("STAGE1-5 BOSS", TextOf("txtBossStage"));
        Assert.False(IsShown("goControlPadRoot") || IsShown("topInfo"));

        Until(static () => InGameUI.IsFighting);
        // The fight has begun, but the views need one more frame to show it.
        Step();
        Assert.True(IsShown("goControlPadRoot") && IsShown("topInfo") && IsShown("txtCurBoss") && !IsShown("bossRoot"));

        var boss = InGameUI.BossBar!.Unit!;
        var health = boss.StatModule.Parameter;
        health.Damage(health.MaxHp / 2);
        Assert.Equal($"{Utils.GetAlphabetText(health.Hp)}/{Utils.GetAlphabetText(health.MaxHp)}", TextOf("txtHp"));
        Pass(.5f);
        // The fight goes on during the half second, and the hero may land a blow, so the share may
        // lie somewhat below one half.
        Assert.InRange(Shown("goFillRed").Scale.X, .4f, .5f);

        // Damage takes the health away and KillUnit carries out the death; the test does both
        // itself.
        health.Damage(health.MaxHp);
        boss.KillUnit(null);
        Assert.True(IsShown("stageClearRoot"));
        Until(static () => InGameUI.BossBar!.Shown == 0);
        // The bar must be seen to run empty before it closes, so at a shown value of 0 it is still
        // open.
        Assert.True(InGameUI.BossBar!.IsOpen);
        Until(static () => !InGameUI.BossBar!.IsOpen && !IsShown("stageClearRoot"));
    }

    [Fact]
    public void The_red_bar_is_full_for_a_boss_who_comes_after_the_yellow_one_was_used()
    {
        var boss = MeetBoss();
        var bar = InGameUI.BossBar!;
        // Leaves the bar as an earlier boss would: red scaled to nothing and the yellow fill in
        // use. Init has to go back to red and set it to full width.
        Shown("goFillRed").Scale = new Vector3(0, 1, 1);
        bar.trHpFill = bar.Object.FindBelow("goFillYellow");
        bar.Init(boss);
        Assert.Equal(1, Shown("goFillRed").Scale.X);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_dragons_life_bar_does_not_empty_when_the_hero_falls_or_runs_out_of_time(bool isTimeOut)
    {
        Player.Dungeon.GetDungeon(eDungeonType.BOSSRAID).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.BOSSRAID);
        AwaitFight();
        Assert.Equal(1, Shown("sliderHp").Get<Image>()!.Share, .01f);

        // Both ways of losing must lead to END, and by the next frame the life bar is hidden, not
        // drawn empty.
        if (isTimeOut) Battle.TimerOut();
        else Hero.ForceKill();
        Assert.Equal(eBattleState.END, Battle.State);
        Step();
        Assert.False(IsShown("sliderHp"));
    }

    [Fact]
    public void The_arrow_above_the_guide_bar_does_not_lie_on_a_boss_fight()
    {
        // Proves that the arrow is visible to begin with; otherwise the 0 below would say nothing
        // about the boss.
        Assert.Equal(1, Shown("goHudGuide").Get<Group>()!.Alpha);
        MeetBoss();
        Assert.Equal(0, Shown("goHudGuide").Get<Group>()!.Alpha);
    }

    [Fact]
    public void A_clock_that_has_run_out_leaves_no_empty_plate()
    {
        MeetBoss();
        Assert.True(IsShown("goClock"));
        // Resetting the timer ends it at once. The health text is checked along with the clock to
        // show that the bar itself remains open.
        Battle.StageData!.GetTimer()!.ResetCoolTime();
        Step();
        Assert.Equal((true, false), (IsShown("txtHp"), IsShown("goClock")));
    }

    [Fact]
    public void A_pin_at_the_edge_points_to_a_boss_who_is_out_of_sight()
    {
        var boss = MeetBoss();
        Assert.False(IsShown("trNavPin"));
        // Thirty units to the right take the boss out of view, so the pin stops at 95 percent of
        // the view's width, and its image lies further right, on the side where he is.
        boss.Object.WorldPosition = Hero.Position + new Vector3(30, 0, 0);
        Step();
        var pin = Shown("trNavPin");
        Assert.Equal(.95f * Rendering.ViewSize.X, pin.WorldPosition.X, .1f);
        Assert.True(pin.GetBelow<Image>()!.Object.WorldPosition.X > pin.WorldPosition.X + 20);
    }

    [Fact]
    public void A_cut_in_begins_its_two_seconds_anew_and_ends_with_the_battle()
    {
        // With game time stopped, the cut-in has to run on real time.
        Time.Scale = 0;
        InGameUI.CutScene!.PlayGuardian();
        Pass(1.5f);
        InGameUI.CutScene.PlayGuardian();
        // Three seconds after the first start the picture is still there, because the second start
        // at 1.5 counts anew; 0.6 more make 2.1 and end it.
        Pass(1.5f);
        Assert.True(IsShown("guardianRoot"));
        Pass(.6f);
        Assert.False(IsShown("guardianRoot"));

        InGameUI.CutScene.PlayGuardian();
        InGameUI.SetInGameMode();
        // No frame has passed since SetInGameMode, so the cut-in must end within that call.
        Assert.False(IsShown("guardianRoot"));
    }

    [Fact]
    public void The_minimap_follows_a_unit_and_gives_its_marker_back_with_it()
    {
        AwaitFight();
        var tracker = Hero.Object.Add<MiniMapTracker>();
        PopupMiniMap.AddTracker(tracker);
        // Added twice on purpose: a second marker for the same tracker would be left over at the
        // end.
        PopupMiniMap.AddTracker(tracker);
        var map = Templates.Build<PopupMiniMap>(LobbyUI.Instance!.Object, isActive: false);
        map.Show();
        Until(static () => IsShown("imgCombat"));

        var field = Battle.CurBG!;
        // Stops the hero from walking off the spot where he is put next.
        Time.Scale = 0;
        // Inside brings the far point back into the field, so the hero stands in its corner and
        // the marker within one unit of the window's.
        Hero.Object.WorldPosition = field.Inside(new Vector3(1000, 0, 1000));
        Step();
        Assert.True(Vector2.Distance(Shown("rtWindow").Rect!.InWorld.Max, Shown<MiniMapMarker>().Object.WorldPosition.AsVector2()) < 1);

        tracker.Destroy();
        Pass(.1f);
        Assert.Empty(map.Object.GetAllBelow<MiniMapMarker>());
    }

    [Fact]
    public void Counting_numbers_and_running_bars_allocate_nothing()
    {
        Unlock(eContentUnlockKey.SKILL_AUTO);
        Tap(Shown<ButtonAutoBattle>().Object);
        var pet = Player.Pet.DicItems.Values.First();
        pet.Increase(1);
        Player.Pet.EquipItem(pet.Id, 0);
        var boss = MeetBoss().StatModule.Parameter;
        var gold = Shown<TopInfo>().ListCurrencyView[0];

        // The first turns fill pools and draw each digit for the first time.
        long least = long.MaxValue;
        // Stops at the first turn that allocates nothing and gives up after twenty; one clean turn
        // shows that the steady state needs no memory.
        for (int turn = 0; turn < 20 && least > 0; turn++)
        {
            // Keeps the hero alive, since a defeat would end the boss fight being measured.
            Hero.Heal(Hero.StatModule.Parameter.MaxHp);
            ItemSystem.AddItem((int)eCurrencyType.GOLD, 12345, "test", "test");
            string shownBefore = gold.Object.GetBelow<Label>()!.Text;
            long before = GC.GetAllocatedBytesForCurrentThread();
            // One percent a turn takes at most a fifth of the boss's health in twenty turns, so
            // the bar keeps moving and stays open.
            boss.Damage(boss.MaxHp / 100);
            Battle.StageData!.OnKillCountChanged.Raise();
            for (int frame = 0; frame < 40; frame++) Loop.Step(draw: true);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
            // The number must have changed, or the zero could come from a display that did no
            // work.
            Assert.NotEqual(shownBefore, gold.Object.GetBelow<Label>()!.Text);
        }
        Assert.True(InGameUI.BossBar!.IsOpen && ButtonAutoBattle.IsActive);
        Assert.Equal(0, least);
    }
}
