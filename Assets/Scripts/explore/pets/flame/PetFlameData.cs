namespace Tarnwel;

/// <summary>
/// Places of the flame pet's mouth and nozzles in pixels from its foot point, when it faces right. The art tool paints them from
/// these numbers.
/// </summary>
public static class PetFlameData
{
    /// <summary>Places of the rear and of the front nozzle.</summary>
    public static readonly Vector2[] JETS = [new(-10, 6), new(-1, 6)];

    /// <summary>For each frame of its aiming: the mouth's x and y, and the degrees below level in which it points.</summary>
    public static readonly Vector3[] MUZZLE =
    [
        V(18.6f, 21.4f, -3.4f), V(18.7f, 20.3f, 1.5f),  V(18.6f, 19.2f, 6.4f),  V(18.5f, 18.1f, 11.3f), V(18.3f, 17.1f, 16.2f),
        V(18,    16,    21.2f), V(17.6f, 15,    26.1f), V(17.2f, 14.1f, 31),    V(16.6f, 13.2f, 35.9f), V(16,    12.3f, 40.8f),
        V(15.4f, 11.5f, 45.7f), V(14.8f, 10.7f, 50.7f), V(14.1f, 10,    55.6f), V(13.3f, 9.4f,  60.5f), V(12.6f, 8.8f,  65.4f),
        V(11.7f, 8.3f,  70.3f), V(10.9f, 7.9f,  75.2f), V(10.1f, 7.6f,  80.2f), V(9.2f,  7.4f,  85.1f), V(8.3f,  7.3f,  90),
    ];

    static readonly Vector3 REST = V(19.1f, 20, 0), INHALED = V(19.1f, 22, -5), CHEER = V(15.6f, 32.2f, -43);
    static readonly Vector3 WALK = V(20.6f, 17.1f, 5), WALK_LOW = V(20.6f, 16.1f, 5);
    static readonly Vector3 RUN = V(23.6f, 12.6f, 3), RUN_LOW = V(23.6f, 11.6f, 3);

    /// <summary>The mouth's place and direction in each frame of every sheet but pet_flame_stuck.</summary>
    public static readonly (string Sheet, Vector3[] Rows)[] MOUTH =
    [
        ("pet_flame_aim",    MUZZLE),
        ("pet_flame_idle",   [REST]),
        ("pet_flame_walk",   [WALK, WALK, WALK_LOW, WALK_LOW, WALK_LOW, WALK, WALK, WALK, REST]),
        ("pet_flame_run",    Through((0, RUN), (1, RUN), (2, RUN_LOW), (6, RUN_LOW), (7, RUN), (15, RUN))),
        ("pet_flame_breath", Through((0, REST), (7, INHALED), (8, INHALED), (15, REST))),
        ("pet_flame_sneeze", Through((0, REST), (5, V(17.9f, 26.7f, -28)), (6, V(16, 19.4f, 8)), (15, REST))),
        ("pet_flame_ring",   Through((0, REST), (5, V(16.3f, 29.2f, -42)), (20, V(15.5f, 29.2f, -48)), (23, REST))),
        ("pet_flame_joy",    Through((0, REST), (4, CHEER), (8, REST), (12, CHEER), (15, REST))),
    ];

    static Vector3 V(float x, float y, float a) => new(x, y, a);

    /// <summary>Returns a row for each frame. Between the frames given here the rows change evenly.</summary>
    static Vector3[] Through(params (int Frame, Vector3 Row)[] keys)
    {
        var rows = new Vector3[keys[^1].Frame + 1];
        foreach (var (from, to) in keys.Zip(keys[1..]))
            for (int i = from.Frame; i <= to.Frame; i++)
                rows[i] = Vector3.Lerp(from.Row, to.Row, (i - from.Frame) / (float)(to.Frame - from.Frame));
        return rows;
    }
}
