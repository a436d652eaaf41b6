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
    public void Texts_make_one_list_in_which_english_fills_the_gaps()
    {
        Put("fox", """{ "Fox": { "en": "Fox\\n\"Ken\"", "kr": "여우" } }""");
        using var list = JsonDocument.Parse(TextFolder.Join(folder));
        var row = Assert.Single(list.RootElement.EnumerateArray());
        Assert.Equal(["Fox", "여우", "Fox\\n\"Ken\"", "Fox\\n\"Ken\""],
            new[] { "key", "kr", "en", "jp" }.Select(column => row.GetProperty(column).GetString()));
    }

    [Theory]
    [InlineData("""{ "Fox": { "kr": "여우" } }""", "Fox has no text in 'en'")]
    [InlineData("""{ "Fox": { "en": "Fox", "fr": "Renard" } }""", "'fr'")]
    [InlineData("""{ "Fox": { "en": "Fox" }, "Fox": { "en": "Fox" } }""", "Fox stands in")]
    public void A_faulty_text_is_named(string texts, string fault)
    {
        Put("fox", texts);
        Assert.Contains(fault, Assert.Throws<InvalidDataException>(() => TextFolder.Join(folder)).Message);
    }

    void Put(string name, string text) => File.WriteAllText(Path.Combine(folder, name + ".json"), text);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
