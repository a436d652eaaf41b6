/*
 * Init shows or hides the bar according to the battle, and a visible bar is hidden again through
 * the unit's OnDeath event until Clear unsubscribes.
 */
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Shows a unit's health bar and stun effect.</summary>
public class UnitUIModule : UnitModuleBase
{
    public HPBar? hpBar { get; set; }
    public SceneObject? AnchorStun { get; set; }

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        hpBar?.Init(unit);
        if (InGameManager.Battle is { ShowsHealth: false }) HPBarOff();
        else
        {
            unit.OnDeath += HPBarOff;
            HPBarOn();
        }
        InitComplete = true;
    }

    public override void Clear()
    {
        // Removing a handler that was not added does nothing, so this also works where Init hid
        // the bar.
        unit.OnDeath -= HPBarOff;
        base.Clear();
    }

    public void HPBarOff() => hpBar?.Object.SetActive(false);
    public void HPBarOn() => hpBar?.Object.SetActive(true);

    public virtual void RegisterBuff(Buff buff) { }
    public virtual void UnRegisterBuff(Buff buff) { }
}
