/*
 * Lets a timeline end itself: when a clip with its flag set starts, the mixer makes the current
 * battle, which must be a ScenarioBattleController, quit the timeline; with the flag cleared the
 * clip does nothing.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Ends the cut scene, so that the story's flow goes on.</summary>
public sealed class StageControlTrack : CustomTrack<StageControlClip, StageControlMixerBehaviour>;

public sealed class StageControlClip : CustomClip<StageControlBehaviour>;

public sealed class StageControlBehaviour : CustomePlayableBehaviour
{
    public bool isQuitTimeline = true;
}

public sealed class StageControlMixerBehaviour : CustomMixerBehaviour<ScenarioBattleController>
{
    protected override void OnClipStart(CustomePlayableBehaviour clip)
    {
        if (((StageControlBehaviour)clip).isQuitTimeline) ((ScenarioBattleController)InGameManager.Battle!).TimelineController.QuitTimeline();
    }
}
