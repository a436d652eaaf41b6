/*
 * Tells the player which of the hero's belongings can be improved. Equipment badges go under a
 * page name that depends on the theme, and each piece sets two of them; costumes and souvenirs
 * have fixed paths under HERO. The costume check also searches the grades for a possible
 * transcendence, with each grade guarded by its own try block. The monster card badge just passes
 * on a flag.
 */
using Thornvale.Game.Systems.MonsterCards;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the hero's page: equipment, costumes, monster cards and souvenirs.</content>
public sealed partial class RedDotManager
{
    const int LowestCostumeGrade = 4, HighestCostumeGrade = 6;

    static readonly RedDotPaths<(string Top, int Id)> totals = new(static key => $"{key.Top}/TOTAL_INFO/{key.Id}");
    static readonly RedDotPaths<(string Top, string Kind, int Id)> gear = new(static key => $"{key.Top}/GEAR/{key.Kind}/{key.Id}");
    static readonly RedDotPaths<(eWeaponType Family, int Id)> costumes = new(static key => $"HERO/COSTUME/{key.Family}/{key.Id}");
    static readonly RedDotPaths<int> souvenirs = new(static group => $"HERO/SOUVENIR/{group}");

    /// <summary>
    /// Gives one piece separate badges per theme: id 12 uses HERO/TOTAL_INFO/12, and
    /// DREAM_HERO/TOTAL_INFO/12 in the dream. Equipment paths must be built from this, or they
    /// would miss the nodes set by the check.
    /// </summary>
    static string HeroPage => PDManager.Theme == eGameTheme.DREAM ? "DREAM_HERO" : "HERO";

    /// <summary>The badge of a weapon or armour piece that can grow.</summary>
    public static string GrowthOf(IItemData item) => $"{HeroPage}/TOTAL_INFO/{item.Id}";

    static void CheckRedDot_TabHero_Equipment()
    {
        string top = HeroPage;
        foreach (var weapon in Player.Weapon.All) Mark(weapon, weapon.Id, weapon.WeaponType.ToEnumString());
        foreach (var piece in Player.Armor.All) Mark(piece, piece.Id, piece.ArmorType.ToEnumString());

        // Sets the same value on two nodes, since the piece is found by id under TOTAL_INFO and by
        // kind and id under GEAR. Changing only one would let the two places disagree.
        void Mark(EquipmentItem item, int id, string kind)
        {
            bool canGrow = item.CanLevelUp() || item.CanMerge();
            totals.Set((top, id), canGrow);
            gear.Set((top, kind, id), canGrow);
        }
    }

    static void CheckRedDot_TabHero_Costume()
    {
        foreach (var costume in Player.Costume.All) costumes.Set((costume.WeaponType, costume.Id), costume.CanLevelUp() || costume.CanBreak());
        bool canTranscend = false;
        // Both bounds are included, so grades 4, 5 and 6 are tried until one succeeds. If grade 4
        // throws, CanTranscend logs it and returns false, and the search goes on with 5.
        for (int grade = LowestCostumeGrade; grade <= HighestCostumeGrade && !canTranscend; grade++) canTranscend = CanTranscend(grade);
        SetRedDot("HERO/COSTUME/COSTUME_TRANSCENDENCE", canTranscend);
    }

    /// <summary>A grade with faulty table rows must not hide the badge of the other grades.</summary>
    static bool CanTranscend(int grade)
    {
        try
        {
            return Player.Costume.CanLevelUpTranscendence(grade);
        }
        catch (Exception error)
        {
            Log.Error($"레드닷 - 초월의길 - {grade}등급 돌리다 터짐", error); // "Badges, road of stars: grade {grade} failed."
            return false;
        }
    }

    static void CheckRedDot_TabHero_MonsterCard() => SetRedDot("HERO/MONSTER_CARD", MonsterCardSystem.HasNewCid);

    static void CheckRedDot_TabHero_Souvenir()
    {
        var record = Player.Souvenir;
        for (int i = 0; i < record.groupList.Count; i++) souvenirs.Set(record.groupList[i], record.CheckLevelUpSouvenir(record.groupList[i]));
    }
}
