using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.App;

/// <content>
/// Switching, logging out and deleting the account. Each locks saving and quits the game, even if another program holds a file open that has
/// to be deleted: the server has already confirmed.
/// </content>
public sealed partial class LogInManager
{
    const float SecondsUntilExit = 5;

    /// <summary>Switches to another account from the next start on. Local files are deleted only after its login has succeeded.</summary>
    /// <param name="authPlatform">Google or Apple; for others nothing happens.</param>
    public static async GameTask TryChangePlatform(AuthPlatform authPlatform, string authId)
    {
        if (authPlatform is not (AuthPlatform.Google or AuthPlatform.Apple)) return;
        // The battle stops for good: whatever it reported after the login would count for the other account.
        NetworkManager.NetworkNotFineCount++;
        await SaveAndLock();
        if (!await NetworkManager.RequestPlatform(grpc => grpc.SwitchAccountAsync(authPlatform, authId)))
        {
            NetworkManager.NetworkNotFineCount--;
            PDManager.SAVE_LOCK = false;
            PopupManager.ShowToast("PopupOption_Switch_Platform_Failed".Localize());
            return;
        }
        FlushPlayerFiles();
        RememberPlatform(authPlatform);

        Run.AfterRealtime(SecondsUntilExit, Utils.ExitGame);
        PopupManager.Show<PopupCommon>()?.SetData(true, "SelectAccount_Peristalsis_Title".Localize(),
            "SelectAccount_Peristalsis_Desc".Localize(), eCommonPopupKenType.NORMAL,
            (true, "Common_Confirm".Localize(), Utils.ExitGame), (false, "", null), null);
    }

    public static async GameTask LogOut()
    {
        await SaveAndLock();
        FlushLocalData();
        Utils.ExitGame();
    }

    /// <summary>Local files are deleted only after the server has confirmed, because they hold a guest's only credential.</summary>
    public static async GameTask DeleteAccount()
    {
        PDManager.SAVE_LOCK = true;
        if (await NetworkManager.RequestUnRegisterUserData() is null)
        {
            PDManager.SAVE_LOCK = false;
            // What was to be saved meanwhile is no longer marked as changed.
            _ = PDManager.SaveImmediatelyAll(SaveType.Sync);
            PopupManager.ShowToast("PopupOption_AccountRemove_Failed".Localize());
            return;
        }
        FlushLocalData();
        Utils.ExitGame();
    }

    /// <summary>Deletes the stored login, the local sanity copy and the localization cache.</summary>
    public static void FlushLocalData()
    {
        Guard.Run(GrpcManager.Instance.DeleteLocalData);
        FlushPlayerFiles();
    }

    static void FlushPlayerFiles()
    {
        foreach (string file in (string[])
        [
            LAST_SAVED_UUID_PATH, LAST_LOGIN_KEY_PATH, PDManager.USER_DATA_LOCAL_SAVE_PATH,
            SpecDataManager.SPEC_LOCALIZE_DATA_CACHING_PATH, SpecDataManager.SPEC_LOCALIZE_VERSION_CACHING_PATH,
        ]) Guard.Run(Files.Delete, file);
    }

    static async GameTask SaveAndLock()
    {
        await PDManager.SaveImmediatelyAll(SaveType.Sync);
        PDManager.SAVE_LOCK = true;
    }
}
