namespace Thornvale.Robot;

public sealed class EventScreens : FeatureScreens
{
    /// <summary>They enter and leave the dream; a selected node has nothing to do; the costume plays a reveal.</summary>
    public override string[] NotPressed => ["goOn", "goOff", "btnWakeUp", "btnNode", "btnBuyCostume"];

    public override ePopupType[] WalkedApart => [ePopupType.DUNGEON_DREAM, ePopupType.SEASON_EVENT_SUMMER, ePopupType.SOUVENIR];
}
