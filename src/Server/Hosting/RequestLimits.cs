using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Google.Protobuf;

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
    static readonly Dictionary<(Type Message, string Field), int> exceptions = new()
    {
        [(typeof(UserDataInfo), nameof(UserDataInfo.Data))] = MaxMessageSize,
        [(typeof(SummonRequest), nameof(SummonRequest.SummonData))] = 64 * 1024,
        [(typeof(SummonDreamRequest), nameof(SummonDreamRequest.SummonData))] = 64 * 1024,

        // "Claim all" and "select all" can name both rewards of every pass step, years of daily mail or a full card inventory.
        [(typeof(ShopPassRepeatRequest), nameof(ShopPassRepeatRequest.PassInfos))] = 5000,
        [(typeof(ShopPassDailyRepeatRequest), nameof(ShopPassDailyRepeatRequest.PassInfos))] = 5000,
        [(typeof(UserPostReadRepeatRequest), nameof(UserPostReadRepeatRequest.Ids))] = 5000,
        [(typeof(CardDecomposeRequest), nameof(CardDecomposeRequest.Items))] = 2000,

        [(typeof(GuildCreateRequest), nameof(GuildCreateRequest.Description))] = 1000,
        [(typeof(GuildCreateRequest), nameof(GuildCreateRequest.GuildMetadata))] = 1000,
        [(typeof(GuildCreateRequest), nameof(GuildCreateRequest.MasterMetadata))] = 1000,
        [(typeof(Guild), nameof(Guild.Description))] = 1000,
        [(typeof(Guild), nameof(Guild.GuildMetadata))] = 1000,
        [(typeof(GuildJoinRequest), nameof(GuildJoinRequest.MemberMetadata))] = 1000,
        [(typeof(GuildUpdateMemberMetadataRequest), nameof(GuildUpdateMemberMetadataRequest.MemberMetadata))] = 1000,
    };

    static readonly ConcurrentDictionary<Type, PropertyInfo[]> fields = new();

    public static bool Allows(IMessage message) => fields.GetOrAdd(message.GetType(), FieldsOf).All(field => Allows(field, field.GetValue(message)));

    static PropertyInfo[] FieldsOf(Type message) =>
        [.. message.GetProperties(BindingFlags.Public | BindingFlags.Instance).Where(static field => !field.PropertyType.IsValueType)];

    static bool Allows(PropertyInfo field, object? value) => value switch
    {
        string text => text.Length <= LimitOf(field, MaxTextLength),
        ICollection list => list.Count <= LimitOf(field, MaxListLength) && list.Cast<object>().All(item => Allows(field, item)),
        IMessage message => Allows(message),
        _ => true,
    };

    static int LimitOf(PropertyInfo field, int usual) => exceptions.GetValueOrDefault((field.DeclaringType!, field.Name), usual);
}
