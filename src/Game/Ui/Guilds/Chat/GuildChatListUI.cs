using JetBrains.Annotations;
using Thornvale.Game.Net.Chat;
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The message list of the strip and of the chat popup. Reaching its top asks for older messages.</summary>
public sealed class GuildChatListUI : Component
{
    CellList scroller = null!;
    ChatObject chatObjectPrefab = null!;
    List<ChatTeamMessage> _datas = [];

    [PublicAPI]
    public CellList Scroller => scroller;

    /// <summary>Whether the list was at its end when it last came to rest.</summary>
    public bool IsScrollEnd { get; private set; } = true;

    /// <summary>Notices have no text, or a custom type.</summary>
    public static bool IsDisplayable(ChatTeamMessage message) => !string.IsNullOrEmpty(message.text) && message.customType.Length == 0;

    public bool IsShowLastMessage() => scroller.IsAtEnd;

    /// <summary>Follows new messages only if the list was at its end, or if forced.</summary>
    public void UpdateGuildChat(IEnumerable<ChatTeamMessage> messages, bool force)
    {
        bool follows = force || IsShowLastMessage();
        Reload(messages);
        if (follows) scroller.Position = scroller.ScrollSize;
    }

    /// <summary>Adds older messages above, and keeps the lines in view in their place.</summary>
    public void UpdateGuildChatHistory(IEnumerable<ChatTeamMessage> messages)
    {
        float fromEnd = scroller.ScrollSize - scroller.Position;
        Reload(messages);
        scroller.Position = scroller.ScrollSize - fromEnd;
    }

    public void ResetGuildChat() => Reload([]);

    protected override void Enabled() => Subscribe(scroller.Scroll.MovingChanged, OnScrollingChanged);

    void Reload(IEnumerable<ChatTeamMessage> messages)
    {
        _datas = [.. messages.Where(IsDisplayable)];
        scroller.Show(_datas, chatObjectPrefab, static (cell, message) => cell.SetView(message), keepsPosition: true);
    }

    void OnScrollingChanged(bool isScrolling)
    {
        if (isScrolling) return;
        IsScrollEnd = scroller.IsAtEnd;
        if (scroller.Position < 1) GuildChatSystem.Command_RequestHistory();
    }
}
