using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>
/// Typed preferences keyed by <see cref="ePrefType"/>. Each setter flushes to disk. The game itself uses <see cref="Preferences"/>, with a
/// key beside each setting.
/// </summary>
[PublicAPI]
public static class Preference
{
    public static bool GetPrefs(ePrefType pref, bool fallback) => GetPrefs(pref, fallback ? 1 : 0) > 0;
    public static int GetPrefs(ePrefType pref, int fallback) => Preferences.GetInt(pref.ToEnumString(), fallback);
    public static float GetPrefs(ePrefType pref, float fallback) => Preferences.GetFloat(pref.ToEnumString(), fallback);
    public static string GetPrefs(ePrefType pref, string fallback) => Preferences.GetText(pref.ToEnumString(), fallback);

    public static void SetPrefs(ePrefType pref, bool value) => SetPrefs(pref, value ? 1 : 0);

    public static void SetPrefs(ePrefType pref, int value)
    {
        Preferences.Set(pref.ToEnumString(), value);
        Preferences.Flush();
    }

    public static void SetPrefs(ePrefType pref, float value)
    {
        Preferences.Set(pref.ToEnumString(), value);
        Preferences.Flush();
    }

    public static void SetPrefs(ePrefType pref, string value)
    {
        Preferences.Set(pref.ToEnumString(), value);
        Preferences.Flush();
    }

    /// <summary>Deletes all preferences of the game, not only these.</summary>
    public static void Clear()
    {
        Preferences.DeleteAll();
        Preferences.Flush();
    }
}
