using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.App;

/// <content>Leaving the account. Each way saves what can be saved, and ends the game: the next start finds another player, or none.</content>
public sealed partial class LogInManager
{
    const float SecondsUntilExit = 5;

    /// <summary>Opens another account of the player on this device, at the next start. Nothing is given up before its login has succeeded.</summary>
    /// <param name="authPlatform">Google or Apple; for others nothing happens.</param>
    public static async GameTask TryChangePlatform(AuthPlatform authPlatform, string authId)
    {
        if (authPlatform is not (AuthPlatform.Google or AuthPlatform.Apple)) return;
        await SaveAndLock();
        if (!await NetworkManager.RequestPlatform(grpc => grpc.SwitchAccountAsync(authPlatform, authId)))
        {
            PDManager.SAVE_LOCK = false;
            PopupManager.ShowToast("PopupOption_Switch_Platform_Failed".Localize());
            return;
        }
        FlushPlayerFiles();
        RememberPlatform(authPlatform);

        Run.AfterRealtime(SecondsUntilExit, Utils.ExitGame);
        PopupManager.Show<PopupCommon>()?.SetData(false, "SelectAccount_Peristalsis_Title".Localize(),
            "SelectAccount_Peristalsis_Desc".Localize(), eCommonPopupKenType.NORMAL,
            (true, "Common_Confirm".Localize(), Utils.ExitGame), (false, "", null), null);
    }

    public static async GameTask LogOut()
    {
        await SaveAndLock();
        FlushLocalData();
        Utils.ExitGame();
    }

    /// <summary>Nothing changes unless the server has deleted the account: a guest's files are his only way back to it.</summary>
    public static async GameTask DeleteAccount()
    {
        PDManager.SAVE_LOCK = true;
        if (await NetworkManager.RequestUnRegisterUserData() is null)
        {
            PDManager.SAVE_LOCK = false;
            PopupManager.ShowToast("PopupOption_AccountRemove_Failed".Localize());
            return;
        }
        FlushLocalData();
        Utils.ExitGame();
    }

    /// <summary>The device forgets the player, and the texts, whose language may have been his.</summary>
    public static void FlushLocalData()
    {
        GrpcManager.Instance.DeleteLocalData();
        FlushPlayerFiles();
    }

    static void FlushPlayerFiles()
    {
        foreach (string file in (string[])
        [
            LAST_SAVED_UUID_PATH, LAST_LOGIN_KEY_PATH, PDManager.USER_DATA_LOCAL_SAVE_PATH,
            SpecDataManager.SPEC_LOCALIZE_DATA_CACHING_PATH, SpecDataManager.SPEC_LOCALIZE_VERSION_CACHING_PATH,
        ]) Files.Delete(file);
    }

    static async GameTask SaveAndLock()
    {
        await PDManager.SaveImmediatelyAll(SaveType.Sync);
        PDManager.SAVE_LOCK = true;
    }
}
