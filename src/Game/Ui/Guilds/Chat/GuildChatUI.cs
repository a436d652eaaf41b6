/*
 * Shows the received guild messages in two forms at once, a single line and a list, and lets the
 * animator switch between three sizes. Every change of size goes through SetSize, which remembers
 * the size, plays its state and refills the views. New messages arrive through MessagesChanged and
 * reach both forms by way of UpdateGuildChat. The large size also opens the chat popup, which
 * calls ShowChatView when it closes.
 */
using Thornvale.Game.Net.Chat;
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The chat strip above the bottom bar: the newest line, or a short list. Its largest size is the chat popup.</summary>
public sealed class GuildChatUI : Component
{
    const string SmallState = "UI_GuildChat_S", MediumState = "UI_GuildChat_M", LargeState = "UI_GuildChat_L", ReturnState = "UI_GuildChat_LtoS";

    GuildChatLineUI uiGuildChatLine = null!;
    GuildChatListUI uiGuildChat = null!;
    Animator animator = null!;
    ChatViewType _chatViewType;

    public enum ChatViewType { ChatSmall = 0, ChatMedium = 1, ChatLarge = 2 }

    /// <summary>
    /// Up goes one step at a time, small to medium to large, and stays at large; down goes straight
    /// to small from any size.
    /// </summary>
    public ChatViewType GetChatViewType(bool isUp) =>
        !isUp ? ChatViewType.ChatSmall : _chatViewType == ChatViewType.ChatSmall ? ChatViewType.ChatMedium : ChatViewType.ChatLarge;

    public void UpdateGuildChat(IReadOnlyCollection<ChatTeamMessage> messages, bool history)
    {
        // If no message can be displayed, the line keeps the text it has.
        if (messages.LastOrDefault(GuildChatListUI.IsDisplayable) is { } newest) uiGuildChatLine.UpdateGuildChat(newest);
        if (history) uiGuildChat.UpdateGuildChatHistory(messages);
        else uiGuildChat.UpdateGuildChat(messages, false);
    }

    public void HideGuildChatUI()
    {
        if (!Object.IsActiveSelf) return;
        uiGuildChatLine.ResetGuildChat();
        uiGuildChat.ResetGuildChat();
        Object.SetActive(false);
    }

    /// <summary>The chat popup has closed.</summary>
    public void ShowChatView() => SetSize(ChatViewType.ChatSmall, ReturnState);

    public void OnClickChatView(bool isUp)
    {
        var size = GetChatViewType(isUp);
        SetSize(size, StateOf(size));
        if (size == ChatViewType.ChatLarge) PopupManager.Show<PopupGuildChat_L>();
    }

    public void OnClickOpenL()
    {
        SetSize(ChatViewType.ChatLarge, LargeState);
        PopupManager.Show<PopupGuildChat_L>()?.ShowInputField();
    }

    protected override void Enabled()
    {
        Subscribe(GuildChatSystem.MessagesChanged, OnMessagesChanged);
        OnMessagesChanged(false);
        StartRoutine(RestoreSize());
    }

    /// <summary>The animator is enabled after the strip, and then starts its first state.</summary>
    IEnumerator<Pause> RestoreSize()
    {
        yield return Pause.EndOfFrame;
        // This must come before the line below, because for the small size SetSize writes the
        // newest displayable message, which would replace a notice.
        SetSize(_chatViewType, _chatViewType == ChatViewType.ChatSmall ? ReturnState : StateOf(_chatViewType));
        // Also a notice, which the updates pass over.
        if (GuildChatSystem.RecvMessages.LastOrDefault() is { } newest) uiGuildChatLine.UpdateGuildChat(newest);
    }

    static string StateOf(ChatViewType size) => size switch { ChatViewType.ChatSmall => SmallState, ChatViewType.ChatMedium => MediumState, _ => LargeState };

    void OnMessagesChanged(bool history) => UpdateGuildChat(GuildChatSystem.RecvMessages, history);

    void SetSize(ChatViewType size, string state)
    {
        // The size is stored even while the strip is not running; RestoreSize then applies it when
        // the strip is next enabled.
        _chatViewType = size;
        if (!IsRunning) return;
        animator.Play(state);
        uiGuildChatLine.ShowGuildChat(size == ChatViewType.ChatSmall);
        // Forced, so each change of size leaves the list at its newest message.
        uiGuildChat.UpdateGuildChat(GuildChatSystem.RecvMessages, true);
        if (size == ChatViewType.ChatSmall) OnMessagesChanged(false); // the line can be fitted only while it is shown
    }
}
