namespace Thornvale.Game.Services;

/// <summary>Customer support. The options of a screen are attached to any conversation that the player starts from it.</summary>
public interface ISupportService
{
    void Install(string platformId, string domain, IReadOnlyDictionary<string, object> config);
    void SetLanguage(string code);
    void Login(IReadOnlyDictionary<string, string> userDetails);
    void Logout();
    void ShowFAQs(IReadOnlyDictionary<string, object> options);
    void ShowFAQSection(short section, IReadOnlyDictionary<string, object> options);
    void ShowSingleFAQ(short faq, IReadOnlyDictionary<string, object> options);
    void ShowConversation(IReadOnlyDictionary<string, object> options);
}
