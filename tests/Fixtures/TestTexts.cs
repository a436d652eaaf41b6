/*
 * Feeds a text document to the spec loader in place of a server's reply. Both public loads end in
 * the private one, which installs a source on the shared SpecDataManager, loads from it and then
 * builds the dictionary.
 */
using Newtonsoft.Json;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data;

/// <summary>Texts for a <see cref="GameTest"/>, as if they had come from the server.</summary>
public sealed class TestTexts : ISpecSource
{
    readonly string document;

    TestTexts(string document) => this.document = document;

    public int SpecVersion => 1;
    public int LocalizationVersion => 1;

    public static void Load(params SpecLocalize[] texts) => Load(JsonConvert.SerializeObject(texts));

    /// <summary>The game's real texts.</summary>
    public static void LoadReal() => Load(TextFolder.Join(Loop.Current.Content.PathOf("texts")));

    static void Load(string document)
    {
        var spec = SpecDataManager.Instance!;
        spec.Source = new TestTexts(document);
        // Blocks until the load ends; the dictionary is built only if it succeeded.
        Assert.True(spec.LoadLocalizeDataFromServer().GetAwaiter().GetResult());
        spec.CreateLocalizeDic();
    }

    public Task<string?> GetSpecDataAsync() => Task.FromResult<string?>(null);

    public Task<string?> GetLocalizationDataAsync() => Task.FromResult<string?>(document);
}
