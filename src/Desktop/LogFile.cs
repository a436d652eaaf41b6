using System.Text;

namespace Thornvale.Desktop;

/// <summary>Writes the log to a file, and warnings and errors to the console too. Never throws: what can't be written is dropped.</summary>
public sealed class LogFile : IDisposable
{
    readonly Lock gate = new();
    Stream? file;

    public LogFile() => Log.Written += Write;

    public int Errors { get; private set; }

    /// <summary>Starts writing to <paramref name="path"/>. The previous run's log is kept with the suffix ".old".</summary>
    public void Open(string path) => TryWrite(() =>
    {
        if (File.Exists(path)) File.Move(path, path + ".old", overwrite: true);
        // Unbuffered, so that a crash loses nothing and a failed line isn't tried again on closing.
        Attach(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0));
    });

    /// <summary>Starts writing to an unbuffered stream, which the log then owns.</summary>
    public void Attach(Stream stream) => file = stream;

    public void Dispose()
    {
        Log.Written -= Write;
        lock (gate)
        {
            file?.Dispose();
            file = null;
        }
    }

    void Write(LogLine line)
    {
        lock (gate)
        {
            if (line.Level == LogLevel.Error) Errors++;
            bool isInFile = TryWrite(() => file?.Write(Encoding.UTF8.GetBytes($"{Clock.Now:HH:mm:ss.ff} {line}{Environment.NewLine}")));
            if (line.Level != LogLevel.Info || !isInFile) TryWrite(() => Console.Error.WriteLine(line));
        }
    }

    static bool TryWrite(Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
