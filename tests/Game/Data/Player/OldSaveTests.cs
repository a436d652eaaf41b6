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

        Assert.All(Saves().Properties(), save =>
        {
            var record = Read(save.Value, records[Enum.Parse<eUserData>(save.Name)].GetType());
            Assert.Equal(Values(save.Value), Values(JToken.Parse(SaveFormat.Write(record))));
        });

        IPlayerDataBase Read(JToken save, Type type)
        {
            try
            {
                return (IPlayerDataBase)save.ToObject(type, strict)!;
            }
            catch (JsonSerializationException error)
            {
                throw new InvalidDataException($"{error.Message} The old name of a renamed field belongs in schemas/saves/SaveContracts.cs.", error);
            }
        }
    }

    /// <summary>A value that is renamed takes the player's progress with it, although the record still comes back whole.</summary>
    [Theory]
    [InlineData("$..Trains[*].Key", typeof(eStat))]
    [InlineData("$..Summons[*].Type", typeof(eSummonType))]
    [InlineData("$.Dungeon.*.Type", typeof(eDungeonType))]
    [InlineData("$..DungeonType", typeof(eDungeonType))]
    [InlineData("$..Blesses[*].Type", typeof(eHeroEffect))]
    [InlineData("$..PeriodicItems[*].GroupKey", typeof(ePeriodicKey))]
    [InlineData("$.ContentUnlock.UnlockedIds[*]", typeof(eContentUnlockKey))]
    [InlineData("$.ProductUnlock.UnlockedIds[*]", typeof(eProductUnlockKey))]
    [InlineData("$..Purchases[*].ProductId", typeof(eProductID))]
    [InlineData("$..StepUpDatas[*].Type", typeof(eStepUpPackageType))]
    public void Names_that_saves_hold_are_still_values_of_their_enumeration(string path, Type enumeration)
    {
        var names = Saves().SelectTokens(path).Select(static name => (string)name!).Distinct().ToList();

        Assert.NotEmpty(names);
        var lost = names.Except(Enum.GetNames(enumeration)).ToList();
        Assert.True(lost.Count == 0, $"Saves hold {string.Join(", ", lost)}, which {enumeration.Name} no longer has. Keep the old names.");
    }

    static JObject Saves() => JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data/Player/save-0.1.0.json")));

    /// <summary>All values in their order, except defaults, which fields added since then have.</summary>
    static IEnumerable<object?> Values(JToken save) =>
        save.SelectTokens("$..*").OfType<JValue>().Select(static value => value.Value).Where(static value => value is not (null or 0L or false or ""));
}
