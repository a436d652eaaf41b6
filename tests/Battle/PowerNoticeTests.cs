/*
 * Checks that the pop-ups for total power and level-up appear only for a change that still holds
 * when they are due. One test equips and removes a helmet, with or without a frame between; the
 * other asks for notices in the dream and leaves it before they can be seen.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

public sealed class PowerNoticeTests : StageTest
{
    [Fact]
    public void A_gain_that_is_taken_back_in_the_same_frame_is_not_told()
    {
        Watch(2);
        var helmet = Player.Armor.DicItems.Values.Where(static armor => armor.ArmorType == eArmorType.HELMET).MinBy(static armor => armor.SpecItem.TotalRarity)!;
        ItemSystem.AddItem(helmet.Id, 1, "test", "test");
        // Adding the helmet may itself raise a notice; the wait lets it close, so that the one
        // seen below comes from equipping.
        Play(3);
        Assert.True(Player.Armor.EquipItem(helmet.Id));
        Step();
        Assert.True(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));

        Play(3);
        Assert.True(Player.Armor.UnEquipItem(eArmorType.HELMET));
        Play(.1);
        // Both calls run before the next Step, so the frame ends with the power it began with.
        Assert.True(Player.Armor.EquipItem(helmet.Id) && Player.Armor.UnEquipItem(eArmorType.HELMET));
        Step();
        Assert.False(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER));
    }

    [Fact]
    public void Notices_of_the_dream_are_not_shown_to_the_hero_who_has_woken_up()
    {
        Watch(2);
        InGameManager.ChangeBattleMode(eBattleMode.DREAM);
        Play(2);

        InGameUI.SetControlPadActive(false); // as while a boss enters
        PopupManager.ShowPowerGain(5);
        PopupManager.ShowLevelUp(5);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        // The theme changes some time after the call for the mode, so the check must wait for it.
        Until(static () => PDManager.Theme == eGameTheme.NORMAL);
        Play(.1);
        Assert.False(PopupManager.IsOpened(ePopupType.HERO_TOTAL_POWER) || PopupManager.IsOpened(ePopupType.LEVELUP));
    }
}
