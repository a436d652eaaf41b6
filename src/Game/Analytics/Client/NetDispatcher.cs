namespace Thornvale.Game.Analytics;

/// <summary>Posts JSON to the analytics endpoint. Whatever cannot be delivered is dropped.</summary>
public static class NetDispatcher
{
    const double RetryDelay = 1;

    /// <summary>The longest time for which a flush keeps a minimised or closing game awake, in seconds.</summary>
    const double FlushPatience = 2;

    /// <summary>Keeps requests to an endpoint that never answers from piling up.</summary>
    static readonly TimeSpan Timeout = TimeSpan.FromSeconds(15);

    static double flushDeadline;

    static NetDispatcher() => StaticState.ResetBy(static () => (PendingPosts, flushDeadline) = (0, 0));

    public static int PendingPosts { get; private set; }

    public static void Initialize() => Loop.Current.App.StayAwakeWhile(static () => PendingPosts > 0 && Time.RealTotal < flushDeadline);

    /// <summary>The record is converted inside this call, so it may go back to its pool afterwards.</summary>
    public static void Post(ReqBase paramsJson, IReadOnlyDictionary<string, string>? customParams = null, Action<string>? success = null, int maxTryCount = 1) =>
        _ = RequestPost(AnalyticsSettings.Current.EventsUrl, MerrowEventJson.ConvertJson(paramsJson, customParams), success, maxTryCount);

    /// <param name="success">Receives the body of the reply.</param>
    public static async GameTask RequestPost(string url, string paramsJson, Action<string>? success, int maxTryCount)
    {
        if (!Application.CanReach(url)) return;
        for (int tries = 0; tries < maxTryCount; tries++)
        {
            if (await Send(url, paramsJson) is { Success: true } response)
            {
                success?.Invoke(response.Text);
                return;
            }
            await Wait.RealSeconds(RetryDelay);
        }
    }

    public static async GameTask RequestPostImmediately(string url, string paramsJson)
    {
        if (!Application.CanReach(url)) return;
        flushDeadline = Time.RealTotal + FlushPatience;
        await Send(url, paramsJson);
    }

    static async GameTask<ResponsePost> Send(string url, string json)
    {
        PendingPosts++;
        try
        {
            return await WebRequest.Post(url, json, timeout: Timeout);
        }
        finally
        {
            PendingPosts--;
        }
    }
}
