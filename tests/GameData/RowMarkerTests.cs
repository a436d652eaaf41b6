/*
 * Checks by reflection that the attributes on the columns of each table row agree with the members
 * the row really has: its key interface, its links to other tables and its dates. A marker without
 * its member, or the reverse, fails here.
 */
using System.Reflection;
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests;

public sealed class RowMarkerTests
{
    [Fact]
    public void The_markers_of_every_table_match_its_key_links_and_dates()
    {
        // Each public field of InnerDatas is a list, and its type argument is the row type to
        // examine.
        foreach (var row in typeof(InnerDatas).GetFields().Select(static table => table.FieldType.GenericTypeArguments[0]))
        {
            var columns = SpecColumns.Of(row);
            Assert.True(row.IsDefined(typeof(GeneratorSpecDataAttribute)), row.Name);

            // Exactly one column may be marked as the key, and the type it names must be the one
            // in the row's ISpecRow interface.
            var key = Assert.Single(columns.SelectMany(static column => column.GetCustomAttributes<GeneratorIdAttribute>()));
            Assert.True(typeof(ISpecRow<>).MakeGenericType(key.IDType).IsAssignableFrom(row), row.Name);

            // Compares names, types and order, so links must be declared in the same order as
            // their columns.
            Assert.Equal(
                row.GetProperties().Where(static member => member.Name.EndsWith("ToData")).Select(static member => (member.Name, member.PropertyType)),
                columns.SelectMany(static column => column.GetCustomAttributes<GeneratorIdToDataAttribute>())
                    .Select(static link => (link.IDName + "ToData", link.TargetType)));
            // For dates only the number is compared, not which column belongs to which property.
            Assert.Equal(
                row.GetProperties().Count(static member => member.Name.EndsWith("ToUTCDateTime")),
                columns.Count(static column => column.IsDefined(typeof(GeneratorDateTimeAttribute))));
        }
    }
}
