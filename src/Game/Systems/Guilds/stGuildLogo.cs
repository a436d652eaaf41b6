using JetBrains.Annotations;
using Newtonsoft.Json;

namespace Thornvale.Game.Systems.Guilds;

/// <summary>A guild's emblem: the index of each of its three layers. The members are the JSON keys.</summary>
public record struct stGuildLogo(int bg, int main, int sub)
{
    public static stGuildLogo Default => new(1, 1, 1);

    /// <summary>The default emblem for a text that is missing or unreadable.</summary>
    public static stGuildLogo Parse(string? text) => GuildJson.Read<stGuildLogo?>(text) ?? Default;

    public readonly string ToJson() => JsonConvert.SerializeObject(this);

    [PublicAPI]
    public void SetDefault() => this = Default;

    public void UpdateLogo(string? text) => this = Parse(text);

    public void UpdateLogo(stGuildLogo logo) => this = logo;

    public void UpdateLogo(SepcGuildEmblem row) => this = (eGuildEmblemType)row.group_id switch
    {
        eGuildEmblemType.Bg => this with { bg = row.order },
        eGuildEmblemType.Main => this with { main = row.order },
        eGuildEmblemType.Sub => this with { sub = row.order },
        _ => this,
    };

    public readonly int GetLogoIndexByType(eGuildEmblemType type) => type switch
    {
        eGuildEmblemType.Bg => bg,
        eGuildEmblemType.Main => main,
        eGuildEmblemType.Sub => sub,
        _ => 0,
    };
}
