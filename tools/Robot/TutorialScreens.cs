/*
 * Adds one sample screen, the tutorial guide popup set to the monster card tutorial.
 */
using Thornvale.Game.Tutorial;

namespace Thornvale.Robot;

public sealed class TutorialScreens : FeatureScreens
{
    public override Dictionary<string, Action> Samples => new()
    {
        ["card_guide"] = static () => PopupManager.Show<PopupTutorialGuide>()!.SetType(eTutorialType.MONSTER_CARD),
    };
}
