using Thornvale.Game.Net.Chat;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The strip's single line.</summary>
public sealed class GuildChatLineUI : Component
{
    /// <summary>Keeps a long message from shrinking the line; the strip clips the rest anyway.</summary>
    const int LongestPreview = 80;

    Label txtName = null!, txtChat = null!;

    public void UpdateGuildChat(ChatTeamMessage message) => UpdateGuildChat(message.name ?? "", message.text ?? "");

    public void UpdateGuildChat(string sender, string chat) =>
        (txtName.Text, txtChat.Text) = (sender, chat[..Math.Min(chat.Length, LongestPreview)].ReplaceLineEndings(" "));

    public void ResetGuildChat() => UpdateGuildChat("", "");

    public void ShowGuildChat(bool show)
    {
        txtName.Object.SetActive(show);
        txtChat.Object.SetActive(show);
    }
}
