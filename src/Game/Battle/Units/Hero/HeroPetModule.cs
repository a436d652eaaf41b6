/*
 * Matches the pets under trPetRoot to the player's equipped list. UpdatePet first returns those no
 * longer equipped and then spawns the missing ones, so a pet that stays equipped is left
 * untouched. Init runs it once and subscribes it to later changes; Clear unsubscribes and returns
 * the pets to the pool.
 */
using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Battle.Units;

/// <summary>Spawns the equipped pets and returns unequipped ones to the pool.</summary>
public sealed class HeroPetModule : UnitModuleBase
{
    /// <summary>
    /// A prefab_id of 12 asks the pool for Pet_12.
    /// </summary>
    const string Prefix = "Pet_";

    public SceneObject trPetRoot { get; set; } = null!;

    static PlayerPet Pets => PDManager.Data.Pet;
    static Pool Pool => Pools.Of(ePoolType.PET.ToEnumString());

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        UpdatePet();
        Pets.OnEquippedItemUpdated.Add(UpdatePet);
        InitComplete = true;
    }

    public override void Clear()
    {
        base.Clear();
        Pets.OnEquippedItemUpdated.Remove(UpdatePet);
        for (int i = trPetRoot.Children.Count - 1; i >= 0; i--)
        {
            var pet = trPetRoot.Children[i];
            pet.Get<PetBase>()?.Clear();
            Pool.Return(pet);
        }
    }

    public void UpdatePet()
    {
        var equipped = Pets.ListEquippedItem;
        // Counts down because returned pets can leave the list during the loop.
        for (int i = trPetRoot.Children.Count - 1; i >= 0; i--)
        {
            var pet = trPetRoot.Children[i];
            // Children without a PetBase are skipped, and empty slots match no pet.
            if (pet.Get<PetBase>() is not { } known || equipped.Any(item => item is not null && item.Id == known.BindedItem.Id)) continue;
            known.Clear();
            Pool.Return(pet);
        }
        foreach (var item in equipped)
            if (item is not null) EquipPet(item);
    }

    public void EquipPet(ItemDataPet petItem)
    {
        // A pet already out is kept, which makes repeated updates harmless.
        foreach (var known in trPetRoot.Children)
            if (known.Get<PetBase>()?.BindedItem.Id == petItem.Id) return;
        Pool.Spawn<PetBase>(Prefix + petItem.SpecPet.prefab_id, trPetRoot).Init(unit, petItem);
    }
}
