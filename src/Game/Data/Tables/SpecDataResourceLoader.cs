namespace Thornvale.Game.Data.Tables;

public static class SpecDataResourceLoader
{
    /// <summary>Always null: the client packs no copy of the game data document, which comes from the server.</summary>
    public static string? LoadSpecData() => null;
}
