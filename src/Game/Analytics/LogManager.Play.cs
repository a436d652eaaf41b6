/*
 * Turns values passed by the caller into events for battles, dispatches, quests, adverts and
 * system problems. Report refreshes the fixed user values before sending, and ReportWithPlayer
 * also appends the equipped items. Those are added with Add, which throws on a name already
 * present, so an event sent that way must not use an "equip_" name of its own. DUNGEON_START and
 * AD_START give MerrowEvent a second signal once their event has been handed over.
 */
namespace Thornvale.Game.Analytics;

/// <content>Battles, contents, adverts and system problems.</content>
public sealed partial class LogManager
{
    /// <summary>
    /// The equipped items are read during the call, so call this once the equipment for the battle
    /// is in place.
    /// </summary>
    public static void STAGE_START(string stage) =>
        ReportWithPlayer("STAGE_START", ("stage", stage));

    public static void STAGE_END(int stage, string result, string reason, string state) =>
        ReportWithPlayer("STAGE_END", ("stage", stage), ("result", result), ("reason", reason), ("state", state));

    public static void STAGE_CLEAR_CRASH(int stageOrder, string reason) =>
        Report("STAGE_CLEAR_CRASH", ("stage_order", stageOrder), ("reason", reason));

    public static void DAILY_STAGE_REWARD(int id) =>
        Report("DAILY_STAGE_REWARD", ("id", id));

    public static void DUNGEON_START(string type, int level, string currencyType, int currencyAmount, string sweep, int playCount)
    {
        // Spells out the extras that ReportWithPlayer would use, because that method returns
        // nothing and the next step needs the result.
        bool isSent = Report("DUNGEON_START", Extras.UserValues | Extras.Equipment, ("type", type), ("level", level), ("currency_type", currencyType),
            ("currency_amount", currencyAmount), ("sweep", sweep), ("play_count", playCount));
        // A play is counted only if the event was handed over. This is a separate Attempt: if the
        // count fails, a fallback event named DUNGEON_START follows although the event itself went
        // out.
        if (isSent) Attempt("DUNGEON_START", static () => MerrowEvent.ReportPlayCount("default"));
    }

    public static void DUNGEON_END(string type, int level, string result, string reward, string reason, string sweep, string amount) =>
        ReportWithPlayer("DUNGEON_END", ("type", type), ("level", level), ("result", result), ("reward", reward), ("reason", reason),
            ("sweep", sweep), ("amount", amount));

    /// <summary>
    /// The flag is sent as YES or NO, so receivers see a text and not a boolean.
    /// </summary>
    public static void PROLOGUE_SKIP(int step, bool skip) =>
        Report("PROLOGUE_SKIP", ("step", step), ("skip", skip ? "YES" : "NO"));

    public static void MEDITATION_MINIGAME(IReadOnlyDictionary<int, long> dicCurrAmountData, IReadOnlyDictionary<int, long> dicBaseAmountData, int link)
    {
        // Without any amounts there is no event, not even a fallback.
        if (dicCurrAmountData.Count == 0) return;
        // The base amounts follow the keys of the current ones, so each key must be in both
        // dictionaries; a missing one throws and leads to the fallback event, and surplus base
        // entries are ignored. Current {1: 30, 2: 50} with base {2: 20, 1: 10} gives "1;2",
        // "30;50" and "10;20".
        Report("MEDITATION_MINIGAME", () =>
        [
            ("type", Join(dicCurrAmountData.Keys)), ("amount", Join(dicCurrAmountData.Values)),
            ("base_amount", Join(dicCurrAmountData.Keys, type => dicBaseAmountData[type])), ("link", link),
        ]);
    }

    public static void MEDITATION_USE_ITEM(string name, string type, string amount) =>
        ReportWithPlayer("MEDITATION_USE_ITEM", ("name", name), ("type", type), ("amount", amount));

    /// <summary>
    /// The grade is sent as letters: 4 becomes "S", and a number outside 1 to 6 an empty text.
    /// </summary>
    public static void DISPATCH_START(int id, string at, int costumeId, string type, int grade) =>
        Report("DISPATCH_START", ("id", id), ("at", at), ("costume_id", costumeId), ("type", type), ("grade", GetRarityString(grade)));

    public static void DISPATCH_REWARD_ELEMENTAL(string amount, string type) =>
        Report("DISPATCH_REWARD_ELEMENTAL", ("amount", amount), ("type", type));

    public static void DISPATCH_REWARD_NORMAL(string amount, string type) =>
        Report("DISPATCH_REWARD_NORMAL", ("amount", amount), ("type", type));

    public static void DISPATCH_LEVEL_UP(long currencyAmount, string currencyType, int level, int id, string at) =>
        ReportWithPlayer("DISPATCH_LEVEL_UP", ("currency_amount", currencyAmount), ("currency_type", currencyType), ("level", level),
            ("id", id), ("at", at));

    public static void TOTAL_DISPATCH_LEVEL_UP(int level) =>
        ReportWithPlayer("TOTAL_DISPATCH_LEVEL_UP", ("level", level));

    public static void PASS_GET_ITEM(string type, string amount, string id, string grade, string product) =>
        ReportWithPlayer("PASS_GET_ITEM", ("type", type), ("amount", amount), ("id", id), ("grade", grade), ("product", product));

    public static void QUEST_COMPLETE(string id, string category, string at, string type, string amount, string adType) =>
        Report("QUEST_COMPLETE", ("id", id), ("category", category), ("at", at), ("type", type), ("amount", amount), ("ad", adType));

    public static void GUIDE_MISSION_COMPLETE(int id, string type, long amount) =>
        Report("GUIDE_MISSION_COMPLETE", ("id", id), ("type", type), ("amount", amount));

    /// <summary>
    /// The names are sent as written, so changing "seasonNumber" to match the style of the others
    /// would change the data that receivers get.
    /// </summary>
    public static void SEASON_PASS_GIFT_HISTORY(int seasonNumber, int count) =>
        Report("SEASON_PASS_GIFT_HISTORY", ("seasonNumber", seasonNumber), ("count", count));

    public static void SEASON_EVENT_SUMMER_END_HISTORY(string data, string quest)
    {
        // A failed refresh is only logged here, and the event still goes out. With
        // Extras.UserValues the same failure would replace the event by the fallback. Try does not
        // look for a receiver, hence the check.
        if (HasReceiver) Try("SEASON_EVENT_SUMMER_END_HISTORY", SetCustomFixedValue);
        Report("SEASON_EVENT_SUMMER_END_HISTORY", Extras.None, ("data", data), ("quest", quest));
    }

    public static void AD_START(string at)
    {
        // The impression is reported only after the event was handed over, so without a receiver
        // neither is sent. The overload with Extras is used because it returns that result.
        if (Report("AD_START", Extras.UserValues, ("at", at))) Attempt("AD_START", static () => MerrowEvent.ReportAdImpression(EnumAdType.rewarded));
    }

    /// <summary>
    /// A caller that gives no level sends -1, which keeps the parameter present in each event.
    /// </summary>
    public static void AD_REWARD(string at, string reward, int level = -1) =>
        Report("AD_REWARD", ("at", at), ("reward", reward), ("level", level));

    public static void GET_MAIL_BOX(string id, long amount) =>
        Report("GET_MAIL_BOX", ("id", id), ("amount", amount));

    public static void SERVER_EXCEPTION(string category, string code, string internetReach) =>
        Report("SERVER_EXCEPTION", ("category", category), ("code", code), ("internet_reach", internetReach));

    /// <summary>
    /// Has no parameters of its own, but the fixed user values are still refreshed first.
    /// </summary>
    public static void INTERNET_REACH_FAIL() =>
        Report("INTERNET_REACH_FAIL");

    /// <summary>
    /// Converted to text for MerrowEvent's sake; for the platform's service ParseParameters turns
    /// every value into text anyway.
    /// </summary>
    public static void LOCAL_DATA_GAP(int gapAmount) =>
        Report("LOCAL_DATA_GAP", ("gap_amount", gapAmount.ToString()));

    public static void TUTORIAL_PROBLEM(string type, string reason) =>
        Report("TUTORIAL_PROBLEM", ("type", type), ("reason", reason));

    public static void FIRST_BACKGROUND(int guideQuest) =>
        Report("FIRST_BACKGROUND", ("guide_quest_step", guideQuest));

    public static void PUSH_CLICK_ENTER(long dayCount) =>
        Report("PUSH_CLICK_ENTER", ("day_count", dayCount));
}
