using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The frame of the bars that draw damage against a boss's health bar, with the break gauge where the battle has one.</summary>
public abstract class DamageRaceInfoBar(eBattleMode mode) : DungeonInfoBar(mode)
{
    const float ShakeSeconds = .4f, ShakeReach = 9;

    protected Image sliderHp = null!;
    protected Label textHp = null!;
    protected List<SceneObject> goBossThumbnail = null!;
    protected Rect trHpBar = null!;
    Image? slierBreak = null;
    SceneObject? goBreakUI = null;

    protected static IDamageRace Race => (IDamageRace)Battle;

    protected override bool ShowsExit => true;

    public override void Init()
    {
        base.Init();
        Subscribe(Race.OnPhaseChanged, OnPhaseChanged);
    }

    public virtual void OnPhaseChanged()
    {
        Shake.Start(trHpBar, new Vector3(ShakeReach, ShakeReach, 0), 30, ShakeSeconds, static (bar, offset) => bar.AnchoredPosition = new Vector2(offset.X, offset.Y))
            .Replaces(Motion(OtherTween)).RealTime();
    }

    /// <param name="fills">True if hits fill the gauge and the break drains it; false for the reverse.</param>
    /// <param name="pauseTime">The option that stretches the gauge during a break, in thousandths.</param>
    protected void ShowBreak(bool fills, eOption pauseTime)
    {
        var battle = (BreakBattleController)Battle;
        goBreakUI!.SetActive(battle.Boss is { isBreaking: true });
        if (battle.Boss is not { } boss) slierBreak!.Share = 0;
        else if (boss.isBreaking)
        {
            float left = boss.breakingTime / boss.BreakSeconds;
            slierBreak!.Share = Math.Clamp((fills ? left : 1 - left) * SpecCall.Option(pauseTime) * .001f, 0, 1);
        }
        else
        {
            float left = battle.BreakPoint / (float)battle.FullBreakPoint;
            slierBreak!.Share = fills ? 1 - left : left;
        }
    }
}

/// <summary>An endless health bar: each row of a damage table is a layer, in the next of five colours.</summary>
public abstract class LayeredDamageInfoBar(eBattleMode mode) : DamageRaceInfoBar(mode)
{
    const float HpSpeed = 8;
    const int LayerColors = 5;

    Image sliderProgress = null!, imgHpBg = null!, imgHpBlink = null!;
    Label txtTotalDamage = null!, txtHpPhase = null!;

    (double Low, double High) layer;
    string damagePrefix = "";

    /// <summary>The text before the total damage.</summary>
    protected virtual string DamagePrefix => "";

    /// <summary>The rows that the damage has reached, and the next one; its damage is -1 past the table's end.</summary>
    protected abstract IReadOnlyList<SpecDamageTier> ReachedAndNext(double damage);

    public override void Init()
    {
        damagePrefix = DamagePrefix;
        UpdateHpBG();
        base.Init();
        goBossThumbnail.ShowOnly(Level - 1);
    }

    public (double Low, double High) GetTotalMinMax(double damage)
    {
        var rows = ReachedAndNext(damage);
        return (rows.Count < 2 ? 0 : rows[^2].TotalDamage, rows[^1].TotalDamage);
    }

    public override void UpdateProgressSlider()
    {
        double damage = Race.TotalDamage;
        sliderProgress.Share = 1 - Data.GetTimer()!.Progress;

        Span<char> text = stackalloc char[damagePrefix.Length + Utils.LongestAlphabetText];
        damagePrefix.CopyTo(text);
        txtTotalDamage.Write(text[..(damagePrefix.Length + Utils.WriteAlphabetText(damage, text[damagePrefix.Length..]))]);

        if (layer.High < 0)
        {
            sliderHp.Share = 1;
            textHp.Text = "INFINITE";
            return;
        }

        double left = layer.High - damage, size = layer.High - layer.Low;
        Approach(sliderHp, left / size, HpSpeed);
        textHp.WriteAlphabet(left, size);
    }

    public override void OnPhaseChanged()
    {
        UpdateHpBG();
        BlinkHpBar();
    }

    public void UpdateHpBG()
    {
        int phase = Race.CurPhase;
        layer = GetTotalMinMax(Race.TotalDamage);
        sliderHp.Picture = ResourceManager.GetSprite($"UI_DamageLayer_{(phase - 1) % LayerColors + 1}");
        imgHpBg.Picture = ResourceManager.GetSprite($"UI_DamageLayer_{phase % LayerColors + 1}");
        sliderHp.Share = 1;
        txtHpPhase.Text = $"X{phase}";
    }

    public void BlinkHpBar()
    {
        imgHpBlink.Get<Animator>()!.Play("Blink");
        base.OnPhaseChanged();
    }
}
