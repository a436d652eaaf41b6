using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Rewards;

/// <summary>Lays out any number of reward cells, scaling them down and finally scrolling as their number grows.</summary>
public sealed class RewardShelf : Component
{
    const float LargestZoom = 1.2f, Rim = 10, TallFrom = 400;

    readonly List<CellItemView> cells = [];
    ScrollView scroll = null!;
    Grid trCellRoot = null!;

    public float MaxHeight { get; set; } = 720;

    public IReadOnlyList<CellItemView> Cells => cells;

    /// <summary>Too high to leave room for the popup's header picture.</summary>
    public bool IsTall { get; private set; }

    /// <summary>The scale of the cells.</summary>
    public float Zoom => trCellRoot.Object.Scale.X;

    public void Lay(IReadOnlyList<RewardData> rewards)
    {
        List<RewardData> shown = [.. rewards.Where(static reward => CellFacts.RecordOf(reward) is not null)];
        Object.SetActive(true);
        Utils.SetCellListSize(cells, shown.Count, trCellRoot.Object, ePoolUIType.CellItemView);
        foreach (var (cell, reward) in cells.Zip(shown)) cell.InitCell(eItemCellViewType.REWARD, reward);
        Fit(shown.Count);
    }

    void Fit(int count)
    {
        int columns = ColumnsFor(count), rows = Math.Max(1, (count + columns - 1) / columns);
        var size = trCellRoot.Cell * new Vector2(columns, rows);
        float zoom = MathF.Min(rows > 1 ? 1 : LargestZoom, (Object.Rect!.Width - Rim) / size.X);
        float height = size.Y * zoom + 2 * Rim;

        trCellRoot.Columns = columns;
        trCellRoot.Object.Rect!.Size = size;
        trCellRoot.Object.Scale = new Vector3(zoom);
        scroll.Content.Height = height;
        Object.Rect.Height = MathF.Min(height, MaxHeight);
        IsTall = height > TallFrom;

        // Clip only when scrolling, so that the cells' effects are otherwise not cut off.
        scroll.IsEnabled = scroll.Get<Group>()!.Clips = height > MaxHeight;
        scroll.Position = Vector2.Zero;
    }

    /// <summary>Chosen so that the last row is as full as possible.</summary>
    static int ColumnsFor(int count) => count switch
    {
        <= 4 => Math.Max(1, count),
        5 or 6 or 9 => 3,
        7 or 8 or 11 or 12 => 4,
        <= 20 => 5,
        _ => 6,
    };
}
