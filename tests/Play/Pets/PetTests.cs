/*
 * Takes pets through drawing, levelling, equipping, replacing and merging on the growth page.
 * Presses go through the inherited outfitter, and results are read from the player's pet data and
 * from the hero's object in the battle, so that data and scene are held to agree. Tests that need
 * certain pets give them straight to the data before they open the view.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Ui.Training;
using Thornvale.Game.World;
using Thornvale.Play.Tests.Growth;

namespace Thornvale.Play.Tests.Pets;

public sealed class PetTests : OutfitTest
{
    static PlayerPet Pets => Player.Pet;
    /// <summary>
    /// Ids are sorted because the order in the scene need not match the slots, so whatever is
    /// compared with them must be sorted as well.
    /// </summary>
    static IEnumerable<int> Following => InGameManager.Hero!.Object.GetAllBelow<PetBase>().Select(static pet => pet.BindedItem.Id).Order();

    [Fact]
    public void A_drawn_pet_is_levelled_and_equipped_and_follows_the_hero() => PlayAndRestart((game, outfitter) =>
    {
        Hold(game, eCurrencyType.GEM, 450);
        OpenPage(game);
        outfitter.Press("Pets");
        Draw(game, Thirty);
        outfitter.CloseAll();

        var pet = Pets.Items.MaxBy(static one => one.Amount)!;
        outfitter.OpenView(eGrowthViewType.PET);
        outfitter.Select(pet);
        outfitter.Press("btnUpgrade");
        Assert.Contains("Lv. 2", Texts("txtLevel"));
        // The promised effect is read and the watch set before the pet is equipped, since the gain
        // can only be measured against the state before.
        var (promised, gain) = (Text("txtEquipEffect"), Watch(pet.SpecPet.equip_effect_key));
        outfitter.Press("goEquipButton");
        gain(promised);
        Assert.Equal([pet.Id], Following);

        outfitter.Press("goQuickLevelUp");
        Assert.DoesNotContain(Pets.Items, static one => one.CanLevelUp());
    }, static () => (Following.Single(), Pets.Items.Sum(static pet => pet.Level)));

    [Fact]
    public void With_full_slots_a_locked_pet_changes_nothing_and_an_owned_one_replaces_the_chosen_pet() => PlayOutfit((game, outfitter) =>
    {
        var pets = Pets.Items.Take(5).ToList();
        // Four of the five pets get a copy and three of them fill the slots. This leaves one owned
        // spare and one that stays locked.
        foreach (var pet in pets[..4]) pet.Increase(1);
        for (int slot = 0; slot < 3; slot++) Pets.EquipItem(pets[slot].Id, slot);
        outfitter.OpenView(eGrowthViewType.PET);
        outfitter.Select(pets[4]);
        game.Mouse.Tap("goEquipButton");
        // The slot choice must not open for the locked pet.
        Assert.Null(game.Mouse.Find("changeView"));
        game.Mouse.Back();
        game.Play(.5);

        outfitter.Select(pets[3]);
        outfitter.Press("goEquipButton");
        // Index 1 is the middle slot, so the spare takes the place of the second pet and the outer
        // two stay.
        game.Mouse.Tap(game.Mouse.FindAll("listSlot/cell").ElementAt(1));
        Assert.Equal([pets[0].Id, pets[3].Id, pets[2].Id], Pets.ListEquippedId);
        Assert.Equal(Pets.ListEquippedId.Order(), Following);
    });

    [Fact]
    public void An_open_pet_closes_when_a_link_leads_to_another_view() => PlayOutfit((game, outfitter) =>
    {
        outfitter.OpenView(eGrowthViewType.PET);
        outfitter.Select(Pets.Items[0]);
        Assert.NotNull(game.Mouse.Find("detailView"));

        // Selects the tab by code, as a link would, without closing the open pet first.
        game.Loop.Scene.Root.GetBelow<TabContentGrowth>()!.SelectTab((int)eGrowthViewType.FOX_ORB);
        game.Play(.1);
        Assert.Null(game.Mouse.Find("detailView"));
    });

    [Fact]
    public void A_pet_at_its_top_level_merges_into_the_next() => PlayOutfit((game, outfitter) =>
    {
        var pet = Pets.Items[0];
        pet.Increase(1000);
        // AddLevel returns false once no further level is possible. The 1000 copies are there so
        // that the top level, not a lack of copies, ends the loop.
        while (pet.AddLevel()) { }
        outfitter.OpenView(eGrowthViewType.PET);
        outfitter.Select(pet);
        // At the top level the upgrade button is gone, and merging is what remains.
        Assert.Null(game.Mouse.Find("btnUpgrade"));
        outfitter.Press("btnMerge");
        Assert.Equal(1, Pets.GetAmount(pet.GetNextPetItem()!.id));
    });
}
