/*
 * Guards the player's data as a whole: the records survive saving and loading, their JSON holds
 * the stored fields and nothing else, one failing record does not stop the rest, and the dream
 * theme shares some records with the normal one. The JSON test compares two descriptions of each
 * message, the protobuf descriptor and the contract Newtonsoft.Json builds for its class. The
 * dream test depends on the static state of PDManager, so it sets the theme before making the
 * dream data and puts it back at the end.
 */
using Google.Protobuf.Reflection;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Game.Tests.Data.Player;

public class PlayerDataTests : GameTest
{
    /// <summary>The hand-written members that are saved beside the generated fields.</summary>
    static readonly Dictionary<string, string[]> MoreMembers = new()
    {
        [nameof(ItemDataRelic)] = [nameof(ItemDataRelic.Amount)],
        [nameof(MonsterCardOption)] = [nameof(MonsterCardOption.EffectType)],
        [nameof(PlayerContentUnlock)] =
        [
            nameof(PlayerContentUnlock.FirstAccessToTrialTowerKey), nameof(PlayerContentUnlock.FirstAccessToNecklaceDungeonKey),
            nameof(PlayerContentUnlock.FirstAccessToMartialArtsKey), nameof(PlayerContentUnlock.FirstAccessToDreamKey), nameof(PlayerContentUnlock.FirstAccessToGuildKey),
        ],
    };

    [Fact]
    public void Every_category_is_the_same_after_a_restart()
    {
        TestPlayer.New();
        TestPlayer.Save();
        // Copies the documents, because the second save writes to the same dictionary.
        var before = new Dictionary<eUserData, string>(TestPlayer.Server.Documents);

        TestPlayer.Load();
        TestPlayer.Save();

        // Without this count a category that is not written at all would go unnoticed, since the
        // loop below visits the written ones.
        Assert.Equal(Enum.GetValues<eUserData>().Length, before.Count);
        Assert.All(before, document => Assert.Equal(document.Value, TestPlayer.Server.Documents[document.Key]));
    }

    /// <summary>A member without JsonIgnore would write game data into every save.</summary>
    [Fact]
    public void A_save_holds_the_stored_fields_only()
    {
        var player = new PlayerData();
        var messages = new HashSet<MessageDescriptor>();
        foreach (var record in player.Dic.Values.OfType<Google.Protobuf.IMessage>()) Collect(record.Descriptor);
        // DreamInfo is added by hand, as the walk starts from the records in Dic.
        Collect(DreamInfo.Descriptor);

        // Compares in both directions: a computed property without JsonIgnore is one name too
        // many, an ignored stored field one too few.
        Assert.All(messages, message => Assert.Equal(StoredFields(message).Order(), WrittenMembers(message).Order()));

        void Collect(MessageDescriptor message)
        {
            // Stops at messages already seen, which also ends the recursion if messages contain
            // each other.
            if (!messages.Add(message)) return;
            foreach (var field in message.Fields.InDeclarationOrder())
                if (field is { IsMap: false, FieldType: FieldType.Message }) Collect(field.MessageType);
        }
    }

    [Fact]
    public void A_record_that_fails_leaves_the_others_alone()
    {
        // Announces the error that the emptied dungeon conditions cause in the currency record, so
        // that it is expected here.
        ExpectError("Currency.CheckData");

        var player = TestPlayer.New(data => data.SpecDungeonCondition.Clear());

        Assert.True(player.Weapon.CurUsed!.Unlocked); // prepared after it
    }

    [Fact]
    public void The_dream_has_its_own_progress_and_shares_the_money()
    {
        var normal = TestPlayer.New();
        normal.Profile.Nickname = "Fox";
        normal.Profile.LastLoginTimeSecond = 5;
        PDManager.Theme = eGameTheme.DREAM;
        PDManager.MakeDreamData(needReset: true);

        var dream = PDManager.Data;
        Assert.Same(normal, PDManager.NormalThemeData);
        Assert.Same(normal.Currency, dream.Currency);
        // The records listed in normal.Dream.Records are the very objects the dream plays with, so
        // progress there is held by the normal player's data.
        Assert.All(normal.Dream.Records, part => Assert.Same(part.Record, dream.Dic[part.Category]));
        Assert.NotSame(normal.Profile, dream.Profile);
        // The dream's profile is a separate object that starts with the normal one's name and
        // login time.
        Assert.Equal(("Fox", 5), (dream.Profile.Nickname, dream.Profile.LastLoginTimeSecond));

        PDManager.DeleteDreamData(isNeedResetSystem: false);
        PDManager.Theme = eGameTheme.NORMAL;
        Assert.Same(normal, PDManager.Data);
    }

    /// <summary>
    /// Turns the descriptor's camel case into the C# property name, as accUse into AccUse, and adds
    /// the hand-written members of that message.
    /// </summary>
    static IEnumerable<string> StoredFields(MessageDescriptor message) =>
        message.Fields.InDeclarationOrder().Select(field => char.ToUpperInvariant(field.JsonName[0]) + field.JsonName[1..])
            .Concat(MoreMembers.GetValueOrDefault(message.Name, []));

    /// <summary>
    /// Asks the default resolver what it would write, so JsonIgnore is honoured without creating or
    /// serializing an object.
    /// </summary>
    static IEnumerable<string> WrittenMembers(MessageDescriptor message) =>
        ((JsonObjectContract)new DefaultContractResolver().ResolveContract(message.ClrType)).Properties
            .Where(member => member is { Ignored: false, Readable: true }).Select(member => member.PropertyName!);
}
