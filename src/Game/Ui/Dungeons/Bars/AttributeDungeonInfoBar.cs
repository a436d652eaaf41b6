/*
 * Adapts the layered damage bar to the attribute dungeon: it supplies the title, the damage prefix
 * and the tiers around the present damage, and adds the break display to each progress update.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Ui.Dungeons;

[InfoBar(eBattleMode.ATTRIBUTE)]
public sealed class AttributeDungeonInfoBar() : LayeredDamageInfoBar(eBattleMode.ATTRIBUTE)
{
    protected override string Title => "AttributeDungeon_Stage_Title".Localize(Level);

    protected override string DamagePrefix => $"{"AttributeDungeon_Total_Damage".Localize()}: ";

    public override void UpdateProgressSlider()
    {
        base.UpdateProgressSlider();
        // Follows the base update, so the break display is applied on top of the fresh progress.
        ShowBreak(fills: true, eOption.DUNGEON_ATTRIBUTE_BREAK_PAUSE_TIME);
    }

    protected override IReadOnlyList<SpecDamageTier> ReachedAndNext(double damage) => SpecCall.GetDungeonAttributeNextLowerList(damage);
}
