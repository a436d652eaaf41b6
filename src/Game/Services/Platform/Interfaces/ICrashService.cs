namespace Thornvale.Game.Services;

/// <summary>The phones' analytics and crash-reporting service.</summary>
public interface ICrashService
{
    /// <param name="done">Called on the main loop, with true if the service is available.</param>
    void CheckDependencies(Action<bool> done);

    /// <summary>Switches on the collection of events and of crashes.</summary>
    void EnableCollection();

    void SetCustomKey(string name, string value);
    void SetUserId(string userId);
    void Log(string line);
    void LogException(Exception error);
    void LogEvent(string name, IReadOnlyList<(string Name, string Value)> parameters);
}
