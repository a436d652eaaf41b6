using Newtonsoft.Json;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The trainings: each raises one stat of the hero for money. The dream has its own.</summary>
public sealed partial class PlayerTrain : IPlayerDataBase
{
    readonly OrderedDictionary<(int SysType, eStat Stat), TrainData> dicItems = [];

    /// <summary>Those of the theme that is played. What the game data don't know (any more) stays stored, but isn't here.</summary>
    [JsonIgnore] public IReadOnlyDictionary<(int SysType, eStat Stat), TrainData> DicItems => dicItems;

    /// <summary>The same trainings, for loops that must leave no garbage.</summary>
    [JsonIgnore] public OrderedDictionary<(int SysType, eStat Stat), TrainData>.ValueCollection All => dicItems.Values;

    public void CheckData()
    {
        dicItems.Clear();
        foreach (var band in SpecCall.GetTrainFirstByType(InGameManager.Theme))
        {
            var training = Trains.FirstOrDefault(held => held.SysType == band.sys_type && held.StatType == band.stat_type);
            if (training is null) Trains.Add(training = new TrainData(band.sys_type, band.stat_type.ToEnumString()));
            dicItems.TryAdd((band.sys_type, band.stat_type), training);
        }
    }

    public void InitData() => UpdateUpgradeCosts();

    public TrainData? GetTrain(int sysType, eStat statType)
    {
        // PERF: asked at every kill, and a look-up boxes its key. There are only a handful.
        foreach (var training in All)
            if (training.SysType == sysType && training.StatType == statType) return training;
        return null;
    }

    /// <summary>The rank among the foxes makes training cheaper.</summary>
    public void UpdateUpgradeCosts()
    {
        foreach (var training in dicItems.Values) training.UpdateUpgradeCost();
    }
}
