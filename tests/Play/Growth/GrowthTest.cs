/*
 * Gives the growth tests a prepared player and the means to set amounts, read labels and count
 * saves. Play enters the game, unlocks the pages and stops the fight before it hands over to the
 * test. CountSaves puts a SaveCounter in front of the real server, which still receives each
 * request.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests.Growth;

/// <summary>A new player in the running game, with the hero pages unlocked.</summary>
public abstract class GrowthTest : PlayTest
{
    /// <summary>
    /// Currencies are items too, so their enum values serve as item ids.
    /// </summary>
    protected const int Gold = (int)eCurrencyType.GOLD, SmeltStone = (int)eCurrencyType.SMELT_STONE;

    protected static PlayerData Player => PDManager.Data;
    protected static double Power => InGameManager.Hero!.StatModule.GetTotalPower();

    /// <summary>The fight stands still, so that nothing is won meanwhile.</summary>
    protected void Play(Action<GameRun, Mouse> play) => Run(game =>
    {
        game.Enter();
        foreach (var key in new[] { eContentUnlockKey.TAB_HERO, eContentUnlockKey.TAB_GROWTH }) Player.ContentUnlock.AddUnlocked(key.ToString());
        ContentUnlockSystem.CheckCondition(false);
        // The unlocked pages get a second to appear before the fight is stopped. Screens and save
        // timer still run on later calls of game.Play.
        game.Play(1);
        Time.Scale = 0;
        play(game, game.Mouse);
    });

    protected static void Set(int item, long amount)
    {
        // Uses up what is there and adds the new amount, so the result is exact whatever the
        // player owned. The level of gear is not touched.
        Assert.True(ItemSystem.UseItem(item, ItemSystem.GetAmount(item), "", ""));
        if (amount > 0) ItemSystem.AddItem(item, amount, "", "");
    }

    /// <summary>
    /// The whole text must match; "+10%" is not found in "+10.2%".
    /// </summary>
    protected static bool Shows(string text) =>
        Loop.Current.Scene.Root.GetAllBelow<Thornvale.Engine.Screens.Label>().Exists(label => label.Text == text);

    protected static bool Says(string key) => Shows(key.Localize());

    /// <summary>Records the saves from now on, after all pending ones have been sent.</summary>
    protected static SaveCounter CountSaves(GameRun game)
    {
        // Changes made before must go out through the old server, or they would be counted as new
        // saves.
        AwaitSaves(game);
        var counter = new SaveCounter(PDManager.Instance!.Server!);
        PDManager.Instance.Server = counter;
        return counter;
    }

    protected static void AwaitSaves(GameRun game) => game.Play(65);

    /// <summary>Counts saves. Without the server's settings the timer saves every second and never makes a full save.</summary>
    protected sealed class SaveCounter(ISaveServer server) : ISaveServer
    {
        readonly List<string> saved = [];

        public bool IsNew => server.IsNew;
        public IReadOnlyDictionary<string, string> ConfigParams { get; } = new Dictionary<string, string>();

        /// <summary>
        /// A request may hold several categories; each counts once for every request that contains
        /// it.
        /// </summary>
        public int Of(eUserData category) => saved.Count(name => name == category.ToString());

        public GameTask<UserDataLoadResponse?> RequestLoadPlayerData(List<eUserData> categories) => server.RequestLoadPlayerData(categories);

        public GameTask<UserDataSaveResponse?> RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType) =>
            server.RequestSavePlayerData(Note(infos), saveType);

        public GameTask<UserDataSaveResponse?> RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType) =>
            server.RequestSavePlayerDataImmediately(Note(infos), saveType);

        /// <summary>
        /// Notes the categories before the request is sent, so a failed save counts as well, and
        /// returns the same list to be passed on.
        /// </summary>
        List<UserDataInfo> Note(List<UserDataInfo> infos)
        {
            saved.AddRange(infos.Select(static info => info.Category));
            return infos;
        }
    }
}
