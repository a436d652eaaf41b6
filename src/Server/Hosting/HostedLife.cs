using Microsoft.Extensions.Hosting;

namespace Thornvale.Server.Hosting;

/// <summary>Whoever started the server ends it. The framework's own life would take Ctrl+C from the game.</summary>
sealed class HostedLife : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
