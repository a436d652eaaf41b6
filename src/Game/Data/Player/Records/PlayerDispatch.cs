using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The dispatch regions, and the experience and gift points claimed from them.</summary>
public sealed partial class PlayerDispatch : EntryCollection<DispatchData>, IPlayerDataBase
{
    [JsonIgnore] public Callbacks OnExpUpdated { get; } = new();
    [JsonIgnore] public Callbacks OnGiftPointUpdated { get; } = new();

    /// <summary>Derived from the experience. Unlocks the regions.</summary>
    [JsonIgnore] public int Level { get; private set; } = 1;

    /// <summary>The experience gained within the current level.</summary>
    [JsonIgnore] public int CurExpForDisplay { get; private set; }

    /// <summary>The experience between this level and the next; 0 at the maximum.</summary>
    [JsonIgnore] public int NeedExpForDisplay { get; private set; }

    private protected override RepeatedField<DispatchData> Entries => Dispatches;
    private protected override IEnumerable<int> KnownIds => SpecCall.GetDispatchAll().Select(static row => row.id);

    public void CheckData() => InitInventory();

    public void InitData()
    {
        UpdateLevel();
        foreach (var region in DicItems.Values) region.InitData();
    }

    /// <summary>Returns true if the level changed.</summary>
    public bool UpdateLevel()
    {
        int before = Level;
        var reached = SpecCall.GetDispatchLevel(Exp);
        Level = reached.level;
        CurExpForDisplay = Level == 1 ? Exp : Exp - (int)reached.acc_exp;
        NeedExpForDisplay = (int)((SpecCall.GetDispatchNextLevel(Exp) ?? reached).acc_exp - reached.acc_exp);
        if (Level == before) return false;
        if (InGameManager.IsInitialized) LogManager.TOTAL_DISPATCH_LEVEL_UP(Level);
        return true;
    }

    public bool IsMaxLevel() => Level >= SpecCall.GetDispatchLevelMax().level;

    public void AddExp(long amount)
    {
        Exp = (int)Math.Min(Exp + amount, int.MaxValue);
        UpdateLevel();
        foreach (var region in DicItems.Values) region.CheckUnlock();
        OnExpUpdated.Raise();
    }

    public void AddGiftPoint(long amount)
    {
        StoredGiftPoint += amount;
        OnGiftPointUpdated.Raise();
    }

    /// <param name="count">The number of gift boxes bought.</param>
    public void UseGiftPoint(int count)
    {
        StoredGiftPoint = Math.Max(0, StoredGiftPoint - (long)count * SpecCall.Option(eOption.DISPATCH_GIFT_POINT_MAX));
        OnGiftPointUpdated.Raise();
    }

    /// <summary>Whether the points suffice for a gift box.</summary>
    public bool IsMaxGiftPoint() => StoredGiftPoint >= SpecCall.Option(eOption.DISPATCH_GIFT_POINT_MAX);

    private protected override DispatchData NewEntry(int id) => new(id);
}
