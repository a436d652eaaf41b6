namespace Thornvale.Game.Systems.Trees;

/// <summary>The fields that the rows of all growth tree tables have in common.</summary>
/// <param name="Name">A text key.</param>
/// <param name="Next">The groups that the node leads to; 0 for no link.</param>
public sealed record TreeLevel(int Id, int Group, int Level, string? Name, string? Icon, int Column, int Row, eHeroEffect Effect, int Value, int[] Next);
