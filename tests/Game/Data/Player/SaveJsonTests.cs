/*
 * Checks that stored records survive a trip through JSON unchanged, by comparing either the text
 * or the records by value. The serializer's default settings are used, except where SaveContracts
 * maps old field names to new ones. These tests need no running game and no player.
 */
using Newtonsoft.Json;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>Saves are generated messages written with the serializer's default settings, and must stay readable for ever.</summary>
public class SaveJsonTests
{
    /// <summary>
    /// The text is compared character for character, so the order of the fields and the zero and
    /// false values count as well. AccSummonCount is larger than an int can hold.
    /// </summary>
    const string Saved =
        """{"Summons":[{"Type":"RING","Level":3,"LevelRewards":[2,3],"AccSummonCount":5000000000,"Mileage":0,"IsDefinitePickUp":false,"HighCount":0}],"SpecialCostumeMileage":7}""";

    [Fact]
    public void A_save_keeps_its_form_and_its_lists()
    {
        var read = JsonConvert.DeserializeObject<PlayerSummon>(Saved)!;

        Assert.Equal([2, 3], read.Summons.Single().LevelRewards);
        Assert.Equal(Saved, JsonConvert.SerializeObject(read));
    }

    [Fact]
    public void A_renamed_field_is_read_by_its_old_name_and_written_by_its_new_one()
    {
        var settings = new JsonSerializerSettings
        {
            ContractResolver = new SaveContracts((typeof(PlayerSummon), "Banners", nameof(PlayerSummon.Summons)), (typeof(SummonData), "Grade", nameof(SummonData.Level))),
        };

        // The quotes are part of the search text, so "Level" is replaced and "LevelRewards" is
        // not. Writing with the same settings must then give back the new names.
        var read = JsonConvert.DeserializeObject<PlayerSummon>(Saved.Replace("\"Summons\"", "\"Banners\"").Replace("\"Level\"", "\"Grade\""), settings);

        Assert.Equal(Saved, JsonConvert.SerializeObject(read, settings));
    }

    [Fact]
    public void Maps_and_absent_records_survive()
    {
        var costumes = new PlayerCostume { DicTranscendence = { [4] = 2 } };

        Assert.Equal(costumes, JsonConvert.DeserializeObject<PlayerCostume>(JsonConvert.SerializeObject(costumes)));
        // A record that was never set has to come back as null, not as an empty one.
        Assert.Null(JsonConvert.DeserializeObject<PlayerEvent>(JsonConvert.SerializeObject(new PlayerEvent()))!.SeasonEventSummer);
    }

    [Fact]
    public void A_stored_login_keeps_its_linked_accounts()
    {
        var login = new CommonRequestParam { Uid = 0, DeviceId = "", PlatformAuthInfos = { new PlatformAuthInfo { AuthPlatform = AuthPlatform.Guest, AuthId = "a" } } };

        var read = JsonConvert.DeserializeObject<CommonRequestParam>(JsonConvert.SerializeObject(login))!;

        Assert.Equal(login.PlatformAuthInfos, read.PlatformAuthInfos);
        // Uid was set to 0, and a field that was set must still count as set after reading, even
        // if it holds its default value.
        Assert.True(read.HasUid && read.HasDeviceId);
    }
}
