/*
 * Takes a name from the input field, tests it locally and then by a server request. CheckNickName
 * only reports whether it is available; ApplyNickName has it set, stores the name that the server
 * returns, refreshes the guild's member data and closes the popup. Both pass through MayAsk first,
 * and isSetting keeps further requests out while a name is being set.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Asks for a nickname and sends it to the server. The first one is free.</summary>
[Popup(ePopupType.NICKNAME)]
public sealed class PopupNickName : PopupBase
{
    InputField inputField = null!;
    Label txtWarning = null!;
    SceneObject goButtonClose = null!, goButtonFree = null!;
    PayButton goButtonGem = null!;
    bool isSetting;

    static long Price => (long)SpecCall.Option(eOption.NICKNAME_CHANGE_GEM_COST);

    public static bool IsFree() => PDManager.Data.Profile.Nickname.Length == 0;

    /// <summary>
    /// The price is inclusive: at a price of 300, a balance of 300 passes and 299 does not. A
    /// player without a name passes with any balance.
    /// </summary>
    public static bool CanCost() => IsFree() || PDManager.Data.Currency.GetAmount(eCurrencyType.GEM) >= Price;

    public override void Show()
    {
        base.Show();
        // The instance may be shown again, so the previous name and warning are cleared.
        inputField.Text = txtWarning.Text = "";
        inputField.Focus();
        goButtonFree.SetActive(IsFree());
        goButtonGem.Object.SetActive(!IsFree());
        goButtonGem.SetPrice(eCurrencyType.GEM, Price);
    }

    /// <summary>Without the close button, only setting a name closes the popup.</summary>
    public void SetCloseButtonActive(bool isActive) => goButtonClose.SetActive(isActive);

    public void OnTyping()
    {
        txtWarning.Text = "";
        // It was about another name.
        PopupManager.GetOpened<PopupToast>()?.ClearAndCheckRun(eToastType.NORMAL);
    }

    /// <summary>Asks the server whether the name is available, without taking it.</summary>
    public void CheckNickName()
    {
        if (MayAsk()) _ = TryCheckNickName(inputField.Text);
    }

    public void ApplyNickName()
    {
        SoundManager.PlayClick();
        if (MayAsk()) _ = TrySetNickName(inputField.Text);
    }

    /// <summary>Returns true for a valid name; otherwise shows the warning.</summary>
    public bool CheckWarningState(eNickNameValid result)
    {
        txtWarning.Text = result switch
        {
            eNickNameValid.ContainBadWord => "PopupNickName_Warning_BadWord".Localize(),
            eNickNameValid.ContainSpecialWord => "PopupNickName_Warning_SpecialWord".Localize(),
            eNickNameValid.MinLength => "PopupNickName_Warning_Too_Short".Localize(LanguageManager.MinWordAmount),
            eNickNameValid.MaxLength => "PopupNickName_Warning_Too_Long".Localize(LanguageManager.MaxWordAmount),
            _ => "",
        };
        return result == eNickNameValid.Valid;
    }

    /// <summary>
    /// The back key also ends here through OnBack, so hiding the button blocks both ways out.
    /// </summary>
    public override void OnClickClose()
    {
        if (goButtonClose.IsActiveSelf) base.OnClickClose();
    }

    bool MayAsk()
    {
        // The input block does not stop the Enter key, and a second request would be charged again.
        if (!IsOpen || isSetting) return false;
        inputField.Focus();
        // Cost comes first, so a player short of gems sees that warning even when the name is
        // invalid too.
        if (CanCost()) return CheckWarningState(LanguageManager.IsValidNickName(inputField.Text));
        txtWarning.Text = "Currency_Lack_GEM".Localize();
        return false;
    }

    async GameTask TryCheckNickName(string name)
    {
        // The pattern also fails on a null response, which therefore never counts as available.
        if (await NetworkManager.RequestCheckNickName(name) is not { NicknameInfo.IsDup: false })
        {
            WarnOfDuplicate();
            return;
        }
        txtWarning.Text = "";
        PopupManager.ShowToast("PopupNickName_Available".Localize());
    }

    async GameTask TrySetNickName(string name)
    {
        if (await Ask(name) is not { NicknameInfo: { IsDup: false } given })
        {
            WarnOfDuplicate();
            return;
        }
        PDManager.Data.Profile.ChangeNickName(given.NickName);
        LogManager.HARD_CURRENCY_SPENT(eCurrencyType.GEM, Price, "nickname", "nickname_change");
        _ = GuildSystem.UpdateMemberMetadataAsync(true);
        // The base method is called directly because the override refuses while the close button
        // is hidden, and a mandatory naming could then never finish.
        base.OnClickClose();
    }

    async GameTask<UserNicknameResponse?> Ask(string name)
    {
        isSetting = true;
        // The flag is cleared even if the request throws; otherwise MayAsk would refuse every
        // later attempt.
        try
        {
            return await NetworkManager.RequestSetUserNickName(name);
        }
        finally
        {
            isSetting = false;
        }
    }

    void WarnOfDuplicate() => txtWarning.Text = "PopupNickName_Warning_Duplicated".Localize();
}
