using Newtonsoft.Json;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Passes;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The pass of the season. A new season starts it anew and keeps the steps of the last one. What is gained at the top becomes gift
/// boxes.
/// </summary>
public sealed partial class PlayerSeasonPass : PassTrack, IPlayerDataBase, ITrack
{
    /// <summary>The first season had another system, which ended at the top.</summary>
    const int OldSystem = 1;

    int masterPurchases;

    /// <summary>The season that runs; between two, the last one.</summary>
    [JsonIgnore] public SpecSeasonPass? CurrSeasonSpec { get; private set; }

    [JsonIgnore] public bool HasSeasonSpec => CurrSeasonSpec is not null;

    /// <summary>The row of the next level.</summary>
    [JsonIgnore] public SpecSeasonPassLevel? CurrSeasonPassLevelSepc => SpecCall.GetSeasonPassLevel(Level + 1);

    private protected override eUserData Category => eUserData.SeasonPass;
    private protected override bool CollectsAtTop => !IsOldPassSystem();

    static int GiftPrice => SpecCall.Option(eOption.SEASON_PASS_GIFT_POINT);

    /// <summary>At the start, and whenever a season opens or closes.</summary>
    public void Init()
    {
        CurrSeasonSpec = EventScheduleSystem.TryGetOpenedEvent(eGameEventType.SEASON_PASS) is { } season
            ? SpecCall.GetSpecSeasonPass(season.EventId)
            : SpecCall.GetSpecSeasonPassByNumber(TargetSeason);
        if (CurrSeasonSpec is null)
        {
            PopupManager.Hide(ePopupType.SEASON_PASS);
            return;
        }
        if (TargetSeason != CurrSeasonSpec.season_number) BeginSeason(CurrSeasonSpec.season_number);
        CurSeasonPass.CheckPass(ePassType.SEASON, TargetSeason);
        InitVip();
    }

    public bool IsOldPassSystem() => TargetSeason == OldSystem;

    /// <summary>The gift boxes that wait, and the way to the next one.</summary>
    public (int Boxes, int Progress) GetGiftPoint() => CollectsAtTop && IsMaxLevel() ? (Exp / GiftPrice, Exp % GiftPrice) : (0, 0);

    /// <summary>Takes the price of one box.</summary>
    public void UseGiftPoint()
    {
        Exp = Math.Max(0, Exp - GiftPrice);
        SeasonPassGiftCount++;
        OnExpChanged.Raise();
    }

    /// <summary>What can be in a box.</summary>
    public IReadOnlyList<SpecBox>? GetSeasonPassGift() =>
        !IsOldPassSystem() && SpecCall.GetSpecSeasonPassByNumber(TargetSeason) is { } season ? SpecCall.GetBox(season.gift_box_group_id) : null;

    /// <summary>The dearer pass, bought at once or later.</summary>
    public bool IsMasterVip() => masterPurchases > 0;

    public override void InitVip()
    {
        if (CurrSeasonSpec is not { } season) return;
        CountPurchases(season.id, season.basic_product_id, season.master_product_id, season.basic_master_product_id);
        masterPurchases = PurchasesOf(season.id, season.master_product_id, season.basic_master_product_id);
    }

    private protected override int? ExpTo(int level) => SpecCall.GetSeasonPassLevel(level)?.exp;

    void BeginSeason(int number)
    {
        TargetSeason = number;
        PreSeasonPass.Set(CurSeasonPass);
        CurSeasonPass.Clear();
        Level = Exp = SeasonPassGiftCount = 0;
        SeasonPassSystem.ResetSeasonQuest();
    }
}
