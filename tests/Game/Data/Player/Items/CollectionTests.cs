/*
 * Checks cards, relics and souvenirs of a player built anew in each test from a small set of game
 * data. The tests hand out items or currency, then raise, wear or remove things and compare
 * levels, values and what is left to spend. Where saved data matters, the player is stored or a
 * save is put on the test server, and loading it must repair or complete it.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.MonsterCards;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Data.Player.Items;

/// <summary>Monster cards, relics and souvenirs.</summary>
public class CollectionTests : GameTest
{
    [Theory]
    [InlineData(PlainCard, 0)]
    [InlineData(CardOfFour, 2)]
    [InlineData(FinestCard, 3)]
    public void Rare_cards_have_more_options(int id, int options)
    {
        var cards = TestPlayer.New().MonsterCard;
        Assert.True(cards.AddItem(id));

        var card = cards.Items.Single();
        Assert.Equal((1001, options), (card.Cid, card.Options.Select(option => option.EffectType).Distinct().Count()));
        Assert.All(card.Options, option => Assert.Contains(option.Value, new long[] { 100, 200, 300, 400, 500 }));
        // The upgrade returns a negative number when the card has no option to raise.
        Assert.Equal(options > 0, card.UpgradeRandomOption() >= 0);
    }

    /// <summary>
    /// Each level takes 100 exp and level 3 is the top. 150 exp makes level 2 with 50 of 100 shown;
    /// 5000 is cut to 200 and shows 0 of 0.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 99, 100, 50, 4)]
    [InlineData(150, 2, 50, 100, 60, 5)]
    [InlineData(5000, 3, 0, 0, 70, 6)]
    public void A_card_rises_with_its_experience(long exp, int level, long shown, long needed, long expAsMaterial, long stones)
    {
        var cards = TestPlayer.New().MonsterCard;
        cards.AddItem(PlainCard);
        var card = cards.Items[0];

        Assert.Equal(level - 1, card.AddExp(exp));
        Assert.Equal((level, shown, needed), (card.Level, card.CurExpForDisplay, card.NeedExpForDisplay));
        Assert.Equal(Math.Min(exp, 200), card.AccExp);
        Assert.Equal((expAsMaterial, stones), (card.GetMaterialExp(), card.GetCost()));
    }

    [Fact]
    public void Only_one_card_of_a_type_is_worn()
    {
        var cards = TestPlayer.New().MonsterCard;
        foreach (int id in new[] { FinestCard, CardOfSameType, PlainCard }) cards.AddItem(id);
        long first = Cid(FinestCard), same = Cid(CardOfSameType), other = Cid(PlainCard);

        Assert.True(cards.EquipItem(first, 2));
        // The first card cannot be worn twice, nor its type in a second slot; in slot 2 itself,
        // the other card may replace it.
        Assert.False(cards.EquipItem(first, 3) || cards.EquipItem(same, 4) || cards.HasNoSameTypeEquipped(cards.DicItems[same]));
        Assert.True(cards.EquipItem(same, 2) && cards.EquipItem(other, 2));
        // Slots count from 0, and a Cid of 0 marks an empty one.
        Assert.Equal([0, 0, other, 0, 0], cards.ListEquippedCid);
        Assert.Equal([other], cards.Items.Where(card => card.IsEquipped).Select(card => card.Cid));

        long Cid(int id) => cards.Items.Single(card => card.Id == id).Cid;
    }

    [Fact]
    public void A_card_is_new_until_it_is_seen_or_gone()
    {
        var cards = TestPlayer.New().MonsterCard;
        ItemSystem.AddItem(PlainCard, 2, "test", "test");
        long seen = cards.Items[0].Cid, gone = cards.Items[1].Cid;

        Assert.Equal((true, false), (MonsterCardSystem.RemoveNewCid(seen), MonsterCardSystem.RemoveNewCid(seen)));
        // Removing the card drops its mark too, though it was not seen before.
        Assert.True(MonsterCardSystem.IsNewCid(gone) && cards.RemoveItem(gone));
        Assert.False(MonsterCardSystem.HasNewCid);
    }

    [Fact]
    public void Stored_cards_without_an_id_of_their_own_get_one()
    {
        TestPlayer.New();
        TestPlayer.Server.Put(eUserData.MonsterCard, """{"Items":[{"Id":40101},{"Id":40101},{"Id":40101,"Cid":1005},{"Id":40101,"Cid":1005},{"Id":9,"Cid":7}],"LastPublishedCid":1001}""");

        var cards = TestPlayer.Load().MonsterCard;

        // Numbering goes on from the highest Cid in use, 1005, not from the stored 1001. The first
        // holder of 1005 keeps it; the missing ones get 1006 and 1007, the duplicate 1008.
        Assert.Equal([1006, 1007, 1005, 1008, 7], cards.Items.Select(card => card.Cid));
        Assert.Equal(4, cards.DicItems.Count);
    }

    [Fact]
    public void The_first_payment_unlocks_a_relic()
    {
        var player = TestPlayer.New();
        var relic = player.Relic.GetRelicData(Relic)!;
        // 100 unlocks the relic at level 1, 10 and 15 raise it to 3, and 19 do not pay for the
        // next level.
        player.Currency.Add(eCurrencyType.COSTUME_SEND_PRESTIGE_1, 100 + 10 + 15 + 19);

        Assert.True(relic.AddLevel());
        Assert.Equal((true, 1, 90), (relic.Unlocked, relic.Level, relic.GetBasicValue2()));
        while (relic.AddLevel()) { }
        Assert.Equal((3, 120, 110), (relic.Level, relic.GetBasicValue1(), relic.GetBasicValue2()));
        Assert.Equal(19, player.Currency.GetAmount(eCurrencyType.COSTUME_SEND_PRESTIGE_1));
    }

    [Fact]
    public void A_relic_is_granted_at_a_level_and_worn_in_the_place_of_its_group()
    {
        var relics = TestPlayer.New().Relic;
        relics.SetLevelForce(Relic, 5);
        relics.SetLevelForce(OtherRelic, 50);
        // The level asked for is capped: 50 becomes 10.
        Assert.Equal((5, 10), (relics.GetRelicData(Relic)!.Level, relics.GetRelicData(OtherRelic)!.Level));
        Assert.False(relics.RemoveItem(Relic, 6));

        relics.EquipRelic(1, Relic);
        relics.EquipRelic(1, OtherRelic);
        relics.EquipRelic(2, RelicOfTwo);
        Assert.Equal([OtherRelic, RelicOfTwo], relics.EnumEquippedRelic.Select(relic => relic.Id));
    }

    [Fact]
    public void A_relic_of_a_group_that_is_newer_than_the_save_can_be_worn()
    {
        // The save is written without group 2, then loaded with the full data, so it has no place
        // for that group yet.
        TestPlayer.New(data => data.SpecRelic.RemoveAll(relic => relic.group_id == 2));
        TestPlayer.Save();
        var relics = TestPlayer.Load(data => { }).Relic;

        relics.EquipRelic(2, RelicOfTwo);

        Assert.Equal(RelicOfTwo, relics.GetEquipped(2)!.Id);
    }

    [Fact]
    public void Each_try_at_a_souvenir_costs_its_coin()
    {
        var player = TestPlayer.New();
        player.Currency.Add(eCurrencyType.SOUVENIR_ENCHANT_COIN_1, 29);
        var souvenir = player.Souvenir.GetSouvenirs(1).Single();

        // A try takes ten coins: the first wins, the second loses but is paid, the third cannot be
        // paid and leaves 9.
        Assert.Equal([(true, true, 1), (true, false, 1), (false, false, 1)], Enumerable.Range(0, 3).Select(_ => Try()));
        Assert.Equal(9, player.Currency.GetAmount(eCurrencyType.SOUVENIR_ENCHANT_COIN_1));
        Assert.Equal([1, 2], player.Souvenir.groupList);

        (bool Was, bool Won, int Level) Try()
        {
            // Starts true, so a false must come from AddLevel.
            bool won = true;
            bool was = souvenir.AddLevel(ref won);
            return (was, won, souvenir.Level);
        }
    }

    /// <summary>
    /// Level 1 gives 3 and each further level half of that, cut to a whole number: level 2 is 4.5
    /// and gives 4.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 3)]
    [InlineData(2, 4)]
    [InlineData(3, 6)]
    public void The_bonus_of_a_souvenir_grows_by_half_a_level(int level, long value)
    {
        var souvenir = TestPlayer.New().Souvenir.GetSouvenirs(1).Single();
        souvenir.Level = level;

        Assert.Equal(value, souvenir.GetStatValue());
    }
}
