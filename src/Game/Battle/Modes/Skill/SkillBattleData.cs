namespace Thornvale.Game.Battle.Modes;

/// <summary>The skill dungeon's stage; all its reward rows are granted locally.</summary>
public sealed class SkillBattleData() : DungeonBattleData(eDungeonType.SKILL, eStageType.DUNGEON_SKILL)
{
    protected override bool HasFixedWave => true;
    protected override int? TicketId => (int)eCurrencyType.DUNGEON_TICKET_SKILL;
    protected override ePopupType? ReturnPopup => ePopupType.DUNGEON_SKILL;
    protected override string ExitSpeechKey => "R_AutoSpeech_DUNGEON_SKILL_EXIT_";
    protected override bool SavesAtOnce => false;
}
