namespace Showcase;

/// <summary>After a victory: everything that the stage has left is opened, bought or picked up.</summary>
public sealed partial class run_player
{
    const float at_hand = 60;                                // so near a box the leader stands on it
    const double most_seconds_a_find = 8;

    static readonly Func<bg_manager, IEnumerable<stage_box>>[] boxes_of_stages =
    [
        static stage => stage.bg_bonus_box.Skip(1), static stage => stage.bg_gold_box.Skip(1),
        static stage => [stage.bg_bonus_box_pp_ad, stage.bg_gold_pp_ad_box, stage.puzzle_item_s_obj, stage.puzzle_item_box_ad_obj],
    ];

    readonly HashSet<SceneObject> given_up = [];
    SceneObject? sought;
    double sought_since;

    /// <summary>Goes to the nearest thing that is worth it; false when there is none.</summary>
    bool gather()
    {
        SceneObject leader = game.man_1_obj;
        SceneObject? find = finds().Where(find => !given_up.Contains(find)).MinBy(find => Vector3.DistanceSquared(find.WorldPosition, leader.Position));
        if (find != sought) (sought, sought_since) = (find, now);
        if (find == null) return false;

        if (now - sought_since > most_seconds_a_find) given_up.Add(find);
        if (ui.battle_select_btn_set.Active && ui.box_open_select_obj == find)
        {
            Input.PadMove = default;
            press(Key.E);
            pass(0.5);
            return true;
        }
        Vector3 way = find.WorldPosition - leader.Position;
        Input.PadMove = MathF.Abs(way.X) > at_hand ? new(MathF.Sign(way.X), Math.Clamp(way.Y / 100, -1, 1)) : new(0, MathF.Sign(way.Y));
        pass(0.1);
        return true;
    }

    IEnumerable<SceneObject> finds()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        foreach (stage_box box in boxes_of_stages.SelectMany(boxes => boxes(stage)).Prepend(ui.box_obj))
            if (box.Object.ActiveInHierarchy && box.BoxCollider2D.Enabled) yield return box.Object;
        if (stage.search_dummy_obj.ActiveInHierarchy && stage.search_dummy_BoxCollider2D.Enabled) yield return stage.search_dummy_obj;

        box_select_manager offer = game.box_select_manager_script;
        for (int i = 1; i < offer.stands.Length; i++)
            if (offer.stands[i].Object.ActiveInHierarchy && offer.stands[i].BoxCollider2D.Enabled && (offer.boxes[i].is_free || offer.boxes[i].cost <= game.power_point_now)) yield return offer.stands[i].Object;
        foreach (item_script pickup in item_manager.item_manager_sington.item_item_script_list)
            if (pickup.Object.Active && !pickup.item_get_ani_bool && pickup.this_CircleCollider2D.Enabled) yield return pickup.Object;
    }
}
