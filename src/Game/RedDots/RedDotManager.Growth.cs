using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.RedDots;

/// <content>The checks for costumes, skills, pets, fox orbs and guardians.</content>
public sealed partial class RedDotManager
{
    const int LowestCostumeGrade = 4, HighestCostumeGrade = 6;

    static readonly RedDotPaths<(eWeaponType Family, int Id)> costumes = new(static key => $"HERO/COSTUME/{key.Family}/{key.Id}");
    static readonly RedDotPaths<(eWeaponType Family, int Id)> skills = new(static key => $"GROWTH/SKILL/{key.Family}/{key.Id}");
    static readonly RedDotPaths<eWeaponType> masteries = new(static family => $"GROWTH/SKILL/{family}/MASTERY");
    static readonly RedDotPaths<int> pets = new(static id => $"GROWTH/PET/{id}");
    static readonly RedDotPaths<int> foxOrbs = new(static id => $"GROWTH/FOX_ORB/{id}");
    static readonly RedDotPaths<int> guardians = new(static id => $"SKY_ISLAND/GUARDIAN/{id}");

    static void CheckRedDot_TabHero_Costume()
    {
        foreach (var costume in Player.Costume.All) costumes.Set((costume.WeaponType, costume.Id), costume.CanLevelUp() || costume.CanBreak());
        bool canTranscend = false;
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
            Log.Error($"레드닷 - 초월의길 - {grade}등급 돌리다 터짐", error);
            return false;
        }
    }

    static void CheckRedDot_TabGrowth_Skill()
    {
        foreach (var skill in Player.Skill.All) skills.Set(((eWeaponType)skill.WeaponType, skill.Id), !skill.IsMaxLevel() && skill.CanLevelUp());
        for (var family = eWeaponType.RAPIER; family <= eWeaponType.SHAN; family++)
        {
            int points = Player.Mastery.GetPoint((int)family);
            var nodes = MasterySystem.TreeModel.GetNodeList((int)family);
            bool canLearn = false;
            for (int i = 0; i < nodes.Count && !canLearn; i++) canLearn = nodes[i].NextSpec?.cost_point <= points;
            masteries.Set(family, canLearn);
        }
    }

    static void CheckRedDot_TabGrowth_Pet()
    {
        foreach (var pet in Player.Pet.All) pets.Set(pet.Id, pet.CanLevelUp());
    }

    static void CheckRedDot_TabGrowth_FoxOrb()
    {
        foreach (var orb in Player.FoxOrb.All) foxOrbs.Set(orb.Id, orb.CanLevelUp() && orb.CanCost());
    }

    static void CheckRedDot_SkyIsland_GuardianGrowth()
    {
        foreach (var guardian in Player.Guardian.All)
            if (guardian.CanUnlock()) guardians.Set(guardian.Id, guardian.CheckLevelUpAble() || !guardian.Unlocked);
    }
}
