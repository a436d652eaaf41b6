using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Missions;

/// <content>
/// Reward claims. The server grants hard currencies, and the quest is marked only after its reply; other items are added locally.
/// A claim returns false and changes nothing if no reward is due.
/// </content>
public static partial class QuestSystem
{
    const string Source = "quest";

    /// <summary>The server's id of a reward. Despite the name it serves every category.</summary>
    public static int GetDailyQuestServerId(QuestData data, bool isAd) => data.Id * 100 + (isAd ? 2 : 1);

    /// <summary>True if a reward can be claimed without watching an advertisement.</summary>
    public static bool IsWaiting(QuestData data) => data.IsOpened && (data.CanGetNormalReward || data.CanGetAdReward && AdNetworkManager.IsAdFree);

    /// <summary>The reward as the server pays it, including the fox grade bonus.</summary>
    public static RewardData GetReward(QuestData data, bool isAd)
    {
        var claim = new Claim(data, isAd);
        int rate = claim.IsHardCurrency ? BonusRate(data) : 0;
        return new RewardData(claim.Item, claim.Amount + (long)(claim.Amount * rate * .0001m));
    }

    /// <param name="isApplyFoxGradeEffect">Ask for the fox grade's bonus, which only daily quests have.</param>
    public static GameTask<bool> RewardQuestNormal(QuestData data, bool isApplyFoxGradeEffect) => RewardOne(new Claim(data, false), isApplyFoxGradeEffect);

    /// <summary>The caller has shown the advertisement.</summary>
    /// <inheritdoc cref="RewardQuestNormal"/>
    public static GameTask<bool> RewardQuestAd(QuestData data, bool isApplyFoxGradeEffect) => RewardOne(new Claim(data, true), isApplyFoxGradeEffect);

    /// <summary>All daily quests at once, for owners of the ad-free pack with the advertisements' rewards.</summary>
    /// <inheritdoc cref="RewardQuestNormal"/>
    public static GameTask<bool> RewardAllQuest(bool isApplyFoxGradeEffect)
    {
        var claims = NormalClaims(eQuestCategory.DAILY);
        if (AdNetworkManager.IsAdFree) claims.AddRange([.. claims.Select(static claim => claim with { IsAd = true })]);
        return Settle(claims, paid => RequestDaily(paid, isApplyFoxGradeEffect), ReportCompletion);
    }

    /// <summary>All quests of a category at once, without the advertisements' rewards.</summary>
    /// <param name="detail">The source detail of granted items.</param>
    public static GameTask<bool> RewardAllNormal(eQuestCategory category, string detail) =>
        Settle(NormalClaims(category), static paid => RequestDaily(paid, false), ReportCompletion, detail);

    /// <summary>Claims a milestone of the daily progress bar.</summary>
    public static GameTask<bool> RewardQuestProgress(QuestData data) =>
        Settle([new Claim(data, false)], static paid => NetworkManager.RequestDailyProgressClear(ServerIds(paid)), ReportEarnings);

    public static GameTask<bool> RewardQuestRepeated(QuestData data) =>
        Settle([new Claim(data, false)], static paid => NetworkManager.RequestRepeatQuestClear(ServerIds(paid), paid[0].Count), ReportEarnings);

    public static GameTask<bool> RewardQuestRepeatedAll() => Settle(
        NormalClaims(eQuestCategory.REPEATED),
        static paid => NetworkManager.RequestRepeatQuestAllClear(ServerIds(paid), [.. paid.Select(static claim => claim.Count)]), ReportEarnings);

    /// <summary>The fox grade raises the rewards of daily quests only.</summary>
    static int BonusRate(QuestData quest) =>
        quest.Spec!.category == eQuestCategory.DAILY ? FoxGradeSystem.GetValue(eFoxGradeEffect.DAILY_QUEST_REWARD_BONUS) : 0;

    static List<Claim> NormalClaims(eQuestCategory category) =>
        [.. PDManager.Data.Quest.GetQuestByCategory(category).Select(static quest => new Claim(quest, false))];

    static int[] ServerIds(List<Claim> claims) => [.. claims.Select(static claim => GetDailyQuestServerId(claim.Quest, claim.IsAd))];

    /// <summary>A single quest reports its completion before the server is asked.</summary>
    static GameTask<bool> RewardOne(Claim claim, bool hasBonus) =>
        Settle([claim], paid => RequestDaily(paid, hasBonus), ReportEarnings, reportBefore: ReportCompletion);

    /// <param name="claims">Of one category.</param>
    static GameTask<bool> RequestDaily(List<Claim> claims, bool hasBonus) =>
        NetworkManager.RequestDailyQuestClear(ServerIds(claims), hasBonus ? BonusRate(claims[0].Quest) : 0);

    /// <param name="askServer">Sends the request for the hard-currency claims.</param>
    /// <param name="report">Sends the analytics event, once the rewards are granted.</param>
    /// <param name="detail">The source detail of granted items, if it is not the quest's category.</param>
    /// <param name="reportBefore">Sends an analytics event before the server is asked.</param>
    static async GameTask<bool> Settle(List<Claim> claims, Func<List<Claim>, GameTask<bool>> askServer, Action<List<Claim>> report,
        string? detail = null, Action<List<Claim>>? reportBefore = null)
    {
        // Runs a pending day change first. Otherwise the server would book the claim on the new day, and the reset would offer it again.
        TimeManager.CheckNextDay();
        claims.RemoveAll(static claim => !claim.IsDue);
        if (claims.Count == 0) return false;

        reportBefore?.Invoke(claims);
        var paid = claims.FindAll(static claim => claim.IsHardCurrency);
        if (paid.Count > 0 && !await askServer(paid)) return false;

        foreach (var claim in claims) Grant(claim, detail);
        SoundManager.PlaySFX(SFX.sfx_reward);
        report(claims);
        if (paid.Count > 0) _ = PDManager.SaveImmediately(eUserData.Quest);
        return true;
    }

    static void Grant(Claim claim, string? detail)
    {
        var (quest, times) = (claim.Quest, 1);
        if (quest.Spec!.category == eQuestCategory.REPEATED) quest.SetRewardRepeated(out times, claim.Count);
        else if (claim.IsAd) quest.SetRewardAd();
        else quest.SetRewardNormal();

        string category = quest.Spec.category.ToEnumString();
        // The caller adds point rewards to their pass.
        bool isPoint = !claim.IsAd && SpecCall.GetItemById(claim.Item)?.main_type == eItemMainType.POINT;
        if (!claim.IsHardCurrency && !isPoint) ItemSystem.AddItem(claim.Item, claim.Amount * times, Source, detail ?? category);
    }

    /// <summary>One event for each hard currency.</summary>
    static void ReportEarnings(List<Claim> claims)
    {
        string category = claims[0].Quest.Spec!.category.ToEnumString();
        foreach (var ofItem in claims.Where(static claim => claim.IsHardCurrency).GroupBy(static claim => claim.Item))
            LogManager.HARD_CURRENCY_EARNED((eCurrencyType)ofItem.Key, ofItem.Sum(static claim => claim.Amount * claim.Times), Source, category);
    }

    static void ReportCompletion(List<Claim> claims)
    {
        LogManager.QUEST_COMPLETE(
            Each(static claim => claim.Quest.Id), Each(static claim => claim.Quest.Spec!.category), Each(static claim => claim.Quest.Spec!.type),
            Each(static claim => LogManager.RewardName(claim.Item)), Each(static claim => claim.Amount),
            Each(static claim => claim.IsAd ? "ad" : "normal"));

        string Each(Func<Claim, object> field) => string.Join(';', claims.Select(field));
    }

    /// <summary>One of a quest's two rewards.</summary>
    readonly record struct Claim(QuestData Quest, bool IsAd)
    {
        /// <summary>Captured at the claim, because the count can grow while the request is in flight.</summary>
        public int Count { get; } = Quest.Count;

        /// <summary>How often the reward is paid: a repeated quest pays for each time that its target was reached.</summary>
        public int Times => Quest.Spec!.category == eQuestCategory.REPEATED ? Count / Quest.MaxValue : 1;

        public int Item => IsAd ? Quest.Spec!.ad_reward_id : Quest.Spec!.normal_reward_id;
        public long Amount => IsAd ? Quest.Spec!.ad_reward_count : Quest.Spec!.normal_reward_count;
        public bool IsHardCurrency => Utils.CheckHardCurrency(Item);
        public bool IsDue => Quest.IsOpened && (IsAd ? Quest.CanGetAdReward : Quest.CanGetNormalReward);
    }
}
