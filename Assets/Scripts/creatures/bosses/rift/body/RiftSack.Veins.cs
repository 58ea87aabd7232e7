using static Tarnwel.RiftArt;

namespace Tarnwel;

// Veins wind over the flesh from the eye and from the arm's root. A slow pulse runs outwards along each. While the boss
// charges its spit, bright pulses run the other way in the eye's veins, toward the eye.
public sealed partial class RiftSack
{
    /// <summary>A vein, at rest.</summary>
    /// <param name="P">Points in art pixels, half a pixel apart.</param>
    /// <param name="Ph">Phase in radians, 0 to 10: the larger, the further on are the vein's swaying and its pulses.</param>
    /// <param name="Trunk">Whether it doesn't branch off another.</param>
    /// <param name="Eye">Whether it grows from the eye.</param>
    sealed record Vein(Vector2[] P, float Ph, bool Trunk, bool Eye);

    /// <summary>Pixels from one point of a vein to the next.</summary>
    const float VEIN_STEP = 0.5f;

    /// <summary>
    /// The directions in which veins leave the eye and the arm's root, in radians from the right. Art rows count downwards, so
    /// those below 0 lead up.
    /// </summary>
    static readonly float[] FROM_EYE = [-2.6f, -2, -0.9f, -0.3f, 0.4f, 2.5f, 3], FROM_ROOT = [-2.2f, -1.5f, -0.8f, 0];

    readonly List<Vein> veins = [];

    /// <summary>1 on a vein and 2 on its slow pulse, else 0.</summary>
    readonly byte[] core;

    /// <summary>Brightness of the charge in a vein, up to 3.</summary>
    readonly byte[] glow;

    /// <summary>True for pixels that lie in a vein's shadow, and for pixels that gleam beside one.</summary>
    readonly bool[] shade, lit;

    void GrowVeins(Random rnd)
    {
        // Pixels beyond the eye's rim at which veins begin, across and down.
        Vector2 beyondEye = new(8, 7);

        // Radii in pixels of the ellipse around the arm's root on which veins begin.
        Vector2 rootRadii = new(16, 13);
        foreach (float angle in FROM_EYE)
        {
            var start = ToArt(EYE_AT) + Maths.Direction(angle) * (EYE_R + beyondEye);
            Walk(rnd, start, angle, length: 26 + 20 * rnd.NextSingle(), gen: 0, eye: true);
        }
        foreach (float angle in FROM_ROOT)
        {
            var start = ToArt(ROOT_AT) + Maths.Direction(angle) * rootRadii;
            Walk(rnd, start, angle, length: 30 + 22 * rnd.NextSingle(), gen: 0, eye: false);
        }
    }

    /// <summary>Grows a vein from a place, and branches from it. It ends where the flesh does.</summary>
    /// <param name="heading">Direction in which the vein sets out, in radians like FROM_EYE.</param>
    /// <param name="length">Pixels that the vein grows at most.</param>
    /// <param name="gen">0 for a trunk, 1 for a branch.</param>
    /// <param name="eye">Whether the vein, or the trunk of this branch, grows from the eye.</param>
    void Walk(Random rnd, Vector2 at, float heading, float length, int gen, bool eye)
    {
        // Standard deviation, in radians, of the random turn at each point.
        const float WANDER = 0.07f;

        // Pixels from its start at which a trunk first branches, and the odds of a branch at each point from there on.
        const float BRANCH_FROM = 8, BRANCH_ODDS = 0.012f;

        // Length of a branch, as a share of what is left of the trunk.
        const float BRANCH_SHARE = 0.6f;

        // A vein with fewer points is dropped.
        const int MIN_POINTS = 13;

        // Radians that are added to each of this vein's turns, so that it curves to one side.
        float drift = 0.04f * rnd.NextSingle() - 0.02f;
        List<Vector2> points = [];
        for (float walked = 0; walked < length; walked += VEIN_STEP)
        {
            heading += drift + WANDER * Normal(rnd);
            at += Maths.Direction(heading) * VEIN_STEP;
            if (!OnFlesh(Maths.FloorInt(at.X) - X0, Maths.FloorInt(at.Y) - Y0, out _)) break;
            points.Add(at);
            if (gen > 0 || walked <= BRANCH_FROM || rnd.NextSingle() >= BRANCH_ODDS) continue;
            float forkAngle = Sign(rnd) * (0.5f + 0.4f * rnd.NextSingle());
            Walk(rnd, at, heading + forkAngle, (length - walked) * BRANCH_SHARE, gen: 1, eye);
        }
        if (points.Count >= MIN_POINTS) veins.Add(new([.. points], Ph: 10 * rnd.NextSingle(), Trunk: gen == 0, eye));
    }

    /// <summary>Returns −1 or 1 at random.</summary>
    static int Sign(Random rnd) => rnd.NextSingle() < 0.5f ? -1 : 1;

    /// <summary>Returns a normally distributed random number with mean 0 and standard deviation 1.</summary>
    static float Normal(Random rnd) =>
        Maths.Sqrt(-2 * Maths.Log(1 - rnd.NextSingle())) * Maths.Cos(2 * Maths.PI * rnd.NextSingle());

    /// <summary>Marks the pixels of all veins in the arrays core, glow, shade and lit.</summary>
    /// <param name="br">Phase of the boss's breath, in radians.</param>
    /// <param name="t">Seconds on the boss's clock.</param>
    /// <param name="charging">Whether the boss charges its spit.</param>
    /// <param name="k">How full the charge is, 0 to 1.</param>
    /// <param name="run">How far the charge's pulses have run, in units of 30 pixels.</param>
    void DrawVeins(float br, float t, bool charging, float k, float run)
    {
        // Pixels per second that the slow pulse runs.
        const float PULSE_SPEED = 14;

        // Half the length of the slow pulse in pixels.
        const float PULSE_HALF = 3;

        // Pixels by which the slow pulse is ahead in a vein, for each radian of the vein's phase.
        const float PULSE_AHEAD = 9;

        // Pixels that the slow pulse runs on beyond the vein's end, unseen, before it starts again.
        const float PAUSE = 40;

        // Pixels by which a vein sways to either side of its place at rest.
        const float SWAY = 0.8f;

        // Radians by which the swaying moves on per second, and from pixel to pixel along a vein. A vein sways once in 5 seconds;
        // nothing else keeps time with it.
        const float SWAY_PER_SECOND = 1.2566f;
        const float SWAY_PER_PIXEL = 0.09f;

        // Share of a branch, from its fork, that doesn't gleam.
        const float DULL_SHARE = 0.3f;
        Array.Clear(core);
        Array.Clear(glow);
        Array.Clear(shade);
        Array.Clear(lit);
        float stretch = Stretch(br);
        foreach (var vein in veins)
        {
            var p = vein.P;
            float length = (p.Length - 1) * VEIN_STEP;
            float pulse = (PULSE_SPEED * t + PULSE_AHEAD * vein.Ph) % (length + PAUSE);
            for (int n = 0; n < p.Length; n++)
            {
                float along = n * VEIN_STEP;
                float sway = SWAY * Maths.Sin(SWAY_PER_PIXEL * along + SWAY_PER_SECOND * t + vein.Ph);
                var ahead = Unit(p[Math.Min(n + 1, p.Length - 1)] - p[Math.Max(n - 1, 0)], fallback: Vector2.Zero);
                var normal = new Vector2(-ahead.Y, ahead.X);
                var at = Maths.Round(Breathed(p[n], stretch) + normal * sway);
                Emboss(at, normal, gleams: vein.Trunk || along > DULL_SHARE * length);
                if (!InBox((int)at.X, (int)at.Y, out int i)) continue;
                core[i] = Math.Max(core[i], (byte)(Math.Abs(along - pulse) < PULSE_HALF ? 2 : 1));
                if (charging && vein.Eye) glow[i] = Math.Max(glow[i], (byte)ChargeAt(along, length, vein.Ph, k, run));
            }
        }
    }

    /// <summary>Makes a point of a vein stand out: a shadow on one side and, if it gleams, a bright pixel on the other.</summary>
    /// <param name="normal">Direction across the vein, of length 1.</param>
    void Emboss(Vector2 at, Vector2 normal, bool gleams)
    {
        // The direction in which the light shines, across the box and down: away from LIGHT, and rounded.
        const float LIGHT_ACROSS = 0.58f, LIGHT_DOWN = 0.68f;

        // Pixels from a vein's middle to its shadow and its gleam.
        const float ASIDE = 1.2f;
        bool towardLight = LIGHT_ACROSS * LightX * normal.X + LIGHT_DOWN * normal.Y < 0;
        var toShadow = Maths.Round(ASIDE * (towardLight ? -normal : normal));
        if (InBox((int)(at.X + toShadow.X), (int)(at.Y + toShadow.Y), out int i)) shade[i] = true;
        if (gleams && InBox((int)(at.X - toShadow.X), (int)(at.Y - toShadow.Y), out i)) lit[i] = true;
    }

    /// <summary>
    /// Returns the brightness of the charge at a place of a vein, 0 to 3. Pulses with a bright head and a fainter tail run toward
    /// the eye; the fuller the charge, the more there are and the brighter they get.
    /// </summary>
    /// <param name="along">Pixels from the start of the vein to the place.</param>
    /// <param name="length">Length of the vein in pixels.</param>
    /// <param name="phase">Ph of the vein.</param>
    /// <param name="k">How full the charge is, 0 to 1.</param>
    /// <param name="run">How far the pulses have run, in units of 30 pixels.</param>
    static int ChargeAt(float along, float length, float phase, float k, float run)
    {
        // Pixels from a pulse's front to the end of its head, and to the end of its tail.
        const float HEAD = 1, TAIL = 3.5f;

        // Pixels that a pulse runs on beyond the vein's start, unseen, before it comes again from the vein's end.
        const float GAP = 12;

        // Pixels by which pulses are ahead in a vein, for each radian of the vein's phase.
        const float AHEAD = 7;

        // Between the pulses a vein is dark until the charge has reached 0.3.
        int level = k > 0.3f ? 1 : 0, pulses = (int)(4 * k) + 2;
        float lap = length + GAP;
        for (int j = 0; j < pulses; j++)
        {
            // Pixels that the pulse has run from the vein's end, and pixels from its front back to this place.
            float flowed = (30 * run + AHEAD * phase + lap * j / pulses) % lap;
            float behind = along - (length - flowed);
            if (behind is >= 0 and < HEAD) level = Math.Max(level, k > 0.7f ? 3 : 2);
            else if (behind is >= HEAD and < TAIL) level = Math.Max(level, k > 0.5f ? 2 : 1);
        }
        return level;
    }
}
