using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The trainings, each of which raises one hero stat. The dream has its own record.</summary>
public sealed partial class PlayerTrain : IPlayerDataBase
{
    readonly OrderedDictionary<(int SysType, eStat Stat), TrainData> dicItems = [];

    /// <summary>The trainings of the current theme. Entries without a table row stay stored but are not listed.</summary>
    [JsonIgnore] public IReadOnlyDictionary<(int SysType, eStat Stat), TrainData> DicItems => dicItems;

    /// <summary>The same trainings, enumerable without allocation.</summary>
    [JsonIgnore] public OrderedDictionary<(int SysType, eStat Stat), TrainData>.ValueCollection All => dicItems.Values;

    public void CheckData()
    {
        dicItems.Clear();
        foreach (var band in SpecCall.GetTrainFirstByType(PDManager.Theme))
        {
            var training = Trains.FirstOrDefault(held => held.SysType == band.sys_type && held.StatType == band.stat_type);
            if (training is null) Trains.Add(training = new TrainData(band.sys_type, band.stat_type.ToEnumString()));
            dicItems.TryAdd((band.sys_type, band.stat_type), training);
        }
    }

    public void InitData() => UpdateUpgradeCosts();

    public TrainData? GetTrain(int sysType, eStat statType)
    {
        // PERF: called on every kill, and a dictionary lookup would box its key. The list is short.
        foreach (var training in All)
            if (training.SysType == sysType && training.StatType == statType) return training;
        return null;
    }

    /// <summary>Call when the fox grade's discount changes.</summary>
    public void UpdateUpgradeCosts()
    {
        foreach (var training in dicItems.Values) training.UpdateUpgradeCost();
    }
}
