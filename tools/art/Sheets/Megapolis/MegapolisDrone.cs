using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>A drone that hauls a crate on ropes. The crate swings after it; the foot point is below the crate.</summary>
[NotInGame]
static class MegapolisDrone
{
    public static readonly Sheet Sheet = new("hauling_drone", 84, 80, frames: 16, foot: (42, 3), Paint);

    static void Paint(Canvas c, int frame)
    {
        var (sin, cos) = MathF.SinCos(frame * MathF.Tau / 16);
        float rise = MathF.Round(sin * 1.5f), swing = MathF.Round(cos * 1.6f);
        Vector2 at = V(0, 61 + rise), load = V(swing, rise + (frame % 8 < 4 ? 0 : 1));
        Rotor(c, at + V(-15, 7), reach: 9, frame + 1, brighter: -1);
        Rotor(c, at + V(17, 7), reach: 9, frame, brighter: -1);

        // The load: a crate under a net, roped up at four corners.
        foreach (int side in (int[])[-1, 1])
        {
            c.Line(at + V(side * 3, -9), load + V(side * 6, 20), Ramp.Bark, Tone.Base);
            c.Line(at + V(side * 4, -9), load + V(side * 14, 20), Ramp.Bark, Tone.Lit);
        }
        c.Paint(Box(load.X - 15, load.Y + 1, 30, 19), Ramp.Teal, Relief.Strong);
        c.Paint(Box(load.X - 15, load.Y + 17, 30, 3), Ramp.Ivory, Relief.Soft);
        foreach (int x in (int[])[-10, 7]) c.Paint(Box(load.X + x, load.Y + 1, 3, 19), Ramp.Bark, Relief.Soft);
        c.ToneRows(load + V(-4, 6), Ramp.Ivory, "...3...", "..333..", ".3.3.3.", "...3...", "...3...");

        // The machine: a yellow shell, a winch below, a big eye, two rotors on arms.
        c.Paint(Box(-5, at.Y - 11, 10, 5), Ramp.SteelDark, Relief.Strong);
        c.Paint(Capsule(at + V(-24, 1), at + V(24, 1), 2.2f), Ramp.Steel, Relief.Strong);
        var shell = Pod(at, 14, 8.5f, boxy: 2.6f);
        c.Paint(shell, Ramp.Hazard, Relief.Strong);
        c.Paint(shell.And(Box(-20, at.Y - 10, 40, 7)), Ramp.SteelDark);
        c.Paint(Box(-8, at.Y, 6, 5), Ramp.Ivory);
        c.Paint(Ball(at + V(8, 0), 5), Ramp.SteelDark, Relief.Strong);
        c.Light(at + V(8.5f, 0), radius: 2.8f, Ramp.Cyan, lightScale: .4f, power: .7f);
        Rotor(c, at + V(-27, 4), reach: 12, frame, brighter: 0);
        Rotor(c, at + V(27, 4), reach: 12, frame + 1, brighter: 0);
        c.Light(V(0, at.Y - 12), radius: 1.5f, Ramp.Amber, lightScale: .8f);
        if (frame % 8 < 3) c.Light(at + V(-13, -2), radius: 1, Ramp.Alarm, lightScale: .2f, power: .6f);
    }

    /// <summary>A ring seen from the side, and above it the blades: long in even frames, short in odd ones.</summary>
    /// <param name="brighter">Steps by which the ring's colours are lighter.</param>
    static void Rotor(Canvas c, Vector2 at, float reach, int frame, int brighter)
    {
        c.Paint(Pod(at, reach, 3.4f, boxy: 3.2f), Ramp.Steel.Brighter(brighter), Relief.Strong);
        c.Paint(Box(at.X - reach + 2, at.Y - 1, reach * 2 - 4, 1), Ramp.Rubber, Relief.None);
        c.Paint(Box(at.X - 1, at.Y + 2, 3, 3), Ramp.SteelDark);
        float blade = frame % 2 == 0 ? reach : reach * .45f;
        c.Line(at + V(-blade, 5), at + V(blade, 5), Ramp.Shine, Tone.Lit);
    }
}
