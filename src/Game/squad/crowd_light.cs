namespace Game;

/// <summary>In the thick of a crowd a hunter and the rim around it shine through whoever stands in front of them.</summary>
public sealed class crowd_light : SceneScript
{
    const float body_width = 64, body_height = 125;          // of a monster that hides a hunter behind it
    const float strength = 0.9f, rate = 10;
    const float hidden_enough = 0.32f, seen_enough = 0.18f;  // apart, so that nobody flickers

    // set by the scene
    public hunter_script hunter = null!;
    public SkeletonEcho echo = null!;

    bool shines;

    public override void AfterFrame()
    {
        shines = hunter.hp_now > 0 && game_state == states.battle && hidden_share() > (shines ? seen_enough : hidden_enough);
        echo.Strength = Ease.Toward(echo.Strength, shines ? strength : 0, rate * Time.Delta);
        if (!echo.IsEmpty) echo.Object.Z = -room_in_front();
    }

    float hidden_share()
    {
        Vector3 place = hunter.Object.Position;
        float hidden = 0;
        foreach (SceneObject monster in game.game_manager_monster_manager.monster_obj_list)
            if (monster.Active) hidden += cover(monster.Position - place);
        return hidden;
    }

    static float cover(Vector3 way) => way.Y is < 0 and > -body_height ? MathF.Max(0, 1 - MathF.Abs(way.X) / body_width) * (1 + way.Y / body_height) : 0;

    /// <summary>How far forward it may shine: a friend in front stays in front.</summary>
    float room_in_front()
    {
        Vector3 place = hunter.Object.Position;
        float room = body_height;
        for (int slot = 1; slot < game.man_obj.Length; slot++)
        {
            SceneObject friend = game.man_obj[slot];
            Vector3 way = friend.Position - place;
            if (friend.Active && way.Y < 0 && MathF.Abs(way.X) < body_width) room = MathF.Min(room, -way.Y - 0.5f);
        }
        return MathF.Max(0.1f, room);
    }
}
