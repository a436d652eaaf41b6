using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Shop;

namespace Thornvale.Robot;

/// <summary>Shops, and claims passes and mail, by the controls.</summary>
public sealed class Shopper(GameRun run)
{
    public static readonly string[] Pages = ["tabRecommend", "tabPackage", "tabDaily", "tabCurrency"];

    Mouse Mouse => run.Mouse;

    /// <summary>The product cells of the open page or popup, also those that are scrolled out of view.</summary>
    public List<CellShopView> Cells => run.Loop.Scene.Root.GetAllBelow<CellShopView>().FindAll(static cell => cell.IsRunning);

    public void OpenPage(string tab)
    {
        if (LobbyUI.BottomTab!.SelectedTab != eTabMenuType.SHOP) Mouse.Tap(LobbyUI.TabButton(eTabMenuType.SHOP)!.Object);
        Mouse.Tap(tab);
    }

    /// <summary>Opens the page of a product and scrolls to its cell.</summary>
    public CellShopView Find(eProductID product)
    {
        foreach (string page in Pages)
        {
            OpenPage(page);
            if (Cells.Find(cell => cell.Spec!.producId == product) is not { } cell) continue;
            Mouse.ScrollTo(cell.Object);
            return cell;
        }
        throw new InvalidOperationException($"No page of the shop shows {product}.");
    }

    /// <summary>Buys a product in the shop tab and returns to the fight.</summary>
    public void Buy(eProductID product)
    {
        Press(Find(product).Object, "btnBuyProduct");
        Confirm();
        CloseAll();
    }

    /// <summary>Scrolls to a button of a cell if necessary, and taps it.</summary>
    public void Press(SceneObject cell, string button)
    {
        var control = cell.GetAllBelow<Rect>().First(rect => rect.Object.Name == button && rect.Object.IsActive).Object;
        if (control.GetInParents<ScrollView>() is not null) Mouse.ScrollTo(control);
        if (!Mouse.Reaches(control)) throw new InvalidOperationException($"{control} is out of reach.");
        Mouse.Tap(control);
    }

    /// <summary>Confirms the store's sheet; returns when the purchase has been delivered and its rewards are shown.</summary>
    public void Confirm()
    {
        Mouse.Tap("btnConfirmPurchase");
        run.Until(static () => !PopupManager.IsOpened(ePopupType.LOADING), "the delivery");
        run.Play(1.5);
    }

    public void OpenMailbox()
    {
        Mouse.Tap("btnPostBox");
        run.Play(1);
    }

    public void ClosePopups() => BackUntil(static () => PopupManager.StackCount == 0);

    public void CloseAll() => BackUntil(static () => !InputManager.Screens.Any());

    /// <summary>Starts a deal or reveals an offer without its condition and without queueing its popup.</summary>
    public static void Unlock(eProductID product)
    {
        bool wasLocked = ProductUnlockSystem.PRODUCT_LOCK;
        ProductUnlockSystem.PRODUCT_LOCK = false;
        // Some offers let their first occasion pass.
        for (int occasion = 0; occasion < 2; occasion++) ProductUnlockSystem.CheckKey(product.ShopRow().condition_type, force: true);
        ProductUnlockSystem.PRODUCT_LOCK = wasLocked;
        ProductInfoProposalSystem.Instance!.CheckAndRemoveKey(product);
    }

    public static void ReachFoxGrade(int level)
    {
        var grade = PDManager.Data.FoxGrade;
        while (grade.Level < level) grade.AddExp(SpecCall.GetFoxGrade(grade.Level)!.exp - grade.VolatileExp);
    }

    void BackUntil(Func<bool> isDone) => run.Until(() =>
    {
        if (!isDone()) Mouse.Back();
        return isDone();
    }, "the way back", seconds: 20);
}
