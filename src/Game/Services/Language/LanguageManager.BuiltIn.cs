/*
 * Looks up the fixed texts of popups such as network errors, updates, maintenance and bans. The
 * getters pass a short key to BuiltIn, which reads the current language's JSON file on first use,
 * keeps the parsed table and returns the entry. Getters with arguments insert them through
 * string.Format, so the placeholders in the files must fit those arguments. The language is read
 * at each call, so a text fetched after a language change comes from the new language's table.
 */
using Newtonsoft.Json;

namespace Thornvale.Game.Services;

/// <content>Texts that are needed before the localization table has been downloaded. They are read from the local content folder.</content>
public static partial class LanguageManager
{
    const string BuiltInPrefix = "BuiltIn_";

    /// <summary>
    /// Filled one language at a time, so returning to an earlier language does not read its file
    /// again.
    /// </summary>
    static readonly Dictionary<eLanguage, Dictionary<string, string>> builtIn = [];

    public static string GetPopupNetworkErrorTitle() => BuiltIn("NetworkError_Title");
    public static string GetPopupNetworkErrorDesc() => BuiltIn("NetworkError_Desc");
    public static string GetPopupNetworkErrorButtonRetry() => BuiltIn("NetworkError_Retry");
    public static string GetPopupNetworkErrorButtonConfirm() => BuiltIn("NetworkError_Confirm");
    public static string GetPopupNetworkErrorButtonExit() => BuiltIn("Exit");

    /// <param name="countText">Like " (3/10)".</param>
    public static string GetPopupNetworkErrorRetryAfterSecond(int sec, string countText) => string.Format(BuiltIn("NetworkError_RetryAfterSecond"), sec, countText);

    public static string GetPopupNetworkErrorRetryFail(int totalCount) => string.Format(BuiltIn("NetworkError_RetryFail"), totalCount);
    public static string GetPopupForceUpdateTitle() => BuiltIn("Update_Title");
    public static string GetPopupForceUpdateDesc() => BuiltIn("Update_Desc");
    public static string GetPopupForceUpdateButton() => BuiltIn("Update_Store");
    public static string GetPopupOptionalUpdateTitle() => BuiltIn("Update_Title");
    public static string GetPopupOptionalUpdateDesc() => BuiltIn("Update_Desc");
    public static string GetPopupOptionalUpdateButton() => BuiltIn("Update_Store");
    public static string GetPopupOptionalUpdateButton2() => BuiltIn("Update_Close");
    public static string GetPopupUnderMaintenanceTitle() => BuiltIn("Maintenance_Title");
    public static string GetPopupUnderMaintenanceDesc() => BuiltIn("Maintenance_Desc");
    public static string GetPopupUnderMaintenanceButton() => BuiltIn("Exit");
    public static string GetDuplicatedLogin() => BuiltIn("DuplicatedLogin");
    public static string GetPopupDuplicatedLoginButtonExit() => BuiltIn("Exit");
    public static string GetPopupBanTitle() => BuiltIn("Ban_Title");
    public static string GetPopupBanDesc() => BuiltIn("Ban_Desc");
    public static string GetPopupBanButton() => BuiltIn("Exit");
    public static string GetServerFailureTitle() => BuiltIn("ServerFailure_Title");
    public static string GetServerFailureDesc() => BuiltIn("ServerFailure_Desc");
    public static string GetStartFailureTitle() => BuiltIn("Start_Title");
    /// <summary>
    /// The reason is part of the key: "Disk" would read BuiltIn_Start_Disk, so a new reason needs
    /// its own entry in each language's file.
    /// </summary>
    public static string GetStartFailureDesc(string reason, string path) => string.Format(BuiltIn($"Start_{reason}"), path);

    static string BuiltIn(string key)
    {
        if (!builtIn.TryGetValue(language, out var texts))
        {
            string json = Loop.Current.Content.ReadText($"texts/{language.ToEnumString()}/built_in.json");
            // Stored only once parsing has succeeded, so a read or parse that throws is tried
            // again at the next call.
            builtIn[language] = texts = JsonConvert.DeserializeObject<Dictionary<string, string>>(json)!;
        }
        // A missing key throws KeyNotFoundException; there is no fallback to another language.
        return texts[BuiltInPrefix + key];
    }
}
