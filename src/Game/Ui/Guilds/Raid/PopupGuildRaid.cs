/*
 * Shows the boss of the running raid season and lets the player enter the raid. The base Show
 * calls Fill once it has found a running season, and Fill draws the boss and starts the rank view.
 * The boss is read from GuildSystem through currBoss at each use, so no copy is kept here.
 * UpdateDesc also fetches the boss's dungeon preset, on which OnClickEnter depends.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Dungeons;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The season's boss, the members' results and the entry button.</summary>
[Popup(ePopupType.GUILD_RAID)]
public sealed class PopupGuildRaid : GuildSeasonPopup
{
    List<GuildRaidBgInfo> listInfo = null!;
    DungeonAttributeBonusDescription descWeak = null!, descReg = null!;
    GuildRaidRankView rankView = null!;
    GuildRaidRewardView raidRewardView = null!;
    GuildRaidTierView tierView = null!;

    /// <summary>
    /// Null while no raid info is loaded or the info has no boss, so callers must handle null.
    /// </summary>
    public static SpecGuildRaidBoss? currBoss => GuildSystem.GuildRaidInfo?.bossSpec;

    public void UpdateView()
    {
        UpdateBG();
        UpdateDesc();
    }

    public void UpdateBG()
    {
        // Without a boss the comparison is with null, which no int equals, so all backgrounds go
        // off.
        foreach (var info in listInfo) info.goBg.SetActive(info.attributeType == currBoss?.attribute);
    }

    public void UpdateDesc()
    {
        descWeak.Object.SetActive(currBoss is not null);
        descReg.Object.SetActive(currBoss is not null);
        if (currBoss is not { } boss) return;

        // This makes it the last accessed preset, from which entering builds the bundle.
        PDManager.Data.DungeonPreset.GetDungeonPreset(eDungeonType.GUILDRAID, boss.id);
        descWeak.ShowWeakness(boss.weak_attribute, boss.weak_value);
        descReg.ShowResistance(boss.reg_attribute, boss.reg_value);
    }

    public void OnClickEnter()
    {
        // Keeps one boss for the whole method, so the entry and the log carry the same id.
        if (currBoss is not { } boss)
        {
            GuildTexts.Toast("PopupGuildRaid_NoRaid");
            return;
        }
        // Needs this boss's preset to be the last one accessed, as UpdateDesc leaves it. Fetching
        // another preset in between would put that one into the bundle.
        PDManager.Data.DungeonPreset.MakeDungeonPresetBundle();
        DungeonSystem.EnterDungeon(eDungeonType.GUILDRAID, boss.id);
        PDManager.NormalThemeData.Guild.Profile.RaidEnterCount++;
        LogManager.GUILD_SUBJUGATION_START($"{boss.id}", GuildSystem.HighestReachGuildRaidLevel);
        PopupManager.Hide(ePopupType.SKY_ISLAND);
        PopupManager.Hide<PopupGuild>();
        OnClickClose();
    }

    public void OnClickReward() => raidRewardView.Show();

    public void OnClickTierView() => tierView.Show();

    protected override void Fill()
    {
        UpdateView();
        rankView.Init();
    }

    sealed class GuildRaidBgInfo
    {
        public int attributeType = 0;
        public SceneObject goBg = null!;
    }
}
