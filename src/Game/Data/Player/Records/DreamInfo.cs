using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The season of the dream, its pass and its two reward trees.</summary>
public sealed partial class DreamInfo
{
    SpecDreamInfo? spec;

    /// <param name="season">-1 before the first one.</param>
    public DreamInfo(int season)
    {
        Season = season;
        Pass = new DreamPass();
        ResetData();
    }

    [JsonIgnore]
    public SpecDreamInfo? SpecDreamInfo => spec ??= SpecCall.GetDreamInfoBySeason(Season);

    public void ResetData()
    {
        Trees.Clear();
        Trees.Add(new DreamTreeData(eDreamTreeType.RELIC));
        Trees.Add(new DreamTreeData(eDreamTreeType.COSTUME));
    }

    /// <summary>The progress is reset at the next entry into the dream.</summary>
    public void SetSeasonAndReserveReset(int season)
    {
        spec = null;
        Season = season;
        NeedReset = true;
    }

    public void ResetPass()
    {
        Pass = new DreamPass();
        Pass.InitAllData(Season);
    }

    public DreamTreeData? GetTreeData(eDreamTreeType type) => Trees.FirstOrDefault(tree => tree.Type == (int)type);
}

public sealed partial class DreamTreeData
{
    public DreamTreeData(eDreamTreeType type) => Type = (int)type;

    public void SetRewardedLevel(int level) => RewardedLevel = level;
}
