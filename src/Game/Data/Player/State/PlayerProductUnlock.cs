namespace Com.Quillfen.Thornvalecrest;

/// <summary>Which offers the shop has made.</summary>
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

    /// <summary>So that the offer can come back.</summary>
    public void RemoveKey(eProductUnlockKey unlockKey)
    {
        if (UnlockedIds.Remove(unlockKey.ToEnumString())) Change();
    }

    /// <summary>Nothing stands against the subscriptions of daily gems.</summary>
    public bool CanPurchaseDailtyJewel() => true;

    void Change()
    {
        ResetListProductUnlockKey();
        PDManager.RequestSave(eUserData.ProductUnlock);
    }

    /// <summary>An offer that the game doesn't know stays stored.</summary>
    void ResetListProductUnlockKey()
    {
        keys.Clear();
        foreach (string id in UnlockedIds)
            if (Enum.TryParse(id, out eProductUnlockKey key)) keys.Add(key);
    }
}
