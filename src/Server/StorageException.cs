namespace Thornvale.Server;

public enum StorageFault
{
    /// <summary>The folder can't be read or written: the disk is full, read-only or failing.</summary>
    Inaccessible,

    /// <summary>The database is damaged and there is no usable backup.</summary>
    Damaged,

    /// <summary>The database was written by a newer version of the game.</summary>
    Newer,
}

/// <summary>The server can't start because of the file or folder at <see cref="Path"/>.</summary>
public sealed class StorageException(StorageFault fault, string path, Exception? cause = null)
    : IOException(fault switch
    {
        StorageFault.Damaged => $"{path} is damaged and has no usable backup.",
        StorageFault.Newer => $"{path} was written by a newer version of the game.",
        _ => $"{path} can't be read or written.",
    }, cause)
{
    public StorageFault Fault => fault;

    public string Path => path;
}
