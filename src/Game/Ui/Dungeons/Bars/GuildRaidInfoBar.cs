/*
 * Feeds the layered damage bar with guild raid tiers, which it looks up from the damage dealt so
 * far.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.GUILDRAID)]
public sealed class GuildRaidInfoBar() : LayeredDamageInfoBar(eBattleMode.GUILDRAID)
{
    protected override string Title => "GuildRaidDungeon_Stage_Title".Localize(Level);

    protected override eDungeonType? PauseDescription => eDungeonType.GUILDRAID;

    /// <summary>
    /// The exit button stays visible throughout, so this is what refuses a pause once the battle
    /// has ended.
    /// </summary>
    protected override bool CanPause => Battle.State != eBattleState.END;

    protected override IReadOnlyList<SpecDamageTier> ReachedAndNext(double damage) => SpecCall.GetDungeonGuildRaidNextLowerList(damage);
}
