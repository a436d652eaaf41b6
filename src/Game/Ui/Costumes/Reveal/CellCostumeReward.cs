/*
 * Draws one granted costume with optional cells for a piece and a currency, followed by its break
 * levels and copy gauge. InitCell takes the item data from the rewards, but the levels and amounts
 * from the costume record found by the main reward's id. The static IsTopGrade is the test that
 * the reveal and result popups share.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Costumes;

/// <summary>A granted costume with the gauge towards its next break level.</summary>
public sealed class CellCostumeReward : Component
{
    public const int TopRarity = 6;

    CellItemView cellMain = null!, cellPiece = null!, cellCurrency = null!;
    Image imgPiece = null!;
    Label txtLevelCur = null!, txtLevelNext = null!;
    CopyGauge sliderCount = null!;
    SceneObject goLevelNextArrow = null!, goLevelNext = null!, goCanBreak = null!, goFxSSS = null!;

    public static bool IsTopGrade(RewardData reward) => reward.Spec.rarity == TopRarity;

    public void InitCell(RewardData main, RewardData? piece, ItemDataCurrency? changeCurrency)
    {
        cellMain.InitCell(eItemCellViewType.ALBUM, main);
        // Set for null as well, so a cell that is filled again does not keep the previous piece.
        cellPiece.Object.SetActive(piece is not null);
        if (piece is not null)
        {
            cellPiece.InitCell(eItemCellViewType.REWARD, piece);
            // Both lookups are asserted, so a piece needs a costume row that names a piece_icon.
            imgPiece.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_ICON).GetSprite(SpecCall.GetCostumeByItemId(piece.Spec.id)!.piece_icon!);
        }
        cellCurrency.Object.SetActive(changeCurrency is not null);
        if (changeCurrency is not null) cellCurrency.InitCell(eItemCellViewType.REWARD, changeCurrency);
        goFxSSS.SetActive(IsTopGrade(main));
        ShowBreakAndGauge(CostumeFigures.Find(main.Spec.id));
    }

    protected override void Enabled() => SoundManager.PlaySFX(SFX.sfx_reward_cell);

    void ShowBreakAndGauge(ItemDataCostume costume)
    {
        bool canBreak = costume.CanBreak();
        txtLevelCur.Write(costume.BreakLevel);
        // Written in either case, but visible only while a break is possible: level 2 then reads
        // as 2 and 3.
        txtLevelNext.Write(costume.BreakLevel + 1);
        goLevelNextArrow.SetActive(canBreak);
        goLevelNext.SetActive(canBreak);
        goCanBreak.SetActive(canBreak);
        sliderCount.Show(costume.Amount, costume.GetNeedBreakMaterialAmount(), isMax: costume.BreakLevel >= costume.GetMaxBreakLevel());
    }
}
