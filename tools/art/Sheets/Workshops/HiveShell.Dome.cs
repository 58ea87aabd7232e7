using static Tarnwel.Art.Form;
using static Tarnwel.Art.HiveRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.ShopFittings;
using static Tarnwel.Art.Turnery;

namespace Tarnwel.Art;

// The coils, the lit cells in the shoulders, and the frames of the three openings.
static partial class HiveShell
{
    /// <summary>A roll of straw around the dome, "tall" pixels high from its lower edge on.</summary>
    /// <param name="wider">Pixels by which it stands out from the dome's outline, to each side.</param>
    static Form Coil(float low, float tall, float wider = 0) => new(V(-110, low), V(110, low + tall), q =>
    {
        // t: −1 at the lower edge, 1 at the upper one. The roll bulges by 2 pixels halfway between, and is drawn in at its edges.
        float t = (q.Y - low) / tall * 2 - 1, half = HalfWidth(q.Y) + wider + 2 - 4 * t * t;
        return MathF.Abs(t) < 1 && MathF.Abs(q.X) < half ? Leaning(q.X / half * .62f, t * .72f + .08f) : null;
    });

    static void Shell(Piece p)
    {
        var holes = Workroom.Or(Doorway(-1)).Or(Doorway(1));
        p.AddSmooth(Ring(V(0, 153), 7, 3.5f), Ramp.SteelLight.Brighter(.5f));
        // Coils of straw, as in an old beehive, with a steel belt around the middle.
        for (int i = 0; i < 4; i++) Wind(Coil(Floor + 14 * i, 14, wider: 10 - 3 * i), i);
        for (int i = 0; i < 4; i++) Wind(Coil(Shoulder + 13 * i, 13), i);
        Wind(Coil(Deck + 1, 12, wider: -9), row: 0);
        Wind(Coil(Deck + 13, 10, wider: -14), row: 1);
        p.AddSmooth(Coil(Belt, Shoulder - Belt, wider: 2).Less(holes), Ramp.SteelDark, relief: 3);

        void Wind(Form coil, int row)
        {
            p.AddSmooth(coil.Less(holes), Honey.Brighter(.5f));
            p.Brighten(coil.And(Box(-110, coil.Min.Y, 220, 1)), -1);
            // Dark, curved seams, 8 pixels apart. 400 only keeps the remainder above 0.
            p.Brighten(coil.Only(q => (Twist(q) + row * 3 + 400) % 8 < 1.1f), -.5f);

            float Twist(Vector2 q) => q.X + 5 * MathF.Sin((q.Y - (coil.Min.Y + coil.Max.Y) / 2) * .2f);
        }
    }

    /// <summary>Glass cells full of light, in the shoulders.</summary>
    static void Cells(Piece p)
    {
        foreach (int side in Sides) p.Light(V(side * 66, 94), radius: .4f, Ramp.Amber, lightScale: .62f);
        // The fuller a cell, the brighter: "full" is 0 to 1 tones.
        foreach (var (x, y, full) in ((int, int, float)[])
            [(-72, 90, 1), (-60, 90, .5f), (-66, 100, 0), (60, 90, 1), (72, 90, 0), (66, 100, 1), (60, 110, .5f)])
        {
            p.AddSmooth(Hexagon(V(x, y), 8), Wax.Brighter(1));
            p.Recess(Hexagon(V(x, y), 5.8f), Ramp.WindowLight.Brighter(full), () => p.Brighten(Box(x - 6, y - 6, 12, 5), by: 1));
        }
        p.Display((int)Hive.WINDOW0.X, (int)Hive.WINDOW0.Y, wide: 5, high: 4, Ramp.Ivory);
    }

    static void Frames(Piece p)
    {
        var arch = Poly(-50, Floor, -50, 102, -18, 135, 18, 135, 50, 102, 50, Floor);
        p.Add(arch.Less(Workroom), Ramp.Ivory.Brighter(1));
        // The edges at which the lid's two halves meet.
        foreach (int side in Sides) p.Add(Box(side * 1.5f - 1.5f, 131, 3, 22), Ramp.Steel.Brighter(.5f));
        foreach (int side in Sides)
        {
            // A gate's frame, the socket of a leg that holds the drone, and a box in which cables end.
            p.Add(Chamfer(side * GateX - 18, Floor, 36, 66, cut: 9).Less(Doorway(side)), Ramp.Steel.Brighter(.5f));
            p.Add(Chamfer(side * 61 - 8, 123, 16, 6, cut: 0, cutBelow: 3), Ramp.SteelDark.Brighter(.5f), relief: 2);
            p.Rivets(V(side * 48 - .5f, 22), V(side * 48 - .5f, 96), every: 12);
            p.Add(Chamfer(side * GateX - 5, 77, 10, 4, cut: 1.5f), Ramp.SteelDark.Brighter(.5f));
            p.Add(Chamfer(side * 86 - 3, 81, 6, 10, cut: 1.5f, cutBelow: 1.5f), Ramp.SteelDark.Brighter(.5f));
            // Each socket begins at its lamp's pixel, and reaches one pixel further up and towards the middle.
            foreach (var lamp in Hive.RIM_LAMPS)
                p.Recess(Box(side * lamp.X - (side + 1) / 2, lamp.Y, 2, 2), Wax.Brighter(1.5f), deep: 0);
        }
    }
}
