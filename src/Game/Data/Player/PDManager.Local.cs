using Thornvale.Game.Analytics;

namespace Thornvale.Game.Data.Player;

/// <content>One counter is also stored on the device. If the server's value differs widely, a save was lost, and that is
/// reported.</content>
public sealed partial class PDManager
{
    internal const string USER_DATA_LOCAL_SAVE_PATH = "user_data_local_save.dat";
    const int LongestText = 100;

    /// <summary>Writing blocks on the disk and almost every kill requests a save, so copies are rate-limited.</summary>
    const double SecondsBetweenCopies = 30;

    bool _needLocalSave;
    double nextCopy;
    int? savedKillCount;

    public void CompareServerAndLocalPlayerData()
    {
        if (LocalDataManager.Instance?.LocalData is not { } files) return;
        string? text = files.LoadOrDiscard<string>(USER_DATA_LOCAL_SAVE_PATH);
        if (text?.Length > LongestText)
        {
            files.Delete(USER_DATA_LOCAL_SAVE_PATH);
            return;
        }
        if (!int.TryParse(text, out int count)) return;

        int gap = playerData.AlwaysSave.TotalMonsterKillCount - count;
        if (Math.Abs(gap) > SpecCall.Option(eOption.DATA_COMPARE_ALERT_THRESHOLD)) LogManager.LOCAL_DATA_GAP(gap);
    }

    protected override void Update()
    {
        if (!_needLocalSave || Time.RealTotal < nextCopy) return;
        _needLocalSave = false;
        nextCopy = Time.RealTotal + SecondsBetweenCopies;
        SavePlayerDataLocal();
    }

    public void SavePlayerDataLocal()
    {
        int count = playerData.AlwaysSave.TotalMonsterKillCount;
        if (SAVE_LOCK || !_isInitialized || savedKillCount == count) return;
        LocalDataManager.Instance?.LocalData.Save(count, USER_DATA_LOCAL_SAVE_PATH);
        savedKillCount = count;
    }
}
