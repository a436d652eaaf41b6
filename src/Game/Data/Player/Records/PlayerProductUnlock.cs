using JetBrains.Annotations;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The special offers that have been unlocked for the player.</summary>
public sealed partial class PlayerProductUnlock : IPlayerDataBase
{
    readonly HashSet<eProductUnlockKey> keys = [];

    public void InitData() => ResetListProductUnlockKey();

    public bool HasKey(eProductUnlockKey unlockKey) => keys.Contains(unlockKey);

    public void AddKey(eProductUnlockKey unlockKey)
    {
        if (UnlockedIds.Contains(unlockKey.ToEnumString())) return;
        UnlockedIds.Add(unlockKey.ToEnumString());
        Change();
    }

    /// <summary>Lets the offer be unlocked again.</summary>
    public void RemoveKey(eProductUnlockKey unlockKey)
    {
        if (UnlockedIds.Remove(unlockKey.ToEnumString())) Change();
    }

    /// <summary>The daily gem subscriptions have no unlock restriction.</summary>
    [PublicAPI]
    public bool CanPurchaseDailtyJewel() => true;

    /// <summary>Rebuilds the key set. Unknown names stay in the save but give no key.</summary>
    public void ResetListProductUnlockKey()
    {
        keys.Clear();
        foreach (string id in UnlockedIds)
            if (Enum.TryParse(id, out eProductUnlockKey key)) keys.Add(key);
    }

    void Change()
    {
        ResetListProductUnlockKey();
        PDManager.RequestSave(eUserData.ProductUnlock);
    }
}
