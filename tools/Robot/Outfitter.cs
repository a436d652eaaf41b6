using Thornvale.Game.Data.Player.Items;
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Robot;

/// <summary>Plays costumes, pets, skills, fox orbs, guardians and presets by their controls.</summary>
public sealed class Outfitter(GameRun run)
{
    /// <summary>Long enough for any panel to open or close.</summary>
    const double PanelSeconds = .6;

    Mouse Mouse => run.Mouse;

    /// <summary>From a costume banner: draws, taps through the reveal and closes the result with all its breaks.</summary>
    /// <returns>What the result listed.</returns>
    public List<IItemData> SummonCostumes(int count)
    {
        Mouse.Tap("PopupSummon_Summon_Count".Localize(count));
        run.Until(static () => PopupManager.GetOpened<PopupSummonCostumeProduction>() is not null, "the reveal");
        var drawn = WatchReveal();
        while (PopupManager.GetOpened<PopupSummonCostumeResult>() is not null) Press("btnContinue");
        return drawn;
    }

    /// <summary>Taps until the result is open.</summary>
    /// <inheritdoc cref="SummonCostumes" path="/returns"/>
    public List<IItemData> WatchReveal()
    {
        run.Until(() =>
        {
            if ((Mouse.Find("btnAdmired") ?? Mouse.Find("btnNext")) is { } control) Mouse.Tap(control);
            return PopupManager.GetOpened<PopupSummonCostumeResult>() is not null;
        }, "the end of the reveal");
        run.Play(PanelSeconds);
        return [.. PopupManager.GetOpened<PopupSummonCostumeResult>()!.Object.GetAllBelow<CellItemView>().Select(static cell => cell.BindedData!)];
    }

    public void OpenWardrobe()
    {
        OpenPage(eTabMenuType.HERO_INFO);
        Press("btnCostume");
    }

    /// <summary>In the wardrobe, under its weapon filter.</summary>
    public void Select(ItemDataCostume costume)
    {
        var tab = PopupManager.GetOpened<PopupCostume>()!.Object.FindBelow("tabGroupWeapon")!.Children[(int)costume.WeaponType - 1];
        if (!tab.Get<Tab>()!.IsChosen) Mouse.Tap(tab);
        TapCellOf(costume, PopupManager.GetOpened<PopupCostume>()!.CostumeInvenView.TrCellRoot);
    }

    /// <summary>Opens a pet's panel from the pet view.</summary>
    public void Select(ItemDataPet pet) => TapCellOf(pet, LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.PetInventoryView.TrCellRoot);

    public void OpenView(eGrowthViewType view)
    {
        OpenPage(eTabMenuType.GROWTH);
        var tab = LobbyUI.BottomTab!.GetTab<TabContentGrowth>()!.TabGroup.Object.GetAllBelow<Tab>().First(one => one.Number == (int)view);
        if (!tab.IsChosen) Mouse.Tap(tab.Object);
        run.Play(PanelSeconds);
    }

    public void OpenGuardians()
    {
        Press("btnSkyIsland");
        Press("btnGuardian");
    }

    /// <summary>In the presets popup, on an empty slot.</summary>
    public void SavePreset(string name)
    {
        Press("btnSavePreset");
        Mouse.Type(name);
        Press("btnSaveName");
    }

    /// <summary>Taps a control, which must not be grey, and waits for whatever it opens or closes.</summary>
    public void Press(string control)
    {
        Mouse.Press(control);
        run.Play(PanelSeconds);
    }

    public void CloseAll()
    {
        for (int presses = 0; PopupManager.StackCount > 0 || !LobbyUI.IsTabClosed; presses++)
        {
            if (presses == 10) throw new TimeoutException("The back key does not lead to the fight.");
            Mouse.Back();
            run.Play(PanelSeconds);
        }
    }

    void OpenPage(eTabMenuType page)
    {
        if (LobbyUI.BottomTab!.SelectedTab != page) Mouse.Tap(LobbyUI.TabButton(page)!.Object);
        run.Play(PanelSeconds);
    }

    void TapCellOf(IItemData item, SceneObject list)
    {
        var cell = list.GetAllBelow<CellItemView>().First(one => one.BindedData!.Id == item.Id).Object;
        Mouse.ScrollTo(cell);
        Mouse.Tap(cell);
        run.Play(PanelSeconds);
    }
}
