using static Tarnwel.RiftArt;

namespace Tarnwel;

// Veins grow from the eye and from the arm's root. A slow pulse runs down each, and the spit's charge up those of the eye.
public sealed partial class RiftSack
{
    /// <summary>A vein. A trunk is one that doesn't branch off another.</summary>
    /// <param name="P">Points in art pixels, half a pixel apart.</param>
    /// <param name="Ph">How far it is ahead of the others in its swaying and its pulse, in radians.</param>
    /// <param name="Eye">Whether it grows from the eye.</param>
    sealed record Vein(Vector2[] P, float Ph, bool Trunk, bool Eye);

    const float VEIN_STEP = 0.5f;

    /// <summary>The directions in which veins leave, in radians.</summary>
    static readonly float[] FROM_EYE = [-2.6f, -2, -0.9f, -0.3f, 0.4f, 2.5f, 3], FROM_ROOT = [-2.2f, -1.5f, -0.8f, 0];

    readonly List<Vein> veins = [];

    /// <summary>core: 1 on a vein and 2 on its pulse. glow: brightness of the charge, up to 3.</summary>
    readonly byte[] core, glow;

    /// <summary>Pixels beside a vein that lie in its shadow, and those that gleam.</summary>
    readonly bool[] shade, lit;

    void GrowVeins(Random rnd)
    {
        foreach (float a in FROM_EYE)
        {
            var root = ToArt(EYE_AT) + Maths.Direction(a) * (EYE_R + new Vector2(8, 7));
            Walk(rnd, root, a, 26 + 20 * rnd.NextSingle(), gen: 0, eye: true);
        }
        foreach (float a in FROM_ROOT)
        {
            var root = ToArt(ROOT_AT) + Maths.Direction(a) * new Vector2(16, 13);
            Walk(rnd, root, a, 30 + 22 * rnd.NextSingle(), gen: 0, eye: false);
        }
    }

    /// <summary>Grows a vein from a place, and branches from it.</summary>
    /// <param name="gen">0 for a trunk, 1 for a branch.</param>
    void Walk(Random rnd, Vector2 at, float heading, float length, int gen, bool eye)
    {
        // Radians by which a vein typically turns at each pixel.
        const float WANDER = 0.07f;
        // A branch: pixels from the root, its chance at each pixel, and its share of the length that is left.
        const float BRANCH_FROM = 8, BRANCH_ODDS = 0.012f, BRANCH_SHARE = 0.6f;
        const int SHORTEST = 13;
        float drift = 0.04f * rnd.NextSingle() - 0.02f;
        List<Vector2> points = [];
        for (float walked = 0; walked < length; walked += VEIN_STEP)
        {
            heading += drift + WANDER * Normal(rnd);
            at += Maths.Direction(heading) * VEIN_STEP;
            if (!OnFlesh(Maths.FloorInt(at.X) - X0, Maths.FloorInt(at.Y) - Y0, out _)) break;
            points.Add(at);
            if (gen > 0 || walked <= BRANCH_FROM || rnd.NextSingle() >= BRANCH_ODDS) continue;
            float turn = Sign(rnd) * (0.5f + 0.4f * rnd.NextSingle());
            Walk(rnd, at, heading + turn, (length - walked) * BRANCH_SHARE, gen: 1, eye);
        }
        if (points.Count >= SHORTEST) veins.Add(new([.. points], 10 * rnd.NextSingle(), gen == 0, eye));
    }

    static int Sign(Random rnd) => rnd.NextSingle() < 0.5f ? -1 : 1;

    /// <summary>Returns a normally distributed random number.</summary>
    static float Normal(Random rnd) =>
        Maths.Sqrt(-2 * Maths.Log(1 - rnd.NextSingle())) * Maths.Cos(2 * Maths.PI * rnd.NextSingle());

    void DrawVeins(float br, float t, bool charging, float k, float run)
    {
        Array.Clear(core);
        Array.Clear(glow);
        Array.Clear(shade);
        Array.Clear(lit);
        float stretch = Stretch(br);
        foreach (var vein in veins)
        {
            var p = vein.P;
            float length = (p.Length - 1) * VEIN_STEP, pulse = (14 * t + 9 * vein.Ph) % (length + 40);
            for (int n = 0; n < p.Length; n++)
            {
                float along = n * VEIN_STEP;
                var ahead = Unit(p[Math.Min(n + 1, p.Length - 1)] - p[Math.Max(n - 1, 0)], Vector2.Zero);
                var normal = new Vector2(-ahead.Y, ahead.X);
                var at = Maths.Round(Breathed(p[n], stretch) + normal * 0.8f * Maths.Sin(0.09f * along + 1.2566f * t + vein.Ph));
                Emboss(at, normal, vein.Trunk || along > 0.3f * length);
                if (!InBox((int)at.X, (int)at.Y, out int i)) continue;
                core[i] = Math.Max(core[i], (byte)(Math.Abs(along - pulse) < 3 ? 2 : 1));
                if (charging && vein.Eye) glow[i] = Math.Max(glow[i], (byte)ChargeAt(along, length, vein.Ph, k, run));
            }
        }
    }

    /// <summary>Makes a vein stand out by a shadow on one side and a gleam on the other.</summary>
    void Emboss(Vector2 at, Vector2 normal, bool gleams)
    {
        var off = Maths.Round(1.2f * (0.58f * LightX * normal.X + 0.68f * normal.Y < 0 ? -normal : normal));
        if (InBox((int)(at.X + off.X), (int)(at.Y + off.Y), out int i)) shade[i] = true;
        if (gleams && InBox((int)(at.X - off.X), (int)(at.Y - off.Y), out i)) lit[i] = true;
    }

    /// <summary>
    /// Returns the brightness of the charge at a place of a vein, 0 to 3. Pulses run toward the eye; there are more as the charge
    /// grows.
    /// </summary>
    static int ChargeAt(float along, float length, float phase, float k, float run)
    {
        int level = k > 0.3f ? 1 : 0, pulses = (int)(4 * k) + 2;
        float lap = length + 12;
        for (int j = 0; j < pulses; j++)
        {
            float behind = along - (length - (30 * run + 7 * phase + lap * j / pulses) % lap);
            if (behind is >= 0 and < 1) level = Math.Max(level, k > 0.7f ? 3 : 2);
            else if (behind is >= 1 and < 3.5f) level = Math.Max(level, k > 0.5f ? 2 : 1);
        }
        return level;
    }
}
