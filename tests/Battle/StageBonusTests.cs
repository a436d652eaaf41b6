using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public class StageBonusTests : BattleTest
{
    [Fact]
    public void What_a_battle_gives_ends_with_it()
    {
        Battle.AddVolatileEffect(eHeroEffect.PET_SKILL_ATK_RATE_UP, 2000);
        Battle.AddVolatileEffect(eHeroEffect.PET_SKILL_ATK_RATE_UP, 3000);
        HeroEffectSystem.UpdateStageVolatileEffect();
        HeroEffectSystem.UpdateStageVolatileEffect();
        Assert.Equal(5000, HeroEffectSystem.Value(eHeroEffect.PET_SKILL_ATK_RATE_UP));

        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        Assert.Equal(0, HeroEffectSystem.Value(eHeroEffect.PET_SKILL_ATK_RATE_UP));
        Assert.False(HeroEffectSystem.IsAttributeCostumeBonus || HeroEffectSystem.IsAttributeGuardianBonus);
    }

    [Fact]
    public void The_tail_grows_with_the_orbs()
    {
        Assert.Equal("Tail_01", Utils.GetHeroTailString());
        foreach (var orb in Player.FoxOrb.DicItems.Values) orb.Unlocked = true;
        foreach (var orb in Player.FoxOrb.DicItems.Values) orb.Level = orb.Spec.max_level;
        Assert.Equal("Tail_39", Utils.GetHeroTailString());
    }
}
