using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The formats that several guild screens share.</summary>
static class GuildTexts
{
    /// <summary>A guild's required stage is chosen in steps of this many.</summary>
    public const int StageStep = 100;

    const string UnknownStage = "10-10";

    public static void Toast(string key, params object[] args) => PopupManager.ShowToast(args.Length == 0 ? key.Localize() : key.Localize(args));

    /// <summary>Escapes another player's text for use in a label with markup.</summary>
    public static string Escape(string? text) => text?.Replace('<', '‹') ?? "";

    public static string Stage(int order) => SpecCall.GetStage(eStageType.NORMAL, order) is { } row ? Utils.GetStageText(row) : UnknownStage;

    public static string Members(Guild guild) => $"{guild.MemberCount}/{guild.MaxMemberCount}";

    public static string JoinType(Guild guild) => (guild.JoinType == GuildJoinType.Auto ? "PopupGuild_Auto_Join" : "PopupGuild_Permission_Join").Localize();

    public static string JoinVerb(Guild guild) => (guild.JoinType == GuildJoinType.Auto ? "PopupGuild_Join" : "PopupGuild_Apply").Localize();

    /// <summary>"12/80", with a red count while the length is wrong.</summary>
    public static string Counter(int length, int limit, eNickNameValid result) =>
        result is eNickNameValid.MinLength or eNickNameValid.MaxLength ? $"<color=#ff878c>{length}</color>/{limit}" : $"{length}/{limit}";
}
