namespace Thornvale.Game.Services;

/// <summary>Asks for consent to tracking, on the one platform that demands it.</summary>
public sealed class AppleIDFAManager : GameObjectSingleton<AppleIDFAManager>
{
    public static void Init() => PlatformServices.TrackingConsent.Answered.Add(OnAuthorizationRequestDone);

    public static void RequestTrackingAuthorization()
    {
        if (Application.Platform != RuntimePlatform.IPhonePlayer) return;
        Init();
        PlatformServices.TrackingConsent.Request();
    }

    /// <summary>The advert service reads the answer from the system, so the game does not act on it.</summary>
    public static void OnAuthorizationRequestDone(TrackingAuthorization status) => Log.Info($"Tracking consent: {status}.");
}
