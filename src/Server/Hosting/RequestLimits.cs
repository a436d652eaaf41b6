using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;

namespace Thornvale.Server.Hosting;

/// <summary>
/// Bounds every text and list of every request before the call takes the database lock. New fields get the defaults; a field that
/// needs more goes into <see cref="exceptions"/>. Inflated sizes are bounded by <see cref="Storage.GzipText.TryUnpack"/>.
/// </summary>
static class RequestLimits
{
    /// <summary>In bytes. The largest request is a full save, which takes about 15 KB.</summary>
    public const int MaxMessageSize = 1024 * 1024;

    const int MaxTextLength = 256, MaxListLength = 512;

    /// <summary>The maximum length of a text, or count of a list, by message and field name.</summary>
    static readonly Dictionary<(string Message, string Field), int> exceptions = new()
    {
        [(nameof(UserDataInfo), "data")] = MaxMessageSize,
        [(nameof(SummonRequest), "summon_data")] = 64 * 1024,
        [(nameof(SummonDreamRequest), "summon_data")] = 64 * 1024,

        // "Claim all" and "select all" can name both rewards of every pass step, years of daily mail or a full card inventory.
        [(nameof(ShopPassRepeatRequest), "pass_infos")] = 5000,
        [(nameof(ShopPassDailyRepeatRequest), "pass_infos")] = 5000,
        [(nameof(UserPostReadRepeatRequest), "ids")] = 5000,
        [(nameof(CardDecomposeRequest), "items")] = 2000,

        [(nameof(GuildCreateRequest), "description")] = 1000,
        [(nameof(GuildCreateRequest), "guild_metadata")] = 1000,
        [(nameof(GuildCreateRequest), "master_metadata")] = 1000,
        [(nameof(Guild), "description")] = 1000,
        [(nameof(Guild), "guild_metadata")] = 1000,
        [(nameof(GuildJoinRequest), "member_metadata")] = 1000,
        [(nameof(GuildUpdateMemberMetadataRequest), "member_metadata")] = 1000,
    };

    public static bool Allows(IMessage message) =>
        message.Descriptor.Fields.InDeclarationOrder().All(field => Allows(field, field.Accessor.GetValue(message)));

    static bool Allows(FieldDescriptor field, object? value) => value switch
    {
        string text => text.Length <= LimitOf(field, MaxTextLength),
        ICollection list => list.Count <= LimitOf(field, MaxListLength) && list.Cast<object>().All(item => Allows(field, item)),
        IMessage message => Allows(message),
        _ => true,
    };

    static int LimitOf(FieldDescriptor field, int usual) => exceptions.GetValueOrDefault((field.ContainingType.Name, field.Name), usual);
}
