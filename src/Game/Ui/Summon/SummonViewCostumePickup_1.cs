/*
 * Shows the pick-up costume summon: banner name, featured figures, mileage and two chances. Name
 * and figures are set once per Init, while Draw, which runs from base.Init and on each record
 * update, refreshes the gauge and the chances.
 */
using Thornvale.Game.Ui.Costumes;
namespace Thornvale.Game.Ui.Summon;

/// <summary>The current costume pick-up summon, with its featured costumes.</summary>
public sealed class SummonViewCostumePickup_1 : SummonViewBase
{
    const decimal PerCent = .01m;

    SummonGauge gauge = null!;
    Label txtSSSProb = null!, txtPickUpProb = null!, txtBannerName = null!;
    List<FigureView> listFavoured = null!;

    public override SummonData? Record => Summons.CurrSpecialSummonData;

    public override void Init()
    {
        base.Init();
        if (Record?.Spec is not { } banner) return;

        txtBannerName.TextLocalize($"Summon_Title_{banner.type.ToEnumString()}");
        // Orders by rarity first and by rate within a rarity. Zip then stops at the shorter side,
        // so spare figures keep their look.
        var bestFirst = SpecCall.GetBox(banner.box_group_id)
            .OrderByDescending(static box => (SpecCall.GetItemById(box.reward_id)!.rarity, box.rate));
        foreach (var (figure, box) in listFavoured.Zip(bestFirst)) figure.Dress(box.reward_id);
    }

    protected override void Draw(SummonData record)
    {
        base.Draw(record);
        gauge.Show(Summons.GetSpecialCostumeSummonMileage(), Summons.GetCostumeMillageMax(record));
        txtSSSProb.TextLocalize("Summon_Costume_PickUp_SSS_Prob", Chance(eOption.SUMMON_COSTUME_PICKUP_SSS_PROB));
        txtPickUpProb.TextLocalize("Summon_Costume_PickUp_SSS_PickUp_Prob", Chance(eOption.SUMMON_COSTUME_PICKUP_SSS_PICKUP_PROB));
    }

    /// <summary>
    /// An option of 250 becomes 2.5 and one of 70 becomes 0.7.
    /// </summary>
    static string Chance(eOption option) => (SpecCall.Option(option) * PerCent).ToString("0.##");
}
