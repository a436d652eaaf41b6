/*
 * Supplies the random moves that concern items: currencies, weapons, armor, costumes, pets,
 * guardians, cards, relics, souvenirs and presets. Each move is a delegate that takes the current
 * player and draws its arguments when it runs, so one list serves the whole test. Simple moves
 * call a record directly, while upgrades that cost something go through Raise and PlayWithCards
 * picks among the actions on a card. The moves assert nothing themselves; the invariants are
 * checked between rounds of play.
 */
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Tests.Data.Player;

public sealed partial class RandomPlayTests
{
    /// <summary>
    /// Ids are often drawn from DicItems, which for weapons includes those not owned, so refused
    /// calls are played as well as successful ones. The order of the list matters for
    /// repeatability: with a fixed seed, inserting a move changes the whole sequence after it.
    /// </summary>
    IEnumerable<Action<PlayerData>> ItemMoves() =>
    [
        player => player.Currency.Add(Any<eCurrencyType>(), dice.Next(5000)),
        player => player.Currency.Use(Any<eCurrencyType>(), dice.Next(5000)),

        player => ItemSystem.AddItem(Any(player.Weapon.DicItems.Keys.Concat(player.Armor.DicItems.Keys).Concat(player.Pet.DicItems.Keys).Concat(player.Costume.DicItems.Keys)), dice.Next(5), "", ""),
        player => Raise(Any(player.Weapon.DicItems.Values)),
        player => Raise(Any(player.Armor.DicItems.Values)),
        player => player.Weapon.EquipItem(Any(player.Weapon.DicItems.Keys), dice.Next(3)),
        player => player.Weapon.UnEquipItem(dice.Next(3)),
        player => player.Weapon.SetSelectedIdx(dice.Next(3)),
        player => player.Armor.EquipItem(Any(player.Armor.DicItems.Keys)),
        player => player.Armor.UnEquipItem((eArmorType)dice.Next(1, 5)),

        player => Any(player.Costume.DicItems.Values).AddLevel(),
        player => Any(player.Costume.DicItems.Values).AddBreak(),
        player => player.Costume.EquipItem(Any(player.Costume.DicItems.Keys)),
        player => player.Costume.UnEquipItem((eWeaponType)dice.Next(1, 7)),
        player =>
        {
            int level = player.Costume.GetCurrTranscendenceLevel(4);
            // Takes the lowest listed step above the current level, not level + 1, so gaps between
            // the steps do no harm. CanLevelUpTranscendence goes first because First throws when
            // no step is left.
            if (player.Costume.CanLevelUpTranscendence(4)) player.Costume.AddTranscendenceLevel(4, SpecCall.GetCostumeTranscendenceList(4).First(step => step.level > level).level);
        },

        player => Any(player.Pet.DicItems.Values).AddLevel(),
        player =>
        {
            var pet = Any(player.Pet.DicItems.Values);
            // Merging is asked for first here, as Raise does for equipment, but the pet's Merge is
            // a single call with no separate payment beside it.
            if (pet.CanMerge()) pet.Merge();
        },
        player => player.Pet.EquipItem(Any(player.Pet.DicItems.Keys), dice.Next(3)),
        player => player.Pet.UnEquipItem(dice.Next(3)),

        player => player.Guardian.UnlockGuardian(Any(player.Guardian.DicItems.Keys)),
        player => player.Guardian.EquipGuardian(Any(player.Guardian.DicItems.Keys)),
        player => player.Guardian.SetRandomBlessData((eGuardianType)dice.Next(1, 4), dice.Next(PlayerGuardian.BlessCount)),
        player => Any(player.Guardian.DicItems.Values).AddLevel(),

        player => player.MonsterCard.AddItem(Any(SpecCall.GetAllItemByType(eItemMainType.MONSTER_CARD)).id),
        player => PlayWithCards(player.MonsterCard),
        player => Any(player.Relic.DicItems.Values).AddLevel(),
        player => player.Relic.SetLevelForce(Any(player.Relic.DicItems.Keys), dice.Next(1, 20)),
        player => player.Relic.RemoveItem(Any(player.Relic.DicItems.Keys), dice.Next(5)),
        player =>
        {
            var relic = Any(player.Relic.DicItems.Values);
            // Equips the relic in its own group, or passes 0 for that group half of the time.
            player.Relic.EquipRelic(relic.SpecRelic.group_id, Coin() ? relic.Id : 0);
        },
        player =>
        {
            bool won = false;
            // The method demands a ref argument; the outcome does not matter to this test.
            Any(player.Souvenir.DicItems.Values).AddLevel(ref won);
        },

        player => QuickGrowthSystem.AutoGrowth([.. player.Weapon.All, .. player.Armor.All], out _),
        player => QuickGrowthSystem.AutoPetGrowth(),
        player => QuickGrowthSystem.AutoBreakCostume(),
        player => AutoEquipSystem.AutoEquipWeaponAndCostume(Coin(), out _),
        player => AutoEquipSystem.AutoEquipArmor(Coin(), out _),
        player => player.DungeonPreset.SaveDefaultPreset(dice.Next(5), "Set"),
        player => player.DungeonPreset.LoadDefaultPreset(dice.Next(5)),
        player =>
        {
            player.DungeonPreset.GetDungeonPreset(Any<eDungeonType>(), dice.Next(3)).SaveEquipedWeapon(player.Weapon.ListEquippedId);
            player.DungeonPreset.SaveDungeonPreset();
        },
    ];

    /// <summary>Like the screens, pays first and then upgrades.</summary>
    static void Raise(EquipmentItem item)
    {
        int id = ((IItemData)item).Id;
        // Payment is part of each condition, so if UseItem fails, the next kind of upgrade is
        // tried and nothing is granted unpaid. Copies of the item itself pay for a level or a
        // merge, smelting stones for smelting. AddLevel does not check the copies, hence the
        // order.
        if (item.CanLevelUp() && ItemSystem.UseItem(id, item.LevelUpEnchantSpec!.material_item_count, "", "")) ((IItemLevelUpHandler)item).AddLevel();
        else if (item.CanMerge() && ItemSystem.UseItem(id, item.MergeEnchantSpec!.material_item_count, "", "")) ItemSystem.AddItem(item.MergeEnchantSpec.merge_reward_item_id, 1, "", "");
        else if (item.CanSmelt() && ItemSystem.UseItem((int)eCurrencyType.SMELT_STONE, item.GetSmeltNeedMaterialAmount(), "", "")) item.AddSmeltLevel();
    }

    void PlayWithCards(PlayerMonsterCard cards)
    {
        // A player may have no cards yet, and then there is nothing to draw from.
        if (cards.Items.Count == 0) return;
        var card = Any(cards.Items);
        switch (dice.Next(4))
        {
            case 0: card.AddExp(dice.Next(200)); break;
            case 1: card.UpgradeRandomOption(); break;
            // The guarded case must stand before the plain one: a worn card is taken off through
            // its slot, found by its Cid, and any other is put on.
            case 2 when card.IsEquipped: cards.UnEquipItem(cards.ListEquippedCid.IndexOf(card.Cid)); break;
            case 2: cards.EquipItem(card.Cid, dice.Next(5)); break;
            // A worn card is never removed here; drawing 3 for it matches no case and the move
            // does nothing.
            case 3 when !card.IsEquipped: cards.RemoveItem(card.Cid); break;
        }
    }
}
