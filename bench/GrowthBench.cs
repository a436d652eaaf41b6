/*
 * Finds the slowest frame around each of four presses: a draw of thirty, a held training, opening
 * the bag and growing everything in it. Play sets up a new player with plenty of gold, items and
 * gems, then goes through the tabs; its Slowest presses a control while a FrameWatch on the scene
 * times each frame. Run repeats this with a new machine each round and compares the best round
 * with the limits, but also shows the first round's draw and growth, as a player meets them after
 * a start.
 */
using Thornvale.Game.Data.Player;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>The presses that a player makes every minute, in the running game without a window: none may take longer than a frame.</summary>
static class GrowthBench
{
    /// <summary>
    /// The milliseconds that one frame may take; 60 frames a second, for example, would leave 16.7.
    /// </summary>
    const double Budget = 1000.0 / Loop.FramesPerSecond;
    const int Rounds = 3, Copies = 40;
    /// <summary>
    /// Seconds: how long the training button is held, and how long the watch goes on after a draw
    /// so that the reveal is included.
    /// </summary>
    const double HundredLevels = 2.5, WholeReveal = 5;

    public static void Run()
    {
        // The first players bring the code into its final form; the machine's other work is kept out by taking the best.
        var rounds = Enumerable.Range(0, Rounds).Select(static _ => Play()).ToList();
        Table.Row("levels of a training held for 2.5 s", rounds[0].Levels, "", atLeast: 100);
        // The minimum over the rounds of each round's maximum: a slow frame counts only if every
        // round has one at least as slow.
        Table.Row("the slowest frame of it", rounds.Min(static round => round.Training), "ms", atMost: Budget);
        Table.Row($"growing a bag with {Copies} of everything", rounds.Min(static round => round.Growing), "ms", atMost: Budget);
        Table.Row("the same, the first time after the start", rounds[0].Growing, "ms");
        Table.Row("the slowest frame of thirty draws", rounds.Min(static round => round.Drawing), "ms", atMost: Budget);
        Table.Row("the same, the first time after the start", rounds[0].Drawing, "ms");
        Table.Row("opening the bag", rounds.Min(static round => round.Opening), "ms", atMost: 80);
    }

    static (int Levels, double Training, double Growing, double Opening, double Drawing) Play()
    {
        using var machine = new Machine();
        using var game = new GameRun(machine);
        game.Enter();
        var player = PDManager.Data;
        ItemSystem.AddItem((int)eCurrencyType.GOLD, 1_000_000_000, "", "");
        foreach (var item in new[] { eItemMainType.WEAPON, eItemMainType.ARMOR }.SelectMany(SpecCall.GetAllItemByType))
            ItemSystem.AddItem(item, Copies, "", "");
        while (player.Weapon.CurUsed!.AddLevel()) { } // one that can merge makes the button merge all
        // Given on the machine's side, so the game has to request its balance below before it can
        // spend the gems.
        machine.Give(GrpcManager.GetUserUid(), (int)eCurrencyType.GEM, 1000);
        _ = NetworkManager.RequestGetHardCurrency();
        var watch = new SceneObject("Watch").Add<FrameWatch>();

        LobbyUI.SelectTab(eTabMenuType.SUMMON);
        double drawing = Slowest("Summon x30", afterwards: WholeReveal);
        game.Mouse.Back();
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        double training = Slowest("buttonTrain", HundredLevels);
        LobbyUI.SelectTab(eTabMenuType.HERO_INFO);
        double opening = Slowest("listSlot");
        game.Mouse.Back();
        double growing = Slowest("goButtonAutoGrowth");
        return (player.Train.GetTrain(0, eStat.atk_power)!.Level, training, growing, opening, drawing);

        // Returns the longest frame in milliseconds from the press until afterwards has passed.
        // The default hold of .05 s amounts to a tap.
        double Slowest(string control, double seconds = .05, double afterwards = 1)
        {
            // Lets the change of tab or page settle before the watch begins, so that its cost
            // isn't blamed on the press.
            game.Play(1);
            watch.Begin();
            game.Mouse.Hold(control, seconds);
            game.Play(afterwards);
            return watch.Slowest;
        }
    }

    sealed class FrameWatch : Component
    {
        long last;

        /// <summary>In milliseconds.</summary>
        public double Slowest { get; private set; }

        /// <summary>
        /// Also restarts the clock; without that the first frame would include all the time since
        /// the last Update.
        /// </summary>
        public void Begin() => (Slowest, last) = (0, Stopwatch.GetTimestamp());

        protected override void Update()
        {
            // Measures from one Update to the next, so everything that happens in between counts,
            // drawing or not.
            Slowest = Math.Max(Slowest, Stopwatch.GetElapsedTime(last).TotalMilliseconds);
            last = Stopwatch.GetTimestamp();
        }
    }
}
