/*
 * Init opens the table, finds the tier that the attribute's high score has reached, fills the rows
 * and scrolls to the matching one. The same tier also fills the summary labels, so the highlighted
 * row and the summary agree.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The table of all reward tiers, scrolled to the one that the high score has reached.</summary>
public sealed class AttributeDungoenRewardTierView : SubPanel
{
    const float ScrollDelay = .2f, ScrollSeconds = .4f;

    CellList scroller = null!;
    AttributeDungeonRewardTierSlot cellView = null!;
    Image imgAttributeStone = null!, imgFragment = null!;
    Label txtCurrLevel = null!, txtCurrStone = null!, txtCurrFragment = null!;

    public void Init(eAttributeType attributeType)
    {
        Open();
        var score = PDManager.Data.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, (int)attributeType).GetHighScore();
        var currSpec = SpecCall.GetDungeonAttribute((double)score);
        // Each tier is paired with its position, which the slot needs for its alternating
        // background.
        var listData = SpecCall.GetAttributeDungeonAll().Index().ToList();
        scroller.Show(listData, cellView, (cell, row) => cell.InitCell(row.Item, row.Index, row.Item.id == currSpec.id));
        // The position is searched in the list by id, because a tier's id need not equal its row
        // index.
        _ = scroller.ScrollToCeneter(listData.FindIndex(row => row.Item.id == currSpec.id), ScrollDelay, ScrollSeconds);

        imgAttributeStone.Picture = ResourceManager.GetItemIcon((int)ItemSystem.GetAttributeStoneTypeByAttributeType(attributeType));
        imgFragment.Picture = ResourceManager.GetItemIcon((int)ItemSystem.GetAttributeFragmentTypeByAttributeType(attributeType));
        txtCurrLevel.Write(currSpec.id);
        txtCurrStone.Text = Utils.GetThousandCommaText(currSpec.reward_count);
        txtCurrFragment.Text = Utils.GetThousandCommaText(currSpec.fragment_count);
    }
}
