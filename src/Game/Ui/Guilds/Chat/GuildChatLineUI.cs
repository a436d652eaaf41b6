using Thornvale.Game.Net.Chat;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The strip's single line. A message that is too long for it ends in an ellipsis.</summary>
public sealed class GuildChatLineUI : Component
{
    /// <summary>The gap after the name, and the width of the ellipsis.</summary>
    const float Reserve = 36;

    Label txtName = null!, txtChat = null!;

    public void UpdateGuildChat(ChatTeamMessage message) => UpdateGuildChat(message.name ?? "", message.text.LocalizeBotPhrase());

    public void UpdateGuildChat(string sender, string chat)
    {
        (txtName.Text, txtChat.Text) = (sender, chat.ReplaceLineEndings(" "));
        float room = Object.Rect!.Width - txtName.Lines.Size.X - Reserve, start = txtChat.PenAt(0).X;
        var fitting = txtChat.Text.EnumerateRunes().TakeWhile((_, index) => txtChat.PenAt(index + 1).X - start <= room).ToList();
        if (fitting.Count < txtChat.Count) txtChat.Text = string.Concat(fitting) + "…";
    }

    public void ResetGuildChat() => UpdateGuildChat("", "");

    public void ShowGuildChat(bool show)
    {
        txtName.Object.SetActive(show);
        txtChat.Object.SetActive(show);
    }
}
