using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;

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
}
