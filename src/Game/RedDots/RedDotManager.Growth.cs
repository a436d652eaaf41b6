using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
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
    static readonly RedDotPaths<int> freePetDraws = new(static row => $"SUMMON/SUMMON_PET/{row}");
    static readonly RedDotPaths<int> foxOrbs = new(static id => $"GROWTH/FOX_ORB/{id}");
    static readonly RedDotPaths<int> guardians = new(static id => $"SKY_ISLAND/GUARDIAN/{id}");

    static void CheckRedDot_TabHero_Costume()
    {
        foreach (var costume in Player.Costume.All) costumes.Set((costume.WeaponType, costume.Id), costume.CanLevelUp() || costume.CanBreak());
        bool canTranscend = false;
        for (int grade = LowestCostumeGrade; grade <= HighestCostumeGrade; grade++)
            canTranscend |= Player.Costume.GetBreakLevelSum(grade) > 0 && Player.Costume.CanLevelUpTranscendence(grade);
        SetRedDot("HERO/COSTUME/COSTUME_TRANSCENDENCE", canTranscend);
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

    static void CheckRedDot_Summon_PetsAndCostumes()
    {
        SetRedDot("SUMMON/SUMMON_COSTUME", ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON_COSTUME)
            && ItemSystem.GetAmount((int)eCurrencyType.COSTUME_SUMMON_TICKET) > 0);
        var prices = SpecCall.GetSummonCost(eSummonType.PET);
        for (int i = 0; i < prices.Count; i++)
        {
            if (prices[i] is not { ad_able: not 0, id: var row }) continue;
            freePetDraws.Set(row, ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.PET) && Player.Profile.AdCountSummonPet > 0
                && !Player.Periodic.HasData(ePeriodicKey.SUMMON_AD, row));
            return;
        }
    }

    static void CheckRedDot_SkyIsland_GuardianGrowth()
    {
        foreach (var guardian in Player.Guardian.All)
            if (guardian.CanUnlock()) guardians.Set(guardian.Id, guardian.CheckLevelUpAble() || !guardian.Unlocked);
    }
}
