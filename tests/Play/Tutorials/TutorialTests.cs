/*
 * Plays the tutorials in a running game and checks that they reach their end, block only what they
 * should and leave the game usable. Most tests enter the game, bring about a trigger through
 * TutorialSetup and let a TutorialFollower do what the steps ask, while its Reading callback looks
 * at each step as it is read. Others stop halfway and disturb the tutorial with a popup, a defeat,
 * a dead server or a vanished control. AssertGameIsFree holds the conditions that a finished or
 * stopped tutorial must leave behind.
 */
using System.Numerics;
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Screens;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Meditation;
using Thornvale.Game.Ui.Quests;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Screens;

namespace Thornvale.Play.Tests.Tutorials;

public sealed class TutorialTests : PlayTest
{
    /// <summary>
    /// Finds the cases by reflection: each concrete subclass of TutorialBase gives one, so a new
    /// tutorial is tested without an entry here. The class name after "Tutorial_" must be a member
    /// of eTutorialType, as Tutorial_PET would give PET. A name that does not fit makes the
    /// enumeration throw and is not passed over.
    /// </summary>
    public static TheoryData<eTutorialType> Scripts =>
        [.. typeof(TutorialBase).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(TutorialBase)) && !type.IsAbstract)
            .Select(static type => Enum.Parse<eTutorialType>(type.Name["Tutorial_".Length..]))];

    [Theory, MemberData(nameof(Scripts))]
    public void A_tutorial_starts_on_its_trigger_and_is_played_to_its_end(eTutorialType type) => Run(game =>
    {
        game.Enter();
        var script = new TutorialSetup(Machine, game).Trigger(type);
        // The steps are counted before the play and compared with the number of Reading calls
        // afterwards, so a tutorial that breaks off, or passes over a step, fails in AssertWhole
        // even if it ends cleanly.
        int shown = 0, steps = script.Steps.Count;
        new TutorialFollower(game)
        {
            Reading = (_, step) =>
            {
                shown++;
                Assert.Empty(TextChecker.Read(TutorialManager.UI.Dialogue.Object));
                AssertInViewBesideTheDialogue(step);
                AssertArrowMeetsNoWords(game);
                Assert.DoesNotContain(TutorialManager.UI.TutorialPanel.GetAllBelow<GuidePointer>(), static guide => guide.IsActivated);
            },
        }.Follow(script);

        AssertWhole(game, shown, steps);
        AssertGameIsFree();
    });

    [Theory, MemberData(nameof(Scripts))]
    public void A_tutorial_is_played_to_its_end_by_clicks_with_a_slow_server(eTutorialType type)
    {
        // The game is given the proxy's address while TutorialSetup still works on Machine itself,
        // so only the game's own calls are held up.
        using var slow = new SlowLine(Machine.Address);
        Run(slow.Address, game =>
        {
            game.Enter();
            var script = new TutorialSetup(Machine, game).Trigger(type);
            // Comes after the trigger, so that entering the game and the setup run at full speed.
            // From here on a request is held for four seconds before its call may pass.
            slow.Delay(game, seconds: 4);
            int shown = 0, steps = script.Steps.Count;
            new TutorialFollower(game) { PrefersClicks = true, Reading = (_, _) => shown++ }.Follow(script);

            AssertWhole(game, shown, steps);
            AssertGameIsFree();
        });
    }

    [Theory]
    [InlineData(eTutorialType.FOX_ORB_EVOLVE_1, true)]
    [InlineData(eTutorialType.FOX_ORB_EVOLVE_2, true)]
    [InlineData(eTutorialType.FOX_ORB_EVOLVE_2, false)]
    public void An_orb_tutorial_leads_to_the_orbs_from_a_closed_page(eTutorialType type, bool clicks) => Run(game =>
    {
        game.Enter();
        var script = new TutorialSetup(Machine, game).Trigger(type);
        // Line numbers are compared here and not counts, so steps may be passed over as long as
        // the last one is read.
        int last = script.Steps[^1].Line, read = 0;
        new TutorialFollower(game)
        {
            PrefersClicks = clicks,
            Reading = (_, step) =>
            {
                // Takes the page away from under the tutorial at its first line, so that the later
                // steps have to find their way to the orbs from the bare lobby.
                if (step.Line == 1) LobbyUI.BottomTab!.ResetTab();
                read = step.Line;
            },
        }.Follow(script);
        game.Play(1);

        Assert.Equal(last, read);
        // The two evolution tutorials end differently: the first with the orb popup open, the
        // second with it closed. Comparing both sides for equality checks either case.
        Assert.Equal(type == eTutorialType.FOX_ORB_EVOLVE_1, PopupManager.IsOpened(ePopupType.DUNGEON_ORB));
        AssertGameIsFree();
    });

    /// <summary>
    /// The training tutorial leads through the growth tab, so the news that this tab has opened is
    /// dropped. The dungeon tab plays no part in it, so its notice is kept back and shown when the
    /// tutorial is over.
    /// </summary>
    [Theory, InlineData(eContentUnlockKey.TAB_DUNGEON, true), InlineData(eContentUnlockKey.TAB_GROWTH, false)]
    public void What_opens_is_told_after_a_tutorial_unless_that_has_used_it(eContentUnlockKey opened, bool isTold) => Run(game =>
    {
        game.Enter();
        var script = new TutorialSetup(Machine, game).Trigger(eTutorialType.TRAIN);
        PopupManager.ShowUnlock(opened);
        game.Play(1);
        Assert.False(PopupManager.IsOpened(ePopupType.TOAST));
        new TutorialFollower(game).Follow(script);
        game.Play(1);
        Assert.Equal(isTold, PopupManager.IsOpened(ePopupType.TOAST));
    });

    [Fact]
    public void A_tutorial_interrupts_neither_a_boss_s_entrance_nor_its_fall() => Run(game =>
    {
        game.Enter();
        CallBoss(game, 5);
        AwaitTutorial();
        // The tutorial was forced while the boss was still entering. That the battle already
        // stands at BATTLE when it plays shows that it waited for the entrance to finish.
        Assert.Equal(eBattleState.BATTLE, InGameManager.Battle!.State);

        // Without this IsPlaying would still be true from the first round, and the second wait
        // would end at once without testing anything.
        TutorialManager.ResetTutorial();
        FellBoss();
        AwaitTutorial();
        // The boss stood on stage 5 and his fall moves the player to 6, so a 6 at this moment
        // means that the victory was completed before the tutorial began.
        Assert.Equal(6, PDManager.Data.Stage.CurStage);

        void AwaitTutorial()
        {
            PDManager.Data.Tutorial.CompletedIds.Remove((int)eTutorialType.DUNGEON_GEM);
            _ = TutorialManager.ReserveTutorial(eTutorialType.DUNGEON_GEM, force: true);
            game.Until(static () => TutorialManager.IsPlaying, "the tutorial");
        }
    });

    [Fact]
    public void The_hero_is_silent_while_a_tutorial_speaks() => Run(game =>
    {
        StartQuestTutorial(game);
        var remark = FXSpeechBubble.Say(
            "Hup!", 60, eSpeechBubbleType.NORMAL, eSpeechBubbleSpeakerType.NORMAL, InGameManager.Hero!.Object, eSpeechBubbleOrderLevel.THREE);
        game.Play(1);
        Assert.False(remark.IsSeen);
        TutorialManager.ResetTutorial();
        game.Play(1);
        // The same remark has to come back, so a tutorial may only hide a speech bubble and must
        // not discard it.
        Assert.True(remark.IsSeen);
    });

    [Theory, InlineData(false), InlineData(true)]
    public void A_defeat_before_the_tabs_are_open_points_at_the_guide(bool clicks) => Run(game =>
    {
        game.Enter();
        var marked = new List<bool>();
        PDManager.Data.Tutorial.CompletedIds.Remove((int)eTutorialType.FIRST_NORMAL_DEATH);
        // A new hero is no match for stage 301 and falls there without further help, which sets
        // off the tutorial. The fight has to be lost first, hence the longer wait of 120 seconds.
        // The id was removed so that the tutorial counts as not yet played.
        FastForward.GoToStage(301);
        game.Until(() => TutorialManager.IsPlaying, "the tutorial", seconds: 120);
        new TutorialFollower(game)
        {
            PrefersClicks = clicks,
            Reading = (_, step) =>
            {
                if (step.Marker is not null) marked.Add(TutorialManager.Highlighted.All(static element => element.CanBeClicked));
            },
        }.Follow();

        // Two entries are expected because two steps carry a marker, and at both all highlighted
        // elements must be clickable. A missing or additional marked step fails too, as the lists
        // must have the same length.
        Assert.Equal([true, true], marked);
        AssertGameIsFree();
    });

    [Fact]
    public void Another_defeat_does_not_darken_the_words_about_the_first() => Run(game =>
    {
        game.Enter();
        new TutorialSetup(Machine, game).Trigger(eTutorialType.FIRST_NORMAL_DEATH);
        game.Until(static () => TutorialManager.UI.Dialogue.TakesTap, "the first line");
        InGameManager.Hero!.ForceKill();
        game.Until(static () => LobbyUI.FadeInOutPanel.IsRunning, "the fade");
        // Makes sure that there are still words on the screen to be covered. If the dialogue had
        // ended, the check of the fade's canvas below would prove nothing.
        Assert.False(TutorialManager.UI.Dialogue.IsDone);
        Assert.False(LobbyUI.FadeInOutPanel.Get<Canvas>()!.IsOnTop);
    });

    /// <summary>The tutorial stops the time after which it would close.</summary>
    [Fact]
    public void A_hint_closes_when_the_tutorial_for_its_task_begins() => Run(static game =>
    {
        game.Enter();
        game.Play(1);
        PopupManager.ShowToast("Guide_Desc_007".Localize());
        game.Play(.5);
        TutorialManager.CallTutorial(eTutorialType.WEAPON_SWITCHING);
        game.Play(1);
        Assert.False(PopupManager.IsOpened(ePopupType.TOAST));
    });

    [Theory, InlineData(false), InlineData(true)]
    public void The_guardian_tutorial_skips_what_the_player_has_done_himself(bool isEquipped) => Run(game =>
    {
        game.Enter();
        var guardians = PDManager.Data.Guardian;
        var phoenix = guardians.Guardians[0];
        guardians.UnlockGuardian(phoenix.Id);
        // The guardian is unlocked in both cases and worn in only one. When he is worn, the steps
        // that ask for equipping have nothing left to do, yet the last line must still be read and
        // the same guardian be worn at the end.
        if (isEquipped) guardians.EquipGuardian(phoenix.Id);
        var script = new TutorialSetup(Machine, game).Trigger(eTutorialType.GUARDIAN_AWAKE_EQUIP);
        int last = script.Steps[^1].Line, read = 0;
        new TutorialFollower(game) { Reading = (_, step) => read = step.Line }.Follow(script);

        Assert.Equal(last, read);
        Assert.Equal(phoenix.Id, guardians.EquippedId);
        AssertGameIsFree();
    });

    /// <summary>
    /// The number shifts which pets are worn: at 0 the slots hold owned[0], owned[1] and so on, at
    /// 1 they begin with owned[1] and leave the first pet out. Four owned pets suffice only while
    /// PlayerPet.Slots is at most 3; with more slots the second case would read past the list.
    /// </summary>
    [Theory, InlineData(0), InlineData(1)]
    public void The_pet_tutorial_leaves_the_worn_pets_alone(int firstWorn) => Run(game =>
    {
        game.Enter();
        var pets = PDManager.Data.Pet;
        var owned = pets.All.Take(4).ToList();
        foreach (var pet in owned) new FastForward(Machine, game).Give(pet.Id, 1);
        // It teaches the first pet, which the hero wears, or does not although his slots are full.
        for (int slot = 0; slot < PlayerPet.Slots; slot++) pets.EquipItem(owned[firstWorn + slot].Id, slot);
        var worn = pets.ListEquippedId;
        int read = 0;
        new TutorialFollower(game) { Reading = (_, step) => read = step.Line }.Follow(new TutorialSetup(Machine, game).Trigger(eTutorialType.PET));

        Assert.Equal(5, read);
        Assert.Equal(worn, pets.ListEquippedId);
        AssertGameIsFree();
    });

    [Fact]
    public void The_costume_tutorial_leaves_a_worn_costume_on_and_its_chosen_tab_marked() => Run(game =>
    {
        game.Enter();
        var wardrobe = PDManager.Data.Costume;
        var costume = wardrobe.All.First(static costume => costume.WeaponType == eWeaponType.RAPIER);
        ItemSystem.AddItem(costume.Id, 1, "test", "test");
        Assert.True(wardrobe.EquipItem(costume.Id));
        bool isMarked = false;
        new TutorialFollower(game)
        {
            PrefersClicks = true,
            Reading = (_, step) =>
            {
                // The tabs can only be looked at while the costume popup is open, which is so at
                // marker 6. As isMarked starts as false, the test also fails when that marker is
                // never reached.
                if (step.Marker == 6) isMarked = PopupManager.GetOpened<PopupCostume>()!.Object.FindBelow("tabGroupWeapon")!.GetAllBelow<Tab>().Exists(static tab => tab.IsChosen);
            },
        }.Follow(new TutorialSetup(Machine, game).Trigger(eTutorialType.SUMMON_COSTUME));

        Assert.True(isMarked);
        Assert.Equal(costume, wardrobe.DicEquippedItem[eWeaponType.RAPIER]);
        AssertGameIsFree();
    });

    [Fact]
    public void The_back_key_rests_also_while_a_tutorial_waits_for_the_player_to_close_a_popup() => Run(game =>
    {
        game.Enter();
        // Opened before the trigger, so that the tutorial finds a popup in its way and waits for
        // the player to close it. During that wait IsBlocking is false, which is what the test
        // waits for next.
        PopupManager.Show(ePopupType.REWARD);
        _ = new TutorialSetup(Machine, game).Trigger(eTutorialType.EQUIP_MULTI_WEAPONS);
        game.Until(static () => !TutorialManager.UI.IsBlocking, "the wait in which the screen is free");
        game.Mouse.Back();
        game.Mouse.Back();
        // A stack of exactly one shows both things: the two presses have neither closed the reward
        // popup nor put another on top of it.
        Assert.True(PopupManager.IsOpened(ePopupType.REWARD) && PopupManager.StackCount == 1);
    });

    [Fact]
    public void Messages_keep_to_the_lane_of_the_popup_that_a_tutorial_waits_for() => Run(game =>
    {
        game.Enter();
        PopupManager.Show(ePopupType.REWARD);
        _ = new TutorialSetup(Machine, game).Trigger(eTutorialType.EQUIP_MULTI_WEAPONS);
        game.Until(static () => !TutorialManager.UI.IsBlocking, "the wait in which the screen is free");
        // The search goes upwards from the lane, so a hit means that messages appear inside the
        // reward popup, although a tutorial is playing at the same time.
        Assert.NotNull(MessageLane.Current!.Object.GetInParents<PopupReward>());
    });

    [Fact]
    public void A_notice_from_a_tutorials_wait_is_shown_after_the_tutorial() => Run(game =>
    {
        game.Enter();
        PopupManager.Show(ePopupType.REWARD);
        _ = new TutorialSetup(Machine, game).Trigger(eTutorialType.EQUIP_MULTI_WEAPONS);
        game.Until(static () => !TutorialManager.UI.IsBlocking, "the wait in which the screen is free");
        PopupManager.ShowToast("Pets", eToastType.CONTENT_UNLOCK);
        // Closing the popup ends the wait and lets the tutorial go on to a blocking step. The
        // notice was asked for before that, while the screen was free, and must still be held back
        // until the tutorial is over.
        PopupManager.Hide(ePopupType.REWARD);
        game.Until(static () => TutorialManager.UI.IsBlocking, "the tutorial's next step");
        Assert.False(PopupManager.IsOpened(ePopupType.TOAST));

        TutorialManager.ResetTutorial();
        game.Play(.1);
        Assert.True(PopupManager.IsOpened(ePopupType.TOAST));
    });

    [Fact]
    public void The_gear_tutorial_opens_the_heros_page_also_for_a_player_who_has_just_done_so() => Run(game =>
    {
        game.Enter();
        var script = new TutorialSetup(Machine, game).Trigger(eTutorialType.EQUIP_MULTI_WEAPONS);
        game.Until(static () => !TutorialManager.UI.IsBlocking, "the wait in which the screen is free");
        // The player opens the hero's page himself while the tutorial waits, before the follower
        // starts. The step that leads to this page therefore meets a page that is already open,
        // and must not get stuck on it.
        game.Mouse.Tap(LobbyUI.TabButton(eTabMenuType.HERO_INFO)!.Object);
        int last = script.Steps[^1].Line, read = 0;
        new TutorialFollower(game) { Reading = (_, step) => read = step.Line }.Follow(script);

        Assert.Equal(last, read);
        AssertGameIsFree();
    });

    [Fact]
    public void A_step_whose_control_goes_away_ends_the_tutorial_and_puts_the_control_back() => Run(game =>
    {
        var button = StartQuestTutorial(game);
        button.SetActive(false);
        game.Play(3);

        AssertGameIsFree();
        // The control leaves its place in the scene while it is highlighted. Finding MainHudUI
        // among its parents shows that it went back there, although it was inactive when the
        // tutorial ended.
        Assert.NotNull(button.GetInParents<MainHudUI>());
    });

    [Fact]
    public void The_board_tutorial_ends_for_a_player_who_has_no_play_left() => Run(game =>
    {
        game.Enter();
        var script = new TutorialSetup(Machine, game).Trigger(eTutorialType.MEDITATION_MINIGAME);
        const int plays = (int)eCurrencyType.MEDITATION_MINIGAME_POINT;
        // Spends the whole balance after the trigger, so that the tutorial comes to ask for a play
        // that cannot be paid. It then has to end by itself and not wait for a move that is
        // impossible.
        ItemSystem.UseItem(plays, ItemSystem.GetAmount(plays), "test", "test");

        new TutorialFollower(game).Follow(script);
        AssertGameIsFree();
    });

    [Fact]
    public void The_prepared_chain_cannot_be_spent_before_the_step_that_asks_for_it() => Run(game =>
    {
        game.Enter();
        var script = new TutorialSetup(Machine, game).Trigger(eTutorialType.MEDITATION_MINIGAME);
        const int plays = (int)eCurrencyType.MEDITATION_MINIGAME_POINT;
        var before = ItemSystem.GetAmount(plays);
        new TutorialFollower(game)
        {
            Reading = (_, step) =>
            {
                if (step.Line != 4) return;

                var cells = PopupManager.GetPopup<PopupMeditationMinigame>()!.GameView.Cells.ToDictionary(static cell => cell.Idx);
                game.Mouse.Drag(cells[2].Object.Rect!.InWorld.Center, cells[16].Object.Rect!.InWorld.Center);
                Assert.Equal(before, ItemSystem.GetAmount(plays));
            },
        }.Follow(script);

        // Exactly one play is gone in the end: the early drag was free, and the step that asks for
        // the chain used the one that is missing.
        Assert.Equal(before - 1, ItemSystem.GetAmount(plays));
    });

    [Fact]
    public void The_guardian_tutorial_calls_the_phoenix_although_the_prologue_used_the_free_gauge() => Run(game =>
    {
        // Set before the game is entered, so that it starts with one call on record, as it would
        // after the prologue. The 2 at the end is this call and the one that the tutorial adds.
        PlayerSettings.GuardianCalls.Value = 1;
        game.Enter();
        new TutorialFollower(game).Follow(new TutorialSetup(Machine, game).Trigger(eTutorialType.GUARDIAN_AWAKE_EQUIP));

        Assert.Equal(2, PlayerSettings.GuardianCalls.Value);
    });

    [Theory]
    [InlineData(eTutorialType.GUARDIAN_BLESS)]
    [InlineData(eTutorialType.GUARDIAN_LEVELUP)]
    [InlineData(eTutorialType.COSTUME_LEVELUP)]
    [InlineData(eTutorialType.SUMMON_COSTUME)]
    public void Earlier_guide_rewards_pay_for_what_a_tutorial_asks(eTutorialType type) => Run(game =>
    {
        game.Enter();
        new TutorialFollower(game).Follow(new TutorialSetup(Machine, game).Trigger(type));
        game.Play(2);

        // The test itself hands out no currency. The finished guide mission is the sign that what
        // the tutorial asked for could be paid and was really done.
        Assert.True(PDManager.Data.GuideMission.Done);
    });

    [Fact]
    public void The_card_guide_opens_with_the_cards_and_pages_to_its_end() => Run(game =>
    {
        game.Enter();
        PDManager.Data.Tutorial.CompletedIds.Remove((int)eTutorialType.MONSTER_CARD);
        // Goes one stage beyond the value that opens the cards, so for a value of 20 it would go
        // to stage 21.
        FastForward.GoToStage(SpecCall.GetContentUnlock(eContentUnlockKey.MONSTERCARD)!.value + 1);
        // The presses lead from the first page to the second, back to the first, then on to the
        // second and third, where the button for the end is pressed. Both directions are used in
        // this way.
        foreach (string button in (string[])["goBtnNext", "goBtnPrev", "goBtnNext", "goBtnNext", "goBtnDone"]) game.Mouse.Tap(button);

        Assert.False(PopupManager.IsOpened(ePopupType.TUTORIAL_GUIDE));
        Assert.False(TutorialManager.CheckTutorial());
    });

    [Fact]
    public void A_step_that_throws_ends_the_tutorial()
    {
        using var game = new GameRun(Machine);
        game.Enter();
        TutorialManager.CallTutorial(eTutorialType.ALBUM_LEVELUP);

        // Skipping ahead reaches the step that works on the album, which was never opened.
        TutorialManager.CurPlayingTutorial!.PlayNextStep();
        TutorialManager.CurPlayingTutorial.PlayNextStep();
        game.Play(1);

        // Exactly one error may be logged, so a failing step must not be run again each frame. Its
        // text names the tutorial and the step: from step 1, two skips lead to step 3.
        Assert.Contains("ALBUM_LEVELUP step 3", Assert.Single(game.Errors).ToString());
        AssertGameIsFree();
    }

    [Fact]
    public void The_network_error_can_be_answered_above_a_tutorial() => Run(game =>
    {
        StartQuestTutorial(game);
        // Stopped only when the tutorial is already up, so that the error popup has to come above
        // it and its button must be within reach although the tutorial blocks the rest.
        Machine.StopServer();
        _ = NetworkManager.RequestGetHardCurrency();
        game.Mouse.Await(LanguageManager.GetPopupNetworkErrorButtonRetry());
        // Has to come before the tap, as a retry against a stopped server would only fail again.
        Machine.StartServer();
        game.Mouse.Tap(LanguageManager.GetPopupNetworkErrorButtonRetry());

        // Takes no script, as it carries on with the tutorial that was playing before the error.
        new TutorialFollower(game).Follow();
        Assert.True(PopupManager.IsOpened(ePopupType.QUEST));
    });

    [Fact]
    public void Only_the_highlighted_control_works_and_a_killed_tutorial_does_not_return()
    {
        Run(game =>
        {
            var button = StartQuestTutorial(game);
            game.Mouse.Back();
            Assert.Equal([button], game.Mouse.Controls);
            // The empty stack shows that the back key opened nothing, and the scale of 0 that the
            // tutorial holds the time of the game.
            Assert.Equal((0, 0f), (PopupManager.StackCount, Time.Scale));
            game.Play(30);
        });
        // The second run uses the same Machine, so it meets the player whose quest tutorial was
        // broken off in the first. With HasTutorials set, it must still not start again within
        // five seconds.
        Run(game =>
        {
            game.HasTutorials = true;
            game.Enter();
            game.Play(5);
            AssertGameIsFree();
        });
    }

    static void AssertWhole(GameRun game, int shown, int steps) =>
        Assert.True(steps == shown, $"It ended after {shown} of {steps} steps.\n{string.Join('\n', game.Warnings)}");

    static void AssertGameIsFree()
    {
        Assert.False(TutorialManager.IsPlaying);
        Assert.Equal(1, TimeManager.BaseTimeScale);
        bool hasArrow = Loop.Current.Scene.Root.GetBelow<GuideMissionUI>()!.Object.FindBelow("goHudGuide")!.IsActiveSelf;
        // Checks both directions: the arrow has to be there while the guide mission is among the
        // first ones, and has to be gone afterwards.
        Assert.True(hasArrow == GuideMissionSystem.IsAmongTheFirst, $"The arrow over the guide bar is {(hasArrow ? "still there" : "gone")}.");
        // Hidden layers are searched as well, because a control that was never put back could sit
        // in one that is already switched off.
        Assert.Empty(Loop.Current.Scene.Root.GetAllBelow<TutorialUI>(includeInactive: true).SelectMany(static layer => layer.TutorialPanel.Children));
    }

    static void AssertInViewBesideTheDialogue(TutorialStep step)
    {
        if (step.Marker is null) return;

        var dialogue = TutorialManager.UI.Dialogue;
        foreach (var element in TutorialManager.Highlighted)
        {
            // An element may stand for a larger control. Then bindedRoot is what the player sees
            // highlighted, and its middle counts; without one the element's own object is taken.
            var middle = (element.bindedRoot ?? element.Object).Rect!.InWorld.Center;
            Assert.True(Rendering.View.Contains(middle), $"Marker {step.Marker} is outside the view.");
            // The middle must lie outside the dialogue's box, enlarged by 16 so that a control
            // close to its edge fails too. Once the dialogue is done, its place no longer matters.
            Assert.True(dialogue.IsDone || !dialogue.Box.Grown(new Vector2(16)).Contains(middle), $"The dialogue covers marker {step.Marker}.");
        }
    }

    static void AssertArrowMeetsNoWords(GameRun game)
    {
        var layer = TutorialManager.UI.Object;
        var arrows = layer.GetAllBelow<TutorialPointer>().Where(static pointer => pointer.Arrow.IsActive).ToList();
        if (arrows.Count == 0) return;

        // They would hide all words from the checker.
        var panels = new[] { "blockPanel", "goToucePanel" }.Select(name => layer.FindBelow(name)!).Where(static panel => panel.IsActiveSelf).ToList();
        foreach (var panel in panels) panel.SetActive(false);
        var checker = new OverlapChecker(game);
        Assert.Empty(arrows.SelectMany(pointer => checker.Under(pointer.Object, pointer.Arrow)));
        // Switches on just those panels that were on before. The list above had to be completed
        // with ToList while they were still active, since a lazy query would be evaluated again
        // here and find none.
        foreach (var panel in panels) panel.SetActive(true);
    }

    /// <summary>
    /// Leaves the game in the quest tutorial and returns the control that it highlights. There must
    /// be exactly one, bound to a root, which callers use to compare it or to take it away.
    /// </summary>
    SceneObject StartQuestTutorial(GameRun game)
    {
        game.Enter();
        new TutorialSetup(Machine, game).Trigger(eTutorialType.QUEST);
        game.Play(1);
        return Assert.Single(TutorialManager.Highlighted).bindedRoot!;
    }
}
