namespace Tarnwel;

// Light around the globe: the projectors' cones, and the beam that shows where the pod would fall.
public sealed partial class BiomeHolo
{
    /// <summary>The projectors' lenses: columns from the globe's middle, and their row, counted from the top.</summary>
    const int LENS_DX = 68, LENS_Y = 7;

    /// <summary>Pixels that a beam reaches into the globe.</summary>
    const float BEAM_IN = 7;

    /// <summary>Number of the hologram's frames in which a ripple spreads. BEAT of them pass per second.</summary>
    const int RIPPLE_FRAMES = 14;

    static readonly Color32 CONE = new(84, 176, 226);

    /// <summary>Draws dotted diagonals between each lens and the globe's sides.</summary>
    void Cones(Pose globe)
    {
        float radius = Math.Max(globe.R, 6), strength = 105f / 255 * Math.Min(1, 1.5f * cone);
        int drift = FrameNumber / 2;
        for (int side = -1; side <= 1; side += 2)
        {
            int lens = AXIS + side * LENS_DX, last = Math.Max(AXIS + (int)radius, lens) + 2;
            var axis = new Vector2(AXIS - lens, globe.Row - LENS_Y);
            float length = axis.Length(), spread = Maths.Tan(Maths.Asin(Math.Min(radius / length, 0.99f)));
            axis /= length;
            for (int j = LENS_Y + 1; j < globe.Row + radius; j++)
                for (int i = Math.Min(lens, AXIS - (int)radius) - 2; i < last; i++)
                {
                    if ((i + j + drift) % 4 != 0) continue;
                    float along = (i - lens) * axis.X + (j - LENS_Y) * axis.Y;
                    float across = (i - lens) * axis.Y - (j - LENS_Y) * axis.X;
                    if (along <= length * cone && Math.Abs(across) < spread * along)
                        Put(i, j, CONE, Maths.Lerp(0.55f, 1, along / 20) * strength);
                }
        }
    }

    /// <summary>
    /// Draws the station, and the beam down to the chosen biome. The beam comes from the pod, or from the station if that hangs
    /// above the biome.
    /// </summary>
    void DrawMarkers(Pose globe)
    {
        float popped = Ease.Smooth(popK), atHome = SelectedHome ? popped : 0;
        int lands = Maths.RoundInt(globe.Row - globe.R - globe.ChoiceGrowth + BEAM_IN);
        Beam(AXIS, 0, lands, (1 - atHome) * Maths.Lerp(0.55f, 1, popped));
        Ripples(new(AXIS, lands), popped);
        var under = Station(globe);
        Beam(Maths.FloorInt(under.X), Maths.RoundInt(under.Y) + 1, lands, atHome);
    }

    /// <summary>Draws dashes that run down, three pixels wide while the launch is committed.</summary>
    /// <param name="from">First row, counted from the top.</param>
    /// <param name="to">Row after the last.</param>
    void Beam(int column, int from, int to, float strength)
    {
        for (int j = from; j < to; j++)
        {
            float alpha = strength * (Maths.Repeat(j - FrameNumber, 4) < 2 ? 0.95f : 0.3f);
            Put(column, j, ACCENT, alpha);
            if (Flash <= 0.2f) continue;
            Put(column - 1, j, ACCENT, alpha / 2);
            Put(column + 1, j, ACCENT, alpha / 2);
        }
    }

    /// <summary>Draws two flat rings that spread where the beam lands.</summary>
    void Ripples(Vector2 at, float strength)
    {
        for (int ring = 0; ring < 2; ring++)
        {
            float age = (FrameNumber + ring * RIPPLE_FRAMES / 2) % RIPPLE_FRAMES / (float)RIPPLE_FRAMES, wide = 8 * age + 1.5f;
            var (half, last) = (new Vector2(wide, Math.Max(1, 0.32f * wide)), new Vector2(-1));
            for (int degrees = 0; degrees < 360; degrees += 4)
            {
                var point = Maths.Round(at + half * Maths.Direction(degrees * Maths.TO_RADIANS));
                if (point != last) Put(point, ACCENT, (1 - age) * strength * 220 / 255);
                last = point;
            }
        }
        Put(at, WHITE, strength);
    }
}
