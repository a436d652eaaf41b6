/*
 * Titles the martial arts bar by placing the localized dungeon name and the level inside a second
 * localized text.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.MARTIALARTS)]
public sealed class MartialArtsDungeonInfoBar() : DungeonInfoBar(eBattleMode.MARTIALARTS)
{
    protected override string Title => "MartialArtsDungeon_Stage_Level".Localize("MartialArtsDungeon_Stage_Title".Localize(), Level);
}
