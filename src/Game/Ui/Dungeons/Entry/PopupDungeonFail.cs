/*
 * Names the lost stage, shows the dungeon's ticket icon if it has one, and sends the player to the
 * growth, hero or summon page. Each shortcut goes through GoTo, which opens the lobby page before
 * closing the popup; a shortcut that wants an inner tab selects it afterwards.
 */
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Summon;
using Thornvale.Game.Ui.Training;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Shown after a lost dungeon battle, with shortcuts to ways of getting stronger.</summary>
[Popup(ePopupType.DUNGEON_FAIL)]
public sealed class PopupDungeonFail : PopupBase, IDungeonFailPopup
{
    Label txtDungeonLevel = null!, txtKeyReturned = null!;
    Image imgTicket = null!;

    static BottomTab Tabs => LobbyUI.BottomTab!;

    public void SetData(SpecStage spec, eDungeonType dungeonType)
    {
        // The text key is built from the enum name, so DUNGEON_GOLD looks up
        // StageType_DUNGEON_GOLD. Renaming the enum member would break the lookup.
        txtDungeonLevel.Text = $"{$"StageType_{spec.stage_type}".Localize()} - {spec.stage_order}";
        txtKeyReturned.Object.SetActive(spec.stage_type is eStageType.DUNGEON_GOLD or eStageType.DUNGEON_GEM or eStageType.DUNGEON_SKILL
            or eStageType.DUNGEON_ATTRIBUTE or eStageType.DUNGEON_NECKLACE);

        // A dungeon without an entry condition, or whose ticket item is not found, gives null and
        // hides the icon.
        var ticket = SpecCall.GetDungeonCondition(dungeonType) is { } condition ? SpecCall.GetItemById(condition.ticket_item_id) : null;
        imgTicket.Object.SetActive(ticket is not null);
        if (ticket is not null) imgTicket.Picture = ResourceManager.GetItemIcon(ticket.id);
    }

    public void OnClickTrain()
    {
        GoTo(eTabMenuType.GROWTH);
        // Comes after GoTo, so the growth page is asked to open before its inner tab is chosen.
        Tabs.GetTab<TabContentGrowth>()!.SelectTab((int)eGrowthViewType.TRAIN);
    }

    public void OnClickEquipment() => GoTo(eTabMenuType.HERO_INFO);

    /// <summary>The first dungeons open before the costume summon does; until then the summon page shows its first tab.</summary>
    public void OnClickSummon()
    {
        GoTo(eTabMenuType.SUMMON);
        if (ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SUMMON_COSTUME)) Tabs.GetTab<TabContentSummon>()!.SelectTab(TabContentSummon.eSummonViewType.COSTUME);
    }

    void GoTo(eTabMenuType tab)
    {
        LobbyUI.OpenPage(tab);
        OnClickClose();
    }
}
