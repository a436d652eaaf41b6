using Thornvale.Game.Ui.Popups;
using UpdateStatus = Com.Quillfen.Tech.CheckVersionResponse.Types.UpdateStatus;

namespace Thornvale.Game.Net;

/// <content>The game's reaction to the version check.</content>
public sealed partial class GrpcManager
{
    /// <summary>The result of an operation that has no protocol response.</summary>
    public sealed class SimpleResponse
    {
        public bool result;
    }

    /// <summary>Renews the login if it has expired, and reports whether it is valid.</summary>
    public async GameTask<bool> CheckStateForce(Action<SimpleResponse?>? onComplete)
    {
        bool isLoggedIn = await CheckState(true);
        onComplete?.Invoke(new SimpleResponse { result = isLoggedIn });
        return isLoggedIn;
    }

    /// <summary>The callback gets null if the game can't continue.</summary>
    public async GameTask<bool> CheckGameVersion(Action<SimpleResponse?>? onComplete, bool isOnFirstInitialize)
    {
        bool mayPlay = await HandleVersionResult(await CheckVersionAsync(), isOnFirstInitialize);
        // Complete the request in every case, because the final save is queued behind it.
        onComplete?.Invoke(mayPlay ? new SimpleResponse { result = true } : null);
        return mayPlay;
    }

    async GameTask<bool> HandleVersionResult(CheckVersionResult version, bool isOnFirstInitialize)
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
                    NetworkPopups.ShowFatalError("CheckVersion_Need_Data_Update_Title".Localize(), "CheckVersion_Need_Data_Update_Desc".Localize(),
                        eCommonPopupKenType.SAD, "CheckVersion_Need_Data_Update_Button1".Localize());
                    SaveAll();
                }
                return true;
            default:
                return false;
        }
    }

    /// <summary>Whether the server's game data differs from the loaded version, unless the configuration accepts that version.</summary>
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
