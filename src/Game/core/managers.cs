namespace Game;

/// <summary>
/// The scripts that nearly all others talk to, by short names. They are there as soon as the scene has been built:
/// whatever builds it goes by the parameters that it gets.
/// </summary>
static class managers
{
    public static game_manager game => game_manager.game_manager_singleton;
    public static ui_script ui => game.ui_manager_ui_script;
    public static text_script texts => text_script.text_script_singlton;
    public static sprite_manager pictures => sprite_manager.sprite_manager_singlton;
    public static skin_manager skins => skin_manager.skin_manager_singlton;

    public static sound_manager sounds => sound_manager.sound_singleton;
    public static sound_bullet_manager gun_sounds => sound_bullet_manager.sound_bullet_singleton;
    public static music_manager music => music_manager.music_singleton;

    public static player_control_script control => game.player_control_obj_player_control_script;
    public static hunter_script leader => game.man_1_hunter_script;
    public static bullet_manager bullets => game.bullet_set_bullet_manager;
    public static monster_bullet_script monster_bullets => monster_bullet_script.monster_bullet_script_singlton;
    public static boss_skill_manager boss_skills => boss_skill_manager.boss_skill_manager_singlton;
    public static item_manager items => item_manager.item_manager_sington;

    public static damage_script numbers => damage_script.damage_script_singleton;
    public static effect_skill_script effects => effect_skill_script.effect_skill_script_singlton;
    public static effect_script_1 flashes => effect_script_1.effect_script_1_singlton;
}
