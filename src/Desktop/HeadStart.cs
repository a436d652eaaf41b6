using System.Runtime;
using System.Runtime.CompilerServices;
using Com.Quillfen.Tech;
using Com.Quillfen.Thornvalecrest;
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Data.Player;

namespace Thornvale.Desktop;

/// <summary>Lets other cores do, while the window opens, what the main loop would have to do one after the other.</summary>
static class HeadStart
{
    /// <param name="folder">Keeps the list of the code that a start needs, for the next one.</param>
    public static void Begin(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
        new Thread(static () => Guard.Run("The head start", Work)) { IsBackground = true }.Start();
    }

    static void Work()
    {
        Typefaces.Prepare();
        RuntimeHelpers.RunClassConstructor(typeof(UniversalService).TypeHandle);
        RuntimeHelpers.RunClassConstructor(typeof(GameService).TypeHandle);
        SaveFormat.Prepare();
    }
}
