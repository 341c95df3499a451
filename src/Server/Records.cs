namespace Server;

/// <summary>What players report of clears, spendings and gifts. The game reads nothing of it; it is kept for some weeks.</summary>
sealed class Records(Database database, TimeProvider clock)
{
    const int daysKept = 60;

    string cleaned = "";

    public async Task<string> Keep(string kind, Post post)
    {
        string player = post.PlayerCode(), form = post.Everything(), now = Time(0), oldest = Time(daysKept);
        await database.Write(connection =>
        {
            connection.Run("INSERT INTO records VALUES ($1, $2, $3, $4)", now, kind, player, form);
            if (cleaned != now[..10]) connection.Run("DELETE FROM records WHERE at < $1", oldest);
            return cleaned = now[..10];
        });
        return Reply.Ok;
    }

    string Time(int daysAgo) => clock.GetLocalNow().AddDays(-daysAgo).ToString("yyyy-MM-dd HH:mm:ss");
}
