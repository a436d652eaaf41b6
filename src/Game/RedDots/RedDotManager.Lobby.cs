/*
 * Sets the badges of the buttons around the battle from the player's albums and profile. The three
 * album checks differ only in the category they hand to MarkAlbums, which sets a badge per album
 * group and reports whether one of them can grow; only the equipment check uses that answer, to
 * start a tutorial check. The rest compare a counter or a flag and write the result to a fixed
 * path or, for clover buffs, to a path per type.
 */
using Thornvale.Game.Tutorial;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the other buttons around the battle: albums, clover buffs, gifts, attendance, notices and the daily stage reward.</content>
public sealed partial class RedDotManager
{
    static readonly RedDotPaths<(eAlbumCategory Page, int Group)> albums = new(static key => $"HUD/ALBUM/{key.Page}/{key.Group}");
    static readonly RedDotPaths<eCloverBuffType> clovers = new(static type => $"HUD/CLOVERBUFF/{type}");

    static void CheckRedDot_Album_Equipment()
    {
        // The tutorial is asked again on each run that finds an album ready, not only when the
        // badge changes from off to on.
        if (MarkAlbums(eAlbumCategory.EQUIPMENT)) TutorialManager.CheckTutorial();
    }

    static void CheckRedDot_Album_Pet() => MarkAlbums(eAlbumCategory.PET);

    static void CheckRedDot_Album_Necklace() => MarkAlbums(eAlbumCategory.NECKLACE);

    /// <returns>Whether any album of the category can level up.</returns>
    static bool MarkAlbums(eAlbumCategory category)
    {
        // Collects the answer without leaving the loop early, because the remaining albums still
        // need their own badges set or cleared.
        bool any = false;
        foreach (var album in Player.Album.All)
        {
            if (album.TabType != category) continue;
            bool canGrow = album.CanLevelUp();
            any |= canGrow;
            albums.Set((category, album.GroupId), canGrow);
        }
        return any;
    }

    static void CheckRedDot_CloverBuff()
    {
        var buffs = Player.Profile.CloverBuffs;
        // The badge is a reminder to start the buff: it is on while a timed buff is not active.
        // Null entries and untimed buffs are passed over and their badges left alone.
        for (int i = 0; i < buffs.Count; i++)
            if (buffs[i] is { IsTimed: true } buff) clovers.Set((eCloverBuffType)buff.BuffType, !buff.IsActiveBuff);
    }

    static void CheckRedDot_FreeAd()
    {
        var profile = Player.Profile;
        // Each counter has a child of its own under HUD/FREE_ADS, so one that drops to 0 does not
        // clear the badge of another.
        SetRedDot("HUD/FREE_ADS/MEDITATION_MINI_GAME_POINT", profile.AdCountMeditationMiniGamePoint > 0);
        SetRedDot("HUD/FREE_ADS/MEDITATION_MINI_GAME_BRUSH", profile.AdCountMeditationMiniGameBrush > 0);
        SetRedDot("HUD/FREE_ADS/MEDITATION_MINI_GAME_BOMB", profile.AdCountMeditationMiniGameBomb > 0);
        SetRedDot("HUD/FREE_ADS/FOX_ORB_STONE", profile.AdCountFoxOrbStone > 0);
        SetRedDot("HUD/FREE_ADS/ATTRIBUTE_STONE_FIRE", profile.AdCountAttributeStoneFire > 0);
        SetRedDot("HUD/FREE_ADS/ATTRIBUTE_STONE_ICE", profile.AdCountAttributeStoneIce > 0);
        SetRedDot("HUD/FREE_ADS/ATTRIBUTE_STONE_LIGHTENING", profile.AdCountAttributeStoneLightening > 0);
        SetRedDot("HUD/FREE_ADS/FREE_ADS_GEM", profile.AdCountFreeAdsGem > 0);
        SetRedDot("HUD/FREE_ADS/FREE_ADS_COIN", profile.AdCountAdShopFreeCoin > 0);
    }

    static void CheckRedDot_Attendance() => SetRedDot("MENU/ATTENDANCE", !Player.Profile.AttendanceData.IsReward);

    static void CheckRedDot_PostBox_Notification() => SetRedDot("MENU/POSTBOX/NOTIFICATION", Player.Profile.listNoti_NotRead.Count > 0);

    /// <summary>
    /// The flag is inverted: the badge goes off once it is true.
    /// </summary>
    static void CheckRedDot_DailyStageReward() => SetRedDot("MENU/RANKING/DAILY_STAGE_REWARD", !Player.Stage.IsDailyStageRewardState);
}
