/*
 * Exercises ItemSystem on a small data set: giving, paying, mail, listeners and the calls that
 * reach the server. Each test starts from a new TestPlayer, and those that need packages, a shop
 * offer or a random box pass AddPackages to extend the tables first. Holdings are read through
 * Held, because relics count by level and one point type by experience. Holdings runs it over the
 * whole item table, so that a test can compare before and after.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.GameData.Tables;
using static Thornvale.Game.Tests.Data.Player.SmallGameData;

namespace Thornvale.Game.Tests.Systems;

public class ItemSystemTests : GameTest
{
    const int Package = 70001, Offer = 60001, Inner = 70002, Box = (int)eRandomBoxItemId.SS3_WEAPON, BoxWeapon = 10501, Voucher = 90001;
    const int Gem = (int)eCurrencyType.GEM, Ticket = (int)eCurrencyType.COSTUME_SUMMON_TICKET, FreeCoin = (int)eCurrencyType.FREE_COIN, Gold = (int)eCurrencyType.GOLD;
    const int Stone = (int)eCurrencyType.SMELT_STONE, Exp = (int)ePointType.FOX_GRADE_POINT, TraitPoint = (int)ePointType.TRAIT_POINT;

    /// <summary>The grant, the expected gain, and the expected reward list. Relics are measured by level and points by experience.</summary>
    public static TheoryData<int, long, bool, string, string> Grants => new()
    {
        { Hammer, 3, true, $"{Hammer}:3", $"{Hammer}:3" },
        { Ring, 2, true, $"{Ring}:2", $"{Ring}:2" },
        { Pet, 2, true, $"{Pet}:2", $"{Pet}:2" },
        { RapierCostume, 3, true, $"{RapierCostume}:2", $"{RapierCostume}:3" }, // the first one is the costume itself
        { Relic, 4, true, $"{Relic}:4", $"{Relic}:4" },
        { PlainCard, 2, true, $"{PlainCard}:2", $"{PlainCard}:1 {PlainCard}:1" },
        { PlainCard, 0, false, "", "" },
        { Gold, 70, true, $"{Gold}:70", $"{Gold}:70" },
        { FreeCoin, 5, true, $"{FreeCoin}:5", $"{FreeCoin}:5" },
        { Gem, 5, true, "", $"{Gem}:5" }, // the server credits them
        { Ticket, 1, true, "", $"{Ticket}:1" },
        { Exp, 50, false, $"{Exp}:50", $"{Exp}:50" },
        { TraitPoint, 1, false, "", "" },
        { Voucher, 2, false, "", $"{Voucher}:2" },
        { Souvenir, 1, false, "", "" },
        { 424242, 1, false, "", "" },
        { 0, 1, false, "", "" },
        { Package, 2, false, $"{Gold}:240 {Stone}:8 {Hammer}:2", $"{Gold}:240 {Gem}:20 {Hammer}:2 {FreeCoin}:6 {Stone}:8" },
        { Offer, 5, false, $"{Gold}:120 {Stone}:4 {Hammer}:1", $"{Gem}:7 {Gold}:120 {Gem}:10 {Hammer}:1 {FreeCoin}:3 {Stone}:4" },
        { Box, 3, false, $"{BoxWeapon}:3", $"{BoxWeapon}:1 {BoxWeapon}:1 {BoxWeapon}:1" },
    };

    /// <summary>
    /// A false return does not mean that nothing was given: two packages return false yet bring 2 x
    /// (100 + 20) = 240 gold. The two gold rows of a package merge into one reward, while an
    /// offer's own 7 gems stay apart from the 10 of the package inside it. An offer given with
    /// amount 5 still hands out its content once.
    /// </summary>
    [Theory, MemberData(nameof(Grants))]
    public void Everything_can_be_given(int id, long amount, bool isGiven, string gained, string shown)
    {
        TestPlayer.New(AddPackages);
        var before = Holdings();
        List<RewardData> rewards = [];

        Assert.Equal(isGiven, ItemSystem.AddItem(id, amount, "test", "test", rewards));

        // The difference is taken over the whole item table, so a gain that nobody expected fails
        // the test as well.
        var gains = Holdings().Select(held => (held.Key, More: held.Value - before[held.Key])).Where(gain => gain.More != 0);
        Assert.Equal(gained, string.Join(' ', gains.Select(gain => $"{gain.Key}:{gain.More}")));
        Assert.Equal(shown, string.Join(' ', rewards.Select(reward => $"{reward.Spec.id}:{reward.Amount}")));
    }

    [Theory]
    [InlineData(Hammer)]
    [InlineData(Ring)]
    [InlineData(Pet)]
    [InlineData(RapierCostume)]
    [InlineData(Relic)]
    [InlineData(Gold)]
    [InlineData(Stone)]
    public void A_refused_payment_changes_nothing(int id)
    {
        TestPlayer.New(AddPackages);
        ItemSystem.AddItem(id, 5, "test", "test");
        TestPlayer.Save();
        // The gift is saved before the documents are copied, so the second save can differ only by
        // what the refused payment changed.
        var before = new Dictionary<eUserData, string>(TestPlayer.Server.Documents);
        int calls = 0;
        // Attached after the gift, so a call could come only from the refused payment.
        ItemSystem.AddListener(id, () => calls++);

        Assert.False(ItemSystem.UseItem(id, 6, "test", "test"));
        TestPlayer.Save();

        Assert.Equal(before, TestPlayer.Server.Documents);
        Assert.Equal(0, calls);
    }

    [Theory]
    [InlineData(Hammer, 3)]
    [InlineData(Relic, 3)]
    [InlineData(Stone, 3)]
    public void What_is_paid_is_gone(int id, long price)
    {
        TestPlayer.New();
        ItemSystem.AddItem(id, 5, "test", "test");
        // Held is used because paying with a relic lowers its level: 5 less 3 leaves 2.
        long before = Held(SpecCall.GetItemById(id)!);

        Assert.True(ItemSystem.UseItem(id, price, "test", "test"));
        Assert.Equal(before - price, Held(SpecCall.GetItemById(id)!));
    }

    [Fact]
    public void The_server_is_asked_for_what_it_owns_but_not_for_packages()
    {
        TestPlayer.New(AddPackages);
        ItemSystem.AddItem(Package, 1, "test", "test");
        ItemSystem.AddItem(Gem, 5, "test", "test");
        ItemSystem.AddItem(Ticket, 1, "test", "test");
        Play(.5f);

        // The package holds 10 gems too, yet only the two direct grants show up, in the order they
        // were made.
        Assert.Equal(["UserGemEarned", "UserTicketCostumeEarned"], Servers.Calls.Select(call => call.Method));
    }

    [Theory]
    [InlineData(Gold, 70, eUserData.Currency, 70)]
    [InlineData(Hammer, 70, eUserData.Weapon, 70)]
    [InlineData(Package, 2, eUserData.Currency, 240)]
    [InlineData(Package, 2, eUserData.Weapon, 2)]
    public void Mail_is_given_first_and_saved_at_once(int id, long amount, eUserData category, long saved)
    {
        TestPlayer.New(AddPackages);

        ItemSystem.AddItemForPost(id, amount);

        // The test never saves, so the mail call itself must have written the document. The comma
        // after the number keeps 70 from matching 700.
        Assert.Contains($"\"Amount\":{saved},", TestPlayer.Server.Documents[category]);
    }

    [Theory]
    [InlineData(false, "ADMIN_POST_")]
    [InlineData(true, "paid")]
    public void A_product_that_comes_by_mail_counts_as_bought(bool isWaiting, string receipt)
    {
        const eProductID product = eProductID.qvex_pack_ad_free;
        var purchases = TestPlayer.New(data =>
        {
            AddPackages(data);
            // This row ties the offer to a product, without which the gift could not be matched to
            // a purchase.
            data.SpecShop.Add(new SpecShop { id = 999, item_id = Offer, product_id = product.ToString() });
        }).Purchase;
        if (isWaiting) purchases.AddRecord(product, "paid");

        ItemSystem.AddItemForPost(Offer, 1);

        // A waiting record is completed in place and keeps its receipt, so there is still a single
        // purchase. Without one, a new record appears whose receipt starts with ADMIN_POST_.
        var purchase = Assert.Single(purchases.Purchases);
        Assert.Equal(ePurchaseValidityType.VALID, purchase.GetValidityType());
        Assert.StartsWith(receipt, purchase.Receipt);
        Assert.Equal(120, ItemSystem.GetAmount(Gold));
    }

    [Fact]
    public void A_relic_never_gets_worse_by_a_gift()
    {
        var player = TestPlayer.New();
        ItemSystem.AddItem(Relic, 7, "test", "test");
        ItemSystem.AddItem(Relic, 1, "test", "test");

        // Levels from gifts are not added up, the higher one stays: 7 and then 1 gives 7, not 8.
        Assert.Equal(7, player.Relic.GetRelicData(Relic)!.Level);
    }

    [Theory]
    [InlineData(Hammer, true, 1)]
    [InlineData(Gold, true, 1)]
    [InlineData(Relic, true, 0)]
    [InlineData(Souvenir, false, 0)]
    public void Items_can_be_watched(int id, bool isKnown, int calls)
    {
        TestPlayer.New();
        int heard = 0;
        Action listener = () => heard++;
        // The same listener goes in twice but is heard once per gift, so a duplicate has no
        // effect. A relic accepts a listener, yet a gift of it makes no call.
        Assert.Equal(isKnown, ItemSystem.AddListener(id, listener) && ItemSystem.AddListener(id, listener));
        ItemSystem.AddItem(id, 1, "test", "test");
        if (id == Hammer) heard--; // the first one unlocks it too

        Assert.Equal(calls, heard);
        // One removal is enough to silence a listener that was added twice, as the second gift
        // shows.
        Assert.Equal(isKnown, ItemSystem.RemoveListener(id, listener));
        ItemSystem.AddItem(id, 1, "test", "test");
        Assert.Equal(calls, heard);
    }

    [Fact]
    public void The_day_s_earnings_count_in_the_normal_world()
    {
        // Taken before the theme changes, so the earnings are looked up in the normal world's
        // profile although the stones arrive in the dream.
        var profile = TestPlayer.New().Profile;
        PDManager.Theme = eGameTheme.DREAM;
        PDManager.MakeDreamData(needReset: true);

        ItemSystem.AddItem(Stone, 3, "test", "test");

        Assert.Equal(3, profile.TotalEarnedSmeltStoneForDay);
    }

    /// <summary>The player's amount of every item.</summary>
    static Dictionary<int, long> Holdings() => SpecCall.GetAllItem().ToDictionary(item => item.id, Held);

    /// <summary>
    /// A relic that is missing or locked counts as 0, whatever its level. Only the Exp point is
    /// read as experience; other points, such as TraitPoint, go through GetAmount.
    /// </summary>
    static long Held(SpecItem item) => item.main_type switch
    {
        eItemMainType.RELIC => PDManager.Data.Relic.GetRelicData(item.id) is { Unlocked: true } relic ? relic.Level : 0,
        eItemMainType.POINT when item.id == Exp => PDManager.Data.FoxGrade.AccExp,
        _ => ItemSystem.GetAmount(item),
    };

    /// <summary>A package that holds a server currency and another package, and a shop offer that holds them all.</summary>
    static void AddPackages(InnerDatas data)
    {
        AddItem(data, Package, eItemMainType.PACKAGE);
        AddItem(data, Inner, eItemMainType.PACKAGE);
        AddItem(data, Offer, eItemMainType.SHOP);
        AddItem(data, Box, eItemMainType.RANDOM_BOX);
        AddItem(data, BoxWeapon, eItemMainType.WEAPON, (int)eWeaponType.RAPIER, rarity: 5);
        data.SpecItemSmeltLevel.Add(new SpecItemSmeltLevel { id = 99, rarity = 5 });
        AddItem(data, Voucher, eItemMainType.FOR_DISPLAY);
        AddItem(data, Exp, eItemMainType.POINT);
        AddItem(data, TraitPoint, eItemMainType.POINT);
        // Gold stands twice in Package to show merging, and Inner lies within it to show that
        // amounts multiply on the way down: two packages give 2 x 1 x 4 = 8 stones.
        foreach (var (source, item, count) in new[]
                 {
                     (Package, Gold, 100), (Package, Gem, 10), (Package, Inner, 1), (Package, Gold, 20),
                     (Inner, Hammer, 1), (Inner, FreeCoin, 3), (Inner, Stone, 4),
                     (Offer, Gem, 7), (Offer, Package, 1),
                 })
            data.SpecPackage.Add(new SpecPackage { id = data.SpecPackage.Count + 1, source_item_id = source, item_id = item, item_count = count });
    }
}
