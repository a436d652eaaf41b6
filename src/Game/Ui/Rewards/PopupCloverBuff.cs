using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Rewards;

/// <summary>The clover's four leaves, and the game's speed while all of them shine.</summary>
[Popup(ePopupType.CLOVER_BUFF)]
public sealed class PopupCloverBuff : PopupBase
{
    /// <summary>As the cells stand.</summary>
    static readonly eCloverBuffType[] Order =
    [
        eCloverBuffType.ATK_POWER_RATE_UP, eCloverBuffType.MAX_HP_RATE_UP, eCloverBuffType.GOLD_GAIN_RATE_UP,
        eCloverBuffType.BOSS_DAMAGE_UP, eCloverBuffType.TIME_SCALE,
    ];

    List<CellCloverBuff> listCell = null!;

    static PlayerProfile Profile => PDManager.Data.Profile;

    protected override void Enabled()
    {
        UpdateView();
        Subscribe(TimeManager.OnTick, UpdateRemainTime);
    }

    /// <summary>Asks for the buffs each time: the dream has a profile of its own.</summary>
    public void UpdateView()
    {
        foreach (var (cell, type) in listCell.Zip(Order)) cell.InitCell(Profile.GetCloverBuff(type));
    }

    public void UpdateRemainTime()
    {
        foreach (var cell in listCell) cell.RefreshRemainTime();
    }

    public void OnClickTimeScaleBuff()
    {
        var speed = Profile.GetCloverBuff(eCloverBuffType.TIME_SCALE);
        speed.IsActiveBuff = !speed.IsActiveBuff;
        CloverBuffSystem.UpdateEffectSystem();
        CloverBuffSystem.UpdateUI();
        if (!Profile.IsCloverBuffAllActive()) PopupManager.ShowToast("PopupCloverBuff_SpeedNeedsAll".Localize());
    }
}
