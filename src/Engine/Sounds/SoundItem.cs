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

    /// <summary>The random pitch range in semitones, up or down.</summary>
    public float Vary { get; internal init; }

    /// <summary>A pitch shift in semitones is picked from these for each play, so that it varies but stays in key.</summary>
    public IReadOnlyList<float> Among { get; internal init; } = [];

    /// <summary>If not empty, a pitch that the game asks for is moved to the nearest of these semitones, so that it stays in key.</summary>
    internal float[] Scale { get; init; } = [];

    /// <summary>The probability that a play request is heard.</summary>
    public float Chance { get; internal init; } = 1;

    /// <summary>The pitch shift in semitones.</summary>
    public float Pitch { get; internal init; }

    /// <summary>The time in seconds within which a second play is merged into the first.</summary>
    public float Gap { get; internal init; } = .04f;

    /// <summary>The maximum number of simultaneous voices. A further one stops the oldest.</summary>
    public int Most { get; internal init; } = 4;

    internal float Speed => Synth.Pitch.Shift(Pitch);

    public bool IsMusic => Category.StartsWith("BGM", StringComparison.Ordinal);

    public bool Loops => Recipe.Loop > 0;

    internal Recipe Recipe { get; init; } = null!;

    /// <summary>Variants with the same id, of which one is picked at random, never the same twice in a row.</summary>
    internal IReadOnlyList<SoundItem> Takes { get; init; } = [];

    public override string ToString() => Id;
}
