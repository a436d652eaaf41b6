using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>
/// The battle data of the dungeon stage that was entered last. <see cref="ClearStage"/> spends the ticket, grants and shows the rewards
/// and records the clear; a mode that settles differently overrides it and uses the protected steps.
/// </summary>
public abstract class DungeonBattleData(eDungeonType dungeonType, eStageType stageType, eTimeCheckType timeCheckType = eTimeCheckType.SCALED)
    : BattleDataBase
{
    public const int FIXED_WAVE = 1;

    /// <summary>The source name in item logs and analytics.</summary>
    protected const string At = "dungeon";

    const float ExitSpeechTime = 3;

    public eDungeonType DungeonType => dungeonType;

    /// <summary>Every wave spawns the rows of step <see cref="FIXED_WAVE"/>, and there is no last wave.</summary>
    protected virtual bool HasFixedWave => false;

    /// <summary>The item of which a clear uses one; null if it is free.</summary>
    protected virtual int? TicketId => null;

    /// <summary>The item log detail, such as "dungeon_gold".</summary>
    protected virtual string Detail => $"{At}_{DungeonType.ToString().ToLowerInvariant()}";

    /// <summary>The dungeon's name in analytics.</summary>
    protected virtual string LogName => InGameManager.BattleMode.ToString();

    /// <summary>Opens in the main stage after the reward popup; null for none.</summary>
    protected virtual ePopupType? ReturnPopup => null;

    /// <summary>The key prefix of the hero's line in the main stage after a clear; null for none.</summary>
    protected virtual string? ExitSpeechKey => null;

    /// <summary>False to leave the record to the next periodic save.</summary>
    protected virtual bool SavesAtOnce => true;

    protected IReadOnlyList<SpecStageReward> RewardRows => SpecCall.GetStageReward(SpecStage!.reward_group_id);

    /// <summary>Changes to the main stage, where the hero then says a line and a popup opens.</summary>
    public static void ReturnToStage(ePopupType? popup, string? speechKey)
    {
        if (speechKey is not null) AutoSpeechSystem.ReserveDialogueWhenBattleInited(SpecCall.GetRandomLocalize(speechKey), ExitSpeechTime);
        if (popup is { } type) InGameManager.AddReservedPopupQueue(type);
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
    }

    public override void SetData()
    {
        int order = PDManager.Data.Dungeon.GetDungeon(DungeonType).LastEnteredStage;
        SpecStage = SpecCall.GetStage(stageType, order) ?? throw new InvalidOperationException($"There is no stage {order} of {stageType}.");
        SetTimeoutData(timeCheckType);
        ResetWave();
    }

    public override int GetMaxWave() => HasFixedWave ? int.MaxValue : SpecStage!.MaxWaveCount;
    public override void ResetWave() => SetWave(1);
    public override void AddWave() => SetWave(unchecked(Wave + 1));

    /// <summary>Every change of the wave goes through here.</summary>
    public override void SetWave(int wave) => LoadWave(Math.Clamp(wave, 1, GetMaxWave()), HasFixedWave ? FIXED_WAVE : null);

    public override async GameTask ClearStage(Action? onComplete)
    {
        timer?.Stop();
        List<RewardData> rewards = [];
        if (TicketId is null || ItemSystem.GetAmount(TicketId.Value) > 0)
        {
            // A clear that the server refuses costs no ticket and is not recorded.
            if (!await GrantRewards(rewards))
            {
                if (isValid) ReturnToStage(ReturnPopup, null);
                return;
            }

            if (TicketId is { } ticket) ItemSystem.UseItem(ticket, 1, At, Detail);
            LogClear(rewards);
        }

        ShowRewards(rewards);
        RecordClear();
        if (isValid) onComplete?.Invoke();
    }

    /// <summary>Sends icons of an item from the hero; without an amount, a random 10 to 19.</summary>
    protected static void DropIcons(int itemId, long? amount = null) => DroppedItemController.CreateDroppedItem(
        eDroppedItemType.INGAME, itemId, amount ?? 10 + Dice.Looks.Next(10), InGameManager.Hero!.Position, null, eDroppedMotionType.FLOATING);

    /// <summary>Grants the rewards and lists them for the popup. By default every reward row is granted locally.</summary>
    /// <returns>False if the server refused the clear.</returns>
    protected virtual GameTask<bool> GrantRewards(List<RewardData> rewards)
    {
        foreach (var row in RewardRows)
        {
            ItemSystem.AddItem(row.item_id, row.item_count, At, Detail, rewards);
            DropIcons(row.item_id, row.item_count);
        }
        return new(true);
    }

    /// <summary>For <see cref="GrantRewards"/> where the first reward row is a currency that the server keeps.</summary>
    protected async GameTask<bool> ClaimFromServer(eCurrencyType currency, List<RewardData> rewards)
    {
        var row = RewardRows[0];
        if (!await NetworkManager.RequestClearDungeon(row.id, 0)) return false;
        rewards.Add(new RewardData((int)currency, row.item_count));
        DropIcons((int)currency);
        LogManager.HARD_CURRENCY_EARNED(currency, row.item_count, At, Detail);
        return true;
    }

    /// <param name="rewards">Null for a clear that has no reward list.</param>
    protected void LogClear(IReadOnlyList<RewardData>? rewards) => LogManager.DUNGEON_END(
        LogName, SpecStage!.stage_order, "Clear",
        rewards is null ? "NONE" : string.Join(';', rewards.Select(static reward => reward.Spec.main_type)), "Clear", "No",
        rewards is null ? "NONE" : string.Join(';', rewards.Select(static reward => reward.Amount)));

    protected void ShowRewards(IReadOnlyList<RewardData> rewards)
    {
        var popup = PopupManager.Show<PopupReward>(ePopupType.REWARD)!;
        popup.AddCloseAction(() => OnRewardsClosed(rewards));
        popup.SetDungeonCellData(rewards, isDungeonResult: true);
        popup.SetDungeonState(SpecStage!);
    }

    /// <summary>
    /// The way out of a battle that has ended with a result. Not called when the player enters the dungeon again from the popup.
    /// </summary>
    protected virtual void OnRewardsClosed(IReadOnlyList<RewardData> rewards) => ReturnToStage(ReturnPopup, ExitSpeechKey);

    protected void RecordClear()
    {
        PDManager.Data.Dungeon.ClearDungeon(DungeonType, SpecStage!.stage_order);

        // With the ticket and the items, or a restart would give the ticket back for a reward that the server has paid.
        if (SavesAtOnce) _ = PDManager.SaveImmediately(eUserData.Dungeon, eUserData.Currency, eUserData.Armor, eUserData.Profile);
        else PDManager.RequestSave(eUserData.Dungeon);
    }
}
