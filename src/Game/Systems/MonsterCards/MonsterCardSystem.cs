namespace Thornvale.Game.Systems.MonsterCards;

/// <summary>Tracks the cards of this run that the player has not looked at.</summary>
public static partial class MonsterCardSystem
{
    static readonly List<CidInfo> listNewCid = [];

    static MonsterCardSystem() => StaticState.ResetBy(listNewCid.Clear);

    public static bool HasNewCid => listNewCid.Count > 0;

    public static bool IsNewCid(long cid) => listNewCid.Contains(new CidInfo(cid));

    public static void AddNewCid(long cid)
    {
        if (!IsNewCid(cid)) listNewCid.Add(new CidInfo(cid));
    }

    /// <summary>False when the card wasn't new.</summary>
    public static bool RemoveNewCid(long cid) => listNewCid.Remove(new CidInfo(cid));

    readonly record struct CidInfo(long cid);
}
