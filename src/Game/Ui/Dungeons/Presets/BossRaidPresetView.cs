/*
 * Adapts the preset view to the raid, where the entry is paid before the battle starts.
 * EnterProcess goes on only if PayEntry returns true, while ShowAds lowers the advert count and
 * calls the base EnterProcess, which passes over that payment. UpdateView adds the usable weapon
 * icons and the boss's weakness and resistance to what the base draws.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Raid;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The raid's loadout. It needs three weapons, and its ticket is spent at the entry.</summary>
public sealed class BossRaidPresetView : PenaltyPresetView
{
    const string Placement = "boss_raid";

    List<Image> listImgUsableWeaponType = null!;
    DungeonAttributeBonusDescription weakDesc = null!, regDesc = null!;

    public override void EnterProcess()
    {
        if (BossRaidSystem.PayEntry()) base.EnterProcess();
    }

    /// <summary>The advert pays the entry itself; no ticket is added or spent.</summary>
    public override void ShowAds()
    {
        if (_binededCondition is not { } condition) return;
        AdNetworkManager.ShowRewardAVIAd(Placement, isWatched =>
        {
            if (!isWatched) return;
            LogManager.AD_REWARD(Placement, DungeonSystem.TicketName(condition));
            DungeonSystem.DecreaseAdCount(eCurrencyType.DUNGEON_TICKET_BOSS_RAID, 1);
            base.EnterProcess();
        });
    }

    public override void UpdateView()
    {
        base.UpdateView();
        UpdateUsableWeaponUI();
        UpdateBonusDesc();
    }

    public void UpdateUsableWeaponUI()
    {
        var usable = BossRaidSystem.CurrBossSpec is null ? [] : BossRaidSystem.ListUsableWeapon;
        foreach (var (i, image) in listImgUsableWeaponType.Index())
        {
            // With two usable types and four images, images 0 and 1 are shown and the rest hidden.
            // The same test keeps usable[i] in range.
            image.Object.SetActive(i < usable.Count);
            if (i < usable.Count) image.Picture = ResourceManager.GetBundle(eSpriteBundle.WEAPON_SWITCH_ICON).GetSprite((int)usable[i]);
        }
    }

    public void UpdateBonusDesc()
    {
        var boss = BossRaidSystem.CurrBossSpec;
        // Both lines are switched before the return, so those of an earlier boss do not stay
        // visible.
        weakDesc.Object.SetActive(boss is not null);
        regDesc.Object.SetActive(boss is not null);
        if (boss is null) return;

        weakDesc.ShowWeakness(boss.weak_attribute, boss.weak_value);
        regDesc.ShowResistance(boss.reg_attribute, boss.reg_value);
    }

    /// <summary>
    /// Id 0 is an empty slot. One is enough to refuse, so [7, 0, 9] fails here though the base rule
    /// accepts it.
    /// </summary>
    protected override string? Refusal() => _binededPreset.EquipedWeaponIds.Contains(0) ? "BossRaid_EnterWhenAllEquip" : null;
}
