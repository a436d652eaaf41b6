namespace Thornvale.Game.Tests;

/// <summary>Stands still until a test moves it: <c>Loop.Clock = new TestClock("2024-06-12 12:00:00")</c>, in UTC.</summary>
public sealed class TestClock(DateTimeOffset now) : TimeProvider
{
    public TestClock(string now) : this(Parse(now))
    {
    }

    public DateTimeOffset Now { get; set; } = now;

    public override DateTimeOffset GetUtcNow() => Now;

    public void Set(string time) => Now = Parse(time);

    public void Pass(double seconds) => Now += TimeSpan.FromSeconds(seconds);

    static DateTimeOffset Parse(string time) => DateTimeOffset.Parse(time + "Z");
}
