/*
 * Takes a new comment from the player, checks it and stores it in the member's metadata. Each Show
 * starts from an empty field, and the counter follows the typing. The confirming click validates
 * the text again, shows a warning in place if it is refused, and otherwise updates the metadata,
 * sends it and closes.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Edits the line that other members see under the player's name.</summary>
[Popup(ePopupType.GUILD_COMMENT)]
public sealed class PopupGuildUserCommentEdit : PopupBase
{
    const int Limit = LanguageManager.GuildCommentMaxWordAmount;

    InputField inputComment = null!;
    Label txtWarning = null!, txtLength = null!;

    public override void Show()
    {
        base.Show();
        inputComment.SetQuietly("");
        inputComment.Focus();
        txtWarning.Text = "";
        // The field was set quietly, so the counter is brought to zero by hand.
        OnValueChangedInput("");
    }

    /// <summary>
    /// Marks the counter as too long only above Limit; a text of exactly Limit characters still
    /// counts as valid.
    /// </summary>
    public void OnValueChangedInput(string value) =>
        txtLength.Text = GuildTexts.Counter(value.Length, Limit, value.Length > Limit ? eNickNameValid.MaxLength : eNickNameValid.Valid);

    public async GameTask OnClickComment()
    {
        var result = LanguageManager.IsValidGuildComment(inputComment.Text);
        if (result == eNickNameValid.ContainBadWord) txtWarning.TextLocalize("PopupGuild_Warning_Comment_BadWord");
        else if (result == eNickNameValid.MaxLength) txtWarning.TextLocalize("PopupGuild_Warning_Comment_Too_Long", Limit);
        else if (GuildSystem.MyGuildMember is { } own)
        {
            own.MetaData.UpdateIntroduceMsg(inputComment.Text);
            GuildTexts.Toast(await GuildSystem.UpdateMemberMetadataAsync(true) ? "PopupGuild_Toast_Comment_Success" : "PopupGuild_Toast_Comment_Fail");
            OnClickClose();
        }
    }
}
