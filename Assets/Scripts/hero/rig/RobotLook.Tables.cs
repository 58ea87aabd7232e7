namespace Tarnwel;

// Measures of the robots' new drawings, all in pixels, by the names of the sheets. Where a sheet isn't painted yet, the measures
// in RobotParts.Catalog hold.
public static partial class RobotLook
{
    /// <summary>
    /// Places of things on a head, from the head's joint. Visor: where the beam of a builder or a repairman begins. Salvo: where a
    /// miner's rockets do. Fear: the left end of the stripe that glows with fear. Lamp: the headlamp, on heads that have one.
    /// </summary>
    public struct Face
    {
        public Vector2 Visor, Salvo, Fear, Lamp;

        /// <summary>Width of that stripe.</summary>
        public int FearW;

        /// <summary>The stripe's pixels, when it isn't straight.</summary>
        public Vector2[] FearPix;
    }

    /// <summary>Sway and bob of a gardener's hips in each frame of the walk on legs.</summary>
    static readonly Vector2[] GARDEN_HIPS =
        [new(0, 0), new(0, 0), new(1, 0), new(1, 1), new(1, 0), new(1, 0), new(1, 0), new(1, 1), new(0, 0)];

    /// <summary>Pixels of walking between two bobs.</summary>
    static readonly Dictionary<string, float> BOBS = new() { ["chassis_worker_tracks_new"] = 8 };

    /// <summary>Pixels of ground that a walk cycle covers; 0 if the cycle runs at a fixed speed.</summary>
    static readonly Dictionary<string, float> STRIDES = new()
    {
        ["chassis_biped_new"]          = 20,
        ["chassis_hexapod_new"]        = 12,
        ["chassis_garden_tracks_new"]  = 16,
        ["chassis_garden_legs_new"]    = 19,
        ["chassis_garden_spider_new"]  = 16,
        ["chassis_garden_wheels_new"]  = 60,
        ["chassis_garden_hover_new"]   = 0,
        ["chassis_soldier_spider_new"] = 0,
        ["chassis_worker_tracks_new"]  = 3,
        ["chassis_worker_hover_new"]   = 0,
        ["chassis_worker_wheels_new"]  = 60,
    };

    /// <summary>Heights at which a chassis carries a body, or a body its head.</summary>
    static readonly Dictionary<string, int> MOUNTS = new()
    {
        ["chassis_biped_new"]          = 13,
        ["chassis_hexapod_new"]        = 15,
        ["chassis_garden_tracks_new"]  = 16,
        ["chassis_garden_legs_new"]    = 15,
        ["chassis_garden_spider_new"]  = 19,
        ["chassis_garden_wheels_new"]  = 16,
        ["chassis_garden_hover_new"]   = 20,
        ["chassis_soldier_spider_new"] = 19,
        ["chassis_worker_tracks_new"]  = 13,
        ["chassis_worker_hover_new"]   = 15,
        ["chassis_worker_wheels_new"]  = 19,
        ["body_worker_drill_new"]      = 12,
        ["body_worker_welder_new"]     = 18,
        ["body_worker_hammer_new"]     = 13,
        ["body_garden_spade_new"]      = 22,
        ["body_garden_can_new"]        = 16,
        ["body_garden_tentacles_new"]  = 17,
    };

    /// <summary>Pixels by which a body hangs down over its chassis.</summary>
    static readonly Dictionary<string, int> HANGS = new()
    {
        ["body_worker_welder_new"]    = 9,
        ["body_worker_hammer_new"]    = 2,
        ["body_garden_spade_new"]     = 10,
        ["body_garden_can_new"]       = 9,
        ["body_garden_tentacles_new"] = 4,
    };

    static readonly Dictionary<string, Face> FACES = new()
    {
        ["head_worker_miner_new"] = new()
        {
            Visor = new(7, 7), Salvo = new(-2, 15), Fear = new(-2, 5), FearW = 8, Lamp = new(5, 12),
            FearPix = [.. Row(6, -2, -1, 0, 1, 2, 3, 4, 5), .. Row(5, -1, 0, 4, 5)],
        },
        ["head_worker_new"] = new()
        {
            Visor = new(7, 7), Salvo = new(-2, 15), Fear = new(-2, 5), FearW = 8, Lamp = new(2, 12),
            FearPix = [.. Row(6, -2, -1, 0, 1, 2, 3, 4, 5), .. Row(5, -1, 0, 1, 4, 5)],
        },
        ["head_worker_repair_new"] = new()
        {
            Visor = new(7, 7), Salvo = new(-2, 16), Fear = new(-2, 5), FearW = 9, Lamp = new(-2, 14),
            FearPix = Row(6, -1, 0, 1, 2, 3, 4, 5),
        },
    };

    static Vector2[] Row(int y, params int[] xs) => Array.ConvertAll(xs, x => new Vector2(x, y));
}
