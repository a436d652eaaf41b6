/*
 * Connects each cell of the dungeon list with its dungeon type and the popup that a click opens.
 * Init can be called again to bind the cells to the current records, and the dungeon page does so
 * whenever its list tab is selected.
 */
namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Binds the entries of the dungeon list to their records and popups.</summary>
public sealed class DungeonView : Component
{
    CellDungeon cellGoldDungeon = null!, cellGemDungeon = null!, cellSkillDungeon = null!, cellAttributeDungeon = null!,
        cellMonsterCardDungeon = null!, cellNecklaceDungeon = null!, cellBossRaidDungeon = null!;
    CellDungeon_TrialTower cellTrialTowerDungeon = null!;

    public void Init()
    {
        Bind(cellGoldDungeon, eDungeonType.GOLD, ePopupType.DUNGEON_GOLD);
        Bind(cellGemDungeon, eDungeonType.GEM, ePopupType.DUNGEON_GEM);
        Bind(cellSkillDungeon, eDungeonType.SKILL, ePopupType.DUNGEON_SKILL);
        Bind(cellAttributeDungeon, eDungeonType.ATTRIBUTE, ePopupType.DUGNEON_ATTRIBUTE);
        Bind(cellMonsterCardDungeon, eDungeonType.MONSTER_CARD, ePopupType.DUNGEON_MONSTER_CARD);
        Bind(cellTrialTowerDungeon, eDungeonType.TRIAL_TOWER, ePopupType.TRIAL_TOWER);
        Bind(cellNecklaceDungeon, eDungeonType.NECKLACE, ePopupType.DUNGEON_NECKLACE);
        Bind(cellBossRaidDungeon, eDungeonType.BOSSRAID, ePopupType.BOSS_RAID);
    }

    /// <summary>
    /// The record is fetched now, but the popup is shown only on a click. Init is virtual, so the
    /// tower's cell adds its floor text even though it is passed as a plain CellDungeon.
    /// </summary>
    static void Bind(CellDungeon cell, eDungeonType type, ePopupType popup) =>
        cell.Init(PDManager.Data.Dungeon.GetDungeon(type), () => PopupManager.Show(popup));
}
