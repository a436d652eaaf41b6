using System.Runtime.InteropServices;

namespace Thornvale.Desktop;

/// <summary>Turns Ctrl+C and the system's request to end into a wish, so that the game can save first. The second one ends it at once.</summary>
sealed class EndSignal : IDisposable
{
    readonly CancellationTokenSource wish = new();
    readonly PosixSignalRegistration[] signals;

    public EndSignal() => signals = Array.ConvertAll([PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP],
        signal => PosixSignalRegistration.Create(signal, Hear));

    public CancellationToken Token => wish.Token;

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
    }

    void Hear(PosixSignalContext signal)
    {
        signal.Cancel = !wish.IsCancellationRequested;
        wish.Cancel();
    }
}
