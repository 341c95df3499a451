namespace Game;

/// <summary>How the cells look: houses or woods where there is no way, roads between the others, signs, and the fog over all that is unknown.</summary>
public sealed partial class map_script
{
    int scenery;                                             // tells the plans of walls apart

    /// <summary>By cell index. Made with the scene and kept.</summary>
    public readonly List<map_car_move_clear> map_icon_list = new(map_cell.count);

    map_car_move_clear icon_at(map_cell cell) => map_icon_list[cell.index];

    /// <summary>Gives an image the sign of a cell, as the panel of a won battle shows it too.</summary>
    public void map_location_sprite_set(Image image, map_cell cell) => image.Picture = icon_of(cell);

    void cell_show(map_cell cell) => icon_at(cell).show(board![cell], icon_of(cell));

    // ---- signs

    Picture icon_of(map_cell cell)
    {
        string token = board?[cell] ?? "";
        cell_kind kind = cell_kind.of(token);
        return kind.use == cell_use.wall ? wall_look(cell) : kind.sign?.Invoke(pictures) ?? face_of(map_token.kind(token));
    }

    Picture face_of(string token)
    {
        hunter_icon_set(token);
        return pictures.map_friend_sprite_script.sprite_img[skins.select_face_num];
    }

    /// <summary>Looks up the face of a hunter cell or a gift cell.</summary>
    public void hunter_icon_set(string token) => skins.small_face_set(token.Replace("hunter_", "").Replace("friend_", ""));

    /// <summary>The same houses on every visit: players find their way by them. Each plan of walls has its own.</summary>
    Picture wall_look(map_cell cell)
    {
        sprite_script[] walls = [pictures.map_no_way_1_sprite_script, pictures.map_no_way_2_sprite_script, pictures.map_no_way_3_sprite_script,
            pictures.map_no_way_4_sprite_script, pictures.map_no_way_5_sprite_script];
        Picture[] looks = walls[Math.Clamp(zone_now_int, 1, walls.Length) - 1].sprite_img;
        return looks[(3 * cell.x + 2 * cell.y + map_cell.mix(cell, scenery) % 2 + scenery) % looks.Length];      // never two alike side by side
    }

    // ---- roads

    /// <summary>They join whatever has been seen: nothing tells what the fog hides.</summary>
    void roads_set()
    {
        sprite_script roads = pictures.map_road_sprite_script[Math.Clamp(zone_now_int, 1, 5)];
        foreach (map_cell cell in map_cell.all)
        {
            if (!is_road(cell))
            {
                icon_at(cell).road.Picture = null;
                continue;
            }
            int up = is_road(cell + new map_cell(0, -1)) ? 1 : 0, right = is_road(cell + new map_cell(1, 0)) ? 2 : 0;
            int down = is_road(cell + new map_cell(0, 1)) ? 4 : 0, left = is_road(cell + new map_cell(-1, 0)) ? 8 : 0;
            icon_at(cell).road.Picture = roads.sprite_img[up + right + down + left];
        }
    }

    bool is_road(map_cell cell) => board![cell] is var token && map_token.is_seen(token) && !map_token.is_wall(token);

    // ---- fog

    static readonly map_cell[] beside = [new(1, 0), new(-1, 0), new(0, 1), new(0, -1), new(1, 1), new(1, -1), new(-1, 1), new(-1, -1)];

    /// <summary>Takes the fog from what has been seen and puts it back over everything else; the radar's finds go under again.</summary>
    /// <param name="at_once">Not before the player's eyes.</param>
    void fog_set(bool at_once)
    {
        foreach (map_car_move_clear icon in map_icon_list)
        {
            bool is_hidden = !map_token.is_seen(board!.cells[icon.map_number]);
            if (is_hidden) icon.fog_look(is_deep: !beside.Any(way => map_token.is_seen(board[icon.cell + way])));
            if (is_hidden || at_once) icon.fog_set(is_hidden);
            else if (canvas_map.Active) icon.fog_open(car);
        }
        clouds.make_room(map_cell.all.Where(cell => map_token.is_seen(board![cell]) || cell_kind.of(board[cell]).has(cell_trait.marked)), at_once);
        aim_set();
    }
}
