using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>One of the pet lab's two couriers: a pale egg on one nozzle, with visor and aerial, and a winch for a nose.</summary>
static class TwinSheets
{
    /// <summary>Frames in which its legs come down for a landing, and in which it falls asleep on them.</summary>
    const int LegFrames = 5, SleepFrames = 8;

    public static readonly Sheet
        Fly = Of("twin_fly", frames: 1, _ => (0, 0)),
        Legs = Of("twin_legs", LegFrames, frame => (frame / (LegFrames - 1f), 0)),
        Sleep = Of("twin_sleep", SleepFrames, frame => (1, frame / (SleepFrames - 1f)));

    /// <param name="pose">For each frame, how far the legs are down and how deep the courier sleeps, 0 to 1.</param>
    static Sheet Of(string name, int frames, Func<int, (float Legs, float Asleep)> pose) =>
        new(name, 30, 30, frames, foot: (15, 0), (c, frame) =>
    {
        var (legs, asleep) = pose(frame);
        var p = new Piece(-15, 0, 30, 30, seed: 2);
        float sunk = MathF.Round(2 * asleep);
        p.Add(Poly(-5, 2, -3, 8, 3, 8, 5, 2).Moved(0, -sunk / 2), Ramp.Copper);
        foreach (int side in (int[])[-1, 1]) Leg(p, side, legs, sunk);
        Body(p, V(-1, 13 - sunk), asleep);
        p.Put(c, relief: 0);
    });

    /// <summary>down: how far the leg is out for a landing, 0 to 1. sunk: pixels by which the body has sunk on it.</summary>
    static void Leg(Piece p, int side, float down, float sunk)
    {
        Vector2 hip = V(side * 6 - .5f, 9 - sunk), foot = Vector2.Lerp(V(side * 7 - .5f, 6), V(side * 9 - .5f, 1), down);
        p.Mark(Rod(hip, foot, 1), Ramp.SteelLight.Brighter(.5f));
        p.Mark(Box(MathF.Round(foot.X) - 2, MathF.Round(foot.Y) - 1, 4, 2), Ramp.Hazard);
    }

    static void Body(Piece p, Vector2 at, float asleep)
    {
        var tip = at + Vector2.Lerp(V(-4, 13), V(-10, 9), asleep);
        // The aerial, which droops as it falls asleep, and the tail fin.
        p.Wire(at + V(-2, 6), tip, Ramp.SteelLight, Tone.Lit);
        p.Mark(Ball(tip, 1.6f), (asleep < .8f ? Ramp.Amber : Ramp.Copper).Brighter(.5f));
        p.Add(Poly(-7, 2, -12, 6, -12, -1, -7, -3).Moved(at.X, at.Y), Ramp.Leaf.Brighter(.5f), relief: 0);
        p.AddSmooth(Pod(at, 9, 7.5f, boxy: 2.3f), Hull.Brighter(1));
        p.Coat(Box(at.X - 10, at.Y - 5, 20, 2), Ramp.Leaf, onlyOn: Hull);
        // The face with two eyes.
        p.Mark(Pod(at + V(3.5f, 1.5f), 5.5f, 3.6f, boxy: 2.8f), Ramp.Rubber.Darker(.5f));
        int open = (int)MathF.Round(3 * (1 - asleep));
        foreach (int x in (int[])[1, 5])
            SetTones(p, Box(at.X + x, at.Y, 2, Math.Max(open, 1)), open > 0 ? Ramp.Cyan : Ramp.Glass, (_, _) => 2.5f);
        p.AddSmooth(Ball(at + V(10, -4), 2.7f), Brass.Brighter(.5f));
        p.Dot(at.X + 10, at.Y - 4, Ramp.Rubber, Tone.Base);
    }
}
