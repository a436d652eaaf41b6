using System.Diagnostics.CodeAnalysis;

namespace Thornvale.Game.Data.Tables;

/// <summary>What a few questions to the game data need to know of the player. Whoever holds the answer sets it.</summary>
public static class SpecPlayer
{
    static SpecPlayer()
    {
        BeNew();
        StaticState.ResetBy(BeNew);
    }

    public static Func<SpecBossRaidBoss?> RaidBoss { get; set; }

    [MemberNotNull(nameof(RaidBoss))]
    static void BeNew()
    {
        RaidBoss = () => null;
    }
}
