using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;

namespace Thornvale.Game.Ui.Meditation;

/// <content>Popping, rewards and the refill after a release. These continue while the popup is closed.</content>
public sealed partial class MeditationMiniGameView
{
    const string At = "meditation";
    const int Stone = (int)eCurrencyType.MEDITATION_TRAIN_STONE;
    const float PopInterval = .1f, PopSeconds = .3f;

    /// <summary>For analytics, by item id: what blocks have granted since the last report, and the holding after the first grant.</summary>
    readonly Dictionary<int, long> dicCurrAmount_ForAppEvent = [], dicBaseAmount_ForAppEvent = [];

    /// <summary>Popped gem blocks that the server has not paid yet.</summary>
    int _gemRewardCount;

    static PlayerMeditation Record => PDManager.Data.Meditation;

    public async GameTask BoomBlock()
    {
        int length = listSelected.Count;
        _isBooming = true;
        try
        {
            OnNormalBoom?.Invoke();
            Record.UseMiniGamePoint();
            Record.AddExp(1);
            Pop(listSelected, PopInterval);
            await ClaimGems();
            if (length >= SpecCall.Option(eOption.MEDITATION_BOMB_MIN)) EarnTool(eCurrencyType.MEDITATION_BOMB, goBombButton);
            else if (length >= SpecCall.Option(eOption.MEDITATION_BRUSH_MIN)) EarnTool(eCurrencyType.MEDITATION_BRUSH, goBrushButton);
            ClearChain();
            await Wait.RealSeconds(PopInterval * length + PopSeconds, this.GetTaskToken());
        }
        finally
        {
            EndBoom();
        }
        _ = Parent.StartNormalQuote(afterSuccess: true);
        LogManager.MEDITATION_MINIGAME(dicCurrAmount_ForAppEvent, dicBaseAmount_ForAppEvent, length);
        dicCurrAmount_ForAppEvent.Clear();
        dicBaseAmount_ForAppEvent.Clear();
    }

    /// <summary>The brush: turns the target into a joker.</summary>
    public GameTask ChangeBlock() => UseTool(eCurrencyType.MEDITATION_BRUSH, "brush", isPaid =>
    {
        if (!isPaid) return GameTask.Done;
        var target = listSelected[0];
        target.BindedData!.SetIdForce(MeditationSystem.JOKER_BLOCK_ID);
        PDManager.RequestSave(eUserData.Meditation);
        target.UpdateView();
        SoundManager.PlaySFX("sfx_meditation_brush");
        return GameTask.Done;
    });

    /// <summary>The bomb: pops every block of the target's colour at once. It costs no point and earns no exp or tool.</summary>
    public GameTask BoomAllSameTypeBlock() => UseTool(eCurrencyType.MEDITATION_BOMB, "bomb", async isPaid =>
    {
        if (isPaid)
        {
            SoundManager.PlaySFX("sfx_meditation_gong");
            int? colour = listSelected[0].Colour;
            Pop(listCell.FindAll(cell => cell.Colour == colour), interval: 0);
        }
        await ClaimGems();
        ClearChain();
        await Wait.RealSeconds(PopSeconds, this.GetTaskToken());
    });

    /// <summary>Grants a block's rewards at once and shows them after the delay.</summary>
    public async GameTask GiveReward(MeditationMiniGameCell cell, float delay)
    {
        // Read before the first wait: by then the cell may hold another block.
        var block = cell.BindedData!.Spec!;
        bool hasPrize = block.reward_item_1_id != 0 && block.reward_1_count >= 0;
        int stones = MeditationSystem.GetMeditationPointPerObject();
        Grant(Stone, stones);
        if (Utils.CheckHardCurrency(block.reward_item_1_id)) _gemRewardCount++;
        else if (hasPrize) Grant(block.reward_item_1_id, block.reward_1_count);

        await Wait.RealSeconds(delay);
        Fly(Stone, cell, Parent.GameSpine.Object, isBounce: false);
        ShowGain(Stone, stones, cell);
        if (!hasPrize) return;
        await Wait.RealSeconds(PopSeconds);
        ShowGain(block.reward_item_1_id, block.reward_1_count, cell);
    }

    async GameTask UseTool(eCurrencyType tool, string name, Func<bool, GameTask> apply)
    {
        _isBooming = true;
        try
        {
            bool isPaid = ItemSystem.UseItem((int)tool, 1, At, At);
            if (!isPaid) CellScaleAllReset();
            await apply(isPaid);
        }
        finally
        {
            EndBoom();
            LeaveToolMode();
        }
        LogManager.MEDITATION_USE_ITEM(name, tool.ToEnumString(), "1");
    }

    void Pop(List<MeditationMiniGameCell> cells, float interval)
    {
        foreach (var (order, cell) in cells.Index())
        {
            _ = GiveReward(cell, interval * order);
            Record.RemoveMiniGameBlock(cell.Idx);
            cell.SetData(this, null);
            _ = cell.Bounce(interval, order);
        }
    }

    async GameTask ClaimGems()
    {
        if (_gemRewardCount > 0 && await MeditationSystem.ClaimGems(_gemRewardCount)) _gemRewardCount = 0;
    }

    void EarnTool(eCurrencyType tool, SceneObject button)
    {
        ItemSystem.AddItem((int)tool, 1, At, At);
        Fly((int)tool, listSelected[^1], button, isBounce: true);
    }

    /// <summary>Also runs after an error, so that the board stays playable.</summary>
    void EndBoom()
    {
        ClearChain();
        _isBooming = false;
        var blocks = MeditationSystem.FillMiniGameBoard();
        Refill(blocks);
        if (blocks.Count > 0 && IsRunning) SoundManager.PlaySFX("sfx_meditation_refill");
        Parent.GameSpine.SetGood();
    }

    void Refill(IEnumerable<MediationMiniGameBlockData> blocks)
    {
        UpdateView(blocks);
        foreach (var cell in listCell)
            if (cell.BindedData is null) cell.UpdateView();
    }

    void Grant(int item, long amount)
    {
        ItemSystem.AddItem(item, amount, At, At);
        dicBaseAmount_ForAppEvent.TryAdd(item, ItemSystem.GetAmount(item));
        dicCurrAmount_ForAppEvent[item] = dicCurrAmount_ForAppEvent.GetValueOrDefault(item) + amount;
    }

    void Fly(int item, MeditationMiniGameCell from, SceneObject to, bool isBounce)
    {
        if (IsRunning)
            DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, item, 1, from.Object.WorldPosition, to, eDroppedMotionType.FLOATING, isBounce: isBounce);
    }

    void ShowGain(int item, long amount, MeditationMiniGameCell cell)
    {
        if (IsRunning) UIFxManager.PoolSpawnFx(ePoolUIType.ItemIconText).Get<ItemIconText>()!.Init(cell.Object.WorldPosition, SpecCall.GetItemById(item)!, amount);
    }
}
