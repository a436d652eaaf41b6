using ArchUnitNET.Domain;
using ArchUnitNET.Domain.Dependencies;
using ArchUnitNET.Loader;
using Thornvale.Game.Analytics;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Dream;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.MonsterCards;
using Thornvale.Game.Ui.Options;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Ranking;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;
using Type = System.Type;

namespace Thornvale.Game.Tests;

/// <summary>Code in src/Game uses its own layer, lower layers, and the facades listed here. Common has no facades.</summary>
public sealed class ArchitectureTests
{
    /// <summary>The namespaces of each layer below Thornvale.Game, in the order of <see cref="Layer"/>.</summary>
    static readonly string[][] Namespaces =
    [
        ["Common"], ["Data.Tables"], ["Services"], ["Data.Player"], ["Net", "Analytics"], ["Systems", "RedDots"], ["World", "Battle"],
        ["Ui", "Tutorial"], ["App"],
    ];

    /// <summary>The higher types that a layer may use, each with the lowest layer that may. A class stands for its subclasses too.</summary>
    static readonly (Layer From, Func<Type, bool> Matches)[] Facades =
    [
        // Enumerations only name things.
        (Layer.Tables, static type => type.IsEnum),

        // Table queries depend on the language, the cached document, the login's platform and the player's progress.
        (Layer.Tables, Any(typeof(LanguageManager), typeof(TextLocalizeInfo), typeof(LocalDataManager), typeof(NoticePlatforms))),
        (Layer.Tables, In(Layer.Player)),

        // Records and rules know each other. Below them, the raid's table follows its season, and services follow what is unlocked and owned.
        (Layer.Player, In(Layer.Systems)),
        (Layer.Tables, Any(typeof(BossRaidSystem))),
        (Layer.Services, Any(typeof(ContentUnlockSystem), typeof(ProductUnlockSystem), typeof(ContentResetSystem), typeof(RedDotManager))),
        (Layer.Services, Any(typeof(ItemSystem), typeof(EventItemIcons), typeof(MeditationSystem))),

        // Changes are reported to the server and to analytics.
        (Layer.Services, Any(typeof(NetworkManager), typeof(GrpcManager), typeof(ServerAddress), typeof(LogManager), typeof(AdjustManager))),

        // The running battle: its mode, and the hero's stats and remarks.
        (Layer.Services, Any(typeof(InGameManager), typeof(UnitBase), typeof(UnitStatModule), typeof(AutoSpeechSystem))),
        (Layer.Player, Any(typeof(BattleController), typeof(SkillLevelEffect))),
        (Layer.Systems, Any(typeof(SkillAbilityData), typeof(BattleFactories), typeof(StageNumbers))),

        // Popups, notices, the lobby and tutorials are opened from everywhere.
        (Layer.Services, Any(typeof(PopupBase), typeof(PopupAttribute), typeof(MessageLane), typeof(LobbyUI), typeof(TutorialManager))),

        // Missions and unlocks steer the lobby's pages.
        (Layer.Systems, Any(typeof(BottomTab), typeof(TabContentBase), typeof(GuidePointer), typeof(ContentUnlockButton))),

        // Analytics events describe the start-up.
        (Layer.Net, Any(typeof(SplashManager))),

        // A card summon hands its cards to the draw animation.
        (Layer.Systems, Any(typeof(SummonMonsterCardFSM))),

        // A battle drives its overlay.
        (Layer.Battle, Any(typeof(InGameUI), typeof(HPBar), typeof(CutSceneController))),
        (Layer.Battle, Any(typeof(DialogueUI), typeof(ScenarioTitleUI))),
        (Layer.Battle, Any(typeof(DreamBossProgressBar), typeof(FadeInOut))),

        // The splash and account screens are the views of the login.
        (Layer.Ui, Any(typeof(LogInManager), typeof(SplashManager))),
    ];

    /// <summary>
    /// The screens that use the server themselves: for accounts, names, rankings and the tower's floor, which only it knows, and to stop the
    /// game while it cannot be reached. All others ask a system, which also grants and saves what the server has paid for.
    /// </summary>
    static readonly Type[] ServerScreens =
    [
        typeof(PopupOptionAccountSetting), typeof(PopupNickName), typeof(PopupRankingList), typeof(PopupQuillfenRanking), typeof(PopupTrialTower),
        typeof(PopupCommon), typeof(PopupUpdateForce), typeof(PopupUnderMaintenance),
    ];

    static readonly IType[] Types = [.. new ArchLoader().LoadAssembly(typeof(Utils).Assembly).Build().Types];

    /// <summary>Nested and compiler-generated types count as the type around them.</summary>
    static readonly (Type User, Type Used)[] Uses = FindUses();

    enum Layer { None = -1, Common, Tables, Services, Player, Net, Systems, Battle, Ui, App }

    [Fact]
    public void No_layer_uses_a_higher_one_except_through_its_facades()
    {
        var violations =
            from use in Uses
            let layer = LayerOf(use.User)
            where layer != Layer.None && LayerOf(use.Used) > layer && !Facades.Any(facade => facade.From <= layer && facade.Matches(use.Used))
            select $"{use.User.Name} ({layer}) uses {use.Used.Name} ({LayerOf(use.Used)})";

        string report = string.Join('\n', violations.Order());
        Assert.True(report.Length == 0, "Move the type down, or invert the call with an event or an interface:\n" + report);
    }

    [Fact]
    public void Screens_leave_the_server_to_the_systems()
    {
        var callers = Uses.Where(static use => use.Used == typeof(NetworkManager) && use.User.Namespace!.StartsWith("Thornvale.Game.Ui"))
            .Select(static use => use.User).ToHashSet();
        callers.SymmetricExceptWith(ServerScreens);
        Assert.True(callers.Count == 0, "Let a system call the server, or correct the list: " + string.Join(", ", callers.Select(static screen => screen.Name)));
    }

    [Fact]
    public void Screens_leave_grants_and_payments_to_the_systems()
    {
        string[] operations = [nameof(ItemSystem.AddItem), nameof(ItemSystem.AddServerReward), nameof(ItemSystem.UseItem)];
        var payers =
            from type in Types
            where type.FullName.StartsWith("Thornvale.Game.Ui.")
            from call in type.Dependencies.OfType<MethodCallDependency>()
            where call.Target.FullName == typeof(ItemSystem).FullName && operations.Any(name => call.TargetMember.Name.StartsWith(name + "("))
            select type.Name;
        string report = string.Join(", ", payers.Distinct());
        Assert.True(report.Length == 0, "Let a system grant or take the items: " + report);
    }

    static (Type, Type)[] FindUses()
    {
        var game = typeof(Utils).Assembly;
        var uses =
            from type in Types
            from target in type.Dependencies.SelectMany(TargetsOf).Distinct()
            select (User: Resolve(type), Used: Resolve(target));
        return [.. uses.Distinct().Where(static use => use is { User: not null, Used: not null }).Select(static use => (use.User!, use.Used!))];

        Type? Resolve(IType type) => game.GetType(type.FullName.Split('+', '[', '&')[0]);
    }

    /// <remarks>The library also lists a generic method's callers' type arguments as dependencies of that method; those are left out.</remarks>
    static IEnumerable<IType> TargetsOf(ITypeDependency use) =>
        use is GenericArgumentTypeDependency { Origin.IsGeneric: true } or GenericArgumentMemberDependency { OriginMember.IsGeneric: true } ? [] : [use.Target];

    static Layer LayerOf(Type type)
    {
        // Save records share the namespace of the generated messages, which lie below everything.
        if (type.Namespace == typeof(PlayerProfile).Namespace)
            return type.IsEnum || type.Name.EndsWith("Request") || type.Name.EndsWith("Response") ? Layer.None : Layer.Player;

        return (Layer)Array.FindIndex(Namespaces, names => names.Any(name => $"{type.Namespace}.".StartsWith($"Thornvale.Game.{name}.")));
    }

    static Func<Type, bool> In(Layer layer) => type => LayerOf(type) == layer;

    static Func<Type, bool> Any(params Type[] facades) => type => facades.Any(type.IsAssignableTo);
}
