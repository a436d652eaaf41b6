using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Items;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// A dispatch region. While a costume is bound, a repeating timer yields fame, experience and gift points up to their caps.
/// <see cref="DispatchSystem"/> collects the completed cycles.
/// </summary>
public sealed partial class DispatchData : IEntry
{
    public DispatchData(int id)
    {
        Id = id;
        Level = 1;
    }

    [JsonIgnore] public Callbacks OnPropertyChanged { get; } = new();

    /// <summary>Raised after completed cycles have added fame.</summary>
    [JsonIgnore] public Callbacks OnFameAdd { get; } = new();

    [JsonIgnore] public SpecDispatch Spec => field ??= SpecCall.GetDispatch(Id)!;
    [JsonIgnore] public int MaxLevel { get; private set; }

    /// <summary>Null while no dispatch is running.</summary>
    [JsonIgnore] public PeriodicData? Periodic { get; private set; }

    [JsonIgnore] public ItemDataCostume? Costume { get; private set; }
    [PublicAPI]
    [JsonIgnore] public float FameProgress => Math.Clamp((float)StoredFame / GetMaxFame(), 0, 1);
    [JsonIgnore] public eDispatchState State => GetDispatchState();

    public void InitData()
    {
        if (Level == 0) Level = 1;
        InitMaxLevel();
        UpdatePeriodicData();
        CheckUnlock();
        UpdateCostumeData();
        if (BindingCostumeId != 0 && Periodic is null) StartDispatch();
    }

    /// <summary>Looks up this region's timer in the periodic record.</summary>
    public void UpdatePeriodicData() => Periodic = Unlocked ? PDManager.Data.Periodic.GetData(ePeriodicKey.DISPATCH, Id) : null;

    public void InitMaxLevel() => MaxLevel = SpecCall.GetDispatchTempleMaxLevel().level;

    public void UpdateCostumeData() => Costume = PDManager.Data.Costume.GetCostumeData(BindingCostumeId);

    public void CheckUnlock() => Unlocked = PDManager.Data.Dispatch.Level >= Spec.unlock_level;

    /// <summary>Binds a costume and starts the dispatch; 0 unbinds and ends it. The stored yield is kept.</summary>
    public void SetCostume(int id)
    {
        BindingCostumeId = id;
        UpdateCostumeData();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.SKYISLAND_DISPATCH);
        PDManager.RequestSave(eUserData.Dispatch);
        if (id != 0) StartDispatch();
        else EndDispatch();
    }

    /// <summary>A timer that is already running continues.</summary>
    public void StartDispatch()
    {
        var timers = PDManager.Data.Periodic;
        if (!timers.HasData(ePeriodicKey.DISPATCH, Id))
        {
            timers.AddData(new PeriodicData(Id, ePeriodicKey.DISPATCH, Spec.time_sec, false));
            UpdatePeriodicData();
            if (Costume is { } costume) ReportStart(costume);
        }
        OnPropertyChanged.Raise();
    }

    /// <summary>Removes the timer, and starts a new one if a costume is still bound.</summary>
    public void EndDispatch()
    {
        if (Periodic is null) return;
        PDManager.Data.Periodic.RemoveData(ePeriodicKey.DISPATCH, Id);
        UpdatePeriodicData();
        if (BindingCostumeId != 0) StartDispatch();
        OnPropertyChanged.Raise();
    }

    /// <summary>The fame per cycle, before the costume's bonus.</summary>
    public long GetFameExp() => Spec.exp_fame + Spec.exp_fame_up * (Level - 1);

    public long GetDispatchExp() => Spec.exp_dispatch;
    public long GetGiftPoint() => Spec.gift_point;

    /// <summary>The cap of the stored fame.</summary>
    public long GetMaxFame() => Spec.max_exp_fame + Spec.max_exp_fame_up * (Level - 1);

    public long GetMaxDispatchExp() => Spec.max_exp_dispatch;
    public long GetMaxGiftPoint() => Spec.max_gift_point;

    public void AddFameExp(long value) => StoredFame = Math.Min(StoredFame + value, GetMaxFame());
    public void AddDispatchExp(long value) => StoredDispatchExp = Math.Min(StoredDispatchExp + value, GetMaxDispatchExp());
    public void AddGiftPoint(long value) => StoredGiftPoint = Math.Min(StoredGiftPoint + value, GetMaxGiftPoint());

    public void ResetStoredData() => StoredFame = StoredDispatchExp = StoredGiftPoint = 0;

    public eDispatchState GetDispatchState()
    {
        if (!Unlocked) return eDispatchState.LOCKED;
        if (Periodic is null) return eDispatchState.READY;
        bool isFull = StoredFame >= GetMaxFame() && StoredDispatchExp >= GetMaxDispatchExp() && StoredGiftPoint >= GetMaxGiftPoint();
        return isFull ? eDispatchState.DONE : eDispatchState.ING;
    }

    public long GetLevelUpCost() => SpecCall.GetDispatchTempleLevel(Level + 1).need_fame;

    public bool CanLevelUp() => Level < MaxLevel && ItemSystem.GetAmount(Spec.exp_fame_item_id) >= GetLevelUpCost();

    /// <summary>The caller pays first.</summary>
    public void AddLevel()
    {
        if (Level < MaxLevel) Level++;
        PDManager.RequestSave(eUserData.Dispatch);
        OnPropertyChanged.Raise();
    }

    void ReportStart(ItemDataCostume costume)
    {
        string kind = $"{((eAttributeType)costume.SpecCostume.attribute).ToEnumString()}_{costume.WeaponType.ToEnumString()}";
        LogManager.DISPATCH_START(Id, Spec.region.ToEnumString(), costume.Id, kind, costume.SpecItem.rarity);
    }
}
