using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.World;

namespace Thornvale.Game.Data.Player;

/// <content>Saving. Callers mark a category dirty, and a timer batches the saves. Changes that the server has confirmed are saved at once,
/// and everything is saved periodically.</content>
public sealed partial class PDManager
{
    const string SyncEvery = "userdata_sync_iterator", Interval = "user_data_save_interval", IdlingInterval = "user_data_idling_save_interval";

    /// <summary>The dirty categories, in request order.</summary>
    static readonly List<eUserData> LIST_SAVE_REQUEST = [];

    static readonly Setting<bool> wasInBackground = new("FirstBackground", false);

    readonly CancellationTokenSource _cts = new();

    /// <summary>The documents of each save that has not been answered.</summary>
    readonly List<List<UserDataInfo>> underWay = [];

    /// <summary>The last text of each category as it was saved or loaded. PERF: most have not changed, and packing takes longer than writing them.</summary>
    readonly Dictionary<eUserData, (string Text, string Data)> packed = [];

    int _saveCount;
    bool _isPrevPauseState;

    /// <summary>Blocks all saves: during start-up and when the player leaves the account.</summary>
    public static bool SAVE_LOCK { get; set; }

    /// <summary>The next save includes all categories.</summary>
    public static bool IsNeedSyncSave { get; private set; }

    /// <summary>The game was in the background and has not finished resuming.</summary>
    public static bool IsPrevPauseState => Instance is { _isPrevPauseState: true };

    /// <summary>Saves these categories soon.</summary>
    public static void RequestSave(params ReadOnlySpan<eUserData> listTypes)
    {
        foreach (var category in listTypes) AddOnce(LIST_SAVE_REQUEST, category);
        if (Instance is { } manager) manager._needLocalSave = true;
    }

    public static void RequestSaveAll() => RequestSave(Enum.GetValues<eUserData>());

    /// <summary>Saves these categories now, together with all dirty ones.</summary>
    public static GameTask SaveImmediately(params ReadOnlySpan<eUserData> listTypes)
    {
        return Finish(TrySaveImmediately(listTypes));

        static async GameTask Finish(GameTask<bool> save) => await save;
    }

    /// <summary>Saves everything now. False unless the server has confirmed it.</summary>
    public static GameTask<bool> TrySaveImmediatelyAll() => TrySaveImmediately(Enum.GetValues<eUserData>());

    static GameTask<bool> TrySaveImmediately(ReadOnlySpan<eUserData> listTypes)
    {
        foreach (var category in listTypes) AddOnce(LIST_SAVE_REQUEST, category);
        Instance?.SavePlayerDataLocal();
        return SaveUserData(TakeRequests(), SaveType.Normal, true);
    }

    /// <param name="type">Whether the server treats the save as a synchronisation.</param>
    public static GameTask SaveImmediatelyAll(SaveType type)
    {
        if (type == SaveType.Sync) IsNeedSyncSave = true;
        return SaveImmediately(Enum.GetValues<eUserData>());
    }

    static async GameTask<bool> SaveUserData(List<eUserData> listType, SaveType saveType, bool isImmediately)
    {
        if (SAVE_LOCK || Instance is not { _isInitialized: true, Server: { } server } manager) return false;

        AddOnce(listType, eUserData.AlwaysSave);
        if (IsNeedSyncSave || manager.IsSyncDue(server))
        {
            foreach (var category in Enum.GetValues<eUserData>()) AddOnce(listType, category);
            saveType = SaveType.Sync;
        }
        else if (Theme == eGameTheme.DREAM) LeaveOutThrowAways(listType);
        if (listType.Count == 0) return false;

        if (saveType == SaveType.Sync) IsNeedSyncSave = false;
        bool isSaved = false;
        await Guard.Run("Saving", async () => isSaved = await manager.Send(server, listType, saveType, isImmediately));
        return isSaved;
    }

    /// <summary>In the dream only its own progress, the currencies and the guild are saved. The guild's screens use the normal record.</summary>
    static void LeaveOutThrowAways(List<eUserData> listType)
    {
        bool hasDreamChanged = listType.Exists(static category => category == eUserData.Dream || IsDreamCategorySlot(category) == eDreamDataSlotChangeType.CHANGE);
        listType.RemoveAll(static category => category != eUserData.Guild && IsDreamCategorySlot(category) != eDreamDataSlotChangeType.LET_IT_BE);
        if (hasDreamChanged) listType.Add(eUserData.Dream);
    }

    static List<eUserData> TakeRequests()
    {
        List<eUserData> requests = [.. LIST_SAVE_REQUEST];
        LIST_SAVE_REQUEST.Clear();
        return requests;
    }

    static void AddOnce(List<eUserData> list, eUserData category)
    {
        if (!list.Contains(category)) list.Add(category);
    }

    void ListenToApplication(AppLifecycle notices)
    {
        notices.Paused.Add(() => _ = GoToBackground());
        notices.Resumed.Add(() => _ = ComeBack());
        notices.StayAwakeWhile(() => underWay.Count > 0);
    }

    async GameTask GoToBackground()
    {
        if (!_isInitialized) return;
        _isPrevPauseState = true;
        ReportFirstBackground();
        await SaveImmediatelyAll(SaveType.Sync);
    }

    async GameTask ComeBack()
    {
        if (!_isPrevPauseState) return;
        if (await NetworkManager.RequestCheckGameVersion(false)) await NetworkManager.RequestCheckState();
        await SaveImmediatelyAll(SaveType.Sync);
        _isPrevPauseState = false;
        TimeManager.SetServerTime(NetworkManager.LastResponseTimeStamp);
    }

    static void ReportFirstBackground()
    {
        if (!InGameManager.IsInitialized || wasInBackground.Value) return;
        wasInBackground.Value = true;
        LogManager.FIRST_BACKGROUND(NormalThemeData.GuideMission.Id);
    }

    bool IsSyncDue(ISaveServer server) =>
        server.ConfigParams.TryGetValue(SyncEvery, out string? text) && int.TryParse(text, out int every)
        && (every == 0 ? _saveCount : _saveCount % every) == 0;

    async GameTask<bool> Send(ISaveServer server, List<eUserData> categories, SaveType saveType, bool isImmediately)
    {
        var infos = Write(categories);
        // The queue may send an older save after this one, where it must not restore stale data, or before it, where it must not store
        // half of a change.
        foreach (var older in underWay)
        {
            older.RemoveAll(old => infos.Exists(info => info.Category == old.Category));
            older.AddRange(infos);
        }
        underWay.Add(infos);
        try
        {
            var reply = await (isImmediately ? server.RequestSavePlayerDataImmediately(infos, saveType) : server.RequestSavePlayerData(infos, saveType));
            _saveCount++;
            return reply is not null;
        }
        finally
        {
            underWay.Remove(infos);
        }
    }

    /// <summary>Serialises the normal data, which also hold the dream's progress. A record that fails to serialise is skipped.</summary>
    List<UserDataInfo> Write(List<eUserData> categories)
    {
        var infos = new List<UserDataInfo>(categories.Count);
        foreach (var category in categories)
        {
            Guard.Run($"Writing the save of {category}", () => infos.Add(new UserDataInfo
            {
                Category = category.ToEnumString(), Data = Pack(category, SaveFormat.Write(playerData.Dic[category])),
            }));
        }
        return infos;
    }

    string Pack(eUserData category, string text)
    {
        if (!packed.TryGetValue(category, out var last) || last.Text != text) packed[category] = last = (text, StringCompressionHelper.Compress(text));
        return last.Data;
    }

    async GameTask CheckSaveTimer()
    {
        while (true)
        {
            Guard.Run(static own => own.SaveWhatWaits(), this);
            await Wait.RealSeconds(SecondsBetweenSaves(), _cts.Token);
        }
    }

    void SaveWhatWaits()
    {
        if (LIST_SAVE_REQUEST.Count > 0 && TimeManager.IsNetworkFine) _ = SaveUserData(TakeRequests(), SaveType.Normal, false);
    }

    int SecondsBetweenSaves()
    {
        bool isIdling = PopupManager.IsOpened(ePopupType.POWER_SAVE);
        return (isIdling ? Seconds(IdlingInterval) : null) ?? Seconds(Interval) ?? 1;

        int? Seconds(string key) =>
            Server?.ConfigParams.GetValueOrDefault(key) is not { } text ? null : int.TryParse(text, out int seconds) ? Math.Max(1, seconds) : 1;
    }
}
