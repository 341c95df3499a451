/*
 * Keeps one score row for each day and player, and builds the replies that the game's ranking
 * reads. Send writes today's row, Board shows today and yesterday, and Award marks yesterday's row
 * so that Board no longer offers its award. Days are text keys made from the clock's local time,
 * so at midnight today's rows become yesterday's without being touched.
 */
using System.Globalization;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>The best scores of each day, and the awards for those of the day before.</summary>
sealed class Ranking(Database database, TimeProvider clock)
{
    /// <summary>
    /// The first 20 places are listed and awarded; a player's own place is told down to 100.
    /// </summary>
    const int rows = 20, lastPlace = 100;

    string Day(int ago) => clock.GetLocalNow().AddDays(-ago).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public string Board(Post post)
    {
        // Yesterday is worked out once, so that place, score and award speak of the same day even
        // when midnight passes.
        string player = post.PlayerCode(), yesterday = Day(1);
        return database.Read(connection =>
        {
            var reply = new StringBuilder("score_today=");
            Part(connection, reply, Day(0), player);
            reply.Append("score_yesterday=");
            // Without a score yesterday, or beyond place 100, the reply ends after the list.
            if (Part(connection, reply, yesterday, player) is not { } place) return reply.ToString();

            reply.Append(Reply.Section("my_yesterday_score", connection.Number("SELECT score FROM scores WHERE day = $1 AND player = $2", yesterday, player)!));
            if (place <= rows)
            {
                // Place 7 is sent as 7 until Award has marked the row, then as "already_gift";
                // places 21 to 100 get no award section.
                bool taken = connection.Number("SELECT awarded FROM scores WHERE day = $1 AND player = $2", yesterday, player) == 1;
                reply.Append($"award_score={(taken ? "already_gift" : place)}award_end");
            }
            return reply.ToString();
        });
    }

    /// <summary>Writes the places of a day; gives back the player's own, null when it is not among the first hundred.</summary>
    static long? Part(SqliteConnection connection, StringBuilder reply, string day, string player)
    {
        // One more than the number of better scores, so equal ones share a place: 50, 40, 40, 30
        // give 1, 2, 2, 4. No row gives null, which also passes the next comparison unchanged.
        long? place = connection.Number("""
            SELECT 1 + (SELECT count(*) FROM scores better WHERE better.day = $1 AND better.score > mine.score)
            FROM scores mine WHERE day = $1 AND player = $2
            """, day, player);
        if (place > lastPlace) place = null;
        if (place != null) reply.Append(Reply.Section("my_rank", place));

        // Equal scores are put in order by player code, so someone whose own place is 2 may stand
        // in rank_3.
        List<string> best = connection.All(static row => $"{row.GetString(0)},{row.GetInt64(1)},{row.GetString(2)}",
            "SELECT name, score, details FROM scores WHERE day = $1 ORDER BY score DESC, player LIMIT $2", day, rows);
        // Twenty sections go out even on an empty day. The filler has six commas like a full row:
        // name, score and the five details.
        for (int row = 0; row < rows; row++) reply.Append(Reply.Section($"rank_{row + 1}", row < best.Count ? best[row] : ",,,,,,"));
        return place;
    }

    public async Task<string> Send(Post post)
    {
        string player = post.PlayerCode(), name = post.Word("unity_player_name"), day = Day(0);
        int score = post.Number("unity_score");
        if (score < 0) throw new BadPostException("error_number unity_score");
        bool forced = post.Word("unity_force_update") == "1";

        // A forced score comes without the squad, and without the sign-in.
        string user = forced ? "" : post.Word("unity_google_code");
        // Five fields with four commas between them; the checks on each keep further commas out,
        // and a forced score leaves all five empty.
        string details = forced ? ",,,," : $"{post.Cleaned("unity_try")},{post.Shown("unity_man_string")},{post.Cleaned("unity_man_state")},{post.Cleaned("unity_drone")},{Supplies(post)}";
        // With 500 stored, a report of 400 changes nothing, but a forced one makes it 400 and
        // keeps the name and details.
        string onConflict = forced ? "SET score = excluded.score" : "SET name = excluded.name, score = excluded.score, details = excluded.details WHERE excluded.score > score";
        bool stored = await database.Write(connection =>
        {
            // The name is shown to everybody: it has to be the sender's own.
            if (forced ? !connection.IsOwner(name, user, player) : !Names.Claim(connection, name, user, player)) return false;

            // The last value is the awarded mark, which starts at 0 and which neither update
            // touches.
            connection.Run($"INSERT INTO scores VALUES ($1, $2, $3, $4, $5, 0) ON CONFLICT DO UPDATE {onConflict}", day, player, name, score, details);
            return true;
        });
        // Also ok when a lower score was left out; only a name that is not the sender's gives the
        // error.
        return stored ? Reply.Ok : "error_name";
    }

    /// <summary>Its signs of equality are part of the text: "supply_1_atk=2*supply_4_hp=1".</summary>
    static string Supplies(Post post)
    {
        // Post.Shown would refuse the "=", so the form is checked here: each part needs exactly
        // one, and a "*" at the end fails because it leaves an empty part.
        string supplies = post.Text("unity_supply_string", 4000);
        bool known = supplies == "" || supplies.Split('*').All(static part =>
            part.Split('=') is [var name, var count] && name.StartsWith("supply_", StringComparison.Ordinal) && name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_')
            && !name.Contains("_end") && int.TryParse(count, out _));
        return known ? supplies : throw new BadPostException("error_form unity_supply_string");
    }

    /// <summary>
    /// Marking twice, or without a row for yesterday, does no harm and is answered with ok too.
    /// </summary>
    public async Task<string> Award(Post post)
    {
        string player = post.PlayerCode(), yesterday = Day(1);
        await database.Write(connection => connection.Run("UPDATE scores SET awarded = 1 WHERE day = $1 AND player = $2", yesterday, player));
        return Reply.Ok;
    }
}
