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
public sealed class GrowthErrands(Hand hand) : Errands(hand)
{
    const int MostPurchases = 12, UsualTaste = 2;

    /// <summary>He holds a button until its price has outgrown the next best one's by this much.</summary>
    const double Overshoot = 1.25;

    /// <summary>How much more a level of a training is worth to him than one of the least.</summary>
    static readonly Dictionary<eStat, int> Tastes = new() { [eStat.atk_power] = 8, [eStat.atk_power_rate] = 8, [eStat.max_hp] = 4, [eStat.hp_regen] = 1 };

    protected override IEnumerable<Errand> List =>
    [
        new("training", static () => IsLit("GROWTH/TRAINING") && CanPayBestTraining, () => _ = Show(eGrowthViewType.TRAIN) && Train())
            { IsBasic = true, Pause = 30 },
        new("skills", static () => IsOpen(eContentUnlockKey.TAB_GROWTH) && NextSkill is not null, RaiseSkills),
        new("mastery", static () => Families.Any(CanLearnMastery), LearnMastery) { Pause = 900 },
        new("pets", static () => IsLit("GROWTH/PET") || BetterPet is not null, TendPets) { Pause = 60 },
        new("merge pets", static () => Data.Pet.All.Any(static pet => pet.CanMerge()), MergePet),
        new("fox orbs", static () => IsLit("GROWTH/FOX_ORB"), RaiseOrbs),
        new("traits", static () => IsLit("GROWTH/TRAIT"), LearnTraits),
    ];

    public static bool CanPayBestTraining => Trainings.MinBy(Dearness) is { CanUpgrade: true };

    static IEnumerable<TrainData> Trainings => Data.Train.Trains.Where(static training => training is { SysType: 0, IsMaxLevel: false } && training.CanUnlock());
    static IEnumerable<int> Families => Data.Weapon.ListEquippedItem.OfType<ItemDataWeapon>().Select(static weapon => (int)weapon.WeaponType);

    /// <summary>The lowest skill of the weapons in use, if he can pay for it.</summary>
    static SkillData? NextSkill => Families.SelectMany(Data.Skill.GetSkillsByWeaponType).Where(static skill => !skill.IsMaxLevel())
        .MinBy(static skill => skill.Level) is { } lowest && lowest.CanLevelUp() ? lowest : null;

    static ItemDataPet? BetterPet => Data.Pet.All.Where(static pet => pet.Unlocked && !Data.Pet.ListEquippedItem.Contains(pet)).MaxBy(RarityOf) is { } best
        && RarityOf(best) > Data.Pet.ListEquippedItem.Min(RarityOf) ? best : null;

    /// <summary>On an open list of trainings: spends the gold where it buys the most.</summary>
    public bool Train()
    {
        for (int purchases = 0; purchases < MostPurchases; purchases++)
        {
            var rows = Hand.Shown<CellTrainView>().Where(static row => Trainings.Contains(row.Data)).OrderBy(static row => Dearness(row.Data)).ToList();
            if (rows is not [var best, .. var others]) break;
            double limit = Overshoot * others.Select(static row => Dearness(row.Data)).DefaultIfEmpty(double.MaxValue).Min();
            if (!TrainUntil(best, () => Dearness(best.Data) > limit)) break;
        }
        return true;
    }

    public bool TrainUntil(CellTrainView row, Func<bool> isEnough) =>
        Hand.Raise(() => Hand.Reach(row.Object.FindBelow("buttonTrain")), () => row.Data.Level, () => row.Data.CanUpgrade && !isEnough());

    static double Dearness(TrainData training) => (double)training.UpgradeCost / Tastes.GetValueOrDefault(training.StatType, UsualTaste);

    static int RarityOf(ItemDataPet? pet) => pet?.SpecItem.rarity ?? 0;

    static bool CanLearnMastery(int family) =>
        MasterySystem.TreeModel.GetNodeList(family).Any(node => node.IsActive && node.NextSpec?.cost_point <= Data.Mastery.GetPoint(family));

    bool Show(eGrowthViewType view) => Hand.OpenPage(eTabMenuType.GROWTH)
        && Hand.Choose(LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.TabGroup.Object.GetAllBelow<Tab>().Find(tab => tab.Number == (int)view));

    bool ShowSkills(int family) => Show(eGrowthViewType.SKILL)
        && Hand.Choose(Hand.Shown<GrowthSkillView>().SelectMany(static view => view.Object.GetAllBelow<Tab>()).ElementAtOrDefault(family - 1));

    void RaiseSkills()
    {
        for (int purchases = 0; purchases < MostPurchases && NextSkill is { } skill && ShowSkills(skill.WeaponType); purchases++)
        {
            var (cell, goal) = (Hand.Shown<CellSkillView>().Find(cell => cell.BindedData == skill), skill.Level + 2);
            if (!Hand.Raise(() => Hand.Reach(cell?.Object.FindBelow("btnSkillLevelUp")), () => skill.Level,
                () => skill.Level < goal && !skill.IsMaxLevel() && skill.CanLevelUp())) return;
        }
    }

    void LearnMastery()
    {
        foreach (int family in Families.Where(CanLearnMastery).ToList())
        {
            if (ShowSkills(family) && Hand.Open("btnMastery"))
                Learn<MasteryTreeNode>("btnTrain", node => node.NextSpec?.cost_point <= Data.Mastery.GetPoint(family));
            Hand.GoBackToTheFight();
        }
    }

    void LearnTraits()
    {
        if (Show(eGrowthViewType.TRAIT)) Learn<TraitTreeNode>("btnTrait", static node => node.NextSpec is { } next && Data.Trait.IsCostEnough(next));
    }

    /// <summary>Fills the open tree from the top.</summary>
    void Learn<TNode>(string button, Func<TNode, bool> canPay) where TNode : TreeNode
    {
        for (int purchases = 0; purchases < MostPurchases; purchases++)
        {
            if (Hand.Shown<TreeNodeView<TNode>>().Find(view => view.Node.IsActive && canPay(view.Node)) is not { Node: var node } cell) return;
            if (!Hand.TryTap(cell.Object) || !Hand.Raise(() => Hand.Find(button), () => node.CurLevel?.Level ?? 0, () => canPay(node))) return;
        }
    }

    void TendPets()
    {
        if (!Show(eGrowthViewType.PET)) return;
        if (IsLit("GROWTH/PET")) Hand.Use("goQuickLevelUp");
        while (BetterPet is { } pet && Wear(pet)) Hand.Deeds++;
    }

    void MergePet()
    {
        var pet = Data.Pet.All.First(static pet => pet.CanMerge());
        if (!Show(eGrowthViewType.PET) || !Select(pet)) return;
        while (pet.CanMerge() && Hand.Use(() => Hand.Find("btnMerge"), () => pet.Amount)) { }
    }

    bool Select(ItemDataPet pet) => Hand.Open(() => Hand.Reach(LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.PetInventoryView.TrCellRoot
        .GetAllBelow<CellItemView>().Find(cell => cell.BindedData == pet)?.Object));

    bool Wear(ItemDataPet pet)
    {
        int weakest = Data.Pet.ListEquippedItem.Index().MinBy(static slot => RarityOf(slot.Item)).Index;
        if (!Select(pet) || !Hand.TryTap("goEquipButton")) return false;
        if (Hand.Shown<PetChangeView>().Count > 0) Hand.TryTap(Run.Mouse.FindAll("listSlot/cell").ElementAtOrDefault(weakest));
        return Data.Pet.ListEquippedItem.Contains(pet);
    }

    void RaiseOrbs()
    {
        if (!Show(eGrowthViewType.FOX_ORB)) return;
        for (int purchases = 0; purchases < MostPurchases; purchases++)
        {
            var cell = Hand.Shown<CellFoxOrb>().Where(static cell => CanRaise(cell.CurrentData)).MinBy(static cell => cell.CurrentData!.Level);
            if (cell?.CurrentData is not { } orb || !Hand.TryTap(cell.Object)) return;
            int goal = orb.Level + 2;
            if (!Hand.Raise(() => Hand.Find("goUpgrade"), () => orb.Level, () => orb.Level < goal && CanRaise(orb))) return;
            Hand.TryTap("btnCloseInfo");
        }

        static bool CanRaise(FoxOrbData? orb) => orb is not null && orb.CanLevelUp() && orb.CanCost();
    }
}
