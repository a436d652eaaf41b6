using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Timing;

/// <summary>The runs of a sequence that can be started anew, such as a shake or a flight. Only the newest goes on.</summary>
/// <example><code>
/// readonly Restartable falls = new();
///
/// async GameTask Fall()
/// {
///     var run = falls.Begin(this);
///     if (!await run.Seconds(1)) return;
///     Land();
/// }
/// </code></example>
public sealed class Restartable
{
    internal int Ended { get; private set; }

    /// <summary>Ends the run before. Code without a component leaves the owner out.</summary>
    /// <param name="owner">The run also ends when this component is disabled or destroyed.</param>
    public Lifetime Begin(Component? owner = null)
    {
        End();
        return Join(owner);
    }

    /// <summary>For a side sequence that ends together with the newest run.</summary>
    /// <inheritdoc cref="Begin"/>
    public Lifetime Join(Component? owner = null) => new(this, owner?.Lifetime ?? new Lifetime(this));

    public void End() => Ended++;
}
