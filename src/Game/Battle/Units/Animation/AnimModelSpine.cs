using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Animates a skeletal figure.</summary>
public sealed class AnimModelSpine : AnimModelBase
{
    Color _tintColor = Color.Clear;
    Color _flashColor = Color.Clear;

    public Figure saUnit { get; set; } = null!;

    public override void Init(UnitAnim parentAnim, UnitBase? unit)
    {
        IsSpine = true;
        base.Init(parentAnim, unit);
        UpdateEvent();
        saUnit.Puppet.Stop();
        SetTimeScale(1);
        ChangeSortLayerCharacter();
        ChangeColor(Color.Clear);
        ChangeTint(Color.Clear);
    }

    public override void SetTimeScale(double time) => saUnit.Speed = (float)time;
    public override float GetTimeScale() => saUnit.Speed;
    public override float GetProgress() => saUnit.Progress;

    /// <summary>The name of the hero's figure for this weapon type.</summary>
    public static string HeroFigureOf(eWeaponType weaponType) =>
        ResourceManager.GetSpineData(eResourceSpineType.HERO, Math.Max(0, (int)weaponType))!.asset;

    public override void SetUnitView(eWeaponType weaponType)
    {
        saUnit.Show(HeroFigureOf(weaponType));
        saUnit.Puppet.SetCurHeroCostumeSkin(Utils.GetHeroTailString(), weaponType);
        UpdateEvent();
    }

    /// <summary>A motion that the figure lacks is an error; the engine then plays another one, because skills wait for its events.</summary>
    public override void PlayAnimation(string keyName, bool isLoop, double timeScale)
    {
        if (keyName.Length == 0) return;
        ReportIfMissing(keyName);
        saUnit.Play(keyName, isLoop, (float)timeScale);
    }

    public override void Interrupt(string keyName)
    {
        ReportIfMissing(keyName);
        saUnit.Puppet.Interrupt(keyName);
    }

    public override void Resume() => saUnit.Puppet.Resume();

    /// <summary>True if the figure has its own motion of this name.</summary>
    public bool HasSpineKey(string keyName) => saUnit.Puppet.Data.Has(keyName);

    public override void ChangeColor(Color color)
    {
        _flashColor = color;
        float flash = color.A, rest = 1 - flash;
        // Mixing in the RGB of a transparent tint would turn the flash grey.
        var below = _tintColor.A > 0 ? _tintColor : color;
        saUnit.Flash = Color.Mix(below, color, flash).WithAlpha(flash * flash + rest * _tintColor.A);
    }

    public override void ChangeTint(Color color)
    {
        _tintColor = color;
        ChangeColor(_flashColor);
    }

    public override void UpdateEvent()
    {
        if (saUnit.Started.Count > 0) return;
        saUnit.Started += OnSpineStartEvent;
        saUnit.Completed += OnSpineCompleteEvent;
        saUnit.Fired += OnSpineEvent;
    }

    public override void ChangeSortLayerCharacter() => saUnit.SortingLayer = SortingLayers.Character;
    public override void ChangeSortLayerSkillReady() => saUnit.SortingLayer = SortingLayers.SkillReady;

    /// <summary>Does nothing, because <see cref="Figure"/> sorts itself by depth.</summary>
    public override void UpdateOrder() { }

    void ReportIfMissing(string motion)
    {
        if (!HasSpineKey(motion)) Log.Error($"The figure {saUnit.Puppet.Data} has no motion '{motion}'.");
    }

    void OnSpineStartEvent() => _parentAnim.OnStartEvent();
    void OnSpineCompleteEvent() => _parentAnim.OnCompleteEvent();
    void OnSpineEvent(string name) => _parentAnim.OnEvent(name);
}
