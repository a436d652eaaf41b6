/*
 * Checks lookups that turn names and table rows into something to show or sell: sprites, grade
 * names, pass products and stage numbers. The sprite tests read the real content of the game loop,
 * while the pass and stage tests first load rows of their own through TestData. A sprite that
 * cannot be found is expected to log an error and yield SprBug instead of null.
 */
using System.Text.RegularExpressions;
using Thornvale.Game.Tests.Data;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Services;

public sealed partial class ResourceManagerTests : GameTest
{
    /// <summary>
    /// Group 1 holds the name without its quotes; the whole match would include them and fit no
    /// sprite.
    /// </summary>
    [GeneratedRegex("\"(UI_[^\"]+)\"")]
    private static partial Regex PictureName { get; }

    [Fact]
    public void Every_name_of_the_game_data_has_a_drawing_of_its_own()
    {
        var names = Loop.Content.List("tables", ".json").SelectMany(file => PictureName.Matches(Loop.Content.ReadText(file))).Select(match => match.Groups[1].Value).Distinct();
        // A name must pass both checks: the manager knows it, and the drawing it leads to exists.
        // Comparing with an empty list makes a failure print the names at fault.
        Assert.Equal([], names.Where(name => !ResourceManager.HasSprite(name) || !Loop.Rendering.Pictures.Has(ResourceManager.GetSprite(name).Name)));
    }

    [Fact]
    public void Only_a_starred_row_stands_for_longer_names_and_a_missing_picture_is_an_error()
    {
        Assert.Equal("interface/pieces/grade_ss", ResourceManager.GetSprite("UI_Item_Grade_2_SS_04").Name);
        Assert.Equal("interface/pieces/cell_sss", ResourceManager.GetBundle(eSpriteBundle.ITEM_SLOT_FRAME_SQAURE).GetSprite(6).Name);

        // The expected error is announced before the lookup that logs it.
        ExpectError("UI_Tree_Gold_2");
        Assert.Same(ResourceManager.SprBug, ResourceManager.GetSprite("UI_Tree_Gold_2"));
        ExpectError("picture 7");
        Assert.Same(ResourceManager.SprBug, ResourceManager.GetBundle(eSpriteBundle.REGION_ICON).GetSprite(7));
    }

    [Theory]
    [InlineData(eItemMainType.ARMOR, 4, 2, 1, "UI_Item_Grade_S_05")]
    [InlineData(eItemMainType.WEAPON, 6, 3, 1, "UI_Item_Grade_SSS_01")]
    [InlineData(eItemMainType.ARMOR, 4, 2, 0, "UI_Item_Grade_S")]
    public void Grades_count_their_steps_down(eItemMainType type, int rarity, int step, int isNumbered, string expected) =>
        Assert.Equal(expected, ResourceManager.GetGradeName(new SpecItem { main_type = type, rarity = rarity, sub_rarity = step, use_number_grade_icon = isNumbered }));

    [Theory]
    [InlineData(ePassType.STAGE_CLEAR, 7, eProductID.qvex_pass_stage_7)]
    [InlineData(ePassType.LEVEL, 11, eProductID.NONE)]
    [InlineData(ePassType.HUNT, 1, eProductID.qvex_pass_hunt)]
    [InlineData(ePassType.SEASON, 1, eProductID.NONE)]
    public void Passes_have_their_products(ePassType type, int group, eProductID expected)
    {
        // The row is loaded in all four cases, so an expected NONE comes from the lack of a
        // product and not from a missing pass.
        TestData.Load(data => data.SpecPass.Add(new SpecPass { pass_type = type, group_id = group, level = 1 }));

        Assert.Equal(expected, Utils.GetProductIdForPass(new PassData(type, group, 1)));
    }

    [Fact]
    public void Stages_count_anew_in_each_chapter()
    {
        TestData.Load(data =>
        {
            // Ten stages make a chapter: (10 + 9) / 10 is 1, (11 + 9) / 10 is 2 and (25 + 9) / 10
            // is 3. Stage 11 is therefore shown as 1, and stage 25 as 5.
            for (int order = 1; order <= 25; order++)
                data.SpecStage.Add(new SpecStage { id = order, stage_type = eStageType.NORMAL, stage_order = order, chapter_order = (order + 9) / 10 });
        });
        Assert.Equal([1, 10, 1, 5], new[] { 1, 10, 11, 25 }.Select(Utils.GetStageForDisplay));
    }
}
