namespace Thornvale.Game.Systems.HeroEffects;

/// <summary>Takes the effects that items give. Implemented by structs, so that a weapon switch in a fight allocates nothing.</summary>
public interface IEffectSink
{
    void Add(eHeroEffect type, double value);
}

/// <summary>What equipped items give the hero. The running game and the preview of a loadout both ask here.</summary>
public static class WornEffects
{
    public static void GiveTo<T>(this GuardianData guardian, T sink) where T : struct, IEffectSink
    {
        foreach (var bless in guardian.Blesses) sink.Add(bless.EffectType, bless.Value);
    }

    public static void GiveTo<T>(this ItemDataPet pet, T sink) where T : struct, IEffectSink => sink.Add(pet.SpecPet.equip_effect_key, pet.GetEquipEffectValue());

    public static void GiveTo<T>(this ItemDataRelic relic, T sink) where T : struct, IEffectSink => sink.Add(relic.SpecRelic.equip_type, relic.GetEquipValue());

    public static void GiveTo<T>(this ItemDataCostume costume, T sink) where T : struct, IEffectSink
    {
        if (costume.SpecCostumeEnchant_Level is { } level) sink.Add(level.equip_effect_key, costume.GetEquipEffectValue());
        if (costume.PassiveSkill is { SpecSkill: { } skill } passive) sink.Add(skill.effect_key, passive.GetSkillValue());
    }

    /// <summary>Cards of the same set give a bonus together.</summary>
    public static void GiveTo<T>(this IReadOnlyCollection<ItemDataMonsterCard> cards, T sink) where T : struct, IEffectSink
    {
        foreach (var option in cards.SelectMany(static card => card.Options)) sink.Add(option.EffectType, option.Value);
        foreach (var (group, count) in cards.CountBy(static card => card.SpecMonsterCard.set_group_id))
            if (SpecCall.GetMonsterCardSet(group, count) is { } set) sink.Add(set.effect_type, set.effect_value);
    }
}
