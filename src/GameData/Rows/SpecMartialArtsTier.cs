/*
 * Sets a tier's rank limits for promotion, staying and relegation.
 */
namespace Thornvale.GameData.Rows;

public sealed partial class SpecMartialArtsTier : SpecRow
{
    public int rank_promote;
    public int rank_stay;
    public int rank_relegation;
}
