using Thornvale.Game.Analytics;

namespace Thornvale.Game.Net;

/// <content>The currencies that the server holds. What the game gives of them is reported, and comes back as a balance.</content>
public sealed partial class NetworkManager
{
    public static GameTask<bool> RequestGetHardCurrency(bool isBlock = false) =>
        Do<UserCurrencyResponse>(static (grpc, done) => grpc.GetHardCurrency(done), isBlock);

    /// <param name="at">Where they come from, for the analysts.</param>
    /// <param name="isBlock">The player can touch nothing until the answer is there.</param>
    public static async GameTask<bool> RequestAddGem(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await ReportEarning<UserGemEarnedResponse>((grpc, done) => grpc.AddGem(done, amount), isBlock), at, atDetail);

    /// <inheritdoc cref="RequestAddGem"/>
    public static async GameTask<bool> RequestUseGem(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await Do<UserGemSpentResponse>((grpc, done) => grpc.UseGem(done, amount), isBlock), at, atDetail);

    /// <inheritdoc cref="RequestAddGem"/>
    public static async GameTask<bool> RequestAddCostumeTicket(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await ReportEarning<UserCostumeTicketEarnedResponse>((grpc, done) => grpc.AddCostumeTicket(done, amount), isBlock), at, atDetail);

    /// <inheritdoc cref="RequestAddGem"/>
    public static async GameTask<bool> RequestUseCostumeTicket(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await Do<UserCostumeTicketSpentResponse>((grpc, done) => grpc.UseCostumeTicket(done, amount), isBlock), at, atDetail);

    /// <summary>The analysts count refusals too.</summary>
    static bool Reported(bool isDone, string at, string atDetail)
    {
        LogManager.HARD_CURRENCY_RAW_REQUEST(at, atDetail);
        return isDone;
    }
}
