using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Staging;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

/// <summary>What the player must be able to make out in a fight.</summary>
public sealed class SightTests : StageTest
{
    [Fact]
    public void Of_a_hail_of_numbers_the_newest_are_shown_and_none_covers_another()
    {
        Watch(2);
        Play(1);
        for (int hit = 0; hit < 20; hit++)
        {
            DamageTextController.CreateDamageText(new DamageData(123456, false, Hero.Position), Hero.Position + new Vector3(1, 9, 0));
            Step();
        }

        var shown = Hero.Object.Parent!.GetAllBelow<DamageText>().Where(text => text.IsShown && text.Origin.Y > 8)
            .OrderBy(text => text.Origin.Y).ToList();
        Assert.InRange(shown.Count, 3, 6);
        Assert.All(shown.Zip(shown.Skip(1)), pair => Assert.True(Vector3.Distance(pair.First.Origin, pair.Second.Origin) >= pair.First.Room.Y));
    }

    [Theory, InlineData(5), InlineData(10), InlineData(30)]
    public void A_boss_shouts_once_as_it_sweeps_the_field_and_enters_beside_the_hero(int stage)
    {
        Enter(stage, attack: .01);
        var boss = CallBoss();
        int most = 0;
        while (boss.BossSequencePending)
        {
            Step();
            most = Math.Max(most, Hero.Object.Parent!.GetAllBelow<DamageText>().Count(static text => text is { IsShout: true, IsShown: true }));
        }
        Assert.Equal(1, most);
        Assert.False(FightFraming.AreaOf(boss).Overlaps(FightFraming.AreaOf(Hero)));
    }

    [Theory, InlineData(5), InlineData(10), InlineData(15)]
    public void The_hero_and_the_dream_boss_whom_he_strikes_look_at_each_other(int stage)
    {
        Watch(2);
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        Until(static () => PDManager.Theme == eGameTheme.DREAM && IsFighting);
        PDManager.Data.Stage.CurStage = stage;
        InGameManager.EnterBattleMode(eBattleMode.DREAM);
        Sandbox.MatchStage(attack: .01, health: 1e6);
        Until(static () => IsFighting && !UnitSpawner.IsProgressing);
        ((DreamBattleController)Battle).ForceGoBossWave();
        Until(static () => IsFighting && Hero.target is BossDream && Hero.CurPlayingSkill is not null);
        Play(1);
        for (int frame = 0; frame < 3 * Loop.FramesPerSecond; frame++)
        {
            Step();
            var boss = (BossDream)Hero.target!;
            bool isOnLeft = boss.SeenPosition.X < Hero.Position.X;
            Assert.Equal((isOnLeft, !isOnLeft), (Hero.Anim!.Flip, boss.Anim!.Flip));
        }
    }
}
