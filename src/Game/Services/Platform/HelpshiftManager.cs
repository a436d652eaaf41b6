using System.Globalization;
using JetBrains.Annotations;
using Thornvale.Game.Net;

namespace Thornvale.Game.Services;

/// <summary>Opens customer support, and tells its staff who the player is and how far they have come.</summary>
public sealed class HelpshiftManager : GameObjectSingleton<HelpshiftManager>
{
    const string SectionInput = "sectionid", FaqInput = "faqidd";

    ISupportService _helpshiftX = null!;

    /// <summary>Supplies the platform of the last login, or "" for a guest.</summary>
    public Func<string> LoginPlatform { get; set; } = static () => "";

    /// <summary>In the dream theme the current data holds a blank profile.</summary>
    static PlayerData Account => PDManager.NormalThemeData;

    /// <summary>The custom issue fields of a conversation.</summary>
    public static Dictionary<string, Dictionary<string, string>> GetCifs() => new()
    {
        ["uid"] = Field(GrpcManager.GetUserUid()),
        ["nickname"] = Field(Account.Profile.Nickname),
        ["start_date"] = Field(Account.Profile.FirstLoginTimeSecond.ToDateTime()),
        ["last_login_date"] = Field(Account.Profile.LastLoginTimeSecond.ToDateTime()),
        ["payment"] = Field(Account.Purchase.GetTotalPurchasePrice()),
        ["device_id"] = Field(Application.DeviceId),
        ["platform"] = Field(Instance!.LoginPlatform() is { Length: > 0 } platform ? platform : "GUEST"),
        ["stage"] = Field(Account.Stage.BestStage),
    };

    public Dictionary<string, object> GetInstallConfig() => [];

    public Dictionary<string, object> GetConversationConfig() => new() { ["tags"] = new[] { "foo", "bar" }, ["customIssueFields"] = GetCifs() };

    public Dictionary<string, string> GetUserDetails() => new()
    {
        ["userId"] = $"{GrpcManager.GetUserUid()}", ["userEmail"] = "<your-user-email>", ["userName"] = Account.Profile.Nickname,
    };

    public void ShowFAQs()
    {
        if (LanguageManager.GetHelpShiftLanguageCode() is { Length: > 0 } code) _helpshiftX.SetLanguage(code);
        _helpshiftX.ShowFAQs(GetConversationConfig());
    }

    public void ShowConversation() => _helpshiftX.ShowConversation(GetConversationConfig());

    [PublicAPI]
    public void ShowFAQSection()
    {
        if (ReadNumber(SectionInput) is { } section) _helpshiftX.ShowFAQSection(section, GetConversationConfig());
    }

    [PublicAPI]
    public void ShowSingleFAQ()
    {
        if (ReadNumber(FaqInput) is { } faq) _helpshiftX.ShowSingleFAQ(faq, GetConversationConfig());
    }

    public void Login() => _helpshiftX.Login(GetUserDetails());

    public void Logout() => _helpshiftX.Logout();

    /// <summary>The hook for custom calls of the support service. Empty because the game needs only the standard ones above.</summary>
    [PublicAPI]
    public void CustomizedApi() { }

    protected override void Created()
    {
        base.Created();
        _helpshiftX = PlatformServices.Support;
        _helpshiftX.Install(PlatformSettings.Current.SupportPlatformId, PlatformSettings.Current.SupportDomain, GetInstallConfig());
    }

    static Dictionary<string, string> Field(object value) =>
        new() { ["type"] = "singleline", ["value"] = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "" };

    static short? ReadNumber(string inputName) =>
        short.TryParse(Loop.Current.Scene.Root.FindBelow(inputName)?.Get<InputField>()?.Text, out short number) ? number : null;
}
