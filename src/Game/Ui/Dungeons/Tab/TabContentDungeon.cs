/*
 * Switches the dungeon page between the dungeon list and the story chapters. Opening the page
 * selects the list, binds its cells again and holds the scroll position at the top for a moment.
 * OnTabSelected keeps one side visible at a time, and closing the page closes the chapters too.
 */
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The dungeon page, with one tab for the dungeon list and one for the story chapters.</summary>
[TabContent(eTabMenuType.DUNGEON)]
public sealed class TabContentDungeon : TabContentMuffling
{
    const float HoldAtTopSeconds = .25f;
    const int DungeonsTab = 0, AdventuresTab = 1;

    UCTabGroup tabGroup = null!;
    DungeonView dungeonView = null!;
    ScrollView scrollView = null!;
    Grid layoutGroup = null!;
    TabContentAdventure adventure = null!;

    public ScrollView ScrollView => scrollView;

    public Grid LayoutGroup => layoutGroup;

    public override void Open()
    {
        base.Open();
        tabGroup.SelectTab(DungeonsTab);
        // Called here directly, so that the list is shown and bound on every opening.
        OnTabSelected(DungeonsTab);
        StartRoutine(ForceScrollViewSet(), nameof(ForceScrollViewSet));
    }

    public override void Close()
    {
        base.Close();
        adventure.Close();
    }

    public void InitView() => dungeonView.Init();

    public void OnTabSelected(int tab)
    {
        scrollView.Object.SetActive(tab == DungeonsTab);
        if (tab == AdventuresTab)
        {
            adventure.Open();
            return;
        }

        adventure.Close();
        SoundManager.OnLowpass();   // closing the adventure tab turns the filter off
        InitView();
    }

    public IEnumerator<Pause> ForceScrollViewSet()
    {
        float elapsed = 0;
        // Sets the position at least once, then again at each frame end until a quarter of a
        // second of real time has passed, so a position changed meanwhile is put back.
        do
        {
            scrollView.Position = Vector2.Zero;
            elapsed += Time.RealDelta;
            yield return Pause.EndOfFrame;
        }
        while (elapsed < HoldAtTopSeconds);
    }
}
