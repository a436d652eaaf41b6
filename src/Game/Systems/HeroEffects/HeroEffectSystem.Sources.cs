/*
 * Turns the player's collection and progress into effect sources for the hero. Each update method
 * hands Rewrite a key, a layer and a callback that reads the game data and adds the effects. Pets,
 * costumes, relics and souvenirs have keys with their id, so one can be updated alone, while
 * equipped sets, trees and buffs share one fixed key per kind. After a change, call the matching
 * method, or UpdateEffectValueAll to run them all and show the total power once at the end.
 */
using Thornvale.Game.Systems.Clover;

namespace Thornvale.Game.Systems.HeroEffects;

/// <content>The effect sources. Sources on the same layer add up; different layers multiply.</content>
public static partial class HeroEffectSystem
{
    public static void UpdateEffectValueAll()
    {
        // Marks the whole batch as one update; the finally block clears the mark even if an update
        // throws, so it can't stay set. An exception still leaves the method, and the total power
        // is then not shown.
        isUpdatingAll = true;
        try
        {
            var player = PDManager.Data;
            UpdateEquippedGuardian();
            UpdateFoxOrbAll();
            UpdateAlbumAll();
            foreach (var pet in player.Pet.DicItems.Values) UpdatePet(pet);
            UpdateEquippedPet();
            UpdateMonsterCard();
            foreach (var costume in player.Costume.DicItems.Values) UpdateCostume(costume);
            UpdateEquippedCostume();
            UpdateMeditationAll();
            UpdateCloverBuff();
            UpdateTraitBonus();
            UpdateMasteryBonus();
            foreach (var relic in player.Relic.DicItems.Values) UpdateRelic(relic);
            UpdateEquippedRelic();
            foreach (var souvenir in player.Souvenir.DicItems.Values) UpdateSouvenir(souvenir);
            UpdateCostumeTranscendence();
            UpdateFoxGradeEffect();
        }
        finally
        {
            isUpdatingAll = false;
        }
        PopupManager.ShowTotalPower();
    }

    public static void UpdateEquippedGuardian() =>
        Rewrite("HERO_GUARDIAN", eStatLayerOrder.GUARDIAN_EQUIPPED, static (source, player) =>
            player.Guardian.EquippedGuardian?.GiveTo(source));

    public static void UpdatePet(ItemDataPet pet)
    {
        // Returns before Rewrite, so this call neither adds nor clears anything for a locked pet.
        if (!pet.Unlocked) return;
        // The id makes the key unique: pet 7 writes only "Pet_7". The pet is passed as an argument
        // because a static lambda can't capture it.
        Rewrite($"Pet_{pet.Id}", eStatLayerOrder.PET_BASIC, pet, static (source, pet) => source.Add(pet.SpecPet.basic_effect_key, pet.GetBasicEffectValue()));
    }

    public static void UpdateEquippedPet() => Rewrite("HERO_PET", eStatLayerOrder.PET_EQUIPPED, static (source, player) =>
    {
        // A slot can be null, which adds nothing.
        foreach (var pet in player.Pet.ListEquippedItem)
            pet?.GiveTo(source);
    });

    /// <summary>
    /// OfType drops the empty slots, and the cards go to GiveTo together as one list rather than
    /// one by one.
    /// </summary>
    public static void UpdateMonsterCard() => Rewrite("HERO_MONSTER_CARD", eStatLayerOrder.MONSTER_CARD, static (source, player) =>
        player.MonsterCard.ListEquippedItem.OfType<ItemDataMonsterCard>().ToList().GiveTo(source));

    public static void UpdateCostume(ItemDataCostume costume)
    {
        if (!costume.Unlocked) return;
        Rewrite($"Costume_{costume.Id}", eStatLayerOrder.COSTUME_BASIC, costume, static (source, costume) =>
        {
            // Without an enchant row for its level, an unlocked costume adds no basic effect.
            if (costume.SpecCostumeEnchant_Level is { } level) source.Add(level.basic_effect_key, costume.GetBasicEffectValue());
        });
    }

    public static void UpdateEquippedCostume() => Rewrite("HERO_COSTUME", eStatLayerOrder.COSTUME_EQUIPPED, static (source, player) =>
        player.Costume.CurUsed?.GiveTo(source));

    /// <summary>One effect per grade, from its current transcendence level.</summary>
    public static void UpdateCostumeTranscendence() =>
        Rewrite("HERO_COSTUME_TRANSCENDENCE", eStatLayerOrder.COSTUME_TRANSCENDENCE, static (source, player) =>
        {
            foreach (var (grade, level) in player.Costume.DicTranscendence)
            {
                // A grade whose highest transcendence level is 0 is skipped before its current
                // step is looked up.
                bool hasRoad = SpecCall.GetCostumeTranscendenceMaxLevel(grade) > 0;
                if (hasRoad && SpecCall.GetCurrCostumeTranscendence(grade, level) is { } step) source.Add(step.effect_type, step.effect_value);
            }
        });

    /// <summary>In the dream every owned relic also gives its equipped effect.</summary>
    public static void UpdateRelic(ItemDataRelic relic)
    {
        if (!relic.Unlocked) return;
        // Relic 3 writes three keys, "Relic_3_basic_1", "Relic_3_basic_2" and "Relic_3_equip".
        // Keeping them apart stops one effect from taking the place of another.
        Rewrite($"Relic_{relic.Id}_basic_1", eStatLayerOrder.RELIC_BASIC, relic, static (source, relic) => source.Add(relic.SpecRelic.basic_type_1, relic.GetBasicValue1()));
        Rewrite($"Relic_{relic.Id}_basic_2", eStatLayerOrder.RELIC_BASIC, relic, static (source, relic) => source.Add(relic.SpecRelic.basic_type_2, relic.GetBasicValue2()));
        Rewrite($"Relic_{relic.Id}_equip", eStatLayerOrder.RELIC_EQUIPPED, relic, static (source, relic) =>
        {
            // The theme is tested inside the callback, so Rewrite also runs for this key outside
            // the dream, with nothing added.
            if (PDManager.Theme == eGameTheme.DREAM) relic.GiveTo(source);
        });
    }

    public static void UpdateEquippedRelic() => Rewrite("HERO_RELIC", eStatLayerOrder.RELIC_EQUIPPED, static (source, player) =>
    {
        // The counterpart of the dream test in UpdateRelic. Both write to the RELIC_EQUIPPED
        // layer, so without this test an equipped relic would count twice in the dream. Both
        // methods depend on the theme and must run again when it changes.
        if (PDManager.Theme != eGameTheme.NORMAL) return;
        foreach (var relic in player.Relic.EnumEquippedRelic) relic.GiveTo(source);
    });

    public static void UpdateSouvenir(ItemDataSouvenir souvenir)
    {
        // Level 0 is treated like a locked item: the call ends before Rewrite.
        if (souvenir.Level == 0) return;
        Rewrite($"Souvenir_{souvenir.Id}", eStatLayerOrder.SOUVENIR, souvenir, static (source, souvenir) => source.Add(souvenir.SpecSouvenir.type, souvenir.GetStatValue()));
    }

    public static void UpdateTraitBonus() => Rewrite("HERO_TRAIT", eStatLayerOrder.TRAIT, static (source, player) =>
    {
        // An id without a row in the trait table is skipped, and the other traits still count.
        foreach (int id in player.Trait.TaritIds)
            if (SpecCall.GetTraitTree(id) is { } node) source.Add(node.upgrade_type, node.upgrade_value);
    });

    public static void UpdateMasteryBonus() => Rewrite("HERO_MASTERY", eStatLayerOrder.MASTERY, static (source, player) =>
    {
        foreach (int id in player.Mastery.MasteredIds)
            if (SpecCall.GetMasteryTree(id) is { } node) source.Add(node.upgrade_type, node.upgrade_value);
    });

    /// <summary>The trained nodes, and every meditation level reached.</summary>
    public static void UpdateMeditationAll() => Rewrite("HERO_MEDITATION", eStatLayerOrder.MEDITATION, static (source, player) =>
    {
        // Nodes and levels fill the same source, so a change to either the trained ids or the
        // accumulated experience needs this call.
        foreach (int id in player.Meditation.TrainedIds)
            if (SpecCall.GetMeditationTree(id) is { } node) source.Add(node.upgrade_type, node.upgrade_value);
        foreach (var level in SpecCall.GetMeditationLevelByExp(player.Meditation.AccExp)) source.Add(level.upgrade_type, level.upgrade_value);
    });

    /// <summary>The effects of all grades reached.</summary>
    public static void UpdateFoxGradeEffect() => Rewrite("FOX_GRADE_EFFECT", eStatLayerOrder.FOX_GRADE_EFFECT, static (source, _) =>
    {
        foreach (var grade in SpecCall.GetCurrFoxGradeEffects()) source.Add(grade.stat_effect_type, grade.stat_effect_value);
    });

    public static void UpdateCloverBuff() => Rewrite("HERO_CLOVER_BUFF", eStatLayerOrder.CLOVER_BUFF, static (source, player) =>
    {
        // Whether a buff is active is tested only while the source is being filled, so call this
        // again when a buff starts or ends.
        foreach (var buff in player.Profile.CloverBuffs)
            if (buff.IsActiveBuff) source.Add(CloverBuffSystem.GetCloverBuffType((eCloverBuffType)buff.BuffType), buff.Spec.buff_value);
    });

    /// <summary>Only orbs with a hero effect; the others modify stats directly.</summary>
    public static void UpdateFoxOrbAll() => Rewrite("HERO_FOX_ORB", eStatLayerOrder.FOX_ORB_HERO_EFFECT, static (source, player) =>
    {
        foreach (var orb in player.FoxOrb.DicItems.Values)
        {
            if (!orb.Unlocked || orb.Spec.effect_type != eFoxOrbEffectType.HERO_EFFECT) continue;
            // The key is text and must match an eHeroEffect name, including case; one that can't
            // be parsed is skipped without an error.
            if (Enum.TryParse(orb.Spec.effect_key, out eHeroEffect type)) source.Add(type, orb.GetEffectValue());
        }
    });

    public static void UpdateAlbumAll() => Rewrite("HERO_ALBUM", eStatLayerOrder.ALBUM, static (source, player) =>
    {
        // An album with no current level row adds nothing.
        foreach (var album in player.Album.DicItems.Values)
            if (album.CurSpec is { } level) source.Add(level.effect_key, level.effect_value);
    });
}
