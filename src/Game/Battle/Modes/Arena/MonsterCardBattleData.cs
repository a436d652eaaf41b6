using Thornvale.Game.Systems.HeroEffects;

namespace Thornvale.Game.Battle.Modes;

/// <summary>A monster-card dungeon stage. A buff can reduce its enemy count; the server grants its card stones.</summary>
public sealed class MonsterCardBattleData() : WaveDungeonData(eDungeonType.MONSTER_CARD, eStageType.DUNGEON_MONSTER_CARD)
{
    protected override int? TicketId => (int)eCurrencyType.DUNGEON_TICKET_MONSTER_CARD;
    protected override ePopupType? ReturnPopup => ePopupType.DUNGEON_MONSTER_CARD;

    protected override int Reduce(int total) => Math.Max(1, total - (int)(HeroEffectSystem.ValueRate(eHeroEffect.ENEMY_SPAWN_AMOUNT_DOWN) * total));

    protected override GameTask<bool> GrantRewards(List<RewardData> rewards) => ClaimFromServer(eCurrencyType.CARD_STONE, rewards);
}
