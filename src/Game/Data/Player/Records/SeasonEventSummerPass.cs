using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The pass of a summer event.</summary>
public sealed partial class SeasonEventSummerPass : PassTrack, ITrack
{
    /// <summary>Exceeds the total experience of any pass.</summary>
    const int AllExp = 9999;

    SpecSummerPassLevel? nextLevel;

    /// <summary>The row of the next level.</summary>
    [JsonIgnore] public SpecSummerPassLevel? CurrPassLevelSepc => nextLevel?.id == Level + 1 ? nextLevel : UpdateLevelSpec();

    private protected override eUserData Category => eUserData.Event;

    static SeasonEventSummerData? Summer => PDManager.NormalThemeData.Event.SeasonEventSummer;

    /// <summary>Starts the pass at level 0, which is the same for every event.</summary>
    public void InitAllData(int eventId) => InitLevel();

    /// <summary>Call while the event is open.</summary>
    public void Init()
    {
        InitAndCheckPassData();
        InitVip();
    }

    public void InitAndCheckPassData()
    {
        if (Summer?.EventInfo is { } info) Data.CheckPass(ePassType.EVENT_SUMMER, info.pass_group_id);
    }

    public SpecSummerPassLevel? UpdateLevelSpec() => nextLevel = SpecCall.GetSummerPassLevel(Level + 1);

    public void SetMaxLevel() => AddExp(AllExp);

    public override void InitVip() => CountPurchases(Summer?.EventId ?? 0, eProductID.qvex_pass_summer_basic);

    private protected override int? ExpTo(int level) => SpecCall.GetSummerPassLevel(level)?.exp;
}
