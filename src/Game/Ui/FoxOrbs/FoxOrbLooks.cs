using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxOrbs;

/// <summary>The icon and the effect text of an orb.</summary>
static class FoxOrbLooks
{
    public static Picture Icon(this FoxOrbData orb) => ResourceManager.GetBundle(eSpriteBundle.FOX_ORB_ICON).GetSprite(orb.Spec.icon!);

    public static bool RaisesStat(this FoxOrbData orb) => orb.Spec.effect_type == eFoxOrbEffectType.STAT;

    /// <summary>A stat has its name and its value apart; a hero effect has both in the first label.</summary>
    public static void Describe(this FoxOrbData orb, double value, Label name, Label amount)
    {
        if (orb.RaisesStat())
        {
            var stat = Enum.Parse<eStat>(orb.Spec.effect_key!);
            (name.Text, amount.Text) = (stat.NameKey().Localize(), stat.Write(value));
        }
        else (name.Text, amount.Text) = (Enum.Parse<eHeroEffect>(orb.Spec.effect_key!).Describe(value), "");
    }

    /// <summary>Names the orb dungeon's stage in which the orb is won.</summary>
    public static string StageTitle(this FoxOrbData orb) => "OrbDungeon_Stage_Title".Localize(SpecCall.GetStageById(orb.Spec.dungeon_id)!.stage_order);
}
