using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>Adds the builders of battle objects to <see cref="Utils"/>.</summary>
public static class BattleFactories
{
    extension(Utils)
    {
        /// <summary>Builds a skill's abilities from its ability rows.</summary>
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

        /// <summary>Sends up to five icons of the item from a screen position to its counter.</summary>
        public static void CreateDroppedItemForUI(SpecItem item, Vector3 from, long amount) =>
            DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, item, amount, from);

        /// <summary>Builds permanent flat modifiers from these values.</summary>
        public static SerializableDictionary<eStat, StatModifier> CreateStatModifierDicStat(IReadOnlyDictionary<eStat, double> dicStat,
            eStatLayerOrder order)
        {
            SerializableDictionary<eStat, StatModifier> modifiers = [];
            foreach (var (stat, value) in dicStat) modifiers.Add(stat, new StatModifier(value, eStatMode.FLAT, order, -1));
            return modifiers;
        }
    }
}
