/*
 * Scripts the tutorials for the gem and attribute dungeons. Spoken lines are numbered from 1,
 * while clicks and marker arguments share a second sequence from 0, which reaches 8 in the longer
 * script. HoldListAtTop is handed over as a step's action, so the dungeon page is looked up when
 * that action runs, not when the list is built.
 */
using Thornvale.Game.Ui.Dungeons;

namespace Thornvale.Game.Tutorial;

/// <summary>A tutorial that leads through the list of dungeons.</summary>
public abstract class DungeonTutorial : TutorialBase
{
    /// <summary>
    /// Both scripts attach this to the step right after marker 0.
    /// </summary>
    protected void HoldListAtTop() => HoldAtTop(Page<TabContentDungeon>().ScrollView);
}

public sealed class Tutorial_DUNGEON_GEM : DungeonTutorial
{
    public override eTutorialType tutorialType => eTutorialType.DUNGEON_GEM;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0),
        Ask(3, PAN, DOWN, marker: 1).Doing(HoldListAtTop).After(.5f),
        Ask(4, PAN, UP, marker: 2).After(.5f),
    ];
}

public sealed class Tutorial_DUNGEON_ATTRIBUTE : DungeonTutorial
{
    public override eTutorialType tutorialType => eTutorialType.DUNGEON_ATTRIBUTE;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Click(0),
        Say(2, PAN, UP).Doing(HoldListAtTop).After(.5f),
        Click(1),
        Say(3, PAN, UP).After(1),
        Click(2),
        Say(4, PAN, UP).After(1),
        Say(5, PAN, UP, marker: 3),
        Click(4),
        Say(6, PAN, DOWN, marker: 5).After(1),
        Say(7, PAN, DOWN, marker: 6),
        Say(8, PAN, UP),
        Click(7),
        Say(9, PAN, UP),
        Click(8),
    ];
}
