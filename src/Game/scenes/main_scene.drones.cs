/*
 * Builds the three battle drones and stores them in the script's fields. The local function drone
 * makes one tree: the place holds the shadow and the hull, the hull carries the shell with its
 * pictures, and beside the shell sit the barrel and the gun's pivot. The helper part places a
 * sprite and sets its draw order, from -1 for the halo to 5 for the glint.
 */
namespace Game;

public static partial class main_scene
{
    static void drones_layout(drone_active_script drones)
    {
        drones.drone_1 = drone(1);
        drones.drone_2 = drone(2);
        drones.drone_3 = drone(3);

        battle_drone drone(int number)
        {
            const float size = 0.88f;                        // of the pictures in the lists
            const float barrel = 34;
            SceneObject place = hidden(new SceneObject($"drone_{number}", drones.Object));
            battle_drone drone = place.Add<battle_drone>();
            drone.shadow = shadow(place, 64, 18, 0.6f);

            // Two drones side by side must not mix their parts.
            drone.hull = new("hull", place) { Scale = new(size), Position = new(0, 0, -number) };
            drone.shell = new("shell", drone.hull);
            drone.halo = part(drone.hull, "halo", "effects/drones/halo", 0, 0, -1);
            drone.jet = part(drone.shell, "jet", "effects/drones/jet", 0, -20, 0);
            drone.drone_body_SpriteRenderer = part(drone.shell, "body", "empty", 0, 0, 1);
            // Select is lazy, so ToArray is what makes the two objects, once. Index 0 is the left
            // rotor and index 1 the right.
            drone.rotors = new[] { "left", "right" }.Select(side => part(drone.shell, $"rotor_{side}", "effects/drones/rotor", 0, 0, 2).Object).ToArray();
            drone.drone_center_SpriteRenderer = part(drone.shell, "center", "empty", 0, 0, 4);
            drone.glint = part(drone.shell, "glint", "effects/drones/glint", 0, 0, 5);

            drone.barrel = new("barrel", drone.hull) { Position = new(0, -16, 0) };
            drone.drone_gun_SpriteRenderer = part(drone.barrel, "gun", "empty", 0, 0, 3);
            // A second pivot on the barrel's spot: the muzzle effect sits 34 units out on it, so
            // turning the pivot swings the flash. The gun picture hangs on the barrel, which has
            // to be turned as well.
            drone.drone_gun_obj = new("gun_angle", drone.hull) { Position = drone.barrel.Position };
            drone.drone_shot_ParticleSystem = particles(drone.drone_gun_obj, "muzzle_orange", barrel, 0);
            drone.drone_shot_ParticleSystem.Object.Order = 6;
            return drone;
        }

        static Sprite part(SceneObject parent, string name, string picture, float x, float y, int order)
        {
            Sprite part = sprite(parent, name, picture, x, y);
            part.Object.Order = order;
            return part;
        }
    }
}
