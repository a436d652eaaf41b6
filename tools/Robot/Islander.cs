using Thornvale.Game.Systems.Trees;
using Thornvale.Game.Ui.Dispatch;
using Thornvale.Game.Ui.Meditation;
using Thornvale.Game.Ui.Trees;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>Plays the sky island and the growth trees by their controls.</summary>
public sealed class Islander(GameRun run)
{
    Mouse Mouse => run.Mouse;

    public static MeditationMiniGameView Board => PopupManager.GetPopup<PopupMeditationMinigame>()!.GameView;

    /// <param name="building">The name of its button, such as "btnRelic".</param>
    public void Enter(string building)
    {
        if (!PopupManager.IsOpened(ePopupType.SKY_ISLAND)) Mouse.Tap("btnSkyIsland");
        Mouse.Tap(building);
        run.Play(.5);
    }

    /// <summary>Drags over the cells with these board indices, and waits for the refill.</summary>
    public void Drag(int[] indices, Action? beforeRelease = null)
    {
        Mouse.Trace([.. indices.Select(static index => CellAt(index).Object)], beforeRelease);
        run.Until(static () => !Board.IsBusy, "the refill of the board");
        run.Play(.5);
    }

    public void UseBrush(int index) => UseTool("goBrushButton", index);

    public void UseBomb(int index) => UseTool("goBombButton", index);

    public void Select<TNode>(TreeView<TNode> tree, int groupId) where TNode : TreeNode
    {
        var cell = tree.ListNodeView.First(view => view.Node.GroupId == groupId).Object;
        Mouse.ScrollTo(cell);
        Mouse.Tap(cell);
    }

    /// <summary>Of the tree that is open.</summary>
    public void ResetTree()
    {
        Mouse.Tap("btnReset");
        Mouse.Tap("btnConfirm");
        run.Play(1);
    }

    /// <summary>Opens a region's drawer on the map and sends a costume there.</summary>
    public void Send(string pin, int costumeId)
    {
        Mouse.Tap(pin);
        Mouse.Tap("btnChoose");
        run.Play(.3);
        Mouse.Tap(PopupManager.GetOpened<PopupDispatchCostumeSelect>()!.TrCellRoot.Object.GetAllBelow<CellItemView>()
            .Single(cell => cell.BindedData?.Id == costumeId).Object);
        Mouse.Tap("BtnEquip");
        run.Play(.3);
    }

    public void CloseReward()
    {
        run.Until(static () => PopupManager.IsOpened(ePopupType.REWARD), "the reward");
        run.Play(2);
        Mouse.Back();
    }

    public static MeditationMiniGameCell CellAt(int index) => Board.Cells.Single(cell => cell.Idx == index);

    void UseTool(string button, int index)
    {
        Mouse.Tap(button);
        Drag([index]);
    }
}
