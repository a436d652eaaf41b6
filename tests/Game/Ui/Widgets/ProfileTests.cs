/*
 * Fills in best results for dungeons and elements, opens the profile popup and checks that each
 * title is followed by its own result. The results are set before Show, so the popup needs no
 * refresh.
 */
using Thornvale.Game.Ui.Profile;
using static Thornvale.GameData.Enums.eDungeonType;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class ProfileTests : WidgetTest
{
    [Fact]
    public void Each_place_shows_the_players_best_result_there()
    {
        eDungeonType[] places = [GOLD, GEM, SKILL, MONSTER_CARD, TRIAL_TOWER];
        // Each place gets its own number, 11 to 15, so that swapped lines are noticed.
        foreach (var (i, place) in places.Index()) Player.Dungeon.GetDungeon(place).HighestClearStage = 11 + i;
        int[] elements = [1, 2, 3];
        foreach (int element in elements) Player.Dungeon.GetDungonHighScoreData(ATTRIBUTE, element).HighScore = $"{element}00";

        var texts = PopupManager.Show<PopupProfile>()!.Object.GetAllBelow<Label>().ConvertAll(static label => label.Text);

        Assert.Equal(["GOLD: Level 11", "GEM: Level 12", "SKILL: Level 13", "MONSTER_CARD: Level 14", "TRIAL_TOWER: Floor 15"],
            places.Select(place => $"{place}: {Below($"StageType_DUNGEON_{place}")}"));
        Assert.Equal(["Best: 100", "Best: 200", "Best: 300"], elements.Select(element => Below($"AttributeDungeon_LevelTitle_{element}")));

        // Takes the label right after the title in tree order. A missing title gives index -1 and
        // so the very first label, which fails the comparison.
        string Below(string title) => texts[texts.IndexOf(title.Localize()) + 1];
    }
}
