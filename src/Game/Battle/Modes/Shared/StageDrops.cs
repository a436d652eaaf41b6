using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Rolls and grants what the enemies of the current stage drop.</summary>
public static class StageDrops
{
    const string Stage = "stage";

    /// <summary>An ordinary enemy's gold takes the player's bonus. The gold and some materials are doubled.</summary>
    public static void PayEnemy(Enemy enemy) => Pay(enemy, Stage, "enemy_kill", static (item, amount) =>
    {
        if (item == eCurrencyType.GOLD)
        {
            amount = 2 * (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.GOLD_GAIN_RATE_UP)) * amount);
            CountGold(amount);
            PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GOLD, amount);
        }
        else if (item == eCurrencyType.DREAM_GOLD) PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.DREAM_GOLD, amount);
        else if (DoubledCounter(item) is { } counter)
        {
            amount *= 2;
            PowerSaveSystem.OnCounterChanged(counter, amount);
        }
        return amount;
    });

    /// <summary>A boss pays whoever killed it, and without bonuses.</summary>
    public static void PayBoss(Boss boss) => Pay(boss, Stage, "boss_kill", static (item, amount) =>
    {
        if (item == eCurrencyType.GOLD) CountGold(amount);
        return amount;
    });

    /// <summary>Like <see cref="PayBoss"/>, but the gold doesn't count as earned in the stages.</summary>
    public static void PayDungeonBoss(Boss boss, string detail) => Pay(boss, "dungeon", detail, static (_, amount) => amount);

    /// <summary>The power-save counter of a material whose drops are doubled; null for other items.</summary>
    internal static ePowerSaveCounterType? DoubledCounter(eCurrencyType item) => item switch
    {
        eCurrencyType.SMELT_STONE => ePowerSaveCounterType.SMELT_STONE,
        eCurrencyType.ELIXIR_PHOENIX => ePowerSaveCounterType.ELIXIR_FIRE,
        eCurrencyType.ELIXIR_ICE_DRAGON => ePowerSaveCounterType.ELIXIR_ICE,
        eCurrencyType.ELIXIR_KIRIN => ePowerSaveCounterType.ELIXIR_LIGHTNING,
        _ => null,
    };

    static void Pay(Enemy enemy, string at, string detail, Func<eCurrencyType, long, long> amountOf)
    {
        foreach (var drop in Enemy.ListSpecDrop)
        {
            if (Dice.Rules.Next(10000) >= drop.probability || SpecCall.GetItemById(drop.item_id) is not { } item) continue;
            ItemSystem.AddItem(item.id, amountOf((eCurrencyType)item.id, drop.item_count), at, detail);
            DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, item, 1, enemy.Position);
        }
    }

    static void CountGold(long amount)
    {
        PDManager.Data.Profile.TotalStageEarnedGold += amount;
        PDManager.Data.Profile.TotalStageEarnedGoldForSession += amount;
    }
}
