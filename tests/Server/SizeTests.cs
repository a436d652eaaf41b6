/*
 * Checks that the server limits what it accepts, both in the size of fields and in what packed
 * saves inflate to. The first test needs no list of requests: it takes the methods from the
 * Protobuf descriptors, and Oversized builds messages for them with one field too large in each. A
 * new method or field is thus tested without a change here. The other tests send packed texts that
 * are small on the wire but large once unpacked.
 */
using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Thornvale.Server.Tests;

/// <summary>Requests far larger than the game can send.</summary>
public class SizeTests : ServerTest
{
    [Fact]
    public async Task Every_text_and_list_of_every_method_is_bounded()
    {
        using var client = await Login();
        var unbounded = new List<string>();
        int tried = 0;
        foreach (var method in TestClient.Methods)
        {
            // The guild service has its own set of error codes, so the same refusal has another
            // number there.
            int refusal = method.Service.Name == "GuildService" ? (int)GuildErrorCode.CommonInvalidArgument : (int)GameErrorCodes.InvalidSituation;
            foreach (var (field, request) in Oversized(method.InputType))
            {
                // Sent without a login, so that only the size check, which comes first, can give this status.
                client.Token = null;
                byte[] reply = await client.Send(method.Service.FullName, method.Name, request.ToByteArray());
                // Relies on each reply type having its CommonResponseData as field number 1. A
                // method whose reply is built differently would break the cast or leave no
                // envelope to read.
                var envelope = (CommonResponseData)method.OutputType.FindFieldByNumber(1).Accessor.GetValue(method.OutputType.Parser.ParseFrom(reply));
                if (envelope.StatusCode != refusal) unbounded.Add($"{method.Name}.{field}");
                tried++;
            }
        }
        Assert.Empty(unbounded);
        // If no methods or fields were found, the list above would be empty as well and the test
        // would pass without having sent anything.
        Assert.True(tried > 100);
    }

    /// <summary>
    /// The first two cases hold about 30 million characters each, once in a single save and once
    /// spread over 30, so the sum within a request counts too. For Stage a single million is
    /// already too much.
    /// </summary>
    [Theory, InlineData("Weapon", 30_000_000, 1), InlineData("Weapon", 1_000_000, 30), InlineData("Stage", 1_000_000, 1)]
    public async Task A_small_save_that_inflates_too_far_is_refused(string category, int size, int copies)
    {
        // Each zero and its comma take two characters, so size / 2 zeros give a text of size - 1
        // characters, which packs down to very little.
        string values = string.Join(',', new int[size / 2]);
        var saves = Enumerable.Range(0, copies)
            .Select(copy => new UserDataInfo { Category = category, Data = JourneyTests.Pack($$"""{"copy":{{copy}},"a":[{{values}}]}""") });
        using var client = await Login();

        Assert.Equal((int)GameErrorCodes.SetUserdataFailed, await client.StatusOf(new UserDataSaveRequest { UserDataInfos = { saves } }));
    }

    [Fact]
    public async Task A_summon_record_that_inflates_too_far_is_refused()
    {
        using var client = await Login();
        // A draw without enough gems would be refused with NotEnoughJewel, and the size would not
        // be tested.
        await client.GetRich();
        var request = new SummonRequest { Id = 1, SummonData = JourneyTests.Pack($$"""{"a":"{{new string('x', 1_000_000)}}"}""") };

        Assert.Equal((int)GameErrorCodes.InvalidSituation, await client.StatusOf(request));
    }

    [Fact]
    public async Task A_long_costume_text_stays_out_of_the_rankings()
    {
        using var hostile = await Login();
        await hostile.Save("Stage", JourneyTests.Pack("""{"BestStage":7}"""));
        // Gives {"1":1,"2":1,...,"5000":1}, about 44,000 characters.
        string costumes = $"{{{string.Join(',', Enumerable.Range(1, 5000).Select(static kind => $"\"{kind}\":1"))}}}";
        // The spaces between the last braces keep them apart from the two that close the inserted
        // value.
        await hostile.Save("DungeonPreset", JourneyTests.Pack($$"""{"DefaultPresets":{"0":{"EquippedCostumeIds":{{costumes}} } } }"""));
        using var client = await Login();

        var rows = (await client.Ask<RankListResponse>(new RankListRequest { Type = "stage", Limit = 200 })).RankLists;

        // The player keeps his row in the ranking, and just the costumes are left out. Single
        // fails if the row is missing.
        Assert.Empty(rows.Single(row => row.Uid == hostile.Uid).EquippedCostumes);
    }

    /// <summary>Yields one message for each text or list, at any depth, in which only that field is too large.</summary>
    static IEnumerable<(string Field, IMessage Message)> Oversized(MessageDescriptor type)
    {
        // A field can yield several messages: a list of texts is tried once with too many items
        // and once with one item that is too long. The method calls itself for the fields of
        // nested messages and wraps each result in the parent, so the outermost message is a
        // complete request. A message type that contains itself would never come to an end.
        foreach (var field in type.Fields.InDeclarationOrder())
        {
            if (field.IsRepeated) yield return With(field, field.Name, Enumerable.Repeat(EmptyItemOf(field), 6000));
            if (field.FieldType == FieldType.String)
                yield return With(field, field.Name, [new string('x', field.Name == "data" ? 2_000_000 : 70_000)]);
            if (field.FieldType != FieldType.Message) continue;
            foreach (var (name, inner) in Oversized(field.MessageType)) yield return With(field, $"{field.Name}.{name}", [inner]);
        }
    }

    /// <summary>
    /// An item to fill a list with. Empty texts, empty messages and zeros are still sent one by one
    /// inside a list, so the server does receive 6000 of them. For numbers and enums the type comes
    /// from the list itself: a RepeatedField of int gives 0.
    /// </summary>
    static object EmptyItemOf(FieldDescriptor field) => field.FieldType switch
    {
        FieldType.Message => field.MessageType.Parser.ParseFrom([]),
        FieldType.String => "",
        _ => Activator.CreateInstance(field.Accessor.GetValue(field.ContainingType.Parser.ParseFrom([])).GetType().GenericTypeArguments[0])!,
    };

    static (string, IMessage) With(FieldDescriptor field, string name, IEnumerable<object> values)
    {
        var message = field.ContainingType.Parser.ParseFrom([]);
        foreach (object value in values)
        {
            // Protobuf lists have no setter, so their items are added to the list that the new
            // message already holds.
            if (field.IsRepeated) ((IList)field.Accessor.GetValue(message)).Add(value);
            else field.Accessor.SetValue(message, value);
        }
        return (name, message);
    }
}
