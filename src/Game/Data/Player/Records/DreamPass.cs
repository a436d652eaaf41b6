using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The pass of a season of the dream. Its level is the number of dream chapters cleared.</summary>
public sealed partial class DreamPass : PassTrack, ITrack
{
    SpecDreamPassLevel? nextLevel;

    /// <summary>The row of the next level.</summary>
    [JsonIgnore] public SpecDreamPassLevel? CurrPassLevelSepc => nextLevel?.id == Level + 1 ? nextLevel : UpdateLevelSpec();

    private protected override eUserData Category => eUserData.Dream;

    static SpecDreamInfo? Season => PDManager.GetDreamData().Info.SpecDreamInfo;

    /// <summary>Starts the pass at level 0, which is the same for every season.</summary>
    public void InitAllData(int season) => InitLevel();

    /// <summary>Call while the season is open.</summary>
    public void Init()
    {
        InitAndCheckPassData();
        InitVip();
    }

    public void InitAndCheckPassData()
    {
        if (Season is { } season) Data.CheckPass(ePassType.DREAM, season.pass_group_id);
    }

    public SpecDreamPassLevel? UpdateLevelSpec() => nextLevel = SpecCall.GetDreamPassLevel(Level + 1);

    public void SetLevel(int level)
    {
        if (IsMaxLevel()) return;
        Level = level;
        Exp = 0;
        OnLevelChanged.Raise();
        PDManager.RequestSave(eUserData.Dream);
    }

    public override void InitVip() => CountPurchases(Season?.id ?? 0, eProductID.qvex_pass_dream_basic);

    private protected override int? ExpTo(int level) => SpecCall.GetDreamPassLevel(level)?.exp;
}
