/*
 * Switches the buff icons on or off from the player's profile, once when the view is enabled and
 * again whenever CloverBuffSystem.OnUpdate fires.
 */
using Thornvale.Game.Systems.Clover;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Shows an icon for each active clover buff.</summary>
public sealed class HudUI_CloverBuffView : Component
{
    /// <summary>
    /// An entry's position is also its index in listBuffCell, so the template's list needs at least
    /// these four cells, in this order.
    /// </summary>
    static readonly eCloverBuffType[] Cells =
        [eCloverBuffType.ATK_POWER_RATE_UP, eCloverBuffType.MAX_HP_RATE_UP, eCloverBuffType.GOLD_GAIN_RATE_UP, eCloverBuffType.BOSS_DAMAGE_UP];

    // Set by the template.
    List<SceneObject> listBuffCell = null!;
    SceneObject goTimeSpeedBuff = null!;

    public void UpdateView()
    {
        var profile = PDManager.Data.Profile;
        for (int i = 0; i < Cells.Length; i++) listBuffCell[i].SetActive(profile.GetCloverBuff(Cells[i]).IsActiveBuff);
        goTimeSpeedBuff.SetActive(profile.IsActiveTimeSpeed());
    }

    protected override void Enabled()
    {
        Subscribe(CloverBuffSystem.OnUpdate, UpdateView);
        UpdateView();
    }
}
