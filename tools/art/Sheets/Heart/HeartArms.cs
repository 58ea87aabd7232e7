using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The tree's plinth takes energy in by the claw on its left, and gives it by the tap on its right. The game
/// stands a mast on either (PlinthArm.AntennaFoot), so the claw's hand and the tap's cup must lie there.
/// </summary>
static class HeartArms
{
    /// <summary>
    /// Out: frames in which an arm comes out, as many as the game's PlinthArm.TAPE_OUT. Loop: frames after them, in which energy
    /// runs along it. These repeat, so the movements in them take 12 or 24 frames.
    /// </summary>
    const int Out = 16, Loop = 24;

    public static readonly Sheet
        Claw = new("plinth_claw", 48, 46, Out + Loop, foot: (24, 0), (c, frame) => PaintClaw(c, frame)),
        Giver = new("plinth_giver", 56, 52, Out + Loop, foot: (28, 0), (c, frame) => PaintGiver(c, frame)),
        Wreck = new("plinth_claw_wreck", 28, 20, frames: 1, foot: (14, 0), (c, _) => PaintWreck(c));

    /// <summary>The broken claw: a stump of the arm, and its hand, still open, with a last blue spark in it.</summary>
    static void PaintWreck(Canvas c)
    {
        c.Paint(Capsule(V(11, 3), V(1, 3), 3.2f, 2.8f), Ramp.Hazard, Relief.Strong);
        c.Paint(Ball(V(8, 3), 2.4f), Ramp.SteelDark, Relief.Soft);
        c.Paint(Drum(-5, 3, 10, 4), Ramp.Steel, Relief.Strong);
        foreach (int side in (int[])[-1, 1])
        {
            c.Paint(Capsule(V(side * 4, 6), V(side * 8, 10), 1.5f, 1.3f), Ramp.Steel, Relief.Soft);
            c.Paint(Capsule(V(side * 8, 10), V(side * 6, 16), 1.3f, .8f), Ramp.SteelLight, Relief.Soft);
        }
        c.Paint(Ball(V(0, 9), 3.2f), Ramp.Energy, Relief.None);
        c.Paint(Ball(V(0, 9.5f), 1.6f), Ramp.Energy.Brighter(2), Relief.None);
    }

    /// <summary>How far the arm is out in a frame, 0 to 1.</summary>
    static float Reach(int frame) => Noise.Ease(Math.Min(frame / (Out - 1f), 1));

    static void PaintClaw(Canvas c, int frame)
    {
        float reach = Reach(frame);
        Vector2 root = V(16, 7), hand = Vector2.Lerp(V(6, 13), V(-12, 29), reach), elbow = Elbow(root, hand, length: 15, side: 1);
        c.Line(hand + V(2, -4), root + V(0, 3), Ramp.Rubber, Tone.Base, sag: 2 + 3 * reach);
        c.Paint(Capsule(root, elbow, 3.6f, 2.8f), Ramp.Hazard, Relief.Strong);
        c.Paint(Capsule(elbow, hand + V(0, -4), 2.8f, 2), Ramp.Hazard, Relief.Strong);
        c.Paint(Ball(elbow, 3.4f), Ramp.Steel, Relief.Strong);
        c.Paint(Ball(elbow, 1.4f), Ramp.SteelDark, Relief.None);
        c.Paint(Drum(hand.X - 4, hand.Y - 5, 8, 4), Ramp.Steel, Relief.Strong);
        // Two fingers, which open on the way out and close and open while it works.
        float grip = frame < Out ? 3 + 2 * reach : 5 - MathF.Abs(MathF.Sin((frame - Out) * MathF.PI / 12)) * 1.6f;
        for (int side = -1; side <= 1; side += 2)
        {
            c.Paint(Capsule(hand + V(side * 3, -2), hand + V(side * (grip + .5f), 1), 1.3f, 1), Ramp.Steel, Relief.Soft);
            c.Paint(Capsule(hand + V(side * (grip + .5f), 1), hand + V(side * (grip - 1), 5), 1, .7f), Ramp.SteelLight,
                Relief.Soft);
        }
        Grains(c, frame, [hand, elbow, root]);
    }

    static void PaintGiver(Canvas c, int frame)
    {
        float reach = Reach(frame);
        Vector2 root = V(-20, 6), cup = Vector2.Lerp(V(-7, 15), V(16, 36), reach),
            elbow = Elbow(root, cup + V(0, -6), length: 20, side: -1);
        c.Paint(Capsule(root, elbow, 3.8f, 3), Ramp.Teal, Relief.Strong);
        c.Paint(Capsule(elbow, cup + V(0, -7), 3, 2.4f), Ramp.Teal, Relief.Strong);
        c.Paint(Ball(elbow, 3.6f), Ramp.Ivory.Brighter(1), Relief.Strong);
        c.Paint(Ball(elbow, 1.4f), Ramp.SteelDark, Relief.None);

        // A glass bulb full of energy below the cup.
        c.Paint(Drum(cup.X - 4, cup.Y - 9, 8, 2), Ramp.Steel, Relief.Strong);
        c.Paint(Ball(cup + V(0, -4), 4.4f), Ramp.Glass, Relief.Strong);
        float full = frame < Out ? reach : .75f + .25f * MathF.Cos((frame - Out) * MathF.PI / 12);
        c.Paint(Ball(cup + V(0, -4), 3.2f).And(Box(cup.X - 5, cup.Y - 8, 10, 1 + 7 * full)), Ramp.Energy, Relief.None);
        c.Paint(Drum(cup.X - 3, cup.Y - 1, 6, 2), Ramp.SteelLight, Relief.Strong);
        Grains(c, frame, [root, elbow, cup + V(0, -8)]);
    }

    /// <summary>Where an arm of two equal parts bends.</summary>
    /// <param name="length">Of each part, in pixels.</param>
    /// <param name="side">1 if the arm bends to the right of the way from root to hand, −1 to the left.</param>
    static Vector2 Elbow(Vector2 root, Vector2 hand, float length, int side)
    {
        var way = hand - root;
        float half = way.Length() / 2, off = MathF.Sqrt(Math.Max(0, length * length - half * half));
        var across = V(-way.Y, way.X) / Math.Max(way.Length(), .01f);
        return root + way / 2 - across * (off * side);
    }

    /// <summary>Energy on its way through the arm, a grain every few pixels.</summary>
    static void Grains(Canvas c, int frame, Vector2[] way)
    {
        if (frame < Out) return;
        for (int i = 0; i < 4; i++)
        {
            // 0 at the beginning of the way, 1 at the elbow, 2 at its end.
            float t = (i + (frame - Out) / 6f) / 4 % 1 * 2;
            var p = t < 1 ? Vector2.Lerp(way[0], way[1], t) : Vector2.Lerp(way[1], way[2], t - 1);
            c.Dot(p.X, p.Y, Ramp.Energy, Tone.High);
            c.Dot(p.X + 1, p.Y, Ramp.Energy, Tone.Lit);
        }
    }
}
