using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Shows an icon for each active clover buff, once the clover is unlocked.</summary>
public sealed class HudUI_CloverBuffView : Component
{
    static readonly eCloverBuffType[] Cells =
        [eCloverBuffType.ATK_POWER_RATE_UP, eCloverBuffType.MAX_HP_RATE_UP, eCloverBuffType.GOLD_GAIN_RATE_UP, eCloverBuffType.BOSS_DAMAGE_UP];

    // Set by the template.
    List<SceneObject> listBuffCell = null!;
    SceneObject goTimeSpeedBuff = null!;

    public void UpdateView()
    {
        var profile = PDManager.Data.Profile;
        bool isKnown = ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.CLOVER_BUFF);
        for (int i = 0; i < Cells.Length; i++) listBuffCell[i].SetActive(isKnown && profile.GetCloverBuff(Cells[i]).IsActiveBuff);
        goTimeSpeedBuff.SetActive(isKnown && profile.IsActiveTimeSpeed());
    }

    protected override void Enabled()
    {
        Subscribe(CloverBuffSystem.OnUpdate, UpdateView);
        Subscribe(ContentUnlockSystem.OnUnlocked, OnUnlocked);
        UpdateView();
    }

    void OnUnlocked(eContentUnlockKey key) => UpdateView();
}
