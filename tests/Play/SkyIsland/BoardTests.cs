/*
 * Plays the meditation board by dragging over block indices and checks what is popped, earned,
 * spent and saved. Lay first gives the board known blocks, then Drag, UseBrush or UseBomb acts on
 * it, and the held amounts tell the result: the stones count the popped blocks. The board has to
 * be entered before Lay, which redraws the open view. Tests that need a restart or a refusing
 * server call Visit a second time or give it a proxy's address.
 */
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Meditation;

namespace Thornvale.Play.Tests.SkyIsland;

/// <summary>
/// Board indices; the odd columns lie half a row lower:
/// <code>
///      1  2  3  4  5
///   7  8  9 10 11 12 13
///  14 15 16 17 18 19 20
///     22 23 24 25 26
/// </code>
/// </summary>
public sealed class BoardTests : IslandTest
{
    const int Point = (int)eCurrencyType.MEDITATION_MINIGAME_POINT, Brush = (int)eCurrencyType.MEDITATION_BRUSH, Bomb = (int)eCurrencyType.MEDITATION_BOMB;
    const int Petal = 1001, Drop = 1002, Leaf = 1003, Joker = 1004, Elixir = 2001, GemBlock = 3001;

    static int IdAt(int index) => Player.Meditation.MiniGameBlocks.Single(block => block.Idx == index).Id;

    [Fact]
    public void Chains_follow_colour_and_neighbourhood_and_earn_tools() => Visit((game, islander) =>
    {
        // Going down a column adds 7, so 2, 9, 16, 23 is a straight way. In "the first coloured
        // block decides" joker and elixir fit any colour, the drop sets it, and the petal at 23 is
        // refused: 3 popped. In "a refused block is no bridge" 9 is refused and 16 does not touch
        // 2, so only 2 pops. The way 2, 23, 24, 3 is filled up to 2, 9, 16, 23, 24, 17, 10, 3,
        // which makes eight.
        islander.Enter("btnMiniGame");
        (string Case, int[] Way, (int Index, int Id)[] Blocks, int Popped, int Brushes, int Bombs)[] plays =
        [
            ("one block", [9], [], 1, 0, 0),
            ("another colour ends it", [2, 9, 16], [(16, Drop)], 2, 0, 0),
            ("the first coloured block decides", [2, 9, 16, 23], [(2, Joker), (9, Elixir), (16, Drop)], 3, 0, 0),
            ("a refused block is no bridge", [2, 9, 16], [(9, Drop)], 1, 0, 0),
            ("a step back", [2, 9, 16, 9], [], 2, 0, 0),
            ("no step back further than one", [9, 3, 10, 9], [], 3, 0, 0),
            ("a jump within one frame skips no cell", [2, 23], [], 4, 0, 0),
            ("eight are too few for a tool", [2, 23, 24, 3], [], 8, 0, 0),
            ("nine earn a brush", [2, 23, 24, 3, 4], [], 9, 1, 0),
            ("ten earn only the bomb", [2, 23, 24, 3, 4, 11], [], 10, 0, 1),
        ];
        foreach (var play in plays)
        {
            Lay(game, play.Blocks);
            // Starting from zero lets the held amounts be read directly as this play's earnings.
            foreach (int item in new[] { Stone, Brush, Bomb }) Set(item, 0);
            var (points, exp) = (Held(Point), Player.Meditation.AccExp);

            islander.Drag(play.Way);

            // The name of the case stands on both sides only so that a failure shows which play it
            // was.
            Assert.Equal((play.Case, play.Popped, play.Brushes, play.Bombs), (play.Case, Held(Stone), Held(Brush), Held(Bomb)));
            // A play costs one point and gives one experience whatever its length, and the board
            // is full again afterwards: 5 + 7 + 7 + 5 = 24.
            Assert.Equal((points - 1, exp + 1, 24), (Held(Point), Player.Meditation.AccExp, Player.Meditation.MiniGameBlocks.Count));
        }
        // The loop does not reset this item, so it counts over the whole table, in which one
        // elixir was popped.
        Assert.Equal(1, Held((int)eCurrencyType.ELIXIR_PHOENIX));

        Lay(game, (8, Drop));
        // The check runs while the button is still held. Block 9 touches 1, 2, 3, 8, 10 and 16;
        // the drop at 8 does not match and is dimmed with the rest of the board.
        islander.Drag([9], () => Assert.Equal([1, 2, 3, 9, 10, 16], Islander.Board.Cells.Where(static cell => !cell.IsDimmed).Select(static cell => cell.Idx)));
    });

    [Fact]
    public void The_brush_makes_a_joker_that_is_saved_and_the_bomb_clears_a_colour_for_free()
    {
        Visit((game, islander) =>
        {
            islander.Enter("btnMiniGame");
            Lay(game, (1, Leaf), (13, Leaf), (26, Leaf), (9, Elixir));
            game.Mouse.Tap("goBrushButton");
            Assert.True(Says("Currency_Lack_MEDITATION_BRUSH"));
            Set(Brush, 1);
            Set(Bomb, 1);
            long points = Held(Point);

            // An elixir has no colour to clear, so the bomb is not spent and its mode stays on for
            // the next choice.
            islander.UseBomb(9);
            Assert.Equal((1, MeditationMiniGameView.eGameMode.BOMB), (Held(Bomb), Islander.Board.Mode));
            // In bomb mode one touched leaf clears the three that lie far apart, at the price of
            // the bomb and not of a point.
            islander.Drag([13]);
            Assert.Equal((0, 3, points, 0), (Held(Bomb), Held(Stone), Held(Point), Player.Meditation.AccExp));

            AwaitSaves(game);
            islander.UseBrush(17);
            Assert.Equal((0, Joker, MeditationMiniGameView.eGameMode.NORMAL), (Held(Brush), IdAt(17), Islander.Board.Mode));
            AwaitSaves(game);
        });
        // A new visit reads the board from the save, so the joker must have been stored.
        Visit((_, _) => Assert.Equal(Joker, IdAt(17)));
    }

    [Fact]
    public void Gems_that_the_server_refused_are_paid_with_the_next_boom()
    {
        using var proxy = new FaultyProxy(Machine.Address) { RefusedMethod = "MeditationReward" };
        Visit((game, islander) =>
        {
            long gems = Held(Gem);
            islander.Enter("btnMiniGame");
            Lay(game, (2, GemBlock), (9, GemBlock));
            islander.Drag([2, 9]);
            Assert.Equal(gems, Held(Gem));

            proxy.RefusedMethod = null;
            while (PopupManager.StackCount > 0) game.Mouse.Back();
            islander.Enter("btnMiniGame");
            // The first play brings the 4 gems still owed for the two gem blocks; the second shows
            // that they are not paid twice.
            for (int play = 0; play < 2; play++)
            {
                Lay(game);
                islander.Drag([9]);
                Assert.Equal(gems + 4, Held(Gem));
            }
        }, proxy.Address);
    }

    [Fact]
    public void A_drag_costs_nothing_when_it_is_dropped_and_a_failing_boom_leaves_the_board_playable() => Visit((game, islander) =>
    {
        islander.Enter("btnMiniGame");
        Lay(game);
        Set(Point, 1);

        // Back is pressed before the button is released, so the chain is dropped together with the
        // popup.
        islander.Drag([2, 9], game.Mouse.Back);
        islander.Enter("btnMiniGame");
        // With this flag set, a chain of two is not played and costs nothing. The chains of three
        // below are tried with the flag left as it is.
        Tutorial_MEDITATION_MINIGAME.IsProgressing = true;
        islander.Drag([2, 9]);
        Assert.Equal((1, 0), (Held(Point), Held(Stone)));

        // The hook is static and would make later plays fail too, so it is taken away before the
        // next drag.
        MeditationMiniGameView.OnNormalBoom = static () => throw new OperationCanceledException();
        islander.Drag([2, 16]);
        MeditationMiniGameView.OnNormalBoom = null;
        islander.Drag([2, 16]);
        // Over both drags the one point is spent once and three stones are earned once; the board
        // still accepts a chain after the exception.
        Assert.Equal((0, 3), (Held(Point), Held(Stone)));

        islander.Drag([2]);
        Assert.True(Says("Currency_Lack_MEDITATION_MINIGAME_POINT"));
    });

    [Fact]
    public void The_guide_leads_to_the_board_and_takes_its_arrow_away_after_a_play() => Visit((game, _) =>
    {
        FastForward.GoToMission(74);
        long points = Held(Point);
        new Player(game).FollowGuide();
        // After new, Player is the helper that follows the guide; elsewhere the same name means
        // the player's data. One point less proves that a block was really played.
        Assert.Equal((eMissionType.MEDITATION_COMPLETE, true, points - 1), (Player.GuideMission.Type, Player.GuideMission.Done, Held(Point)));
    });

    /// <summary>Fills the board with petals but for the blocks given.</summary>
    static void Lay(GameRun game, params (int Index, int Id)[] blocks)
    {
        // A block that is not listed falls back to the default pair and becomes a petal. If an
        // index is listed twice, the first entry counts.
        foreach (var block in Player.Meditation.MiniGameBlocks) block.SetIdForce(blocks.FirstOrDefault(other => other.Index == block.Idx, (Index: 0, Id: Petal)).Id);
        // SetIdForce changes the data only; the view needs a new binding before it can be dragged
        // over.
        Islander.Board.BindBoard();
        game.Play(.5);
    }
}
