/*
 * Tests widgets that open, fold and close: a drop-down list, a mini view, a paged guide and a
 * currency bubble. The first three live in the SampleWidgets template built for each test, while
 * the bubble is a popup of its own. Opening and closing take time, so a Play of about .3 seconds
 * follows before the end state is read.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Tests.Ui.Widgets;

public sealed class FoldingWidgetTests : WidgetTest
{
    readonly Rect screen;

    public FoldingWidgetTests()
    {
        screen = Templates.Build("SampleWidgets", Sheet).Rect!;
        Step();
    }

    [Fact]
    public void List_drops_down_and_folds_over_the_choice()
    {
        Tap(screen, "btnFold");
        Play(.3f);
        Tap(screen, "tabHammer");
        Play(.3f);
        Assert.Equal(("Hammer", false), (TextOf(screen, "listGOSysType"), Shows(screen, "tabHammer")));
    }

    [Fact]
    public void Back_key_closes_the_mini_view()
    {
        Tap(screen, "btnMini");
        Assert.True(Shows(screen, "goView"));
        InputManager.EscapeTopView();
        Play(.3f);
        Assert.False(Shows(screen, "goView"));
    }

    [Fact]
    public void Guide_turns_its_pages_and_closes_while_the_game_stands_still()
    {
        var guide = screen.Object.GetBelow<TutorialPageView>(includeInactive: true)!;
        int closings = 0;
        guide.OnClose += () => closings++;
        // Stopped before Show, so both the opening and the closing have to run without game time.
        Time.Scale = 0;
        guide.Show();
        Play(.3f);
        Assert.False(Shows(guide, "goTutorialBtnPrev") || Shows(guide, "goTutorialBtnDone"));

        // The pages go second, first, second, third. The third is the last, so "next" disappears
        // there.
        foreach (string button in new[] { "Next", "Prev", "Next", "Next" }) Tap(guide, "goTutorialBtn" + button);
        Assert.Equal(("Rest", false), (TextOf(guide, "listGoTutorialPage"), Shows(guide, "goTutorialBtnNext")));
        Play(.5f); // or this would be the second half of a double click on "next"
        Tap(guide, "goTutorialBtnDone");
        // OnClose waits until the guide has folded away; the tap alone does not raise it.
        Assert.Equal(0, closings);
        Play(.3f);
        Assert.Equal((1, false), (closings, guide.IsOpen));
    }

    [Fact]
    public void Bubble_of_a_currency_stays_in_view()
    {
        var bubble = PopupManager.Show<PopupCurrencyInfoMini>(ePopupType.CURRENCY_INFO_MINI)!;
        // The bottom right corner is asked for, where a bubble would stick out, so those two edges
        // are checked.
        bubble.SetData(new Vector3(Rendering.ViewSize.X, 0, 0), eCurrencyType.GOLD);
        Play(.5f);
        var area = All(bubble, "cell").Single().Rect!.InWorld;
        Assert.True(area.Min.Y >= 0 && area.Max.X <= Rendering.ViewSize.X, $"{area}");
        Assert.Equal("CurrencyDesc_GOLD".Localize(), TextOf(bubble, "txtDesc"));
    }
}
