using System.Runtime.InteropServices;
using Thornvale.Engine.Sounds.Synth;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// Caches synthesised samples between runs. Beside each file lies a mark: the hash of its recipe, so that a changed sound replaces the old one
/// and the cache never needs clearing, and the <see cref="Checksum"/> of the samples. Thread-safe.
/// </summary>
/// <param name="files">If null, nothing is cached.</param>
sealed class SoundCache(IFileStore? files)
{
    /// <returns>16-bit stereo samples, as the bytes of their file, so that a tune is never copied.</returns>
    public byte[] Get(Recipe recipe)
    {
        // The first tune is requested while all sounds are being prepared in the background.
        lock (recipe)
        {
            if (ChecksumOf(recipe) is { } sum && Read(recipe.Name) is { } kept)
            {
                if (Checksum.Of(kept) == sum) return kept;
                Log.Warn($"The sound {recipe.Name} is damaged and is made again.");
            }
            byte[] samples = MemoryMarshal.AsBytes(recipe.Play().AsSpan()).ToArray();
            Keep(recipe, samples);
            return samples;
        }
    }

    /// <summary>Opens the sound's file if it is cached on a disk, and otherwise does what <see cref="Get"/> does.</summary>
    public Clip Open(Recipe recipe)
    {
        lock (recipe)
        {
            FileStream? file = null;
            try
            {
                if (files is FolderFiles folder && ChecksumOf(recipe) is { } sum && (file = folder.OpenRead(recipe.Name)) is not null
                    // Also puts the file into the system's file cache, so that the audio thread does not wait for the disk.
                    && Checksum.Of(file) == sum) return new Clip(file);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warn($"The sound {recipe.Name} can't be opened ({error.Message}) and is loaded whole.");
            }
            file?.Dispose();
            return new Clip(Get(recipe));
        }
    }

    public void Prepare(Recipe recipe)
    {
        if (files is not null && ChecksumOf(recipe) is null) Get(recipe);
    }

    /// <summary>Null if the recipe's samples are not cached.</summary>
    uint? ChecksumOf(Recipe recipe)
    {
        byte[] hash = recipe.Mark();
        return Read(MarkOf(recipe)) is { } mark && mark.Length == hash.Length + sizeof(uint) && mark.AsSpan().StartsWith(hash)
            ? BitConverter.ToUInt32(mark, hash.Length) : null;
    }

    byte[]? Read(string name)
    {
        try
        {
            return files?.Read(name);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The sound {name} can't be read ({error.Message}) and is made again.");
            return null;
        }
    }

    void Keep(Recipe recipe, byte[] samples)
    {
        try
        {
            files?.Write(recipe.Name, samples);
            files?.Write(MarkOf(recipe), [.. recipe.Mark(), .. BitConverter.GetBytes(Checksum.Of(samples))]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // On a full disk each start is slower, but the sound still plays.
            Log.Warn($"The sound {recipe.Name} can't be kept: {error.Message}");
        }
    }

    static string MarkOf(Recipe recipe) => recipe.Name + ".mark";
}
