/*
 * Gives these event methods empty bodies. A call evaluates its arguments and returns: Report and
 * Attempt are not entered, no receiver is asked for, and neither an event nor the fallback is
 * sent. The methods return nothing, so a caller cannot tell that no event went out. The arguments
 * are still computed at the call, so an expression that throws there does so in the caller.
 */
namespace Thornvale.Game.Analytics;

/// <content>Events that need the player's records. They report nothing yet.</content>
public sealed partial class LogManager
{
    public static void STATE_INFO() { }
    public static void STAGE_CURRENCY_EARNED() { }
    /// <summary>
    /// The list is not enumerated, so a lazy source behind it does not run.
    /// </summary>
    public static void IDLE_CURRENCY_EARNED(IReadOnlyList<RewardData> listReward, bool isAd) { }
    public static void WEAPON_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail) { }
    public static void ARMOR_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail) { }
    public static void PET_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail) { }
    public static void COSTUME_EARNED(IReadOnlyDictionary<int, int> dicAmount, string at, string atDetail) { }
    public static void COSTUME_SELECT_EARNED(RewardData rewardData, string at, string atDetail) { }
    public static void MONSTER_CARD_EARNED(ItemDataMonsterCard item) { }
    public static void SKILL_MASTERY_EARNED(int id, string type, string currencyType, int currencyAmount) { }
    public static void FOX_GRADE_REWARD(int id, IReadOnlyList<RewardData> reward) { }
    public static void PET_GRADE_UP(IReadOnlyDictionary<int, long> dicConsumeAmount, string upgradeType) { }
    public static void SKILL_LEVEL_UP(long consumeAmount, string skillId, int level, int baseLevel) { }
    /// <summary>
    /// Compares nothing: deciding that the two totals differ is up to the caller.
    /// </summary>
    public static void TRAIT_POINT_NOT_MATCH(int targetPoint, int totalPoint) { }
    public static void MASTERY_POINT_NOT_MATCH(int weaponType, int targetPoint, int totalPoint) { }
    public static void GUARDIAN_BLESS(IReadOnlyList<string> listSpec, int count, int amount) { }
    /// <summary>
    /// Neither dictionary is read, so their keys need not match for this body.
    /// </summary>
    public static void MEDITATION_MINIGAME(IReadOnlyDictionary<int, long> dicCurrAmountData, IReadOnlyDictionary<int, long> dicBaseAmountData, int link) { }
    public static void GUILD_PARTICIPATION(string type, int guildSubjugationRank) { }
    public static void GUILD_RANK_REWARD(int rank, string rewardAmount, string type) { }
    public static void GUILD_SHOP(int type, long amount, int spentType, long spentAmount) { }
    public static void GUILD_RAID_REWARD(IReadOnlyList<SpecGuildRaidReward> specs) { }
    public static void GUILD_SUBJUGATION_START(string type, int level) { }
    public static void GUILD_SUBJUGATION_END(string type, int level, long score, long totalScore) { }
    public static void EQUIPMENT_MERGE(IReadOnlyList<IItemLevelUpHandler> items, IReadOnlyDictionary<int, int> dicCount, string upgradeType) { }
    public static void EQUIPMENT_LEVEL_UP(IReadOnlyList<IItemLevelUpHandler> items, IReadOnlyDictionary<int, int> dicCount, string upgradeType) { }
    public static void EQUIPMENT_SMELT(IReadOnlyList<IItemSmeltHandler> items, IReadOnlyDictionary<int, int> dicCount, string upgradeType) { }
    /// <summary>
    /// The log entries are neither read nor cleared here; the list stays as the caller passed it.
    /// </summary>
    public static void STAT_GROWTH(IReadOnlyList<TrainLog> listTrainLog) { }
    public static void INITIAL_LAUNCH_FUNNEL(int index) { }
    public static void PROGRESS(int step) { }

    /// <summary>A step of the start is done; with how long all steps took so far, and how many failed.</summary>
    public static void LOADING_PROGRESS(int step) { }

    /// <summary>
    /// Leaves IsServiceInitialized as it is. The crash reporter gets the player's id through
    /// SetServiceUserID, which also sets that flag.
    /// </summary>
    public static void SetFirebaseSetUserID(int uid) { }
    /// <summary>
    /// Does not look up the guild, so it makes no difference whether the player has one.
    /// </summary>
    public static void USER_CHAT(string detail, string type) { }
}
