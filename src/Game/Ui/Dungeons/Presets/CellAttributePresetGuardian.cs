/*
 * Wraps a guardian cell with the controls of the guardian chooser. Init binds the guardian and its
 * tap handler; SetSelected then sets the buttons and stores the action that OnClickButton runs.
 * Init must come first, because SetSelected reads Guardian.
 */
using Thornvale.Game.Ui.Guardians;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A guardian in the <see cref="DungeonGuardianChangeView"/>, with its equip and remove buttons.</summary>
public sealed class CellAttributePresetGuardian : Component
{
    CellGuardianView cell = null!;
    SceneObject goBtn = null!, btnEquip = null!, btnUnequip = null!, goEquipped = null!;

    Action? equipAction;

    public CellGuardianView CellGuardianView => cell;

    public GuardianData? Guardian { get; private set; }

    /// <param name="element">The element that gets the bonus arrow; 0 for none.</param>
    public void Init(GuardianData guardian, int element, Action<GuardianData> onTapped)
    {
        Guardian = guardian;
        cell.InitCell(guardian, () =>
        {
            // A locked guardian raises a toast and is not passed on, so a tap cannot select it.
            if (guardian.Unlocked) onTapped(guardian);
            else PopupManager.ShowToast("DungeonPreset_GuardianAsleep".Localize());
            return guardian;
        });
        cell.SetAttributeBonus(element);
    }

    public void SetSelected(bool active, bool isEquipped, Action equipAction)
    {
        bool isUnlocked = Guardian!.Unlocked;
        // The selected cell takes no further taps.
        cell.Get<Button>()!.IsEnabled = !active;
        goBtn.SetActive(isUnlocked && active);
        goEquipped.SetActive(isUnlocked && isEquipped);
        btnEquip.SetActive(!isEquipped);
        btnUnequip.SetActive(isEquipped);
        // Replaced at each call, because the action handed in was made for the equipped state of
        // that draw.
        this.equipAction = equipAction;
        if (isUnlocked && active) SoundManager.PlaySFX(SFX.sfx_item_equip);
    }

    public void OnClickButton() => equipAction?.Invoke();
}
