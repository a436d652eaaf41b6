using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.CloverBuffs;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Clover;

/// <summary>
/// Runs four timed buffs that renew themselves once activated, and a game speed buff that needs all four. Each activation adds
/// progress towards the buff's next level.
/// </summary>
public static class CloverBuffSystem
{
    const string Place = "clover_buff";

    static CloverBuffSystem() => StaticState.ResetBy(static () => OnUpdate.Clear());

    public static Callbacks OnUpdate { get; } = new();

    static PlayerProfile Profile => PDManager.Data.Profile;

    /// <summary>Resumes all buffs and restarts those that have expired.</summary>
    public static void Init()
    {
        TimeManager.OnTick += CountDown;
        foreach (var buff in Profile.CloverBuffs.ToList()) ActiveCloverBuff(buff);
    }

    /// <summary>Activates a buff: free the first time, afterwards for an advertisement.</summary>
    public static void CallAD(eCloverBuffType buffType)
    {
        if (Profile.GetCloverBuff(buffType).IsFirstProgress()) OnEndAD(buffType);
        else AdNetworkManager.ShowRewardAVIAd(Place, isWatched =>
        {
            if (!isWatched) return;
            OnEndAD(buffType);
            LogManager.AD_REWARD(Place, Place);
        });
    }

    public static void OnEndAD(eCloverBuffType buffType) => ActiveCloverBuff(Profile.GetCloverBuff(buffType), true);

    /// <param name="InitTime">Restarts the full duration and adds progress.</param>
    public static void ActiveCloverBuff(CloverBuffData data, bool InitTime = false)
    {
        if (!data.IsTimed) return;
        if (InitTime || data.RemainTime < 1) Begin(data);
        data.IsActiveBuff = true;
        Profile.CheckAndOnTimeScaleBuff();
        UpdateEffectSystem();
        UpdateUI();
        MissionConditionSystem.ReportMission(eMissionType.ACTIVATE_CLOVER_BUFF, 1);
        PDManager.RequestSave(eUserData.Profile);
        SoundManager.PlaySFX(SFX.sfx_buff);
        InGameManager.Hero?.Shine(ePoolFXType.FX_Buff);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.CLOVER_BUFF);
    }

    /// <summary>Called when a buff expires. It is renewed, except in the dream.</summary>
    public static void InactiveCloverBuff(CloverBuffData data)
    {
        if (PDManager.Theme == eGameTheme.NORMAL) ActiveCloverBuff(data, true);
    }

    /// <summary>Call after a buff changes or the player toggles the speed.</summary>
    public static void UpdateEffectSystem()
    {
        HeroEffectSystem.UpdateCloverBuff();
        TimeManager.SetCloverTimeScale(Profile.IsActiveTimeSpeed() ? Profile.GetCloverBuff(eCloverBuffType.TIME_SCALE).Spec.buff_value * 0.0001f : 1);
    }

    public static void UpdateUI()
    {
        if (PopupManager.IsOpened(ePopupType.CLOVER_BUFF)) PopupManager.GetPopup<PopupCloverBuff>()?.UpdateView();
        OnUpdate.Raise();
    }

    public static eHeroEffect GetCloverBuffType(eCloverBuffType buffType) => buffType switch
    {
        eCloverBuffType.ATK_POWER_RATE_UP => eHeroEffect.ATK_POWER_RATE_UP,
        eCloverBuffType.MAX_HP_RATE_UP => eHeroEffect.MAX_HP_RATE_UP,
        eCloverBuffType.BOSS_DAMAGE_UP => eHeroEffect.BOSS_DAMAGE_UP,
        eCloverBuffType.GOLD_GAIN_RATE_UP => eHeroEffect.GOLD_GAIN_RATE_UP,
        _ => eHeroEffect.NONE,
    };

    public static eCloverBuffType GetCloverBuffType(eHeroEffect buffType) => buffType switch
    {
        eHeroEffect.ATK_POWER_RATE_UP => eCloverBuffType.ATK_POWER_RATE_UP,
        eHeroEffect.MAX_HP_RATE_UP => eCloverBuffType.MAX_HP_RATE_UP,
        eHeroEffect.BOSS_DAMAGE_UP => eCloverBuffType.BOSS_DAMAGE_UP,
        eHeroEffect.GOLD_GAIN_RATE_UP => eCloverBuffType.GOLD_GAIN_RATE_UP,
        _ => eCloverBuffType.NONE,
    };

    static void Begin(CloverBuffData data)
    {
        ProductUnlockSystem.CheckKey(eProductUnlockKey.AUTO_BUFF, false);
        data.InitRemainTime();
        data.IncreaseProgress();
        var speed = Profile.GetCloverBuff(eCloverBuffType.TIME_SCALE);
        speed.IsActiveBuff = true;
        speed.IncreaseProgress();
    }

    /// <summary>Runs once a second. The normal theme's buffs keep counting down in the dream.</summary>
    static void CountDown()
    {
        CountDown(PDManager.NormalThemeData.Profile);
        if (PDManager.Theme == eGameTheme.DREAM) CountDown(Profile);
    }

    static void CountDown(PlayerProfile profile)
    {
        for (int i = 0; i < profile.CloverBuffs.Count; i++)
            if (profile.CloverBuffs[i] is { IsActiveBuff: true, IsTimed: true } buff) buff.DecreaseTime();
    }
}
