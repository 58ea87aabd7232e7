namespace Tarnwel;

/// <summary>
/// Where things are on a camel, frame by frame, in pixels from its foot point. It looks left. Its sheets are painted from
/// these tables.
/// </summary>
public static partial class CamelData
{
    /// <summary>
    /// The room for sand is the top of an ellipse around the hump point: half its axes, and the floor's height above that point.
    /// </summary>
    public const float CAVITY_RX = 8.5f, CAVITY_RY = 7.5f, CAVITY_FLOOR = 1.5f;

    /// <summary>Pixels walked in one cycle.</summary>
    public const int STRIDE = 16;

    /// <summary>Size of a camel's picture, and of the camp's.</summary>
    public const int W = 72, H = 52, CAMP_W = 112, CAMP_H = 48;

    /// <summary>Place of the ring for the lead rope, in pixels from the foot of the camp's middle.</summary>
    public static readonly Vector2 CampRing = new(45.5f, 10.5f);

    /// <summary>Tilt: radians by which the hump leans forward, below 0 backward. Ropes are tied to Nose and Tail.</summary>
    public sealed partial record Sheet(string Name, Vector2[] Hump, float[] Tilt, Vector2[] Nose, Vector2[] Tail)
    {
        public int Count => Hump.Length;
    }

    static Sheet Of(string name,
        (float HumpX, float HumpY, float Tilt, float NoseX, float NoseY, float TailX, float TailY)[] rows) => new(name,
        Array.ConvertAll(rows, r => new Vector2(r.HumpX, r.HumpY)), Array.ConvertAll(rows, r => r.Tilt),
        Array.ConvertAll(rows, r => new Vector2(r.NoseX, r.NoseY)), Array.ConvertAll(rows, r => new Vector2(r.TailX, r.TailY)));

    public static readonly Sheet Idle = Of("camel_idle",
    [
        (5.5f, 30.5f, 0, -29.5f, 40, 21,     19),
        (5.5f, 30.5f, 0, -29.5f, 40, 21.15f, 19.03f),
        (5.5f, 30.5f, 0, -29.5f, 40, 21.91f, 19.24f),
        (5.5f, 30.5f, 0, -29.5f, 40, 22.99f, 19.69f),
        (5.5f, 30.5f, 0, -29.5f, 39, 23.48f, 19.97f),
        (5.5f, 30.5f, 0, -29.5f, 39, 22.99f, 19.69f),
        (5.5f, 30.5f, 0, -29.5f, 39, 21.91f, 19.24f),
        (5.5f, 30.5f, 0, -29.5f, 40, 21.15f, 19.03f),
        (5.5f, 30.5f, 0, -29.5f, 40, 21,     19),
        (5.5f, 30.5f, 0, -29.5f, 40, 20.85f, 18.97f),
        (5.5f, 30.5f, 0, -29.5f, 40, 20.06f, 18.87f),
        (5.5f, 30.5f, 0, -29.5f, 40, 18.9f,  18.88f),
        (5.5f, 30.5f, 0, -29.5f, 41, 18.34f, 18.94f),
        (5.5f, 30.5f, 0, -29.5f, 41, 18.9f,  18.88f),
        (5.5f, 30.5f, 0, -29.5f, 41, 20.06f, 18.87f),
        (5.5f, 30.5f, 0, -29.5f, 40, 20.85f, 18.97f),
    ]);

    public static readonly Sheet Rest = Of("camel_rest",
    [
        (5.5f, 18, 0, -28.5f, 28, 21,     6.5f),
        (5.5f, 18, 0, -28.5f, 28, 21.15f, 6.53f),
        (5.5f, 18, 0, -28.5f, 28, 21.91f, 6.74f),
        (5.5f, 18, 0, -29.5f, 28, 22.99f, 7.19f),
        (5.5f, 18, 0, -29.5f, 27, 23.48f, 7.47f),
        (5.5f, 18, 0, -29.5f, 27, 22.99f, 7.19f),
        (5.5f, 18, 0, -28.5f, 27, 21.91f, 6.74f),
        (5.5f, 18, 0, -28.5f, 28, 21.15f, 6.53f),
        (5.5f, 18, 0, -28.5f, 28, 21,     6.5f),
        (5.5f, 18, 0, -28.5f, 29, 20.85f, 6.47f),
        (5.5f, 18, 0, -28.5f, 29, 20.06f, 6.37f),
        (5.5f, 18, 0, -28.5f, 29, 18.9f,  6.38f),
        (5.5f, 18, 0, -28.5f, 30, 18.34f, 6.44f),
        (5.5f, 18, 0, -28.5f, 30, 18.9f,  6.38f),
        (5.5f, 18, 0, -28.5f, 30, 20.06f, 6.37f),
        (5.5f, 18, 0, -28.5f, 29, 20.85f, 6.47f),
    ]);

    /// <summary>Walking. The last row, in which the camel stands, is no part of the cycle, and the game doesn't show it.</summary>
    public static readonly Sheet Walk = Of("camel_walk",
    [
        (5.5f, 29.5f, 0, -30.5f, 39, 21,     18),
        (5.5f, 29.5f, 0, -31.5f, 38, 21.77f, 18),
        (5.5f, 30.5f, 0, -30.5f, 39, 22.41f, 19),
        (5.5f, 30.5f, 0, -30.5f, 40, 22.85f, 19),
        (5.5f, 30.5f, 0, -29.5f, 40, 23,     19),
        (5.5f, 30.5f, 0, -28.5f, 41, 22.85f, 19),
        (5.5f, 30.5f, 0, -28.5f, 41, 22.41f, 19),
        (5.5f, 30.5f, 0, -29.5f, 40, 21.77f, 19),
        (5.5f, 29.5f, 0, -30.5f, 39, 21,     18),
        (5.5f, 29.5f, 0, -31.5f, 38, 20.23f, 18),
        (5.5f, 30.5f, 0, -30.5f, 39, 19.59f, 19),
        (5.5f, 30.5f, 0, -30.5f, 40, 19.15f, 19),
        (5.5f, 30.5f, 0, -29.5f, 40, 19,     19),
        (5.5f, 30.5f, 0, -28.5f, 41, 19.15f, 19),
        (5.5f, 30.5f, 0, -28.5f, 41, 19.59f, 19),
        (5.5f, 30.5f, 0, -29.5f, 40, 20.23f, 19),
        (5.5f, 30.5f, 0, -29.5f, 40, 21,     19),
    ]);

    public static readonly Sheet Kneel = Of("camel_kneel",
    [
        (5.5f,  30.12f, 0,        -29.5f, 39, 21.85f, 18.85f),
        (5.5f,  29.57f, 0,        -29.5f, 39, 21,     18.07f),
        (5.37f, 29.39f, 0.0134f,  -29.5f, 38, 20.95f, 18.1f),
        (4.69f, 28.83f, 0.0833f,  -30.5f, 36, 20.61f, 18.66f),
        (3.67f, 27.94f, 0.1875f,  -31.5f, 33, 19.97f, 19.53f),
        (2.6f,  26.95f, 0.2976f,  -32.5f, 29, 19.1f,  20.5f),
        (1.76f, 26.12f, 0.3846f,  -32.5f, 26, 18.29f, 21.28f),
        (1.42f, 25.77f, 0.42f,    -32.5f, 24, 17.92f, 21.59f),
        (1.8f,  24.89f, 0.3722f,  -32.5f, 24, 18.33f, 19.81f),
        (2.72f, 22.75f, 0.2575f,  -31.5f, 25, 19.17f, 15.58f),
        (3.85f, 20.06f, 0.1187f,  -30.5f, 26, 19.92f, 10.48f),
        (4.82f, 17.66f, -0.0011f, -29.5f, 27, 20.31f, 6.14f),
        (5.29f, 16.48f, -0.0592f, -28.5f, 27, 18.26f, 4.05f),
        (5.34f, 16.81f, -0.0466f, -28.5f, 27, 20.56f, 4.6f),
        (5.44f, 17.57f, -0.0167f, -28.5f, 28, 20.84f, 5.81f),
        (5.5f,  18,     0,        -28.5f, 28, 21,     6.5f),
    ]);

    public static readonly Sheet Rise = Of("camel_rise",
    [
        (5.29f, 18.38f, 0.0263f,  -29.5f, 28, 20.09f, 7.13f),
        (4.74f, 19.35f, 0.0943f,  -29.5f, 27, 20.71f, 9.36f),
        (3.99f, 20.64f, 0.1881f,  -30.5f, 25, 20.29f, 12.24f),
        (3.17f, 22.01f, 0.2915f,  -31.5f, 24, 19.67f, 15.45f),
        (2.4f,  23.26f, 0.3885f,  -32.5f, 22, 18.92f, 18.49f),
        (1.83f, 24.18f, 0.463f,   -33.5f, 21, 18.27f, 20.81f),
        (1.55f, 24.61f, 0.4989f,  -33.5f, 21, 17.91f, 21.93f),
        (1.71f, 24.87f, 0.4772f,  -33.5f, 22, 18.12f, 21.77f),
        (2.31f, 25.71f, 0.3978f,  -32.5f, 25, 18.83f, 21.11f),
        (3.19f, 26.85f, 0.2844f,  -32.5f, 29, 19.68f, 20.16f),
        (4.15f, 28.02f, 0.1613f,  -31.5f, 33, 20.37f, 19.16f),
        (5,     28.99f, 0.0528f,  -30.5f, 37, 20.78f, 18.32f),
        (5.55f, 29.57f, -0.0169f, -29.5f, 39, 20.95f, 17.81f),
        (5.64f, 29.74f, -0.0278f, -29.5f, 40, 20.97f, 17.81f),
        (5.56f, 30.19f, -0.0113f, -29.5f, 40, 20.99f, 18.52f),
        (5.5f,  30.5f,  0,        -29.5f, 40, 21,     19),
    ]);
}
