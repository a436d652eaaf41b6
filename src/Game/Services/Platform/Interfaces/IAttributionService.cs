namespace Thornvale.Game.Services;

/// <summary>Reports install attribution events.</summary>
public interface IAttributionService
{
    void AddSessionParameter(string name, string value);

    /// <summary>Starts in the production environment, logging errors only.</summary>
    void Start(AttributionSetting setting);

    void TrackEvent(string token);
    void TrackRevenue(string token, double amount, string currencyCode, string transactionId);
}

/// <summary>The social network's SDK, which only counts activations of the game.</summary>
public interface ISocialService
{
    bool IsInitialized { get; }

    void Initialize(Action done);
    void ActivateApp();
}
