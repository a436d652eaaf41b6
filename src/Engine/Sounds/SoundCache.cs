using System.Runtime.InteropServices;
using Thornvale.Engine.Sounds.Synth;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// Caches synthesised samples between runs. Each file is stored with the hash of its recipe, so a changed sound replaces the old one and
/// the cache never needs clearing. Thread-safe.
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
            if (Has(recipe) && Read(recipe.Name) is { } kept && kept.Length == BytesOf(recipe)) return kept;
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
                if (files is FolderFiles folder && Has(recipe)) file = folder.OpenRead(recipe.Name);
                if (file?.Length == BytesOf(recipe)) return new Clip(file);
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
        if (files is not null && !Has(recipe)) Get(recipe);
    }

    bool Has(Recipe recipe) => Read(MarkOf(recipe)) is { } mark && mark.AsSpan().SequenceEqual(recipe.Mark());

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
            files?.Write(MarkOf(recipe), recipe.Mark());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // On a full disk each start is slower, but the sound still plays.
            Log.Warn($"The sound {recipe.Name} can't be kept: {error.Message}");
        }
    }

    static long BytesOf(Recipe recipe) => recipe.Frames * 2L * sizeof(short);

    static string MarkOf(Recipe recipe) => recipe.Name + ".mark";
}
