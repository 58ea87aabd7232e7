using static Tarnwel.Art.Form;
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The four clamps that hold the rocket. Their first frame grips, their last is drawn back into the tower.
static partial class LaunchGantry
{
    const int ClampFrames = 12;

    /// <summary>Each clamp's height, the x of its jaw when shut and when open, and of its root.</summary>
    static readonly (int Y, int Shut, int Open, int Root)[] Grips =
        [(182, 20, 36, 54), (128, 15, 34, 54), (90, 15, 34, 54), (38, 42, 52, 68)];

    public static readonly Sheet[] Clamps =
    [
        .. Grips.Select((grip, i) => new Sheet("launch_tower_clamp" + i, 72, 44, ClampFrames, foot: (26, 30), (c, frame) =>
            Clamp(grip.Y, MathF.Round(float.Lerp(grip.Shut, grip.Open, frame / (ClampFrames - 1f))), grip.Root)
                .Put(c, -RocketAssembly.CLAMPS[i].At))),

        // All four, shut: the game shows them until RocketAssembly puts those that move in their place.
        Large("launch_tower_arms", c =>
        {
            foreach (var grip in Grips) Clamp(grip.Y, grip.Shut, grip.Root).Put(c);
        }),
    ];

    /// <summary>A clamp at a height. jaw, root: x of the end that holds the rocket, and of the one at the tower.</summary>
    static Piece Clamp(int y, float jaw, int root)
    {
        var p = new Piece(0, y - 34, 90, 48, seed: 2);
        float sleeve = Math.Min(jaw + 10, root - 12);
        // The lowest clamp has neither a cable nor a piston.
        if (y > Floors[1])
        {
            p.Cable(V(jaw + 4, y - 5), V(Left, y - 24), sag: (root - jaw) / 5);
            p.Piston(V(Left + 2, y - 18), V(sleeve + 2, y - 2), barrel: 11, radius: 1.6f, BlueSteel);
        }
        p.AddSmooth(Rod(V(jaw, y), V(root, y), 2), Ramp.SteelLight.Brighter(.5f), relief: 2);
        p.Add(Chamfer(sleeve, y - 4, root - sleeve, 8, cut: 2, cutBelow: 2), Ramp.Hazard.Brighter(.5f), relief: 2);
        p.Recess(Box(sleeve + 3, y - 1, root - sleeve - 10, 2), Ramp.Hazard.Darker(1), deep: 0);
        p.Add(Poly(jaw - 3, y - 7, jaw - 3, y + 7, jaw + 2, y + 7, jaw + 6, y + 2, jaw + 6, y - 2, jaw + 2, y - 7),
            BlueSteel.Brighter(1), relief: 2);
        p.PivotPin(V(root - 4, y), 3);
        return p;
    }
}
