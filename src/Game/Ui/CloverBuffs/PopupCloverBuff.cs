using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.CloverBuffs;

/// <summary>The four clover buffs, and the game-speed buff that works while all four are active.</summary>
[Popup(ePopupType.CLOVER_BUFF)]
public sealed class PopupCloverBuff : PopupBase
{
    /// <summary>In the order of the cells.</summary>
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

    /// <summary>Reads the buffs each time, because the dream theme has its own profile.</summary>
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
