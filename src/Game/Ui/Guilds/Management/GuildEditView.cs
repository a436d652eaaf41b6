/*
 * Fills the shared form with the current guild's settings and sends them back when confirmed.
 * Without a guild, Show returns before Fill, which is what activates the view, so nothing appears.
 */
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The master's form for the guild's settings. The name cannot be changed.</summary>
public sealed class GuildEditView : GuildForm
{
    Label txtGuildName = null!;

    public void Show()
    {
        if (GuildSystem.MyGuild is not { } guild) return;
        Fill(GuildSystem.GuildLogo, guild.Description.LocalizeBotPhrase(), guild.JoinType, guild.MinimumRequiredValue);
        txtGuildName.Text = guild.Name;
    }

    public GameTask OnClickEditEmblem() => TryEmblemEdit();

    public async GameTask OnClickChange()
    {
        // The request is not sent with a refused description. If the update fails, the popup stays
        // open with the entered settings.
        if (!CheckDescription() || !await GuildSystem.UpdateGuildInfoAsync(null, Logo, inputDesc.Text, MinimumStage, JoinType)) return;
        PopupManager.Hide<PopupGuildLeader>();
        GuildTexts.Toast("PopupGuild_Toast_Change_Completed");
    }
}
