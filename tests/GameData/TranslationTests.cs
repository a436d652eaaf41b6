using Thornvale.Balance;

namespace Thornvale.GameData.Tests;

/// <summary>Not among <see cref="ContentTests"/>, without which no other test starts: a translation may follow later.</summary>
public sealed class TranslationTests
{
    [Fact]
    public void Every_text_is_translated()
    {
        var faults = TextRules.Untranslated(Path.Combine(Content.Folder, "..", "texts")).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
