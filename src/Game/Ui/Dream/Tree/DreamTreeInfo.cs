/*
 * Shows the details of the selected tree node and buys it. DreamTreeInfo receives the cell from
 * the tree view, passes it to either the costume or the relic preview, and chooses between the
 * completed mark, the not-yet mark and the buy button. Both previews build a temporary item from
 * the node's reward id and read its texts and values from that. Before a first Init there is no
 * cell, and UpdateView does nothing.
 */
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The selected node's reward, and the button that buys it.</summary>
public sealed class DreamTreeInfo : Component
{
    Label txtTitle = null!;
    PayButton btnBuy = null!;
    SceneObject goComplete = null!, goNotYet = null!;
    DreamTreeInfoRelic relicView = null!;
    DreamTreeInfoCostume costumeView = null!;
    DreamTreeView? _parent;
    CellDreamTreeView? _cell;

    public void Init(DreamTreeView parent, CellDreamTreeView cell)
    {
        (_parent, _cell) = (parent, cell);
        UpdateView();
    }

    public void UpdateView()
    {
        if (_cell is null) return;
        txtTitle.TextLocalize(_cell.Spec.name_key);
        bool isCostume = _cell.Spec.type == eDreamTreeType.COSTUME;
        costumeView.Object.SetActive(isCostume);
        // Any type other than COSTUME is previewed as a relic.
        relicView.Object.SetActive(!isCostume);
        if (isCostume) costumeView.Init(_cell);
        else relicView.Init(_cell);

        // Exactly one of the three shows: with RewardedLevel 3, node 2 is complete, node 4 has the
        // button and node 5 is not yet open.
        goComplete.SetActive(_cell.IsRewarded);
        goNotYet.SetActive(!_cell.IsRewarded && !_cell.RewardOpened);
        btnBuy.Object.SetActive(_cell.RewardOpened);
        if (_cell.RewardOpened) btnBuy.SetPrice(eCurrencyType.DREAM_TREE_COIN, _cell.Spec.point_cost);
    }

    public void OnClickBuy()
    {
        if (_cell is null) return;
        var node = _cell.Spec;
        // The checks run from left to right, so BuyTreeNode is reached only for the next node and
        // with enough coins. If it returns false, the views stay as they are.
        if (!_cell.RewardOpened || !_cell.CanCost || !DreamSystem.BuyTreeNode(node)) return;
        // A purchase changes more than this node, since the following one becomes open, so the
        // tree is redrawn along with the panel.
        _parent!.UpdateView();
        UpdateView();
    }
}

/// <summary>Previews a node's relic at the level that the node grants.</summary>
public sealed class DreamTreeInfoRelic : Component
{
    Label txtRelicName = null!, txtRelicDescEquipValue = null!, txtRelicDescBaseValue1 = null!, txtRelicDescBaseValue2 = null!;
    Image imgRelic = null!;
    CellDreamTreeView? _cell;

    public void Init(CellDreamTreeView cell)
    {
        _cell = cell;
        UpdateView();
    }

    public void UpdateView()
    {
        if (_cell is null) return;
        var relic = new ItemDataRelic(_cell.Spec.reward_id);
        // For a relic, reward_amount is a level and not a count: an amount of 5 previews the
        // values of level 5. It has to be set before the texts below read the level and the
        // values.
        relic.SetLevelForce(_cell.Spec.reward_amount, isPDRoot: false);
        imgRelic.Picture = ResourceManager.GetItemIcon(relic.Id);
        txtRelicName.TextLocalize("DreamTree_RelicLevel", relic.SpecItem.name_key!.Localize(), relic.Level);
        txtRelicDescEquipValue.Text = relic.SpecRelic.equip_type.Describe(relic.GetEquipValue());
        txtRelicDescBaseValue1.Text = relic.SpecRelic.basic_type_1.Describe(relic.GetBasicValue1());
        txtRelicDescBaseValue2.Text = relic.SpecRelic.basic_type_2.Describe(relic.GetBasicValue2());
    }
}

/// <summary>Previews a node's costume and its skill.</summary>
public sealed class DreamTreeInfoCostume : Component
{
    CellItemView cellItem = null!;
    HeroCostumExclusiveSkillView skillView = null!;
    Label txtCostumeName = null!, txtBasicDescription = null!, txtEquipDescription = null!;
    CellDreamTreeView? _cell;

    public void Init(CellDreamTreeView cell)
    {
        _cell = cell;
        UpdateView();
    }

    public void UpdateView()
    {
        if (_cell is null) return;
        var costume = new ItemDataCostume(_cell.Spec.reward_id, 1);
        cellItem.InitCell(eItemCellViewType.COS_DISPATCH_INFO, new RewardData(costume.Id, 1));
        skillView.SetInfo(costume);
        // This row only names the kinds of effect; the numbers come from the costume itself.
        var row = costume.SpecCostumeEnchant_Level!;
        txtCostumeName.Text = costume.Name();
        txtBasicDescription.Text = row.basic_effect_key.Describe(costume.GetBasicEffectValue());
        txtEquipDescription.Text = row.equip_effect_key.Describe(costume.GetEquipEffectValue());
    }
}
