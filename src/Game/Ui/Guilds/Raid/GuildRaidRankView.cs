/*
 * Lists the raid ranking and decides when the player's pinned row is needed. ResetRaidInfo fills
 * both from the current raid info, and while the list moves, each LateUpdate checks again whether
 * the player's own cell is among the list's cells.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The members' raid levels. The player's own row is pinned below the list while it is not in view.</summary>
public sealed class GuildRaidRankView : Component
{
    CellList _scroller = null!;
    CellGuildRaidRanking cellTemplate = null!, myCell = null!;
    bool isMoving;

    public void Init() => ResetRaidInfo();

    public void ResetRaidInfo()
    {
        var raid = GuildSystem.GuildRaidInfo;
        _scroller.Show(raid?.rank_lists ?? [], cellTemplate, static (cell, info) => cell.SetData(info));
        myCell.Object.SetActive(true);
        // Without an entry the player gets one made from the profile name and user id, so the
        // pinned row still has a name and counts as theirs.
        myCell.SetData(raid?.MyEntry ?? new GuildRankListInfo { NickName = PDManager.Data.Profile.Nickname, Uid = GrpcManager.GetUserUid() });
        // Comes last, because it may hide the row that was activated above.
        UpdatePinnedRow();
    }

    protected override void Enabled() => Subscribe(_scroller.Scroll.MovingChanged, OnMovingChanged);

    protected override void LateUpdate()
    {
        if (isMoving) UpdatePinnedRow();
    }

    void OnMovingChanged(bool isSo) => isMoving = isSo;

    void UpdatePinnedRow() => myCell.Object.SetActive(!_scroller.Cells<CellGuildRaidRanking>().Any(static cell => cell.IsMe));
}
