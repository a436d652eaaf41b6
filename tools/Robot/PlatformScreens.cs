/*
 * Supplies actions that open the sign-in and support screens, keyed by name, and the control to
 * leave unpressed.
 */
using Thornvale.Game.Ui.Platform;

namespace Thornvale.Robot;

public sealed class PlatformScreens : FeatureScreens
{
    /// <summary>
    /// Each read builds a new dictionary; nothing opens until an action is invoked.
    /// </summary>
    public override Dictionary<string, Action> Samples => new()
    {
        ["sign_in"] = static () => _ = SignInSheet.Open(),
        ["support"] = static () => HelpshiftManager.Instance!.ShowFAQs(),
        ["support_report"] = static () => HelpshiftManager.Instance!.ShowConversation(),
    };

    /// <summary>Linking would change the account under the walk.</summary>
    public override string[] NotPressed => ["goButtonLogInGoogleOn"];
}
