namespace Tarnwel;

/// <summary>The titan's bolts and rockets, the blasts that they end in, and all the smoke and sparks that they shed.</summary>
public sealed partial class TitanFx : Component
{
    /// <summary>Sorting order of the shots. Smoke lies a little below it, flashes a little above.</summary>
    const int ORDER = Entity.ORDER_SHOT;

    /// <summary>Colours from the hottest to the coldest.</summary>
    public static readonly Color[]
        FIRE = [new(1, 0.98f, 0.88f), new(1, 0.86f, 0.42f), new(1, 0.56f, 0.16f), new(0.78f, 0.24f, 0.08f),
            new(0.4f, 0.16f, 0.1f)],
        PLASMA = [new(0.94f, 1, 1), new(0.55f, 0.95f, 1), new(0.24f, 0.58f, 1), new(0.12f, 0.24f, 0.72f)];

    /// <summary>True if the shots hurt.</summary>
    public bool Armed;

    /// <summary>Number of shots that are in the air.</summary>
    public int ShotsInAir => bolts.Count + rockets.Count;

    /// <summary>Moves and draws everything. While time stands still, everything is only drawn.</summary>
    public void Tick(float dt)
    {
        if (Painter.I is not { } painter) return;
        if (dt > 0)
        {
            MoveBolts(dt);
            MoveRockets(dt);
            MoveBits(dt);
            AgeBlinks(dt);
            FadeShines(dt);
        }
        DrawBits(painter);
        foreach (var bolt in bolts) DrawBolt(painter, bolt);
        foreach (var rocket in rockets) DrawRocket(painter, rocket);
        foreach (var blink in blinks) DrawBlink(painter, blink);
    }

    public void Clear()
    {
        bolts.Clear();
        rockets.Clear();
        bits.Clear();
        blinks.Clear();
        FadeShines(float.PositiveInfinity);
    }

    /// <summary>Returns a colour of FIRE or PLASMA for an age from 0 to 1; it thins out as it cools.</summary>
    static Color Ramp(Color[] ramp, float k)
    {
        float at = Maths.Clamp01(k) * (ramp.Length - 1);
        int i = Math.Min((int)at, ramp.Length - 2);
        return Color.Lerp(ramp[i], ramp[i + 1], at - i).WithAlpha(1 - 0.6f * k * k);
    }

    static Vector2 Across(Vector2 along) => new(-along.Y, along.X);

    /// <summary>Returns a random direction between two angles, in degrees.</summary>
    static Vector2 RandomDirection(float from, float to) => Maths.Direction(Vary(from, to) * Maths.TO_RADIANS);

    /// <summary>Returns a random offset of at most this many pixels along each axis.</summary>
    static Vector2 RandomOffset(float most) => new(Vary(-most, most), Vary(-most, most));
}
