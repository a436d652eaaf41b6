using System.Runtime.InteropServices;

namespace Thornvale.Desktop;

/// <summary>Turns Ctrl+C and termination signals into a cancellation, so that the game can save first. A second signal ends the process.</summary>
sealed class ShutdownSignal : IDisposable
{
    readonly CancellationTokenSource requested = new();
    readonly PosixSignalRegistration[] signals;

    public ShutdownSignal() => signals = Array.ConvertAll([PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP],
        signal => PosixSignalRegistration.Create(signal, OnSignal));

    public CancellationToken Token => requested.Token;

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
    }

    void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = !requested.IsCancellationRequested;
        requested.Cancel();
    }
}
