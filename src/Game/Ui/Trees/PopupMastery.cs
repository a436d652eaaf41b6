/*
 * Shows one weapon type's mastery tree with its point balance, and opens the reset panel for it.
 * Show only hides the reset panel; the content comes from SetType, which stores the type and calls
 * InitView to lay out the tree, select a node and set both icons. OnPointChanged redraws the
 * balance alone.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Training;

namespace Thornvale.Game.Ui.Trees;

/// <summary>The mastery tree of one weapon type. The opener calls <see cref="SetType(int)"/> after showing it.</summary>
[Popup(ePopupType.MASTERY)]
public sealed class PopupMastery : PopupBase
{
    MasteryTreeView treeView = null!;
    MasteryResetView resetView = null!;
    Image imgMasteryPoint = null!, imgWeapon = null!;
    Label txtMasteryPoint = null!;

    int selectedType = (int)eWeaponType.RAPIER;

    public MasteryTreeView TreeView => treeView;

    public override void Show()
    {
        base.Show();
        resetView.Object.SetActive(false);
    }

    public void SetType(int type)
    {
        selectedType = type;
        InitView();
    }

    public void InitView()
    {
        treeView.Init(selectedType);
        treeView.SelectDefault(scrolls: true);
        imgMasteryPoint.Picture = PointIcon(selectedType);
        imgWeapon.Picture = ResourceManager.GetBundle(eSpriteBundle.WEAPON_SWITCH_ICON).GetSprite(selectedType);
        UpdatePoint();
    }

    public void UpdatePoint() => txtMasteryPoint.Text = PDManager.Data.Mastery.GetPoint(selectedType).ToString();

    public void OnClickReset()
    {
        resetView.Show(selectedType);
        // Runs after a successful reset: the whole popup is built again, and the growth tab's own
        // point label is refreshed if that tab exists.
        resetView.OnReset = () =>
        {
            InitView();
            LobbyUI.BottomTab?.GetTab<TabContentGrowth>()?.SkillView.UpdateMaseteryPoint();
        };
    }

    public override void OnClickClose()
    {
        SoundManager.PlayClick();
        base.OnClickClose();
    }

    /// <summary>
    /// The weapon type must have a mastery point item, because the result is used without a null
    /// check.
    /// </summary>
    internal static Picture PointIcon(int weaponType) => ResourceManager.GetItemIcon(ItemSystem.GetMasteryPointByWeaponType(weaponType)!.id);

    protected override void Enabled() => Subscribe(PDManager.Data.Mastery.OnPointChanged, UpdatePoint);
}
