/*
 * Draws a row of alternating link pictures from the bomb to each active, bound monster. Everything
 * is worked out anew from the current positions on each Draw, so the chains follow a pulled
 * monster and vanish once bind_bool is off.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Chains from the binding bomb to everybody whom it pulls.</summary>
public sealed class bind_chains : Visual
{
    const float link = 17, bomb_height = 25;

    static readonly Picture[] links = [Pictures.Find("effects/bits/link"), Pictures.Find("effects/bits/link_side")];

    public override void Draw(DrawList list)
    {
        foreach (monster_script monster in game.game_manager_monster_manager.monster_script_list)
            if (monster is { bind_bool: true, Object.Active: true }) draw(list, monster);
    }

    void draw(DrawList list, monster_script monster)
    {
        Vector2 bomb = new(monster.bind_target_pos.X, monster.bind_target_pos.Y + bomb_height);
        Vector2 way = new Vector2(monster.Object.X, monster.Object.Y + monster.height * 0.4f) - bomb;
        // Rounded down, then stretched to fit: 100 units give 5 steps of 20, hence 6 links with
        // both ends covered.
        int count = (int)(way.Length() / link);
        // Closer than one link there would be a division by zero below.
        if (count == 0) return;

        Vector2 step = way / count, along = Vector2.Normalize(way);
        for (int i = 0; i <= count; i++)
        {
            Vector2 place = bomb + step * i;
            list.Add(links[i % 2], new(along.X, along.Y, -along.Y, along.X, place.X, place.Y), Color);
        }
    }
}
