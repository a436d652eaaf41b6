using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Thornvale.Game.Systems.Guilds;

/// <summary>What other members see of a player. The fields are the JSON keys, in this order.</summary>
public sealed class GuildUserMetaData
{
    const int UnknownStage = 100;

    public string? NickName;
    public int CostumeIndex;
    public int BestStage;
    public string? IntroduceMsg;

    /// <summary>The time of the last upload, as <see cref="TimeManager.Seconds"/>.</summary>
    public long LastLoginTime;

    public GuildUserMetaData() { }

    public GuildUserMetaData(string? text)
    {
        var read = GuildJson.Read<GuildUserMetaData>(text)
            ?? new GuildUserMetaData { NickName = "", BestStage = UnknownStage, IntroduceMsg = "", LastLoginTime = TimeManager.Seconds };
        Copy(read);
        LastLoginTime = read.LastLoginTime;
    }

    public string ToJson() => JsonConvert.SerializeObject(this);

    /// <summary>Fills in the player's own values, with an empty introduction, and returns the text.</summary>
    public string ConvertDefaultMetaData()
    {
        CopyPlayer();
        (IntroduceMsg, LastLoginTime) = ("", TimeManager.Seconds);
        return ToJson();
    }

    /// <summary>Keeps the login time, and everything if the text is unreadable.</summary>
    public void Update(string? text)
    {
        if (GuildJson.Read<GuildUserMetaData>(text) is { } read) Copy(read);
    }

    public void UpdateMyMetaData()
    {
        LastLoginTime = TimeManager.Seconds;
        if (PDManager.Theme == eGameTheme.NORMAL) CopyPlayer();
    }

    [PublicAPI]
    public void UpdateMyNickName(string text) => NickName = text;

    public void UpdateCostume(int costume) => CostumeIndex = costume;

    [PublicAPI]
    public void UpdateBestStage(int stage) => BestStage = stage;

    public void UpdateIntroduceMsg(string text) => IntroduceMsg = text;

    void Copy(GuildUserMetaData other) =>
        (NickName, CostumeIndex, BestStage, IntroduceMsg) = (other.NickName, other.CostumeIndex, other.BestStage, other.IntroduceMsg);

    void CopyPlayer()
    {
        var player = PDManager.NormalThemeData;
        (NickName, CostumeIndex, BestStage) = (player.Profile.Nickname, player.Costume.GetBestCostume(), player.Stage.BestStage);
    }
}
