/*
 * Lets actors speak in a running stage and checks whose balloon can be read, where it stands and
 * when it gives way. Most tests call the local Say, play long enough for a balloon to fade in or
 * out and ask IsHeard, which demands full opacity. Where two balloons must not be visible
 * together, the test looks at each frame instead of only at the end. Several rules meet here: the
 * order level of a line, whether the speaker is the hero, a boss or one of a crowd, and whether
 * two lines have the same words.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public sealed class SpeechTests : StageTest
{
    /// <summary>
    /// Long enough to wrap, so that the placement tests work with a balloon of some size.
    /// </summary>
    const string Words = "Words enough to fill more than one line";

    [Fact]
    public void Balloons_stay_between_the_side_buttons_and_off_announcements()
    {
        Watch(2);
        // One speaker stands far to the right and one far to the left, so that each side of the
        // view is tried.
        foreach (var (x, z) in ((float, float)[])[(30, 0), (-30, -9)])
        {
            var bubble = Say(new SceneObject("Speaker") { Position = Hero.Position + new Vector3(x, 0, z) });
            Play(.6);
            var words = bubble.GetBalloon()!.txt!.Object.Rect!;
            Assert.True(words.InWorld is { Min.X: > 110, Max.X: < 610 });

            var button = new SceneObject("Button").Add<Rect>();
            (button.Size, button.Object.WorldPosition) = (new Vector2(88), new Vector3(x > 0 ? 560 : 160, words.InWorld.Center.Y, 0));
            BalloonPlacement.Buttons.Add(button);
            Play(1);
            Assert.False(words.InWorld.Overlaps(button.InWorld));

            SpeechDirector.Reserved = words.InWorld;
            // A single frame has to be enough: words must not linger in an area reserved for an
            // announcement.
            Step();
            Assert.False(IsHeard(bubble));
            // The reserved area is static and would otherwise silence the speaker of the next
            // pass.
            SpeechDirector.Reserved = Area.None;
        }
    }

    [Fact]
    public void A_balloon_turns_round_where_a_button_would_push_its_tail_away_from_the_speaker()
    {
        Watch(2);
        var speaker = new SceneObject("Speaker") { Position = Hero.Position };
        var bubble = Say(speaker);
        Play(.6);
        Assert.InRange(DistanceOfTail(), 0, 50);

        // The button overlaps the right half of the balloon. Simply sliding left would carry the
        // tail away from the speaker, so only a mirrored balloon keeps it within 50.
        var button = new SceneObject("Button").Add<Rect>();
        (button.Size, button.Object.WorldPosition) = (new Vector2(88), new Vector3(bubble.Covered.Center + new Vector2(60, 0), 0));
        BalloonPlacement.Buttons.Add(button);
        Play(1);
        Assert.InRange(DistanceOfTail(), 0, 50);

        float DistanceOfTail()
        {
            // A negative scale means that the picture is mirrored. The tail is then at the right
            // edge of the covered area and otherwise at the left one.
            bool opensLeft = bubble.GetBalloon()!.img!.Object.Scale.X < 0;
            return MathF.Abs((opensLeft ? bubble.Covered.Max : bubble.Covered.Min).X - CameraManager.MainCam.ToView(speaker.WorldPosition).X);
        }
    }

    [Fact]
    public void One_speaker_is_heard_at_a_time_and_the_others_do_not_come_back()
    {
        Watch(2);
        SceneObject[] speakers = [.. Enumerable.Range(0, 3).Select(static x => new SceneObject("Speaker") { Position = new Vector3(x * 4, 0, 0) })];
        var first = Say(speakers[0]);
        var second = Say(speakers[1], seconds: 1);
        Play(.5);
        // At equal order the later speaker takes over from the earlier one.
        Assert.Equal([false, true], new[] { first, second }.Select(IsHeard));

        var important = Say(speakers[2], eSpeechBubbleOrderLevel.TWO, seconds: 1);
        // A line of lower standing that comes while the important one is spoken is not heard.
        var late = Say(speakers[1]);
        Play(.5);
        Assert.Equal([false, true, false], new[] { first, important, late }.Select(IsHeard));
        Play(1.2);
        // The important line lasted one second and is over. The other two were given five and
        // still have time left, yet they stay silent.
        Assert.Equal([false, false], new[] { first, late }.Select(IsHeard));
    }

    [Fact]
    public void A_speakers_next_line_appears_when_the_last_has_gone()
    {
        Watch(2);
        var speaker = new SceneObject("Speaker");
        var last = Say(speaker);
        Play(.5);
        var next = Say(speaker);
        // Checked frame by frame because a short overlap of the two balloons would be gone by the
        // end.
        for (int frame = 0; frame < Loop.FramesPerSecond / 3; frame++)
        {
            Step();
            Assert.False(last.IsSeen && next.IsSeen);
        }
        Assert.True(IsHeard(next));
    }

    [Fact]
    public void Words_go_at_once_with_their_speaker()
    {
        Watch(2);
        var speaker = new SceneObject("Speaker");
        var line = Say(speaker);
        Play(.5);
        Assert.True(IsHeard(line));
        speaker.SetActive(false);
        Play(.15);
        // The line had more than four seconds left, so it is the speaker's disappearance that ends
        // it.
        Assert.Equal(0, line.Get<Group>()!.Alpha);
    }

    [Fact]
    public void The_hero_is_heard_while_he_dashes_and_a_monster_that_flies_past_him_is_not()
    {
        Watch(2);
        foreach (var speaker in (UnitBase[])[Hero, Alive[0]])
        {
            var line = Say(speaker.DialogueAnchor!);
            Play(.5);
            Assert.True(IsHeard(line));
            // The move is not awaited. It takes half a second, and the loop below watches only the
            // first half of it, while the speaker is still on his way.
            _ = speaker.ForceMove(speaker.Position + new Vector3(8, 0, 0), .5f);
            for (int frame = 0; frame < Loop.FramesPerSecond / 4; frame++)
            {
                Step();
                Assert.Equal(speaker == Hero, IsHeard(line));
            }
            // Removes the hero's line so that it does not compete with the monster's in the second
            // pass.
            line.Despawn();
        }
    }

    [Fact]
    public void A_cry_makes_way_for_the_words_that_follow_it()
    {
        Watch(2);
        var speaker = new SceneObject("Speaker");
        var cry = FXSpeechBubble.Say("Huh?!", 5, eSpeechBubbleType.SURPRISE, eSpeechBubbleSpeakerType.NORMAL, speaker, eSpeechBubbleOrderLevel.ONE);
        Play(.5);
        Assert.True(IsHeard(cry));
        Say(speaker, eSpeechBubbleOrderLevel.THREE);
        // The cry was given five seconds, but .15 s after the next line of its speaker it has to
        // be gone completely.
        Play(.15);
        Assert.Equal(0, cry.Get<Group>()!.Alpha);
    }

    [Fact]
    public void The_mark_of_a_startled_monster_does_not_lie_on_the_hero()
    {
        Watch(2);
        var monster = Alive[0];
        // A monster that is free to act would walk away from where the test puts it.
        monster.fsmModule!.SetLock(true);
        foreach (bool isInFront in (bool[])[false, true])
        {
            // One unit nearer and at the same X, its mark would lie over the hero; four units to
            // the side it is clear of him.
            monster.Object.WorldPosition = Hero.Position + (isInFront ? new Vector3(0, 0, -1) : new Vector3(4, 0, 0));
            Play(.5);
            var mark = FXSpeechBubble.Say("!", 5, eSpeechBubbleType.SURPRISE, eSpeechBubbleSpeakerType.NORMAL, monster.DialogueAnchor, eSpeechBubbleOrderLevel.ONE);
            Play(.5);
            Assert.Equal(!isInFront, mark.IsSeen);
        }
    }

    [Fact]
    public void Actors_who_say_the_same_speak_together()
    {
        Watch(2);
        // The words are given here because Say otherwise adds the speaker's id, which would make
        // the two lines differ and compete.
        FXSpeechBubble[] apologies = [.. ((float[])[-4, 4]).Select(static x => Say(new SceneObject("Sailor") { Position = new Vector3(x, 0, 0) }, words: "Sorry!"))];
        Play(.5);
        Assert.All(apologies, static apology => Assert.True(IsHeard(apology)));
    }

    [Fact]
    public void Of_a_crowd_the_first_to_speak_is_heard()
    {
        Watch(2);
        var (left, right) = (Alive.MinBy(static unit => unit.Position.X)!, Alive.MaxBy(static unit => unit.Position.X)!);
        FXSpeechBubble[] shouts = [Say(left.DialogueAnchor!), Say(right.DialogueAnchor!)];
        Play(.5);
        // Among monsters the first keeps the word, unlike the speakers above, where the later one
        // wins.
        Assert.Equal([true, false], shouts.Select(IsHeard));
        // The hero's line then silences the whole crowd.
        _ = Say(Hero.DialogueAnchor!);
        Play(.5);
        Assert.All(shouts, static shout => Assert.False(IsHeard(shout)));
    }

    [Fact]
    public void A_boss_finishes_his_line_uncovered_and_reserved_lines_do_not_wait_for_his_end()
    {
        // With so weak an attack the boss outlives the whole conversation.
        Enter(5, attack: .01);
        var boss = CallBoss();
        Until(() => IsFighting);
        boss.CreateDialogue("Boo", eSpeechBubbleSpeakerType.EVIL, 2);
        var shout = Say(Hero.DialogueAnchor!);
        Play(1);
        // CreateDialogue is not asked for its balloon here, so the line is looked up in the list.
        // Single also proves that the boss has just one.
        var taunt = FXSpeechBubble.ListSpeechBubble.Single(static bubble => bubble.IsBossLine && bubble.Initialized);
        Assert.Equal([true, false], new[] { taunt, shout }.Select(IsHeard));

        // The boss's two seconds are long over, so the hero may speak again, though not on top of
        // the boss.
        Play(4);
        var reply = Say(Hero.DialogueAnchor!);
        Play(.6);
        Assert.True(IsHeard(reply));
        Assert.False(reply.GetBalloon()!.txt!.Object.Rect!.InWorld.Overlaps(FightFraming.AreaOf(boss)));

        AutoSpeechSystem.ReserveDialogueWhenNoPopup(Words, 2);
        Play(1);
        // The reserved line comes up with order THREE while the boss is still alive.
        Assert.Contains(FXSpeechBubble.ListSpeechBubble, bubble => bubble.OrderLevel == eSpeechBubbleOrderLevel.THREE && IsHeard(bubble));
    }

    [Fact]
    public void A_boss_who_begins_to_speak_silences_a_remark()
    {
        Enter(5, attack: .01);
        var boss = CallBoss();
        Until(() => IsFighting);
        var remark = Say(Hero.DialogueAnchor!, eSpeechBubbleOrderLevel.THREE);
        Play(.5);
        Assert.True(IsHeard(remark));

        boss.CreateDialogue("Boo", eSpeechBubbleSpeakerType.EVIL, 2);
        for (int frame = 0; frame < Loop.FramesPerSecond / 2; frame++)
        {
            Step();
            // The taunt is looked up anew in each frame. Single throws when there is none, so the
            // boss's line has to exist from the first frame on.
            Assert.False(remark.IsSeen && Taunt().IsSeen);
        }
        Assert.True(IsHeard(Taunt()));

        static FXSpeechBubble Taunt() => FXSpeechBubble.ListSpeechBubble.Single(static bubble => bubble.IsBossLine && bubble.Initialized);
    }

    [Fact]
    public void Reminders_are_not_shown_beside_a_boss_nor_do_they_silence_the_hero()
    {
        Enter(5, attack: .01);
        Until(() => IsFighting);
        Assert.True(IsReminderHeard());
        CallBoss();
        Until(() => IsFighting);
        // Five seconds are the full time of the first reminder, so it cannot be mistaken for the
        // second.
        Play(5);
        Assert.False(IsReminderHeard());

        var cry = Say(Hero.DialogueAnchor!, eSpeechBubbleOrderLevel.TWO);
        Play(.5);
        // The reminder that was held back is still pending here and must not keep the hero's cry
        // from being heard.
        Assert.True(IsHeard(cry));

        bool IsReminderHeard()
        {
            var reminder = Say(Hero.DialogueAnchor!, eSpeechBubbleOrderLevel.THREE);
            // Marked right after Say and before the next frame is played, so that the balloon
            // never runs unmarked.
            reminder.IsReminder = true;
            Play(.5);
            return IsHeard(reminder);
        }
    }

    /// <summary>
    /// A balloon that is still fading counts as unheard, which is why the tests play a while before
    /// they ask.
    /// </summary>
    static bool IsHeard(FXSpeechBubble bubble) => bubble.IsRunning && bubble.Get<Group>()!.Alpha == 1;

    /// <summary>
    /// The speaker's id makes the words differ from one speaker to the next. Equal words would be
    /// spoken together and hide the rule that only one is heard.
    /// </summary>
    static FXSpeechBubble Say(
        SceneObject speaker, eSpeechBubbleOrderLevel order = eSpeechBubbleOrderLevel.ONE, float seconds = 5, string? words = null) =>
        FXSpeechBubble.Say(
            words ?? $"{Words} {speaker.Id}", seconds, eSpeechBubbleType.NORMAL, eSpeechBubbleSpeakerType.NORMAL, speaker, order);
}
