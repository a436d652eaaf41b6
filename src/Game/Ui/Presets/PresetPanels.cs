/*
 * Two panels that lie under PopupPreset and write to the player's presets. Each takes the preset
 * number in Show and keeps it until the player confirms. After a change they call UpdatePreset on
 * the parent popup, so that it shows the new state, and then hide themselves.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Presets;

/// <summary>Names a new preset, which saves it, or renames a saved one.</summary>
public sealed class PopupPresetChangeName : SubPanel
{
    InputField inputField = null!;
    Label txtWarning = null!;

    int presetIndex;

    public void Show(int idx)
    {
        presetIndex = idx;
        // Removes the name and the warning left from the last time the panel was open.
        inputField.Text = txtWarning.Text = "";
        Open();
        inputField.Focus();
    }

    public void OnTyping() => txtWarning.Text = "";

    public void OnClickChangePresetName()
    {
        string name = inputField.Text;
        // Ignores a click that comes when the panel is already closed, so one naming is not
        // carried out twice.
        if (!IsOpen) return;
        if (!CheckWarningState(LanguageManager.IsValidNickName(name)))
        {
            inputField.Focus();
            return;
        }

        var presets = PDManager.Data.DungeonPreset;
        // A saved preset gets only the new name and keeps its equipment, and the save is requested
        // here. A free number stores the current equipment under the name.
        if (presets.GetDefaultPreset(presetIndex) is { } saved)
        {
            saved.ChangePresetName(name);
            PDManager.RequestSave(eUserData.DungeonPreset);
        }
        else presets.SaveDefaultPreset(presetIndex, name);
        // The panel has to sit below a PopupPreset in the object tree, or this call fails on null.
        Object.GetInParents<PopupPreset>()!.UpdatePreset();
        Hide();
    }

    /// <returns>True for a valid name; otherwise the panel says what is wrong.</returns>
    public bool CheckWarningState(eNickNameValid res)
    {
        // A valid name falls to the last case, which also clears an earlier warning.
        txtWarning.Text = res switch
        {
            eNickNameValid.ContainBadWord => "PopupNickName_Warning_BadWord".Localize(),
            eNickNameValid.ContainSpecialWord => "PopupNickName_Warning_SpecialWord".Localize(),
            eNickNameValid.MinLength => "PopupNickName_Warning_Too_Short".Localize(LanguageManager.MinWordAmount),
            eNickNameValid.MaxLength => "PopupNickName_Warning_Too_Long".Localize(LanguageManager.MaxWordAmount),
            _ => "",
        };
        return res == eNickNameValid.Valid;
    }
}

/// <summary>Asks before a saved preset takes the current equipment.</summary>
public sealed class PopupPresetOverwrite : SubPanel
{
    int presetIndex;

    public void Show(int idx)
    {
        presetIndex = idx;
        Open();
    }

    public void OnClickYes()
    {
        PDManager.Data.DungeonPreset.SaveDefaultPreset(presetIndex);
        Object.GetInParents<PopupPreset>()!.UpdatePreset();
        Hide();
    }

    public void OnClickNo() => Hide();
}
