using static Tarnwel.Art.DesertForms;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A machine that once had an answer to everything. Only half of its face still looks out of the dune, and sand runs from its
/// eye. The game's is <see cref="OracleIdol"/>.
/// </summary>
[NotInGame]
static class DesertOracle
{
    /// <summary>Radians by which the face leans to the left.</summary>
    const float Tilt = .3f;

    /// <summary>Middle of the face, and half its width and height.</summary>
    static readonly Vector2 Middle = V(-8, 84), Size = V(54, 72);

    public static readonly Sheet Face = new("desert_oracle", 236, 178, frames: 8, foot: (118, 2), (c, frame) =>
    {
        c.Paint(Drift(left: -112, crest: 30, right: 114, height: 66), DesertRamps.Sand, Relief.None);
        Crown(c);
        c.Paint(Mask(), Ramp.Ivory, Relief.Strong);
        Plates(c);
        Eyes(c);
        Tears(c, frame);
        c.Paint(Drift(left: -96, crest: 66, right: 114, height: 58), DesertRamps.Sand, Relief.Strong);
    });

    /// <summary>A point of the face, from its middle: u to the cheek on the picture's right, v up to the brow, both -1 to 1.</summary>
    static Vector2 On(float u, float v)
    {
        var (sin, cos) = MathF.SinCos(Tilt);
        var d = V(u, v) * Size;
        return Middle + V(d.X * cos - d.Y * sin, d.X * sin + d.Y * cos);
    }

    /// <summary>The back of its head: dark metal with a fan of aerials.</summary>
    static void Crown(Canvas c)
    {
        for (int i = -3; i <= 3; i++)
        {
            var root = On(i * .24f, .8f - i * i * .03f);
            var tip = On(i * .4f, 1.22f - i * i * .035f);
            c.Paint(Capsule(root, tip, 3, 1.6f), Ramp.SteelDark, Relief.Strong);
            c.Paint(Ball(tip, 2.6f), Ramp.Copper, Relief.Strong);
        }
        c.Paint(Capsule(On(0, .14f), On(0, .1f), 60), Ramp.SteelDark, Relief.Strong);
    }

    static Form Mask() => FaceRelief(Middle, Size, Tilt);

    /// <summary>A sleeping face: brow, nose, lips and heavy lids.</summary>
    /// <param name="size">Half its width and half its height.</param>
    public static Form FaceRelief(Vector2 middle, Vector2 size, float tilt = 0) =>
        new(middle - V(80, 80), middle + V(80, 80), p =>
    {
        var (sin, cos) = MathF.SinCos(tilt);
        var d = p - middle;
        float u = (d.X * cos + d.Y * sin) / size.X, v = (d.Y * cos - d.X * sin) / size.Y, jaw = v < 0 ? 1 - v * v * .35f : 1;
        if (MathF.Pow(MathF.Abs(u) / jaw, 2.4f) + MathF.Pow(MathF.Abs(v), 2.4f) > 1) return null;
        // How steeply the face rises there towards the viewer, across and upwards.
        float du = (High(u + .02f, v) - High(u - .02f, v)) / .04f, dv = (High(u, v + .02f) - High(u, v - .02f)) / .04f;
        return Vector3.Normalize(new(-(du * cos - dv * sin), -(du * sin + dv * cos), 1.1f));
    });

    /// <summary>How far the face stands out at a point, from which its shading follows.</summary>
    static float High(float u, float v)
    {
        static float Bump(float x, float y, float w, float h) => MathF.Exp(-x * x / (w * w) - y * y / (h * h));
        float side = MathF.Abs(u);
        float dome = MathF.Sqrt(Math.Max(0, 1 - u * u * .9f - v * v * .85f)) * .9f;
        float nose = Bump(u, v + .1f, .1f + .06f * (.3f - v), .34f) * .5f;
        float brow = Bump(side - .36f, v - .3f - side * .1f, .3f, .07f) * .25f;
        float socket = Bump(side - .36f, v - .12f, .24f, .12f) * .3f, lid = Bump(side - .36f, v - .1f, .16f, .06f) * .3f;
        float upperLip = Bump(u, v + .56f, .22f, .05f) * .22f, lowerLip = Bump(u, v + .68f, .18f, .05f) * .24f;
        float cheek = Bump(side - .5f, v + .2f, .22f, .2f) * .15f, fold = Bump(side - .24f, v + .44f, .2f, .14f) * .14f;
        return dome + nose + brow - socket + lid + upperLip + lowerLip + cheek + fold;
    }

    /// <summary>The joints between the plates of the face, and the lamp on its brow.</summary>
    static void Plates(Canvas c)
    {
        c.Seam(On(0, .98f), On(0, .62f));
        c.Seam(On(-.95f, .3f), On(-.7f, .24f));
        c.Seam(On(-.3f, .46f), On(-.34f, .95f));
        c.Seam(On(.3f, .46f), On(.34f, .95f));
        c.Paint(Ball(On(0, .56f), 8), Ramp.Copper, Relief.Strong);
        c.Paint(Ball(On(0, .56f), 5), Ramp.Cyan, Relief.None);
        c.Lamps.Add(new(On(0, .56f), Ramp.Cyan[Tone.Base], Scale: 1, Power: 1, Halo: 20));
    }

    /// <summary>Lids that are not quite closed.</summary>
    static void Eyes(Canvas c)
    {
        foreach (int side in (int[])[-1, 1])
            for (float u = -.15f; u < .15f; u += .008f)
                for (int i = -1; i <= 1; i++)
                {
                    var p = On(side * .36f + u, .02f + u * u * 2.4f) + V(0, i);
                    c.Dot(p.X, p.Y, i == 0 && MathF.Abs(u) < .12f ? Ramp.Cyan : Ramp.Rubber, i == 0 ? Tone.Lit : Tone.Shadow);
                }
    }

    /// <summary>Sand that runs out of one eye for ever.</summary>
    static void Tears(Canvas c, int frame)
    {
        var eye = On(-.4f, .02f);
        for (int y = 0; y < 60; y++)
            for (int x = 0; x < 3 + y / 16; x++)
            {
                // The sand falls 2 pixels a frame: in eight frames 16, after which its pattern repeats.
                int grain = (y - frame * 2 + 64) % 16;
                if (Noise.Hash(x, grain, seed: 151) <= .2f + y * .004f) continue;
                c.Dot(eye.X + x - 1 - y * .05f, eye.Y - y, DesertRamps.Sand,
                    Noise.Hash(x, grain, seed: 152) > .7f ? Tone.High : Tone.Base);
            }
    }
}
