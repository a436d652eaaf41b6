/*
 * Adds the sender's name and portrait to the text that the base cell writes; the player's own
 * messages differ by name colour.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Net.Chat;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Ranking;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A message with its sender's name and portrait.</summary>
public sealed class ChatObject : ChatBase
{
    static readonly Color OwnName = new(.97f, .97f, .44f), OtherName = new(.74f, .67f, .64f);

    Label txtName = null!;
    Image imgProfile = null!;

    public override void SetView(ChatTeamMessage data)
    {
        base.SetView(data);
        txtName.Text = data.name ?? "";
        txtName.Color = data.gameUserId == GrpcManager.GetUserUid() ? OwnName : OtherName;
        // The portrait comes from the guild's member data, not the message; a sender not found
        // there gets costume index 0.
        imgProfile.Picture = CellRanking.PortraitOf(GuildSystem.TryGetGuildMemberData(data.gameUserId, out var sender) ? sender.MetaData.CostumeIndex : 0);
    }
}
