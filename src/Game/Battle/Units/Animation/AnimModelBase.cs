namespace Thornvale.Game.Battle.Units;

/// <summary>How a unit's figure is animated: by motions of its own, or by the triggers of a controller.</summary>
public abstract class AnimModelBase : Component
{
    /// <summary>Tints lie over the picture instead of colouring it.</summary>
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

    /// <summary>From 0 to 1 within the current turn of the motion.</summary>
    public abstract float GetProgress();

    public abstract void SetUnitView(eWeaponType weaponType);

    /// <summary>Names that the figure lacks are ignored.</summary>
    public abstract void PlayAnimation(string keyName, bool isLoop, double timeScale);

    /// <param name="color">Its alpha is the strength.</param>
    public abstract void ChangeColor(Color color);

    public abstract void ChangeTint(Color color);

    /// <summary>Listens to the figure, once.</summary>
    public abstract void UpdateEvent();

    public abstract void ChangeSortLayerCharacter();

    /// <summary>Before the dimmed battle.</summary>
    public abstract void ChangeSortLayerSkillReady();

    public abstract void UpdateOrder();
}
