/*
 * Checks that ClassFinder.DerivedFrom finds direct and indirect subclasses, also through an open
 * generic class in between, for a class as well as an interface.
 */
namespace Thornvale.Engine.Tests.Storage;

public sealed class ClassFinderTests
{
    [Fact]
    public void Finds_all_classes_below_another_also_across_generic_ones()
    {
        // The result leaves out the base itself, so Prepend adds it before sorting.
        Assert.Equal([typeof(Bird), typeof(Flock<>), typeof(Geese), typeof(Wren)], ClassFinder.DerivedFrom(typeof(Bird)).Prepend(typeof(Bird)).OrderBy(static type => type.Name));
        Assert.Equal([typeof(Bird), typeof(Flock<>), typeof(Geese), typeof(Wren)], ClassFinder.DerivedFrom(typeof(ISings)).OrderBy(static type => type.Name));
    }

    interface ISings;

    class Bird : ISings;

    class Flock<T> : Bird;

    class Geese : Flock<int>;

    class Wren : Bird;
}
