using JetBrains.Annotations;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>
/// Switches the preset index that the weapon, armour and guardian records store. That index changes nothing that is equipped, so the
/// hero pages leave this view out; saved loadouts are switched in the preset popup.
/// </summary>
[PublicAPI]
public sealed class HeroPresetView : Component
{
    List<SceneObject> listGoPresetOn = null!;

    public void InitView() => UpdateView();

    public void UpdateView() => listGoPresetOn.ShowOnly(PDManager.Data.Weapon.PresetIdx);

    public void OnButtonClicked(int idx)
    {
        var player = PDManager.Data;
        if (idx == player.Weapon.PresetIdx) return;
        player.Weapon.SetPresetIdx(idx);
        player.Armor.SetPresetIdx(idx);
        player.Guardian.SetPresetIdx(idx);
        UpdateView();
    }
}
