namespace Thornvale.Game.Services;

public interface ICommunityBoard
{
    /// <summary>The country of the device; empty where the board does not exist.</summary>
    string CountryCode { get; }

    /// <summary>The player has followed a link from the board into the game.</summary>
    Callbacks<string> InGameMenuCodeReceived { get; }

    bool CanPostScreenshots { get; set; }
    string GameUserId { get; set; }

    void Initialize(string boardId, string clientId, string clientSecret);
    void OpenHomeBanner();
    void OpenSorryBanner();
    void Terminate();
}
