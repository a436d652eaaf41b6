/*
 * Spends currencies on lasting growth: trainings, skills, mastery, pets, orbs and traits. Show
 * opens the growth page at one view; the method behind each errand then picks a target from the
 * records and lets Driver.Raise press its button while a condition holds. MaxPurchases bounds the
 * loops for trainings, skills, trees and orbs, so a visit ends even with plenty to spend. Train
 * and CanPayBestTraining are public because the dream trains by the same rules, and Train expects
 * its list to be open already.
 */
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.FoxOrbs;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Pets;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>The growth page: training, skills, mastery, pets, fox orbs and traits.</summary>
public sealed class GrowthErrands(ScreenDriver driver) : Errands(driver)
{
    /// <summary>
    /// DefaultWeight is for stats that have no entry in Weights.
    /// </summary>
    const int MaxPurchases = 12, DefaultWeight = 2;

    /// <summary>A button is held until its weighted cost exceeds the next best one's by this factor.</summary>
    const double Overshoot = 1.25;

    /// <summary>The relative value of one level of a training.</summary>
    static readonly Dictionary<eStat, int> Weights = new() { [eStat.atk_power] = 8, [eStat.atk_power_rate] = 8, [eStat.max_hp] = 4, [eStat.hp_regen] = 1 };

    protected override IEnumerable<Errand> List =>
    [
        new("training", static () => IsLit("GROWTH/TRAINING") && CanPayBestTraining, () => _ = Show(eGrowthViewType.TRAIN) && Train())
            { IsBasic = true, Pause = 30 },
        new("skills", static () => IsOpen(eContentUnlockKey.TAB_GROWTH) && NextSkill is not null, RaiseSkills),
        new("mastery", static () => Families.Any(CanLearnMastery), LearnMastery) { Pause = 900 },
        new("pets", static () => IsOpen(eContentUnlockKey.PET) && (IsLit("GROWTH/PET") || BetterPet is not null), TendPets) { Pause = 60 },
        new("merge pets", static () => IsOpen(eContentUnlockKey.PET) && Data.Pet.All.Any(static pet => pet.CanMerge()), MergePet),
        new("fox orbs", static () => IsLit("GROWTH/FOX_ORB"), RaiseOrbs),
        new("traits", static () => IsLit("GROWTH/TRAIT"), LearnTraits),
    ];

    /// <summary>
    /// Looks only at the training with the best value. If that is too dear, the errand is not due,
    /// even if a worse one is affordable, so the gold is saved. False also when no training is
    /// left.
    /// </summary>
    public static bool CanPayBestTraining => Trainings.MinBy(WeightedCost) is { CanUpgrade: true };

    /// <summary>
    /// A training that reaches its maximum drops out at the next call.
    /// </summary>
    static IEnumerable<TrainData> Trainings =>
        Data.Train.Trains.Where(static training => training is { SysType: 0, IsMaxLevel: false } && training.CanUnlock());
    /// <summary>
    /// The numbers start at 1, which ShowSkills relies on.
    /// </summary>
    static IEnumerable<int> Families => Data.Weapon.ListEquippedItem.OfType<ItemDataWeapon>().Select(static weapon => (int)weapon.WeaponType);

    /// <summary>The lowest skill of the weapons in use, if its next level is affordable.</summary>
    static SkillData? NextSkill => Families.SelectMany(Data.Skill.GetSkillsByWeaponType).Where(static skill => !skill.IsMaxLevel())
        .MinBy(static skill => skill.Level) is { } lowest && lowest.CanLevelUp() ? lowest : null;

    /// <summary>
    /// Compares the strongest pet not worn with the weakest worn one; an empty slot counts -1. The
    /// comparison is strict, so equal pets are not swapped, and the loop in TendPets comes to an
    /// end.
    /// </summary>
    static ItemDataPet? BetterPet => Data.Pet.All.Where(static pet => pet.Unlocked && !Data.Pet.ListEquippedItem.Contains(pet)).MaxBy(StrengthOf) is { } best
        && StrengthOf(best) > Data.Pet.ListEquippedItem.Min(StrengthOf) ? best : null;

    /// <summary>On an open list of trainings: spends the gold where it buys the most.</summary>
    public bool Train()
    {
        for (int purchases = 0; purchases < MaxPurchases; purchases++)
        {
            // Sorted by weighted cost, so the first row is the best buy and the second sets the
            // limit for it.
            var rows = Driver.Shown<CellTrainView>().Where(static row => Trainings.Contains(row.Data)).OrderBy(static row => WeightedCost(row.Data)).ToList();
            if (rows is not [var best, .. var others]) break;
            // If the next best costs 1000 at weight 8, its weighted cost is 125 and the limit
            // 156.25. A best row of weight 4 is then bought until it costs more than 625. With a
            // single row the product overflows to infinity, so only the gold or the maximum level
            // stops it.
            double limit = Overshoot * others.Select(static row => WeightedCost(row.Data)).DefaultIfEmpty(double.MaxValue).Min();
            if (!TrainUntil(best, () => WeightedCost(best.Data) > limit)) break;
        }
        // True even if nothing was bought; the value only lets callers chain the method with &&.
        return true;
    }

    /// <summary>
    /// Goes on while the row can be paid and the caller has not had enough; the training's level
    /// shows whether a press worked.
    /// </summary>
    public bool TrainUntil(CellTrainView row, Func<bool> isEnough) =>
        Driver.Raise(() => Driver.Reach(row.Object.FindBelow("buttonTrain")), () => row.Data.Level, () => row.Data.CanUpgrade && !isEnough());

    /// <summary>
    /// A low value is a good buy: 300 at weight 8 gives 37.5 and beats 100 at weight 2, which gives
    /// 50. The cast keeps the fraction.
    /// </summary>
    static double WeightedCost(TrainData training) => (double)training.UpgradeCost / Weights.GetValueOrDefault(training.StatType, DefaultWeight);

    /// <summary>What a worn pet adds to the hero's damage. Any pet is better than none.</summary>
    static double StrengthOf(ItemDataPet? pet) =>
        pet is null ? -1 : pet.SpecPet.equip_effect_key.RaisesDamage() ? pet.GetEquipEffectValue() : 0;

    /// <summary>
    /// A node without a next level has a null cost, and the comparison is then false.
    /// </summary>
    static bool CanLearnMastery(int family) =>
        MasterySystem.TreeModel.GetNodeList(family).Any(node => node.IsActive && node.NextSpec?.cost_point <= Data.Mastery.GetPoint(family));

    /// <summary>
    /// The tab is found by its number, not by its place in the group. The page must be open first,
    /// because the tab group is read from it.
    /// </summary>
    bool Show(eGrowthViewType view) => Driver.OpenPage(eTabMenuType.GROWTH)
        && Driver.Choose(LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.TabGroup.Object.GetAllBelow<Tab>().Find(tab => tab.Number == (int)view));

    /// <summary>
    /// Families count from 1 and tabs from 0, so family 2 is the tab at index 1.
    /// </summary>
    bool ShowSkills(int family) => Show(eGrowthViewType.SKILL)
        && Driver.Choose(Driver.Shown<GrowthSkillView>().SelectMany(static view => view.Object.GetAllBelow<Tab>()).ElementAtOrDefault(family - 1));

    void RaiseSkills()
    {
        // The lowest skill is sought again in each round, and its weapon's tab is shown, since the
        // next skill may belong to another weapon.
        for (int purchases = 0; purchases < MaxPurchases && NextSkill is { } skill && ShowSkills(skill.WeaponType); purchases++)
        {
            // Two levels per round keep the skills close together: one at level 5 stops at 7, and
            // then the lowest is chosen again.
            var (cell, goal) = (Driver.Shown<CellSkillView>().Find(cell => cell.BindedData == skill), skill.Level + 2);
            if (!Driver.Raise(() => Driver.Reach(cell?.Object.FindBelow("btnSkillLevelUp")), () => skill.Level,
                () => skill.Level < goal && !skill.IsMaxLevel() && skill.CanLevelUp())) return;
        }
    }

    void LearnMastery()
    {
        // Learning spends points and changes the condition, so the families are fixed beforehand.
        foreach (int family in Families.Where(CanLearnMastery).ToList())
        {
            if (ShowSkills(family) && Driver.Open("btnMastery"))
                Learn<MasteryTreeNode>("btnTrain", node => node.NextSpec?.cost_point <= Data.Mastery.GetPoint(family));
            // Leaves the tree, so the next family starts from the main fight whether or not this
            // one worked.
            Driver.GoBackToTheFight();
        }
    }

    void LearnTraits()
    {
        if (Show(eGrowthViewType.TRAIT)) Learn<TraitTreeNode>("btnTrait", static node => node.NextSpec is { } next && Data.Trait.IsCostEnough(next));
    }

    /// <summary>Fills the open tree from the top.</summary>
    void Learn<TNode>(string button, Func<TNode, bool> canPay) where TNode : TreeNode
    {
        for (int purchases = 0; purchases < MaxPurchases; purchases++)
        {
            // Takes the first node in the order shown that is active and affordable. The search is
            // repeated after each node, because a purchase can change both.
            if (Driver.Shown<TreeNodeView<TNode>>().Find(view => view.Node.IsActive && canPay(view.Node)) is not { Node: var node } cell) return;
            // A node that has not been learnt has no current level and counts as 0, so its first
            // level shows as a change too.
            if (!Driver.TryTap(cell.Object) || !Driver.Raise(() => Driver.Find(button), () => node.CurLevel?.level ?? 0, () => canPay(node))) return;
        }
    }

    void TendPets()
    {
        if (!Show(eGrowthViewType.PET)) return;
        // Levels go first, since they can change which pet is the strongest. Each exchange then
        // needs a new answer from BetterPet.
        if (IsLit("GROWTH/PET")) Driver.Use("goQuickLevelUp");
        while (BetterPet is { } pet && Wear(pet)) Driver.Successes++;
    }

    void MergePet()
    {
        // First finds a pet because the errand is due only if one can merge.
        var pet = Data.Pet.All.First(static pet => pet.CanMerge());
        if (!Show(eGrowthViewType.PET) || !Select(pet)) return;
        // The amount owned shows whether a merge took place.
        while (pet.CanMerge() && Driver.Use(() => Driver.Find("btnMerge"), () => pet.Amount)) { }
    }

    bool Select(ItemDataPet pet) => Driver.Open(() => Driver.Reach(LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.PetInventoryView.TrCellRoot
        .GetAllBelow<CellItemView>().Find(cell => cell.BindedData == pet)?.Object));

    bool Wear(ItemDataPet pet)
    {
        // Found before anything is equipped, while the slots still hold the old pets.
        int weakest = Data.Pet.ListEquippedItem.Index().MinBy(static slot => StrengthOf(slot.Item)).Index;
        if (!Select(pet) || !Driver.TryTap("goEquipButton")) return false;
        // The view for the exchange appears only if the game asks which pet has to go; the weakest
        // one's slot is then tapped.
        if (Driver.Shown<PetChangeView>().Count > 0) Driver.TryTap(Run.Mouse.FindAll("listSlot/cell").ElementAtOrDefault(weakest));
        // The records decide, not the taps. False ends the loop in TendPets, which would otherwise
        // try the same pet for ever.
        return Data.Pet.ListEquippedItem.Contains(pet);
    }

    void RaiseOrbs()
    {
        if (!Show(eGrowthViewType.FOX_ORB)) return;
        for (int purchases = 0; purchases < MaxPurchases; purchases++)
        {
            // The lowest orb that can be raised goes first and gains at most two levels per round,
            // so the orbs grow evenly.
            var cell = Driver.Shown<CellFoxOrb>().Where(static cell => CanRaise(cell.CurrentData)).MinBy(static cell => cell.CurrentData!.Level);
            if (cell?.CurrentData is not { } orb || !Driver.TryTap(cell.Object)) return;
            int goal = orb.Level + 2;
            if (!Driver.Raise(() => Driver.Find("goUpgrade"), () => orb.Level, () => orb.Level < goal && CanRaise(orb))) return;
            // The info has to be closed before the next orb is tapped.
            Driver.TryTap("btnCloseInfo");
        }

        static bool CanRaise(FoxOrbData? orb) => orb is not null && orb.CanLevelUp() && orb.CanCost();
    }
}
