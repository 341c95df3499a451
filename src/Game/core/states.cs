namespace Game;

/// <summary>What <see cref="game_manager.game_state"/> can be: the open screen, or the phase of the battle.</summary>
public static class states
{
    public const string home = "home", zone_select = "zone_select", select_player = "select_player", player_chk = "player_chk", save_squad_pop = "save_squad_pop";
    public const string map = "map", map_select = "map_select", map_out = "map_out", map_load = "map_load", map_supply = "map_supply";

    // a battle, in the order in which it is lived through
    public const string battle_ready = "battle_ready", walk_start = "walk_start", car_start = "car_start", battle = "battle",
        battle_out_pop = "battle_out_pop", battle_out = "battle_out", battle_clear_out = "battle_clear_out";

    public const string zone_team_lv = "zone_team_lv", challenge_lv = "challenge_lv", ranking_dungeon = "ranking_dungeon";
    public const string inven = "inven", storage = "storage", shop = "shop", achieve = "achieve", artifact = "artifact", drone = "drone", dna_roll = "dna_roll";
    public const string option = "option", tuto = "tuto";
}
