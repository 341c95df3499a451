using static Game.monster_manager;

namespace Game;

/// <summary>
/// What a kind of battle does in its own way. Every kind decides for itself what is abstract here; the rest says what a
/// battle is like unless its kind knows better.
/// </summary>
public abstract class battle_mode
{
    /// <summary>The battle that goes on; between battles that of the run.</summary>
    public static battle_mode now { get; set; } = new run_battle();

    /// <summary>Nothing of a squad mode lasts beyond its battle.</summary>
    public static void over() => now = new run_battle();

    // ---- the monsters

    /// <summary>How many come at once, up to what the field holds.</summary>
    public abstract int first_wave { get; }

    /// <summary>So many must fall.</summary>
    public abstract int kill_target { get; }

    /// <summary>How far the player has come, for the hit points of the next monster. Some also set anew how hard it hits.</summary>
    public abstract int growth_set();

    /// <summary>What a monster lives on.</summary>
    /// <param name="hp">By its kind and the growth.</param>
    public virtual long hp(monster_script monster, long hp) => Math.Max(hp, 10);

    /// <summary>How often the hit points of a kind are counted.</summary>
    public virtual int hp_times => 2;
    public virtual int elite_hp_times => share(clear_map_int, 1.5f) + 20;
    public virtual long boss_hp(long hp) => 700 * hp;

    /// <summary>Monsters get faster from minute to minute.</summary>
    public virtual float speed_grown(float speed) => speed + speed * (ui_script.battle_time_int / 60) * 0.005f;

    /// <summary>One of the five bosses; any other number keeps the last one.</summary>
    public virtual int boss_draw() => zone_now_int;

    /// <summary>Added to a monster's number in its wave: the higher, the farther off it appears.</summary>
    public virtual int wave_distance => 0;

    /// <summary>Keeps new monsters away from the squad.</summary>
    public virtual int squad_distance => 0;

    /// <summary>Comes before the first wave.</summary>
    public virtual void vanguard_start(monster_manager monsters) { }

    /// <summary>Comes when the first wave stands.</summary>
    public virtual void great_ones_start(monster_manager monsters) { }

    /// <summary>Whoever falls is followed by another.</summary>
    public virtual bool has_successors => true;

    /// <summary>What an elite counts.</summary>
    public virtual int elite_kills => 1;

    // ---- what it brings

    /// <summary>What a monster leaves as it falls.</summary>
    public virtual void drop(monster_script monster) { }

    /// <summary>What a kill brings the team; 0 where its level does not grow.</summary>
    public virtual int exp_for_team => 0;

    /// <summary>Every kill counts for a score, and brings no exp. Nobody talks.</summary>
    public virtual bool is_scored => false;

    /// <summary>Worst and best make of gear, where the zone does not decide.</summary>
    public virtual (int least, int most)? gear_tiers(bool weapon) => null;

    /// <summary>Artifacts in its reward boxes, where the zone does not decide.</summary>
    public virtual int[] artifacts => [];

    /// <summary>One in so many reward boxes holds an artifact; 0 for none.</summary>
    public virtual int artifact_one_in => 0;

    /// <summary>How much money falls out of a reward box.</summary>
    /// <param name="by_zone">What the zone would give.</param>
    public virtual int box_pickups(int by_zone) => by_zone;

    // ---- the street

    /// <summary>Narrows the street that has just been laid out.</summary>
    public virtual void limits_set() { }

    /// <summary>The street is cut into arenas: at its end the squad presses on.</summary>
    public virtual bool has_arenas => false;
    public virtual bool is_between_arenas => false;

    /// <summary>An open field without kerbs, houses and obstacles.</summary>
    public virtual bool is_arena => false;

    // ---- time

    public virtual bool has_clock => true;

    /// <summary>Seconds until <see cref="time_over"/>.</summary>
    public virtual int time_limit => int.MaxValue;

    /// <summary>Ends the battle, unless it has ended just now.</summary>
    public virtual bool time_over() => false;

    /// <summary>Leaving the game for a moment pauses the battle; otherwise it is given up.</summary>
    public virtual bool can_wait => true;

    // ---- its end

    /// <summary>Nobody needs to close what pops up.</summary>
    public virtual bool plays_itself => false;

    /// <summary>The banner of the victory leads back by itself.</summary>
    public virtual bool ends_with_banner => false;

    /// <summary>As many have fallen as must.</summary>
    public virtual void all_fallen() => ui.battle_clear();

    /// <summary>The battle is won, which happens once.</summary>
    public virtual void won() { }

    /// <summary>It has brought all that it can, and waits for the squad to walk out.</summary>
    public virtual bool is_won => false;

    /// <summary>The popup of its end stands on the screen.</summary>
    public virtual bool is_over => false;

    /// <summary>The leader has fallen.</summary>
    public virtual void lost() => ui.canvas_battle_die_open();

    /// <summary>Asks the player what to do about it.</summary>
    public virtual void die_pop_open() => fallen_show.fallen_show_singleton.open();

    /// <summary>Back to where the battle was chosen, under the black cover.</summary>
    public abstract IEnumerator<Wait> way_back();
}
