namespace Thornvale.Engine.Storage;

public static class ClassFinder
{
    /// <summary>The types that derive from a class, or implement an interface, of the same assembly.</summary>
    public static IEnumerable<Type> DerivedFrom(Type kind) => kind.Assembly.GetTypes().Where(type => type != kind && type.IsAssignableTo(kind));
}
