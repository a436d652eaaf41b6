using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Dungeons;

[Popup(ePopupType.DUNGEON_GOLD)]
public sealed class PopupGoldDungeon() : PopupTicketDungeon(eDungeonType.GOLD, eStageType.DUNGEON_GOLD, eCurrencyType.GOLD, "gold");

[Popup(ePopupType.DUNGEON_GEM)]
public sealed class PopupGemDungeon() : PopupTicketDungeon(eDungeonType.GEM, eStageType.DUNGEON_GEM, eCurrencyType.GEM, "gem");

[Popup(ePopupType.DUNGEON_SKILL)]
public sealed class PopupSkillDungeon() : PopupTicketDungeon(eDungeonType.SKILL, eStageType.DUNGEON_SKILL, eCurrencyType.SKILL_SCROLL_ALL, "skill");

[Popup(ePopupType.DUNGEON_MONSTER_CARD)]
public sealed class PopupMonsterCardDungeon()
    : PopupTicketDungeon(eDungeonType.MONSTER_CARD, eStageType.DUNGEON_MONSTER_CARD, eCurrencyType.CARD_STONE, "monster_card");
