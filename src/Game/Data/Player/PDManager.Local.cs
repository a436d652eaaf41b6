namespace Thornvale.Game.Data.Player;

/// <content>One counter is also kept on the device. If the server comes up with quite another one, a save has been lost, and that is reported.</content>
public sealed partial class PDManager
{
    const string USER_DATA_LOCAL_SAVE_PATH = "user_data_local_save.dat";
    const int LongestText = 100;

    bool _needLocalSave;
    int? savedKillCount;

    public void CompareServerAndLocalPlayerData()
    {
        if (LocalDataManager.Instance?.LocalData is not { } files) return;
        string? text = null;
        // A damaged file must not stop the start for good.
        if (!Guard.Run("Reading the device's copy of the kill count", () => text = files.Load<string>(USER_DATA_LOCAL_SAVE_PATH)) || text?.Length > LongestText)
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
        if (!_needLocalSave) return;
        _needLocalSave = false;
        SavePlayerDataLocal();
    }

    void SavePlayerDataLocal()
    {
        int count = playerData.AlwaysSave.TotalMonsterKillCount;
        if (SAVE_LOCK || !_isInitialized || savedKillCount == count) return;
        LocalDataManager.Instance?.LocalData.Save(count, USER_DATA_LOCAL_SAVE_PATH);
        savedKillCount = count;
    }
}
