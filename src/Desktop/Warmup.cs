using System.Runtime;
using System.Runtime.CompilerServices;
using Com.Quillfen.Tech;
using Com.Quillfen.Thornvalecrest;
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Data.Player;

namespace Thornvale.Desktop;

/// <summary>Loads fonts, schemas and serializers on another thread while the window opens.</summary>
static class Warmup
{
    /// <param name="folder">Stores the JIT profile that speeds up the next start.</param>
    public static void Begin(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
        new Thread(static () => Guard.Run("Warm-up", Work)) { IsBackground = true }.Start();
    }

    static void Work()
    {
        PreferenceStore.Prepare();
        Typefaces.Prepare();
        RuntimeHelpers.RunClassConstructor(typeof(UniversalService).TypeHandle);
        RuntimeHelpers.RunClassConstructor(typeof(GameService).TypeHandle);
        SaveFormat.Prepare();
    }
}
