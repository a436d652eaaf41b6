/*
 * Compares each login with a stored history and publishes the result as four flags, which the
 * loading report reads. Initialize subscribes SetUID to the login event; SetUID loads the history,
 * drops the version-bound part if the version changed, sets the flags and saves. The flags
 * describe the latest login and are false before the first one.
 */
using Newtonsoft.Json;

namespace Thornvale.Game.Analytics;

/// <summary>Tells whether a login is the first of its user: since the previous login or ever, and overall or in this version.</summary>
public static class UIDManager
{
    const long NoUser = -1;

    static readonly Setting<string> storedInfo = new("Analytics_FirstInfo", "{}");

    static UIDManager() => StaticState.ResetBy(static () =>
        IsUIDFirstLogin = IsDeviceFirstLogin = IsUIDVersionFirstLogin = IsDeviceVersionFirstLogin = false);

    public static bool IsUIDFirstLogin { get; private set; }
    public static bool IsDeviceFirstLogin { get; private set; }
    public static bool IsUIDVersionFirstLogin { get; private set; }
    public static bool IsDeviceVersionFirstLogin { get; private set; }

    public static void Initialize() => MerrowAuth.OnUID += SetUID;

    /// <summary>
    /// In one version, logins by 7, 7, 9 and 7 give IsUIDFirstLogin true, false, true, true, as it
    /// looks only at the previous login, but IsDeviceFirstLogin true, false, true, false.
    /// </summary>
    public static void SetUID(long uid)
    {
        var info = LoadInfo();
        // Must come before the comparisons, or the first login after an update would be measured
        // against the old version's users.
        info.CheckVersion(Application.Version);
        (IsUIDFirstLogin, IsUIDVersionFirstLogin) = (uid != info.uid_first_login, uid != info.uid_version_first_login);
        info.uid_first_login = info.uid_version_first_login = uid;
        IsDeviceFirstLogin = AddIfNew(info.device_first_login, uid);
        IsDeviceVersionFirstLogin = AddIfNew(info.device_version_first_login, uid);
        SaveInfo(info);
    }

    public static FirstInfo LoadInfo()
    {
        try
        {
            // Null members are skipped, so the empty lists and texts set by the initialisers of
            // FirstInfo survive.
            var settings = new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore };
            return JsonConvert.DeserializeObject<FirstInfo>(storedInfo.Value, settings) ?? new FirstInfo();
        }
        catch (JsonException)
        {
            // Unreadable text counts as an empty history, so the next login is a first one in all
            // four senses.
            return new FirstInfo();
        }
    }

    public static void SaveInfo(FirstInfo info) => storedInfo.Value = JsonConvert.SerializeObject(info);

    static bool AddIfNew(List<long> users, long uid)
    {
        if (users.Contains(uid)) return false;
        users.Add(uid);
        return true;
    }

    public sealed class FirstInfo
    {
        public string version = "";
        public long uid_first_login = NoUser, uid_version_first_login = NoUser;
        public List<long> device_first_login = [], device_version_first_login = [];

        /// <summary>
        /// Any difference counts as a new version, a step back included. The overall history stays.
        /// </summary>
        public void CheckVersion(string ver)
        {
            if (version == ver) return;
            (version, uid_version_first_login) = (ver, NoUser);
            device_version_first_login.Clear();
        }
    }
}
