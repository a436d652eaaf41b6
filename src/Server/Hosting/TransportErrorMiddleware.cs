using System.Buffers.Binary;
using Google.Protobuf;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Thornvale.Server.Hosting;

/// <summary>
/// Converts calls that never reached a method (too large, malformed or unknown) into ordinary refusals. The client would treat the gRPC error
/// as a lost connection and keep retrying.
/// </summary>
sealed class TransportErrorMiddleware(RequestDelegate next, TimeProvider clock, ILogger<TransportErrorMiddleware> log)
{
    const string Status = "grpc-status", Message = "grpc-message";

    public async Task InvokeAsync(HttpContext context)
    {
        await next(context);

        var response = context.Response;
        if (response.HasStarted || !response.Headers.TryGetValue(Status, out var status) || status == "0") return;

        log.LogInformation("{Path} refused: {Status} {Reason}", context.Request.Path, status, response.Headers[Message]);
        response.Headers.Remove(Status);
        response.Headers.Remove(Message);

        // Every response has the envelope as field 1, so any response type can stand in.
        bool forGuild = context.Request.Path.Value!.Contains(nameof(GuildService));
        var envelope = new CommonResponseData
        {
            StatusCode = forGuild ? (int)GuildErrorCode.CommonInvalidArgument : (int)GameErrorCodes.InvalidSituation,
            Timestamp = (int)clock.GetUtcNow().ToUnixTimeSeconds(),
        };
        byte[] answer = new UserDataSaveResponse { CommonResponseData = envelope }.ToByteArray();
        byte[] prefix = new byte[5];
        BinaryPrimitives.WriteInt32BigEndian(prefix.AsSpan(1), answer.Length);
        await response.Body.WriteAsync((byte[])[.. prefix, .. answer]);
        response.AppendTrailer(Status, "0");
    }
}
