namespace Thornvale.Game.Battle.Skills;

/// <summary>Registers a skill class for <c>prefab_key</c>s other than its own name, see <see cref="SkillTemplates"/>.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SkillTemplateAttribute(params string[] keys) : Attribute
{
    public IReadOnlyList<string> Keys { get; } = keys;
}
