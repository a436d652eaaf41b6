using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Analytics;

/// <summary>Collects custom events and posts them as one array when the batch is full or its delay has passed.</summary>
public static class BufferDispatcher
{
    public const float DefaultDelay = 1;
    public const int DefaultBufferCount = 10, DefaultMaxTryCount = 2;

    const float MaxDelay = 3600;

    static readonly JArray buffer = [];
    static bool isLooping;

    static BufferDispatcher() => StaticState.ResetBy(Reset);

    public static float Delay { get; private set; } = DefaultDelay;
    public static int BufferCount { get; private set; } = DefaultBufferCount;
    public static int MaxTryCount { get; private set; } = DefaultMaxTryCount;

    public static void Add(ReqBase paramsJson, IReadOnlyDictionary<string, string> customParams)
    {
        buffer.Add(MerrowEventJson.ConvertJObject(paramsJson, customParams));
        StartLoop();
        // Frames are about to stop, so an event that follows the flush of the pause would never leave.
        if (Loop.Current.App.IsPaused) FlushBuffer();
        else PostIfFull();
    }

    public static void Post()
    {
        if (buffer.Count > 0) _ = NetDispatcher.RequestPost(AnalyticsSettings.Current.EventsUrl, TakeBatch(), null, MaxTryCount);
    }

    public static void FlushBuffer()
    {
        if (buffer.Count > 0) _ = NetDispatcher.RequestPostImmediately(AnalyticsSettings.Current.EventsUrl, TakeBatch());
    }

    /// <summary>An unreadable reply leaves all three settings as they are.</summary>
    public static void SetSetting(string json) => SpecDispatcher.Read(json, static reply =>
        SetSetting((float?)reply["delay"] ?? DefaultDelay, (int?)reply["buffer"] ?? DefaultBufferCount, (int?)reply["try"] ?? DefaultMaxTryCount));

    /// <summary>A delay or a batch size that would stall the batches is replaced by its default.</summary>
    public static void SetSetting(float delaySecond, int bufferCount, int maxTryCount)
    {
        Delay = delaySecond is >= 0 and <= MaxDelay ? delaySecond : DefaultDelay;
        BufferCount = bufferCount >= 1 ? bufferCount : DefaultBufferCount;
        MaxTryCount = maxTryCount;
        StartLoop();
        PostIfFull();
    }

    static void StartLoop()
    {
        if (isLooping) return;
        isLooping = true;
        _ = PostPeriodically();
    }

    static async GameTask PostPeriodically()
    {
        while (true)
        {
            await Wait.RealSeconds(Delay);
            Guard.Run(Post);
        }
    }

    static void PostIfFull()
    {
        if (buffer.Count >= BufferCount) Post();
    }

    static string TakeBatch()
    {
        string batch = buffer.ToString(Formatting.None);
        buffer.Clear();
        return batch;
    }

    static void Reset()
    {
        buffer.Clear();
        (isLooping, Delay, BufferCount, MaxTryCount) = (false, DefaultDelay, DefaultBufferCount, DefaultMaxTryCount);
    }
}
