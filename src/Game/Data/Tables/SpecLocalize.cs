/*
 * Carries one text row that SpecDataManager deserializes from JSON by property name and indexes by
 * key; LanguageManager chooses the language to show.
 */
namespace Thornvale.Game.Data.Tables;

/// <summary>One text of the game in all its languages.</summary>
public sealed class SpecLocalize
{
    public string? key { get; set; }
    public string? kr { get; set; }
    public string? en { get; set; }
    public string? de { get; set; }
    public string? es { get; set; }
    public string? pt { get; set; }
    public string? ru { get; set; }
    public string? cn_s { get; set; }
    public string? cn_t { get; set; }
    public string? jp { get; set; }
}
