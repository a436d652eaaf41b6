namespace Thornvale.Game.Systems.Cards;

/// <summary>Which cards the player has not looked at yet.</summary>
public static partial class MonsterCardSystem
{
    static readonly List<long> listNewCid = [];

    static MonsterCardSystem() => StaticState.ResetBy(listNewCid.Clear);

    public static bool HasNewCid => listNewCid.Count > 0;

    public static bool IsNewCid(long cid) => listNewCid.Contains(cid);

    public static void AddNewCid(long cid)
    {
        if (!listNewCid.Contains(cid)) listNewCid.Add(cid);
    }

    /// <summary>False when the card wasn't new.</summary>
    public static bool RemoveNewCid(long cid) => listNewCid.Remove(cid);
}
