/*
 * Turns names, item ids, grades and indexes into pictures. The static constructor reads the index
 * once, before the first use of any static member of this class, so the content must be readable
 * by then. Most methods only build a name and pass it to GetSprite, where DrawingOf finds the
 * drawing. Indexed lookups in a SpriteBundle skip that step and use the bundle's own list. Failed
 * lookups are logged and mostly end in a placeholder or a default grade, so that a screen still
 * has something to show.
 */
using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Services;

/// <summary>Resolves the picture names used by game data and screens. content/art/names.txt maps them to drawings.</summary>
public static partial class ResourceManager
{
    const string IndexFile = "art/names.txt", ItemFolder = "items/", Missing = "bugSprite", AnyEnding = "*";

    static readonly string[] Rarities = ["C", "B", "A", "S", "SS", "SSS"];
    static readonly string[] Tiers = ["01_Legend", "02_Master", "03_Veteran", "04_Senior", "05_Rookie", "06_Beginner"];

    /// <summary>
    /// The keys of drawings come straight from the index, and wildcard rows keep their asterisk.
    /// The found dictionary caches names resolved by item file or wildcard, so that each is
    /// searched for once; failures are not cached and are logged again on each request.
    /// </summary>
    static readonly Dictionary<string, string> drawings = [], found = [];
    static readonly Dictionary<eSpriteBundle, SpriteBundle> bundles = [];

    static ResourceManager()
    {
        // The list of the latest bundle row. The bundle holds the same list object, so indented
        // rows added later appear in it, in file order: the first gets index 0.
        List<string>? numbered = null;
        foreach (var row in ContentRows.Read(IndexFile, Loop.Current.Content.ReadText(IndexFile)))
        {
            string name = row.Word(0, "a name");
            if (row.IsIndented) (numbered ?? throw row.Fault("a picture needs a bundle above it")).Add(name);
            else if (row.Words.Length > 1) drawings.Add(name, row.Word(1, "a drawing"));
            else if (Enum.TryParse(name, out eSpriteBundle type)) bundles.Add(type, new SpriteBundle(type, numbered = []));
            else throw row.Fault($"{name} has no drawing and is not a bundle");
        }
    }

    /// <summary>The placeholder for a missing picture.</summary>
    public static Picture SprBug => GetSprite(Missing);

    /// <summary>The material of disabled images.</summary>
    public static GraphicMaterial MatGrayScale => GraphicMaterial.Greyscale;

    /// <summary>Lookup by name is the same in every bundle; only the indexed pictures differ.</summary>
    public static SpriteBundle GetBundle(eSpriteBundle bundleType)
    {
        // A bundle without a row in the index is created empty and kept. Its lookups by name work,
        // but every index gives the placeholder.
        if (!bundles.TryGetValue(bundleType, out var bundle)) bundles[bundleType] = bundle = new SpriteBundle(bundleType, []);
        return bundle;
    }

    /// <summary>Logs an error and returns <see cref="SprBug"/> for a name without a drawing.</summary>
    public static Picture GetSprite(string name) => Loop.Current.Rendering.Pictures.Get(DrawingOf(name));

    /// <summary>True if this exact name has a drawing; wildcard rows do not count.</summary>
    public static bool HasSprite(string name) => drawings.ContainsKey(name) || Loop.Current.Content.Has($"art/{ItemFolder}{name}.svg");

    /// <param name="isGetThumbnailIfCan">Prefers a currency's smaller icon, if it has one.</param>
    public static Picture GetItemIcon(int id, bool isGetThumbnailIfCan = false)
    {
        if (SpecCall.GetItemById(id) is not { } item) return Lacking($"item {id} to take an icon from");
        // Event items take their icon name from Utils. Other items use their own, and one without
        // an icon gets the placeholder's name, which GetSprite resolves without logging an error.
        string icon = Utils.CheckEventItemIcon(id) ? Utils.GetEventItemIcon(id) : item.icon ?? Missing;
        // The smaller icon has the same name without "Icon_", so Icon_Gem would become Gem.
        // HasSprite is asked first because GetSprite would log an error for a currency that has no
        // small icon.
        if (isGetThumbnailIfCan && item.main_type == eItemMainType.CURRENCY && icon.Replace("Icon_", "") is { } small && HasSprite(small)) icon = small;
        return GetSprite(icon);
    }

    /// <summary>
    /// No item is known here, so the rarity also serves as the id in the error log. Rarity 4 gives
    /// UI_Item_Grade_2_S.
    /// </summary>
    public static Picture GetGradeResource(int rarity) => GetSprite("UI_Item_Grade_2_" + GradeOf(rarity, rarity));

    /// <summary>Includes the sub-grade for items that show it.</summary>
    public static Picture GetGradeResource(SpecItem item) => GetSprite(GetGradeName(item));

    /// <summary>
    /// Uses the same base name as GetGradeName but never adds a sub-grade.
    /// </summary>
    public static Picture GetGrade2Resource(SpecItem item) => GetSprite("UI_Item_Grade_" + GradeOf(item.rarity, item.id));

    /// <summary>Sub-grade suffixes count down: the first of six is 06.</summary>
    public static string GetGradeName(SpecItem item)
    {
        string name = "UI_Item_Grade_" + GradeOf(item.rarity, item.id);
        if (!item.IsUseNumberGradeIcon) return name;

        int steps = item.main_type is eItemMainType.ARMOR or eItemMainType.PET ? 6 : 3;
        // With six steps, sub_rarity 2 gives 7 - 2, so the suffix is _05; with three steps it
        // gives _02. A value outside the range is logged and the plain grade is used.
        if (item.sub_rarity >= 1 && item.sub_rarity <= steps) return $"{name}_{steps + 1 - item.sub_rarity:00}";
        LogInvalidRarity(item.id);
        return name;
    }

    /// <summary>
    /// The names are written out because they cannot be derived from the enum: GATLING, for
    /// example, uses Gatlinggun.
    /// </summary>
    public static Picture GetNormalCostume(eWeaponType weaponType) => weaponType switch
    {
        eWeaponType.RAPIER => GetSprite("UI_Costume_Rapier_N_01"),
        eWeaponType.HAMMER => GetSprite("UI_Costume_Hammer_N_01"),
        eWeaponType.GATLING => GetSprite("UI_Costume_Gatlinggun_N_01"),
        eWeaponType.SPEAR => GetSprite("UI_Costume_Spear_N_01"),
        eWeaponType.CROSSBOW => GetSprite("UI_Costume_Crossbow_N_01"),
        eWeaponType.SHAN => GetSprite("UI_Costume_Shan_N_01"),
        _ => UnknownCostume(weaponType),
    };

    /// <param name="tier">1 is the highest.</param>
    public static Picture GetMartialArtsTierResource(int tier)
    {
        // An invalid tier is only logged; the next line then falls back to the lowest one. Tier 2
        // gives 02_Master, while 0 and 7 both give 06_Beginner.
        if (tier < 1 || tier > Tiers.Length) Log.Error($"GetMartialArtsTierResource:: Invalid tier. item id:{tier}");
        return GetSprite("UI_MartialArts_Tire_Mark_" + (tier >= 1 && tier <= Tiers.Length ? Tiers[tier - 1] : Tiers[^1]));
    }

    public static Picture GetGuardianBlessIcon(int type) => GetSprite($"UI_Icon_Preset_Guardian_{type:00}");

    /// <summary>Returns null for an unknown level.</summary>
    public static Picture? GetFoxGradeIcon(int level) =>
        SpecCall.GetFoxGrade(level) is { } grade ? GetBundle(eSpriteBundle.CLASSES_ICON).GetSprite(grade.group_level) : null;

    /// <summary>
    /// Both numbers are padded to two digits, so type 1 with idx 12 ends in 01_12.
    /// </summary>
    public static Picture GetGuildLogo(eGuildEmblemType type, int idx) => GetSprite($"UI_Guild_Emblem_{(int)type:00}_{idx:00}");

    /// <summary>
    /// Rarity counts from 1, so 1 is C and 6 is SSS. Anything else is logged with the item id and
    /// treated as C.
    /// </summary>
    static string GradeOf(int rarity, int itemId)
    {
        if (rarity >= 1 && rarity <= Rarities.Length) return Rarities[rarity - 1];
        LogInvalidRarity(itemId);
        return Rarities[0];
    }

    static void LogInvalidRarity(int itemId) => Log.Error($"GetGradeResource:: Invalid rarity. item id:{itemId}");

    static Picture UnknownCostume(eWeaponType weaponType)
    {
        Log.Error($"없는 웨폰 타입입니다. {weaponType}"); // "There is no such weapon type."
        return GetSprite("UI_Costume_Unknown");
    }

    /// <summary>
    /// Tries the exact row, the cached result, the item's own file and then the wildcard rows, so a
    /// specific drawing wins over a general one.
    /// </summary>
    static string DrawingOf(string name)
    {
        if (drawings.TryGetValue(name, out string? drawing) || found.TryGetValue(name, out drawing)) return drawing;
        if (HasSprite(name)) return found[name] = ItemFolder + name;
        // Shortens the name at each underscore, so the longest matching prefix wins: A_B_C tries
        // A_B_C*, A_B* and then A*. A wildcard that ends in the middle of a word, such as A_Bo*
        // for A_Box, is never tried.
        for (int end = name.Length; end > 0; end = name.LastIndexOf('_', end - 1))
            if (drawings.TryGetValue(name[..end] + AnyEnding, out drawing)) return found[name] = drawing;
        Log.Error($"There is no drawing for '{name}'; see content/{IndexFile}.");
        // The index must contain a row for bugSprite, because this lookup throws without one.
        return drawings[Missing];
    }

    /// <summary>
    /// For lookups that fail before there is a name to resolve; DrawingOf logs the names it cannot
    /// find.
    /// </summary>
    static Picture Lacking(string what)
    {
        Log.Error($"There is no {what}.");
        return SprBug;
    }

    /// <summary>A set of pictures, addressed by name or index.</summary>
    public sealed class SpriteBundle(eSpriteBundle bundleType, List<string> numbered)
    {
        public eSpriteBundle BundleType => bundleType;

        public bool HasSprite(string name) => ResourceManager.HasSprite(name);

        public Picture GetSprite(string name) => ResourceManager.GetSprite(name);

        /// <summary>
        /// The entries are drawings already, so they go to Pictures.Get without passing through
        /// DrawingOf. A negative or too large index is logged and gives the placeholder.
        /// </summary>
        public Picture GetSprite(int idx) => idx >= 0 && idx < numbered.Count ? Loop.Current.Rendering.Pictures.Get(numbered[idx])
            : Lacking($"picture {idx} in the bundle {BundleType}, which has {numbered.Count}");
    }
}
