/*
 * Shows the selected mastery node and buys its next level with the points of its weapon type. The
 * panel is redrawn after each attempt, whether or not the purchase succeeds.
 */
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

public sealed class MasteryTreeInfoView : PointTreeInfoView<MasteryTreeNode>
{
    Image imgIcon = null!, imgCost = null!;
    Label txtLevel = null!;

    /// <summary>
    /// May be read only while the node has a next level, as NextSpec is null otherwise.
    /// </summary>
    protected override int NextCost => Node.NextSpec!.cost_point;
    protected override int PointsHeld => PDManager.Data.Mastery.GetPoint(WeaponType);

    int WeaponType => Node.ListSpec[0].weapon_type;

    public override void SetCommon()
    {
        base.SetCommon();
        imgIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.WEAPON_SKILL_NORMAL_ICON).GetSprite(Node.GroupIconName);
        imgCost.Picture = PopupMastery.PointIcon(WeaponType);
        // A node not learned yet has no current level and counts as 0, as in "0/5".
        txtLevel.Text = $"{Node.CurLevel?.level ?? 0}/{Node.HighestLevel}";
    }

    public override void OnClickTrain()
    {
        if (Node is not { IsActive: true, NextSpec: { } next }) return;

        if (MasterySystem.Learn(next)) fxLevelUp.Play();
        else PopupManager.ShowToast("Currency_Lack_MASTERY_POINT".Localize());
        SoundManager.PlaySFX(SFX.sfx_click);
        RedrawAll();
    }
}
