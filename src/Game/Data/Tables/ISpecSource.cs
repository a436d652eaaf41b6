namespace Thornvale.Game.Data.Tables;

/// <summary>The server's side of the game data: the two documents, and their versions as the last version check announced them.</summary>
public interface ISpecSource
{
    int SpecVersion { get; }
    int LocalizationVersion { get; }

    /// <summary>The document's text, or null if the server refused.</summary>
    Task<string?> GetSpecDataAsync();

    /// <inheritdoc cref="GetSpecDataAsync"/>
    Task<string?> GetLocalizationDataAsync();
}
