namespace Thornvale.Game.Systems.Trees;

/// <summary>Owns the mastery tree model.</summary>
public static class MasterySystem
{
    public static MasteryTreeModel TreeModel { get; } = new();

    public static void Init() => InitTraining();

    public static void InitTraining() => TreeModel.Init();
}
