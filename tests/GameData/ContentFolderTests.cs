using System.Text.Json;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests;

public sealed class ContentFolderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    [Fact]
    public void Table_files_make_one_document_and_a_missing_or_misnamed_one_is_named()
    {
        foreach (var list in SpecColumns.Of(typeof(InnerDatas))) Put(list.Name, "[]");
        Put("SpecItem", "[\n{\"id\": 4}\n]\n");
        Assert.Equal(4, Assert.Single(SpecTables.Read(TableFolder.Join(folder)).SpecItem.All).id);

        File.Move(Path.Combine(folder, "SpecPet.json"), Path.Combine(folder, "SpecPets.json"));
        Assert.Contains("lacks SpecPet.", Assert.Throws<InvalidDataException>(() => TableFolder.Join(folder)).Message);
        Put("SpecPet", "[]");
        Assert.Contains("SpecPets", Assert.Throws<InvalidDataException>(() => TableFolder.Join(folder)).Message);
    }

    [Fact]
    public void The_language_folders_make_one_list()
    {
        PutTexts("kr", """{ "Fox": "여우\n\"켄\"" }""");
        using var list = JsonDocument.Parse(TextFolder.Join(folder));
        var row = Assert.Single(list.RootElement.EnumerateArray());
        Assert.Equal(["Fox", "여우\n\"켄\"", "in en", "in jp"],
            new[] { "key", "kr", "en", "jp" }.Select(column => row.GetProperty(column).GetString()));
    }

    [Theory]
    [InlineData("""{ "Fox": "Fuchs", "Wolf": "Wolf" }""", "has Wolf, which 'en' lacks")]
    [InlineData("{}", "de lacks Fox")]
    [InlineData("""{ "Fox": { "de": "Fuchs" } }""", "Fox is not a string")]
    [InlineData("""{ "Fox": "Fuchs", "Fox": "Fuchs" }""", "Fox is defined twice")]
    public void A_faulty_text_is_named(string german, string fault)
    {
        PutTexts("de", german);
        Assert.Contains(fault, Assert.Throws<InvalidDataException>(() => TextFolder.Join(folder)).Message);
    }

    /// <summary>Writes the given file for one language, and a sound one for all others.</summary>
    void PutTexts(string special, string json)
    {
        foreach (string language in TextFolder.Languages)
        {
            Directory.CreateDirectory(Path.Combine(folder, language));
            Put(Path.Combine(language, "fox"), language == special ? json : $$"""{ "Fox": "in {{language}}" }""");
        }
    }

    void Put(string name, string text) => File.WriteAllText(Path.Combine(folder, name + ".json"), text);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
