/*
 * Adds a title with the level to what all dungeon bars share.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.ORB)]
public sealed class OrbDungeonInfoBar() : DungeonInfoBar(eBattleMode.ORB)
{
    protected override string Title => "OrbDungeon_Stage_Title".Localize(Level);
}
