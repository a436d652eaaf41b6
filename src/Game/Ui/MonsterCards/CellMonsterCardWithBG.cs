/*
 * Wraps a card cell with a name, the experience it yields as material and a striped background,
 * and forwards clicks on the row to the cell.
 */
namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>A row of the striped material list.</summary>
public sealed class CellMonsterCardWithBG : Component
{
    CellMonsterCard cell = null!;
    SceneObject goBG1 = null!, goBG2 = null!;
    Label txtName = null!, txtExp = null!;

    public CellMonsterCard Cell => cell;

    public void InitCell(ItemDataMonsterCard card, Action<CellMonsterCard> action, int bgTypeValue)
    {
        cell.InitCell(card, action);
        // The caller alternates 0 and 1 from row to row; any other value hides both backgrounds.
        goBG1.SetActive(bgTypeValue == 0);
        goBG2.SetActive(bgTypeValue == 1);
        txtName.TextLocalize(card.SpecItem.name_key);
        txtExp.TextLocalize("PopupMonsterCard_Upgrade_Exp", Utils.GetThousandCommaText(card.GetMaterialExp()));
    }

    public void OnClickRow() => cell.OnClick();
}
