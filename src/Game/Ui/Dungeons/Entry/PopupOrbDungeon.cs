/*
 * Presents one fox orb as the prize of an orb stage and lets the player enter that stage. Show
 * picks the orb through InitInfo; UpdateInfo binds it and draws the reward, the condition lines
 * and the enter button. OnClickEnter works on the same bound orb, so UpdateInfo must have run
 * before CanEnter or OnClickEnter is used.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Shows the next fox orb to win from Pan, and what its stage requires.</summary>
[Popup(ePopupType.DUNGEON_ORB)]
public sealed class PopupOrbDungeon : PopupBase
{
    public sealed class ConditionDesc
    {
        public SceneObject goRoot = null!;
        public Label txtDesc = null!;
        public Toggle toggle = null!;
    }

    static readonly Color MetColor = Utils.GetColor("B3A39A");

    Label txtBossName = null!, txtRewardName = null!, txtRewardDesc = null!;
    Image imgRewardIcon = null!, imgRewardFrame = null!;
    List<ConditionDesc> listConditionDesc = null!;
    SceneObject goButtonEnterOn = null!, goButtonEnterOff = null!;

    FoxOrbData? _bindedData;

    public override void Show()
    {
        (animatorCloseMessage, closingSfx) = ("Close", SFX.sfx_popup_close);
        base.Show();
        InitInfo();
        SoundManager.PlaySFX(SFX.sfx_common_sweep);
    }

    public void InitInfo()
    {
        var orbs = PDManager.Data.FoxOrb;
        // When no next orb is left, the orb with the highest tier is shown, and within that tier
        // the highest order: (3, 1) beats (2, 9).
        UpdateInfo(orbs.GetNextOrb() ?? orbs.All.MaxBy(static orb => (orb.Spec.tier, orb.Spec.order))!);
    }

    public void UpdateInfo(FoxOrbData data)
    {
        _bindedData = data;
        var orb = data.Spec;
        txtBossName.TextLocalize("OrbDungeon_TopDesc_PAN");
        imgRewardIcon.Picture = ResourceManager.GetBundle(eSpriteBundle.FOX_ORB_ICON).GetSprite(orb.icon!);
        // A tier below 1 still gets frame sprite 1.
        imgRewardFrame.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_SLOT_FRAME_SQAURE).GetSprite(Math.Max(1, orb.tier));
        txtRewardName.TextLocalize(orb.name_key);
        txtRewardDesc.TextLocalize(orb.desc_key);

        // Without a condition row the list is empty. Lines past the end of the list receive a
        // default EnterCondition, which ShowCondition hides through IsEmpty.
        var conditions = SpecCall.GetStageEnterCondition(orb.dungeon_id) is { } row ? DungeonSystem.ConditionsOf(row) : [];
        for (int i = 0; i < listConditionDesc.Count; i++) ShowCondition(listConditionDesc[i], conditions.ElementAtOrDefault(i));

        bool canEnter = CanEnter;
        goButtonEnterOn.SetActive(canEnter);
        goButtonEnterOff.SetActive(!canEnter);
    }

    public void OnClickEnter()
    {
        // Evaluated again at the press, so the result does not depend on the button state drawn
        // earlier.
        if (!CanEnter)
        {
            PopupManager.ShowToast("Dungeon_ConditionsNotMet".Localize());
            return;
        }

        // CanEnter has ruled out id 0 by now. EnterDungeon takes the stage's order, not its id,
        // hence the lookup.
        DungeonSystem.EnterDungeon(eDungeonType.ORB, SpecCall.GetStageById(_bindedData!.Spec.dungeon_id)!.stage_order);
        (animatorCloseMessage, closingSfx) = ("Enter", SFX.None);
        OnClickClose();
    }

    /// <summary>The orbs of the first tier have no stage.</summary>
    bool CanEnter => _bindedData!.Spec.dungeon_id is not 0 and var stageId && DungeonSystem.CheckDungeonCondition(stageId);

    static void ShowCondition(ConditionDesc line, EnterCondition condition)
    {
        line.goRoot.SetActive(!condition.IsEmpty);
        if (condition.IsEmpty) return;

        var (type, value) = condition;
        int count = DungeonSystem.GetDungeonConditionCount(type, value), target = DungeonSystem.GetDungeonConditionMaxCount(type, value);
        string description = DungeonSystem.GetDungeonConditionDesc(type, value);
        // Reaching the target is enough: 5/5 is met and drawn in MetColor, while 3/5 stays white
        // with a coloured count.
        bool isMet = count >= target;
        line.txtDesc.Color = isMet ? MetColor : Color.White;
        line.txtDesc.Text = isMet ? $"{description} ({count}/{target})" : $"{description} <color=#ff8253>({count}/{target})</color>";
        line.toggle.IsOn = isMet;
    }
}
