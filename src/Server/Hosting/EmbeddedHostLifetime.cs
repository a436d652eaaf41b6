using Microsoft.Extensions.Hosting;

namespace Thornvale.Server.Hosting;

/// <summary>Leaves shutdown to the hosting program. The default lifetime would intercept Ctrl+C.</summary>
sealed class EmbeddedHostLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
