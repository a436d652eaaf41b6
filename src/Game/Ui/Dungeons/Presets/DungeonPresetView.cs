/*
 * Shows a level's saved costumes, weapons and guardian, lets the player change them and starts the
 * battle. SetData binds the stage, condition, preset and penalty, lets InitData fill or replace
 * the preset, and draws it with UpdateView. The change views edit the same preset object and call
 * UpdateView back. OnClickEnter checks for a refusal, then for tickets and adverts, and goes on to
 * EnterProcess directly or through ShowAds. The overridable steps read the bound fields, so
 * SetData must come before them.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Guardians;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Shows and edits the loadout that a dungeon level is fought with, and enters the level with it.</summary>
public class DungeonPresetView : SubPanel
{
    /// <summary>
    /// The number of costume slots and of weapon slots; both cell lists need at least this many
    /// cells.
    /// </summary>
    const int Slots = 3;

    protected List<CellPreset> listCostume = null!;
    protected List<CellGuardianView> listGuardian = null!;
    protected Label? txtTitle = null;
    List<CellPreset> listWeapon = null!;
    DungeonPresetChangeView presetChangeView = null!;
    DungeonGuardianChangeView guardianChangeView = null!;
    SceneObject goQuickEquipRedDot = null!;

    // The cost of an entry; a view without tickets has none of these.
    List<SceneObject>? listGoAd = null;
    SceneObject? goActiveEnterBtn = null, goInactiveEnterBtn = null;
    Image? imgTicketIcon = null;
    Label? txtTicketCount = null;

    protected SpecStage _binededStage { get; private set; } = null!;
    protected SpecDungeonCondition? _binededCondition { get; private set; }
    protected eDungeonType _selectedType { get; private set; }
    protected DungeonPreset _binededPreset { get; private set; } = null!;
    protected IPenaltyData? _penaltyData { get; private set; }

    protected static PlayerData Player => PDManager.Data;

    /// <summary>
    /// Sorted anew at each read. UpdateGuardianCell pairs it with listGuardian by position, so
    /// those cells must be in id order.
    /// </summary>
    protected static List<GuardianData> GuardiansById => [.. Player.Guardian.All.OrderBy(static guardian => guardian.Id)];

    protected virtual (string Placement, string Detail) Advert => ("trial_tower", "ad_trial_tower");

    /// <summary>
    /// Asks for the state of the bound stage at each read, so it needs SetData to have run.
    /// </summary>
    eAdCondition AdState => Player.Dungeon.GetDungeon(_selectedType).GetAdState(_binededStage.stage_order);
    /// <summary>
    /// Without penalty data the comparison is null == true, which is false, so nothing is banned.
    /// </summary>
    bool IsGuardianBanned => _penaltyData?.HasPenalty(eStagePenalty.NOT_AVAILABLE_GUARDIAN) == true;

    /// <param name="type">Used only without a condition row.</param>
    public virtual void SetData(SpecStage stageData, SpecDungeonCondition? conditionData, eDungeonType type)
    {
        // An open change view would still edit the preset of the level shown before, so both are
        // hidden before another one is bound.
        presetChangeView.Object.SetActive(false);
        guardianChangeView.Object.SetActive(false);
        _binededStage = stageData;
        _binededCondition = conditionData;
        _selectedType = conditionData?.dungeon_type ?? type;
        // Uses _selectedType, which has to be settled first, as does the penalty lookup below.
        _binededPreset = Player.DungeonPreset.GetDungeonPreset(_selectedType, stageData.stage_order);
        _penaltyData = SpecCall.GetPenaltyData(_selectedType, stageData.id);

        // Drops the subscription to the previous level's ticket. Otherwise subscriptions would
        // pile up with each call, and one ticket change would redraw the view several times.
        UnsubscribeAll();
        if (conditionData is not null) Subscribe(ItemSystem.ChangesOf(conditionData.ticket_item_id), UpdateView);
        InitData();
        UpdateView();
    }

    public void InitData()
    {
        // Filling comes first, so that the penalty check also covers weapons just copied from the
        // default preset.
        CheckAndClonePreset();
        CheckAndResetPresetByPenalty();
    }

    public void CheckAndClonePreset()
    {
        // A count of 0 means that nothing has been saved yet; a list of three zeros has a count of
        // 3 and is kept. Weapons are copied from the default preset, while costumes start as three
        // empty slots.
        if (_binededPreset.EquipedWeaponIds.Count == 0) _binededPreset.SaveEquipedWeapon(Player.DungeonPreset.CurDefaultPreset.EquippedWeaponIds);
        if (_binededPreset.EquipedCostumeIds.Count == 0) _binededPreset.SaveEquipedCostume(new int[Slots]);
    }

    public void CheckAndResetPresetByPenalty()
    {
        // One violation replaces the whole loadout, guardian included, by the automatic choice.
        if (_penaltyData is null || !StagePenaltySystem.InViolate(_binededPreset, _penaltyData)) return;
        PopupManager.ShowToast("TrialTower_Toast_Panelty".Localize());
        OnClickQuickEquip();
    }

    public virtual (List<int>? Weapons, List<int>? Costumes) GetAutoEquipList() =>
        AutoEquipSystem.GetAutoEquipList(_selectedType, _binededStage.stage_order, false, out _);

    /// <summary>
    /// Controls the red dot on the quick equip button; it stays off unless a subclass overrides
    /// this.
    /// </summary>
    public virtual bool GetAutoEquipRecommend() => false;

    /// <summary>The first unlocked guardian that has the highest level of all.</summary>
    public virtual GuardianData? GetAutoEquipGuardian()
    {
        if (IsGuardianBanned) return null;
        // Max throws on an empty sequence, so the player data must hold at least one guardian.
        int highest = Player.Guardian.All.Max(static guardian => guardian.Level);
        return Player.Guardian.All.FirstOrDefault(guardian => guardian.Unlocked && guardian.Level == highest);
    }

    public void OnClickQuickEquip()
    {
        var (weapons, costumes) = GetAutoEquipList();
        // Both lists are taken as present, so an override of GetAutoEquipList used here must not
        // return null for either.
        _binededPreset.SaveEquipedWeapon(weapons!);
        _binededPreset.SaveEquipedCostume(costumes!);
        // No guardian is stored as 0.
        _binededPreset.SelectedGuardianId = GetAutoEquipGuardian()?.Id ?? 0;
        Player.DungeonPreset.SaveDungeonPreset();
        UpdateView();
        SoundManager.PlaySFX(SFX.sfx_item_equip);
    }

    public void OnClickChangeCostume(int idx)
    {
        // Only one of the two change views is to be open at a time, so the other is hidden first.
        guardianChangeView.Object.SetActive(false);
        presetChangeView.InitCostumeView(idx, _binededPreset, UpdateView, _penaltyData);
    }

    public void OnClickChangeWeapon(int idx)
    {
        guardianChangeView.Object.SetActive(false);
        presetChangeView.InitWeaponView(idx, _binededPreset, UpdateView, _penaltyData);
    }

    public void OnClickChangeGuardian()
    {
        presetChangeView.Object.SetActive(false);
        // A ban is reported before the chooser opens, so no guardian can be picked through it on
        // such a level.
        if (IsGuardianBanned) PopupManager.ShowToast("Penalty_Desc_NOT_AVAILABLE_GUARDIAN".Localize());
        else guardianChangeView.InitGuardianView(_binededPreset, UpdateView);
    }

    /// <summary>
    /// A refusal comes before everything else. A level without a condition row, or one that needs
    /// no advert, is then entered at once, and NO_AD turns the player away. What remains leads to
    /// the advert, after a question unless IsAdFree is set.
    /// </summary>
    public void OnClickEnter()
    {
        // Checked before an advert is watched or a ticket is paid.
        if (Refusal() is { } refusal) PopupManager.ShowToast(refusal.Localize());
        else if (_binededCondition is null || AdState == eAdCondition.DONT_NEED_AD) EnterProcess();
        else if (AdState == eAdCondition.NO_AD) PopupManager.ShowToast("Dungeon_NoEntries".Localize());
        else if (AdNetworkManager.IsAdFree) ShowAds();
        else PopupDungeonAskAds.Ask(_binededCondition.ticket_item_id, ShowAds);
    }

    /// <summary>Starts the battle with the bound preset and closes the popup that this view lies in.</summary>
    public virtual void EnterProcess()
    {
        // The bundle is built from the preset that was looked up last.
        Player.DungeonPreset.GetDungeonPreset(_selectedType, _binededStage.stage_order);
        // Must follow the lookup and precede EnterDungeon, so that the bundle of this level's
        // preset is ready when the battle starts.
        Player.DungeonPreset.MakeDungeonPresetBundle();
        DungeonSystem.EnterDungeon(_selectedType, _binededStage.stage_order);
        // Does nothing if the view lies in no popup.
        Object.GetInParents<PopupBase>()?.OnClickClose();
    }

    /// <summary>A watched advert becomes a ticket, with which the level is entered.</summary>
    public virtual void ShowAds()
    {
        if (_binededCondition is not { } condition) return;
        AdNetworkManager.ShowRewardAVIAd(Advert.Placement, isWatched =>
        {
            if (!isWatched) return;
            LogManager.AD_REWARD(Advert.Placement, DungeonSystem.TicketName(condition));
            // The level is entered only if the ticket was added. EnterProcess is virtual, so a
            // subclass's own entry step runs here as well.
            if (DungeonSystem.AddAdTicket(condition.ticket_item_id, Advert.Detail)) EnterProcess();
        });
    }

    /// <summary>
    /// Runs after each edit and also whenever the bound ticket changes, so overrides must bear
    /// being repeated.
    /// </summary>
    public virtual void UpdateView()
    {
        UpdateTitleText();
        UpdateCostumeCell();
        UpdateWeaponCell();
        UpdateGuardianCell();
        UpdateTicket();
        UpdateAutoEquipBtn();
    }

    public virtual void UpdateTitleText() => txtTitle?.Text = "";

    public virtual void UpdateCostumeCell()
    {
        for (int slot = 0; slot < Slots; slot++)
        {
            var costume = Player.Costume.GetCostumeData(_binededPreset.GetIndexEqquiepdCostume(slot));
            // A costume that the penalty forbids is drawn as an empty slot; the preset itself is
            // not changed here.
            if (StagePenaltySystem.IsCostumeInViolate(costume, _penaltyData)) costume = null;
            ShowSlot(listCostume, slot, costume, eItemCellViewType.COS_DUNGEON_PRESET_CHANGE, OnClickChangeCostume);
            // An empty slot has no costume row from which to read an element.
            if (costume is null) continue;

            var element = (eAttributeType)SpecCall.GetCostumeByItemId(costume.Id)!.attribute;
            listCostume[slot].Cell.SetAttributeBonus(HasBonus(element), element);
        }
    }

    public void UpdateWeaponCell()
    {
        // A slot whose id yields no weapon is drawn empty, and a tap on it opens the weapon
        // chooser.
        for (int slot = 0; slot < Slots; slot++)
            ShowSlot(listWeapon, slot, Player.Weapon.GetWeaponData(_binededPreset.GetIndexEqquiepdWeapon(slot)),
                eItemCellViewType.EQ_DUNGEON_PRESET_CHANGE, OnClickChangeWeapon);
    }

    public virtual void UpdateGuardianCell()
    {
        // Each guardian has its own cell and only the chosen one is shown. If the id matches none,
        // as with 0 after a removal, the paired cells are all hidden.
        foreach (var (cell, guardian) in listGuardian.Zip(GuardiansById))
        {
            bool isChosen = guardian.Id == _binededPreset.SelectedGuardianId;
            cell.Object.SetActive(isChosen);
            if (isChosen) cell.InitCell(guardian, () =>
            {
                OnClickChangeGuardian();
                return guardian;
            });
        }
    }

    public virtual void UpdateTicket()
    {
        // Without a condition row there is no cost to show, and the ticket widgets stay as they
        // are.
        if (_binededCondition is not { } condition) return;

        // Read once so that all widgets agree. AD_AVAIL shows the active button with the advert
        // marks and no ticket icon; NO_AD shows the inactive button with the ticket icon.
        var state = AdState;
        goActiveEnterBtn?.SetActive(state != eAdCondition.NO_AD);
        goInactiveEnterBtn?.SetActive(state == eAdCondition.NO_AD);
        foreach (var mark in listGoAd ?? []) mark.SetActive(state == eAdCondition.AD_AVAIL);
        imgTicketIcon?.Object.SetActive(state != eAdCondition.AD_AVAIL);
        imgTicketIcon?.Picture = ResourceManager.GetItemIcon(condition.ticket_item_id);
        txtTicketCount?.Text = DungeonSystem.GetDungeonTicketCountString(condition);
    }

    public void UpdateAutoEquipBtn() => goQuickEquipRedDot.SetActive(GetAutoEquipRecommend());

    /// <summary>The text key that says why the preset cannot enter; null if it can.</summary>
    protected virtual string? Refusal() => _binededPreset.EquipedWeaponIds.Any(static id => id != 0) ? null : "DungeonPreset_NeedWeapon";

    /// <summary>Whether a costume of this element gets the bonus arrow.</summary>
    protected virtual bool HasBonus(eAttributeType element) => false;

    /// <summary>
    /// An empty slot and a filled one both lead to change(slot). Since slot is a parameter, each
    /// callback keeps its own number; capturing the callers' loop variable would leave them all
    /// with 3.
    /// </summary>
    static void ShowSlot(List<CellPreset> cells, int slot, IItemData? item, eItemCellViewType look, Action<int> change)
    {
        cells[slot].SetIsEmpty(item is null);
        cells[slot].Fill = () => change(slot);
        if (item is not null) cells[slot].Cell.InitCell(look, item, _ => change(slot));
    }
}
