/*
 * Checks the buttons that grow everything at once: weapons, pets and costumes just won. Each test
 * hands out an exact number of copies, runs one QuickGrowthSystem method, and then compares the
 * levels and the copies left over. The pet test also starts the hero effects, since growing pets
 * has to bring them up to date.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Tests.Data.Player;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Systems;

public class QuickGrowthSystemTests : GameTest
{
    /// <summary>Two copies a level, four for a merge at the third level.</summary>
    [Theory]
    [InlineData(true, "10101:3 10102:3 10201:2", "10101:3 10102:1 10201:1")]
    [InlineData(false, "10101:3 10201:2", "10101:11 10201:1")]
    public void Equipment_grows_as_far_as_its_copies_go(bool isMerging, string levels, string left)
    {
        var player = TestPlayer.New();
        // With the copy owned from the start there are 15 rapiers. Two levels cost 4 and leave 11;
        // two merges cost 8 more and leave 3. The better rapier then has 3 + 2 = 5 copies, of
        // which two levels take 4.
        player.Weapon.AddItem(Rapier, 14);
        player.Weapon.AddItem(Hammer, 3);
        if (isMerging) player.Weapon.AddItem(BetterRapier, 3);
        List<IItemLevelUpHandler> items = [.. player.Weapon.DicItems.Values], changed;

        if (isMerging) QuickGrowthSystem.AutoGrowth(items, out changed);
        else QuickGrowthSystem.AutoLevelUp(items, out changed);

        // Sorting by id keeps the comparison free of the order in which items were grown.
        Assert.Equal(levels, string.Join(' ', changed.OrderBy(item => item.Id).Select(item => $"{item.Id}:{item.Level}")));
        Assert.Equal(left, string.Join(' ', changed.OrderBy(item => item.Id).Select(item => $"{item.Id}:{player.Weapon.GetAmount(item.Id)}")));
    }

    [Fact]
    public void Pets_grow_and_become_the_next_ones()
    {
        var player = TestPlayer.New(data =>
        {
            // Without an effect for equipped pets, the sum checked below comes from owning them
            // alone.
            foreach (var pet in data.SpecPet) (pet.basic_effect_key, pet.equip_effect_key) = (eHeroEffect.HP_REGEN_RATE_UP, eHeroEffect.NONE);
        });
        PDManager.InitSystems();
        player.Pet.AddItem(Pet, 2 + 3 + 3 * 6); // two levels, and six merges

        QuickGrowthSystem.AutoPetGrowth();

        // Of the six one stays, two and three raise the next pet: nothing is left for a merge.
        Assert.Equal((3, 0, 3, 1), (player.Pet.DicItems[Pet].Level, player.Pet.GetAmount(Pet), player.Pet.DicItems[NextPet].Level, player.Pet.GetAmount(NextPet)));
        // A lock left on would keep later changes of pets from reaching the hero effects. The
        // value is 120 for each of the two pets at level 3.
        Assert.False(HeroEffectSystem.UPDATE_LOCK);
        Assert.Equal(240, HeroEffectSystem.Value(eHeroEffect.HP_REGEN_RATE_UP));
    }

    [Fact]
    public void Costumes_that_were_won_break_through()
    {
        var player = TestPlayer.New();
        // One copy is the costume itself, one pays for the first break and two for the second,
        // which leads from level 1 to 3.
        player.Costume.AddItem(RapierCostume, 1 + 1 + 2);
        player.Costume.AddItem(HammerCostume, 1);

        var before = QuickGrowthSystem.AutoBreakCostume([new RewardData(RapierCostume, 1), new RewardData(RapierCostume, 1), new RewardData(HammerCostume, 1), new RewardData(Rapier, 1)]);

        // The costume was won twice but is listed once, with its level before the breaks. The
        // hammer costume lacks spare copies, and the rapier is no costume, so neither appears.
        Assert.Equal([KeyValuePair.Create(RapierCostume, 1)], before);
        Assert.Equal((3, 1), (player.Costume.DicItems[RapierCostume].BreakLevel, player.Costume.DicItems[HammerCostume].BreakLevel));
    }
}
