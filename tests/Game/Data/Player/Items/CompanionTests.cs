/*
 * Checks how costumes, pets and guardians are unlocked, raised and worn. The tests give a fresh
 * player copies or currency, and several call the raising method until it returns false, so that
 * the final level and the remainder show where it stopped. One test saves and reloads the player
 * to see a wrong value corrected.
 */
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Data.Player.Items;

/// <summary>Costumes, pets and guardians.</summary>
public class CompanionTests : GameTest
{
    [Fact]
    public void The_first_copy_of_a_costume_becomes_the_costume()
    {
        var costumes = TestPlayer.New().Costume;
        costumes.AddItem(RapierCostume, 3);

        var costume = costumes.GetCostumeData(RapierCostume)!;
        // Unlocking uses up the first of the three copies, so 2 remain, while AccAdd counts all 3.
        Assert.Equal((true, 2, 3), (costume.Unlocked, costume.Amount, costume.AccAdd));
        Assert.True(costumes.EquipItem(RapierCostume));
        Assert.Equal((costume, RapierCostume), (costumes.CurUsed, costumes.GetBestCostume()));
    }

    /// <summary>
    /// The first rise costs 10 and the four up to level 5 cost 100 together, so 900 of 1000 remain
    /// and the loop ends at the top level. The skill stays at 1.
    /// </summary>
    [Theory]
    [InlineData(9, 1, 9)]
    [InlineData(10, 2, 0)]
    [InlineData(1000, 5, 900)]
    public void Stones_pay_for_the_levels_of_a_costume(long stones, int level, long left)
    {
        var player = TestPlayer.New();
        player.Costume.AddItem(RapierCostume, 1);
        player.Currency.Add(eCurrencyType.ATTRIBUTE_STONE_ICE, stones);
        var costume = player.Costume.GetCostumeData(RapierCostume)!;

        while (costume.AddLevel()) { }

        Assert.Equal((level, left, 1), (costume.Level, player.Currency.GetAmount(eCurrencyType.ATTRIBUTE_STONE_ICE), costume.Skill!.Level));
    }

    [Fact]
    public void Breaking_through_opens_the_transcendence_of_the_grade()
    {
        const int grade = 4;
        var costumes = TestPlayer.New().Costume;
        costumes.AddItem(RapierCostume, 2);
        costumes.AddItem(HammerCostume, 1);
        Assert.False(costumes.CanLevelUpTranscendence(grade)); // what is new counts from the next break on

        var costume = costumes.GetCostumeData(RapierCostume)!;
        // Unlocking took one of the two copies and this break takes the other, so the next break
        // fails.
        Assert.True(costume.AddBreak());
        Assert.False(costume.AddBreak());
        Assert.Equal((2, 3, true), (costume.Skill!.Level, costumes.GetBreakLevelSum(grade), costumes.CanLevelUpTranscendence(grade)));

        costumes.AddTranscendenceLevel(grade, 2);
        Assert.False(costumes.CanLevelUpTranscendence(grade));
    }

    /// <summary>
    /// The breaks made here add up to 3, as in the test above. A stored 3 holds, but a 4 drops to 0
    /// and is not cut down to 3.
    /// </summary>
    [Theory]
    [InlineData(3, 3)]
    [InlineData(4, 0)]
    public void A_transcendence_that_was_never_earned_falls_back(int stored, int loaded)
    {
        var player = TestPlayer.New();
        player.Costume.AddItem(RapierCostume, 2);
        player.Costume.AddItem(HammerCostume, 1);
        player.Costume.GetCostumeData(RapierCostume)!.AddBreak();
        // Set directly, so that the save can hold a level that was not earned.
        player.Costume.DicTranscendence[4] = stored;
        TestPlayer.Save();

        Assert.Equal(loaded, TestPlayer.Load().Costume.GetCurrTranscendenceLevel(4));
    }

    [Fact]
    public void A_pet_grows_by_its_copies_and_ends_in_the_next_one()
    {
        var pets = TestPlayer.New().Pet;
        var pet = pets.GetPetData(Pet)!;
        pets.AddItem(Pet, 1);
        // Unlike a costume, a pet keeps its first copy in Amount, and one copy is not enough for a
        // rise.
        Assert.Equal((true, 1, false), (pet.Unlocked, pet.Amount, pet.CanLevelUp()));

        pets.AddItem(Pet, 7);
        while (pet.AddLevel()) { }
        // Of 8 copies the two rises took 5. The 3 left are just what the merge uses up.
        Assert.Equal((3, 3, 120), (pet.Level, pet.Amount, pet.GetBasicEffectValue()));

        Assert.True(pet.CanMerge() && pet.Merge());
        Assert.Equal((0, true), (pet.Amount, pets.IsUnlock(NextPet)));
        Assert.False(pet.CanMerge() || pet.Merge());
    }

    /// <summary>
    /// The last pet has no successor and gives null.
    /// </summary>
    [Theory]
    [InlineData(Pet, NextPet)]
    [InlineData(NextPet, PetOfNextGrade)]
    [InlineData(PetOfNextGrade, null)]
    public void The_line_of_pets_goes_on_in_the_next_grade(int pet, int? next) =>
        Assert.Equal(next, TestPlayer.New().Pet.GetPetData(pet)!.GetNextPetItem()?.id);

    [Fact]
    public void A_guardian_must_be_awake_to_stand_by_the_hero()
    {
        var guardians = TestPlayer.New().Guardian;

        Assert.False(guardians.EquipGuardian(Phoenix));
        guardians.UnlockGuardian(Phoenix);
        Assert.True(guardians.EquipGuardian(Phoenix));
        Assert.Same(guardians.GetGuardianData(Phoenix), guardians.EquippedGuardian);
    }

    [Fact]
    public void A_guardian_rises_to_the_top_of_its_skill()
    {
        var player = TestPlayer.New();
        var guardian = player.Guardian.GetGuardianData(Phoenix)!;
        Assert.False(guardian.CheckLevelUpAble());
        player.Currency.Add(eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX, 10);
        Assert.True(guardian.CheckLevelUpAble());

        while (guardian.AddLevel()) { }

        Assert.Equal((3, 3, false), (guardian.Level, guardian.Skill!.Level, guardian.CheckLevelUpAble()));
        // At level 3, numbers 0 to 2 can be blessed and 3 cannot.
        Assert.Equal([true, true, true, false], Enumerable.Range(0, 4).Select(guardian.IsBlessable));
    }

    [Fact]
    public void The_first_slot_has_blessings_of_its_own_and_locks_make_all_dearer()
    {
        var guardians = TestPlayer.New().Guardian;
        var guardian = guardians.GetGuardianData(IceDragon)!;
        // Blessings are random, so the checks below must hold for whatever grade comes up: the
        // value is 100 times the grade, such as 300 for grade 3.
        for (int roll = 0; roll < 20; roll++)
            for (int slot = 0; slot < PlayerGuardian.BlessCount; slot++)
                guardians.SetRandomBlessData(eGuardianType.ICE_DRAGON, slot);
        guardian.Blesses[2].SetLockMode(true);

        Assert.Equal(eHeroEffect.ATK_POWER_RATE_UP, guardian.Blesses[0].EffectType);
        Assert.All(guardian.Blesses.Skip(1), bless => Assert.Equal(eHeroEffect.MAX_HP_RATE_UP, bless.EffectType));
        Assert.All(guardian.Blesses, bless => Assert.Equal(100 * bless.Grade, bless.Value));
        // 15 is the price with one slot locked.
        Assert.Equal((15, eCurrencyType.ELIXIR_ICE_DRAGON), (guardian.GetNeedMaterialAmount(), guardian.GetBlessMaterialType()));
    }
}
