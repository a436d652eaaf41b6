/*
 * Opens the prologue's cutscene as a popup that is only read, and names two buttons not to press.
 */
namespace Thornvale.Robot;

public sealed class StoryScreens : FeatureScreens
{
    public override string[] NotPressed => ["goEnterButton", "goRetryButton"];

    public override Dictionary<ePopupType, Action> OnlyRead => new()
    {
        [ePopupType.PROLOGUE_CUTSCENE] = static () => PopupManager.Show(ePopupType.PROLOGUE_CUTSCENE),
    };
}
