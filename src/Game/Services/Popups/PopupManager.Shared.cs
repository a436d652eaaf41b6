using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Offers;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Services;

/// <content>Typed access, and the shared popups.</content>
public sealed partial class PopupManager
{
    /// <summary>A gain up to this is rounding and is not shown.</summary>
    public const double MinPowerGain = 1;

    /// <summary>Opens the popup of a class and returns it to be filled.</summary>
    public static T? Show<T>() where T : PopupBase => Show<T>(PopupAttribute.TypeOf<T>());

    public static void Hide<T>() where T : PopupBase => Hide(PopupAttribute.TypeOf<T>());

    /// <summary>The popup of a class while it is open, else null.</summary>
    public static T? GetOpened<T>() where T : PopupBase => IsOpened(PopupAttribute.TypeOf<T>()) ? GetPopup<T>() : null;

    /// <summary>For a class that serves several types.</summary>
    public static T? Show<T>(ePopupType type) where T : PopupBase
    {
        Show(type);
        return Find(Inst?._listActivePopup, type)?.Popup as T;
    }

    public static void ShowToast(string msg, eToastType type = eToastType.NORMAL, string? icon = null)
    {
        if (type == eToastType.NORMAL) ShowNow();
        // Nothing else tells what has been unlocked, so each of these is a kind of its own.
        else MessageLane.Announce(new(ePopupType.TOAST, type == eToastType.CONTENT_UNLOCK ? icon ?? msg : null), ShowNow);

        void ShowNow() => Show<PopupToast>()?.SetData(type, msg, icon);
    }

    public static void ShowUnlock(eContentUnlockKey key) =>
        ShowToast($"ContentUnlock_Opened_{key.ToEnumString()}".Localize(), eToastType.CONTENT_UNLOCK, UnlockIcon(key));

    /// <summary>Drops the notice of an unlocked content. Whoever has used it, perhaps in a tutorial, needs none afterwards.</summary>
    public static void DropUnlock(eContentUnlockKey key)
    {
        MessageLane.Forget(new(ePopupType.TOAST, UnlockIcon(key)));
        GetOpened<PopupToast>()?.DropUnlock(UnlockIcon(key));
    }

    /// <summary>Shows a stage notice, but only while a popup or page covers the battle.</summary>
    public static void TryShowIslandAlarm(string msg, eIslandAlarmType type) => MessageLane.Announce(new(ePopupType.ISLAND_ALARM), () =>
    {
        if (StackCount != 0 || !LobbyUI.IsTabClosed) Show<PopupIslandAlarm>(ePopupType.ISLAND_ALARM)?.SetData(type, msg);
    });

    /// <summary>Shows the hero's power if it has grown since the last frame.</summary>
    public static void ShowTotalPower()
    {
        if (InGameManager.IsInitialized && !HeroStatModule.isSkipShowingTotalPowerInThisFrame)
            ShowPowerGain(HeroStatModule.TotalPower - HeroStatModule.lastHeroTotalPower);
    }

    /// <summary>Shows a gain that need not have come in this frame.</summary>
    public static void ShowPowerGain(double gain)
    {
        if (gain <= MinPowerGain) return;
        MessageLane.Announce(new(ePopupType.HERO_TOTAL_POWER), () =>
        {
            if (CheckAndGetPopUp(ePopupType.HERO_TOTAL_POWER) is not PopupHeroTotalPower popup) return;
            popup.Object.SetActive(false);
            popup.Gain = gain;
            Show(ePopupType.HERO_TOTAL_POWER);
        });
    }

    /// <summary>Closes a notice, or forgets it if it has not been shown yet.</summary>
    public static void DropNotice(ePopupType type)
    {
        MessageLane.Forget(new(type));
        Hide(type);
    }

    public static void ShowLevelUp(int level) => MessageLane.Announce(new(ePopupType.LEVELUP), () => Show<PopupLevelUp>(ePopupType.LEVELUP)?.SetData(level));

    /// <param name="duration">Seconds until the spinner appears.</param>
    public static void ShowLoading(float duration = 0)
    {
        if (Loading is not { } loading) return;
        if (!loading.IsOpen) Show(ePopupType.LOADING);
        loading.SetData(duration);
    }

    public static void HideLoading() => Loading?.OnClickClose();

    /// <summary>Blocks all input immediately, before the spinner appears.</summary>
    public static void SetLoadingBlock(bool isActive) => Loading?.SetImmediateBlockPanel(isActive);

    /// <summary>A loading popup that only <see cref="HideHardLoading"/> ends; call that in a finally block.</summary>
    public static void ShowHardLoading()
    {
        if (!Loaded) return;
        ShowLoading();
        SetLoadingBlock(true);
        PopupLoading.LOADING_LOCK = true;
    }

    public static void HideHardLoading()
    {
        PopupLoading.LOADING_LOCK = false;
        HideLoading();
        SetLoadingBlock(false);
    }

    /// <summary>While another product is shown, this one waits for its turn.</summary>
    public static void ShowProductInfo(eProductID productId)
    {
        if (GetOpened<PopupProductInfo>() is { } open) open.AddWaitData(productId);
        else Show<PopupProductInfo>()?.SetData(productId);
    }

    /// <summary>Shows the review prompt after a delay, unless the prologue is still ahead.</summary>
    public static async GameTask ShowReview(float delay = 0)
    {
        if (PDManager.Data.Dungeon.ScenarioDungeon.CurStage == 0) return;
        await Wait.Seconds(delay);
        Show(ePopupType.REVIEW);
    }

    /// <summary>Closes the guild popups after the player has left or lost the guild.</summary>
    public static void ShutDownGuildPopup()
    {
        foreach (var type in (ReadOnlySpan<ePopupType>)[
            ePopupType.GUILD_CHAT_L, ePopupType.GUILD_COMMENT, ePopupType.GUILD_CHANGE_LEADER, ePopupType.GUILD_LEADER,
            ePopupType.GUILD_INFO, ePopupType.GUILD_LIST, ePopupType.GUILD_SHOP, ePopupType.GUILD_RANKING,
            ePopupType.GUILD_RAID_REWARD, ePopupType.GUILD_RAID, ePopupType.GUILD_MAIN]) Hide(type);
    }

    static string UnlockIcon(eContentUnlockKey key) => $"Unlock_{key.ToEnumString()}";

    static PopupLoading? Loading => CheckAndGetPopUp(ePopupType.LOADING) as PopupLoading;
}
