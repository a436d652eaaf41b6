using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The pass of a summer event.</summary>
public sealed partial class SeasonEventSummerPass : PassTrack, ITrack
{
    /// <summary>More than any pass has.</summary>
    const int AllExp = 9999;

    /// <summary>The row of the next level.</summary>
    [JsonIgnore] public SpecSummerPassLevel? CurrPassLevelSepc => SpecCall.GetSummerPassLevel(Level + 1);

    private protected override eUserData Category => eUserData.Event;

    static SeasonEventSummerData? Summer => PDManager.NormalThemeData.Event.SeasonEventSummer;

    /// <summary>For an event that is open.</summary>
    public void Init()
    {
        if (Summer?.EventInfo is { } info) Data.CheckPass(ePassType.EVENT_SUMMER, info.pass_group_id);
        InitVip();
    }

    public void SetMaxLevel() => AddExp(AllExp);

    public override void InitVip() => CountPurchases(Summer?.EventId ?? 0, eProductID.qvex_pass_summer_basic);

    private protected override int? ExpTo(int level) => SpecCall.GetSummerPassLevel(level)?.exp;
}
