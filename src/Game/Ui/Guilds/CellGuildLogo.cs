using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A guild's emblem in its three layers.</summary>
public sealed class CellGuildLogo : Component
{
    Image imgBg = null!, imgMain = null!, imgSub = null!;

    public void SetLogo(stGuildLogo logo)
    {
        foreach (var type in Enum.GetValues<eGuildEmblemType>()) Show(type, logo.GetLogoIndexByType(type));
    }

    /// <summary>Shows one layer alone.</summary>
    public void SetLogo(eGuildEmblemType type, int idx)
    {
        foreach (var other in Enum.GetValues<eGuildEmblemType>()) ImageOf(other)?.Object.SetActive(false);
        Show(type, idx);
    }

    /// <summary>Emblems come from other players' clients, so an unknown index shows the first part and is no error.</summary>
    void Show(eGuildEmblemType type, int idx)
    {
        if (ImageOf(type) is not { } image) return;
        image.Object.SetActive(true);
        image.Picture = ResourceManager.GetGuildLogo(type, SpecCall.GetGuildEmblem(type, idx)?.order ?? 1);
    }

    Image? ImageOf(eGuildEmblemType type) => type switch
    {
        eGuildEmblemType.Bg => imgBg,
        eGuildEmblemType.Main => imgMain,
        eGuildEmblemType.Sub => imgSub,
        _ => null,
    };
}
