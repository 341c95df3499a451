using Engine;

namespace Game;

/// <summary>Talks to the game server and keeps the server's day.</summary>
public sealed class db_script : SceneScript
{
    /// <summary>The internet counts as reachable.</summary>
    public static bool online_chk_bool;

    /// <summary>Time left to the server's midnight; "" until the next answer.</summary>
    public static string time_left_final = "";

    // set by the scene
    public SceneObject day_welcome_pop = null!, day_bonus_pop = null!, error_pop = null!;
    public Label error_pop_text = null!;

    public string daily_ymd_string_save = "";
    public int day_bonus_get_chk, day_bonus_get_number, day_bonus_sp_get_int, day_bonus_sp_number;

    public void db_first_chk() { }
    public void get_time() => StartRoutine(get_connect_time());

    public IEnumerator<Wait> get_connect_time()
    {
        yield break;
    }

    public void v_chk(int server_version) { }
    public void db_gem_use(string what) { }
    public void db_send_clear_data(string report) { }
    public void cafe_click() { }

    public void googld_id_x_chk() { }
    public void day_connent_time_click_string_restore() { }
    public void day_string_save() { }

    public void day_welcome_close() => day_welcome_pop.Active = false;
    public void day_bonus_pop_close() => day_bonus_pop.Active = false;

    public void network_connect_pop_open() => game_manager.game_manager_singleton.network_pop_open();
    public void network_connect_pop_close() => game_manager.game_manager_singleton.network_pop_close();

    public void error_pop_open(string text)
    {
        error_pop_text.Text = text;
        error_pop.Active = true;
        sound_manager.sound_singleton.warning_sound_play();
    }
}
