/*
 * Drives the hero's speech bubbles from background tasks that wait for a suitable moment. Init
 * starts Check, which waits for the game, the hero and a battle, then sets _isInitialized and
 * launches the reminder loops for quests, album and post. Greet waits for the same flag, so it
 * stays silent until Check has finished. Reservations run apart from this as named tasks. All
 * these paths end in CreateDialogue, which returns null when there is no hero or the battle allows
 * no remarks.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.World;

/// <summary>
/// The hero's speech bubbles: greetings, reminders and lines requested by other systems. A line never replaces one of higher priority,
/// and reserved lines and reminders wait until nothing covers the battle.
/// </summary>
public sealed partial class AutoSpeechSystem : GameObjectSingleton<AutoSpeechSystem>
{
    /// <summary>
    /// Separate names let one reservation of each kind wait at the same time.
    /// </summary>
    const string CTS_DIALOGUE_RESERVE_WHEN_NO_POPUP = "dialogue_reserve_when_no_popup", CTS_DIALOGUE_RESERVE_WHEN_BATTLE_INITED = "dialogue_reserve_when_battle_init";
    const int HeldFor = 60;

    bool _isInitialized;

    static bool IsScreenFree => PopupManager.StackCount == 0 && LobbyUI.IsTabClosed;

    /// <summary>Starts the reminder loops.</summary>
    public static void Init()
    {
        // The flag is set only when Check has finished waiting, so repeated early calls can start
        // several Checks; Check tests it again for that reason.
        if (PDManager.Theme == eGameTheme.NORMAL && Instance is { _isInitialized: false } here) _ = here.Check();
    }

    public static void Greeting(bool isFirstTime)
    {
        if (Instance is { } here) _ = here.Greet(isFirstTime);
    }

    /// <summary>Shows a bubble at once, unless one of higher priority is showing.</summary>
    /// <param name="isForce">Also in a battle in which the hero makes no remarks.</param>
    public static FXSpeechBubble? CreateDialogue(string keyStr, float duration, eSpeechBubbleOrderLevel orderLevel, bool isForce, eSpeechBubbleType type)
    {
        // The && binds first: isForce skips only the remarks test, while a missing hero stops
        // forced lines too. Having no battle at all does not block a line.
        if (!isForce && InGameManager.Battle is { HasRemarks: false } || InGameManager.Hero is not { } hero) return null;
        return FXSpeechBubble.Say(keyStr, duration, type, eSpeechBubbleSpeakerType.NORMAL, hero.DialogueAnchor, orderLevel);
    }

    /// <summary>Shows the line once the stage mode is active and the screen is free.</summary>
    public static void ReserveDialogueWhenBattleInited(string keyStr, float duration)
    {
        if (Instance is { } here) _ = here.Reserve(CTS_DIALOGUE_RESERVE_WHEN_BATTLE_INITED, keyStr, duration, static () => InGameManager.BattleMode == eBattleMode.STAGE && IsScreenFree);
    }

    /// <summary>Shows the line once the screen is free.</summary>
    public static void ReserveDialogueWhenNoPopup(string keyStr, float duration)
    {
        if (Instance is { } here) _ = here.Reserve(CTS_DIALOGUE_RESERVE_WHEN_NO_POPUP, keyStr, duration, static () => IsScreenFree);
    }

    public GameTask CheckQuestClear() => Remind("QUEST", eContentUnlockKey.QUEST, hasCompletedQuest);

    public GameTask CheckAlbumClear() => Remind("ALBUM", eContentUnlockKey.ALBUM, hasCompletedAlbum);

    public GameTask CheckPost() => Remind("POST", eContentUnlockKey.MAILBOX, static () => NetworkManager.PostCount > 0);

    async GameTask Check()
    {
        await Wait.Until(static () => InGameManager.IsInitialized);
        await Wait.Until(static () => InGameManager.Hero is { isModuleLoaded: true } && InGameManager.Battle != null);
        // Several Checks may have waited side by side. The first to arrive sets the flag and the
        // others leave here, so the reminder loops are not doubled.
        if (_isInitialized) return;
        _isInitialized = true;
        _ = CheckQuestClear();
        _ = CheckAlbumClear();
        _ = CheckPost();
    }

    async GameTask Greet(bool isFirstTime)
    {
        await Wait.Until(() => _isInitialized);
        // New users get no greeting, whatever isFirstTime says.
        if (PDManager.IsNewUser) return;
        // Greets only at a battle found in its READY state. If the stage battle is already past
        // that, the loop looks again after a second, until a later one is caught.
        do
        {
            await Wait.Seconds(1);
            await Wait.Until(static () => InGameManager.IsInitialized && InGameManager.BattleMode == eBattleMode.STAGE);
        }
        while (InGameManager.Battle is not { State: eBattleState.READY });
        await Wait.Until(static () => !PopupManager.IsOpened(ePopupType.OFFLINE_REWARD));
        await Wait.Seconds(.3);
        Say(isFirstTime ? "FIRST_TIME_GREETING" : "SECOND_TIME_GREETING", 2);
    }

    /// <summary>Shows a reminder whenever the condition has held for a whole minute.</summary>
    async GameTask Remind(string lines, eContentUnlockKey content, Func<bool> isWaiting)
    {
        while (this != null)
        {
            // The random pause spreads the reminder loops apart. It also comes before the continue
            // below, so an unmet condition is polled every few seconds instead of spinning.
            await Wait.Seconds(Dice.Looks.Next(1f, 10f));
            if (!ContentUnlockSystem.CheckUnlocked(content) || !isWaiting()) continue;
            bool hasHeld = true;
            // Samples the condition once a second, 60 times. If it fails at the third sample,
            // hasHeld turns false and this round ends without a line, though the waits below still
            // run.
            for (int second = 0; second < HeldFor && hasHeld; second++)
            {
                await Wait.Seconds(1);
                hasHeld = isWaiting();
            }
            await Wait.Seconds(Dice.Looks.Next(1f, 10f));
            await Wait.Until(static () => InGameManager.BattleMode == eBattleMode.STAGE && InGameManager.Hero is { Death: false } && IsScreenFree);
            // Asked again because the player may have collected the reward during the waits. Say
            // returns null when no bubble was made, and then there is nothing to mark as a
            // reminder.
            if (hasHeld && isWaiting()) Say("CHECK_" + lines, 5)?.IsReminder = true;
        }
    }

    async GameTask Reserve(string name, string text, float duration, Func<bool> isTime)
    {
        // Cancels the waiting line of the same name, so a newer reservation takes its place
        // instead of both being shown.
        this.CancelTask(name);
        var token = this.GetTaskToken(name);
        await Wait.Until(static () => InGameManager.IsInitialized, token);
        await Wait.Until(isTime, token);
        await Wait.Seconds(.3, token);
        CreateDialogue(text, duration, eSpeechBubbleOrderLevel.THREE, false, eSpeechBubbleType.NORMAL);
    }

    /// <summary>
    /// The name becomes part of a key prefix: CHECK_QUEST gives "R_AutoSpeech_CHECK_QUEST_", which
    /// is handed to GetRandomLocalize.
    /// </summary>
    static FXSpeechBubble? Say(string lines, float duration) =>
        CreateDialogue(SpecCall.GetRandomLocalize($"R_AutoSpeech_{lines}_"), duration, eSpeechBubbleOrderLevel.THREE, false, eSpeechBubbleType.NORMAL);

    /// <summary>A daily quest with only its advert reward left counts only for owners of the ad-free pack.</summary>
    public static bool hasCompletedQuest()
    {
        bool isAdFree = AdNetworkManager.IsAdFree;
        return HasRewardable(eQuestCategory.DAILY, isAdFree) || HasRewardable(eQuestCategory.DAILY_PROGRESS, true)
            || HasRewardable(eQuestCategory.REPEATED, true);
    }

    /// <summary>
    /// Without countsAdReward, a rewardable quest whose normal reward is done is passed over, since
    /// only its advert reward remains. Quests that cannot be exposed do not count either way.
    /// </summary>
    static bool HasRewardable(eQuestCategory category, bool countsAdReward)
    {
        var quests = PDManager.Data.Quest.GetQuestByCategory(category);
        for (int i = 0; i < quests.Count; i++)
            if (quests[i] is { CanExpose: true, IsRewardable: true } quest && (countsAdReward || !quest.IsRewardNormalDone)) return true;
        return false;
    }

    public static bool hasCompletedAlbum()
    {
        foreach (var entry in PDManager.Data.Album.All)
            if (entry.CanLevelUp()) return true;
        return false;
    }
}
