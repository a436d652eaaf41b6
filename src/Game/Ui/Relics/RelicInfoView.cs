/*
 * Drives the buttons of the relic chosen through Select. Each click changes the player's data and
 * then calls OnUpdate, through which the owning popup redraws this view and its neighbours.
 * Level-ups also gather in one pending report, which is sent when the button raises OnResetClick.
 * Init must run once, since every call subscribes again.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Relics;

/// <summary>Unlocks, raises and equips the selected relic. The levels of one held press are reported as one analytics event.</summary>
public sealed class RelicInfoView : RelicInfoViewBase
{
    public sealed class RelicLevelUpData(ItemDataRelic relic, string currencyType, int levelBefore)
    {
        public readonly ItemDataRelic itemData = relic;
        public readonly string currency_type = currencyType;
        /// <summary>
        /// The level before the first raise; later raises leave it alone.
        /// </summary>
        public readonly int baseLevel = levelBefore;
        /// <summary>
        /// Running total of the costs paid since the report was begun.
        /// </summary>
        public long currency_amount;
    }

    SceneObject goUnlockArea = null!, goUnlockBtnOn = null!, goUnlockBtnOff = null!;
    SceneObject goLevelUpArea = null!, goLevelUpBtnOn = null!, goLevelUpBtnOff = null!;
    SceneObject goEquipArea = null!, goEquipBtn = null!, goUnequipBtn = null!, goMaxArea = null!;
    Image imgUnlockCostIcon = null!, imgLevelUpCostIcon = null!;
    Label txtUnlockCostAmount = null!, txtLevelUpCostAmount = null!;
    UCButton ucButton = null!;
    Spark fxLevelUp = null!;

    RelicLevelUpData? _levelUpData;

    static PlayerRelic Relics => PDManager.Data.Relic;

    /// <summary>
    /// The currency follows the relic's own group, not the tab that is open.
    /// </summary>
    eCurrencyType Currency => ItemSystem.GetCostumePrestigeType(Relic.SpecRelic.group_id);

    public override void Init() => ucButton.OnResetClick += SendLevelUpLog;

    public override void UpdateView()
    {
        UpdateInfo();
        UpdateCost();
        UpdateButton();
    }

    public void UpdateCost()
    {
        // Unlocking and levelling have separate cost labels; only the pair that fits the relic's
        // state is filled.
        var (icon, amount) = Relic.Unlocked ? (imgLevelUpCostIcon, txtLevelUpCostAmount) : (imgUnlockCostIcon, txtUnlockCostAmount);
        icon.Picture = ResourceManager.GetItemIcon((int)Currency);
        amount.Text = Utils.GetThousandCommaText(Relic.GetNeedAmount());
    }

    public void UpdateButton()
    {
        // In the dream neither the unlock nor the level-up area appears, while the equip and
        // maximum areas still do.
        bool isAwake = PDManager.Theme != eGameTheme.DREAM, canLevel = Relic.CanLevelUp();
        bool isMax = Relic.Level == Relic.MaxLevel, isEquipped = Relics.IsEquipped(Relic.Id);
        goUnlockArea.SetActive(isAwake && !Relic.Unlocked);
        goLevelUpArea.SetActive(isAwake && Relic.Unlocked && !isMax);
        goMaxArea.SetActive(Relic.Unlocked && isMax);
        goEquipArea.SetActive(Relic.Unlocked);
        // Both pairs are set from the same test; the area around them decides which pair can be
        // seen.
        ShowEither(canLevel, goUnlockBtnOn, goUnlockBtnOff);
        ShowEither(canLevel, goLevelUpBtnOn, goLevelUpBtnOff);
        ShowEither(isEquipped, goUnequipBtn, goEquipBtn);

        static void ShowEither(bool isFirst, SceneObject first, SceneObject second)
        {
            first.SetActive(isFirst);
            second.SetActive(!isFirst);
        }
    }

    /// <summary>Unlocks a locked relic, raises an unlocked one.</summary>
    public void OnClickLevelUp()
    {
        // Both values are read before AddLevel, because raising the relic changes its level and
        // the next cost.
        var (cost, levelBefore) = (Relic.GetNeedAmount(), Relic.Level);
        if (Relic.AddLevel())
        {
            AddLevelUpLog(Relic, cost, levelBefore);
            SoundManager.PlaySFX(SFX.sfx_levelup);
            fxLevelUp.Play();
        }
        else ucButton.Cancel();
        OnUpdate?.Invoke();
    }

    public void OnClickEquip()
    {
        // Equipping again would only repeat the sound and the redraw, so the click is dropped.
        if (Relics.IsEquipped(Relic.Id)) return;
        Relics.EquipRelic(Relic.SpecRelic.group_id, Relic.Id);
        SoundManager.PlaySFX(SFX.sfx_item_equip);
        OnUpdate?.Invoke();
    }

    public void OnClickUnequip()
    {
        if (!Relics.IsEquipped(Relic.Id)) return;
        Relics.UnEquipRelic(Relic.SpecRelic.group_id);
        SoundManager.PlaySFX(SFX.sfx_common_unequip);
        OnUpdate?.Invoke();
    }

    /// <summary>A pending report of another relic is replaced unsent.</summary>
    public void AddLevelUpLog(ItemDataRelic relic, long cost, int levelBefore)
    {
        // With nothing pending the left side is null, which also differs and starts a new report.
        // Raising one relic from level 3 for 100 and then for 120 keeps base level 3 and adds up
        // to 220.
        if (_levelUpData?.itemData.Id != relic.Id)
            _levelUpData = new RelicLevelUpData(relic, ItemSystem.GetCostumePrestigeType(relic.SpecRelic.group_id).ToEnumString(), levelBefore);
        _levelUpData.currency_amount += cost;
    }

    /// <summary>An unlock alone raises no level; its cost is kept for the report of the first level-up.</summary>
    public void SendLevelUpLog()
    {
        // The report holds the relic itself, so its level is read at sending. If it equals the
        // base level, the report stays pending.
        if (_levelUpData is not { itemData: var relic } log || log.baseLevel == relic.Level) return;
        LogManager.RELIC_LEVEL_UP(relic.Id, relic.Level, log.baseLevel, log.currency_type, log.currency_amount, relic.SpecRelic.group_name ?? "");
        // Cleared after sending, so that the next raise starts with a fresh base level and a total
        // of zero.
        _levelUpData = null;
    }
}
