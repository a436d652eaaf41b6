using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Offers;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Passes;

/// <summary>Steps that the screens of all passes share.</summary>
public static class PassScreens
{
    const float ScrollDelay = .2f, ScrollSeconds = .5f;

    /// <summary>Claims one reward and shows it. A costume of choice only opens its popup, and yields false.</summary>
    /// <param name="from">Where the icons fly from.</param>
    /// <param name="source">See <see cref="PassClaim.TakeOne"/>.</param>
    public static async GameTask<bool> ClaimOne(PassData step, SPRType track, Vector3 from, string? source = null)
    {
        if (step.IsCostumeChoice(track))
        {
            CostumeChoice.Open(() => MarkCostumeTaken(step, track));
            return false;
        }
        var claim = PassClaim.Of(step, track);
        if (!await claim.TakeOne(source)) return false;
        if (track == SPRType.Paid) PopupManager.Show<PopupReward>()?.SetNormalCellData(claim.Rewards);
        var reward = step.RewardOn(track);
        Utils.CreateDroppedItemForUI(reward.Spec, from, reward.Amount);
        SoundManager.PlaySFX(SFX.sfx_reward);
        PopupManager.GetOpened<PopupPass>()?.UpdateView();
        return true;
    }

    /// <summary>Claims every open reward of a list, shows them, and then opens the choice of a costume if one is open.</summary>
    /// <param name="button">Where the icons fly from.</param>
    /// <param name="product">See <see cref="PassClaim.TakeAll"/>.</param>
    public static async GameTask ClaimAll(IReadOnlyList<PassData> steps, SceneObject button, Action redraw, string? product = null)
    {
        var claim = PassClaim.AllOf(steps);
        if (!claim.IsEmpty)
        {
            if (!await claim.TakeAll(product)) return;
            PopupManager.Show<PopupReward>()?.SetNormalCellData(claim.Rewards);
            foreach (var reward in claim.Rewards) Utils.CreateDroppedItemForUI(reward.Spec, button.WorldPosition, reward.Amount);
            SoundManager.PlaySFX(SFX.sfx_reward);
            redraw();
        }
        if (claim.OpenCostumeChoice is var (step, track)) CostumeChoice.Open(() => MarkCostumeTaken(step, track));
    }

    /// <summary>The costume popup has granted the costume for this reward.</summary>
    public static void MarkCostumeTaken(PassData step, SPRType track)
    {
        step.MarkTaken(track);
        SeasonPassSystem.RedrawPopup();
        PopupManager.GetOpened<PopupPass>()?.UpdateView();
        PassRules.RequestBadge(step.Spec!.pass_type);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
    }

    /// <param name="index">Below 0 the list stays where it is.</param>
    public static void ScrollToRow(this CellList list, int index)
    {
        if (index >= 0) _ = list.ScrollToCeneter(index, ScrollDelay, ScrollSeconds);
    }

    /// <summary>Presents a pass product, and redraws its screen when the player is done with it.</summary>
    public static void Offer(eProductID product, Action redraw)
    {
        ProductInfoProposalSystem.Instance?.AddProductId(product, force: true);
        PopupManager.GetOpened<PopupProductInfo>()?.SetOnCloseAction(redraw);
    }
}
