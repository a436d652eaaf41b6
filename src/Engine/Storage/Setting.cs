using System.Globalization;

namespace Thornvale.Engine.Storage;

/// <summary>A value of the running loop's preferences. It has its fallback while none is stored that can be read.</summary>
public sealed class Setting<T>(string key, T fallback) where T : IParsable<T>
{
    // Switches are stored as numbers.
    const string On = "1", Off = "0";

    static PreferenceStore Store => Loop.Current.Preferences;

    public T Value
    {
        get => T.TryParse(Read(), CultureInfo.InvariantCulture, out var value) ? value : fallback;
        set => Store.Set(key, TextOf(value));
    }

    static string TextOf(T value)
    {
        string text = value.ToString()!;
        if (typeof(T) != typeof(bool)) return text;
        return text == bool.TrueString ? On : Off;
    }

    string? Read()
    {
        string? text = Store.Get(key);
        if (typeof(T) != typeof(bool)) return text;
        return text switch { On => bool.TrueString, Off => bool.FalseString, _ => null };
    }
}
