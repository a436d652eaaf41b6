using JetBrains.Annotations;
using Thornvale.Game.Analytics;

namespace Thornvale.Game.Net;

/// <content>Server-held currencies. The client reports what it grants and takes the new balances from the reply.</content>
public sealed partial class NetworkManager
{
    public static GameTask<bool> RequestGetHardCurrency(bool isBlock = false) =>
        Do<UserCurrencyResponse>(static (grpc, done) => grpc.GetHardCurrency(done), isBlock);

    /// <param name="at">The source, for analytics only.</param>
    /// <param name="isBlock">Blocks input until the reply arrives.</param>
    public static async GameTask<bool> RequestAddGem(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await ReportEarning<UserGemEarnedResponse>((grpc, done) => grpc.AddGem(done, amount), isBlock), at, atDetail);

    /// <inheritdoc cref="RequestAddGem"/>
    [PublicAPI]
    public static async GameTask<bool> RequestUseGem(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await Do<UserGemSpentResponse>((grpc, done) => grpc.UseGem(done, amount), isBlock), at, atDetail);

    /// <inheritdoc cref="RequestAddGem"/>
    public static async GameTask<bool> RequestAddCostumeTicket(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await ReportEarning<UserCostumeTicketEarnedResponse>((grpc, done) => grpc.AddCostumeTicket(done, amount), isBlock), at, atDetail);

    /// <inheritdoc cref="RequestAddGem"/>
    [PublicAPI]
    public static async GameTask<bool> RequestUseCostumeTicket(int amount, string at, string atDetail, bool isBlock = false) =>
        Reported(await Do<UserCostumeTicketSpentResponse>((grpc, done) => grpc.UseCostumeTicket(done, amount), isBlock), at, atDetail);

    /// <summary>Sends the analytics event, also after a refusal.</summary>
    static bool Reported(bool isDone, string at, string atDetail)
    {
        LogManager.HARD_CURRENCY_RAW_REQUEST(at, atDetail);
        return isDone;
    }
}
