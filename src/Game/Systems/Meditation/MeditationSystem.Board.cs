namespace Thornvale.Game.Systems.Meditation;

/// <content>The mini-game board: every cell except the corners holds a random block.</content>
public static partial class MeditationSystem
{
    public const int MINIGAME_GRID_X_SIZE = 7, MINIGAME_GRID_Y_SIZE = 4, JOKER_BLOCK_ID = 1004;

    const int Certain = 10_000;

    /// <summary>The corners.</summary>
    public static IReadOnlyList<int> MINIGAME_BLOCK_EMPTY_SPACE { get; } = [0, 6, 21, 27];

    /// <returns>The new blocks.</returns>
    public static List<MediationMiniGameBlockData> FillMiniGameBoard() =>
        [.. Enumerable.Range(0, MINIGAME_GRID_X_SIZE * MINIGAME_GRID_Y_SIZE).Except(MINIGAME_BLOCK_EMPTY_SPACE).Select(CreateMinigameBlock).OfType<MediationMiniGameBlockData>()];

    /// <summary>Returns null if the cell is occupied or the draw selects nothing.</summary>
    public static MediationMiniGameBlockData? CreateMinigameBlock(int idx)
    {
        var meditation = PDManager.Data.Meditation;
        if (meditation.MiniGameBlocks.Any(block => block.Idx == idx) || PickObject() is not { } row) return null;
        var block = new MediationMiniGameBlockData(idx, row.id);
        meditation.AddMiniGameBlock(block);
        PDManager.RequestSave(eUserData.Meditation);
        return block;
    }

    /// <summary>Draws a type, weighted by its first row, and then an object of that type.</summary>
    static SpecMeditationObject? PickObject()
    {
        var types = SpecCall.GetMeditationObjectAll().GroupBy(static row => row.type).OrderBy(static type => type.Key);
        var type = SpecCall.ByWeight(types, static type => type.First().type_probability, Dice.Rules.Next(Certain));
        return type is null ? null : SpecCall.ByWeight(type, static row => row.probability_in_type, Dice.Rules.Next(type.Sum(static row => row.probability_in_type)));
    }
}
