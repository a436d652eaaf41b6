/*
 * Checks that what the player owns or wears ends up in the hero's effects, with the right value
 * and counted once. GiveEffects fills the small game data with distinct effects and simple numbers
 * before the player is made, and PDManager.InitSystems has to run before effects are read or
 * listened to. Sources pairs a player action with its expected effect, for one theory that
 * refreshes repeatedly. The other tests change records and expect the value to follow without a
 * full refresh.
 */
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tests.Data.Player;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;
using static Thornvale.Game.Tests.Data.Player.SmallProgressData;

namespace Thornvale.Game.Tests.Systems;

public class HeroEffectSystemTests : GameTest
{
    /// <summary>Player actions and the hero effects that they produce.</summary>
    public static TheoryData<string, Action<PlayerData>, eHeroEffect, double> Sources => new()
    {
        { "guardian", player => Bless(player), eHeroEffect.CRITICAL_RATE_UP, 70 },
        { "orb", player => player.FoxOrb.DicItems[2].Level = 3, eHeroEffect.BOSS_DAMAGE_UP, 20 },
        { "album", player => Collect(player), eHeroEffect.MAX_HP_RATE_UP, 100 },
        { "pets", player => Collect(player), eHeroEffect.HP_REGEN_RATE_UP, 120 },
        { "cards", player => Play(player, 2), eHeroEffect.AVOID_RATE_UP, 20 },
        { "more cards", player => Play(player, 3), eHeroEffect.AVOID_RATE_UP, 30 },
        { "costume owned", player => player.Costume.AddItem(HammerCostume, 1), eHeroEffect.NORMAL_ENEMY_DAMAGE_UP, 10 },
        { "costume worn", player => Dress(player), eHeroEffect.SKILL_POWER_RATE_UP, 40 },
        { "transcendence", player => player.Costume.DicTranscendence[4] = 2, eHeroEffect.CRITICAL_DAMAGE_RATE_UP, 60 },
        { "meditation", player => player.Meditation.AddExp(20), eHeroEffect.MAX_MEDITATION_POINT_UP, 3 },
        { "clover", player => player.Profile.GetCloverBuff(eCloverBuffType.GOLD_GAIN_RATE_UP).IsActiveBuff = true, eHeroEffect.GOLD_GAIN_RATE_UP, 100 },
        { "trait", player => player.Trait.TaritIds.Add(Trait + 1), eHeroEffect.BOSS_DAMAGE_UP, 210 },
        { "mastery", player => player.Mastery.MasteredIds.Add(Mastery), eHeroEffect.RAPIER_POWER_RATE, 50 },
        { "relic owned", player => player.Relic.SetLevelForce(Relic, 3), eHeroEffect.ATK_SPEED_RATE_UP, 120 },
        { "relic worn", player => Wear(player), eHeroEffect.WEAPON_SWITCH_HEAL, 30 },
        { "souvenir", player => player.Souvenir.DicItems[Souvenir].Level = 1, eHeroEffect.EXP_GAIN_RATE_UP, 3 },
        { "rank", player => player.FoxGrade.AddExp(400), eHeroEffect.ATK_POWER_RATE_UP, 1200 },
    };

    /// <summary>
    /// The two card cases show that sets do not add up: three cards meet the conditions for 20 and
    /// for 30, and 30 is the result, not 50.
    /// </summary>
    [Theory, MemberData(nameof(Sources))]
    public void Each_source_counts_once_however_often_it_is_refreshed(string source, Action<PlayerData> gain, eHeroEffect effect, double value)
    {
        var player = TestPlayer.New(GiveEffects);
        PDManager.InitSystems();
        // Buffs are switched off so that the clover case counts only the one it turns on itself.
        foreach (var buff in player.Profile.CloverBuffs) buff.IsActiveBuff = false;
        gain(player);

        // Refreshing twice exposes a source that adds to its old value instead of replacing it: 70
        // would become 140.
        HeroEffectSystem.UpdateEffectValueAll();
        HeroEffectSystem.UpdateEffectValueAll();
        // Assert.True is used for its message, which names the source and the value found.
        Assert.True(value == HeroEffectSystem.Value(effect), $"{source}: {HeroEffectSystem.Value(effect)}");

        HeroEffectSystem.UpdateAll();
        Assert.Equal(value, HeroEffectSystem.Value(effect));
    }

    [Fact]
    public void Records_keep_the_hero_up_to_date()
    {
        var player = TestPlayer.New(GiveEffects);
        PDManager.InitSystems();
        int changes = 0;
        // The listener must be in place before the first pet arrives, as it counts changes and not
        // states.
        HeroEffectSystem.AddListener(eHeroEffect.HP_REGEN_RATE_UP, () => changes++);

        // An owned pet gives 100 at level 1 and 10 more for each further level, so level 2 gives
        // 110. ValueRate is the same number in ten-thousandths: 110 / 10,000 = .011.
        player.Pet.AddItem(Pet, 3);
        Assert.Equal(100, HeroEffectSystem.Value(eHeroEffect.HP_REGEN_RATE_UP));
        player.Pet.DicItems[Pet].AddLevel();
        Assert.Equal((110, .011), (HeroEffectSystem.Value(eHeroEffect.HP_REGEN_RATE_UP), HeroEffectSystem.ValueRate(eHeroEffect.HP_REGEN_RATE_UP)));
        Assert.True(changes > 0);

        // Under the lock the pet does reach level 3, but the effect stays at 110. Releasing the
        // lock does not catch up by itself; UpdatePet has to be called for the pet that changed.
        HeroEffectSystem.UPDATE_LOCK = true;
        player.Pet.AddItem(Pet, 3);
        player.Pet.DicItems[Pet].AddLevel();
        Assert.Equal(110, HeroEffectSystem.Value(eHeroEffect.HP_REGEN_RATE_UP));
        HeroEffectSystem.UPDATE_LOCK = false;
        HeroEffectSystem.UpdatePet(player.Pet.DicItems[Pet]);
        Assert.Equal(120, HeroEffectSystem.Value(eHeroEffect.HP_REGEN_RATE_UP));
    }

    [Fact]
    public void A_relic_that_is_worn_counts_with_its_new_level_at_once()
    {
        var player = TestPlayer.New(GiveEffects);
        PDManager.InitSystems();
        Wear(player);
        // Raising a relic costs currency, unlike SetLevelForce in Wear, so AddLevel needs this to
        // succeed.
        player.Currency.Add(eCurrencyType.COSTUME_SEND_PRESTIGE_1, 100);

        Assert.True(player.Relic.DicItems[Relic].AddLevel());
        Assert.Equal(40, HeroEffectSystem.Value(eHeroEffect.WEAPON_SWITCH_HEAL));
        // Using a relic as an item takes levels from it: 4 - 2 = 2, and the effect falls from 40
        // to 20 at once.
        Assert.True(ItemSystem.UseItem(Relic, 2, "test", "test"));
        Assert.Equal(20, HeroEffectSystem.Value(eHeroEffect.WEAPON_SWITCH_HEAL));
    }

    [Fact]
    public void In_the_dream_all_relics_work_as_if_worn()
    {
        TestPlayer.New(GiveEffects);
        PDManager.InitSystems();
        // The theme is set before the dream data is made, and the relics are then changed through
        // PDManager.Data, not through the player created above.
        PDManager.Theme = eGameTheme.DREAM;
        PDManager.MakeDreamData(needReset: true);

        PDManager.Data.Relic.SetLevelForce(Relic, 1);
        PDManager.Data.Relic.SetLevelForce(OtherRelic, 1);
        PDManager.Data.Relic.EquipRelic(1, Relic);

        // Both relics are at level 1 and give 10 each. Only one was equipped, so a sum of 20 shows
        // that the other counts too.
        Assert.Equal(20, HeroEffectSystem.Value(eHeroEffect.WEAPON_SWITCH_HEAL));
    }

    [Fact]
    public void What_the_hero_wears_is_counted()
    {
        var player = TestPlayer.New();
        // All three pets are of one type, yet the flag needs three of them in the slots; two give
        // a count of 2 and no flag.
        foreach (int id in new[] { Pet, NextPet, PetOfNextGrade }) player.Pet.AddItem(id, 1);
        player.Pet.EquipItem(Pet, 0);
        player.Pet.EquipItem(NextPet, 1);
        Assert.Equal((2, false), (HeroEffectSystem.petForestCount, HeroEffectSystem.isEquippedSameTypeThreePet));
        player.Pet.EquipItem(PetOfNextGrade, 2);
        Assert.Equal((3, true), (HeroEffectSystem.petForestCount, HeroEffectSystem.isEquippedSameTypeThreePet));

        Dress(player);
        Assert.Equal((1, 0), (HeroEffectSystem.costumeIceCount, HeroEffectSystem.costumeFireCount));
        player.Weapon.AddItem(Gatling, 3);
        player.Weapon.DicItems[Gatling].AddLevel();
        player.Weapon.EquipItem(Gatling, 1);
        // The sum is 1 for the rapier worn from the start plus 2 for the gatling in the second
        // slot.
        Assert.Equal((3, 0), (HeroEffectSystem.weaponLevelSum, HeroEffectSystem.weaponRarityOverSSCount));
    }

    static void GiveEffects(GameData.Tables.InnerDatas data)
    {
        // Clearing the effect of equipped pets keeps it out of the sums, so HP_REGEN_RATE_UP
        // depends only on the pets owned.
        foreach (var pet in data.SpecPet) (pet.basic_effect_key, pet.equip_effect_key) = (eHeroEffect.HP_REGEN_RATE_UP, eHeroEffect.NONE);
        foreach (var level in data.SpecCostumeEnchant)
            (level.basic_effect_key, level.basic_effect_value, level.equip_effect_key, level.equip_effect_value) = (eHeroEffect.NORMAL_ENEMY_DAMAGE_UP, 10, eHeroEffect.SKILL_POWER_RATE_UP, 40);
        foreach (var step in data.SpecCostumeTranscendenceRoad) (step.effect_type, step.effect_value) = (eHeroEffect.CRITICAL_DAMAGE_RATE_UP, 60);
        // With a base of 10 and 10 for each level above the first, a worn relic gives 10 times its
        // level: 10 + 2 * 10 = 30 at level 3.
        foreach (var relic in data.SpecRelic)
            (relic.basic_type_1, relic.basic_type_2, relic.equip_type, relic.equip_base_value, relic.equip_up_value) = (eHeroEffect.ATK_SPEED_RATE_UP, eHeroEffect.NONE, eHeroEffect.WEAPON_SWITCH_HEAL, 10, 10);
        foreach (var souvenir in data.SpecSouvenir) souvenir.type = eHeroEffect.EXP_GAIN_RATE_UP;
        // Two sets of the same group, one for two cards worth 20 and one for three cards worth 30.
        for (int count = 2; count <= 3; count++)
            data.SpecMonsterCardSet.Add(new SpecMonsterCardSet { id = count, groupId = 1, need_count = count, effect_type = eHeroEffect.AVOID_RATE_UP, effect_value = 10 * count });
    }

    static void Bless(PlayerData player)
    {
        // The guardian is unlocked before it is equipped, and EquippedGuardian is read only after
        // that.
        player.Guardian.UnlockGuardian(Phoenix);
        player.Guardian.EquipGuardian(Phoenix);
        player.Guardian.EquippedGuardian!.Blesses[3].SetData(eHeroEffect.CRITICAL_RATE_UP, 70, 1);
    }

    /// <summary>A weapon and a pet of level 2, and the album that they fill; then the pet grows on.</summary>
    static void Collect(PlayerData player)
    {
        player.Weapon.AddItem(Rapier, 5);
        player.Weapon.DicItems[Rapier].AddLevel();
        player.Pet.AddItem(Pet, 9);
        player.Pet.DicItems[Pet].AddLevel();
        // The album can rise only now that weapon and pet are both at level 2. The last AddLevel
        // brings the pet to level 3, which is why the "pets" case expects 120 and not 110.
        Assert.True(player.Album.DicItems[Album].AddLevel());
        player.Pet.DicItems[Pet].AddLevel();
    }

    static void Play(PlayerData player, int count)
    {
        foreach (int id in new[] { PlainCard, 40201, 40301 }.Take(count)) player.MonsterCard.AddItem(id);
        // Cards are equipped by the Cid of the owned card, not by the table id used to add them.
        // The copy made by ToList keeps the loop independent of changes that equipping may make to
        // Items.
        foreach (var (slot, card) in player.MonsterCard.Items.ToList().Index()) player.MonsterCard.EquipItem(card.Cid, slot);
    }

    /// <summary>
    /// The costume belongs to the rapier, the weapon that a new player already wears.
    /// </summary>
    static void Dress(PlayerData player)
    {
        player.Costume.AddItem(RapierCostume, 1);
        player.Costume.EquipItem(RapierCostume);
    }

    static void Wear(PlayerData player)
    {
        // Level 3 is where the 30 of the "relic worn" case and the starting value of the level
        // test come from.
        player.Relic.SetLevelForce(Relic, 3);
        player.Relic.EquipRelic(1, Relic);
    }
}
