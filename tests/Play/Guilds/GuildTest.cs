/*
 * Gives guild tests their common start and helpers. Play runs the game against the given server,
 * or the test machine's own, and unlocks guilds before the script begins.
 */
using Thornvale.Engine.Screens;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Play.Tests.Guilds;

public abstract class GuildTest : PlayTest
{
    protected const string OpenGuild = "Amber Lanterns";

    protected static long Coins => ItemSystem.GetAmount((int)eCurrencyType.GUILD_COIN);

    /// <summary>One run of a player to whom guilds are open.</summary>
    protected void Play(Action<GameRun, GuildPlayer> play, Uri? server = null) => Run(server ?? Machine.Address, game =>
    {
        game.Enter();
        var player = new GuildPlayer(game);
        player.Unlock();
        play(game, player);
    });

    protected void GiveGems(GameRun game) => new FastForward(Machine, game).Give((int)eCurrencyType.GEM, 1000);

    /// <summary>
    /// Runs the game until the task has ended, since the task may need the game's loop to get on.
    /// Results go into a list, so that even a null result counts as an answer.
    /// </summary>
    protected static T Finish<T>(GameRun game, GameTask<T> task)
    {
        List<T> results = [];
        _ = Collect();
        game.Until(() => results.Count > 0, "the result");
        return results[0];

        async GameTask Collect() => results.Add(await task);
    }

    protected static bool Shows(GameRun game, string text) => game.Loop.Scene.Root.GetAllBelow<Label>().Any(label => label.Text == text);
}
