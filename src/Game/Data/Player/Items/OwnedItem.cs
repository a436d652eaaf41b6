using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Data.Player.Items;

/// <summary>The stored fields of an item that is owned and grows.</summary>
interface IOwned : ICounted
{
    int Id { get; set; }
    bool Unlocked { get; set; }
    int Level { get; set; }
}

/// <summary>An item of which copies are collected: the first one makes it the player's for good, and copies are what it grows by.</summary>
public abstract class OwnedItem : CountedItem
{
    IOwned Fields => (IOwned)this;

    private protected abstract eUserData Category { get; }

    /// <summary>The copy that made it the player's stays among the copies that he can use up.</summary>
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

    /// <summary>What a new entry or an item that is only shown starts with.</summary>
    private protected void Begin(int itemID, long amount)
    {
        Fields.Id = itemID;
        Fields.Amount = Fields.AccAdd = amount;
        Fields.Unlocked = amount > 0;
        Fields.Level = 1;
    }

    /// <summary>The item gives the hero something else than before.</summary>
    private protected abstract void UpdateEffects();

    /// <summary>One level more, paid for already.</summary>
    private protected void Grow(params ReadOnlySpan<eMissionType> missions)
    {
        RaiseLevel();
        Announce(1, missions);
        ContentUnlockSystem.CheckCondition(true);
    }

    private protected void RaiseLevel()
    {
        Fields.Level++;
        OnLevelChanged();
    }

    private protected void Announce(int levels, ReadOnlySpan<eMissionType> missions)
    {
        UpdateEffects();
        OnUpdateProperty.Raise();
        foreach (var mission in missions) MissionConditionSystem.ReportMission(mission, levels);
        PDManager.RequestSave(Category);
    }

    private protected virtual void OnLevelChanged() { }
}
