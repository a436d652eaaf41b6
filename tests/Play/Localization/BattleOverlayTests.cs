/*
 * Enters the dungeons, raids and bouts one after another in a single game per language and looks
 * for text that can't be read. ReadFight waits for a running fight and has the ScreenWalk read it.
 * The faults pile up in walk.Faults and are checked once at the end, so one run reports them
 * together.
 */
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Contests;
using Thornvale.Play.Tests.Screens;

namespace Thornvale.Play.Tests.Localization;

/// <summary>The screen walk starts no battles, so their overlays are read here.</summary>
public sealed class BattleOverlayTests : ContestTest
{
    /// <summary>
    /// These are left out of the loop over the enum. A type added to eDungeonType later is entered
    /// at level 1 unless it is listed here.
    /// </summary>
    static readonly eDungeonType[] NotEnteredByLevel =
    [
        eDungeonType.NONE, eDungeonType.SCENARIO, eDungeonType.MARTIALARTS, eDungeonType.DREAM, eDungeonType.GUILDRAID, eDungeonType.BOSSRAID,
    ];

    [Theory, MemberData(nameof(Languages))]
    public void The_overlays_of_dungeons_and_raids_can_be_read(eLanguage language) => Run(game =>
    {
        game.Loop.Rendering.Glyphs = Typefaces.ForMeasuring();
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        // Has to be set before Begin, so that the game starts in this language.
        PlayerSettings.Language.Value = language.ToString();
        var hero = Begin(game);
        var walk = new ScreenWalk(game);

        foreach (var type in Enum.GetValues<eDungeonType>().Except(NotEnteredByLevel))
        {
            DungeonSystem.EnterDungeon(type, 1);
            ReadFight();
            hero.GiveUp();
            hero.ClosePopups();
        }

        var contender = new Contender(game);
        contender.EnterRaid();
        Sandbox.MatchStage(1, 1e9);
        // Healing by the full maximum fills the hero up after his strength was changed, so that he
        // lasts until the overlay is read.
        InGameManager.Hero!.Heal(InGameManager.Hero.StatModule.Parameter.MaxHp);
        ReadFight();
        hero.GiveUp();
        contender.EnterBout();
        ReadFight();
        contender.FinishBout();
        hero.ClosePopups();

        var member = new GuildPlayer(game);
        member.Unlock();
        member.Found("Wrens");
        member.EnterRaid();
        ReadFight();
        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));

        void ReadFight()
        {
            // The battle must have left the stage, finished changing mode and begun; read earlier,
            // the overlay could still be the previous one.
            game.Until(static () => Adventurer.IsAway && !InGameManager.isChaingingBattleMode && InGameUI.IsFighting, "the fight");
            game.Play(1);
            // A startled monster's exclamation mark is off the screen if the monster is.
            game.Until(static () => FXSpeechBubble.ListSpeechBubble.All(static bubble => bubble.GetBalloon()?.txt?.Text != "!"), "calm monsters");
            walk.Read();
        }
    });
}
