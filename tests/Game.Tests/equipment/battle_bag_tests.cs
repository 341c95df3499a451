/*
 * Opens the bag during a battle and checks that time stops and the controls go, that selling is
 * refused there, and that gear put on meanwhile counts once the fight goes on.
 */
using Engine;
using Game;

/// <summary>The bag in the middle of a fight.</summary>
public sealed class battle_bag_tests : battle_test
{
    [Fact]
    public void the_fight_waits_and_goes_on_in_new_gear()
    {
        enter("man_pistol", "girl_uzi");
        inven_script bag = game.inven_manager_inven_script;
        bag.item_insert("3S_pack_a_6_x_0/a9/a9");
        leader.hunter_state_set(1);
        int hp = leader.hp_max;

        game.ui_manager_ui_script.canvas_open("inven");
        Assert.Equal((0f, false), (Time.Scale, game.control_ui.Active));
        bag.inven_click(1);
        Assert.False(can_see("item_view_pop/sell") || can_see("item_view_pop/upgrade"));
        bag.item_delete_sell_click("sell");
        Assert.Equal(1, inven_script.inven_item_count);

        bag.equip_click("man_0");
        bag.item_equip();
        // Two closes are needed: the first leaves time at 0, and the second brings back the scale
        // of 1, the controls and the battle state.
        game.ui_manager_ui_script.canvas_close("inven");     // the hunter
        Assert.Equal(0, Time.Scale);
        game.ui_manager_ui_script.canvas_close("inven");
        Assert.Equal((1f, true, states.battle), (Time.Scale, game.control_ui.Active, game_manager.game_state));
        Assert.True(leader.hp_max > hp);
        Assert.Equal(2, bag.team_count);
    }
}
