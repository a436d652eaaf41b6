/*
 * Adds the necklace dungeon's title to the wave bar and narrows when the player may leave.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.NECKLACE)]
public sealed class NecklaceDungeonInfoBar() : WaveDungeonInfoBar(eBattleMode.NECKLACE)
{
    protected override string Title => "NecklaceDungeon_Stage_Title".Localize(Level);

    /// <summary>
    /// Read on each refresh and again on exit, so IsDowning also blocks the back key.
    /// </summary>
    protected override bool ShowsExit => base.ShowsExit && !((NecklaceBattleController)Battle).IsDowning;
}
