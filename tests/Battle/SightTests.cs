using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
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

    [Fact]
    public void A_wave_comes_along_the_road_and_not_out_of_the_sea()
    {
        Enter(35);
        Await(() => IsFighting && !UnitSpawner.IsProgressing);
        Assert.NotEmpty(Alive);
        Assert.All(Alive, enemy => Assert.InRange(enemy.Position.Z, -4, 2.5f));
    }

    [Theory, InlineData(100), InlineData(-100)]
    public void A_hero_who_has_dashed_to_a_wall_is_soon_seen_whole(float way)
    {
        Enter(2);
        Await(() => IsFighting);
        Hero.Object.WorldPosition = Battle.CurBG!.Inside(Hero.Position + new Vector3(way, 0, 0));
        Play(.2f);
        Assert.InRange(CameraManager.MainCam.ToViewport(Hero.Position).X, .1f, .92f);
    }

    [Theory, InlineData(8), InlineData(-8)]
    public void A_distant_boss_and_the_hero_are_both_in_the_view_even_when_he_falls(float way)
    {
        Enter(5);
        var boss = CallBoss();
        Await(() => IsFighting);
        boss.Object.WorldPosition = Hero.Position + new Vector3(way, 0, 0);
        Fell(boss);
        Await(() => Time.Scale == 1 && IsWellSeen(boss) && IsWellSeen(Hero), seconds: 5);

        Assert.Same(boss, Boss);

        static bool IsWellSeen(UnitBase unit) => CameraManager.MainCam.ToViewport(unit.Position).X is > .2f and < .88f;
    }
}
