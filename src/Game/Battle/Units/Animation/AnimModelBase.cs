namespace Thornvale.Game.Battle.Units;

/// <summary>The base of the adapters that animate a unit's figure, by named motions or by a controller's triggers.</summary>
public abstract class AnimModelBase : Component
{
    /// <summary>True if tints are blended over the figure rather than multiplied with it.</summary>
    public bool IsSpine { get; protected set; }

    protected UnitAnim _parentAnim { get; private set; } = null!;
    protected UnitBase? _unit { get; private set; }

    public virtual void Init(UnitAnim parentAnim, UnitBase? unit)
    {
        _parentAnim = parentAnim;
        _unit = unit;
    }

    public abstract void SetTimeScale(double time);
    public abstract float GetTimeScale();

    /// <summary>From 0 to 1 within the motion's current loop.</summary>
    public abstract float GetProgress();

    public abstract void SetUnitView(eWeaponType weaponType);

    public abstract void PlayAnimation(string keyName, bool isLoop, double timeScale);

    /// <summary>Loops a motion in place of the current one.</summary>
    public abstract void Interrupt(string keyName);

    /// <summary>
    /// Ends an interruption that is still playing: the motion before it continues at the point that it would have reached by now.
    /// </summary>
    public abstract void Resume();

    /// <param name="color">Its alpha is the strength.</param>
    public abstract void ChangeColor(Color color);

    public abstract void ChangeTint(Color color);

    /// <summary>Subscribes to the figure's events; repeated calls do nothing.</summary>
    public abstract void UpdateEvent();

    public abstract void ChangeSortLayerCharacter();

    /// <summary>Draws the unit above the black-out.</summary>
    public abstract void ChangeSortLayerSkillReady();

    public abstract void UpdateOrder();
}
