using Engine;

namespace Game;

public sealed partial class game_manager
{
    public void google_no_pop_open() { }
    public void network_pop_open() { }
    public void network_pop_close() { }
    public void game_v_pop_open() { }
    public void game_quit_pop_open() { }
}
