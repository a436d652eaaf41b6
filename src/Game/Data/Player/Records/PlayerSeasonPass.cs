using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Passes;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The season pass. A new season resets it and archives the previous steps. Experience beyond the last level buys gift boxes.</summary>
public sealed partial class PlayerSeasonPass : PassTrack, IPlayerDataBase, ITrack
{
    /// <summary>Season 1 has no gift boxes: its experience stops at the last level.</summary>
    const int OldSystem = 1;

    int masterPurchases;
    SpecSeasonPassLevel? nextLevel;

    /// <summary>The open season; between seasons, the previous one.</summary>
    [JsonIgnore] public SpecSeasonPass? CurrSeasonSpec { get; private set; }

    [PublicAPI]
    [JsonIgnore] public bool HasSeasonSpec => CurrSeasonSpec is not null;

    /// <summary>The row of the next level.</summary>
    [JsonIgnore] public SpecSeasonPassLevel? CurrSeasonPassLevelSepc => nextLevel?.id == Level + 1 ? nextLevel : InitLevelSpec();

    private protected override eUserData Category => eUserData.SeasonPass;
    private protected override bool CollectsAtTop => !IsOldPassSystem();

    static int GiftPrice => SpecCall.Option(eOption.SEASON_PASS_GIFT_POINT);

    /// <summary>At the start, and whenever a season opens or closes.</summary>
    public void Init()
    {
        InitCurrSpec();
        InitAndCheckPassData();
        InitVip();
    }

    /// <summary>Selects the open season, or else the stored one. Closes the pass popup if there is neither.</summary>
    public void InitCurrSpec()
    {
        CurrSeasonSpec = EventScheduleSystem.TryGetOpenedEvent(eGameEventType.SEASON_PASS) is { } season
            ? SpecCall.GetSpecSeasonPass(season.EventId)
            : SpecCall.GetSpecSeasonPassByNumber(TargetSeason);
        if (CurrSeasonSpec is null) PopupManager.Hide(ePopupType.SEASON_PASS);
    }

    /// <summary>Starts the selected season if it is new, and reconciles the steps with the table.</summary>
    public void InitAndCheckPassData()
    {
        if (CurrSeasonSpec is not { } season) return;
        if (TargetSeason != season.season_number) BeginSeason(season.season_number);
        CurSeasonPass.CheckPass(ePassType.SEASON, TargetSeason);
    }

    public override void InitLevel()
    {
        base.InitLevel();
        SeasonPassGiftCount = 0;
    }

    public SpecSeasonPassLevel? InitLevelSpec() => nextLevel = SpecCall.GetSeasonPassLevel(Level + 1);

    public bool IsOldPassSystem() => TargetSeason == OldSystem;

    /// <summary>The claimable gift boxes, and the points towards the next one.</summary>
    public (int Boxes, int Progress) GetGiftPoint() => CollectsAtTop && IsMaxLevel() ? (Exp / GiftPrice, Exp % GiftPrice) : (0, 0);

    /// <summary>Spends the points of one box.</summary>
    public void UseGiftPoint()
    {
        Exp = Math.Max(0, Exp - GiftPrice);
        SeasonPassGiftCount++;
        OnExpChanged.Raise();
    }

    /// <summary>The possible contents of a gift box; null in season 1.</summary>
    public IReadOnlyList<SpecBox>? GetSeasonPassGift() =>
        !IsOldPassSystem() && SpecCall.GetSpecSeasonPassByNumber(TargetSeason) is { } season ? SpecCall.GetBox(season.gift_box_group_id) : null;

    /// <summary>Whether the master pass was bought, directly or as an upgrade.</summary>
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
        InitLevel();
        SeasonPassSystem.ResetSeasonQuest();
    }
}
