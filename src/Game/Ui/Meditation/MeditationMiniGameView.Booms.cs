/*
 * Plays out what a release has started: a normal boom, the brush or the bomb. Each raises
 * _isBooming before its first wait and ends in EndBoom from a finally block, which clears the
 * chain, lowers the flag and refills the board. Both tools go through UseTool, which pays first
 * and hands the outcome to the tool's own step. Pop serves the boom and the bomb: it settles
 * rewards and saved blocks at once, while the visuals follow with a delay.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.Meditation;

namespace Thornvale.Game.Ui.Meditation;

/// <content>Popping, rewards and the refill after a release. These continue while the popup is closed.</content>
public sealed partial class MeditationMiniGameView
{
    const float PopInterval = .1f, PopSeconds = .3f;

    readonly BoardRewards rewards = new();

    static PlayerMeditation Record => PDManager.Data.Meditation;

    public async GameTask BoomBlock()
    {
        // Kept here because ClearChain empties the list before the length is used for the last
        // time.
        int length = listSelected.Count;
        _isBooming = true;
        try
        {
            OnNormalBoom?.Invoke();
            Record.UseMiniGamePoint();
            // One point and one exp per boom, whatever the length of the chain.
            Record.AddExp(1);
            Pop(listSelected, PopInterval);
            await rewards.ClaimGems();
            // The tool flies from the last cell of the chain, so this has to come before
            // ClearChain.
            if (BoardRewards.GrantTool(length) is { } tool)
                Fly((int)tool, listSelected[^1], tool == eCurrencyType.MEDITATION_BOMB ? goBombButton : goBrushButton, isBounce: true);
            ClearChain();
            // A chain of 5 waits .1 * 5 + .3 = .8 seconds. Its last block pops after .4 seconds,
            // so the refill does not cut it off.
            await Wait.RealSeconds(PopInterval * length + PopSeconds, this.GetTaskToken());
        }
        finally
        {
            EndBoom();
        }
        // Outside the finally block, so an error skips the quote and the report but not the
        // refill.
        _ = Parent.StartNormalQuote(afterSuccess: true);
        rewards.Report(length);
    }

    /// <summary>The brush: turns the target into a joker.</summary>
    public GameTask ChangeBlock() => UseTool(eCurrencyType.MEDITATION_BRUSH, "brush", isPaid =>
    {
        // An unpaid brush leaves the target as it is; UseTool still ends the tool mode.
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
            // Aim accepts only cells with a colour, so this is not null. A null would match
            // jokers, special blocks and empty cells.
            int? colour = listSelected[0].Colour;
            // An interval of 0 makes all delays 0, but the order still raises the pitch from block
            // to block.
            Pop(listCell.FindAll(cell => cell.Colour == colour), interval: 0);
        }
        await rewards.ClaimGems();
        ClearChain();
        await Wait.RealSeconds(PopSeconds, this.GetTaskToken());
    });

    /// <summary>Grants a block's rewards at once and shows them after the delay.</summary>
    public async GameTask GiveReward(MeditationMiniGameCell cell, float delay)
    {
        // Read before the first wait: by then the cell may hold another block.
        var (stones, prize) = rewards.Grant(cell.BindedData!.Spec!);
        await Wait.RealSeconds(delay);
        Fly(stones.Spec.id, cell, Parent.GameSpine.Object, isBounce: false);
        ShowGain(stones, cell);
        if (prize is null) return;
        await Wait.RealSeconds(PopSeconds);
        ShowGain(prize, cell);
    }

    async GameTask UseTool(eCurrencyType tool, string name, Func<bool, GameTask> apply)
    {
        _isBooming = true;
        try
        {
            bool isPaid = BoardRewards.PayTool(tool);
            // Nothing pops or redraws the target in this case, so its enlarged, selected look is
            // reset here.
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

    /// <summary>
    /// The order of steps matters. GiveReward runs up to its first wait and reads the block's spec
    /// before SetData takes the block away. With an interval of .1, the third cell has order 2 and
    /// pops after .2 seconds.
    /// </summary>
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

    /// <summary>Also runs after an error, so that the board stays playable.</summary>
    void EndBoom()
    {
        ClearChain();
        _isBooming = false;
        var blocks = MeditationSystem.FillMiniGameBoard();
        Refill(blocks);
        // Silent when nothing was added or the view is not running.
        if (blocks.Count > 0 && IsRunning) SoundManager.PlaySFX("sfx_meditation_refill");
        Parent.GameSpine.SetGood();
    }

    void Refill(IEnumerable<MediationMiniGameBlockData> blocks)
    {
        UpdateView(blocks);
        // Cells that got no block are redrawn too, which hides the look of the one they lost.
        foreach (var cell in listCell)
            if (cell.BindedData is null) cell.UpdateView();
    }

    void Fly(int item, MeditationMiniGameCell from, SceneObject to, bool isBounce)
    {
        // Purely visual: the reward has already been granted, so skipping this while the view is
        // not running loses nothing.
        if (IsRunning)
            DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, item, 1, from.Object.WorldPosition, to, eDroppedMotionType.FLOATING, isBounce: isBounce);
    }

    void ShowGain(RewardData gain, MeditationMiniGameCell cell)
    {
        if (IsRunning) UIFxManager.PoolSpawnFx(ePoolUIType.ItemIconText).Get<ItemIconText>()!.Init(cell.Object.WorldPosition, gain.Spec, gain.Amount);
    }
}
