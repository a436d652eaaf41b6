/*
 * Extends the ticket popup with rarity odds, a link to published odds and a first-visit hint.
 * UpdateRewardInfo turns the selected stage's weights into percentages and frames the reward by
 * the best rarity that can drop.
 */
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The necklace dungeon's entry popup, which shows the odds of each rarity in place of a fixed reward.</summary>
[Popup(ePopupType.DUNGEON_NECKLACE)]
public sealed class PopupNecklaceDungeon() : PopupTicketDungeon(eDungeonType.NECKLACE, eStageType.DUNGEON_NECKLACE, null, "necklace")
{
    Label txtRewardCount = null!;
    Image imgRewardFrame = null!;
    List<Label> listTxtProb = null!;
    List<SceneObject> listGoProb = null!;
    SceneObject btnOdds = null!;
    FirstVisitHint goTutorialPopup = null!;

    public override void Show()
    {
        base.Show();
        btnOdds.SetActive(Utils.HasProbLink(eProbLinkType.NECKLACE));
        // The flag is true while the hint is unread; closing the hint clears it, so later visits
        // skip it.
        goTutorialPopup.ShowIf(PDManager.Data.ContentUnlock.FirstAccessToNecklaceDungeonKey,
            static () => PDManager.Data.ContentUnlock.FirstAccessToNecklaceDungeonKey = false);
    }

    public override void UpdateRewardInfo()
    {
        var odds = SpecCall.GetNecklaceReward(_bindedSpec!.stage_order);
        // Weights need not add up to 100, since each is divided by this sum: 1 and 3 become 25%
        // and 75%.
        double total = odds.Sum(static row => row.prob);
        for (int i = 0; i < listTxtProb.Count; i++)
        {
            // Rows and labels are paired by index, so the table needs at least as many rows as
            // there are labels.
            listGoProb[i].SetActive(odds[i].prob > 0);
            listTxtProb[i].Text = Math.Round(odds[i].prob / total * 100, 2, MidpointRounding.ToEven).ToString("#0.#") + "%";
        }

        // At least one row must have a positive weight, because Max throws on an empty sequence.
        int bestRarity = odds.Where(static row => row.prob > 0).Max(static row => row.rarity);
        txtRewardCount.Text = $"x{RewardCount}";
        imgRewardFrame.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_SLOT_FRAME_SQAURE).GetSprite(bestRarity);
    }

    public void OnClickTutorialClose() => goTutorialPopup.OnClickClose();

    public void OnClickProbLink() => Utils.GoToProbLink(eProbLinkType.NECKLACE);
}
