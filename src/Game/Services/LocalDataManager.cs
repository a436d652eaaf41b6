namespace Thornvale.Game.Services;

/// <summary>Owns the encrypted store of local files: logins, the text cache and the save's sanity copy.</summary>
public sealed class LocalDataManager : GameObjectSingleton<LocalDataManager>
{
    const string LoginFile = "user_login_data_tech.dat", LoginFolder = "tech_grpc_local_data";

    public QuillfenLocalData LocalData => field ??= new QuillfenLocalData(InstallationKey.Get(), "");

    protected override void Created()
    {
        base.Created();
        MoveLoginFile();
    }

    /// <summary>Moves the login file from its old location. A file already in the new folder is newer and is kept.</summary>
    static void MoveLoginFile()
    {
        var files = Loop.Current.Files;
        if (files.Read(LoginFile) is not { } old) return;
        if (!files.Exists($"{LoginFolder}/{LoginFile}")) files.Write($"{LoginFolder}/{LoginFile}", old);
        files.Delete(LoginFile);
    }
}
