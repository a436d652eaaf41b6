using System.Runtime;
using Com.Quillfen.Tech;
using Com.Quillfen.Thornvalecrest;
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Data.Player;

namespace Thornvale.Desktop;

/// <summary>Loads fonts, schemas and serializers on other threads before the game needs them.</summary>
static class Warmup
{
    /// <param name="folder">Stores the JIT profile that speeds up the next start.</param>
    public static void Begin(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
        Start(static () =>
        {
            PreferenceStore.Prepare();
            Typefaces.Prepare();
            _ = UniversalReflection.Descriptor;
        });
    }

    /// <summary>Call it when the server listens: its start needs the processor too, and is needed first.</summary>
    public static void GoOn() => Start(static () =>
    {
        SaveFormat.Prepare();
        _ = GameServiceReflection.Descriptor;
    });

    static void Start(Action work) => new Thread(() => Guard.Run("Warm-up", work)) { IsBackground = true }.Start();
}
