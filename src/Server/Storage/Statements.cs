using System.Reflection;
using System.Text.RegularExpressions;
using Dapper;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using static SQLitePCL.raw;

namespace Thornvale.Server.Storage;

/// <summary>
/// Runs SQL on one connection, with the properties of an object as parameters. PERF: each statement stays compiled, because compiling takes longer
/// than running most of them. So does a command with its reader, which is why only statements that return whole rows have one.
/// </summary>
sealed partial class Statements(SqliteConnection connection) : IDisposable
{
    /// <summary>
    /// The type is part of the key because a prepared statement holds the PropertyInfo objects of
    /// that type, which can't read another one. A text may compile to several statements, hence the
    /// array.
    /// </summary>
    readonly Dictionary<(string Sql, Type? Values), Statement[]> statements = [];
    readonly Dictionary<(string Sql, Type? Values), Query> queries = [];

    /// <returns>The number of rows changed.</returns>
    public int Run(string sql, object? values)
    {
        // SQLite counts changes over the life of the connection, so the difference covers all
        // statements in the text: an update of two rows followed by a delete of three returns 5.
        int before = sqlite3_total_changes(connection.Handle);
        foreach (var statement in Prepare(sql, values)) statement.Run(values);
        return sqlite3_total_changes(connection.Handle) - before;
    }

    /// <summary>The first row, or the default value if there is none.</summary>
    public T? Find<T>(string sql, object? values)
    {
        // A single value needs no reader. Only the first statement of the text is run here.
        if (IsColumn(typeof(T))) return Prepare(sql, values)[0].Find<T>(values);
        using var reader = PrepareQuery(sql, values).Read(values);
        return reader.Read() ? reader.GetRowParser<T>()(reader) : default;
    }

    public List<T> List<T>(string sql, object? values)
    {
        using var reader = PrepareQuery(sql, values).Read(values);
        // NULL in a single column becomes the default of T, for example 0 in a list of int.
        Func<SqliteDataReader, T> row = IsColumn(typeof(T))
            ? static reader => reader.IsDBNull(0) ? default! : reader.GetFieldValue<T>(0)
            : reader.GetRowParser<T>();
        List<T> rows = [];
        while (reader.Read()) rows.Add(row(reader));
        // The rows are collected before returning, so the reader is closed by then and the cached
        // command is free for its next use.
        return rows;
    }

    public void Dispose()
    {
        foreach (var statement in statements.Values.SelectMany(static parts => parts)) statement.Dispose();
    }

    /// <summary>Whether the type stands for a single column.</summary>
    static bool IsColumn(Type type) => type == typeof(byte[]) || Type.GetTypeCode(Nullable.GetUnderlyingType(type) ?? type) != TypeCode.Object;

    Statement[] Prepare(string sql, object? values)
    {
        var key = (sql, values?.GetType());
        // The spread compiles the whole text before any of it runs, so a statement can't use a
        // table that an earlier one in the same text creates. If compiling fails, nothing is
        // cached.
        if (!statements.TryGetValue(key, out var parts)) statements[key] = parts = [.. Statement.Compile(connection.Handle!, sql, key.Item2)];
        return parts;
    }

    Query PrepareQuery(string sql, object? values)
    {
        var key = (sql, values?.GetType());
        if (!queries.TryGetValue(key, out var query)) queries[key] = query = new Query(connection, sql, key.Item2);
        return query;
    }

    /// <param name="name">As in the SQL, with an @.</param>
    static PropertyInfo Parameter(Type? values, string name) =>
        values?.GetProperty(name[1..]) ?? throw new ArgumentException($"The statement needs a value for {name}.");

    /// <summary>Numbers of all kinds, truth values and enumerations become 64-bit integers.</summary>
    static object? ValueOf(PropertyInfo parameter, object? values) => parameter.GetValue(values) switch
    {
        null => null,
        var value and (string or byte[] or double) => value,
        var number => Convert.ToInt64(number, null),
    };

    sealed class Statement(sqlite3 database, sqlite3_stmt compiled, PropertyInfo[] parameters) : IDisposable
    {
        /// <param name="sql">May hold several statements.</param>
        public static IEnumerable<Statement> Compile(sqlite3 database, string sql, Type? values)
        {
            while (!string.IsNullOrWhiteSpace(sql))
            {
                // SQLite compiles only the first statement and hands back the rest of the text,
                // which replaces sql for the next pass. The loop ends when only white space is
                // left.
                SqliteException.ThrowExceptionForRC(sqlite3_prepare_v3(database, sql, SQLITE_PREPARE_PERSISTENT, out var compiled, out sql), database);
                // Parameter positions start at 1, and a name used twice in a statement has one
                // position. Each statement asks only for the names it contains.
                yield return new Statement(database, compiled,
                [
                    .. Enumerable.Range(1, sqlite3_bind_parameter_count(compiled))
                        .Select(index => Parameter(values, sqlite3_bind_parameter_name(compiled, index).utf8_to_string()))
                ]);
            }
        }

        public void Run(object? values)
        {
            Bind(values);
            try
            {
                // Any rows are passed over, but stepping to the end is what completes the
                // statement.
                while (Step()) { }
            }
            finally
            {
                // Needed after errors too: a statement that was stepped but not reset refuses new
                // bindings.
                sqlite3_reset(compiled);
            }
        }

        /// <summary>The first column of the first row.</summary>
        public T? Find<T>(object? values)
        {
            Bind(values);
            try
            {
                // A missing row and a NULL look the same to the caller.
                if (!Step() || Column() is not { } value) return default;
                // ChangeType can't convert to a nullable type, so the value is converted to the
                // type beneath it. The 1 of a SELECT EXISTS becomes true when T is bool.
                return (T)Convert.ChangeType(value, Nullable.GetUnderlyingType(typeof(T)) ?? typeof(T), null);
            }
            finally
            {
                sqlite3_reset(compiled);
            }
        }

        public void Dispose() => compiled.Dispose();

        void Bind(object? values)
        {
            // Bindings outlive a reset, so each one is overwritten in every run, nulls included,
            // lest a value of the previous call remain.
            for (int i = 0; i < parameters.Length; i++)
                Check(ValueOf(parameters[i], values) switch
                {
                    null => sqlite3_bind_null(compiled, i + 1),
                    string text => sqlite3_bind_text(compiled, i + 1, text),
                    byte[] bytes => sqlite3_bind_blob(compiled, i + 1, bytes),
                    double number => sqlite3_bind_double(compiled, i + 1, number),
                    var number => sqlite3_bind_int64(compiled, i + 1, (long)number),
                });
        }

        /// <summary>Whether there is another row.</summary>
        bool Step()
        {
            int result = sqlite3_step(compiled);
            // ROW and DONE pass as successes, like OK; other codes throw with the connection's
            // message.
            Check(result);
            return result == SQLITE_ROW;
        }

        /// <summary>
        /// Goes by the type of the value in this row, not the declared type of the column. Text and
        /// blobs are copied, because SQLite's memory for them is valid only until the next step or
        /// reset.
        /// </summary>
        object? Column() => sqlite3_column_type(compiled, 0) switch
        {
            SQLITE_NULL => null,
            SQLITE_TEXT => sqlite3_column_text(compiled, 0).utf8_to_string(),
            SQLITE_BLOB => sqlite3_column_blob(compiled, 0).ToArray(),
            SQLITE_FLOAT => sqlite3_column_double(compiled, 0),
            _ => sqlite3_column_int64(compiled, 0),
        };

        void Check(int result) => SqliteException.ThrowExceptionForRC(result, database);
    }

    /// <summary>Returns whole rows, which the mapper turns into objects.</summary>
    sealed partial class Query
    {
        readonly SqliteCommand command;
        readonly (SqliteParameter Target, PropertyInfo Source)[] parameters;

        public Query(SqliteConnection connection, string sql, Type? values)
        {
            command = connection.CreateCommand();
            command.CommandText = sql;
            // The names are taken from the text by pattern, and Distinct gives a name that occurs
            // twice a single parameter.
            parameters =
            [
                .. Names().Matches(sql).Select(static name => name.Value).Distinct()
                    .Select(name => (new SqliteParameter { ParameterName = name }, Parameter(values, name)))
            ];
            command.Parameters.AddRange(parameters.Select(static parameter => parameter.Target));
        }

        /// <summary>
        /// The caller must dispose the reader before the same query is read again, since a command
        /// allows one open reader at a time.
        /// </summary>
        public SqliteDataReader Read(object? values)
        {
            foreach (var (target, source) in parameters) target.Value = ValueOf(source, values) ?? DBNull.Value;
            return command.ExecuteReader();
        }

        [GeneratedRegex(@"@\w+")]
        private static partial Regex Names();
    }
}
