/*
 * Shows which passes hold a step that can be claimed. The stage, level and summon passes are split
 * into numbered groups with a badge each, set by MarkPassGroups; the hunt pass uses group 1 alone.
 * All of them, like the season pass, rest on HasClaimableStep, which stops at the first hit.
 */
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the passes.</content>
public sealed partial class RedDotManager
{
    /// <summary>
    /// The kind appears twice in the path: STAGE with group 3 gives HUD/PASS/STAGE/STAGE_PASS_3.
    /// </summary>
    static readonly RedDotPaths<(string Kind, int Group)> passes = new(static key => $"HUD/PASS/{key.Kind}/{key.Kind}_PASS_{key.Group}");

    static void CheckRedDot_Pass_Stage() => MarkPassGroups(Player.Pass.StagePass, "STAGE", groups: 10);

    static void CheckRedDot_Pass_Level() => MarkPassGroups(Player.Pass.LevelPass, "LEVEL", groups: 10);

    static void CheckRedDot_Pass_Summon() => MarkPassGroups(Player.Pass.SummonPass, "SUMMON", groups: 5);

    static void CheckRedDot_Pass_Hunt() => SetRedDot("HUD/PASS/HUNT", HasClaimableStep(Player.Pass.HuntPass, group: 1));

    /// <summary>Unlike the other checks, it clears its badges while its content is closed.</summary>
    static void CheckRedDot_Pass_Season()
    {
        // Locked or closed content gives null here, which makes both values below false.
        var season = ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SEASON_PASS) ? EventScheduleSystem.TryGetOpenedEvent(eGameEventType.SEASON_PASS) : null;
        var pass = Player.SeasonPass;
        SetRedDot("HUD/SEASON_PASS/PASS", season is not null && pass.CurSeasonPass.Count > 0
            && (pass.GetGiftPoint().Boxes > 0 || HasClaimableStep(pass.CurSeasonPass, pass.TargetSeason)));
        // Missions also need the event to be in progress, while the pass badge needs only an open
        // event.
        SetRedDot("HUD/SEASON_PASS/MISSION", season is { EventState: eEventInfoState.IN_PROGRESS }
            && (HasRewardableQuest(eQuestCategory.SEASON_PASS_DAILY) || HasRewardableQuest(eQuestCategory.SEASON_PASS_SEASON)));
    }

    static void MarkPassGroups(IReadOnlyList<PassData> steps, string kind, int groups)
    {
        // Groups count from 1 to the given number. A group without steps is set to off, and one
        // above the number gets no badge.
        for (int group = 1; group <= groups; group++) passes.Set((kind, group), HasClaimableStep(steps, group));
    }

    /// <summary>
    /// A null group accepts steps of any group.
    /// </summary>
    static bool HasClaimableStep(IReadOnlyList<PassData> steps, int? group = null)
    {
        for (int i = 0; i < steps.Count; i++)
            if ((group is null || steps[i].GroupId == group) && steps[i].IsClaimable()) return true;
        return false;
    }
}
