using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WarArmour;
using static Tarnwel.Art.WarFittings;
using static Tarnwel.Art.WarRamps;

namespace Tarnwel.Art;

/// <summary>The institute's assembly hall. Half its vault has come down, and shows a titan that was never finished.</summary>
static class InstituteHall
{
    public static Ramp Stone => Ramp.Rock.Stained(Pale);

    /// <summary>The plates of which the vault is built.</summary>
    static readonly Tiling tiling = new(TileWide: 26, TileHigh: 17, Staggered: false);

    /// <summary>Middle of the vault, from the middle of the institute's foot.</summary>
    static readonly Vector2 middle = V(-270, 60);

    /// <summary>Lamplight in dust, in 24 steps from thin to thick.</summary>
    static readonly Ramp[] haze =
        [.. Enumerable.Range(1, 24).Select(step => new Ramp(0xF0A04C, 0xF0A04C, 0xF0A04C, 0xF0A04C) { Opacity = step * .02f })];

    static Form Vault => Pod(middle, 156, 136, boxy: 2.5f).And(Box(-430, 0, 330, 200));

    /// <summary>What is missing of the near half of the vault, and of the far half.</summary>
    static Form NearHole => tiling.Touching(Ball(V(-336, 140), 74, 42).Turned(V(-336, 140), .5f));
    static Form FarHole => tiling.Touching(Bite(V(-376, 172), 42, 30, seed: 4));

    public static void Build(Piece p)
    {
        p.Panel(p.Mark(Vault.Less(FarHole).Flat(), Hull.Stained(Iron).Darker(.5f)), tiling);
        for (int x = -400; x < -260; x += 62)
            p.Truss(V(x, 0), V(x, Piece.Cells(Vault.And(Box(x, 0, 1, 200))).First().Y - 3), deep: 7, Rust);
        p.Add(Vault.Less(Pod(middle, 151, 131, boxy: 2.5f)).Flat(), Rust.Brighter(.5f));
        Prototype(p);
        var roof = p.Add(Vault.Less(NearHole).And(Box(-430, 68, 330, 140)), Hull.Brighter(.5f), relief: 5);
        p.Panel(roof, tiling);
        foreach (int x in (int[])[-222, -170]) p.AddSmooth(roof.And(Box(x, 68, 4, 140)), Iron.Brighter(.5f), relief: 2);
        p.Stencil("00", -212, 96, size: 5, Pale.Brighter(.5f));
        LowerWall(p);
    }

    /// <summary>The prototype, whose bare head and shoulder hang from the crane.</summary>
    static void Prototype(Piece p)
    {
        // The crane's beam, trolley and ropes.
        p.Add(Box(-400, 158, 250, 7).And(Vault), Ramp.Hazard.Darker(.5f), relief: 3);
        p.Add(Chamfer(-348, 152, 24, 8, cut: 1, cutBelow: 2), Iron.Brighter(.5f), relief: 2);
        foreach (int x in (int[])[-344, -328]) p.Wire(V(x, 152), V(x, 128), Ramp.SteelLight, Tone.Base);
        // Shoulders and neck.
        p.Add(Plate(rim: 3, -384, 60, -378, 96, -356, 104, -306, 104, -292, 92, -290, 60), Iron, relief: 3);
        p.Ribs(p.AddSmooth(Drum(-346, 94, 22, 16), Ramp.Rubber.Brighter(1)), every: 3, lying: true);
        // The head: dark inside, an eye, skull and jaw.
        p.Mark(Plate(rim: 1, -344, 126, -318, 124, -318, 106, -338, 106), Ramp.Rubber.Darker(1));
        p.AddSmooth(Ring(V(-326, 115), 6, 4), Ramp.Steel);
        p.Add(CastPlate(rim: 3, -354, 118, -352, 128, -343, 135, -328, 134, -317, 127, -311, 116, -323, 118, -338, 121),
            Primer.Brighter(1), relief: 3);
        p.Add(Plate(rim: 1.5f, -352, 104, -352, 117, -339, 118, -331, 108, -333, 100, -347, 100), Primer.Brighter(.5f),
            relief: 2);
        Hub(p, V(-370, 92), 12);
    }

    static void LowerWall(Piece p)
    {
        p.Concrete(p.Add(Poly(-428, 0, -424, 72, -110, 72, -110, 0), Stone, relief: 3, bevel: 2),
            new(TileWide: 52, TileHigh: 24));
        p.Add(Box(-427, 66, 317, 6), Stone.Brighter(1), relief: 4);
        for (int x = -404, bay = 0; x < -130; x += 52, bay++)
        {
            var (pane, at) = (Chamfer(x + 12, 26, 28, 32, cut: 7), V(x + 26, 46));
            if (bay is 1 or 2) p.Window(pane, Ramp.Glass, paneWidth: 6, () => Smash(p, at, r: 14));
            else p.Window(pane, bay is 3 or 4 ? Ramp.WindowLight : Ramp.Glass, paneWidth: 6);
            p.Add(Plate(rim: 2, x - 7, 0, x - 4, 78, x + 4, 78, x + 7, 0), Stone.Brighter(1), relief: 4);
        }
        Moss(p, V(-424, 72), V(-372, 72), hangs: 26);
        // Plates of a hull that lean against the wall.
        p.Add(Plate(rim: 1, -346, 0, -330, 27, -306, 22, -318, 0), Hull.Brighter(.5f), relief: 4);
        p.Add(Plate(rim: 1, -312, 0, -290, 15, -268, 6, -270, 0), Hull, relief: 3);
    }

    /// <summary>Breaks a hole into a pane. Its shape and place depend on where the pane is, so no two are alike.</summary>
    public static void Smash(Piece p, Vector2 at, float r) =>
        p.Mark(Bite(at + V(at.X % 7, at.X % 5), r, 9, seed: (int)at.X), Ramp.Rubber.Darker(1));

    /// <summary>The work lights still burn in the hall, and their glow stands in the hole of its vault.</summary>
    public static void Shine(Canvas c)
    {
        Vector2 from = V(-356, 130), reach = V(72, 96);
        foreach (var (x, y) in Piece.Cells(Ball(from, reach.X, reach.Y)))
        {
            float near = 1 - ((V(x, y) - from) / reach).Length();

            // Every other pixel is half a step brighter, like a chessboard, so that the steps don't show.
            int step = (int)(near * near * haze.Length + (x + y & 1) * .5f) - 1;
            if (y > 80 && step >= 0) c.Dot(x, y, haze[Math.Min(step, haze.Length - 1)], Tone.Base);
        }
    }
}
