/*
 * Turns the command line into one options object, or into an exit code when there is nothing to
 * start. Read walks the arguments once, fills a new instance through its private setters and
 * returns it, so callers can't change it afterwards. An argument that matches no case, which
 * includes an option whose value is missing or malformed, ends in Refuse, which prints to the
 * error stream and sets exit code 1. Help also returns null, but leaves the code at 0.
 */
using System.Globalization;

namespace Thornvale.Desktop;

/// <summary>The parsed command line.</summary>
public sealed record StartOptions
{
    const string Usage = """
        usage: play [--data FOLDER] [--server URL | --serve PORT] [--seconds N] [--watch]
          --data FOLDER   keeps saves and preferences there instead of in the user's own folder
          --server URL    plays on that server instead of starting its own; each server has its own login and preferences;
                          http is for this computer only, others need https
          --serve PORT    is only the server, for this machine, without a window; its chat listens on PORT + 1
          --seconds N     quits by itself after N seconds, with code 2 if an error was logged; needs no display
          --watch         shows changed drawings and screens at once; F1 names what lies under the mouse
        With THORNVALE_INSPECTOR=id:password the server offers a login for inspectors.
        """;

    /// <summary>
    /// Replaced only by --data. DataFolder adds a subfolder for an external server, for example
    /// servers/localhost_8080, but uses this folder itself when ServedPort is set, even if Server
    /// is too.
    /// </summary>
    string rootFolder = UserFolders.Data;

    /// <summary>Each external server gets a subfolder: a login that one server doesn't know is deleted, so it must not be shared.</summary>
    public string DataFolder => Server is null || ServedPort is not null
        ? rootFolder
        : Path.Combine(rootFolder, "servers", $"{Uri.EscapeDataString(Server.IdnHost)}_{Server.Port}");

    public Uri? Server { get; private set; }

    public int? ServedPort { get; private set; }

    /// <summary>0 to play until the window is closed.</summary>
    public float Seconds { get; private set; }

    public bool WatchesContent { get; private set; }

    /// <param name="exitCode">The program's, if there is nothing to start.</param>
    /// <returns>Null if the arguments are invalid or ask for help. The answer has been printed.</returns>
    public static StartOptions? Read(string[] args, out int exitCode)
    {
        var options = new StartOptions();
        exitCode = 0;
        for (int i = 0; i < args.Length; i++)
        {
            // Null after the last argument, which makes the guards of the options that need a
            // value fail. Such an option then reaches the default case.
            string? value = i + 1 < args.Length ? args[i + 1] : null;
            switch (args[i])
            {
                case "--data" when value is not null:
                    options.rootFolder = Path.GetFullPath(value);
                    // Steps over the value, or the loop would read it as an option of its own.
                    i++;
                    break;
                case "--server" when Uri.TryCreate(value, UriKind.Absolute, out var server) && server.Scheme is "http" or "https":
                    // Plain http passes only for a loopback address; https passes for any host.
                    if (server is { Scheme: "http", IsLoopback: false })
                        return Refuse($"{value} would send your login unencrypted: a server on another computer needs an https address.", out exitCode);
                    options.Server = server;
                    i++;
                    break;
                // The largest port, 65535, is refused because the chat needs the port after it.
                case "--serve" when ushort.TryParse(value, out ushort port) && port < ushort.MaxValue:
                    options.ServedPort = port;
                    i++;
                    break;
                // The invariant culture reads 2.5 the same on a computer whose decimal sign is a
                // comma.
                case "--seconds" when float.TryParse(value, CultureInfo.InvariantCulture, out float seconds):
                    options.Seconds = seconds;
                    i++;
                    break;
                case "--watch":
                    options.WatchesContent = true;
                    break;
                case "--help":
                    ParentConsole.Attach();
                    Console.WriteLine(Usage);
                    return null;
                default:
                    return Refuse(Usage, out exitCode);
            }
        }
        return options;
    }

    static StartOptions? Refuse(string reason, out int exitCode)
    {
        ParentConsole.Attach();
        Console.Error.WriteLine(reason);
        exitCode = 1;
        return null;
    }
}
