using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Systems.Items;

/// <content>Giving.</content>
public static partial class ItemSystem
{
    const int BoxRarity = 5, BoxStep = 1;
    const string Post = "post";

    /// <inheritdoc cref="AddItem(SpecItem, long, string, string, List{RewardData}?, bool)"/>
    public static bool AddItem(int id, long amount, string at, string atDetail, List<RewardData>? listRewardData = null, bool isBlock = false) =>
        Find(id) is { } spec && AddItem(spec, amount, at, atDetail, listRewardData, isBlock);

    /// <summary>True when the item itself was given. Packages and boxes answer false: they give what is in them.</summary>
    /// <param name="amount">The level, for a relic.</param>
    /// <param name="listRewardData">Takes what was given, to be shown.</param>
    /// <param name="isBlock">If the server has to be asked, the player waits.</param>
    public static bool AddItem(SpecItem spec, long amount, string at, string atDetail, List<RewardData>? listRewardData = null, bool isBlock = false)
    {
        var grant = new Grant(spec, amount, at, atDetail, listRewardData);
        bool isAdded = spec.main_type switch
        {
            eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET or eItemMainType.COSTUME => AddCopies(grant),
            eItemMainType.RELIC => AddRelic(grant),
            eItemMainType.MONSTER_CARD => AddMonsterCards(grant),
            eItemMainType.CURRENCY => AddCurrency(grant, isBlock),
            eItemMainType.SHOP => Unpack(grant, 1),
            eItemMainType.PACKAGE => Unpack(grant, amount),
            eItemMainType.RANDOM_BOX => OpenBox(grant),
            eItemMainType.POINT => AddPoints(grant),
            eItemMainType.FOR_DISPLAY => Show(grant),
            _ => false,
        };
        if (isAdded) RedDotManager.CheckAndAddRedDotRequestByItemUpdate(spec);
        return isAdded;
    }

    /// <summary>An item of the mailbox, which the server has marked as taken: so it is given first and saved at once.</summary>
    /// <inheritdoc cref="AddItem(SpecItem, long, string, string, List{RewardData}?, bool)"/>
    public static bool AddItemForPost(int id, long amount, List<RewardData>? listRewardData = null, bool isBlock = false)
    {
        if (Find(id) is not { } spec) return false;
        bool isAdded = AddItem(spec, amount, Post, Post, listRewardData, isBlock);
        if (spec.main_type == eItemMainType.SHOP && SpecCall.GetSpecShopForItemID(id) is { price_item_id: 0 } offer) DeliverPurchase(offer.producId);
        // What a package holds has asked for its own saves, which go along; only gold asks for none.
        _ = PDManager.SaveImmediately(CategoryOf(spec) ?? eUserData.Currency);
        return isAdded;
    }

    /// <summary>A product sold for real money came by mail: for what was bought before, or as a gift of the house.</summary>
    static void DeliverPurchase(eProductID product)
    {
        var purchases = PDManager.Data.Purchase;
        if (purchases.GetNotValidRecord(product) is { } waiting) waiting.SetValidityType(ePurchaseValidityType.VALID);
        else
        {
            purchases.AddRecord(product, $"ADMIN_POST_{TimeManager.Now}").SetValidityType(ePurchaseValidityType.VALID);
            IAPManager.PackageBuyProcessing(product.ToEnumString());
        }
        IAPManager.PackageReceiveProcessing(product.ToEnumString());
        PDManager.RequestSave(eUserData.Purchase);
    }

    static bool AddCopies(Grant grant)
    {
        if (!InventoryOf(grant.Spec)!.AddItem(grant.Spec.id, grant.Amount)) return false;
        Save(grant.Spec);
        grant.List();
        return true;
    }

    /// <summary>A relic that is better already stays as it is.</summary>
    static bool AddRelic(Grant grant)
    {
        var relics = PDManager.Data.Relic;
        if (relics.GetRelicData(grant.Spec.id) is not { } relic) return false;
        relics.SetLevelForce(relic.Id, Math.Max(relic.Level, grant.Amount));
        Save(grant.Spec);
        grant.List();
        return true;
    }

    static bool AddMonsterCards(Grant grant)
    {
        int added = 0;
        for (long i = 0; i < grant.Amount; i++)
        {
            if (!PDManager.Data.MonsterCard.AddItem(grant.Spec.id)) continue;
            grant.List(1);
            added++;
        }
        Save(grant.Spec);
        return added > 0;
    }

    static bool AddCurrency(Grant grant, bool isBlock)
    {
        var type = (eCurrencyType)grant.Spec.id;
        if (type is eCurrencyType.GEM or eCurrencyType.COSTUME_SUMMON_TICKET)
        {
            // Amounts travel as 32-bit numbers.
            int amount = (int)Math.Min(grant.Amount, int.MaxValue);
            _ = type == eCurrencyType.GEM
                ? NetworkManager.RequestAddGem(amount, grant.At, grant.AtDetail, isBlock)
                : NetworkManager.RequestAddCostumeTicket(amount, grant.At, grant.AtDetail, isBlock);
            grant.List();
            Save(grant.Spec);
            LogManager.HARD_CURRENCY_EARNED(type, grant.Amount, grant.At, grant.AtDetail);
            return true;
        }

        if (!PDManager.Data.Currency.Add(type, grant.Amount)) return false;
        grant.ListTogether();
        // Gold comes with every kill: the saves that others ask for carry it along.
        if (type is eCurrencyType.GOLD or eCurrencyType.DREAM_GOLD) return true;

        if (!CountForDay(type, grant.Amount)) LogManager.SOFT_CURRENCY_EARNED(type, grant.Amount, grant.At, grant.AtDetail);
        Save(grant.Spec);
        return true;
    }

    /// <summary>What comes in many small sums is reported once a day.</summary>
    static bool CountForDay(eCurrencyType type, long amount)
    {
        var profile = PDManager.NormalThemeData.Profile;
        switch (type)
        {
            case eCurrencyType.ELIXIR_PHOENIX: profile.TotalEarnedElixirPhoenixForDay += amount; return true;
            case eCurrencyType.ELIXIR_ICE_DRAGON: profile.TotalEarnedElixirIceDragonForDay += amount; return true;
            case eCurrencyType.ELIXIR_KIRIN: profile.TotalEarnedElixirKirinForDay += amount; return true;
            case eCurrencyType.SMELT_STONE: profile.TotalEarnedSmeltStoneForDay += amount; return true;
            default: return false;
        }
    }

    /// <summary>The server credits its own currencies with the package itself: here they are only listed.</summary>
    static bool Unpack(Grant grant, long times)
    {
        foreach (var line in SpecCall.GetPackage(grant.Spec.id))
        {
            long count = line.item_count * times;
            if (Utils.CheckHardCurrency(line.item_id)) grant.Rewards?.Add(new RewardData(line.item_id, count));
            else AddItem(line.item_id, count, grant.At, grant.AtDetail, grant.Rewards);
        }
        return false;
    }

    static bool OpenBox(Grant grant)
    {
        if (grant.Spec.id != (int)eRandomBoxItemId.SS3_WEAPON) return false;
        var weapons = SpecCall.GetAllItemByType(eItemMainType.WEAPON).Where(static weapon => weapon is { rarity: BoxRarity, sub_rarity: BoxStep }).ToList();
        for (long i = 0; i < grant.Amount; i++) AddItem(Utils.RandomPick(weapons), 1, grant.At, grant.AtDetail, grant.Rewards);
        return false;
    }

    /// <summary>Most points are given where they count; only the rank's experience comes as an item.</summary>
    static bool AddPoints(Grant grant)
    {
        if (grant.Spec.id != (int)ePointType.FOX_GRADE_POINT) return false;
        PDManager.Data.FoxGrade.AddExp(grant.Amount);
        grant.List();
        return false;
    }

    static bool Show(Grant grant)
    {
        if (IsDispatchExp(grant.Spec)) LogManager.SOFT_CURRENCY_EARNED((eCurrencyType)grant.Spec.id, grant.Amount, grant.At, grant.AtDetail);
        grant.List();
        return false;
    }

    /// <summary>One call of <see cref="AddItem(SpecItem, long, string, string, List{RewardData}?, bool)"/>.</summary>
    readonly record struct Grant(SpecItem Spec, long Amount, string At, string AtDetail, List<RewardData>? Rewards)
    {
        public void List() => List(Amount);

        public void List(long amount) => Rewards?.Add(new RewardData(Spec, amount));

        /// <summary>Joins what is there of the same item.</summary>
        public void ListTogether()
        {
            int id = Spec.id;
            if (Rewards?.Find(reward => reward.Spec.id == id) is { } listed) listed.AddAmount(Amount);
            else List();
        }
    }
}
