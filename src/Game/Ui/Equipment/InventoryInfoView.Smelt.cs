/*
 * Smelts the bound item step by step and gathers the steps of one press. Each OnSmeltButtonClick
 * checks the offer and the cost, starts the gain animation and buys through GearGrowth.Smelt,
 * while AddLog counts the successes. OnResetSmeltBtn then settles them with one hero state update
 * and one analytics call, or does nothing if the log is empty.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Equipment;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <content>Smelting. The button repeats while held; the state refresh, power popup and analytics run when the press ends.</content>
public sealed partial class InventoryInfoView
{
    readonly Dictionary<int, int> _dicAmountLog = [];
    readonly List<IItemSmeltHandler> _listItemLog = [];
    readonly HeldGain gain = new();

    SceneObject goSmeltRoot = null!;
    PayButton ucBtnSmelt = null!;

    IItemSmeltHandler Smelting => (IItemSmeltHandler)BindedData!;
    bool IsSmeltOffered => PDManager.Theme == eGameTheme.NORMAL && Smelting.IsSmeltableType;
    bool IsSmeltedToTop => Smelting.SmeltLevel >= Smelting.MaxSmeltLevel;

    void UpdateSmeltButton()
    {
        goSmeltRoot.SetActive(IsSmeltOffered);
        if (IsSmeltedToTop) ucBtnSmelt.SetMaxed();
        else ucBtnSmelt.SetPrice((int)eCurrencyType.SMELT_STONE, Smelting.GetSmeltNeedMaterialAmount());
    }

    public void OnSmeltButtonClick()
    {
        if (!IsSmeltOffered) return;
        if (!Smelting.CanSmelt())
        {
            // At the top level material is not what is missing, so the toast stays away.
            if (!IsSmeltedToTop) PopupManager.ShowToast("PopupInventory_Lack_Smelt_Material".Localize());
            ucBtnSmelt.Cancel();
            return;
        }

        // These come first, because smelting redraws the stats at once.
        equippedStats.PlayStatAnim(Smelting.SpecItemSmelt?.equip_up_value ?? 0);
        basicStats.PlayStatAnim(Smelting.SpecItemSmelt?.basic_up_value ?? 0);
        if (gain.Buy(() => GearGrowth.Smelt(Smelting))) AddLog();
        Celebrate(SFX.sfx_levelup);
    }

    public void OnResetSmeltBtn()
    {
        if (_listItemLog.Count == 0) return;
        UpdateHeroState();
        gain.Show();
        SendLog();
    }

    void AddLog()
    {
        // TryAdd succeeds only at an item's first smelt: three smelts of one item leave one list
        // entry and a count of 3.
        if (_dicAmountLog.TryAdd(Smelting.Id, 0)) _listItemLog.Add(Smelting);
        _dicAmountLog[Smelting.Id]++;
    }

    void SendLog()
    {
        // The list counts items, not smelts, so five smelts of a single item still use
        // GearGrowth.Single.
        LogManager.EQUIPMENT_SMELT(_listItemLog, _dicAmountLog, _listItemLog.Count == 1 ? GearGrowth.Single : "All");
        _listItemLog.Clear();
        _dicAmountLog.Clear();
    }
}
