using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Clover;

/// <summary>
/// The clover: four buffs that advertisements light and that renew themselves from then on, and a fifth, the game's speed, while all of
/// them shine. Each use lets a buff grow.
/// </summary>
public static partial class CloverBuffSystem
{
    const string Place = "clover_buff";

    static CloverBuffSystem() => StaticState.ResetBy(static () => OnUpdate.Clear());

    public static Callbacks OnUpdate { get; } = new();

    static PlayerProfile Profile => PDManager.Data.Profile;

    /// <summary>Lets every buff of the player run on. One whose time is up starts anew.</summary>
    public static void Init()
    {
        TimeManager.OnTick += CountDown;
        foreach (var buff in Profile.CloverBuffs.ToList()) ActiveCloverBuff(buff);
    }

    /// <summary>The player wants a buff: the first time for nothing, then for an advertisement.</summary>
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

    /// <param name="InitTime">It begins anew with its full time, and grows.</param>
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

    /// <summary>Its time is up: it renews itself, but not in the dream.</summary>
    public static void InactiveCloverBuff(CloverBuffData data)
    {
        if (InGameManager.Theme == eGameTheme.NORMAL) ActiveCloverBuff(data, true);
    }

    /// <summary>After each change of the buffs; also when the player switches the speed on or off.</summary>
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

    /// <summary>Once a second. The normal world's buffs run on while the dream is played.</summary>
    static void CountDown()
    {
        CountDown(PDManager.NormalThemeData.Profile);
        if (InGameManager.Theme == eGameTheme.DREAM) CountDown(Profile);
    }

    static void CountDown(PlayerProfile profile)
    {
        for (int i = 0; i < profile.CloverBuffs.Count; i++)
            if (profile.CloverBuffs[i] is { IsActiveBuff: true, IsTimed: true } buff) buff.DecreaseTime();
    }
}
