namespace Thornvale.Game.Ui.Battle;

/// <summary>The health of one unit, over its head or on the screen.</summary>
public class HPBar : Component
{
    const float FillTime = .4f;
    const string FillTween = "HPBar_";

    UnitBase? _bindedUnit;
    float shown = 1;
    int binds;

    /// <summary>It has run empty.</summary>
    public Callbacks<HPBar> OnBossDeath { get; set; } = new();

    // What the template sets: any of them.
    public Label? txtHp;
    public SceneObject? trHpFill;
    public Image? imgHpFillAmount;

    public UnitBase? Unit => _bindedUnit;

    /// <summary>What the fill shows now, which follows the health.</summary>
    public float Shown => shown;

    public virtual void Init(UnitBase unit)
    {
        Unbind();
        _bindedUnit = unit;
        Tweens.Kill(new TweenId(FillTween, Id));
        SetFill(this, 1);
        _ = SetHPUI();
    }

    public void UpdateHpBar()
    {
        if (_bindedUnit is not { } unit || unit == null) return;
        var health = unit.StatModule.Parameter;
        double hp = health.Hp, most = health.MaxHp;
        if (txtHp is not null) Write(txtHp, hp, most);

        float share = most > 0 ? (float)Math.Clamp(hp / most, 0, 1) : 0;
        var id = new TweenId(FillTween, Id);
        Tweens.Kill(id);
        Tweens.Number(this, shown, share, FillTime, SetFill).Id(id);
        if (share <= 0) OnBossDeath.Raise(this);
    }

    protected override void Destroyed() => Unbind();

    /// <summary>Listens as soon as the unit is ready.</summary>
    async GameTask SetHPUI()
    {
        int mine = ++binds;
        while (_bindedUnit is { } unit && unit != null && unit.Module<UnitUIModule>() is not { InitComplete: true })
        {
            await Wait.NextFrame();
            if (mine != binds) return;
        }
        if (_bindedUnit is { } ready && ready != null) ready.StatModule.Parameter.OnHpUpdated.Add(UpdateHpBar);
    }

    void Unbind()
    {
        binds++;
        if (_bindedUnit is { isModuleLoaded: true } before) before.StatModule.Parameter?.OnHpUpdated.Remove(UpdateHpBar);
        _bindedUnit = null;
    }

    static void Write(Label label, double hp, double most)
    {
        Span<char> letters = stackalloc char[2 * Utils.LongestAlphabetText + 1];
        int length = Utils.WriteAlphabetText(hp, letters);
        letters[length++] = '/';
        label.Write(letters[..(length + Utils.WriteAlphabetText(most, letters[length..]))]);
    }

    static void SetFill(HPBar bar, float share)
    {
        bar.shown = share;
        if (bar.trHpFill is { } fill) fill.Scale = fill.Scale with { X = share };
        if (bar.imgHpFillAmount is { } image) image.Share = share;
    }
}
