namespace Thornvale.Game.Data.Player;

/// <summary>Adds the lookups that read the player's records to <see cref="Utils"/>.</summary>
public static class RecordLookups
{
    extension(Utils)
    {
        /// <summary>The product that unlocks the paid track of a pass; NONE for event passes, which keep their own purchase state.</summary>
        public static eProductID GetProductIdForPass(PassData passData) => (passData.Spec!.pass_type, passData.GroupId) switch
        {
            (ePassType.STAGE_CLEAR, >= 1 and <= 5 and var group) => eProductID.qvex_pass_stage_1 + (group - 1),
            (ePassType.STAGE_CLEAR, >= 6 and <= 10 and var group) => eProductID.qvex_pass_stage_6 + (group - 6),
            (ePassType.LEVEL, >= 1 and <= 5 and var group) => eProductID.qvex_pass_level_1 + (group - 1),
            (ePassType.LEVEL, >= 6 and <= 10 and var group) => eProductID.qvex_pass_level_6 + (group - 6),
            (ePassType.SUMMON, >= 1 and <= 5 and var group) => eProductID.qvex_pass_summon_1 + (group - 1),
            (ePassType.HUNT, _) => eProductID.qvex_pass_hunt,
            _ => eProductID.NONE,
        };

        /// <summary>
        /// The hero's tail skin. It changes with the orb tier, and within tier 2 with each orb at its maximum level.
        /// </summary>
        public static string GetHeroTailString()
        {
            const int all = 9;
            var orbs = PDManager.Data.FoxOrb;
            int tier = orbs.GetCurrentTier();
            // PERF: every weapon change and guardian call asks, so this allocates nothing.
            int finished = 0, highest = 0;
            foreach (var orb in orbs.All)
            {
                if (orb.Spec.tier != tier || orb.IsEvolveOrb || !orb.Unlocked || !orb.IsMaxLevel) continue;
                finished++;
                highest = Math.Max(highest, orb.Spec.order);
            }
            return (tier, finished) switch
            {
                (1, _) or (2, 0) => "Tail_01",
                (2, _) => highest is >= 1 and < all ? InternedText.Of("Tail_0", highest) : "Tail_19",
                (3, not all) => "Tail_19",
                (3, _) or (4, not all) => "Tail_29",
                _ => "Tail_39",
            };
        }
    }
}
