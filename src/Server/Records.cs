namespace Server;

/// <summary>What players report of clears, spendings and gifts. The game reads nothing of it; it is kept for some weeks.</summary>
sealed class Records(Database database, TimeProvider clock)
{
    const int daysKept = 60;

    string Now(int daysAgo = 0) => clock.GetLocalNow().AddDays(-daysAgo).ToString("yyyy-MM-dd HH:mm:ss");

    public async Task<string> Keep(string kind, Post post)
    {
        string player = post.PlayerCode(), form = post.Everything();
        await database.Write(connection => connection.Run("INSERT INTO records VALUES ($1, $2, $3, $4)", Now(), kind, player, form));
        return Reply.Ok;
    }

    public Task ForgetOld() => database.Write(connection => connection.Run("DELETE FROM records WHERE at < $1", Now(daysKept)));
}
