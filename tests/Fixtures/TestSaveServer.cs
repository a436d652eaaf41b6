using Newtonsoft.Json;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>A fake game server that stores saves and returns them on load.</summary>
public sealed class TestSaveServer : ISaveServer
{
    public bool IsNew { get; set; } = true;
    public Dictionary<string, string> ConfigParams { get; } = [];
    IReadOnlyDictionary<string, string> ISaveServer.ConfigParams => ConfigParams;

    /// <summary>The category names of each save, in the order of sending.</summary>
    public List<(SaveType Type, string[] Categories)> Saves { get; } = [];

    /// <summary>The last JSON text of each category.</summary>
    public Dictionary<eUserData, string> Documents { get; } = [];

    /// <summary>Saves wait in the queue until <see cref="Answer"/>.</summary>
    public bool IsSlow { get; set; }

    bool isAnswering;

    public void Answer() => isAnswering = true;

    public GameTask<UserDataLoadResponse?> RequestLoadPlayerData(List<eUserData> categories)
    {
        var response = new UserDataLoadResponse();
        foreach (var category in categories)
            if (Documents.TryGetValue(category, out string? json))
                response.UserDataInfos.Add(new UserDataInfo { Category = category.ToString(), Data = StringCompressionHelper.Compress(json) });
        return new(response);
    }

    public async GameTask<UserDataSaveResponse?> RequestSavePlayerData(List<UserDataInfo> infos, SaveType saveType)
    {
        if (IsSlow) await Wait.Until(() => isAnswering);
        return await RequestSavePlayerDataImmediately(infos, saveType);
    }

    public GameTask<UserDataSaveResponse?> RequestSavePlayerDataImmediately(List<UserDataInfo> infos, SaveType saveType)
    {
        Saves.Add((saveType, [.. infos.Select(info => info.Category)]));
        foreach (var info in infos) Documents[Enum.Parse<eUserData>(info.Category)] = StringCompressionHelper.Decompress(info.Data);
        return new(new UserDataSaveResponse());
    }

    /// <summary>Changes a stored document as another version of the game may have left it.</summary>
    public void Put(eUserData category, object document) => Documents[category] = document as string ?? JsonConvert.SerializeObject(document);
}
