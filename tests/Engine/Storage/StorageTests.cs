/*
 * Checks that settings pass from one Loop to the next through the same file store, that broken
 * JSON brings back the default, and that a folder store refuses names that lead out of its folder.
 */
namespace Thornvale.Engine.Tests.Storage;

public sealed class StorageTests : LoopTest
{
    [Fact]
    public void Preferences_outlive_the_loop_and_a_damaged_file()
    {
        var level = new Setting<int>("level", 1);
        var volume = new Setting<float>("volume", 1);
        var name = new Setting<string>("name", "");
        var files = new MemoryFiles();
        using (new Loop(new LoopSettings { Files = files }))
        {
            level.Value = 7;
            volume.Value = .3f;
            name.Value = new string('x', 100_000);
        }
        using (new Loop(new LoopSettings { Files = files }))
        {
            Assert.Equal((7, .3f, 100_000), (level.Value, volume.Value, name.Value.Length));
        }
        // The JSON breaks off after the key, so level has to return to its default of 1 instead of
        // the 7 saved before.
        files.Write("preferences.json", "{ \"level\""u8);
        using (new Loop(new LoopSettings { Files = files }))
        {
            Assert.Equal(1, level.Value);
        }
    }

    [Fact]
    public void A_data_folder_keeps_names_inside()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        var files = new FolderFiles(folder + Path.DirectorySeparatorChar);
        // Deleting below a folder that does not exist must pass without an exception.
        files.Delete("missing/a.dat");
        files.Write("saves/a.dat", "1"u8);
        Assert.True(files.Exists("saves/a.dat"));
        Assert.Throws<ArgumentException>(() => files.Read("../a.dat"));
        Directory.Delete(folder, recursive: true);
    }
}
