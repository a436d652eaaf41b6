namespace Thornvale.Robot;

/// <summary>
/// What the screen walk and the gallery need to know about one feature. Subclasses are found by reflection, so each feature keeps its
/// own file. A feature whose popups are all reached by controls, or open without data, needs none.
/// </summary>
public abstract class FeatureScreens
{
    public static IReadOnlyList<FeatureScreens> All { get; } = [.. typeof(FeatureScreens).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(FeatureScreens)) && !type.IsAbstract).OrderBy(static type => type.Name)
        .Select(static type => (FeatureScreens)Activator.CreateInstance(type)!)];

    /// <summary>Opens a screen with sample data, by a name that is unique among all features.</summary>
    public virtual Dictionary<string, Action> Samples => [];

    /// <summary>Names of controls that the walk leaves alone, because they start a battle or end the program.</summary>
    public virtual string[] NotPressed => [];

    /// <summary>Popups that cannot be left at once, such as a cut-scene. The walk opens them last and only checks their texts.</summary>
    public virtual Dictionary<ePopupType, Action> OnlyRead => [];

    /// <summary>Popups that need a state which the common walk lacks. The feature walks them in a test of its own.</summary>
    public virtual ePopupType[] WalkedApart => [];
}
