namespace Thornvale.Game.Net;

/// <content>What the server alone may give.</content>
public sealed partial class NetworkManager
{
    /// <param name="isBlock">The player can touch nothing until the answer is there.</param>
    public static GameTask<bool> RequestAddGem(int amount, string at, string atDetail, bool isBlock) => new(false);

    /// <inheritdoc cref="RequestAddGem"/>
    public static GameTask<bool> RequestAddCostumeTicket(int amount, string at, string atDetail, bool isBlock) => new(false);

    /// <param name="id">Of the mission's row.</param>
    public static GameTask<bool> RequestGuideMissionReward(int id) => new(false);
}
