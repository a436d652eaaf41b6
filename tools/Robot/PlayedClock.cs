namespace Thornvale.Robot;

/// <summary>Time that passes only as it is played, for game and server alike.</summary>
public sealed class PlayedClock(DateTimeOffset start) : TimeProvider
{
    long passed;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref passed);

    public override DateTimeOffset GetUtcNow() => start.AddTicks(GetTimestamp());

    public void Pass(TimeSpan time) => Interlocked.Add(ref passed, time.Ticks);
}
