using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>Fills a <see cref="CellList"/> from a list of items, so that a screen needs no <see cref="ICellSource"/> of its own.</summary>
public static class TypedCells
{
    /// <param name="items">Not copied: after changing it, call <see cref="CellList.ReloadInPlace"/>.</param>
    /// <param name="bind">Called whenever a cell scrolls into view.</param>
    /// <param name="keepsPosition">False scrolls back to the start.</param>
    /// <param name="lengthOf">For cells of different lengths; by default each is as long as the template.</param>
    public static void Show<TItem, TCell>(this CellList list, IReadOnlyList<TItem> items, TCell template, Action<TCell, TItem> bind,
        bool keepsPosition = false, Func<TItem, float>? lengthOf = null) where TCell : Component
    {
        float position = keepsPosition ? list.Position : 0;
        list.Source = new Source<TItem, TCell>(items, template, bind, lengthOf);
        list.Position = position;
    }

    /// <summary>The cells that are in view.</summary>
    public static IEnumerable<TCell> Cells<TCell>(this CellList list) where TCell : Component =>
        list.LiveCells.Select(static cell => cell.Object.Get<TCell>()).OfType<TCell>();

    sealed class Source<TItem, TCell>(IReadOnlyList<TItem> items, TCell template, Action<TCell, TItem> bind, Func<TItem, float>? lengthOf)
        : ICellSource where TCell : Component
    {
        public int CountCells(CellList list) => items.Count;

        public float SizeOf(CellList list, int index) =>
            lengthOf?.Invoke(items[index]) ?? template.Object.Rect!.Size[list.Scroll.IsVertical ? 1 : 0];

        public Component CellOf(CellList list, int index)
        {
            var cell = list.Take(template);
            bind(cell, items[index]);
            return cell;
        }
    }
}
