using System.Runtime.InteropServices;
using Thornvale.Engine.Sounds.Synth;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds;

/// <summary>
/// Keeps samples from one start to the next. Beside each file lies the mark of the recipe that made it, so a changed sound replaces its
/// old self and nothing ever needs to be cleared. Works on any thread.
/// </summary>
/// <param name="files">Without them everything is made anew each time.</param>
sealed class SoundCache(IFileStore? files)
{
    public short[] Get(Recipe recipe)
    {
        // The first tune is asked for while all are being prepared.
        lock (recipe)
        {
            if (Has(recipe) && Read(recipe.Name) is { } kept && kept.Length == recipe.Frames * 2 * sizeof(short))
                return MemoryMarshal.Cast<byte, short>(kept).ToArray();
            short[] samples = recipe.Play();
            Keep(recipe, samples);
            return samples;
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

    void Keep(Recipe recipe, short[] samples)
    {
        try
        {
            files?.Write(recipe.Name, MemoryMarshal.AsBytes(samples.AsSpan()));
            files?.Write(MarkOf(recipe), recipe.Mark());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A full disk costs time at each start, not the sound.
            Log.Warn($"The sound {recipe.Name} can't be kept: {error.Message}");
        }
    }

    static string MarkOf(Recipe recipe) => recipe.Name + ".mark";
}
