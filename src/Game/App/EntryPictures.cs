using System.Globalization;
using System.Text;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Places;
using Thornvale.Game.World;

namespace Thornvale.Game.App;

/// <summary>
/// Remembers the pictures with which each place begins, so that the next start loads them while the title is shown. Otherwise the screen
/// stays black until the first frame has loaded a hundred.
/// </summary>
static class EntryPictures
{
    const string FileName = "entry_pictures.txt";

    /// <summary>Long enough for the first enemies to arrive, in seconds.</summary>
    const float Seconds = 3;

    /// <summary>Reading their headers takes time, which the title's animation would miss.</summary>
    const int PerFrame = 8;

    /// <summary>Where the player goes on.</summary>
    public static string? Place => SpecCall.GetStage(eStageType.NORMAL, PDManager.Data.Stage.CurStage)?.bg_resource;

    public static async GameTask Prepare()
    {
        var loop = Loop.Current;
        string[] lines = Encoding.UTF8.GetString(loop.Files.Read(FileName) ?? []).Split('\n');
        if (Place is not { } place) return;
        if (lines[0] != place)
        {
            BGTemplates.Prepare(place);
            return;
        }
        foreach (string[] some in lines.Skip(1).Chunk(PerFrame))
        {
            foreach (string line in some)
            {
                // An update may have removed it.
                if (line.Split(' ') is [var picture, var number] && float.TryParse(number, CultureInfo.InvariantCulture, out float scale)
                    && loop.Rendering.Pictures.Has(picture)) loop.Rendering.Prepare(picture, scale);
            }
            await Wait.Frames(1);
        }
    }

    /// <summary>Runs as long as the game.</summary>
    public static async GameTask Remember()
    {
        if (Loop.Current.Rendering.Screen is null) return;
        for (string? known = null; ;)
        {
            // PERF: not in each frame, because the place is looked up in a table.
            do await Wait.Seconds(1);
            while (!InGameManager.IsInitialized || InGameManager.BattleMode != eBattleMode.STAGE || Place == known);
            await Wait.Seconds(Seconds);
            if (InGameManager.BattleMode != eBattleMode.STAGE) continue;
            known = Place;
            var pictures = Loop.Current.Rendering.DrawnIn((int)(Seconds * Loop.FramesPerSecond))
                .Select(static one => string.Create(CultureInfo.InvariantCulture, $"{one.Picture} {one.Scale}"));
            string list = string.Join('\n', pictures.Prepend(known));
            var files = Loop.Current.Files;
            await Task.Run(() => Write(files, list)); // waits for the disk
        }
    }

    static void Write(IFileStore files, string list)
    {
        try
        {
            files.Write(FileName, Encoding.UTF8.GetBytes(list));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{FileName} can't be written: {error.Message}");
        }
    }
}
