using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Three wires that grow from the claw to the dome, hold on to the glass by suction cups, and fall off again.</summary>
static class HeartWires
{
    const int Wide = 92, High = 128;

    /// <summary>
    /// Frames in which the wires grow to the glass, and the frames after them, in which they fall off. The game repeats both
    /// numbers (PlinthArm.WIRES_ATTACH and WIRES_DETACH).
    /// </summary>
    const int Attach = 36, Detach = 18;

    /// <summary>
    /// Frames in which a wire grows to the glass, and in which it falls off; frames by which each wire falls later than the last.
    /// </summary>
    const int Growing = 22, Falling = 12, FallDelay = 2;

    /// <summary>
    /// Where the wires begin, counted from a point at the plinth's foot, 105 pixels left of its middle (PlinthArm.WIRES_X).
    /// </summary>
    static readonly Vector2 Claw = V(-17, 38);

    /// <summary>
    /// For each wire its end on the glass, from the same point as Claw, the frame in which it begins to grow, and its sag in pixels.
    /// </summary>
    static readonly (Vector2 End, int Begins, float Sag)[] Ways = [(V(17, 58), 0, 9), (V(18, 82), 6, 12), (V(20, 106), 12, 15)];

    public static readonly Sheet
        Lines = new("plinth_wires", Wide, High, Attach + Detach, foot: (Wide / 2, 0), (c, frame) => Paint(c, frame, cups: false)),
        Cups = new("plinth_wires_cups", Wide, High, Attach + Detach, foot: (Wide / 2, 0),
            (c, frame) => Paint(c, frame, cups: true));

    static void Paint(Canvas c, int frame, bool cups)
    {
        for (int i = 0; i < Ways.Length; i++)
        {
            var (glass, begins, sag) = Ways[i];
            float grown = Noise.Ease(Math.Clamp((frame - begins) / (float)Growing, 0, 1));
            float fallen = frame < Attach ? 0 : Math.Clamp((frame - Attach - i * FallDelay) / (float)Falling, 0, 1);
            if (grown <= 0 || fallen >= 1) continue;

            // A wire's end rises in an arc to the glass. Once it is let go, it swings down and is drawn in.
            var end = Vector2.Lerp(Claw, glass, grown) + V(0, MathF.Sin(grown * MathF.PI) * 10);
            end = Vector2.Lerp(end, Claw + V(6, -10), fallen) - V(0, MathF.Sin(fallen * MathF.PI) * 16);
            if (cups) Cup(c, end, grown >= 1 && fallen == 0);
            else
            {
                c.Line(Claw, end, Ramp.Rubber, Tone.Base, sag: sag * (.4f + .6f * grown));
                c.Line(Claw + V(0, 1), end + V(0, 1), i == 1 ? Ramp.Copper : Ramp.Steel, Tone.Lit,
                    sag: sag * (.4f + .6f * grown));
            }
        }
    }

    static void Cup(Canvas c, Vector2 at, bool holds)
    {
        c.Paint(Capsule(at + V(-3, 0), at, 1.5f), Ramp.Steel, Relief.Strong);
        c.Paint(Ball(at + V(1, 0), 1.6f, 3.4f), Ramp.RedCloth, Relief.Strong);
        if (holds) c.Dot(at.X - 2, at.Y, Ramp.Cyan, Tone.High);
    }
}
