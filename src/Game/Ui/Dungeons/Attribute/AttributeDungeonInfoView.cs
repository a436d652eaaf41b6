/*
 * Shows one attribute's record and the stage and condition bound to it by Init. Show opens the
 * panel and subscribes to changes of the ticket item, so the numbers follow while it is open.
 * Entering and sweeping are passed on to the open PopupAttributeDungeon, which owns the preset and
 * sweep views.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Details of one attribute dungeon level: high score, reward tier and tickets, with the enter and sweep buttons.</summary>
public sealed class AttributeDungeonInfoView : SubPanel
{
    /// <summary>
    /// Its number is the key of the high score, and the popup also matches it against the stage
    /// order to find this view.
    /// </summary>
    eAttributeType attributeType = eAttributeType.FIRE;
    AttributeDungoenRewardTierView rewardView = null!;
    CellAttributeDungeonLevel cellDungeonLevel = null!;
    Label txtHighScore = null!, txtTier = null!, txtRewardValue = null!, txtRemainTicket = null!;
    Image imgRewardIcon = null!, imgTicketIcon = null!;
    Button btnSweep = null!;
    List<SceneObject> listGoAdIcon = null!;

    public eAttributeType AttributeType => attributeType;

    SpecStage _binededStage { get; set; } = null!;
    SpecDungeonCondition _binededCondition { get; set; } = null!;

    static PopupAttributeDungeon? Popup => PopupManager.GetOpened<PopupAttributeDungeon>();

    /// <summary>
    /// Must run before Show, which needs the condition's ticket item for its subscription.
    /// </summary>
    public void Init(SpecStage dataStage, SpecDungeonCondition dataCondition)
    {
        (_binededStage, _binededCondition) = (dataStage, dataCondition);
        // Both names resolve to the overloads with two parameters, as the cell's actions pass a
        // stage and a condition.
        cellDungeonLevel.SetData(dataStage, dataCondition, OnClickEnter, OnClickSweep);
    }

    public void Show()
    {
        Open();
        SoundManager.PlaySFX(SFX.sfx_common_sweep);
        Subscribe(ItemSystem.ChangesOf(_binededCondition.ticket_item_id), UpdateView);
        UpdateView();
        // The tier table opens only on request, so one left open from the last visit is closed
        // here.
        rewardView.Object.SetActive(false);
    }

    public void UpdateView()
    {
        double score = (double)PDManager.Data.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, (int)attributeType).GetHighScore();
        // The tier follows from the score alone; the attribute decides only which stone icon
        // stands beside the reward count.
        var tier = SpecCall.GetDungeonAttribute(score);
        txtHighScore.Text = Utils.GetAlphabetText(score);
        // A level without a score has nothing to sweep, so the button is greyed at 0.
        btnSweep.SetGrey(score == 0);
        txtTier.Write(tier.id);
        imgRewardIcon.Picture = ResourceManager.GetItemIcon((int)ItemSystem.GetAttributeStoneTypeByAttributeType(attributeType));
        txtRewardValue.Write(tier.reward_count);
        // The cell has no subscription of its own and is refreshed from here.
        cellDungeonLevel.UpdateView();
        UpdateTicketInfo();
    }

    public void UpdateTicketInfo()
    {
        bool hasTicket = ItemSystem.GetAmount(_binededCondition.ticket_item_id) > 0;
        imgTicketIcon.Object.SetActive(hasTicket);
        imgTicketIcon.Picture = ResourceManager.GetItemIcon(_binededCondition.ticket_item_id);
        // With no ticket left, the advert icons take the place of the ticket icon.
        foreach (var icon in listGoAdIcon) icon.SetActive(!hasTicket);
        txtRemainTicket.Text = DungeonSystem.GetDungeonTicketCountString(_binededCondition);
    }

    /// <summary>
    /// The view's own button carries no data, so this overload supplies the bound stage and
    /// condition.
    /// </summary>
    public void OnClickEnter() => OnClickEnter(_binededStage, _binededCondition);

    /// <summary>Every entry goes through the preset view, which checks the loadout and the ticket.</summary>
    public void OnClickEnter(SpecStage dataStage, SpecDungeonCondition dataCondition) => Popup?.ShowPreset(dataStage, dataCondition);

    /// <summary>The view's level cell does not sweep.</summary>
    public void OnClickSweep(SpecStage dataStage, SpecDungeonCondition dataCondition) { }

    public void OnClickSweep()
    {
        // The popup is tested first, so Require is not called when there is no popup to show the
        // sweep view.
        if (Popup is { } popup && DungeonMasterPack.Require()) popup.ShowSweep(_binededStage, _binededCondition);
    }

    public void OnClickTierView() => rewardView.Init(attributeType);

    [PublicAPI]
    public void OnCloseClick() => Hide();
}
