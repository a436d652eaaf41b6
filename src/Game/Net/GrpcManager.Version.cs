using Thornvale.Game.Ui.Popups;
using UpdateStatus = Com.Quillfen.Tech.CheckVersionResponse.Types.UpdateStatus;

namespace Thornvale.Game.Net;

/// <content>What a version check means for the player.</content>
public sealed partial class GrpcManager
{
    /// <summary>The answer of what has no message of its own.</summary>
    public sealed class SimpleResponse
    {
        public bool result;
    }

    /// <summary>Says whether the login holds, and renews it if not.</summary>
    public async GameTask<bool> CheckStateForce(Action<SimpleResponse?>? onComplete)
    {
        bool isLoggedIn = await CheckState(true);
        onComplete?.Invoke(new SimpleResponse { result = isLoggedIn });
        return isLoggedIn;
    }

    /// <summary>The answer is none when the game can't go on.</summary>
    public async GameTask<bool> CheckGameVersion(Action<SimpleResponse?>? onComplete, bool isOnFirstInitialize)
    {
        bool mayPlay = await TellPlayer(await CheckVersionAsync(), isOnFirstInitialize);
        // Also when it ends here: the last save waits behind this request.
        onComplete?.Invoke(mayPlay ? new SimpleResponse { result = true } : null);
        return mayPlay;
    }

    async GameTask<bool> TellPlayer(CheckVersionResult version, bool isOnFirstInitialize)
    {
        switch (version.CheckUpdateStatus)
        {
            case var _ when version.IsUnderMaintenance:
                PopupManager.Show(ePopupType.UNDER_MAINTENANCE);
                SaveAll();
                return false;
            case UpdateStatus.Force:
                PopupManager.Show(ePopupType.UPDATE_FORCE);
                SaveAll();
                return false;
            case UpdateStatus.Optional:
                if (isOnFirstInitialize)
                {
                    PopupManager.Show(ePopupType.UPDATE_OPTIONAL);
                    await Wait.Until(static () => !PopupUpdateOptional.Pending);
                }
                SaveAll();
                return true;
            case UpdateStatus.Needless:
                if (IsGameDataOld())
                {
                    NetworkPopups.ShowLastWord("CheckVersion_Need_Data_Update_Title".Localize(), "CheckVersion_Need_Data_Update_Desc".Localize(),
                        eCommonPopupKenType.SAD, "CheckVersion_Need_Data_Update_Button1".Localize());
                    SaveAll();
                }
                return true;
            default:
                return false;
        }
    }

    /// <summary>The server has other game data than this run has loaded, and doesn't say that these will do.</summary>
    bool IsGameDataOld()
    {
        int loaded = SpecDataManager.CurCashedSpecVersion;
        bool isAccepted = int.TryParse(ConfigParams.GetValueOrDefault("ignore_spec_version"), out int accepted) && accepted == loaded;
        return loaded != 0 && loaded != SpecVersion && !isAccepted;
    }

    static void SaveAll()
    {
        if (PDManager.IsInitialized) _ = PDManager.SaveImmediatelyAll(SaveType.Sync);
    }
}
