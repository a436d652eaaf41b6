using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public class StageBonusTests : BattleTest
{
    [Fact]
    public void The_bonus_for_a_costume_of_the_battles_element_needs_that_costume_and_ends_with_the_battle()
    {
        const int fire = (int)eAttributeType.FIRE;
        var coat = Player.Costume.All.First(static coat => coat.WeaponType == eWeaponType.RAPIER && coat.SpecCostume.attribute == fire);
        Player.Costume.AddItem(coat.Id, 1);
        var preset = Player.DungeonPreset.GetDungeonPreset(eDungeonType.ATTRIBUTE, fire);
        preset.SaveEquipedWeapon([Player.Weapon.CurUsed!.Id, 0, 0]);
        preset.SaveEquipedCostume([coat.Id, 0, 0]);
        Player.DungeonPreset.MakeDungeonPresetBundle();
        Assert.Equal((true, eBossRaidAttributeBonusState.NONE), BonusIn(eBattleMode.ATTRIBUTE));
        foreach (var (weak, strong, bonus) in new[] { (2, 3, eBossRaidAttributeBonusState.NONE), (2, fire, eBossRaidAttributeBonusState.BAD), (fire, 2, eBossRaidAttributeBonusState.GOOD) })
        {
            BossRaidSystem.CurrBossSpec = new SpecBossRaidBoss { weak_attribute = weak, reg_attribute = strong };
            Assert.Equal(bonus, BonusIn(eBattleMode.BOSSRAID).Raid);
        }

        Assert.Equal((false, eBossRaidAttributeBonusState.NONE), BonusIn(eBattleMode.STAGE));
        preset.SaveEquipedCostume([0, 0, 0]);
        Player.DungeonPreset.MakeDungeonPresetBundle();
        Assert.Equal((false, eBossRaidAttributeBonusState.NONE), BonusIn(eBattleMode.ATTRIBUTE));

        (bool Dungeon, eBossRaidAttributeBonusState Raid) BonusIn(eBattleMode mode)
        {
            if (mode != eBattleMode.STAGE) Player.Dungeon.GetDungeon(Enum.Parse<eDungeonType>(mode.ToString())).SetLastEnteredStage(1);
            InGameManager.EnterBattleMode(mode);
            return (HeroEffectSystem.IsAttributeCostumeBonus, HeroEffectSystem.BossRaidAttributeBonusState);
        }
    }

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
