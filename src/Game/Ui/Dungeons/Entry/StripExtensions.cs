namespace Thornvale.Game.Ui.Dungeons;

static class StripExtensions
{
    /// <summary>The active child of a horizontal strip that is nearest the middle of the view; the earlier one on a tie, -1 without any.</summary>
    public static int IndexInMiddle(this ScrollView scroll)
    {
        var cells = scroll.Content.Object.Children;
        float middle = scroll.Position.X, nearest = float.MaxValue;
        int found = -1;
        for (int i = 0, index = 0; i < cells.Count; i++)
        {
            if (!cells[i].IsActiveSelf) continue;
            float distance = MathF.Abs(scroll.PositionOf(cells[i].Rect!).X - middle);
            if (distance < nearest) (nearest, found) = (distance, index);
            index++;
        }
        return found;
    }
}
