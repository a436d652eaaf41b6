/*
 * Lets a timeline start a step of the scenario: when a clip awakes, the mixer passes its key to
 * the current battle, which must be a ScenarioBattleController for the cast to succeed.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Pauses the timeline for a step of the scenario table.</summary>
public sealed class ScenarioTrack : CustomTrack<ScenarioClip, ScenarioMixerBehaviour>;

public sealed class ScenarioClip : CustomClip<ScenarioBehaviour>;

public sealed class ScenarioBehaviour : CustomePlayableBehaviour
{
    public string stepKey = "";
}

public sealed class ScenarioMixerBehaviour : CustomMixerBehaviour<Component>
{
    protected override void OnClipAwake(CustomePlayableBehaviour clip) =>
        ((ScenarioBattleController)InGameManager.Battle!).PlayTimelineByStepKey(((ScenarioBehaviour)clip).stepKey);
}
