/*
 * Plays fights frame by frame and checks where figures, texts and pop-ups stand in the picture.
 * Most tests weaken the hero's attack to .01, so that the enemy lasts while the camera, an
 * entrance or a skill is watched, and use Fell where a death is wanted. FightFraming gives the
 * area of a unit in view units, which is held against the edges of the view. Conditions are
 * checked in a loop after each Step where a lapse of a single frame would count as a failure.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

/// <summary>What the player must be able to make out in a fight.</summary>
public sealed class SightTests : StageTest
{
    /// <summary>The upper edge of the guide's bar in view units from the bottom, less what a shake of the camera may hide of his paws.</summary>
    const float GuideBar = 386 - 10;

    [Fact]
    public void Of_a_hail_of_numbers_the_newest_are_shown_and_none_covers_another()
    {
        Watch(2);
        Play(1);
        for (int hit = 0; hit < 20; hit++)
        {
            // The texts are made 9 units up, so the filter on a height above 8 keeps them apart
            // from ordinary numbers nearer the ground.
            DamageTextController.CreateDamageText(new DamageData(123456, false, Hero.Position), Hero.Position + new Vector3(1, 9, 0));
            Step();
        }

        var shown = Hero.Object.Parent!.GetAllBelow<DamageText>().Where(text => text.IsShown && text.Origin.Y > 8)
            .OrderBy(text => text.Origin.Y).ToList();
        Assert.InRange(shown.Count, 3, 6);
        // Sorted by height, each text is paired with the next one up: four texts give three pairs.
        // The gap must be at least the height of the lower text.
        Assert.All(shown.Zip(shown.Skip(1)), pair => Assert.True(Vector3.Distance(pair.First.Origin, pair.Second.Origin) >= pair.First.Room.Y));
    }

    /// <summary>The mandrill speaks before he sweeps the field, and the armadillo sweeps it three times.</summary>
    [Theory, InlineData(5, 0), InlineData(10, 1), InlineData(25, 1), InlineData(30, 1)]
    public void A_boss_shouts_once_unless_he_speaks_and_enters_beside_the_hero(int stage, int expected)
    {
        Enter(stage, attack: .01);
        var boss = CallBoss();
        int shouts = 0;
        // A shout counts when it begins: frames of no, yes, yes, no, yes make two. Starting from
        // false lets a shout in the first frame count as well.
        for (bool wasShouting = false; boss.BossSequencePending;)
        {
            Step();
            bool isShouting = Hero.Object.Parent!.GetAllBelow<DamageText>().Exists(static text => text is { IsShout: true, IsShown: true });
            if (isShouting && !wasShouting) shouts++;
            wasShouting = isShouting;
            Assert.False(isShouting && SpeechDirector.IsSpeaking(boss.DialogueAnchor));
        }
        Assert.Equal(expected, shouts);
        Assert.False(FightFraming.AreaOf(boss).Overlaps(FightFraming.AreaOf(Hero)));

        // The camera gets time to settle. Both areas are then joined, so one check covers the
        // outer edges of boss and hero between the side columns.
        Play(1.5);
        var both = FightFraming.AreaOf(boss).Union(FightFraming.AreaOf(Hero));
        Assert.True(both.Min.X > InGameUI.ColumnWidth && both.Max.X < Rendering.ViewSize.X - InGameUI.ColumnWidth, $"{both}");
    }

    [Theory, InlineData(5, -6), InlineData(5, 6), InlineData(65, -6), InlineData(65, 6)]
    public void A_boss_speaks_to_the_heros_face_and_stands_so_after_his_entrance(int stage, float x)
    {
        Enter(stage, attack: .01);
        var boss = CallBoss();
        // The hero is moved before the boss begins to speak. At x = -6 he stands on the left, so
        // the boss must be flipped, and must still be so once the entrance is over.
        Hero.Object.WorldPosition = boss.Position + new Vector3(x, 0, 0);
        Until(() => SpeechDirector.IsSpeaking(boss.DialogueAnchor));
        Assert.Equal(x < 0, boss.Anim!.Flip);
        Until(() => !boss.BossSequencePending);
        Assert.Equal(x < 0, boss.Anim.Flip);
    }

    [Fact]
    public void No_pin_points_to_a_boss_who_rolls_through_the_picture()
    {
        Enter(65, attack: .01);
        var boss = CallBoss();
        var charge = boss.skillController.DicSkill[eSkillSlotType.ACTIVE_1];
        var pin = Loop.Scene.Root.FindBelow("trNavPin")!;
        // The loop's first part waits for the charge to begin. The check comes before Step, so the
        // frame in which it begins is covered too.
        for (Until(() => charge.Pending); charge.Pending; Step()) Assert.False(pin.IsActive);
    }

    [Fact]
    public void The_notice_of_a_boss_closes_when_he_falls()
    {
        Enter(5);
        // Another pop-up is requested before the boss arrives, so the alarm has to open and close
        // in its company.
        PopupManager.Show(ePopupType.QUEST);
        var boss = CallBoss();
        Until(() => IsFighting);
        Assert.True(PopupManager.IsOpened(ePopupType.ISLAND_ALARM));
        Fell(boss);
        Step();
        Assert.False(PopupManager.IsOpened(ePopupType.ISLAND_ALARM));
    }

    [Theory, InlineData(-9), InlineData(9)]
    public void The_hero_stays_in_the_picture_when_the_captain_falls(float x)
    {
        Player.Dungeon.GetDungeon(eDungeonType.NECKLACE).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.NECKLACE);
        Sandbox.MatchStage(attack: .01, health: 1e6);
        while (Boss is null)
        {
            // Units are felled one per frame, and only when the fight is on and the spawner has
            // finished, which moves the waves on until the boss appears.
            if (IsFighting && !UnitSpawner.IsProgressing && Alive.Count > 0) Fell(Alive[0]);
            Step();
        }
        Until(() => IsFighting);
        Hero.Object.WorldPosition = new Vector3(x, 0, 0);
        Play(.5);
        Fell(Boss!);
        for (int frame = 0; frame < 3 * Loop.FramesPerSecond; frame++)
        {
            Step();
            var hero = FightFraming.AreaOf(Hero);
            Assert.True(hero.Min.X > 0 && hero.Max.X < Rendering.ViewSize.X, $"{frame}: {hero}");
        }
    }

    [Theory, InlineData(5), InlineData(10), InlineData(15)]
    public void The_hero_and_the_dream_boss_whom_he_strikes_look_at_each_other_and_the_others_are_not_seen(int stage)
    {
        Watch(2);
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        Until(static () => PDManager.Theme == eGameTheme.DREAM && IsFighting);
        // The stage is set once the dream theme is in place, and the mode is entered again so that
        // the battle starts at that stage.
        PDManager.Data.Stage.CurStage = stage;
        InGameManager.EnterBattleMode(eBattleMode.DREAM);
        Sandbox.MatchStage(attack: .01, health: 1e6);
        Until(static () => IsFighting && !UnitSpawner.IsProgressing);
        ((DreamBattleController)Battle).ForceGoBossWave();
        Until(static () => IsFighting && Hero.target is BossDream && Hero.CurPlayingSkill is not null);
        BossDream? before = null;
        for (int frame = 0, changed = 0; frame < 12 * Loop.FramesPerSecond; frame++)
        {
            Step();
            Assert.True(FightFraming.AreaOf(Hero) is { Min: { X: > 0, Y: > GuideBar }, Max.X: < 720 }, $"{FightFraming.AreaOf(Hero)}");
            var boss = (BossDream)Hero.target!;
            // A new target restarts the clock, and the first target counts as new because before
            // is null. Facing and visibility are checked only after a second with the same boss:
            // at 60 frames a second, a change in frame 100 is judged from frame 160. The hero's
            // own place is checked without this pause.
            if (boss != before) (before, changed) = (boss, frame);
            if (frame - changed < Loop.FramesPerSecond) continue;
            bool isOnLeft = boss.SeenPosition.X < Hero.Position.X;
            // Flip means looking left. With the boss at 2 and the hero at 5 the pair must be
            // (true, false).
            Assert.Equal((isOnLeft, !isOnLeft), (Hero.Anim!.Flip, boss.Anim!.Flip));
            Assert.True(FightFraming.AreaOf(boss) is { Min.X: > 0, Max.X: < 720, Size.X: > 100 });
            // Bosses who are not the target may take up at most one view unit in width, which
            // counts as unseen.
            Assert.All(Alive.OfType<BossDream>().Where(other => other != boss), static other => Assert.InRange(FightFraming.AreaOf(other).Size.X, 0, 1));
        }
    }

    [Fact]
    public void The_raids_dragon_and_a_hero_who_leaps_back_with_his_pets_stay_in_the_picture()
    {
        // Index numbers the first three pets 0 to 2, and these numbers serve as their slots.
        foreach (var (slot, pet) in Player.Pet.DicItems.Values.Take(3).Index())
        {
            Player.Pet.AddItem(pet.Id, 1);
            Player.Pet.EquipItem(pet.Id, slot);
        }
        Player.Dungeon.GetDungeon(eDungeonType.BOSSRAID).SetLastEnteredStage(1);
        InGameManager.EnterBattleMode(eBattleMode.BOSSRAID);
        Sandbox.MatchStage(attack: .01, health: 1000);
        Until(() => IsFighting && Boss is not null);
        for (int frame = 0; frame < 20 * Loop.FramesPerSecond; frame++)
        {
            // The leap of 8 units starts at 0, 5, 10 and 15 seconds. It is not awaited, so the
            // loop goes on checking the frames while he is in the air.
            if (frame % (5 * Loop.FramesPerSecond) == 0) _ = Hero.ForceMove(Hero.Position - new Vector3(8, 0, 0), .25f);
            Step();
            var pets = Hero.Module<HeroPetModule>()!.trPetRoot.Children.Select(static pet => FightFraming.AreaOf(pet.Get<PetBase>()!));
            Assert.All(pets.Append(FightFraming.AreaOf(Hero)), area => Assert.True(area is { Min.X: > 0, Max.X: < 720 }, $"{area} in frame {frame}"));
            // Only the dragon's left edge has to be in the picture; the rest may reach beyond the
            // right side.
            Assert.InRange(FightFraming.AreaOf(Boss!).Min.X, 0, 720);
        }
    }
}
