/*
 * Tests equipment presets through the preset popup: saving, previewing, using, renaming and
 * overwriting them. The tests change the player's pets and costumes directly, work the popup
 * through the outfitter, and compare its texts with the hero's values and the stored presets.
 */
using Thornvale.Game.World;
using Thornvale.Play.Tests.Growth;

namespace Thornvale.Play.Tests.Presets;

public sealed class PresetTests : OutfitTest
{
    static PlayerDungeonPreset Presets => Player.DungeonPreset;

    /// <summary>A new player's clover adds a tenth, which the preview leaves out.</summary>
    static string Attack => Stat.GetValueForDisplay(eStat.atk_power,
        InGameManager.Hero!.StatModule.Value(eStat.atk_power) * (1 + InGameManager.Hero.StatModule.ValueRate(eStat.atk_power_rate)) / 1.1);

    [Fact]
    public void A_saved_preset_previews_and_restores_what_the_hero_wore() => PlayAndRestart((game, outfitter) =>
    {
        var (pet, costume) = (Player.Pet.Items[^1], Player.Costume.GetCostumeData(56101)!);
        pet.Increase(1);
        costume.Increase(1);
        Player.Pet.EquipItem(pet.Id, 0);
        Player.Costume.EquipItem(costume.Id);
        // Taken while the pet and the costume are worn; the preview is compared with this attack,
        // and the restored hero with this power.
        var (power, attack) = (Power, Attack);
        outfitter.Press("btnStagePreset");
        outfitter.SavePreset("Bosses");
        outfitter.CloseAll();

        Player.Pet.UnEquipItem(0);
        Player.Costume.UnEquipItem(costume.WeaponType);
        double bare = Power;
        outfitter.Press("btnStagePreset");
        outfitter.Press("Stats");
        Assert.Equal([attack, "", ""], Texts("listTxtValue").Take(3));
        // The preview must leave the hero as he is: his power is still the bare one, and his
        // attack differs from the one shown, so the text cannot come from his present outfit.
        Assert.Equal((true, bare), (Attack != attack, Power));

        outfitter.Press("goUse");
        Assert.Equal((power, "1"), (Power, Text("txtPreset")));
        // Earlier saves are finished first, so the new name depends on a save of its own.
        AwaitSaves(game);
        outfitter.Press("goEdit");
        game.Mouse.Type("Raids");
        outfitter.Press("btnSaveName");
    }, static () => (Presets.PresetIdx, Presets.GetDefaultPreset(1)!.PresetName));

    [Fact]
    public void An_empty_slot_cannot_be_used_the_cool_down_outlives_closing_and_the_fox_grade_adds_a_slot() => PlayOutfit((game, outfitter) =>
    {
        outfitter.Press("btnStagePreset");
        // Slot 0 stays in use and the button remains, so the refused tap has started no cool-down.
        game.Mouse.Tap("goUse");
        Assert.Equal((0, 3), (Presets.PresetIdx, game.Mouse.FindAll("listGoPresetBtn").Count()));
        Assert.NotNull(game.Mouse.Find("goUse"));

        outfitter.SavePreset("a");
        Assert.Equal(("At least 2 letters, please.", false), (Text("txtWarning"), Presets.CheckPreset(1)));
        // Added to the refused "a", this makes two letters, the least that is accepted.
        game.Mouse.Type("b");
        outfitter.Press("btnSaveName");
        outfitter.Press("goUse");
        outfitter.CloseAll();
        Player.FoxGrade.AddExp(4000);
        outfitter.Press("btnStagePreset");
        Assert.Equal(4, game.Mouse.FindAll("listGoPresetBtn").Count());
        // Counting from 0, this is preset 1, which was saved and used above. Its cool-down still
        // shows one second although the popup was closed in between.
        game.Mouse.Tap(game.Mouse.FindAll("listGoPresetBtn").ElementAt(1));
        Assert.Equal((null, "00:01"), (game.Mouse.Find("goUse"), Text("txtCoolTime")));
        game.Mouse.Await("goUse");
    });

    [Fact]
    public void Saving_over_a_preset_asks_first_and_keeps_its_name() => PlayOutfit((game, outfitter) =>
    {
        Presets.SaveDefaultPreset(1, "Old");
        var pet = Player.Pet.Items[0];
        pet.Increase(1);
        Player.Pet.EquipItem(pet.Id, 0);
        outfitter.Press("btnStagePreset");
        // Keeping comes first, while the slot still holds pet 0 from before the pet was equipped;
        // after an overwrite the two answers could not be told apart.
        foreach (var (answer, saved) in new[] { ("btnKeepPreset", 0), ("btnOverwrite", pet.Id) })
        {
            outfitter.Press("btnSavePreset");
            outfitter.Press(answer);
            Assert.Equal(("Old", saved), (Text("txtPresetName"), Presets.GetDefaultPreset(1)!.EquippedPetIds[0]));
        }
    });
}
