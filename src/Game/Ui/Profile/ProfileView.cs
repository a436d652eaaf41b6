/*
 * Fills the profile page with the player's card, total power and best results. UpdateView does it
 * in one pass, first the user part and then the records read from PDManager.Data. The view
 * subscribes to nothing itself, so its records stay as they were until the next UpdateView.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Profile;

/// <summary>The player's card and best result in each game mode.</summary>
public sealed class ProfileView : Component
{
    const string LevelKey = "Dungeon_Level";

    PlayerCard card = null!;
    Label txtTotalPower = null!, txtHighStage = null!, txtEvolve = null!, txtTrialTowerFloor = null!;
    Label txtGoldDungeon = null!, txtGemDungeon = null!, txtSkillDungeon = null!, txtMonsterCardDungeon = null!;

    /// <summary>Fire, ice, lightning.</summary>
    List<Label> listTxtAttributeDamage = null!, listTxtAttributeTier = null!;

    public void UpdateView()
    {
        UpdateUserInfo();
        UpdateProgress(PDManager.Data);
    }

    public void OnClickSetting()
    {
        PopupManager.Hide(ePopupType.PROFILE);
        PopupManager.Show(ePopupType.OPTION);
    }

    void UpdateUserInfo()
    {
        card.UpdateView();
        // Reads the total last stored in HeroStatModule; nothing is recalculated here.
        txtTotalPower.Text = Utils.GetAlphabetText(HeroStatModule.lastHeroTotalPower);
    }

    void UpdateProgress(PlayerData player)
    {
        txtHighStage.Text = Utils.GetStageText(SpecCall.GetStage(eStageType.NORMAL, player.Stage.BestStage));
        txtEvolve.TextLocalize(LevelKey, player.FoxOrb.GetCurrentTier());
        txtGoldDungeon.TextLocalize(LevelKey, Best(eDungeonType.GOLD));
        txtGemDungeon.TextLocalize(LevelKey, Best(eDungeonType.GEM));
        txtSkillDungeon.TextLocalize(LevelKey, Best(eDungeonType.SKILL));
        txtMonsterCardDungeon.TextLocalize(LevelKey, Best(eDungeonType.MONSTER_CARD));
        txtTrialTowerFloor.TextLocalize("TrialTower_Floor", Best(eDungeonType.TRIAL_TOWER));
        // The damage labels set the number of rounds, so the tier list must be at least as long.
        for (int i = 0; i < listTxtAttributeDamage.Count; i++)
        {
            // Attribute dungeons are numbered from 1 and the labels from 0: label 0, fire, reads
            // dungeon 1. The same score then selects the tier row whose id is shown.
            double score = (double)player.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, i + 1).GetHighScore();
            listTxtAttributeDamage[i].TextLocalize("AttributeDungeon_Damage_Value", Utils.GetAlphabetText(score));
            listTxtAttributeTier[i].Text = SpecCall.GetDungeonAttribute(score).id.ToString();
        }

        int Best(eDungeonType type) => player.Dungeon.GetDungeon(type).HighestClearStage;
    }
}
