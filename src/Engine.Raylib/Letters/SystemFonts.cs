/*
 * Finds a bold typeface that has a given character. Outside Linux the system's font manager picks
 * it. On Linux the font files are listed once, ranked by name, and opened in that order until one
 * has the character; for a collection, OfCountry then looks for the variant that suits the
 * language.
 */
using SkiaSharp;

namespace Thornvale.Engine.Raylib.Letters;

/// <summary>The system's typefaces, for scripts that the game's typeface lacks.</summary>
static class SystemFonts
{
    static readonly string[] Folders =
    [
        "/usr/share/fonts", "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".fonts"),
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts"),
    ];

    /// <summary>The suffixes with which the large CJK families name their regional variants.</summary>
    static readonly Dictionary<string, string> Countries = new() { ["ja"] = "JP", ["ko"] = "KR", ["zh-Hans"] = "SC", ["zh-Hant"] = "TC" };

    /// <summary>
    /// The folders are searched on the first lookup only, so fonts installed later are not seen
    /// until the program restarts.
    /// </summary>
    static readonly Lazy<List<string>> Files = new(ListFiles);

    /// <summary>Returns null if no system typeface has the character.</summary>
    public static SKTypeface? Find(int letter, string language)
    {
        if (!OperatingSystem.IsLinux())
        {
            var style = new SKFontStyle(SKFontStyleWeight.Bold, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
            return SKFontManager.Default.MatchCharacter(null, style, language.Length == 0 ? null : [language], letter);
        }

        // The Linux build of the graphics library does not use fontconfig, so the font files are searched here.
        foreach (string file in Files.Value)
        {
            var face = SKTypeface.FromFile(file);
            if (face is null) continue;
            using var font = new SKFont(face);
            if (!font.ContainsGlyph(letter)) continue;
            // Opening a .ttc without an index gives its first face, whose region may not fit the
            // language.
            return file.EndsWith(".ttc", StringComparison.OrdinalIgnoreCase) ? OfCountry(file, face, language) : face;
        }
        return null;
    }

    /// <summary>
    /// Falls back to the first face, which is known to have the character, if the language has no
    /// entry or no family name ends with its suffix.
    /// </summary>
    static SKTypeface OfCountry(string file, SKTypeface first, string language)
    {
        if (!Countries.TryGetValue(language, out string? country)) return first;
        // FromFile gives null for an index past the last face, which ends the loop. The check
        // below also stops it after index 21.
        for (int index = 0; SKTypeface.FromFile(file, index) is { } face; index++)
        {
            if (face.FamilyName.EndsWith(country, StringComparison.Ordinal)) return face;
            if (index > 20) break;
        }
        return first;
    }

    static List<string> ListFiles()
    {
        string[] endings = [".ttf", ".otf", ".ttc"];
        // Find takes the first match, so this order decides which face wins. Equal ranks are
        // sorted by path, because the order in which files are enumerated is not guaranteed.
        return
        [
            .. Folders.Where(Directory.Exists)
                .SelectMany(folder => Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
                .Where(file => endings.Contains(Path.GetExtension(file).ToLowerInvariant()))
                .OrderByDescending(Rank).ThenBy(file => file, StringComparer.Ordinal),
        ];
    }

    /// <summary>Bold sans-serif CJK faces rank first because they match the game's typeface.</summary>
    static int Rank(string file)
    {
        // NotoSansCJK-Bold.ttc gets 8 + 4 + 2 = 14, and DejaVuSans-Bold.ttf gets 6. The deduction
        // applies once, so NotoSansMonoCJK-Bold.ttc keeps 9 and still comes ahead of faces without
        // CJK in their name.
        string name = Path.GetFileName(file);
        int rank = 0;
        if (name.Contains("CJK", StringComparison.OrdinalIgnoreCase)) rank += 8;
        if (name.Contains("Sans", StringComparison.OrdinalIgnoreCase) || name.Contains("Gothic", StringComparison.OrdinalIgnoreCase)) rank += 4;
        if (name.Contains("Bold", StringComparison.OrdinalIgnoreCase)) rank += 2;
        if (name.Contains("Mono", StringComparison.OrdinalIgnoreCase) || name.Contains("Italic", StringComparison.OrdinalIgnoreCase)
            || name.Contains("Oblique", StringComparison.OrdinalIgnoreCase)) rank -= 5;
        return rank;
    }
}
