using JetBrains.Annotations;

namespace Thornvale.Game.Common;

/// <summary>
/// Preferences keyed by <see cref="ePrefType"/>. Each setter flushes to disk. The game itself keeps a <see cref="Setting{T}"/> for each value.
/// </summary>
[PublicAPI]
public static class Preference
{
    public static bool GetPrefs(ePrefType pref, bool fallback) => GetPrefs(pref, fallback ? 1 : 0) > 0;
    public static int GetPrefs(ePrefType pref, int fallback) => Of(pref, fallback).Value;
    public static float GetPrefs(ePrefType pref, float fallback) => Of(pref, fallback).Value;
    public static string GetPrefs(ePrefType pref, string fallback) => Of(pref, fallback).Value;

    public static void SetPrefs(ePrefType pref, bool value) => SetPrefs(pref, value ? 1 : 0);
    public static void SetPrefs(ePrefType pref, int value) => Store(pref, value);
    public static void SetPrefs(ePrefType pref, float value) => Store(pref, value);
    public static void SetPrefs(ePrefType pref, string value) => Store(pref, value);

    /// <summary>Deletes all preferences of the game, not only these.</summary>
    public static void Clear()
    {
        Loop.Current.Preferences.DeleteAll();
        Loop.Current.Preferences.Flush();
    }

    static Setting<T> Of<T>(ePrefType pref, T fallback) where T : IParsable<T> => new(pref.ToEnumString(), fallback);

    static void Store<T>(ePrefType pref, T value) where T : IParsable<T>
    {
        Of(pref, value).Value = value;
        Loop.Current.Preferences.Flush();
    }
}
