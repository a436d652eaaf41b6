/*
 * Tests how the folders of table and text files are joined into single documents, and the command
 * line tool that edits the texts. Each test works in a temporary folder of its own, which Dispose
 * deletes. Put writes one file and PutTexts one for each language, so a test starts from a sound
 * folder and then breaks a single thing. The tool is run as a real process, and its result is read
 * back through TextFolder.
 */
using System.Diagnostics;
using System.Text.Json;
using Thornvale.Balance;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests;

public sealed class ContentFolderTests : IDisposable
{
    readonly string root = Directory.CreateTempSubdirectory().FullName;
    readonly string folder;

    /// <summary>
    /// Lays the texts out as content/texts below the root, so that a copy of the tool in root/tools
    /// finds them in the same relative place as in the repository.
    /// </summary>
    public ContentFolderTests() => folder = Directory.CreateDirectory(Path.Combine(root, "content", "texts")).FullName;

    [Fact]
    public void Table_files_make_one_document_and_a_missing_or_misnamed_one_is_named()
    {
        // Every table needs a file, even an empty one, because Join refuses a folder that lacks
        // any.
        foreach (var list in SpecColumns.Of(typeof(InnerDatas))) Put(list.Name, "[]");
        Put("SpecItem", "[\n{\"id\": 4}\n]\n");
        Assert.Equal(4, Assert.Single(SpecTables.Read(TableFolder.Join(folder)).SpecItem.All).id);

        // One renaming causes two faults. The missing table is reported first, and once SpecPet is
        // back, the stray SpecPets is still refused.
        File.Move(Path.Combine(folder, "SpecPet.json"), Path.Combine(folder, "SpecPets.json"));
        Assert.Contains("lacks SpecPet.", Assert.Throws<InvalidDataException>(() => TableFolder.Join(folder)).Message);
        Put("SpecPet", "[]");
        Assert.Contains("SpecPets", Assert.Throws<InvalidDataException>(() => TableFolder.Join(folder)).Message);
    }

    [Fact]
    public void The_language_folders_make_one_list()
    {
        // The line break and the quotes are escaped in the file. They must survive being read,
        // written into the joined list and parsed again.
        PutTexts("kr", """{ "Fox": "여우\n\"켄\"" }""");
        using var list = JsonDocument.Parse(TextFolder.Join(folder));
        var row = Assert.Single(list.RootElement.EnumerateArray());
        Assert.Equal(["Fox", "여우\n\"켄\"", "in en", "in jp"],
            new[] { "key", "kr", "en", "jp" }.Select(column => row.GetProperty(column).GetString()));
    }

    /// <summary>
    /// The first two cases look at a gap from both sides: a key that only German has is missing in
    /// the eight other languages, and a key that German lacks is missing there alone.
    /// </summary>
    [Theory]
    [InlineData("""{ "Fox": "Fuchs", "Wolf": "Wolf" }""", "lacks Wolf in kr, en, es, pt, ru, cn_s, cn_t, jp.")]
    [InlineData("{}", "lacks Fox in de.")]
    [InlineData("""{ "Fox": { "de": "Fuchs" } }""", "Fox is not a string")]
    [InlineData("""{ "Fox": "Fuchs", "Fox": "Fuchs" }""", "Fox is defined twice")]
    [InlineData("""{ "Fox": "Fuchs", }""", "de/fox.json: The JSON object contains a trailing comma")]
    public void A_faulty_text_is_named(string german, string fault)
    {
        PutTexts("de", german);
        Assert.Contains(fault, Assert.Throws<InvalidDataException>(() => TextFolder.Join(folder)).Message);
    }

    [Fact]
    public void The_tool_adds_a_text_to_every_language_and_translations_later()
    {
        PutTexts("de", "{\n  \"Fox\": \"Fuchs\",\n  \"Owl\": \"Eule\"\n}\n");
        Assert.Equal(0, Run("Fox_Tail", "A \"tail\"\\nor two", "de=Fuchs\\u00ADschweif"));
        Assert.Equal(["Fox", "Fox_Tail", "Owl"], TextFolder.Read(folder, "de").Keys);
        Assert.Equal(("Fuchs\u00ADschweif", "A \"tail\"\nor two"), (TextFolder.Read(folder, "de")["Fox_Tail"], TextFolder.Read(folder, "kr")["Fox_Tail"]));

        // The English text equals the stored one, so this only adds a translation and must leave
        // German alone.
        Assert.Equal(0, Run("Fox", "in en", "jp=キツネ"));
        Assert.Equal(("Fuchs", "キツネ"), (TextFolder.Read(folder, "de")["Fox"], TextFolder.Read(folder, "jp")["Fox"]));

        // A different English text for a known key is refused as a whole, including the
        // translation that came with it.
        Assert.NotEqual(0, Run("Fox", "Another fox", "de=Noch ein Fuchs"));
        Assert.Equal(("in en", "Fuchs"), (TextFolder.Read(folder, "en")["Fox"], TextFolder.Read(folder, "de")["Fox"]));

        // The last word does not say which language it is for. The tool must refuse it before it
        // writes any file.
        Assert.NotEqual(0, Run("Fox_Ear", "An ear", "Ein Ohr"));
        Assert.DoesNotContain("Fox_Ear", TextFolder.Read(folder, "en").Keys);
        // Takes Fox_Tail out of Russian, so that the languages no longer agree. A new key is then
        // refused, but the command that supplies the missing text must still work.
        Put(Path.Combine("ru", "fox"), "{\n  \"Fox\": \"in ru\"\n}\n");
        Assert.NotEqual(0, Run("Fox_Tail_Tip", "A tip"));
        Assert.DoesNotContain("Fox_Tail_Tip", TextFolder.Read(folder, "cn_s").Keys);
        Assert.Equal(0, Run("Fox_Tail", "A \"tail\"\\nor two", "ru=Хвост"));
        Assert.Equal(["in ru", "Хвост"], TextFolder.Read(folder, "ru").Values);

        int Run(params string[] words)
        {
            string tool = Path.Combine(Directory.CreateDirectory(Path.Combine(root, "tools")).FullName, "text");
            File.Copy(Path.Combine(Content.Folder, "..", "..", "tools", "text"), tool, overwrite: true);
            using var run = Process.Start("python3", [tool, "fox", .. words]);
            // A tool that hangs is stopped after a minute, so that it cannot block the whole test
            // run.
            if (!run.WaitForExit(TimeSpan.FromMinutes(1))) run.Kill();
            return run.ExitCode;
        }
    }

    /// <summary>Writes the given file for one language, and a sound one for all others.</summary>
    void PutTexts(string special, string json)
    {
        foreach (string language in TextFolder.Languages)
        {
            Directory.CreateDirectory(Path.Combine(folder, language));
            Put(Path.Combine(language, "fox"), language == special ? json : $"{{\n  \"Fox\": \"in {language}\"\n}}\n");
        }
    }

    void Put(string name, string text) => File.WriteAllText(Path.Combine(folder, name + ".json"), text);

    public void Dispose() => Directory.Delete(root, recursive: true);
}
