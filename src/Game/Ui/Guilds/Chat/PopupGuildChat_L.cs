/*
 * Runs the large chat on the same received messages as the strip and switches between a reading
 * view and a typing view. ShowInputFieldView makes the switch and empties the field each time, so
 * sending, cancelling and reopening all start from a blank text. MessagesChanged updates the list,
 * which holds its place when older messages are added.
 */
using Thornvale.Game.Net.Chat;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The large chat with its input field. A desktop has no on-screen keyboard, so the layout stays fixed while typing.</summary>
[Popup(ePopupType.GUILD_CHAT_L)]
public sealed class PopupGuildChat_L : PopupBase
{
    InputField inputFieldChat = null!;
    SceneObject goInputField = null!, goGuildChat = null!, goChatSendOn = null!, goChatSendOff = null!;
    GuildChatListUI uiGuildChat = null!;

    public override void Show()
    {
        base.Show();
        Subscribe(GuildChatSystem.MessagesChanged, OnMessagesChanged);
        ShowInputFieldView(false);
        uiGuildChat.UpdateGuildChat(GuildChatSystem.RecvMessages, true);
    }

    public override void Hide()
    {
        // The strip goes back to its small size along with the popup.
        LobbyUI.GuildChatUI?.ShowChatView();
        base.Hide();
    }

    public void UpdateGuildChat(IReadOnlyCollection<ChatTeamMessage> messages, bool history)
    {
        if (history) uiGuildChat.UpdateGuildChatHistory(messages);
        else uiGuildChat.UpdateGuildChat(messages, false);
    }

    public void ShowInputField()
    {
        ShowInputFieldView(true);
        inputFieldChat.Focus();
    }

    public void ShowInputFieldView(bool show)
    {
        inputFieldChat.SetQuietly("");
        // Called by hand after the quiet clearing, so that the send buttons match the empty field.
        CheckInputField();
        goGuildChat.SetActive(!show);
        goInputField.SetActive(show);
        if (show) uiGuildChat.UpdateGuildChat(GuildChatSystem.RecvMessages, true);
    }

    public void CheckInputField()
    {
        goChatSendOn.SetActive(inputFieldChat.Text.Length > 0);
        goChatSendOff.SetActive(inputFieldChat.Text.Length == 0);
    }

    public void ChatSendOn()
    {
        // Three spaces light the send button, yet trim to nothing: no message goes out and the
        // field still closes.
        string text = inputFieldChat.Text.Trim(' ');
        if (text.Length > 0) GuildChatSystem.SendTeamMessage(PDManager.NormalThemeData.Profile.GetUserNickName(), text);
        ShowInputFieldView(false);
    }

    public void ChatSendOff() => ShowInputFieldView(false);

    void OnMessagesChanged(bool history) => UpdateGuildChat(GuildChatSystem.RecvMessages, history);
}
