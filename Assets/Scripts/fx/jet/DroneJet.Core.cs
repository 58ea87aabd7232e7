namespace Tarnwel;

// The white-hot core of a steady flame. It isn't made of particles: the graphics card draws it from these numbers.
public partial class DroneJet
{
    /// <summary>Size of the core at nozzle 2, the middle one of three, as a multiple of the others'.</summary>
    const float MID_BIG = 1.45f;

    /// <summary>
    /// How far the gas around the cores is seen to each side, in halves of a core's width. The shader draws it in JetField.glsl.
    /// </summary>
    const float SHEATH = 4;

    /// <summary>
    /// Pixels between a nozzle and the middle from which on the cores don't lean towards each other: a drone's cargo hangs there.
    /// </summary>
    const float APART = 40;

    /// <summary>Strength above which a core splashes where it touches the floor.</summary>
    const float SPLASHES = 0.75f;

    /// <summary>
    /// For each nozzle its core's length (X), the distance between its bright knots (Y) and half its width (Z), in pixels; W is
    /// the number of knots.
    /// </summary>
    readonly Vector4[] nozA = new Vector4[NOZZLES];

    /// <summary>
    /// For each nozzle the height of the floor under its core's tip (X), the strength of the splash there (Y, −1 for none), and
    /// the core's lowest (Z) and highest row (W).
    /// </summary>
    readonly Vector4[] nozB = new Vector4[NOZZLES];

    /// <summary>
    /// For each row of the jet's window the x of each nozzle's core. Cores bend along the way that the nozzles took, since what
    /// is further down left its nozzle earlier.
    /// </summary>
    readonly Vector4[] rowX = new Vector4[H];

    void MakeRoomForCore(ref PixelBox box)
    {
        // Pixels of room under the floor, and below the nozzles if the floor is farther down.
        const int UNDER_FLOOR = 6;
        const float BELOW_NOZZLES = 70;
        // A core bends along the way of its nozzle: these are the moments of that way, and the seconds between them.
        const int MOMENTS = 10;
        const float MOMENT = 0.05f;
        // If the floor is far, the core needs room only near the nozzle: the particles below make room for themselves.
        float floor = float.IsInfinity(LowerFloor) ? nozY - BELOW_NOZZLES : Math.Max(LowerFloor, nozY - BELOW_NOZZLES * MID_BIG);
        int top = Maths.FloorInt(nozY - oy) + 1, bottom = Math.Min(Maths.FloorInt(floor - oy) - UNDER_FLOOR, top);
        for (int i = 0; i < nozN; i++)
        {
            int aside = Maths.CeilInt(SHEATH * CoreHalf(i, mood[CORE]));
            for (int moment = 0; moment < MOMENTS; moment++)
                box.Include(new(Maths.FloorInt(PastX(i, moment * MOMENT)) - ox - aside, bottom, 2 * aside + 1, top - bottom + 1));
        }
    }

    /// <summary>Works out the numbers for all cores.</summary>
    /// <param name="strength">Strength of the cores, from 0 to 1.</param>
    /// <param name="speed">Pixels per second of fresh flame, before the look's own factor.</param>
    void Core(float strength, float speed)
    {
        Array.Fill(nozA, new(1, 1, 0, 0));
        Array.Fill(nozB, new(-FAR, -1, 1, 0));
        float flow = Math.Max(look.Speed * speed, 20), knotGap = (8.5f + 5.5f * strength) * Maths.Sqrt(look.Core);
        int knots = (int)(1 + 4 * strength);
        for (int i = 0; i < nozN; i++)
        {
            float flicker = 1 + 0.06f * Maths.Sin(2 * i + 29 * clock) + 0.04f * Maths.Sin(47 * clock + i);
            float length = SizeOf(i) * flicker * (20 + 47 * strength) * look.Core * NozLength[i];

            // The gas that is at the floor now left the nozzle some time ago, at another place.
            float fall = Math.Max(nozY - FloorAt(nozX[i]), 0) / flow;
            float floor = Math.Max(FloorAt(PastX(i, fall)), SolidTop(nozX[i], nozY));
            float splash = strength > SPLASHES && nozY - floor <= length + 6 ? (strength - SPLASHES) / (1 - SPLASHES) : -1;
            int top = Math.Min(Maths.CeilInt(nozY) - oy, H - 1), bottom = Math.Max(Maths.FloorInt(nozY - length - 8) - oy, 0);
            for (int row = bottom; row <= top; row++)
            {
                float back = Math.Max(nozY - 1 - (oy + row), 0) / flow;
                rowX[row][i] = Maths.Lerp(PastX(i, back), nozX[i], Ride) + Lean * back + BentAside(i, nozY - (oy + row), length);
            }
            nozA[i] = new(length, knotGap, CoreHalf(i, strength), knots);
            nozB[i] = new(Finite(floor), splash, bottom, top);
        }
    }

    /// <summary>Returns the size of a nozzle's core, as a multiple of a usual one.</summary>
    static float SizeOf(int i) => i == 2 ? MID_BIG : 1;

    /// <summary>Returns half the width in pixels of a nozzle's core.</summary>
    float CoreHalf(int i, float strength) => (0.3f + 0.08f * strength) * nozW * look.CoreWidth * SizeOf(i);

    /// <summary>
    /// Returns the pixels by which a core is bent aside, "down" pixels below its nozzle: it licks to and fro, and leans towards
    /// the others.
    /// </summary>
    float BentAside(int i, float down, float length)
    {
        float share = Maths.Clamp01(down / length), toMiddle = Middle - nozX[i];
        float together = Math.Abs(toMiddle) < APART ? 0.7f * share * toMiddle : 0;
        return share * (together + 2.2f * Maths.Sin(0.16f * down - 21 * clock + 2 * i));
    }
}
