/*
 * Carries dispatch rewards from a region's timer to the player in two steps. In the normal theme
 * Init hooks CheckTimer to the quarter tick, and RefreshDispatch adds finished cycles to the
 * amounts stored in each region. CompleteDispatch, called for one region or through
 * CompleteAllDispatches, moves those amounts into the player's dispatch record and items.
 * GiveGiftReward then exchanges the collected gift points for boxes. Which costume may go is
 * worked out from the region's two hard conditions and the bindings of the other regions. The
 * records live in PDManager.Data.Dispatch; the class itself keeps just its listeners.
 */
using JetBrains.Annotations;
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Systems.Dispatch;

/// <summary>Accrues the cycles of dispatched costumes, including those that ended offline, and pays out the stored rewards.</summary>
public static class DispatchSystem
{
    const string At = "dispatch";

    static DispatchSystem() => StaticState.ResetBy(static () => OnTickSync.Clear());

    /// <summary>Raised after each timer check, four times a second.</summary>
    public static Callbacks OnTickSync { get; } = new();

    /// <summary>
    /// Pair with Clear: a second Init without it would subscribe CheckTimer twice.
    /// </summary>
    public static void Init()
    {
        if (PDManager.Theme == eGameTheme.NORMAL) TimeManager.OnQuarterTick += CheckTimer;
    }

    /// <summary>
    /// Needs no theme check, since removing a handler that was not added does nothing.
    /// </summary>
    public static void Clear() => TimeManager.OnQuarterTick -= CheckTimer;

    public static void CheckTimer()
    {
        foreach (var region in PDManager.Data.Dispatch.All) RefreshDispatch(region);
        // Comes after the loop, so listeners read amounts that are up to date for all regions.
        OnTickSync.Raise();
    }

    /// <summary>Stores the rewards of the completed cycles and restarts the timer, dropping the partial cycle.</summary>
    public static void RefreshDispatch(DispatchData data)
    {
        // A region without a timer, with an unfinished cycle or in a state other than ING is left
        // untouched.
        if (data.Periodic is not { IsComplete: true } timer || data.State != eDispatchState.ING) return;
        // Taken before SetEndTime restarts the timer, because the three rewards below are
        // multiplied by it.
        int rounds = timer.CycleCount;
        timer.SetEndTime(TimeManager.Seconds + timer.Duration);
        // The fraction is cut once, after multiplying by the rounds: 10 fame at a bonus of 1.25
        // over 3 rounds is 37.5 and stores 37, where cutting each round would store 36.
        data.AddFameExp((long)(GetBonusExp(data.Costume) * data.GetFameExp() * rounds));
        data.AddDispatchExp(data.GetDispatchExp() * rounds);
        data.AddGiftPoint(data.GetGiftPoint() * rounds);
        data.OnPropertyChanged.Raise();
        data.OnFameAdd.Raise();
        PDManager.RequestSave(eUserData.Dispatch);
    }

    /// <summary>NONE is never met; callers skip it.</summary>
    public static bool CheckCondition(eDispatchCostumeCondition condition, ItemDataCostume? costume) => costume is not null && condition switch
    {
        >= eDispatchCostumeCondition.ATTRIBUTE_FIRE and <= eDispatchCostumeCondition.ATTRIBUTE_LIGHTENING => costume.SpecCostume.attribute == AttributeOf(condition),
        >= eDispatchCostumeCondition.WEAPON_RAPIER and <= eDispatchCostumeCondition.WEAPON_SHAN => (int)costume.WeaponType == WeaponOf(condition),
        _ => false,
    };

    /// <summary>
    /// Both conditions must hold, and NONE counts as held, so a region with NONE twice takes any
    /// costume.
    /// </summary>
    public static bool CheckCostumeHardCondition(SpecDispatch spec, ItemDataCostume? costume) =>
        Meets(spec.costume_condition_hard_1, costume) && Meets(spec.costume_condition_hard_2, costume);

    /// <summary>A new list of the costumes eligible for this region, including the one already bound to it.</summary>
    public static List<ItemDataCostume> GetDispatchCostumes(DispatchData data) =>
        [.. PDManager.Data.Costume.DicItems.Values.Where(costume => IsAvailable(costume, data))];

    /// <summary>Whether the region is idle and has an eligible costume.</summary>
    public static bool CanSend(DispatchData data) => data.State == eDispatchState.READY && HasCostumeFor(data);

    /// <summary>PERF: called by a badge check during battle and after every kill, so it must not allocate.</summary>
    public static bool HasCostumeFor(DispatchData data)
    {
        // A plain loop that stops at the first match; GetDispatchCostumes would build a list and a
        // closure on each call.
        foreach (var costume in PDManager.Data.Costume.All)
            if (IsAvailable(costume, data)) return true;
        return false;
    }

    /// <summary>Pays a region's next level with its fame.</summary>
    public static bool LevelUp(DispatchData region)
    {
        if (!region.CanLevelUp()) return false;

        var row = region.Spec;
        // Read before AddLevel, so the log below reports the price that was paid.
        long cost = region.GetLevelUpCost();
        // Payment comes before the level, so a refused payment returns with the level unchanged.
        if (!ItemSystem.UseItem(row.exp_fame_item_id, cost, "dispatch", "dispatch_level_up")) return false;
        region.AddLevel();
        LogManager.DISPATCH_LEVEL_UP(cost, row.region.ToEnumString(), region.Level, row.id, row.region.ToEnumString());
        return true;
    }

    /// <summary>The costume's fame multiplier.</summary>
    public static double GetBonusExp(ItemDataCostume? costume) => costume is null ? 1
        : 1 + Share(SpecCall.GetDispatchExpMultByGrade(costume.SpecItem.rarity).mult) + Share(SpecCall.GetDispatchExpMultByBreak(costume.BreakLevel).mult);

    /// <summary>
    /// Uses the same test as CompleteAllDispatches, so the count matches the regions that a claim
    /// would pay.
    /// </summary>
    public static int CountClaimable()
    {
        int count = 0;
        foreach (var region in PDManager.Data.Dispatch.All)
            if (IsClaimable(region)) count++;
        return count;
    }

    /// <summary>Claims the stored rewards of all regions.</summary>
    public static List<RewardData> CompleteAllDispatches()
    {
        List<RewardData> rewards = [];
        foreach (var region in PDManager.Data.Dispatch.All)
            if (IsClaimable(region)) CompleteDispatch(region, rewards);
        return rewards;
    }

    /// <summary>Claims the region's stored rewards. A costume that is still bound starts a new dispatch.</summary>
    /// <param name="listData">Collects the rewards; may already hold those of other regions.</param>
    public static void CompleteDispatch(DispatchData data, List<RewardData> listData)
    {
        var dispatch = PDManager.Data.Dispatch;
        dispatch.AddExp(data.StoredDispatchExp);
        dispatch.AddGiftPoint(data.StoredGiftPoint);
        ItemSystem.AddItem(data.Spec.exp_fame_item_id, data.StoredFame, At, "dispatch_complete", listData);
        List(ePointType.DISPATCH_EXP, data.StoredDispatchExp);
        List(ePointType.DISPATCH_GIFT, data.StoredGiftPoint);
        // Must follow the payments and both List calls, which still read the stored amounts.
        data.ResetStoredData();
        data.EndDispatch();
        PDManager.RequestSave(eUserData.Dispatch);
        Report(listData);

        // Merges points by id, so regions claimed together share one entry: 30 from the first and
        // 20 from the second show as 50. Fame doesn't pass through here; AddItem receives the list
        // itself.
        void List(ePointType point, long amount)
        {
            if (listData.Find(reward => reward.Spec.id == (int)point) is { } listed) listed.AddAmount(amount);
            else listData.Add(new RewardData((int)point, amount));
        }
    }

    /// <summary>Exchanges the gift points for boxes, which the server opens.</summary>
    public static async GameTask GiveGiftReward()
    {
        var dispatch = PDManager.Data.Dispatch;
        // Counts whole boxes only: 250 points at a price of 100 give 2. A price of 0 gives 0 boxes
        // and skips the division.
        int price = SpecCall.Option(eOption.DISPATCH_GIFT_POINT_MAX), count = price == 0 ? 0 : (int)(dispatch.StoredGiftPoint / price);
        var (isDone, items) = await NetworkManager.RequestSummonBoxCount(SpecCall.GetDispatchLevel(dispatch.Exp).id, count);
        if (isDone)
        {
            // Rewards are granted and points used only after the server has agreed; a missing item
            // list is treated as empty.
            var rewards = Unpack(items ?? []);
            dispatch.UseGiftPoint(count);
            RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.SKYISLAND_DISPATCH);
            PopupManager.Show(ePopupType.REWARD);
            PopupManager.GetPopup<PopupReward>()?.SetNormalCellData(rewards);
            MissionConditionSystem.ReportMission(eMissionType.GET_DISPATCH_SPECIAL_GIFT, 1);
        }
        _ = PDManager.SaveImmediately(eUserData.Dispatch, eUserData.Currency);
    }

    /// <summary>
    /// Splits conditions into the same two ranges as CheckCondition; whatever lies outside them
    /// gets SprBug.
    /// </summary>
    public static Picture GetConditionIcon(eDispatchCostumeCondition condition) => condition switch
    {
        >= eDispatchCostumeCondition.ATTRIBUTE_FIRE and <= eDispatchCostumeCondition.ATTRIBUTE_LIGHTENING =>
            ResourceManager.GetBundle(eSpriteBundle.ATTRIBUTE_ICON).GetSprite(AttributeOf(condition)),
        >= eDispatchCostumeCondition.WEAPON_RAPIER and <= eDispatchCostumeCondition.WEAPON_SHAN =>
            ResourceManager.GetBundle(eSpriteBundle.WEAPON_SWITCH_ICON).GetSprite(WeaponOf(condition)),
        _ => ResourceManager.SprBug,
    };

    /// <summary>A weighted random pick. Null if the weights sum to 0.</summary>
    [PublicAPI]
    public static SpecBox? RandomPickBox(IReadOnlyList<SpecBox> listBox) =>
        listBox.Sum(static row => row.rate) is > 0 and var total ? SpecCall.ByWeight(listBox, static row => row.rate, Dice.Rules.Next(total)) : null;

    /// <summary>
    /// Stored fame alone decides; dispatch exp and gift points are not looked at.
    /// </summary>
    static bool IsClaimable(DispatchData region) => region is { Unlocked: true, StoredFame: > 0 };

    /// <summary>
    /// A costume serves one region at a time. The region asked about is skipped in the loop, so its
    /// own bound costume stays eligible.
    /// </summary>
    static bool IsAvailable(ItemDataCostume costume, DispatchData data)
    {
        foreach (var region in PDManager.Data.Dispatch.All)
            if (region.Id != data.Id && region.BindingCostumeId == costume.Id) return false;
        return costume.Unlocked && CheckCostumeHardCondition(data.Spec, costume);
    }

    /// <summary>
    /// Shifts by the distance from the first attribute, so both enums must list the attributes in
    /// the same order without gaps. Callers check the range first.
    /// </summary>
    static int AttributeOf(eDispatchCostumeCondition condition) => condition - eDispatchCostumeCondition.ATTRIBUTE_FIRE + (int)eAttributeType.FIRE;

    /// <summary>
    /// Works like AttributeOf and needs the same matching order, here from WEAPON_RAPIER and RAPIER
    /// onwards.
    /// </summary>
    static int WeaponOf(eDispatchCostumeCondition condition) => condition - eDispatchCostumeCondition.WEAPON_RAPIER + (int)eWeaponType.RAPIER;

    /// <summary>
    /// NONE means that nothing is required, which is why it is handled before CheckCondition, where
    /// it would fail.
    /// </summary>
    static bool Meets(eDispatchCostumeCondition condition, ItemDataCostume? costume) =>
        condition == eDispatchCostumeCondition.NONE || CheckCondition(condition, costume);

    /// <summary>
    /// Turns 2500 into 0.25. Anything finer than a hundredth is rounded, with exact halves going to
    /// the even digit, so 1250 gives 0.12.
    /// </summary>
    static double Share(int tenThousandths) => Math.Round(tenThousandths / 10_000.0, 2);

    /// <summary>Grants the items, summed by id.</summary>
    static List<RewardData> Unpack(IEnumerable<SummonBoxItem> items)
    {
        List<RewardData> rewards = [];
        // Counts are widened to long before summing, so a large total doesn't overflow an int.
        // Counts of 2 and 3 for one id become a single grant of 5.
        foreach (var item in items.GroupBy(static item => item.ItemId, static item => (long)item.ItemCount))
            ItemSystem.AddServerReward(item.Key, item.Sum(), At, "dispatch_gift", rewards);
        return rewards;
    }

    /// <summary>Reports regional fame and the other rewards as separate events.</summary>
    static void Report(List<RewardData> rewards)
    {
        // A lookup returns an empty sequence for a missing key, so a claim without one of the two
        // kinds still logs, with empty text. The test relies on the six fame currencies having
        // consecutive ids.
        var isFame = rewards.ToLookup(static reward => reward.Spec.id is >= (int)eCurrencyType.COSTUME_SEND_PRESTIGE_1 and <= (int)eCurrencyType.COSTUME_SEND_PRESTIGE_6);
        // The region's name comes from the currency's offset: COSTUME_SEND_PRESTIGE_1 gives GRASS,
        // the next one the region after it. Both enums must keep the same order.
        LogManager.DISPATCH_REWARD_ELEMENTAL(Amounts(isFame[true]), Join(isFame[true], static reward =>
            $"{(eDispatchRegionType.GRASS + (reward.Spec.id - (int)eCurrencyType.COSTUME_SEND_PRESTIGE_1)).ToEnumString()}_{reward.Spec.id}"));
        // Points are named by their id, other rewards by their main type.
        LogManager.DISPATCH_REWARD_NORMAL(Amounts(isFame[false]), Join(isFame[false], static reward =>
            reward.Spec.main_type == eItemMainType.POINT ? ((ePointType)reward.Spec.id).ToEnumString() : reward.Spec.main_type.ToEnumString()));

        // Amounts and names are joined in the same order, so they match by position.
        static string Amounts(IEnumerable<RewardData> rewards) => Join(rewards, static reward => reward.Amount.ToString());
        static string Join(IEnumerable<RewardData> rewards, Func<RewardData, string> text) => string.Join(',', rewards.Select(text));
    }
}
