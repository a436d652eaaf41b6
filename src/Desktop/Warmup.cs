using System.Runtime;
using System.Runtime.CompilerServices;
using Com.Quillfen.Thornvalecrest;
using Grpc.Net.Client;
using Newtonsoft.Json;
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Data.Player;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Desktop;

/// <summary>Loads fonts and serializers on other threads before the game needs them.</summary>
static class Warmup
{
    /// <param name="folder">Stores the JIT profile that speeds up the next start.</param>
    public static void Begin(string folder)
    {
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile("start.profile");
        // The first use of this library takes 0.1 s, and much longer while the window's driver is loaded.
        Start(static () => JsonConvert.DeserializeObject<AnalyticsSettings>("{}"));
        Start(static () =>
        {
            Typefaces.Prepare();
            // What the first call to the server needs, without connecting.
            GrpcChannel.ForAddress("http://localhost").Dispose();
            RuntimeHelpers.RunClassConstructor(typeof(GameService).TypeHandle);
        });
    }

    /// <summary>Call it when the server listens: its start needs the processor too, and is needed first.</summary>
    public static void GoOn() => Start(static () =>
    {
        SaveFormat.Prepare();
        foreach (var registry in new[] { typeof(BattleModeAttribute), typeof(InfoBarAttribute), typeof(SkillTemplates) })
            RuntimeHelpers.RunClassConstructor(registry.TypeHandle);
    });

    static void Start(Action work) => new Thread(() => Guard.Run("Warm-up", work)) { IsBackground = true }.Start();
}
