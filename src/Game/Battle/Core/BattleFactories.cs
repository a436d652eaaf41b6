using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>Adds the builders of battle objects to <see cref="Utils"/>.</summary>
public static class BattleFactories
{
    extension(Utils)
    {
        /// <summary>What a skill does, as the game data list it.</summary>
        public static List<SkillAbilityData> CreateSkillAbilityListFromSkillId(UnitBase owner, int skillId)
        {
            var rows = SpecCall.GetSkillAbilityLink(skillId);
            var abilities = new List<SkillAbilityData>(rows.Count);
            for (int i = 0; i < rows.Count; i++)
            {
                var row = rows[i];
                abilities.Add(new SkillAbilityData(owner, row.type, row.argument_a, row.argument_b, row.argument_c, row.apply_count,
                    row.apply_interval, row.probability, row.retention_time));
            }
            return abilities;
        }

        /// <summary>Up to five icons of the item fly from a place on the screen to where it is counted.</summary>
        public static void CreateDroppedItemForUI(SpecItem item, Vector3 from, long amount) =>
            DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, item, amount, from);

        /// <summary>Modifiers that add these values for ever.</summary>
        public static Dictionary<eStat, StatModifier> CreateStatModifierDicStat(IReadOnlyDictionary<eStat, double> dicStat,
            eStatLayerOrder order) =>
            dicStat.ToDictionary(static stat => stat.Key, stat => new StatModifier(stat.Value, eStatMode.FLAT, order, -1));
    }
}
