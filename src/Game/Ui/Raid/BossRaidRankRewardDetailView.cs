using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Raid;

/// <summary>Lists the raid coins that each final rank brings: the first places one by one, the others by their share of all players.</summary>
public sealed class BossRaidRankRewardDetailView : SubPanel
{
    List<BossRaidRankRewardInfo> listInfo = null!;
    bool _initialized;

    public void Show()
    {
        Open();
        if (!_initialized) InitView();
        _initialized = true;
    }

    public void InitView()
    {
        foreach (var info in listInfo)
        {
            (info.txtRange.Text, info.txtValue.Text) = info.type switch
            {
                BossRaidRankRewardInfo.ByRank when SpecCall.GetBossRaidRankingIntegerType(info.rowId) is { } row =>
                    ("BossRaidRanking_Place".Localize(row.rank_min == row.rank_max ? $"{row.rank_min}" : $"{row.rank_min}-{row.rank_max}"),
                        Utils.GetThousandCommaText(row.reward_item_count_1)),
                BossRaidRankRewardInfo.ByShare when SpecCall.GetBossRaidRankingRatioType(info.rowId) is { } row =>
                    ("BossRaidRanking_Share".Localize(row.rank_max), Utils.GetThousandCommaText(row.reward_item_count_1)),
                _ => ("", ""),
            };
        }
    }

    public override void Hide()
    {
        if (IsOpen) SoundManager.PlaySFX(SFX.sfx_popup_close);
        base.Hide();
    }
}

/// <summary>A line of the reward panel; the template names its table and row.</summary>
public sealed class BossRaidRankRewardInfo : Component
{
    public const int ByRank = 0, ByShare = 1;

    public int type, rowId;
    public Label txtRange = null!, txtValue = null!;
}
