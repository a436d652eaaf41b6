using Thornvale.Engine.Sounds.Synth;

namespace Thornvale.Engine.Sounds;

/// <summary>One sound of the content folder, ready to be played.</summary>
public sealed record SoundItem
{
    internal SoundItem() { }

    public required string Id { get; init; }

    /// <summary>The group whose volume it follows.</summary>
    public string Category { get; internal init; } = "SFX";

    public float Volume { get; internal init; } = 1;

    /// <summary>Each time it sounds up to so many semitones higher or lower.</summary>
    public float Vary { get; internal init; }

    /// <summary>Each time it sounds it is shifted by one of these, in semitones: it changes and yet stays in the key.</summary>
    public IReadOnlyList<float> Among { get; internal init; } = [];

    /// <summary>The share of its starts that are heard.</summary>
    public float Chance { get; internal init; } = 1;

    /// <summary>Semitones above the pitch in which it is written.</summary>
    public float Pitch { get; internal init; }

    /// <summary>Seconds in which a second start of the same sound is swallowed.</summary>
    public float Gap { get; internal init; } = .04f;

    /// <summary>How many of it are heard at a time; a further one ends the oldest.</summary>
    public int Most { get; internal init; } = 4;

    internal float Speed => Synth.Pitch.Shift(Pitch);

    public bool Loops => Recipe.Loop > 0;

    internal Recipe Recipe { get; init; } = null!;

    /// <summary>Others of the same id, one of which may be heard in its place.</summary>
    internal IReadOnlyList<SoundItem> Takes { get; init; } = [];

    public override string ToString() => Id;
}
