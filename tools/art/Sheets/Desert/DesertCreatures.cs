using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A flea and a whale of the sand. Both face right. The game's are <see cref="SandFleaSheets"/> and
/// <see cref="SandwhaleSheets"/>.
/// </summary>
[NotInGame]
static class DesertCreatures
{
    /// <summary>Frames of the flea's hop.</summary>
    const int HopFrames = 12;

    /// <summary>First frames of the hop, in which the flea is on the ground.</summary>
    const int Landed = 4;

    /// <summary>Frames of the whale's roll.</summary>
    const int RollFrames = 24;

    public static readonly Sheet
        Flea = new("desert_flea", 52, 54, HopFrames, foot: (26, 3), Hop),
        Whale = new("desert_whale", 272, 84, RollFrames, foot: (136, 2), Roll);

    /// <summary>In 12 frames the ground passes by 48 pixels: four frames to crouch and push, eight in the air.</summary>
    static void Hop(Canvas c, int frame)
    {
        bool down = frame < Landed;
        // On the ground the flea goes back with it, 4 pixels a frame; in the air it gets ahead again.
        float t = down ? 0 : (frame - Landed + 1f) / (HopFrames - Landed + 1), x = down ? 6 - 4 * frame : float.Lerp(-6, 6, t);
        // The hop is 22 pixels high (a quarter of 88).
        var at = V(x, down ? frame switch { 0 => 9, 1 => 7, 2 => 8, _ => 12 } : 12 + 88 * t * (1 - t));
        var toe = down ? V(x - 3, 0) : at + Vector2.Lerp(V(-23, -9), V(-3, -12), t);
        var front = down ? V(x + 9, 0) : at + V(8, -8);

        // The far legs, the head with its feelers, the shell, and the near legs.
        Leg(c, at + V(-1, -2), toe + V(4, 0), brighter: -1);
        c.Paint(Capsule(at + V(4, -4), front + V(-3, 1), 1), Ramp.Violet.Darker(1));
        c.Paint(Ball(at + V(9, -1), 5), Ramp.Violet.Brighter(1), Relief.Strong);
        c.ToneRows(at + V(10, -1), Ramp.Maw, "343", "334", "232");
        foreach (int i in (int[])[0, 3])
            c.Line(at + V(10 + i, 4 - i / 2), at + V(15 + i, 9 - i - (down ? 0 : 2)), Ramp.Violet, Tone.Base);
        c.Paint(Capsule(at + V(-6, -1), at + V(2, 1), 5, 7.6f), DesertRamps.Bone.Brighter(1), Relief.Strong);
        for (int i = 0; i < 3; i++) c.Line(at + V(i * 5 - 7, 4 + i), at + V(i * 5 - 8, -4), DesertRamps.Bone, Tone.Base);
        c.Paint(Capsule(at + V(6, -4), front + V(0, 1), 1), Ramp.Violet);
        Leg(c, at + V(-4, -1), toe, brighter: 0);
        c.Lamps.Add(new(at + V(12, 1), Ramp.Maw[Tone.Base], Scale: .2f, Power: .5f, Halo: 6));
    }

    /// <summary>The great hind leg, folded like a spring.</summary>
    static void Leg(Canvas c, Vector2 hip, Vector2 toe, int brighter)
    {
        var knee = Knee(hip, toe + V(0, 1), thigh: 10, shin: 12, side: -1);
        c.Paint(Capsule(knee, toe + V(0, 1), 1.1f, .8f), Ramp.Violet.Brighter(brighter), Relief.Strong);
        c.Paint(Capsule(hip, knee, 2.8f, 1.4f), Ramp.Violet.Brighter(brighter + 1), Relief.Strong);
    }

    /// <summary>Radius in pixels of the circle along which the whale rolls.</summary>
    const float Radius = 100;

    /// <summary>Radians of that circle from the whale's head to its tail.</summary>
    const float BodyArc = 1.9f;

    /// <summary>Middle of that circle, deep in the sand.</summary>
    static readonly Vector2 Pivot = V(0, -88);

    /// <summary>All of the frame that lies above the sand.</summary>
    static readonly Form Above = Box(-136, 0, 272, 84);

    /// <summary>A back as long as a house comes out of the sand, rolls over and goes down again.</summary>
    static void Roll(Canvas c, int frame)
    {
        // The head's place on the circle in radians. It comes up on the left and goes down on the right; the body follows it.
        float head = 2.5f - (frame + 1) * (1.8f + BodyArc) / (RollFrames + 1);
        static float Thick(float s) => s is <= 0 or >= 1 ? 0 : 40 * MathF.Pow(MathF.Sin(MathF.Pow(s, .6f) * MathF.PI), .6f) + 2;
        // A point of the body. s: from 0 at the head to 1 at the tail. off: from 0 on its middle line to 1 on its back.
        Vector2 On(float s, float off)
        {
            var (sin, cos) = MathF.SinCos(head + s * BodyArc);
            return Pivot + V(cos, sin) * (Radius + off * Thick(s));
        }

        Form back = new(V(-136, 0), V(136, 84), p =>
        {
            var d = p - Pivot;
            float thick = Thick((MathF.Atan2(d.Y, d.X) - head) / BodyArc), off = (d.Length() - Radius) / Math.Max(1, thick);
            return thick == 0 || MathF.Abs(off) > 1 || p.Y < 0 ? null
                : new Vector3(d / d.Length() * off, MathF.Sqrt(1 - off * off));
        });
        // The fin on its back.
        c.Paint(Horn(On(.56f, .8f), On(.58f, 1.3f), On(.68f, 1.5f), 7, 1.5f).And(Above), Ramp.Violet, Relief.Strong);
        c.Paint(back, Ramp.Violet, Relief.Strong);
        // Bony knuckles along its back, and a row of pink lights below them.
        for (float s = .1f; s < .93f; s += .055f)
        {
            var knuckle = Ball(On(s, .96f), 5 - 5 * MathF.Abs(s - .4f));
            if (s is < .5f or > .62f) c.Paint(knuckle.And(Above), DesertRamps.Bone, Relief.Strong);
            c.Paint(Ball(On(s, .55f), 1.6f).And(Above).And(back), Ramp.Maw, Relief.None);
        }
        for (float s = .1f; s < .9f; s += .004f)   // long folds
            foreach (float off in (float[])[.72f, .36f])
                if (back.NormalAt(On(s, off)) != null)
                    c.Brighten((int)MathF.Floor(On(s, off).X), (int)MathF.Floor(On(s, off).Y), by: -1);
        for (int i = 0; i < 16; i++)   // sand that runs off its sides
        {
            var from = On(.1f + i * .052f, .9f);
            for (int y = 0; y < 10 + i * 7 % 18; y++)
            {
                // Grains and gaps fall 3 pixels a frame, and take turns every 9 pixels.
                bool gap = (y + i * 5 - frame * 3 + 72) % 9 <= 2;
                if (gap || back.NormalAt(from - V(0, y)) == null) continue;
                c.Dot(from.X + (i % 3 == 0 ? y % 2 : 0), from.Y - y, DesertRamps.Sand, y < 5 ? Tone.High : Tone.Lit);
            }
        }
        var emerged = Enumerable.Range(-130, 261).Where(x => back.NormalAt(V(x + .5f, 2.5f)) != null).ToArray();
        if (emerged.Length == 0) return;
        foreach (int x in (int[])[emerged[0], emerged[^1]]) Splash(c, x, frame, Math.Min(1, emerged.Length / 60f));
    }

    /// <summary>Paints the sand that heaps up and flies where a creature breaks through.</summary>
    static void Splash(Canvas c, int x, int frame, float size)
    {
        c.Paint(Ball(V(x, 0), 19 * size, 8 * size).And(Above), DesertRamps.Sand, Relief.Strong);
        c.Paint(Ball(V(x + 9, 0), 12 * size, 5 * size).And(Above), DesertRamps.Sand);
        for (int i = 0; i < 34; i++)
        {
            float t = (i * .31f + frame * .14f) % 1, side = Noise.Roll(i, 0, seed: 221) * 2 - 1;
            // Each grain flies up to 20 pixels high (a quarter of 80).
            c.Dot(x + side * t * 26 * size, 5 + 80 * t * (1 - t) * (.5f + .5f * Noise.Roll(i, 1, seed: 221)) * size,
                DesertRamps.Grain, 2 + i % 3);
        }
    }
}
