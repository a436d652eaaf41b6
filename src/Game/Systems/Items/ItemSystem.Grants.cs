using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Systems.Items;

/// <content>Granting items.</content>
public static partial class ItemSystem
{
    const int BoxRarity = 5, BoxStep = 1;
    const string Post = "post";

    /// <inheritdoc cref="AddItem(SpecItem, long, string, string, List{RewardData}?, bool)"/>
    public static bool AddItem(int id, long amount, string at, string atDetail, List<RewardData>? listRewardData = null, bool isBlock = false) =>
        Find(id) is { } spec && AddItem(spec, amount, at, atDetail, listRewardData, isBlock);

    /// <summary>Returns true if the item itself was granted. Packages and boxes grant their contents and return false.</summary>
    /// <param name="amount">The level, for a relic.</param>
    /// <param name="listRewardData">Collects the granted items for display.</param>
    /// <param name="isBlock">Blocks input during the server request, if one is needed.</param>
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

    /// <summary>Grants a reward from a server reply. The server has already added hard currencies, so those are only listed and reported.</summary>
    public static void AddServerReward(int id, long amount, string at, string atDetail, List<RewardData>? listRewardData = null)
    {
        if (!Utils.CheckHardCurrency(id))
        {
            AddItem(id, amount, at, atDetail, listRewardData);
            return;
        }
        listRewardData?.Add(new RewardData(id, amount));
        LogManager.HARD_CURRENCY_EARNED((eCurrencyType)id, amount, at, atDetail);
    }

    /// <summary>Grants a mailed item and then saves immediately, because the server has already marked the mail as claimed.</summary>
    /// <inheritdoc cref="AddItem(SpecItem, long, string, string, List{RewardData}?, bool)"/>
    public static bool AddItemForPost(int id, long amount, List<RewardData>? listRewardData = null, bool isBlock = false)
    {
        if (Find(id) is not { } spec) return false;
        bool isAdded = AddItem(spec, amount, Post, Post, listRewardData, isBlock);
        if (spec.main_type == eItemMainType.SHOP && SpecCall.GetSpecShopForItemID(id) is { price_item_id: 0 } offer) DeliverPurchase(offer.producId);
        // This also sends the saves that a package's contents have queued. Gold queues none, hence the default.
        _ = PDManager.SaveImmediately(CategoryOf(spec) ?? eUserData.Currency);
        return isAdded;
    }

    /// <summary>Books a mailed real-money product: either an earlier purchase or a gift from the operator.</summary>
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

    /// <summary>Never lowers the relic's level.</summary>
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
            // The protocol's amounts are 32-bit.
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
        // Gold drops with every kill, so it queues no save of its own.
        if (type is eCurrencyType.GOLD or eCurrencyType.DREAM_GOLD) return true;

        if (!CountForDay(type, grant.Amount)) LogManager.SOFT_CURRENCY_EARNED(type, grant.Amount, grant.At, grant.AtDetail);
        Save(grant.Spec);
        return true;
    }

    /// <summary>Adds frequent small gains to a counter that is reported once a day. Returns false for other currencies.</summary>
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

    /// <summary>Hard currencies are only listed: the server credits them with the package.</summary>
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

    /// <summary>Only fox grade experience is granted here; the other points are added by their own systems.</summary>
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

    /// <summary>The arguments of one grant.</summary>
    readonly record struct Grant(SpecItem Spec, long Amount, string At, string AtDetail, List<RewardData>? Rewards)
    {
        public void List() => List(Amount);

        public void List(long amount) => Rewards?.Add(new RewardData(Spec, amount));

        /// <summary>Adds to an existing entry of the same item, if there is one.</summary>
        public void ListTogether()
        {
            int id = Spec.id;
            if (Rewards?.Find(reward => reward.Spec.id == id) is { } listed) listed.AddAmount(Amount);
            else List();
        }
    }
}
