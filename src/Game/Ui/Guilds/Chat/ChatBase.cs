using Thornvale.Game.Net.Chat;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A cell of the chat list.</summary>
public abstract class ChatBase : Component
{
    protected Label txtChat = null!;

    public virtual void SetView(ChatTeamMessage data) => txtChat.Text = data.text.LocalizeBotPhrase();
}
