using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Services;

/// <summary>Owns the store of what must outlive the program but isn't part of the save on the server: logins, texts, a sanity copy.</summary>
public sealed class LocalDataManager : GameObjectSingleton<LocalDataManager>
{
    const string LoginFile = "user_login_data_tech.dat", LoginFolder = "tech_grpc_local_data";

    public QuillfenLocalData LocalData => field ??= new QuillfenLocalData(InstallationKey.Get(), "");

    protected override void Created()
    {
        base.Created();
        MoveLoginFile();
    }

    /// <summary>Earlier versions kept it beside the other files. One that lies in its folder already is newer.</summary>
    static void MoveLoginFile()
    {
        var files = Loop.Current.Files;
        if (files.Read(LoginFile) is not { } old) return;
        if (!files.Exists($"{LoginFolder}/{LoginFile}")) files.Write($"{LoginFolder}/{LoginFile}", old);
        files.Delete(LoginFile);
    }
}
