/*
 * Opens the event popups and then the rest of the game in one language per case, and fails on the
 * faults that the walk gathers on its way. The popups walked apart come first, each once its guide
 * is out of the way. Then the player falls asleep, and the walk roams freely from the dream.
 */
using Thornvale.Engine.Raylib.Letters;
using Thornvale.Play.Tests.Screens;

namespace Thornvale.Play.Tests.Events;

public sealed class EventWalkTests : EventTest
{
    [Theory, MemberData(nameof(Languages))]
    public void Every_event_screen_can_be_read_and_left_and_every_control_answers(eLanguage language) => Play(Machine.Address, game =>
    {
        game.Loop.Rendering.Glyphs = Typefaces.ForMeasuring();
        foreach (var currency in (eCurrencyType[])[eCurrencyType.EVENT_CURRENCY_1, eCurrencyType.EVENT_CURRENCY_2]) Give(game, currency, 590);
        for (int coin = (int)eCurrencyType.SOUVENIR_ENCHANT_COIN_1; coin <= (int)eCurrencyType.SOUVENIR_ENCHANT_COIN_3; coin++) Give(game, (eCurrencyType)coin, 90);
        var walk = new ScreenWalk(game);
        foreach (var popup in new EventScreens().WalkedApart)
        {
            // The first showing serves the guide alone: its pages are read until no next button is
            // left, then everything is closed, and the visit opens the popup afresh.
            PopupManager.Show(popup);
            game.Play(1);
            for (walk.Read(); game.Mouse.Find("goTutorialBtnNext") is not null; walk.Read()) game.Mouse.Tap("goTutorialBtnNext");
            Dreamer.ReadGuide(game);
            new Shopper(game).CloseAll();
            game.Play(1);
            walk.Visit(() => PopupManager.Show(popup));
        }

        TimeManager.SetBaseTimeScale(1);
        new Dreamer(game).FallAsleep();
        foreach (var currency in (eCurrencyType[])[eCurrencyType.DREAM_GOLD, eCurrencyType.DREAM_SUMMON_COIN, eCurrencyType.DREAM_TREE_COIN]) Give(game, currency, 900);
        // Game time runs only while falling asleep and receiving the dream's currencies; the
        // roaming happens at scale zero.
        TimeManager.SetBaseTimeScale(0);
        // The guild's screens have their own walk: no guide covers the list, and the wait after leaving keeps this one from joining.
        PDManager.NormalThemeData.ContentUnlock.FirstAccessToGuildKey = false;
        PDManager.NormalThemeData.Guild.SetGuildKickedSecond(TimeManager.Seconds + TimeSpan.SecondsPerDay);
        walk.Roam();

        Assert.True(walk.Faults.Count == 0, string.Join('\n', walk.Faults));
    }, language.ToString());
}
