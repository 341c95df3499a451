/*
 * Lets a figure in need cross the field from right to left and rewards the leader for reaching it.
 * npc_run_corou moves it frame by frame and takes the pace from the animation that plays, so
 * good_start and npc_out_corou steer it just by changing the animation. Contacts with the left
 * limit turn the walk up or down until the figure is clear of it.
 */
namespace Game;

/// <summary>Somebody who needs help and crosses the field. When the leader comes, they cheer, leave a present and run off.</summary>
public sealed class npc_script : SceneScript
{
    const float walk = 200, run = 600;
    const float stage_begin = 2000, gone = 1000;

    public Collider my_BoxCollider2D = null!;                // set by the scene
    public Skeleton my_skeletonAnimation = null!;
    public SceneObject mark = null!;                         // until the leader has come

    float move_speed, y_move_dir;
    bool y_move_bool, get_bool;

    public void npc_help_start(string skin_name)
    {
        // Routines of an earlier appearance would otherwise go on and move the figure a second
        // time or change its animation.
        StopRoutines();
        get_bool = y_move_bool = false;
        my_skeletonAnimation.SkinName = skin_name;
        my_skeletonAnimation.Rebuild();
        my_skeletonAnimation.Set(0, "help", loop: true);
        my_BoxCollider2D.Enabled = mark.Active = true;

        int ran_pos_y = Rng.Range(-300, 300);
        Object.Position = new(game.camera_obj.X + 2000, ran_pos_y, ran_pos_y);
        Object.Scale = new(-300, 300, 300);
        Object.Active = true;
        StartRoutine(npc_run_corou());
    }

    IEnumerator<Wait> npc_run_corou()
    {
        // It starts out of sight, so being unseen ends the walk only once X is below 1000.
        while (Object.X >= gone || sight.holds(Object.X))
        {
            move_speed = my_skeletonAnimation.Current() switch { "help" => walk, "good" => 0, "run" => run, _ => move_speed };
            // The later rule wins: from 2000 on it runs whatever it plays, even "good", but the
            // clear text still halts it.
            if (Object.X <= stage_begin) move_speed = run;
            if (game.map_manager_map_script.clear_text_obj.Active) move_speed = 0;

            float way = move_speed * Time.Delta;
            Object.Position = y_move_bool ? new(Object.X, Object.Y + way * y_move_dir, Object.Y) : new(Object.X - way, Object.Y, Object.Y);
            yield return Wait.NextFrame;
        }
        Object.Active = false;
    }

    public override void ContactEnter(Collider other)
    {
        if (other.Object.Name == attack_names.limit_left)
        {
            // Slides along the wall toward the middle of the street.
            y_move_bool = true;
            // Below the middle it goes up, otherwise down: Y -120 gives 1, Y 80 gives -1.
            y_move_dir = Object.Y < 0 ? 1 : -1;
        }
        else if (other.Object.Name == attack_names.player_col && other.Object.Parent!.Name == "man_1" && !get_bool) good_start();
    }

    public override void ContactExit(Collider other)
    {
        if (other.Object.Name == attack_names.limit_left) y_move_bool = false;
    }

    void good_start()
    {
        // Raised first, so that another touch of the leader brings no second present.
        get_bool = true;
        mark.Active = false;
        sounds.gem_play();
        my_skeletonAnimation.Set(0, "good", loop: false);
        items.item_drop("power_up", Object.X, Object.Y, Object.Z);
        StartRoutine(npc_out_corou());
    }

    IEnumerator<Wait> npc_out_corou()
    {
        yield return Wait.Seconds(1.4);
        my_skeletonAnimation.Set(0, "run", loop: true);
    }
}
