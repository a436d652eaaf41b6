/*
 * Turns the current stage's drop rows into granted items. GiveDrops rolls each row on its own,
 * adjusts the amount by the kind of item, hands it to ItemSystem and creates a dropped item where
 * the enemy stands. DoubledCounter decides both whether a material is doubled and which power-save
 * counter is told.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Battle.Units;

/// <content>The rewards of a kill.</content>
public partial class Enemy
{
    const string At = "stage", Detail = "enemy_kill";

    /// <summary>Rolls the stage's drops, doubles some of them and grants them.</summary>
    public void GiveDrops()
    {
        foreach (var drop in ListSpecDrop)
        {
            // Probability counts in ten-thousandths: at 2500 the rolls 0 to 2499 pass, a quarter
            // of them, and at 0 none does. A row whose item is unknown is skipped as well.
            if (Dice.Rules.Next(10000) >= drop.probability || SpecCall.GetItemById(drop.item_id) is not { } item) continue;
            long amount = drop.item_count;
            switch ((eCurrencyType)item.id)
            {
                case eCurrencyType.GOLD:
                    // The cast drops the fraction before the doubling, so the result is even: 15
                    // gold at a rate of 0.1 becomes 16.5, then 16, then 32.
                    amount = 2 * (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.GOLD_GAIN_RATE_UP)) * amount);
                    PDManager.Data.Profile.TotalStageEarnedGold += amount;
                    PDManager.Data.Profile.TotalStageEarnedGoldForSession += amount;
                    PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GOLD, amount);
                    break;
                case eCurrencyType.DREAM_GOLD:
                    PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.DREAM_GOLD, amount);
                    break;
                // An item that fits no case keeps its row's amount and changes no counter, but is
                // still granted below.
                case var kind when DoubledCounter(kind) is { } counter:
                    amount *= 2;
                    PowerSaveSystem.OnCounterChanged(counter, amount);
                    break;
            }
            ItemSystem.AddItem(item.id, amount, At, Detail);
            DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, item, 1, Position);
        }
    }

    /// <summary>The power-save counter of a material whose drops are doubled; null for other items.</summary>
    internal static ePowerSaveCounterType? DoubledCounter(eCurrencyType item) => item switch
    {
        eCurrencyType.SMELT_STONE => ePowerSaveCounterType.SMELT_STONE,
        eCurrencyType.ELIXIR_PHOENIX => ePowerSaveCounterType.ELIXIR_FIRE,
        eCurrencyType.ELIXIR_ICE_DRAGON => ePowerSaveCounterType.ELIXIR_ICE,
        eCurrencyType.ELIXIR_KIRIN => ePowerSaveCounterType.ELIXIR_LIGHTNING,
        _ => null,
    };
}
