using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>
/// Fills the row, column or grid beside it with one cell for each item. Cells are copies of an inactive template and are kept for
/// the next call. For hundreds of rows use a <see cref="CellList"/>, which builds only the visible ones.
/// </summary>
public sealed class CellRepeater : Component
{
    readonly Dictionary<Component, List<Component>> copies = [];

    /// <summary>Hides the cells of the previous call, also those of another template.</summary>
    /// <param name="bind">Called for each item in order, with a cell that has just been re-enabled.</param>
    /// <returns>The cells, in the order of the items.</returns>
    public List<TCell> Show<TItem, TCell>(IEnumerable<TItem> items, TCell template, Action<TCell, TItem> bind) where TCell : Component
    {
        Clear();
        if (!copies.TryGetValue(template, out var cells)) copies[template] = cells = [];

        List<TCell> shown = [];
        foreach (var item in items)
        {
            if (shown.Count == cells.Count) cells.Add(Templates.Copy(template, Object, isActive: false));
            var cell = (TCell)cells[shown.Count];
            cell.Object.SetActive(true);
            bind(cell, item);
            shown.Add(cell);
        }
        return shown;
    }

    public void Clear()
    {
        foreach (var cells in copies.Values)
            foreach (var cell in cells) cell.Object.SetActive(false);
    }
}
