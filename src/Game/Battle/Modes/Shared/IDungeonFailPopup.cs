namespace Thornvale.Game.Battle.Modes;

/// <summary>The popup DUNGEON_FAIL. A lost battle fills it before it is shown in the main stage.</summary>
public interface IDungeonFailPopup
{
    void SetData(SpecStage spec, eDungeonType dungeonType);
}
