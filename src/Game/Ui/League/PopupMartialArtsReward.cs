/*
 * Shows the tier, room, item and points of a league bout. SetView fills the tier and room, and
 * SetDungeonRewardData fills the rewards and starts the timer of the base class. _isSkip tells
 * whether the opening has ended, and so whether a close request really closes the popup.
 */
using Thornvale.Game.Systems.League;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.League;

/// <summary>The coins and points of a league bout. The first click or back key only ends the opening.</summary>
[Popup(ePopupType.DUNGEON_MARTIALARTS_REWARD)]
public sealed class PopupMartialArtsReward : LeagueResultPopup
{
    SceneObject goBlockPanel = null!;
    CellItemView _itemView = null!;
    Image _imgTier = null!;
    Label _txtRewardPoint = null!, _txtLeagueName = null!, _txtRoomNum = null!;

    bool _isSkip;

    public override void Show()
    {
        base.Show();
        // Reset here so that the opening blocks the first click again when the popup is shown
        // another time.
        _isSkip = false;
        goBlockPanel.SetActive(true);
        SoundManager.PlaySFX(SFX.sfx_reward);
    }

    public void SetView()
    {
        LeagueTexts.ShowTier(_imgTier, _txtLeagueName, MartialArtsManager.LeagueTier);
        _txtRoomNum.Text = LeagueTexts.Room;
    }

    public void SetDungeonRewardData(IEnumerable<RewardData> rewardData, long point)
    {
        // There is one item cell, so only the first reward with a positive amount is shown;
        // without one the cell is hidden.
        var reward = rewardData.FirstOrDefault(static reward => reward.Amount > 0);
        _itemView.Object.SetActive(reward is not null);
        if (reward is not null) _itemView.InitCell(eItemCellViewType.DUNGEON_REWARD, reward);
        _txtRewardPoint.Text = Utils.GetThousandCommaText(point);
        StartAutoExit();
    }

    public void OnClickBlockPanel()
    {
        _isSkip = true;
        goBlockPanel.SetActive(false);
    }

    public override void OnClickClose()
    {
        // The base call also stops the timer and runs the close action, so neither happens on the
        // click that ends the opening.
        if (_isSkip) base.OnClickClose();
        else OnClickBlockPanel();
    }

    protected override void OnTimeUp()
    {
        // Without this, running out of time would only end the opening and leave the popup on
        // screen.
        _isSkip = true;
        OnClickClose();
    }
}
