using System.Reflection;
using System.Text.RegularExpressions;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Thornvale.Server.Storage;

/// <summary>
/// Runs SQL on one connection, with the properties of an object as parameters. PERF: each statement stays compiled, because compiling takes longer
/// than running most of them.
/// </summary>
sealed partial class Statements(SqliteConnection connection)
{
    readonly Dictionary<(string Sql, Type? Values), Statement> known = [];

    public int Run(string sql, object? values) => Prepare(sql, values).ExecuteNonQuery();

    /// <summary>The first row, or the default value if there is none.</summary>
    public T? Find<T>(string sql, object? values)
    {
        using var reader = Prepare(sql, values).ExecuteReader();
        return reader.Read() ? RowOf<T>(reader)(reader) : default;
    }

    public List<T> List<T>(string sql, object? values)
    {
        using var reader = Prepare(sql, values).ExecuteReader();
        var row = RowOf<T>(reader);
        List<T> rows = [];
        while (reader.Read()) rows.Add(row(reader));
        return rows;
    }

    SqliteCommand Prepare(string sql, object? values)
    {
        var type = values?.GetType();
        if (!known.TryGetValue((sql, type), out var statement)) known[(sql, type)] = statement = new Statement(connection, sql, type);
        return statement.With(values);
    }

    /// <summary>A column of a simple type is read as it is; the mapper reads whole rows, from a cache of its own.</summary>
    static Func<SqliteDataReader, T> RowOf<T>(SqliteDataReader reader) =>
        Type.GetTypeCode(Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T)) == TypeCode.Object
            ? reader.GetRowParser<T>()
            : static reader => reader.IsDBNull(0) ? default! : reader.GetFieldValue<T>(0);

    sealed partial class Statement
    {
        readonly SqliteCommand command;
        readonly (SqliteParameter Parameter, Func<object, object?> Value)[] parameters;

        public Statement(SqliteConnection connection, string sql, Type? values)
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            var names = Names().Matches(sql).Select(static name => name.Value).ToHashSet();
            parameters =
            [
                .. from value in values?.GetProperties() ?? []
                   where names.Contains(value.Name)
                   select (new SqliteParameter { ParameterName = "@" + value.Name }, GetterOf(value))
            ];
            command.Parameters.AddRange(parameters.Select(static parameter => parameter.Parameter));
        }

        public SqliteCommand With(object? values)
        {
            foreach (var (parameter, value) in parameters)
                parameter.Value = value(values!) switch { null => DBNull.Value, Enum number => Convert.ToInt64(number), var other => other };
            return command;
        }

        /// <summary>PERF: a delegate takes a tenth of the time of <see cref="PropertyInfo.GetValue(object?)"/>.</summary>
        static Func<object, object?> GetterOf(PropertyInfo property) =>
            (Func<object, object?>)typeof(Statement).GetMethod(nameof(Getter), BindingFlags.Static | BindingFlags.NonPublic)!
                .MakeGenericMethod(property.DeclaringType!, property.PropertyType).Invoke(null, [property.GetMethod])!;

        static Func<object, object?> Getter<TOwner, TValue>(MethodInfo method) where TOwner : class
        {
            var get = method.CreateDelegate<Func<TOwner, TValue>>();
            return values => get((TOwner)values);
        }

        [GeneratedRegex(@"(?<=@)\w+")]
        private static partial Regex Names();
    }
}
