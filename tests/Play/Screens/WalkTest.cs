using Thornvale.Engine.Raylib.Letters;
using Thornvale.Game.Ui.Attendance;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Play.Tests.Screens;

/// <summary>The walk over all screens. Its two subclasses lie in different folders, so that they run in parallel.</summary>
[Trait("Takes", "minutes")]
public abstract class WalkTest(bool isRich) : PlayTest
{
    /// <summary>They lead out of the game, or hold it until the server answers: they are only read.</summary>
    static readonly ePopupType[] Final =
        [ePopupType.REVIEW, ePopupType.NETWORK_ERROR, ePopupType.UPDATE_FORCE, ePopupType.UNDER_MAINTENANCE, ePopupType.LOADING];

    [Theory, MemberData(nameof(Languages))]
    public void Every_screen_can_be_read_and_left_and_every_control_answers(eLanguage language) => Run(game =>
    {
        game.Loop.Rendering.Glyphs = Typefaces.ForMeasuring();
        (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
        PlayerSettings.Language.Value = language.ToString();
        game.Enter();
        game.Play(2);
        PopupAttendance.dailyShow = true;
        if (isRich) new FastForward(Machine, game).Enrich();
        game.Play(1);
        var walk = new ScreenWalk(game);

        walk.Roam();
        foreach (var open in Samples.Screens.Values) walk.Visit(open);
        var onlyRead = FeatureScreens.All.SelectMany(static feature => feature.OnlyRead).ToDictionary();
        var popups = PopupAttribute.All.Keys.Except(FeatureScreens.All.SelectMany(static feature => feature.WalkedApart)).ToList();
        foreach (var type in popups.Except(Final).Except(onlyRead.Keys))
            if (!walk.Seen.Contains(type)) walk.Visit(() => PopupManager.Show(type));
        ReadBossFight(game, walk);
        foreach (var open in onlyRead.Values.Concat(Final.Select(static type => (Action)(() => PopupManager.Show(type)))))
        {
            open();
            game.Play(1);
            walk.Read();
        }

        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
        Assert.Empty(popups.Except(walk.Seen));
    });

    /// <summary>Its bar is at its smallest above an open page.</summary>
    static void ReadBossFight(GameRun game, ScreenWalk walk)
    {
        TimeManager.SetBaseTimeScale(1);
        // The pets of the samples would fell the boss in the fight's first frame.
        for (int slot = 0; slot < PlayerPet.Slots; slot++) PDManager.Data.Pet.UnEquipItem(slot);
        MeetBoss(game, 55);
        LobbyUI.SelectTab(eTabMenuType.GROWTH);
        game.Play(1);
        walk.Read();
    }
}
