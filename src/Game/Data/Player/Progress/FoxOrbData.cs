using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>A fox orb: unlocked once, then raised with stones.</summary>
public sealed partial class FoxOrbData
{
    SpecFoxOrb? spec;

    [JsonIgnore] public SpecFoxOrb? Spec => spec ??= SpecCall.GetFoxOrb(Id);

    /// <summary>It was unlocked or raised.</summary>
    [JsonIgnore] public Callbacks OnPropertyChanged { get; } = new();

    public double GetEffectValue() => Spec is { } row ? row.base_value + row.up_value * (Level - 1) : 0;
}
