using System.Buffers.Binary;
using Google.Protobuf;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;

namespace Thornvale.Server.Hosting;

/// <summary>
/// Turns calls that never reached a method, because they were too large, broken or unknown, into ordinary refusals. To the
/// client a transport error is a broken line, on which it waits.
/// </summary>
sealed class LastWord(RequestDelegate next, TimeProvider clock, ILogger<LastWord> log)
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

        // All responses begin alike, so one stands for each of them.
        bool forGuild = context.Request.Path.StartsWithSegments($"/{GuildService.Descriptor.FullName}");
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
