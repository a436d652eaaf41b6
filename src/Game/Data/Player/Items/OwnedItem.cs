namespace Thornvale.Game.Data.Player.Items;

/// <summary>The stored fields of an item that is owned and grows.</summary>
interface IOwned : ICounted
{
    int Id { get; set; }
    bool Unlocked { get; set; }
    int Level { get; set; }
}

/// <summary>An item of which copies are collected. The first copy unlocks it permanently; further ones are its growth material.</summary>
public abstract class OwnedItem : CountedItem
{
    IOwned Fields => (IOwned)this;

    private protected abstract eUserData Category { get; }

    /// <summary>Whether the copy that unlocked it also counts as material.</summary>
    private protected virtual bool KeepsFirstCopy => true;

    public override void Increase(long val)
    {
        Add(val);
        if (Fields is { Amount: > 0, Unlocked: false })
        {
            if (!KeepsFirstCopy) Fields.Amount--;
            SetUnlock();
        }
        OnUpdateProperty.Raise();
        PDManager.RequestSave(Category);
    }

    public override bool Decrease(long val)
    {
        if (!base.Decrease(val)) return false;
        PDManager.RequestSave(Category);
        return true;
    }

    public virtual void SetUnlock()
    {
        Fields.Unlocked = true;
        UpdateEffects();
        OnUpdateProperty.Raise();
        PDManager.RequestSave(Category);
    }

    /// <summary>Initialises a new entry or a display-only item.</summary>
    private protected void Begin(int itemID, long amount)
    {
        Fields.Id = itemID;
        Fields.Amount = Fields.AccAdd = amount;
        Fields.Unlocked = amount > 0;
        Fields.Level = 1;
    }

    /// <summary>Called when the item's effect on the hero changes.</summary>
    private protected abstract void UpdateEffects();
}
