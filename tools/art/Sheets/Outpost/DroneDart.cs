using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.SeedPod;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The beacon that brings an outpost's drones: a finned dart on a drill. It sticks 16 pixels deep in the ground.
/// </summary>
static class DroneDart
{
    /// <summary>Lights on its ladder, and frames in which it opens and folds up.</summary>
    const int Lights = 6, MoveFrames = 7;

    /// <summary>Hinge of its hatch.</summary>
    static readonly Vector2 Hinge = V(-11, 32);

    public static readonly Sheet[] All =
    [
        Strip("dark", frames: 1,          (p, _) => Dart(p, lit: -1)),
        Strip("idle", frames: Lights + 2, (p, f) => Dart(p, lit: f)),
        Strip("open", frames: MoveFrames, (p, f) => Dart(p, Lights, open: f / (MoveFrames - 1f))),
        Strip("fold", frames: MoveFrames, (p, f) => Dart(p, Lights - 1 - f, folded: f / (MoveFrames - 1f))),
        Strip("shine", frames: Lights + 2, Shine),
    ];

    static Sheet Strip(string name, int frames, Action<Piece, int> build) =>
        new("outpost_beacon_" + name, 64, 108, frames, foot: (32, 0), (c, f) =>
        {
            var p = new Piece(-32, 0, 64, 108, seed: 4);
            build(p, f);
            p.Put(c);
        });

    /// <summary>How dust glows around a lamp, from afar to near.</summary>
    static readonly Ramp[] Halo = [Glow(.28f), Glow(.55f)];

    static Ramp Glow(float opacity) => new(0x2C9CD0, 0x3CB4E4, 0x5CCCF4, 0x8CE4FC) { Opacity = opacity };

    /// <summary>The lights of the frame "idle" as they shine through dust, which glows around each.</summary>
    static void Shine(Piece p, int lit)
    {
        for (int near = 0; near < Halo.Length; near++)
            for (int i = 0; i <= lit && i < Lights; i++)
                p.Mark(Ball(RungAt(i), 11 - 4 * near), Halo[near]);
        for (int i = 0; i <= lit && i < Lights; i++) Rung(p, i, lit);
        if (lit < Lights) return;
        p.Mark(Ball(V(0, 103), 4), Ramp.Alarm.Darker(.5f));
        p.Mark(Ball(V(0, 103), 2), Ramp.Alarm.Brighter(2));
    }

    /// <summary>Middle of a light of the ladder, counted from below.</summary>
    static Vector2 RungAt(int i) => V(5, 28 + 8 * i);

    static void Rung(Piece p, int i, int lit)
    {
        var at = RungAt(i);
        p.Mark(Chamfer(at.X - 4, at.Y - 3, 8, 6, cut: 2, cutBelow: 2), i <= lit ? Ramp.Energy : BlueSteel.Darker(1));
        p.Mark(Box(at.X - 2, at.Y - 1, 4, 2), (i <= lit ? Ramp.Cyan : BlueSteel).Brighter(i == lit ? 3 : 1));
    }

    /// <param name="lit">The highest light on its ladder that is on: −1 for none, Lights or more for the aerial's too.</param>
    /// <param name="open">How far its hatch is open, from 0 to 1.</param>
    /// <param name="folded">How far aerial and fins are folded in, from 0 to 1.</param>
    static void Dart(Piece p, int lit, float open = 0, float folded = 0)
    {
        var hull = new RoundBody((At: 22, Radius: 10), (28, 12), (58, 12), (76, 8), (84, 5));
        float top = 103 - 17 * folded, span = 23 - 12 * folded;
        // Aerial and fins.
        p.Mark(Box(-1, 82, 2, top - 82), Ramp.SteelLight.Brighter(1));
        p.Mark(Ball(V(0, top), 2), (lit >= Lights ? Ramp.Alarm : Red).Brighter(1));
        foreach (int side in (int[])[-1, 1])
            p.Add(Sided(side, 6, 56, span - 3, 72, span, 92 - 6 * folded, 4, 80), Red.Brighter(.5f));

        // The drill with its thread.
        var drill = new RoundBody((At: 1, Radius: .6f), (24, 10));
        p.AddRound(drill, Ramp.SteelLight.Brighter(.5f));
        for (int y = 2; y < 24; y += 5) p.Brighten(Rod(V(-11, y - 2), V(11, y + 3), .8f).And(drill.Body), -1.5f);
        p.AddRound(hull, Enamel.Brighter(1));
        p.Coat(hull.Part(22, 31), Soot.Brighter(.5f));
        p.Coat(hull.Part(74, 86), Ramp.Teal.Darker(.5f));
        p.HazardStripes(hull.Part(50, 54), every: 6);
        foreach (int y in (int[])[22, 72]) p.AddSmooth(hull.Part(y, y + 2, thicker: 1), BlueSteel.Brighter(1));
        p.Seedling(V(-6, 62), 8, Ramp.Leaf.Darker(.5f));
        // The ladder of lights, and the hatch.
        p.Recess(Box(0, 24, 10, 49), Ramp.Rubber.Darker(1), deep: 1);
        for (int i = 0; i < Lights; i++) Rung(p, i, lit);

        p.Recess(Box(-12, 32, 11, 15), (open > 0 ? Ramp.WindowLight : Ramp.Teal).Brighter(.5f));
        if (open <= 0) return;
        // The ramp that swings out of the hatch.
        var hatchRamp = Box(Hinge.X - 1, Hinge.Y, 3, 17).Turned(Hinge, open * 1.8f);
        p.Add(hatchRamp, Ramp.Teal.Brighter(1));
        p.Coat(Box(Hinge.X - 1, Hinge.Y + 13, 3, 4).Turned(Hinge, open * 1.8f).And(hatchRamp), Ramp.Hazard);
    }
}
