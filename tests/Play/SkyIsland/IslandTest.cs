using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Play.Tests.Growth;

namespace Thornvale.Play.Tests.SkyIsland;

/// <summary>A player for whom the island and the trees are open. The fight stands still, so that nothing is won meanwhile.</summary>
public abstract class IslandTest : GrowthTest
{
    protected const int Gem = (int)eCurrencyType.GEM, Stone = (int)eCurrencyType.MEDITATION_TRAIN_STONE;

    static readonly string[] Contents = ["SKY_ISLAND", "MEDITATION_MINIGAME", "MEDITATION_TRAINING", "DISPATCH", "RELIC", "TRAIT", "TAB_GROWTH"];

    protected static long Held(int item) => ItemSystem.GetAmount(item);

    /// <summary>Returns a reader of the percent by which the effect has grown since this call. Its sources multiply.</summary>
    protected static Func<double> WatchPercent(eHeroEffect effect)
    {
        double before = 10_000 + HeroEffectSystem.Value(effect);
        return () => Math.Round(100 * ((10_000 + HeroEffectSystem.Value(effect)) / before - 1), 1);
    }

    protected static bool IsLit(string badge) => RedDotManager.GetRedDot(badge)!.value;

    /// <summary>One run of the program. A later one continues with what the earlier has saved.</summary>
    protected void Visit(Action<GameRun, Islander> play, Uri? server = null) => Run(server ?? Machine.Address, game =>
    {
        game.Enter();
        PopupAttendance.dailyShow = true;
        foreach (string key in Contents) Player.ContentUnlock.AddUnlocked(key);
        ContentUnlockSystem.CheckCondition(false);
        game.Play(2);
        for (int tries = 0; tries < 5 && PopupManager.StackCount > 0; tries++) game.Mouse.Back();
        TimeManager.SetBaseTimeScale(0);
        play(game, new Islander(game));
    });

    protected void Give(GameRun game, int item, long amount) => new FastForward(Machine, game).Give(item, amount);
}
