/*
 * Adds a name field and a price to the shared GuildForm settings and founds the guild from them.
 * Show resets the form and sets the price; typing updates the button, the warning and the counter
 * through OnValueChangedGuildName.
 */
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The form that founds a guild.</summary>
public sealed class GuildCreateView : GuildForm
{
    InputField inputName = null!;
    PayButton btnGuildCreate = null!;
    Label txtGuildLength = null!;
    SceneObject goGuildNameWarning = null!, goGuildNameEditDelete = null!;

    public void Show()
    {
        Refresh();
        btnGuildCreate.SetPrice(eCurrencyType.GEM, GuildSystem.CreationPrice);
    }

    public void Refresh()
    {
        Fill(stGuildLogo.Default, "", GuildJoinType.Auto, 0);
        inputName.SetQuietly("");
        // The quiet reset above needs this call to bring the button, warning and counter in line
        // with the empty name.
        OnValueChangedGuildName("");
    }

    public void OnValueChangedGuildName(string value)
    {
        btnGuildCreate.IsBlocked = value.Length == 0;
        goGuildNameWarning.SetActive(value.Length == 0);
        goGuildNameEditDelete.SetActive(value.Length > 0);
        txtGuildLength.Text = GuildTexts.Counter(value.Length, LanguageManager.MaxWordAmount, LanguageManager.IsValidNickName(value));
    }

    public void OnClickGuildNameDelete()
    {
        inputName.Focus();
        inputName.Text = "";
    }

    public void OnClickLogoEdit() => _ = TryEmblemEdit();

    public async GameTask OnClickCreate()
    {
        // The checks run from the form's own fields to the price, and the request is sent last.
        // The first failing check reports itself and ends the click, so the player sees one
        // message at a time.
        if (inputName.Text.Length == 0) GuildTexts.Toast("PopupGuild_Warning_Empty");
        else if (!CheckWarningState(LanguageManager.IsValidNickName(inputName.Text), isName: true) || !CheckDescription()) return;
        else if (!GuildSystem.CanPayCreation) GuildTexts.Toast("PopupGuild_Warning_Not_Enough_Jewel");
        else if (await GuildSystem.TryCreateGuildAsync(inputName.Text, JoinType, inputDesc.Text, Logo, MinimumStage, 0)) PopupGuildList.GoToHall();
    }
}
