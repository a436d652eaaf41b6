using JetBrains.Annotations;

namespace Thornvale.Game.Common;

[PublicAPI]
public static class BuildInfo
{
    /// <summary>The package's version code on Android. Other platforms have none and use the code that is sent to the server.</summary>
    public static string GetVersionCode() =>
        Application.Platform == RuntimePlatform.Android ? FeatureAndroid.GetVersionCode() : $"{Utils.GetGameVersion()}";
}

/// <summary>The running Android activity and its package manager.</summary>
public interface IAndroidActivity
{
    string PackageName { get; }

    /// <summary>The version code in the package manager's information on a package.</summary>
    int GetPackageVersionCode(string packageName, int flags);
}

/// <summary>The Android side of <see cref="BuildInfo"/>.</summary>
public static class FeatureAndroid
{
    static FeatureAndroid() => StaticState.ResetBy(static () => CurrentActivity = null);

    /// <summary>Set by an Android host; null on the desktop.</summary>
    public static IAndroidActivity? CurrentActivity { get; set; }

    public static string GetVersionCode()
    {
        var activity = CurrentActivity ?? throw new InvalidOperationException($"{nameof(CurrentActivity)} has not been set.");
        return $"{activity.GetPackageVersionCode(activity.PackageName, flags: 0)}";
    }
}
