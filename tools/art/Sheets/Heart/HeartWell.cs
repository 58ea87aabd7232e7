using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// What the tree drinks, and the pipes up to the plinth. It hangs below the ground line: a pocket of clear water deep in the
/// rock. Winter's ground is a frozen sea, so there the pipes end in strainers.
/// </summary>
static class HeartWell
{
    /// <summary>Left columns of the pipes, counted from the middle of the plinth.</summary>
    static readonly int[] Pipes = [-52, -2, 34];

    public static readonly Sheet
        Pocket = Well("plinth_well", c =>
        {
            Cave(c);
            foreach (int x in Pipes) Pipe(c, x);
        }),
        Sea = Well("plinth_well_winter", c =>
        {
            foreach (int x in Pipes)
            {
                c.Paint(Chamfer(x - 2, -50, 8, 9, cut: 2), Ramp.Copper, Relief.Strong);
                for (int i = 0; i < 3; i++) c.Paint(Box(x - 1 + i * 2, -48, 1, 5), Ramp.Copper.Darker(2), Relief.None);
                Pipe(c, x);
            }
        });

    static Sheet Well(string name, Action<Canvas> paint) => new(name, 172, 56, frames: 1, foot: (86, 54), (c, _) => paint(c));

    static void Cave(Canvas c)
    {
        var rock = Pod(V(0, -38), 80, 10, boxy: 2.2f);
        Form cave = rock with { NormalAt = p => rock.NormalAt(p + V(0, Noise.At(p.X * .13f, 0, seed: 50) * 4 - 2)) };
        c.Paint(cave, Ramp.Deep.Darker(1));
        // The water, with glints along its surface.
        c.Paint(cave.And(Box(-86, -52, 172, 13)).Flat(), Ramp.Glass.Darker(1), Relief.None);
        for (int x = -70; x < 70; x++)
            if (Noise.At(x * .3f, 0, seed: 51) > .35f && cave.NormalAt(V(x, -39)) != null)
                c.Dot(x, -40, Ramp.Glass, x % 7 == 0 ? Tone.High : Tone.Lit);
    }

    static void Pipe(Canvas c, int x)
    {
        c.Paint(Drum(x, -44, 4, 43), Ramp.Steel, Relief.Strong);
        for (int y = -30; y < -3; y += 12) c.Paint(Box(x - 1, y, 6, 3), Ramp.Copper);
        c.Dot(x + 1, -22, Ramp.Cyan, Tone.Lit);
    }
}
