using System.IO.Compression;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Thornvale.Server.Tests;

public class JourneyTests : ServerTest
{
    [Fact]
    public async Task A_guest_plays_and_finds_everything_in_place_after_a_restart()
    {
        using var client = new TestClient(Address, "somebody");
        var version = await client.Ask<CheckVersionResponse>(new CheckVersionRequest());
        Assert.Equal(CheckVersionResponse.Types.UpdateStatus.Needless, version.RequireUpdate);
        Assert.Contains("SpecStage",
            Unpack((await client.Ask<SpecDataResponse>(new SpecDataRequest { RequireVersion = version.SpecVersion }, "GetSpecData")).Data));
        var texts = new SpecDataRequest { RequireVersion = version.LocalizationVersion };
        Assert.Contains("Ein Geschenk", Unpack((await client.Ask<SpecDataResponse>(texts, "GetLocalizationData")).Data));

        Assert.True((await client.Login()).IsNew);
        Assert.True((await client.Login()).IsNew); // Still new: nothing was saved.
        string save = Pack("""{"BestStage":6}""");
        await client.Save("Stage", save);
        await client.Ask<UserNicknameResponse>(new UserNicknameRequest { NickName = "Fox" });
        await client.Earn(200);
        await client.Ask<AttendanceResponse>(new AttendanceRequest { Id = 1 });
        await client.Ask<ClearStageResponse>(new ClearStageRequest { Id = 5 });
        string record = Pack("""{"Summons":[{"Type":"EQUIPMENT","Level":2}]}""");
        var drawn = await client.Ask<SummonResponse>(new SummonRequest { Id = 1, SummonData = record });
        Assert.Equal(Enumerable.Repeat(10102, 10), drawn.Items);

        await Stop();
        await Start();
        using var again = new TestClient(Address, "somebody");

        Assert.False((await again.Login()).IsNew);
        Assert.Equal(client.Uid, again.Uid);
        Assert.Equal(save,
            (await again.Ask<UserDataLoadResponse>(new UserDataLoadRequest { Categories = { "Profile", "Stage" } })).UserDataInfos.Single().Data);
        Assert.Equal("Fox", (await again.Ask<GetUserNicknameResponse>(new GetUserNicknameRequest())).NicknameInfo.NickName);
        await again.Ask<AttendanceResponse>(new AttendanceRequest { Id = 1 });
        Assert.Equal(200 + 50 + 30 - 150, (await again.Balances()).Jewel);
    }

    [Fact]
    public async Task The_progress_in_a_save_of_version_0_1_0_counts()
    {
        const string player = "somebody";
        using var client = await Login(player);
        foreach (var (category, record) in JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "save-0.1.0.json"))))
            await client.Save(category, Pack($"{record}"));
        using var other = await Login();

        var shown = (await other.Ask<CompareAuthIdResponse>(new CompareAuthIdRequest { AuthId = player })).CompareData;
        var tower = await client.Ask<ClearStageCheckResponse>(new ClearStageCheckRequest { StageType = nameof(eStageType.DUNGEON_TRIAL_TOWER) });
        // The stage is 3241, but these tables end at 300.
        Assert.Equal((300, 272, 8002), (shown.Stage, shown.Level, tower.Level));
    }

    [Fact]
    public async Task Tables_that_break_a_rule_are_not_handed_out_at_any_start()
    {
        var settings = new ServerSettings { DataFolder = DataFolder + "2", ContentFolder = ContentFolder };
        for (int start = 0; start < 2; start++)
        {
            var refusal = await Assert.ThrowsAsync<InvalidDataException>(() => GameServer.Start(settings));
            Assert.Contains("SpecContentsOption.json has no row for option WAVE_BOSS_TIMEOUT", refusal.Message);
        }
    }

    [Fact]
    public async Task A_text_that_one_language_lacks_stops_the_start()
    {
        File.WriteAllText(Path.Combine(ContentFolder, "texts", "ru", "posts.json"), "{}");

        var refusal = await Assert.ThrowsAsync<InvalidDataException>(() =>
            GameServer.Start(new ServerSettings { DataFolder = DataFolder + "2", ContentFolder = ContentFolder, ChecksTables = false }));
        Assert.Contains("lacks Post_Coupon in ru.", refusal.Message);
    }

    [Fact]
    public async Task Two_hundred_play_at_once()
    {
        await Task.WhenAll(Enumerable.Range(0, 200).Select(async number =>
        {
            using var client = await Login();
            await client.Earn(number);
            await client.Save("Stage", Pack("{}"));
            await client.Ask<RankListResponse>(new RankListRequest { Type = "stage", Limit = 99 });
            await client.Ask<ClearStageResponse>(new ClearStageRequest { Id = 5 });
            Assert.Equal(number + 30, (await client.Balances()).Jewel);
        }));
    }

    internal static string Pack(string text)
    {
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionMode.Compress)) gzip.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }

    internal static string Unpack(string data)
    {
        using var gzip = new GZipStream(new MemoryStream(Convert.FromBase64String(data)), CompressionMode.Decompress);
        return new StreamReader(gzip).ReadToEnd();
    }
}
