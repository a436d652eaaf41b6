/*
 * Tracks one orb's level and unlock state, and passes each change on to listeners, the save
 * request and the hero effects. Cost and effect grow linearly with Level, which starts at 1, from
 * the table row cached in spec. LevelUp checks state and balance, pays, and only then raises
 * Level. SetUnlock charges nothing and cascades from an evolve orb to the next tier.
 */
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Tutorial;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>An orb. It is unlocked once, levelled with stones, and raises a stat or a hero effect.</summary>
public sealed partial class FoxOrbData : IEntry
{
    const int EvolveOrb = 2, Stone = (int)eCurrencyType.FOX_ORB_STONE;

    SpecFoxOrb? spec;

    public FoxOrbData(int id)
    {
        Id = id;
        Level = 1;
    }

    [JsonIgnore] public Callbacks OnPropertyChanged { get; } = new();
    [JsonIgnore] public SpecFoxOrb Spec => spec ??= SpecCall.GetFoxOrb(Id)!;
    [JsonIgnore] public bool IsMaxLevel => Level >= Spec.max_level;

    /// <summary>Unlocking an evolve orb unlocks the next tier.</summary>
    [JsonIgnore] public bool IsEvolveOrb => Spec.type == EvolveOrb;

    public bool CanLevelUp() => Unlocked && !IsMaxLevel;

    /// <summary>
    /// Level 1 pays the base cost alone. With base_cost 100 and up_cost 20, going from level 3 to 4
    /// costs 100 + 20 * 2 = 140.
    /// </summary>
    public long GetLevelUpCost() => Spec.base_cost + Spec.up_cost * (Level - 1);

    public bool CanCost() => ItemSystem.GetAmount(Stone) >= GetLevelUpCost();

    public double GetEffectValue() => Spec.base_value + Spec.up_value * (Level - 1);

    /// <summary>
    /// Uses Level where GetEffectValue uses Level - 1, which gives the value one level up, even at
    /// the maximum level.
    /// </summary>
    public double GetNextEffectValue() => Spec.base_value + Spec.up_value * Level;

    /// <summary>Pays for and adds a level. Returns false and changes nothing if that is not possible.</summary>
    public bool LevelUp()
    {
        if (!CanLevelUp()) return false;
        if (!CanCost())
        {
            PopupManager.ShowToast("Currency_Lack_FOX_ORB".Localize());
            return false;
        }
        // The cost is computed from the current Level, so payment has to come before the
        // increment.
        if (!ItemSystem.UseItem(Stone, GetLevelUpCost(), "fox_orb", "fox_orb_level_up")) return false;

        Level++;
        OnPropertyChanged.Raise();
        TutorialManager.CheckTutorial();
        PDManager.RequestSave(eUserData.FoxOrb);
        MissionConditionSystem.UpdateMission();
        HeroEffectSystem.UpdateFoxOrbAll();
        ProductUnlockSystem.CheckKey(eProductUnlockKey.LEGEND_NINE_TAIL, false);
        return true;
    }

    public bool SetUnlock()
    {
        Unlocked = true;
        OnPropertyChanged.Raise();
        if (IsEvolveOrb)
        {
            // Each of these orbs raises its own event and requests its own save.
            foreach (var orb in PDManager.Data.FoxOrb.LevelledOrbs(Spec.tier + 1)) orb.SetUnlock();
            if (Spec.tier != 1) LogManager.BEAD_EARNED(Id, "fox_orb_dungeon_clear");
        }
        PDManager.RequestSave(eUserData.FoxOrb);
        HeroEffectSystem.UpdateFoxOrbAll();
        return true;
    }
}
