/*
 * Keeps the preset button in step with the battle mode, the preset in use and the unlocked
 * content. Enabled subscribes UpdatePreset to all three and then calls it once, because changes
 * made while the component was disabled have not reached it.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Presets;

/// <summary>Opens the presets from the main stage, and shows the number of the one in use.</summary>
public sealed class ButtonPreset : Component
{
    SceneObject btnStagePreset = null!, goPresetOn = null!;
    Label txtPreset = null!;

    public void OnClickPreset() => PopupManager.Show(ePopupType.PRESET);

    public void UpdatePreset()
    {
        int inUse = PDManager.Data.DungeonPreset.PresetIdx;
        btnStagePreset.SetActive(InGameManager.BattleMode == eBattleMode.STAGE && ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.PRESET));
        // An index of 0 means that no preset is in use, as presets are numbered from 1.
        goPresetOn.SetActive(inUse != 0);
        txtPreset.Write(inUse);
    }

    protected override void Enabled()
    {
        Subscribe(InGameManager.OnBattleModeChanged, UpdatePreset);
        Subscribe(PDManager.Data.DungeonPreset.OnPresetIdxUpdated, UpdatePreset);
        Subscribe(ContentUnlockSystem.OnUnlocked, _ => UpdatePreset());
        UpdatePreset();
    }
}
