/*
 * Gives the wave bar with the travelling portrait a gem dungeon title containing the level.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.GEM)]
public sealed class GemDungeonInfoBar() : WaveProgressInfoBar(eBattleMode.GEM)
{
    protected override string Title => "GemDungeon_Stage_Title".Localize(Level);
}
