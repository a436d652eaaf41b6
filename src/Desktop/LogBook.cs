namespace Thornvale.Desktop;

/// <summary>Writes the log to the console and to a file beside the saves, which holds the last run and the one before.</summary>
sealed class LogBook : IDisposable
{
    readonly Lock gate = new();
    readonly StreamWriter file;

    public LogBook(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (File.Exists(path)) File.Move(path, path + ".old", overwrite: true);
        file = new StreamWriter(path) { AutoFlush = true };
        Log.Written += Write;
    }

    public int Errors { get; private set; }

    public void Dispose()
    {
        Log.Written -= Write;
        file.Dispose();
    }

    void Write(LogLine line)
    {
        lock (gate)
        {
            if (line.Level == LogLevel.Error) Errors++;
            file.WriteLine($"{Clock.Now:HH:mm:ss.ff} {line}");
            if (line.Level != LogLevel.Info) Console.Error.WriteLine(line);
        }
    }
}
