namespace Game;

/// <summary>What kills are worth to the team, and what its next level costs.</summary>
public static class team_exp
{
    const float exp_per_stage = 0.4f, per_level_apart = 0.05f;
    const int exp_per_zone = 2, exp_per_level = 1000;

    /// <summary>Stages above the team's level bring more than their share, those below less, but never nothing.</summary>
    /// <param name="apart">How far the stage lies above the team's level; 0 in a run.</param>
    public static int of_kill(int stage, float apart) => raised((int)(stage * exp_per_stage), apart);

    public static int of_run_kill(int zone) => raised(zone * exp_per_zone, 0);

    static int raised(int exp, float apart) => Math.Max(1, exp + (int)(apart * per_level_apart * exp));

    public static long for_next(int level) => level * level * exp_per_level;
}
