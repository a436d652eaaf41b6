/*
 * Initializes the community board from the platform settings when the component is created,
 * provided the board reports the Korean country code, then gives it the player's id. Other methods
 * open its banners.
 */
using JetBrains.Annotations;
using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Connects the side menu's button to the community board, which exists for Korean players only.</summary>
public sealed class NaverRounge : Component
{
    const string Korea = "KR";

    static ICommunityBoard Board => PlatformServices.CommunityBoard;
    static bool SpeaksKorean => Application.SystemLanguage == SystemLanguage.Korean;

    /// <summary>
    /// Stricter than the check in Created, which looks at the country alone: code KR with an
    /// English system gives false here.
    /// </summary>
    public static bool IsAbleCondition() => Board.CountryCode == Korea && SpeaksKorean;

    public void ExecuteHomeBanner() => Board.OpenHomeBanner();

    [PublicAPI]
    public void ExecuteSorryBanner() => Board.OpenSorryBanner();

    public void InitNaverGame()
    {
        var setting = PlatformSettings.Current.CommunityBoard;
        Board.Initialize(setting.LoungeID, setting.ClientID, setting.ClientSecret);
        Board.CanPostScreenshots = SpeaksKorean;
        Board.InGameMenuCodeReceived.Add(CloseBoard);
    }

    public void SetGameID() => Board.GameUserId = $"{GrpcManager.GetUserUid()}";

    protected override void Created()
    {
        if (Board.CountryCode != Korea) return;
        InitNaverGame();
        SetGameID();
    }

    /// <summary>
    /// The code is ignored, so whichever menu code arrives ends the board.
    /// </summary>
    static void CloseBoard(string menuCode) => Board.Terminate();
}
