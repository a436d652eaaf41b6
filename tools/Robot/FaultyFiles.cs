namespace Thornvale.Robot;

/// <summary>Files in memory, with the failures of a real disk on request.</summary>
public sealed class FaultyFiles : IFileStore
{
    readonly MemoryFiles files = new();

    public IEnumerable<string> Names => files.Names;

    /// <summary>Every write fails.</summary>
    public bool IsFull { get; set; }

    /// <summary>The name of a file whose reads fail.</summary>
    public string? Unreadable { get; set; }

    /// <summary>No file can be deleted, as while another program holds them open on Windows.</summary>
    public bool IsHeld { get; set; }

    public bool Exists(string name) => files.Exists(name);

    public byte[]? Read(string name) => name == Unreadable ? throw new UnauthorizedAccessException($"Access to {name} is denied.") : files.Read(name);

    public void Write(string name, ReadOnlySpan<byte> content)
    {
        if (IsFull) throw new IOException("The disk is full.");
        files.Write(name, content);
    }

    public void Delete(string name)
    {
        if (IsHeld) throw new IOException($"Another process uses {name}.");
        files.Delete(name);
    }
}
