/*
 * Sets up the shared ticket popup for four dungeons by passing a dungeon type, a stage type, a
 * reward currency and an advert name to its constructor. The skill popup alone changes behaviour:
 * it passes null as the reward and overrides UpdateRewardInfo, so the base's single reward cell is
 * not used there.
 */
using JetBrains.Annotations;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

[Popup(ePopupType.DUNGEON_GOLD)]
public sealed class PopupGoldDungeon() : PopupTicketDungeon(eDungeonType.GOLD, eStageType.DUNGEON_GOLD, eCurrencyType.GOLD, "gold");

[Popup(ePopupType.DUNGEON_GEM)]
public sealed class PopupGemDungeon() : PopupTicketDungeon(eDungeonType.GEM, eStageType.DUNGEON_GEM, eCurrencyType.GEM, "gem");

/// <summary>The skill dungeon's entry popup, which shows its reward as a list.</summary>
[Popup(ePopupType.DUNGEON_SKILL)]
public sealed class PopupSkillDungeon() : PopupTicketDungeon(eDungeonType.SKILL, eStageType.DUNGEON_SKILL, null, "skill")
{
    CellRepeater trRewardContentRoot = null!;
    CellItemView rewardTemplate = null!;

    [PublicAPI]
    public void InitStageCell() => InitCell();

    public override void UpdateRewardInfo() => InitRewardCell();

    public void InitRewardCell()
    {
        // The list has one entry. RewardCount needs a bound level, which UpdateInfo sets just
        // before it calls UpdateRewardInfo.
        List<RewardData> rewards = [new((int)eCurrencyType.SKILL_SCROLL_ALL, RewardCount)];
        trRewardContentRoot.Show(rewards, rewardTemplate, static (cell, reward) => cell.InitCell(eItemCellViewType.DUNGEON_REWARD, reward));
    }
}

[Popup(ePopupType.DUNGEON_MONSTER_CARD)]
public sealed class PopupMonsterCardDungeon()
    : PopupTicketDungeon(eDungeonType.MONSTER_CARD, eStageType.DUNGEON_MONSTER_CARD, eCurrencyType.CARD_STONE, "monster_card");
