using Thornvale.Game.Systems.League;

namespace Thornvale.Game.Ui.League;

/// <summary>Formats tiers and room numbers for the league screens.</summary>
static class LeagueTexts
{
    public static string Room => $"(#{MartialArtsManager.RoomNumber})";

    public static void ShowTier(Image mark, Label name, int tier)
    {
        mark.Picture = ResourceManager.GetMartialArtsTierResource(tier);
        name.TextLocalize($"MartialArtsTier_{tier}");
    }
}
