/*
 * Records tutorials by their enum number, so renumbering eTutorialType changes what the entries in
 * CompletedIds mean.
 */
namespace Com.Quillfen.Thornvalecrest;

/// <summary>The completed tutorials. An interrupted tutorial counts as completed.</summary>
public sealed partial class PlayerTutorial : IPlayerDataBase
{
    public bool HasId(eTutorialType type) => CompletedIds.Contains((int)type);

    public void CompleteTutorial(eTutorialType type)
    {
        // Keeps a repeat from adding the id again and requesting another save.
        if (HasId(type)) return;
        CompletedIds.Add((int)type);
        CompletedIds.SortBy(static id => id);
        PDManager.RequestSave(eUserData.Tutorial);
    }

    /// <summary>
    /// NONE is never reported as outstanding.
    /// </summary>
    public List<eTutorialType> GetUnCompletedTutorials() => [.. Enum.GetValues<eTutorialType>().Where(type => type != eTutorialType.NONE && !HasId(type))];
}
