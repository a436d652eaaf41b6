using System.IO.Compression;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Tutorial;
using Thornvale.Game.World;

namespace Thornvale.Play.Tests;

/// <summary>
/// Opens a data folder that version 0.1.0 wrote after forty minutes of play. Never regenerate it: if this test fails, the change
/// needs a converter.
/// </summary>
public sealed class OldDataFolderTests : PlayTest
{
    const string ServerPrefix = "server/";

    [Fact]
    public void A_data_folder_of_version_0_1_0_opens_with_all_its_progress()
    {
        Install(Path.Combine(AppContext.BaseDirectory, "Storage", "data-folder-0.1.0.zip"));
        Machine.Clock.Pass(TimeSpan.FromMinutes(41));

        Run(game =>
        {
            Startup.Run();
            game.LogIn();
            game.Mouse.Await("goTouchBar");
            Assert.Equal(File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "Storage", "data-folder-0.1.0.txt")), Progress());

            game.HasPrologue = game.HasTutorials = true;
            game.PassSplash();
            Assert.Equal((eBattleMode.STAGE, 1), (InGameManager.BattleMode, PDManager.Data.Dungeon.ScenarioDungeon.CurStage));
            long kills = PDManager.Data.AlwaysSave.TotalMonsterKillCount;
            game.Until(() => PDManager.Data.AlwaysSave.TotalMonsterKillCount > kills, "the next kill");
            // The folder is older than the tutorials, and its player needs none for beginners.
            game.Play(60);
            Assert.False(TutorialManager.IsPlaying);
            Assert.Contains((int)eTutorialType.TRAIN, PDManager.Data.Tutorial.CompletedIds);
            game.Close();
        });
    }

    static IEnumerable<string> Progress()
    {
        var data = PDManager.Data;
        yield return $"account {GrpcManager.GetUserUid()} {data.Profile.Nickname}";
        yield return $"stage {data.Stage.CurStage}, best {data.Stage.BestStage}";
        yield return $"experience {data.Level.AccExp}, kills {data.AlwaysSave.TotalMonsterKillCount}";
        yield return $"guide mission {data.GuideMission.Id}";
        yield return $"equipped {string.Join(' ', data.DungeonPreset.DefaultPresets[0].EquippedWeaponIds)}";
        yield return $"training {string.Join(' ', data.Train.Trains.Where(static train => train.Level > 1).Select(static train => $"{train.Key}:{train.Level}"))}";
        yield return $"summons {string.Join(' ', data.Summon.Summons.Where(static banner => banner.AccSummonCount > 0).Select(static banner => $"{banner.Type}:{banner.AccSummonCount}"))}";
        yield return $"claimed achievements {string.Join(' ', data.Quest.AchievementsQuests.Where(static quest => quest.IsRewardNormal != 0).Select(static quest => quest.Id))}";
        foreach (var currency in (eCurrencyType[])[eCurrencyType.GEM, eCurrencyType.GOLD, eCurrencyType.SMELT_STONE, eCurrencyType.SKILL_SCROLL_ALL])
            yield return $"{currency} {data.Currency.GetAmount(currency)}";
        foreach (var item in SpecCall.GetAllItem().Where(static item => item.main_type is eItemMainType.WEAPON or eItemMainType.ARMOR).OrderBy(static item => item.id))
            if (ItemSystem.GetData(item.id) is IItemLevelUpHandler gear && (gear.Level > 1 || ItemSystem.GetAmount(item.id) > 0))
                yield return $"item {item.id} x{ItemSystem.GetAmount(item.id)} level {gear.Level}";
    }

    void Install(string archive)
    {
        Machine.StopServer();
        foreach (string file in Directory.GetFiles(Machine.ServerFolder)) File.Delete(file);
        using var zip = ZipFile.OpenRead(archive);
        foreach (var entry in zip.Entries)
        {
            using var content = new MemoryStream();
            using (var stream = entry.Open()) stream.CopyTo(content);
            if (entry.FullName.StartsWith(ServerPrefix)) File.WriteAllBytes(Path.Combine(Machine.ServerFolder, entry.Name), content.ToArray());
            else Machine.Files.Write(entry.FullName, content.ToArray());
        }
        Machine.StartServer();
    }
}
