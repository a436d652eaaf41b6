/*
 * Decides which entries of the growth page can be improved now. Training, skills, masteries, pets
 * and fox orbs get a badge per entry through a RedDotPaths, while the traits share a single one.
 * Per-entry loops run to the end so that a badge is also switched off again; searches for a shared
 * answer stop at the first hit.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the growth page: training, traits, skills, pets and fox orbs.</content>
public sealed partial class RedDotManager
{
    static readonly RedDotPaths<string> trainings = new(static stat => $"GROWTH/TRAINING/0_{stat}");
    static readonly RedDotPaths<(eWeaponType Family, int Id)> skills = new(static key => $"GROWTH/SKILL/{key.Family}/{key.Id}");
    static readonly RedDotPaths<eWeaponType> masteries = new(static family => $"GROWTH/SKILL/{family}/MASTERY");
    static readonly RedDotPaths<int> pets = new(static id => $"GROWTH/PET/{id}");
    static readonly RedDotPaths<int> foxOrbs = new(static id => $"GROWTH/FOX_ORB/{id}");

    static void CheckRedDot_TabGrowth_Train()
    {
        // Outside the normal theme the training badges keep their last values.
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        foreach (var training in Player.Train.All)
            if (training.SysType == 0) trainings.Set(training.Key, IsAffordable(training) && training.CanUnlock());
    }

    /// <summary>
    /// The level is tested first, so at the maximum neither the material nor the cost is read. The
    /// dream training check uses this test too, but without CanUnlock.
    /// </summary>
    static bool IsAffordable(TrainData training) => !training.IsMaxLevel && ItemSystem.GetAmount(training.Spec.material_item_id) > training.UpgradeCost;

    static void CheckRedDot_TabGrowth_Trait()
    {
        var nodes = TraitSystem.TreeModel.ListNode;
        bool canLearn = false;
        for (int i = 0; i < nodes.Count && !canLearn; i++) canLearn = nodes[i].NextSpec is { } next && Player.Trait.IsCostEnough(next);
        SetRedDot("GROWTH/TRAIT", canLearn);
    }

    static void CheckRedDot_TabGrowth_Skill()
    {
        foreach (var skill in Player.Skill.All) skills.Set(((eWeaponType)skill.WeaponType, skill.Id), !skill.IsMaxLevel() && skill.CanLevelUp());
        // Walks the enum by value, so a weapon family outside RAPIER to SHAN gets no mastery
        // badge.
        for (var family = eWeaponType.RAPIER; family <= eWeaponType.SHAN; family++)
        {
            int points = Player.Mastery.GetPoint((int)family);
            var nodes = MasterySystem.TreeModel.GetNodeList((int)family);
            bool canLearn = false;
            // A node without a next spec has a null cost, and the comparison is then false. With 3
            // points and costs of 5 and 3, the second node lights the badge.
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
}
