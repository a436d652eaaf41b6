/*
 * Fills one row of the league's room ranking from a MartialArtsRankInfo. InitCell hands the parts
 * of the record to the setters and shows the row last. TierChange turns a rank into a step of -1,
 * 0 or 1, which SetTier adds to the current tier to pick the picture and the arrow.
 */
using Thornvale.Game.Ui.Ranking;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.League;

/// <param name="costume">The item whose icon is the portrait; 0 for the default one.</param>
/// <param name="tier">The room's tier; 1 is the highest.</param>
public sealed record MartialArtsRankInfo(bool isMyInfo, int rank, string nickName, int score, int costume, int tier);

/// <summary>A row of the room ranking, with the tier and reward that the current rank would earn.</summary>
public sealed class CellMartialArtsRank : Component
{
    /// <summary>
    /// The rank at which TierChange makes its exception for the bottom: a tier whose
    /// rank_relegation is 0 keeps the player in this place, even when rank_stay is lower.
    /// </summary>
    const int LastPlace = 10;

    static readonly Color _nameBgColor = Utils.GetColor("8A5A49"), _myNameBgColor = Utils.GetColor("433936");

    SceneObject goMyRankBG = null!, goTierUp = null!, goTierDown = null!;
    List<SceneObject> goRank = null!;
    Label txtRank = null!, txtNickName = null!, txtScore = null!, txtRewardGem = null!, txtRewardPoint = null!;
    Image imgNickNameBG = null!, imgCostume = null!, imgTier = null!;

    public Rect CachedRectTransform => Object.Rect!;

    /// <summary>-1 for a promotion, 1 for a relegation.</summary>
    public static int TierChange(SpecMartialArtsTier tier, int rank) =>
        rank == LastPlace && tier.rank_relegation == 0 || rank == 1 && tier.rank_promote == 0 ? 0
        : rank <= tier.rank_promote ? -1
        : rank <= tier.rank_stay ? 0
        : 1;

    public void InitCell(MartialArtsRankInfo rankInfo)
    {
        SetRank(rankInfo.rank, rankInfo.isMyInfo);
        SetNickName(rankInfo.nickName, rankInfo.isMyInfo);
        SetCostume(rankInfo.costume);
        SetTier(rankInfo.rank, rankInfo.tier);
        SetReward(rankInfo.tier, rankInfo.rank);
        SetScore(rankInfo.score);
        // The ranking popup hides all its rows before it fills them, so a filled row has to show
        // itself.
        Object.SetActive(true);
    }

    public void SetRank(int rank, bool isMyInfo)
    {
        // Ranks start at 1 and the list at 0, so rank 3 uses the object at index 2.
        goRank.ShowOnly(rank - 1);
        txtRank.Write(rank);
        // Ranks past the end of goRank show the number: with three objects, that begins at rank 4.
        txtRank.Object.SetActive(rank > goRank.Count);
        goMyRankBG.SetActive(isMyInfo);
    }

    public void SetNickName(string nickName, bool isMyInfo)
    {
        imgNickNameBG.Color = isMyInfo ? _myNameBgColor : _nameBgColor;
        txtNickName.Text = nickName;
    }

    public void SetCostume(int costumeId) => imgCostume.Picture = CellRanking.PortraitOf(costumeId);

    public void SetTier(int rank, int tier)
    {
        // With rank_promote 3 and rank_stay 7, rank 3 gives -1, rank 7 gives 0 and rank 8 gives 1.
        // A tier without a row in the game data counts as no change.
        int change = SpecCall.GetMartialArtsTier(tier) is { } row ? TierChange(row, rank) : 0;
        // Tier 1 is the highest, so a promotion lowers the number: tier 3 with -1 shows the
        // picture of tier 2.
        imgTier.Picture = ResourceManager.GetMartialArtsTierResource(tier + change);
        goTierUp.SetActive(change < 0);
        goTierDown.SetActive(change > 0);
    }

    public void SetReward(int tier, int rank)
    {
        var reward = SpecCall.GetSpecMartialArtsSeasonReward(tier, rank);
        // A dash means that the game data has no reward for this tier and rank.
        txtRewardGem.Text = reward is null ? "-" : Utils.GetThousandCommaText(reward.item_count_1);
        txtRewardPoint.Text = reward is null ? "-" : Utils.GetThousandCommaText(reward.item_count_2);
    }

    public void SetScore(int score) => txtScore.Text = score == 0 ? "-" : Utils.GetThousandCommaText(score);
}
