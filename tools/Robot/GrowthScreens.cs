/*
 * Opens the growth screens for a player who owns enough to fill them. Samples that go through Open
 * call Furnish first, which hands out items, equips them and raises a guardian; others build their
 * own rewards or show a panel on a bare canvas through Alone. All of them change or read the same
 * live player data, and nothing is taken back afterwards.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.FoxOrbs;
using Thornvale.Game.Ui.Guardians;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Pets;
using Thornvale.Game.Ui.Skills;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>Costumes, skills, pets, fox orbs, guardians and presets.</summary>
public sealed class GrowthScreens : FeatureScreens
{
    /// <summary>
    /// FurnishedLevel is both the level that Furnish raises the guardian to and the sign that it
    /// has already run.
    /// </summary>
    const int TopCostume = 56101, FineCostume = 55201, PlainCostume = 54101, FurnishedLevel = 30;

    public override Dictionary<string, Action> Samples => new()
    {
        ["wardrobe"] = static () => Open(ePopupType.COSTUME_INVENTORY),
        ["star_roads"] = static () => Open(ePopupType.COSTUME_TRANSCENDENCE),
        ["guardians"] = static () => Open(ePopupType.GUARDIAN_GROWTH),
        ["kirin"] = static () =>
        {
            Open(ePopupType.GUARDIAN_GROWTH);
            PopupManager.GetOpened<PopupGuardianGrowth>()!.SelectTab(2);
        },
        ["presets"] = static () => Open(ePopupType.PRESET),
        ["skill_levels"] = static () => PopupManager.Show<PopupSkillDetail>()!.Init(Player.Skill.Skills[0]),
        ["costume_choice"] = static () => PopupManager.Show<PopupCostumeSelect>()!.SetViewMode(true),
        ["costume_result"] = static () => PopupManager.Show<PopupSummonCostumeResult>()!.AutoBreakAndSetBreakDic(Rewards(PlainCostume), isNormal: true),
        ["costume_top_grade"] = static () => PopupManager.Show<PopupSummonCostumeProductionSSS>()!.SetData(new RewardData(TopCostume, 1)),
        ["orb_reward"] = static () => Alone<FoxOrbRewardView>().Show(Player.FoxOrb.FoxOrbs.First(static orb => orb.Spec is { tier: 2, order: 1 })),
        ["tail_reward"] = static () => Alone<FoxEvolveRewardView>().Show(Player.FoxOrb.FoxOrbs.First(static orb => orb.Spec.type == 2)),
        ["pet_change"] = static () =>
        {
            // Needed first, since First throws when no pet is unlocked.
            Furnish();
            Alone<PetChangeView>().Show(LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.PetInventoryView, Player.Pet.Items.First(static pet => pet.Unlocked));
        },
    };

    /// <summary>They may rightly change nothing: the guardian that is selected already, and a random costume that may be the same one.</summary>
    public override string[] NotPressed => ["listCellGuardian", "btnNextCostume"];

    /// <summary>
    /// Reading this popup still alters the player, as Reveal grants the costumes that it shows.
    /// </summary>
    public override Dictionary<ePopupType, Action> OnlyRead => new()
    {
        [ePopupType.SUMMON_COSTUME_PRODUCTION] = static () => Reveal(),
    };

    static PlayerData Player => PDManager.Data;

    /// <summary>Gives the player most costumes and pets, a guardian, a preset and materials for all of them.</summary>
    public static void Furnish()
    {
        // The first guardian's level marks the work as done, so later calls neither add items
        // again nor draw new blessings. Raising that guardian to 30 elsewhere makes this return
        // without furnishing anything.
        if (Player.Guardian.Guardians[0].Level >= FurnishedLevel) return;

        // The index is the position in the item list, not the id. Costumes and pets at every fifth
        // position are passed over, which leaves gaps in the collection; the others come in
        // amounts of 1 to 4. Index 7 gives 1 + 3 = 4, index 10 gives none by this rule.
        foreach (var (index, item) in SpecCall.GetAllItem().Index())
        {
            if (item.main_type is eItemMainType.COSTUME or eItemMainType.PET && index % 5 != 0) Give(item.id, 1 + index % 4);
            else if (item.id is (>= 401 and <= 403) or (>= 501 and <= 603) or (int)eCurrencyType.SKILL_SCROLL_ALL or (int)eCurrencyType.FOX_ORB_STONE)
                Give(item.id, 2500);
        }
        // Equipping has to follow the gifts, as it picks from what is unlocked by now.
        foreach (var costume in Player.Costume.Items.Where(static costume => costume.Unlocked)) Player.Costume.EquipItem(costume.Id);
        // Takes the last unlocked pets, numbered from slot 0; with fewer pets than slots, the
        // higher slots are not touched.
        foreach (var (slot, pet) in Player.Pet.Items.Where(static pet => pet.Unlocked).TakeLast(PlayerPet.Slots).Index()) Player.Pet.EquipItem(pet.Id, slot);
        var guardian = Player.Guardian.Guardians[0];
        Player.Guardian.UnlockGuardian(guardian.Id);
        Player.Guardian.EquipGuardian(guardian.Id);
        while (guardian.Level < FurnishedLevel) guardian.AddLevel();
        // Stops at the first slot that cannot be blessed, so a blessable one behind it would be
        // missed.
        for (int slot = 0; guardian.IsBlessable(slot); slot++) Player.Guardian.SetRandomBlessData(guardian.Type, slot);
        Player.DungeonPreset.SaveDefaultPreset(1, "Bosses");
    }

    /// <summary>Grants five costumes, one of them of the top grade, and plays their reveal.</summary>
    public static void Reveal()
    {
        // PlainCostume appears twice on purpose of the list's shape: five entries, four different
        // ids.
        List<RewardData> rewards = Rewards(PlainCostume, TopCostume, FineCostume, PlainCostume, FineCostume + 1);
        foreach (var reward in rewards) Give(reward.Spec.id, 1);
        // The task is not awaited, so this returns while the reveal may still be playing.
        _ = PopupSummonCostumeProduction.Present(rewards, [TopCostume], isNormal: false);
    }

    static void Open(ePopupType popup)
    {
        Furnish();
        PopupManager.Show(popup);
    }

    /// <summary>A panel of the growth page without its page.</summary>
    static T Alone<T>() where T : SubPanel
    {
        // Each call makes a new canvas, named after the panel's type, and nothing here removes it.
        var sheet = Canvas.Make(typeof(T).Name);
        sheet.IsOnTop = true;
        return Templates.Build<T>(sheet.Object);
    }

    /// <summary>
    /// Repeated ids stay separate rewards of one each.
    /// </summary>
    static List<RewardData> Rewards(params int[] ids) => [.. ids.Select(static id => new RewardData(id, 1))];

    /// <summary>
    /// Has no branch for hard currency, unlike FastForward.Give.
    /// </summary>
    static void Give(int item, long amount) => ItemSystem.AddItem(item, amount, nameof(GrowthScreens), nameof(GrowthScreens));
}
