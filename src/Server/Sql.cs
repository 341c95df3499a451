using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>Statements with their values as parameters $1, $2 ..., never as text.</summary>
static class Sql
{
    static SqliteCommand Command(SqliteConnection connection, string sql, object[] values)
    {
        SqliteCommand command = connection.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }

    /// <summary>Gives back how many rows were changed.</summary>
    public static int Run(this SqliteConnection connection, string sql, params object[] values)
    {
        using SqliteCommand command = Command(connection, sql, values);
        return command.ExecuteNonQuery();
    }

    public static List<T> All<T>(this SqliteConnection connection, Func<SqliteDataReader, T> row, string sql, params object[] values)
    {
        using SqliteCommand command = Command(connection, sql, values);
        using SqliteDataReader reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(row(reader));
        return rows;
    }

    /// <summary>The first value of the first row, null when there is none.</summary>
    public static string? Text(this SqliteConnection connection, string sql, params object[] values) =>
        connection.All(static row => row.GetString(0), sql, values).FirstOrDefault();

    public static long? Number(this SqliteConnection connection, string sql, params object[] values)
    {
        using SqliteCommand command = Command(connection, sql, values);
        return command.ExecuteScalar() is long number ? number : null;
    }

    /// <summary>A team name belongs to the signed-in player who took it, and to the code of the game in which it was typed.</summary>
    public static bool IsOwner(this SqliteConnection connection, string name, string user, string player) =>
        connection.Number("SELECT 1 FROM names WHERE name = $1 AND (player = $3 OR user_id = $2 AND user_id NOT IN ('', 'x'))", name, user, player) != null;
}
