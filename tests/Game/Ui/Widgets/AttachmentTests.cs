/*
 * Tests small components on the elements of the SampleAttachments template, which the constructor
 * builds anew for each test and lets run for one step. Find fetches the component under test from
 * that screen, and Drag plays a finger moving across it. The buff row is the exception: it is
 * built from an empty scene object. Two tests also set static state, the chat strip and the
 * language.
 */
using Thornvale.Engine.Input;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Tests.Ui.Widgets;

/// <summary>The small components that a template puts beside an element.</summary>
public sealed class AttachmentTests : WidgetTest
{
    readonly Rect screen;

    public AttachmentTests()
    {
        screen = Templates.Build("SampleAttachments", Sheet).Rect!;
        Step();
    }

    [Fact]
    public void Map_follows_a_finger_unless_it_is_covered_but_always_the_code()
    {
        var map = Find<ZoomAndPanRectPanel>();
        // Zoomed to 2, the panel is larger than its frame and has room to move.
        map.SetZoom(2);
        Drag(map, by: 60);
        float dragged = map.PanelPos.X;
        Assert.InRange(dragged, 30, 60);

        screen.Object.FindBelow("goBlockCondition")!.SetActive(true);
        Drag(map, by: 60);
        Assert.Equal(dragged, map.PanelPos.X);
        // Code may still move the covered map, but only to its edge: -9999 ends at -300.
        map.SetMove(new Vector2(-9999, 0));
        Assert.Equal(-300, map.PanelPos.X);
    }

    [Fact]
    public void Element_makes_room_for_the_chat_while_that_is_shown()
    {
        var element = Find<UILayoutAdjusterByChat>().Object.Rect!;
        var strip = screen.Object.FindBelow("strip")!;
        float home = element.AnchoredPosition.Y;
        UILayoutAdjusterByChat.Strip = strip.Rect;

        // Shown twice in a row, the strip must still lift the element by 70 in all, not by 140;
        // hidden, it must let it back to its first height.
        foreach (bool isShown in (bool[])[true, true, false])
        {
            strip.SetActive(isShown);
            UILayoutAdjusterByChat.UpdateAll();
            Assert.Equal(home + (isShown ? 70 : 0), element.AnchoredPosition.Y);
        }
    }

    [Fact]
    public void Used_button_has_its_category_saved()
    {
        // Saves that are already due go out first, so that after Clear the single save left to
        // find is the one the button caused.
        Play(5);
        TestPlayer.Server.Saves.Clear();
        Tap(screen, "btnSave");
        Play(5);
        Assert.Contains(nameof(eUserData.Train), Assert.Single(TestPlayer.Server.Saves).Categories);
    }

    [Fact]
    public void Hidden_label_no_longer_follows_the_language()
    {
        var label = Find<TextLocalizeInfoConditioner>().Get<Label>()!;
        string english = label.Text;
        label.Object.SetActive(false);
        // The step lets a frame pass while the label is hidden, before it is shown again and the
        // language changes.
        Step();
        label.Object.SetActive(true);

        LanguageManager.ChangeLanguage(eLanguage.kr);

        Assert.Equal(english, label.Text);
        Assert.NotEqual(english, TextOf(screen, "txtTitle"));
    }

    [Fact]
    public void Mini_view_makes_the_cells_up_to_the_one_that_is_asked_for()
    {
        var view = Find<MiniView>();
        var fifth = view.GetCell(4);
        // Asking for index 4 has made cells 0 to 4. Index 1 is among them, so the count must stay
        // at five.
        view.GetCell(1);
        Assert.Equal((5, 4), (fifth.Object.Parent!.Children.Count, fifth.Object.SiblingIndex));
    }

    [Fact]
    public void Figure_becomes_the_hero_with_its_weapon() =>
        Assert.Equal(AnimModelSpine.HeroFigureOf(eWeaponType.SPEAR), Find<FigureView>().Figure);

    [Fact]
    public void Buffs_stand_centred_and_close_the_gap()
    {
        var row = new SceneObject("Buffs", Sheet).Add<BuffUI>();
        Buff[] buffs = [new(null!), new(null!), new(null!)];
        foreach (var buff in buffs) row.RegisterBuff(buff);
        row.UnRegisterBuff(buffs[1]);
        // Removing the same buff again must change nothing.
        row.UnRegisterBuff(buffs[1]);

        // Two cells stand .6 apart around zero, hence -.3 and .3; the third buff has moved up into
        // the gap.
        Assert.Equal([(buffs[0], -.3f), (buffs[2], .3f)],
            row.Object.GetAllBelow<CellBuff>().Select(static cell => (cell.BindedBuff!, cell.Object.Position.X)));
    }

    T Find<T>() where T : Component => screen.Object.GetBelow<T>()!;

    void Drag(Component element, float by)
    {
        var start = element.Object.Rect!.InWorld.Center;
        // The finger goes down, moves half the way, then the whole way, and lifts where it is. A
        // step after each report lets the game handle them one by one.
        foreach (var (action, share) in new[] { (PointerAction.Down, 0), (PointerAction.Move, .5f), (PointerAction.Move, 1), (PointerAction.Up, 1) })
        {
            Loop.Pointers.Report(new PointerEvent(action, 0, start + Vector2.UnitX * by * share));
            Step();
        }
    }
}
