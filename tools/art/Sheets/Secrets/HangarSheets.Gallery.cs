/*
 * Paints what stands on the gallery and hangs above it, into the Piece that Room hands down. Room
 * calls Roof, Stores and Booth in that order inside its recess, then Ground, whose girder and
 * railings lie over the feet of what is painted here. Later shapes cover earlier ones, so the
 * order of calls is the order of depth. No state is kept, but some fixed places must agree between
 * methods.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// Upstairs is where the walkers are cared for: spare parts, a crane, and the mechanic's booth with a glowing globe.
static partial class HangarSheets
{
    static void Roof(Piece p)
    {
        // These stand at the same x as three of the pillars that Ground sets below the gallery, so
        // move both together.
        foreach (int x in (int[])[-191, 87, 191]) p.Add(Box(x - 4, GalleryHigh, 8, 100), Wall.Brighter(.5f), relief: 3);
        p.Pipe(r: 3, Ramp.Copper.Stained(Wall), V(-Half, 128), V(-272, 128), V(-246, 154), V(-130, 154), V(-112, 190));
        p.Truss(V(-Half, 170), V(Half, 170), deep: 12, Ramp.Steel);
        // The rail on which the crane runs.
        p.Add(Box(20, 158, 270, 4), Ramp.Hazard.Darker(1), relief: 3);
        foreach (int x in (int[])[-222, -152, 48, 240]) Lantern(p, V(x, 146));
    }

    static void Lantern(Piece p, Vector2 at)
    {
        // The light widens downwards: a lantern at 146 hangs 54 above the gallery, so its cone is
        // 6 + 54 * .6 = 38.4 to each side there, within the box's 44. Stores and Booth paint over
        // it later.
        p.Coat(Box(at.X - 44, GalleryHigh, 88, at.Y - GalleryHigh).Only(q => MathF.Abs(q.X - at.X) < 6 + (at.Y - q.Y) * .6f),
            Wall.Stained(LitWall).Brighter(.5f), onlyOn: Wall);
        p.Wire(at, at + V(0, 18), Ramp.Rubber, Tone.Shadow);
        p.Mark(Ball(at, 3, 2.5f), Ramp.Amber.Brighter(2));
        p.Add(Poly(-7, 0, -3, 5, 3, 5, 7, 0).Moved(at.X, at.Y), Ramp.Teal.Brighter(.5f), relief: 0);
    }

    static void Stores(Piece p)
    {
        // Crates.
        foreach (var (x, y, wide, ramp) in ((int, int, int, Ramp)[])
            [(-300, 0, 30, Ramp.Olive), (-268, 0, 22, Ramp.Copper), (-290, 18, 26, Ramp.Teal), (264, 0, 34, Ramp.Olive)])
            p.Ribs(p.Add(Chamfer(x, GalleryHigh + y, wide, 18, cut: 1, cutBelow: 1), ramp, relief: 3), every: 6);
        // Lockers.
        for (int i = 0; i < 4; i++)
        {
            // Lockers are as wide as their spacing, 13, so they stand side by side without a gap.
            p.Add(Box(-180 + i * 13, GalleryHigh, 13, 34), (i == 2 ? Ramp.Red : Ramp.Teal).Darker(.5f), relief: 2);
            p.Vent(-177 + i * 13, GalleryHigh + 24, 7, 6);
        }
        Cogs(p, V(-222, GalleryHigh + 26));
        // Barrels.
        foreach (int x in (int[])[206, 222, 238])
            p.Ribs(p.Add(Drum(x, GalleryHigh, 15, 21), (x == 222 ? Ramp.Red : Ramp.Hazard).Darker(.5f), relief: 2), every: 7,
                lying: true);
        Workbench(p, 24);
        // The height 158 is that of the rail in Roof, which must already be painted for the crane
        // to sit over it.
        Crane(p, V(140, 158));
    }

    static void Cogs(Piece p, Vector2 at)
    {
        foreach (var (centre, r) in ((Vector2, float)[])[(at, 13), (at + V(19, -12), 8)])
        {
            // The disc is whole up to r - .5; beyond that only the sine's positive halves remain,
            // as r - 3 teeth: 10 for radius 13, 5 for radius 8. Keep r whole, or a tooth breaks
            // where the angle wraps.
            p.Add(Ring(centre, r + 2, r * .35f).Flat().Only(q =>
                (q - centre).Length() < r - .5f || MathF.Sin(Bearing(q - centre) * (r - 3)) > 0),
                Ramp.SteelLight.Darker(.5f), relief: 3);
            p.PivotPin(centre, 2.5f);
        }
    }

    /// <summary>A workbench under a board of tools, of which one is missing.</summary>
    static void Workbench(Piece p, int x)
    {
        p.Add(Box(x, GalleryHigh + 19, 52, 22), Ramp.Bark.Darker(.5f), relief: 2);
        for (int i = 0; i < 6; i++)
        {
            var top = V(x + 6 + i * 8, GalleryHigh + 36);
            // Skipping after the position is worked out leaves the fourth place empty without
            // moving the others.
            if (i == 3) continue;
            // Handles hang down from top, 8, 10 or 12 long by i % 3.
            p.AddSmooth(Box(top.X - 1, top.Y - 8 - i % 3 * 2, 2, 8 + i % 3 * 2),
                (i % 2 == 0 ? Ramp.SteelLight : Ramp.Red).Brighter(.5f));
            p.AddSmooth(i % 2 == 0 ? Ring(top, 2.8f, 1) : Box(top.X - 3, top.Y - 1, 6, 3), Ramp.SteelLight.Brighter(.5f));
        }
        foreach (int leg in (int[])[2, 46]) p.Add(Box(x + leg, GalleryHigh, 4, 13), Ramp.Gunmetal);
        p.Add(Box(x - 2, GalleryHigh + 13, 56, 3), Ramp.Bark.Brighter(.5f), relief: 3);
    }

    /// <summary>A crane, from which a walker's leg hangs.</summary>
    static void Crane(Piece p, Vector2 at)
    {
        p.Add(Chamfer(at.X - 14, at.Y - 6, 28, 11, cut: 2, cutBelow: 3), Ramp.Hazard, relief: 3);
        foreach (int x in (int[])[-8, 8]) p.PivotPin(at + V(x, 3), 3);
        // For a crane at (140, 158) the hip is at (140, 136), the knee at (156, 121) and the ankle
        // at (138, 108), 16 above the gallery.
        Vector2 hip = at - V(0, 22), knee = hip + V(16, -15), ankle = knee + V(-18, -13);
        foreach (int x in (int[])[-3, 3]) p.Wire(at + V(x, -6), hip + V(x, 4), Ramp.SteelLight, Tone.Base);
        // The shin goes first, so that the thigh overlaps it at the knee and the pins cover both
        // joints.
        p.Add(Capsule(knee, ankle, 5, 3.5f), Ramp.Teal.Brighter(.5f), relief: 3);
        p.Add(Capsule(hip, knee, 7, 4.5f), Ramp.Teal.Brighter(1), relief: 3);
        p.PivotPin(hip, 5);
        p.PivotPin(knee, 4);
        p.Cable(ankle, ankle + V(-10, -3), sag: 5, Ramp.Red);
    }

    static void Booth(Piece p)
    {
        p.Panel(
            p.Add(Poly(-60, 0, -60, 14, -67, 52, 67, 52, 60, 14, 60, 0).Moved(DoorX, GalleryHigh), Ramp.Ivory, relief: 5,
                bevel: 2),
            new(TileWide: 31, TileHigh: 60));
        // The stripe is 2 wider than the booth on each side; onlyOn keeps that overhang off the
        // wall.
        p.Coat(Box(DoorX - 62, GalleryHigh + 6, 124, 4), Ramp.Red.Darker(.5f), onlyOn: Ramp.Ivory);
        p.Add(Chamfer(DoorX - 71, GalleryHigh + 51, 142, 7, cut: 4), Ramp.Teal, relief: 3);
        p.Recess(BoothWindow, Wall.Darker(1), () =>
        {
            // A globe of light on its projector.
            var globe = V(DoorX - 15, GalleryHigh + 33);
            // The noise is tested first, so bright patches run on across the rim.
            SetTones(p, Ball(globe, 11), Ramp.Cyan,
                (q, n) => Noise.At(q.X * .25f, q.Y * .3f, seed: 4) > .52f ? 3 : n.Z < .45f ? 2 : .6f);
            p.Add(Drum(globe.X - 8, GalleryHigh + 16, 16, 4), Ramp.SteelLight);
            // Screens full of text.
            foreach (int x in (int[])[-54, 6, 36])
            {
                p.Add(Chamfer(DoorX + x, GalleryHigh + 20, 19, 14, cut: 1, cutBelow: 1), Ramp.Gunmetal.Brighter(.5f));
                for (int line = 0; line < 4; line++)
                    p.Wire(V(DoorX + x + 3, GalleryHigh + 23 + line * 2.4f),
                        V(DoorX + x + 7 + 9 * Noise.Hash(x, line), GalleryHigh + 23 + line * 2.4f),
                        x == 6 ? Ramp.Amber : Ramp.Green, tone: 1.5f);
            }
        });
        // Painted after the recess, so that the bars cross the globe and screens. They are what
        // Panes leaves out, and so fit the gaps in the Deck sheet's glass.
        p.Mark(BoothWindow.Less(Panes), Ramp.Ivory.Darker(.5f));
    }
}
