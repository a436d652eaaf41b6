using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>A popup about the running raid season. It does not open once the season is over, and closes when it ends.</summary>
public abstract class GuildSeasonPopup : PopupBase
{
    const string Ended = "PopupGuildRaid_IsChangedToast";

    /// <summary>If the season is over, shows a toast and starts loading the next one.</summary>
    public static bool ReportIfOver(string toastKey = Ended)
    {
        if (GuildSystem.GuildRaidInfo is not { IsOver: true }) return false;
        GuildTexts.Toast(toastKey);
        _ = GuildSystem.RefreshRaidInfo();
        return true;
    }

    public sealed override void Show()
    {
        if (GuildSystem.GuildRaidInfo is null || ReportIfOver("PopupGuildRaid_IsChangedToast_Retry")) return;
        base.Show();
        Subscribe(TimeManager.OnTick, CheckEndDate);
        Fill();
    }

    public void CheckEndDate()
    {
        if (IsOpen && ReportIfOver()) OnClickClose();
    }

    protected abstract void Fill();
}
