namespace Thornvale.Game.Services;

/// <content>The figures of the story actors.</content>
public static partial class ResourceManager
{
    const string CastFile = "figures/actors/cast.txt";

    static List<ActorTemplate>? listActorTemplate;

    /// <returns>Null for a role that has no figure.</returns>
    public static ActorTemplate? GetActorTemplate(eScenarioActor actorType)
    {
        listActorTemplate ??= [.. ContentRows.Read(CastFile, Loop.Current.Content.ReadText(CastFile)).Select(static row =>
            new ActorTemplate(Enum.Parse<eScenarioActor>(row.Words[0]), row.Word(1, "a figure"), row.Number(2, "a size")))];
        return listActorTemplate.Find(template => template.actorType == actorType);
    }

    /// <param name="Size">A factor on the figure's own size.</param>
    public sealed record ActorTemplate(eScenarioActor actorType, string Figure, float Size);
}
