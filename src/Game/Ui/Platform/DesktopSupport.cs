using Newtonsoft.Json;

namespace Thornvale.Game.Ui.Platform;

/// <summary>Support without a service behind it: built-in answers, and reports that are saved in the data folder.</summary>
public sealed class DesktopSupport : ISupportService
{
    /// <summary>The numbers of the questions in each section. Section numbers start at 1.</summary>
    static readonly int[][] Sections = [[1, 2, 3], [4, 5, 6]];

    IReadOnlyDictionary<string, string>? user;
    string language = "";

    /// <summary>There is no service to connect to.</summary>
    public void Install(string platformId, string domain, IReadOnlyDictionary<string, object> config) { }

    public void SetLanguage(string code) => language = code;

    public void Login(IReadOnlyDictionary<string, string> userDetails) => user = userDetails;

    public void Logout() => user = null;

    public void ShowFAQs(IReadOnlyDictionary<string, object> options) => Show(Sections.SelectMany(static section => section), options);

    public void ShowFAQSection(short section, IReadOnlyDictionary<string, object> options) => Show(Sections.ElementAtOrDefault(section - 1) ?? [], options);

    public void ShowSingleFAQ(short faq, IReadOnlyDictionary<string, object> options) =>
        Show(Sections.SelectMany(static section => section).Where(number => number == faq), options);

    public void ShowConversation(IReadOnlyDictionary<string, object> options) => SupportReportSheet.Open(message => SaveReport(message, options));

    void Show(IEnumerable<int> questions, IReadOnlyDictionary<string, object> options) => SupportSheet.Open([.. questions], () => ShowConversation(options));

    /// <returns>The name of the file in the data folder.</returns>
    string SaveReport(string message, IReadOnlyDictionary<string, object> options)
    {
        string name = $"reports/{Clock.Now:yyyy-MM-dd_HHmmss}.json";
        var report = new { message, version = Application.Version, language, user, options };
        Loop.Current.Files.Write(name, System.Text.Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(report, Formatting.Indented)));
        return name;
    }
}
