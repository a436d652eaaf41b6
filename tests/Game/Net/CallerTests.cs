using ArchUnitNET.Domain;
using ArchUnitNET.Domain.Dependencies;
using ArchUnitNET.Domain.Extensions;
using ArchUnitNET.Loader;
using Thornvale.Game.Net;

namespace Thornvale.Game.Tests.Net;

/// <summary>Follows the compiled call graph from each method of the three services up to the game.</summary>
public sealed class CallerTests
{
    /// <summary>The protocol has these methods, but no feature needs them.</summary>
    static readonly string[] Unused =
    [
        "DeleteAuthInfo", "ElevateUser", "EnhanceItem", "ExchangeAuthInfo", "GetMemberMetadata", "GuildAttendanceList",
        "GuildRankSearch", "RelegateUser", "ShopPackageRaidCoinReward", "shopPackageRewardEditor", "UserGemSpent", "UserTicketCostumeSpent",
    ];

    /// <summary>Callers in these namespaces only pass a call on, so they need a caller themselves.</summary>
    static readonly string[] Intermediaries = ["Thornvale.Game.Net.", "Thornvale.Game.Systems."];

    [Fact]
    public void Every_server_method_is_called_by_the_game_unless_it_is_listed_as_unused()
    {
        var types = new ArchLoader().LoadAssembly(typeof(NetworkManager).Assembly).Build().Types;
        var callers = types.SelectMany(static type => type.Members)
            .SelectMany(static member => member.MemberDependencies.OfType<MethodCallDependency>())
            .ToLookup(static call => (call.TargetMember.DeclaringType.FullName, NameOf(call.TargetMember)), static call => call.OriginMember);

        var uncalled =
            from service in new[] { UniversalService.Descriptor, GameService.Descriptor, GuildService.Descriptor }
            let client = typeof(NetworkManager).Assembly.GetTypes().Single(type => type.Name == $"{service.Name}Client")
            from method in service.Methods
            where !IsCalled(client.FullName!, $"{method.Name}Async", [])
            select method.Name;

        Assert.Equal(Unused.Order(), uncalled.Order());

        bool IsCalled(string type, string method, HashSet<IMember> visited) => callers[(type, method)].Where(visited.Add).Any(caller =>
            caller.DeclaringType.FullName.StartsWith("Thornvale.Game.") && !Intermediaries.Any(caller.DeclaringType.FullName.StartsWith)
            || caller.DeclaringType.GetAssignableTypes()
                .Any(owner => IsCalled(owner.FullName, NameOf(caller), visited)));
    }

    /// <summary>Without the parameters, and without the interface of an explicit implementation.</summary>
    static string NameOf(IMember member) => member.Name.Split('(', '`')[0].Split('.')[^1];
}
