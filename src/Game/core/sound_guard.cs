namespace Game;

/// <summary>Keeps sounds that many things ask for at once from piling up: a sound that began a moment ago is not begun again.</summary>
sealed class sound_guard(SceneScript owner)
{
    readonly HashSet<string> busy = [];

    /// <summary>True when the sound may begin; it then stays closed for the given game time.</summary>
    public bool start(string sound, Wait closed, int times = 1)
    {
        if (!busy.Add(sound)) return false;

        owner.StartRoutine(open_corou(sound, closed, times));
        return true;
    }

    IEnumerator<Wait> open_corou(string sound, Wait closed, int times)
    {
        for (; times > 0; times--) yield return closed;
        busy.Remove(sound);
    }
}
