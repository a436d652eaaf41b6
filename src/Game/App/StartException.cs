namespace Thornvale.Game.App;

/// <summary>Each has the built-in text "BuiltIn_Start_" plus its name.</summary>
public enum StartFailure
{
    AlreadyRunning,
    UnusableFolder,
    DamagedSave,
    NewerSave,
}

/// <summary>The game can't start because of a local file or folder. The message is for the log; the player sees a translated text.</summary>
public sealed class StartException(StartFailure failure, string path, Exception? cause = null) : Exception(null, cause)
{
    public StartFailure Failure => failure;

    public string Path => path;

    public override string Message => failure switch
    {
        StartFailure.AlreadyRunning => $"The game is already running with the data in {path}.",
        StartFailure.DamagedSave => $"{path} is damaged and there is no backup to restore.",
        StartFailure.NewerSave => $"{path} was written by a newer version of the game.",
        _ => $"The data folder {path} can't be read or written: {InnerException?.Message}",
    };
}
