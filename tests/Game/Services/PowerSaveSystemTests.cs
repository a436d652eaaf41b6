/*
 * Checks which power save level is reported as popups, tabs and the saving mode cover the battle.
 * The constructor loads the game scene and then collects what the static LevelChanged event
 * reports, so the tests compare a history and not a current state. A cover counts only after a
 * while, so time is played between a change and its check.
 */
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Tests.Services;

public sealed class PowerSaveSystemTests : GameTest
{
    readonly List<PowerSaveLevel> levels = [];

    public PowerSaveSystemTests()
    {
        New(GameScenes.Game);
        PowerSaveSystem.LevelChanged += levels.Add;
    }

    [Fact]
    public void Battle_is_drawn_until_the_cover_has_opened_and_at_once_when_it_goes()
    {
        PowerSaveSystem.AddPopupType(ePopupType.COMMON);
        PowerSaveSystem.AddPopupType(ePopupType.SUMMON);
        Play(.7f);
        Assert.Empty(levels);
        Play(.2f);
        // No time is played after the removal, so None must be reported within the call. COMMON is
        // still open at this point and does not hold the level at Main.
        PowerSaveSystem.RemovePopupType(ePopupType.SUMMON);
        Assert.Equal([PowerSaveLevel.Main, PowerSaveLevel.None], levels);
    }

    [Theory]
    [InlineData(eTabMenuType.SHOP, ePopupType.None, PowerSaveLevel.Main)]
    [InlineData(eTabMenuType.GROWTH, ePopupType.None, PowerSaveLevel.Fx)]
    [InlineData(eTabMenuType.GROWTH, ePopupType.PASS, PowerSaveLevel.Main)]
    [InlineData(eTabMenuType.NONE, ePopupType.QUEST, PowerSaveLevel.Fx)]
    public void What_covers_the_most_of_the_battle_decides_what_is_drawn(eTabMenuType tab, ePopupType popup, PowerSaveLevel expected)
    {
        PowerSaveSystem.SelectedTab = tab;
        if (popup != ePopupType.None) PowerSaveSystem.AddPopupType(popup);
        Play(1);
        Assert.Equal(expected, levels[^1]);
    }

    [Fact]
    public void Saving_mode_halves_the_frames_and_draws_nothing()
    {
        PowerSaveSystem.SetPowerSavingMode(true);
        Assert.Equal(30, Loop.Time.Rate);
        Play(1);
        PowerSaveSystem.SetPowerSavingMode(false);
        Assert.Equal(60, Loop.Time.Rate);
        Assert.Equal([PowerSaveLevel.All, PowerSaveLevel.None], levels);
    }
}
