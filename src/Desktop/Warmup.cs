using System.Runtime;
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Data.Player;

namespace Thornvale.Desktop;

/// <summary>Loads fonts and serializers on other threads before the game needs them.</summary>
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
        });
    }

    /// <summary>Call it when the server listens: its start needs the processor too, and is needed first.</summary>
    public static void GoOn() => Start(SaveFormat.Prepare);

    static void Start(Action work) => new Thread(() => Guard.Run("Warm-up", work)) { IsBackground = true }.Start();
}
