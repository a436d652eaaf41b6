using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The health of one unit, over its head or on the screen.</summary>
public class HPBar : Component
{
    const float FillTime = .4f;
    const string FillTween = "HPBar_";

    UnitBase? _bindedUnit;
    float shown = 1;
    Action? update;

    /// <summary>Raised by every update that finds the health at zero.</summary>
    public Callbacks<HPBar> OnBossDeath { get; set; } = new();

    // Set by the template; each is optional.
    public Label? txtHp;
    public SceneObject? trHpFill;
    public Image? imgHpFillAmount;

    public UnitBase? Unit => _bindedUnit;

    /// <summary>The fill's current value, which is animated towards the health.</summary>
    public float Shown => shown;

    public virtual void Init(UnitBase unit)
    {
        Unbind();
        _bindedUnit = unit;
        Tweens.Kill(new TweenId(FillTween, Id));
        SetFill(this, 1);
        unit.StatModule.Parameter.OnHpUpdated.Add(update ??= UpdateHpBar);
    }

    public void UpdateHpBar()
    {
        if (_bindedUnit is not { } unit || unit == null) return;
        var health = unit.StatModule.Parameter;
        double hp = health.Hp, most = health.MaxHp;
        txtHp?.WriteAlphabet(hp, most);

        float share = most > 0 ? (float)Math.Clamp(hp / most, 0, 1) : 0;
        Tweens.Number(this, shown, share, FillTime, SetFill).Replaces(new TweenId(FillTween, Id));
        if (share <= 0) OnBossDeath.Raise(this);
    }

    protected override void Destroyed() => Unbind();

    void Unbind()
    {
        if (_bindedUnit is { } before) before.StatModule.Parameter.OnHpUpdated.Remove(update!);
        _bindedUnit = null;
    }

    static void SetFill(HPBar bar, float share)
    {
        bar.shown = share;
        if (bar.trHpFill is { } fill) fill.Scale = fill.Scale with { X = share };
        if (bar.imgHpFillAmount is { } image) image.Share = share;
    }
}
