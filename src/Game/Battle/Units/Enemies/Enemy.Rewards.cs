using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>The rewards of a kill.</content>
public partial class Enemy
{
    const int ExperienceIcon = 1001;
    const string At = "stage", Detail = "enemy_kill";

    void GiveRewards(UnitBase? killer)
    {
        bool isByHeroSide = killer is { UnitType: eUnitType.HERO or eUnitType.ALLY };
        switch (InGameManager.BattleMode)
        {
            case eBattleMode.STAGE when isByHeroSide:
                GiveDrops(false);
                GiveExperience();
                MissionConditionSystem.ReportMission(eMissionType.KILL_MONSTER, 1);
                break;
            case eBattleMode.DREAM when isByHeroSide:
                GiveDrops(true);
                MissionConditionSystem.ReportMission(eMissionType.KILL_MONSTER, 1);
                break;
            case eBattleMode.GOLD:
                InGameManager.Battle?.StageData?.AddGold();
                if (isByHeroSide && ObjectReference.GetReference(eObjectRefType.GOLD_DUNGEON_GOLD_ICON, out var icon)) DropGold(icon!.Object);
                break;
        }
    }

    void GiveDrops(bool isDream)
    {
        foreach (var drop in ListSpecDrop)
        {
            if (Dice.Rules.Next(10000) >= drop.probability || SpecCall.GetItemById(drop.item_id) is not { } item) continue;
            long amount = drop.item_count;
            switch ((eCurrencyType)item.id)
            {
                case eCurrencyType.GOLD:
                    amount = 2 * (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.GOLD_GAIN_RATE_UP)) * amount);
                    PDManager.Data.Profile.TotalStageEarnedGold += amount;
                    PDManager.Data.Profile.TotalStageEarnedGoldForSession += amount;
                    PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GOLD, amount);
                    break;
                case eCurrencyType.DREAM_GOLD when isDream:
                    PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.DREAM_GOLD, amount);
                    break;
                case var kind when DoubledCounter(kind) is { } counter:
                    amount *= 2;
                    PowerSaveSystem.OnCounterChanged(counter, amount);
                    break;
            }
            ItemSystem.AddItem(item.id, amount, At, Detail);
            DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, item, 1, Position);
        }
    }

    void GiveExperience()
    {
        int stage = InGameManager.Battle?.StageData?.SpecStage?.exp ?? 0;
        long exp = 2 * (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.EXP_GAIN_RATE_UP)) * stage);
        PDManager.Data.Level.AddExp(exp);
        PDManager.Data.Pass.AddHuntPoint(1);
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.EXP, exp);
        DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, ExperienceIcon, 1, Position, trailType: eDroppedTrailType.GOLD,
            isBounce: false);
    }

    void DropGold(SceneObject goal)
    {
        var icons = DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, (int)eCurrencyType.GOLD, Dice.Rules.Next(1, 3),
            Position, goal);
        if (!ObjectReference.GetReference(eObjectRefType.GOLD_DUNGEON_INFO_UI, out var bar)
            || bar!.Get<IGoldCounter>() is not { } info) return;
        foreach (var icon in icons) icon.OnDestoryItem += info.PlayGoldFx;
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
