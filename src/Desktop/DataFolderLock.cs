using Thornvale.Game.App;

namespace Thornvale.Desktop;

/// <summary>Reserves a data folder for this process. The operating system releases the lock however the process ends.</summary>
static class DataFolderLock
{
    /// <summary>The error codes of Linux, macOS and Windows for a file that another process has locked.</summary>
    static readonly int[] lockedCodes = [11, 35, unchecked((int)0x80070020)];

    /// <exception cref="StartException">Another process uses the folder, or it can't be written.</exception>
    public static IDisposable Acquire(string folder)
    {
        FileStream? file = null;
        try
        {
            Directory.CreateDirectory(folder);
            file = new FileStream(Path.Combine(folder, "running.lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);

            // Opening an existing file succeeds even on a full disk.
            var files = new FolderFiles(folder);
            files.Write("write.test", new byte[4096]);
            files.Delete("write.test");
            return file;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            file?.Dispose();
            throw file is null && lockedCodes.Contains(error.HResult)
                ? new StartException(StartFailure.AlreadyRunning, folder)
                : new StartException(StartFailure.UnusableFolder, folder, error);
        }
    }
}
