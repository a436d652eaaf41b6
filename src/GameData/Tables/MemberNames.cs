using System.Text;
using System.Text.Json;

namespace Thornvale.GameData.Tables;

/// <summary>
/// Finds the member that the reader's current property names. Documents usually keep their order, so the search starts after the last
/// match.
/// </summary>
sealed class MemberNames(IEnumerable<string> names)
{
    readonly byte[][] exact = [.. names.Select(Encoding.UTF8.GetBytes)];
    int next;

    /// <summary>The member's index, or -1.</summary>
    public int Find(ref Utf8JsonReader reader)
    {
        for (int step = 0; step < exact.Length; step++)
        {
            if (next >= exact.Length) next = 0;
            if (reader.ValueTextEquals(exact[next++])) return next - 1;
        }
        string text = reader.GetString()!;
        return Array.FindIndex(exact, name => Encoding.UTF8.GetString(name).Equals(text, StringComparison.OrdinalIgnoreCase));
    }
}
