/*
 * Lets the player look through presets numbered from 1, save the current equipment into them and
 * put one to use. Selecting a number runs UpdatePreset, which reads the saved preset into
 * curPreset, draws it with DisplayPreset and sets the buttons. Saving goes through one of two
 * sub-panels, which call UpdatePreset again when they are done. Using a preset starts a cool-down,
 * and canPresetChange blocks the next use until it ends.
 */
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Presets;

/// <summary>Saves the current equipment into numbered presets and applies them, with a cool-down between changes.</summary>
[Popup(ePopupType.PRESET)]
public sealed partial class PopupPreset : PopupBase
{
    const int ItemsTab = 0, StatsTab = 1;

    /// <summary>In the order of the sections.</summary>
    static readonly eContentUnlockKey[] SectionKeys =
        [eContentUnlockKey.SKY_ISLAND, eContentUnlockKey.PET, eContentUnlockKey.RELIC, eContentUnlockKey.MONSTERCARD];

    PopupPresetChangeName popupPresetChangeName = null!;
    PopupPresetOverwrite popupPresetOverwrite = null!;
    ScrollView scroll = null!;
    UCTabGroup tabPreset = null!, tabGroup = null!;
    SceneObject goArmorSlots = null!, goStat = null!, goInUse = null!, goUse = null!, goCoolTime = null!;
    List<SceneObject> goLock = null!, goUnlock = null!, goPresetIndex = null!, listGoPresetBtn = null!;
    Label txtCoolTime = null!;

    /// <summary>
    /// The preset number starts at 1, while the lists of scene objects start at index 0.
    /// </summary>
    int selectedPresetIdx = 1, shownTab = ItemsTab;
    bool canPresetChange = true;

    static PlayerDungeonPreset Presets => PDManager.Data.DungeonPreset;

    /// <summary>
    /// Carries the chosen tab as a boxed int; setting null or another type throws.
    /// </summary>
    protected internal override object? Remembered { get => shownTab; set => shownTab = (int)value!; }

    public override void Show()
    {
        base.Show();
        CheckUnlockContent();
        popupPresetChangeName.Object.SetActive(false);
        popupPresetOverwrite.Object.SetActive(false);
        UpdatePresetBtnActive();
        tabGroup.SelectTab(shownTab);
        OnTabGroupSelect(shownTab);
        // Scrolling stays off until ShowComplete turns it on.
        scroll.IsEnabled = false;
        // With no preset in use the index is 0, and preset 1 is selected instead.
        tabPreset.Select(Math.Max(1, Presets.PresetIdx));
    }

    /// <summary>
    /// Closes one layer at a time: an open sub-panel takes the click, and the popup itself closes
    /// only when neither is open.
    /// </summary>
    public override void OnClickClose()
    {
        if (popupPresetChangeName.IsOpen) popupPresetChangeName.Hide();
        else if (popupPresetOverwrite.IsOpen) popupPresetOverwrite.Hide();
        else base.OnClickClose();
    }

    public void CheckUnlockContent()
    {
        foreach (var (section, key) in SectionKeys.Index())
        {
            bool isUnlocked = ContentUnlockSystem.CheckUnlocked(key);
            goUnlock[section].SetActive(isUnlocked);
            goLock[section].SetActive(!isUnlocked);
        }
    }

    public void UpdatePresetBtnActive()
    {
        // A sum of 5 shows the buttons at indexes 0 to 4, which are presets 1 to 5.
        var count = PDManager.DEFAULT_PRESET_AMOUNT + FoxGradeSystem.GetValue(eFoxGradeEffect.PRESET_SLOT);
        foreach (var (index, tab) in listGoPresetBtn.Index()) tab.SetActive(index < count);
    }

    public void OnTabPresetSelect(int idx)
    {
        selectedPresetIdx = idx;
        UpdatePreset();
    }

    public void OnTabGroupSelect(int idx)
    {
        // An unknown tab is ignored, so shownTab holds only values that Show can restore.
        if (idx is not (ItemsTab or StatsTab)) return;

        shownTab = idx;
        goArmorSlots.SetActive(idx == ItemsTab);
        scroll.Object.SetActive(idx == ItemsTab);
        scroll.Position = Vector2.Zero;
        goStat.SetActive(idx == StatsTab);
    }

    /// <summary>
    /// Must be called after a preset was saved or renamed, because curPreset and the drawn view are
    /// not refreshed otherwise.
    /// </summary>
    public void UpdatePreset()
    {
        curPreset = Presets.GetDefaultPreset(selectedPresetIdx);
        scroll.Position = Vector2.Zero;
        DisplayPreset();
        UpdateUseButton();
    }

    public void OnClickUse()
    {
        // The button is also shown, in grey, for a number without a saved preset, so the click has
        // to be checked here.
        if (!canPresetChange || curPreset is null) return;

        Presets.LoadDefaultPreset(selectedPresetIdx);
        _ = PresetChangeCoolTime();
    }

    public void OnClickSave()
    {
        // A new preset needs a name first, while a saved one is overwritten only after a question.
        if (curPreset is null) popupPresetChangeName.Show(selectedPresetIdx);
        else popupPresetOverwrite.Show(selectedPresetIdx);
    }

    public void OnClickPresetNameEdit() => popupPresetChangeName.Show(selectedPresetIdx);

    /// <summary>Keeps running while the popup is closed.</summary>
    public async GameTask PresetChangeCoolTime()
    {
        canPresetChange = false;
        UpdateUseButton();
        // An option of 30 shows 00:29 down to 00:00 and waits one second after each, 30 seconds in
        // all. An option of 0 skips the loop and allows the next change at once.
        for (int left = SpecCall.Option(eOption.PRESET_CHANGE_TIME) - 1; left >= 0; left--)
        {
            txtCoolTime.Text = $@"{TimeSpan.FromSeconds(left):mm\:ss}";
            await Wait.RealSeconds(1);
            // The popup may have been destroyed during the wait, and then its labels and buttons
            // must not be touched.
            if (IsGone) return;
        }
        canPresetChange = true;
        UpdateUseButton();
    }

    protected override void ShowComplete()
    {
        base.ShowComplete();
        scroll.IsEnabled = true;
    }

    void UpdateUseButton()
    {
        bool isInUse = selectedPresetIdx == Presets.PresetIdx;
        // Turns the preset number into a list index: preset 1 is at 0, and no preset in use gives
        // -1.
        goPresetIndex.ShowOnly(Presets.PresetIdx - 1);
        // Exactly one of the three objects is active: goInUse for the preset in use, and for any
        // other goCoolTime during the cool-down or goUse after it.
        goInUse.SetActive(isInUse);
        goCoolTime.SetActive(!isInUse && !canPresetChange);
        goUse.SetActive(!isInUse && canPresetChange);
        goUse.SetGrey(curPreset is null);
    }
}
