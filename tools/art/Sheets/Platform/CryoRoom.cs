using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PlatformRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The inside of the platform's habitat: cold blue at the pods, warm at the locker. X counts from the platform's left end, as for
/// the game, which has the places of pods, locker and door in DomeLounge.Cryo.
/// </summary>
static class CryoRoom
{
    /// <summary>X of the room's middle.</summary>
    const int Middle = 188;

    /// <summary>Half the width of the room's pictures.</summary>
    const int Half = 81;

    /// <summary>Frames in which the door opens, and in which a new suit is printed.</summary>
    const int DoorFrames = 10, PrintFrames = 30;

    static readonly Form Pane = Ball(V(196, 25), 7.5f).Flat();

    public static readonly Sheet Inside = new("secret_hab_in", 2 * Half, 52, frames: 1, foot: (Half, 4), (c, _) =>
    {
        var p = new Piece(Middle - Half, -4, 2 * Half, 52, seed: 6);
        p.Add(Chamfer(108, -3, 160, 50, cut: 13, cutBelow: 3), Enamel.Brighter(.5f), relief: 0);
        p.Recess(Chamfer(111, 0, 154, 44, cut: 12), Padding.Brighter(.5f), () =>
        {
            Walls(p);
            PodPlinth(p);
            Locker(p);
            // The window's frame, and a shelf with a plant below it.
            p.Add(Ring(V(196, 25), 10, 7), Enamel.Brighter(.5f), relief: 2);
            p.AddSmooth(Box(188, 9, 16, 2), Bronze.Brighter(.5f), relief: 2);
            p.Mark(Chamfer(197, 11, 4, 3, cut: 0, cutBelow: 1), Red.Brighter(.5f));
            p.Mark(Ball(V(198, 16), 1.6f).Or(Ball(V(200.5f, 15), 1.4f)), Ramp.Leaf.Brighter(1));
        });
        p.Ribs(p.Add(Box(111, -3, 154, 3), BlueSteel.Brighter(1), relief: 0), every: 4);
        // The window is a hole, down to the plant in front of it.
        p.Break(Pane.Less(Box(0, 0, 999, 18)));
        p.Put(c, V(-Middle, 0));
    });

    /// <summary>The window alone: through it the game shows the space outside.</summary>
    public static readonly Sheet Windows = new("secret_hab_win", 2 * Half, 52, frames: 1, foot: (Half, 4),
        (c, _) => c.Paint(Pane.Moved(-Middle, 0), Enamel, Relief.None), outlined: false);

    /// <summary>The door of this room and of the platform's garden. Its leaf rolls up from a lit passage.</summary>
    public static readonly Sheet Door = new("dome_door", 24, 30, DoorFrames, foot: (12, 0), (c, frame) =>
    {
        var p = new Piece(-12, 0, 24, 30);
        float up = MathF.Round(21 * Noise.Ease(frame / (DoorFrames - 1f)));
        p.Add(Chamfer(-10, 0, 20, 26, cut: 5), BlueSteel.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(-7, 0, 14, 22, cut: 3), Ramp.WindowLight.Darker(.5f), deep: 1, () =>
        {
            for (int i = 0; i < 3; i++) p.Brighten(Ball(V(0, 4), 8 - i * 2, 18 - i * 5), .5f);
            p.Add(Box(-7, up, 14, 22), Ramp.Teal.Brighter(.5f), relief: 2);
            p.HazardStripes(Box(-7, up, 14, 2), every: 4);
            p.Porthole(V(0, up + 14), 2.5f);
        });
        p.Mark(Box(-2, 23, 4, 2), (frame == 0 ? Ramp.Amber : Ramp.Green).Brighter(1));
        p.Put(c);
    });

    public static readonly Sheet Suit = new("locker_suit", 18, 21, frames: 1, foot: (9, 1),
        (c, _) => Astronaut.Paint(c, Posture.Stands with { Turn = 2, NearHand = V(-4, 4), FarHand = V(3, 4) }));

    public static readonly Sheet SuitPrint = new("locker_suit_print", 18, 25, PrintFrames, foot: (9, 0),
        (c, frame) => Printing.Paint(c, Suit, frame / (PrintFrames - 1f), tall: 18), outlined: false);

    static void Walls(Piece p)
    {
        p.Panel(Box(111, 7, 154, 31), new(TileWide: 10, TileHigh: 8, Staggered: false));
        p.Add(Box(111, 0, 154, 7), Ramp.Teal.Darker(1), relief: 0);
        // The light around the pods.
        for (int i = 0; i < 2; i++) p.Brighten(Ball(V(152, 22), 44 - i * 10, 26 - i * 6), .5f);
        p.Pipe(r: 1.5f, Bronze, V(111, 41), V(265, 41));
        foreach (int x in (int[])[183, 234])
            p.Ribs(p.AddSmooth(Box(x, 0, 2, 44), BlueSteel.Brighter(1), relief: 2), every: 5, lying: true);
        // A vent, and a panel with three lights.
        p.Vent(241, 31, 15, 6);
        p.Add(Box(113, 14, 8, 12), BlueSteel);
        for (int i = 0; i < 3; i++) p.Mark(Box(115, 22 - i * 3, 4 - i, 1), (i == 2 ? Ramp.Amber : Ramp.Green).Brighter(1));
    }

    /// <summary>The plinth of the three pods, and the hoses that feed them.</summary>
    static void PodPlinth(Piece p)
    {
        p.Add(Chamfer(121, 0, 62, 8, cut: 2), BlueSteel.Brighter(.5f));
        for (int i = 0; i < 3; i++)
        {
            int x = 132 + 20 * i;
            p.Pipe(r: 1.2f, Ramp.SteelLight, V(x, 34), V(x, 40));
            p.Vent(x - 5, 1, 10, 5);
            if (i < 2) p.Cable(V(x + 6, 31), V(x + 14, 31), sag: 5, Red);
        }
    }

    static void Locker(Piece p)
    {
        p.Add(Chamfer(209, 0, 24, 35, cut: 3), Enamel.Brighter(.5f), relief: 2);
        p.Recess(Chamfer(212, 7, 18, 23, cut: 3), BlueSteel.Darker(1), deep: 1, () =>
        {
            // The light that falls on what is in it.
            p.Coat(Poly(218, 30, 224, 30, 230, 7, 212, 7), Greenery.Brighter(1));
            p.Mark(Box(218, 28, 6, 2), Ramp.Amber.Brighter(2));
        });
        p.HazardStripes(Box(211, 2, 20, 3), every: 4);
        p.Mark(Box(217, 32, 8, 1), Ramp.Amber.Brighter(2));
    }
}
