/*
 * Carries one revival from the question to the saved result. revive_btn_click remembers the slot,
 * revive_start asks for an ad with the purpose "revive", and revive_ok then raises the hunter of
 * the remembered slot.
 */
namespace Game;

/// <summary>Whoever has fallen in a run can get up again once, between two battles.</summary>
public sealed partial class player_chk_script
{
    public SceneObject revive_pop_obj = null!;               // set by the layout
    int revive_select_man_num;

    public void revive_btn_click(int num)
    {
        sounds.score_up_play();
        revive_pop_obj.Active = true;
        revive_select_man_num = num;
    }

    public void revive_pop_close()
    {
        sounds.score_up_play();
        revive_pop_obj.Active = false;
    }

    public void revive_start()
    {
        // The purpose is set before ad_show, so that it is in place when the ad begins.
        ad_script.ad_what_string = "revive";
        game.ad_manager_ad_script.ad_show();
    }

    public void revive_ok()
    {
        int slot = revive_select_man_num;
        revive_pop_obj.Active = false;
        sounds.skill_act_play();
        // player_state_set leaves its result in select_state_hp, which must be read before another
        // hunter is looked up.
        game.inven_manager_inven_script.player_state_set(game.man_string[slot]);
        game.man_hunter_script[slot].hp_now = game.inven_manager_inven_script.select_state_hp;
        game.man_revive_chk_int[slot]--;
        man_slot[slot].man_revive_ParticleSystem.Play();
        man_slot_set(slot);
        game.save_together(() =>
        {
            game.save_revive_int();
            game.save_supply();
            game.save_player();
        });
    }
}
