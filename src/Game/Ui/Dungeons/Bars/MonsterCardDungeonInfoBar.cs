/*
 * Adds the monster card dungeon's title to the bar with wave progress and kills.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.MONSTER_CARD)]
public sealed class MonsterCardDungeonInfoBar() : WaveDungeonInfoBar(eBattleMode.MONSTER_CARD)
{
    protected override string Title => "MonsterCardDungeon_Stage_Title".Localize(Level);
}
