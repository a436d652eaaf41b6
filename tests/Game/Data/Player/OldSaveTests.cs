using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>
/// Reads the complete save that version 0.1.0 wrote for a far-advanced player. Never regenerate it: if a field is not found, its old name
/// belongs in <see cref="SaveContracts"/>.
/// </summary>
public sealed class OldSaveTests : GameTest
{
    [Fact]
    public void A_save_of_version_0_1_0_comes_back_with_every_value()
    {
        var records = TestPlayer.NewOnRealData().Dic;
        // A renamed field whose value is 0 shows only by its unknown name.
        var strict = JsonSerializer.Create(new() { ContractResolver = new SaveContracts(), MissingMemberHandling = MissingMemberHandling.Error });
        var saves = JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data/Player/save-0.1.0.json")));

        Assert.All(saves.Properties(), save =>
        {
            var record = (IPlayerDataBase)save.Value.ToObject(records[Enum.Parse<eUserData>(save.Name)].GetType(), strict)!;
            Assert.Equal(Values(save.Value), Values(JToken.Parse(SaveFormat.Write(record))));
        });
    }

    /// <summary>All values in their order, except defaults, which fields added since then have.</summary>
    static IEnumerable<object?> Values(JToken save) =>
        save.SelectTokens("$..*").OfType<JValue>().Select(static value => value.Value).Where(static value => value is not (null or 0L or false or ""));
}
