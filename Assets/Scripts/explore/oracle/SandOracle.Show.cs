using static Tarnwel.SandOracleKit;

namespace Tarnwel;

// The show in which the oracle makes a backpack: this file holds its course, and its beginning, in which the eye wakes and shoots
// the glasses one by one. The cloud of magic and the flight of the pieces have files of their own. The show never changes play.
// Times that begin with H_ are seconds since the show began (see SandOracle.Timetable.cs), except those that follow here.
public sealed partial class SandOracle
{
    /// <summary>
    /// Seconds in which a ring spreads from the waking eye, and in which a light crosses the tablos: the counters above the
    /// glasses.
    /// </summary>
    const float RING_LIFE = 1.4f;

    /// <summary>Seconds from a shot to the first cracks, and to the burst of the glass.</summary>
    const float H_CRACK = 0.4f, H_BURST = 1.4f;

    /// <summary>Seconds from a shot to the ray's end, and seconds in which the ray comes or fades.</summary>
    const float H_RAY_OFF = 1.7f, RAY_FADE = 0.3f;

    /// <summary>Alpha up to which nothing is drawn.</summary>
    const float FAINTEST = 0.01f;

    /// <summary>Radians of a full turn.</summary>
    const float TURN = 2 * Maths.PI;

    /// <summary>Times of the show at which rings spread from the eye.</summary>
    static readonly float[] GAZE_RINGS = [0.3f, 1.3f];
    static readonly Color TEAL = new Color32(64, 200, 214), TEAL_HI = new Color32(160, 236, 255);

    /// <summary>
    /// The show's own random numbers, seeded by the oracle's place, so that an oracle's glasses always crack in the same way.
    /// </summary>
    Random fx;

    /// <summary>Number of shots, and of pieces snapping into place, that have been heard.</summary>
    int gazeDone, snapDone;

    static float Now => WorldTime.Now;

    /// <summary>Place at which the eye looks during the show; null while it follows the hero.</summary>
    Vector2? HandoutAim
    {
        get
        {
            if (handT0 < 0) return null;
            float t = HT;
            for (int i = 0; i < GLASSES; i++)
                if (t >= H_SHOT[i] - RAY_FADE && t < H_SHOT[i] + H_RAY_OFF) return GlassCorner(i) + HitLocal;
            return t is >= H_CLOUD and < H_BEAM_GONE ? packPos + packMid : null;
        }
    }

    /// <summary>World place of a sand glass's lower left corner.</summary>
    public Vector2 GlassCorner(int i) => pour[i].Object.Position;

    /// <summary>Returns a random number for the show, from its own generator (fx).</summary>
    float FxVary(float from, float to) => fx.Vary(from, to);

    void StartSpectacle()
    {
        (fx, handT0, gazeDone, snapDone) = (new(Maths.RoundInt(X)), WorldTime.Now, 0, 0);
        Array.Clear(shardsHit);
        HoldPieces();
        for (int i = 0; i < GLASSES; i++) cracks[i] = Cracks();
        solid ??= SolidMask();
        MakeBlobs();
        Sfx.At("oracle_wake", X);
    }

    /// <summary>Draws a moment of the show.</summary>
    /// <param name="t">Seconds since the show began.</param>
    void Spectacle(float t, float dt)
    {
        if (t <= H_GAZE_END + 1) Gaze(t);
        for (int i = 0; i < GLASSES; i++) Shot(i, t - H_SHOT[i]);
        if (t is >= H_CLOUD and < H_CLOUD_GONE) Cloud(t);
        if (t < H_SEAT_END) Pieces(t, dt);
        if (t is >= H_BEAM and < H_BEAM_GONE) Beam(t);
    }

    /// <summary>Draws a shining pixel.</summary>
    static void Dot(Vector2 at, Color color, float alpha, int order)
    {
        if (alpha > FAINTEST)
            P.Rect(at - new Vector2(0.5f), Vector2.One, color.WithAlpha(Math.Min(alpha, 1)), order, unlit: true);
    }

    /// <summary>Returns the point of an ellipse at an angle.</summary>
    static Vector2 Around(Vector2 middle, float angle, float rx, float ry) =>
        middle + Maths.Direction(angle) * new Vector2(rx, ry);

    /// <summary>
    /// Draws the waking eye: a glow, two rings of dots that spread from it, and a light that runs over the tablos.
    /// </summary>
    void Gaze(float t)
    {
        const int RING_DOTS = 90;
        const float SWEEP_AT = 0.8f;
        float glow = Ease.Smooth(t / 0.8f) * (1 - Ease.Smooth(t - H_GAZE_END)) * 0.45f;
        P.Glow(Eye, 9, TEAL_HI.WithAlpha(glow), Band + L_MAGIC);
        foreach (float start in GAZE_RINGS)
        {
            float age = (t - start) / RING_LIFE, radius = 6 + 70 * Ease.Smooth(age);
            if (age is < 0 or >= 1) continue;
            for (int k = 0; k < RING_DOTS; k++)
                Dot(Around(Eye, TURN * k / RING_DOTS, radius, radius * 0.7f), TEAL_HI, (1 - age) * 0.7f, Band + L_MAGIC);
        }
        if ((t - SWEEP_AT) / RING_LIFE is >= 0 and <= 1.2f and var across) Sweep(across);
    }

    /// <summary>Runs a light over the three tablos, from left to right.</summary>
    /// <param name="across">Where the light is: 0 at the left end, 1 at the right one.</param>
    void Sweep(float across)
    {
        int columns = GLASSES * TickX.Length;
        for (int k = 0; k < columns; k++)
        {
            var (i, column) = Math.DivRem(k, TickX.Length);
            float bright = (1 - 8 * Math.Abs(across - (float)k / columns)) * 0.8f;
            for (int row = 0; row < TickH[column]; row++)
            {
                var tick = body.Position + new Vector2(Clocks[i] + TickX[column], TickY + row + 0.5f);
                Dot(tick, Color.White, bright, Band + L_GLASS);
            }
        }
    }

    /// <summary>Draws the eye's ray on a glass, and how the glass cracks and bursts.</summary>
    /// <param name="d">Seconds since the ray hit; below 0 before.</param>
    void Shot(int i, float d)
    {
        if (d is >= 0 and < H_RAY_OFF) Ray(i, d);
        if (d >= H_CRACK) Shatter(i, d);
    }

    /// <summary>Draws the ray: a line of dots whose waves grow shorter and higher until the glass bursts.</summary>
    void Ray(int i, float d)
    {
        var hit = GlassCorner(i) + HitLocal;
        if (gazeDone <= i) Sfx.At("oracle_gaze", hit.X, hit.Y);
        gazeDone = i + 1;
        float strength = Ease.Smooth(d / RAY_FADE) * (1 - Ease.Smooth((d - H_BURST) / RAY_FADE));
        float strain = Maths.Clamp01(d / H_BURST), length = (hit - Pupil).Length();
        Vector2 from = Pupil, ahead = (hit - from) / length, aside = new(-ahead.Y, ahead.X);
        for (int step = 0; step < length; step++)
        {
            float wave = Maths.Sin((0.25f + 0.9f * strain) * step - 22 * Now);
            float swing = Maths.Sin(step * Maths.PI / length) * (0.6f + 1.4f * strain) * wave;
            Dot(from + ahead * step + aside * swing, TEAL_HI, strength * (0.18f + 0.3f * Math.Max(0, wave)), Band + L_MAGIC);
        }
        Ripples(i, d, (0.4f + 0.6f * strain) * strength * 0.45f);
        P.Glow(hit, 2.5f + 2 * strain, Color.White.WithAlpha(strength * 0.55f), Band + L_OVER_GLASS);
    }

    /// <summary>Draws three rings that spread in the glass from where it is hit.</summary>
    void Ripples(int i, float d, float alpha)
    {
        const int RINGS = 3, DOTS = 60;
        const float REACH = 18;
        for (int ring = 0; ring < RINGS; ring++)
        {
            float radius = REACH * ((d + (float)ring / RINGS) % 1);
            for (int k = 0; k < DOTS; k++)
            {
                var at = Around(HitLocal, TURN * k / DOTS, radius, radius * 1.1f);
                if (InGlass(at)) Dot(GlassCorner(i) + at, Color.White, alpha * (1 - radius / REACH), Band + L_OVER_GLASS);
            }
        }
    }
}
