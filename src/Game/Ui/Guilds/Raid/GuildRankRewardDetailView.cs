/*
 * Opens the panel and builds one cell for each row of the guild rank reward table, read anew from
 * SpecCall on every Show.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Lists each member's reward by the guild's final rank.</summary>
public sealed class GuildRankRewardDetailView : SubPanel
{
    CellRepeater rows = null!;
    CellGuildRankReward cellTemplate = null!;

    public void Show()
    {
        Open();
        InitView();
    }

    public void InitView() => rows.Show(SpecCall.GetGuildRankRewardAll(), cellTemplate, static (cell, row) => cell.Init(row));

    public override void Hide()
    {
        // Tested before the base call, so hiding a panel that is not open stays silent.
        if (IsOpen) SoundManager.PlaySFX(SFX.sfx_popup_close);
        base.Hide();
    }
}
