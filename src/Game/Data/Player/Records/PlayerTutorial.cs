namespace Com.Quillfen.Thornvalecrest;

/// <summary>The completed tutorials. An interrupted tutorial counts as completed.</summary>
public sealed partial class PlayerTutorial : IPlayerDataBase
{
    static readonly eTutorialType[] types = [.. Enum.GetValues<eTutorialType>().Where(static type => type != eTutorialType.NONE)];

    /// <summary>All tutorials, in the order in which they are looked for.</summary>
    public static ReadOnlySpan<eTutorialType> Types => types;

    public bool HasId(eTutorialType type) => CompletedIds.Contains((int)type);

    public void CompleteTutorial(eTutorialType type)
    {
        if (HasId(type)) return;
        CompletedIds.Add((int)type);
        CompletedIds.SortBy(static id => id);
        PDManager.RequestSave(eUserData.Tutorial);
    }

    public List<eTutorialType> GetUnCompletedTutorials() => [.. types.Where(type => !HasId(type))];
}
