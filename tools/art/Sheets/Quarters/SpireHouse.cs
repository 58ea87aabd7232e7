/*
 * Draws the parts of a round tower, which the game stacks: a plinth, storeys in five widths,
 * galleries and crowns. All wraps each drawing in HouseKit.Module, whose build gets the number of
 * the frame; it selects a storey's fate, a gallery's width or a kind of crown. The drawings lay
 * down the body first, then openings and damage, and the streaks of sand near the end. Rounded
 * gives flat forms the shading of a drum. Crown begins with a stripped storey from Floor, so a
 * change to Floor shows in the crowns as well.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.HouseKit;
using static Tarnwel.Art.QuarterRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>The towers of the rich: round storeys of mirror glass between white ribs, galleries between them, a crown.</summary>
static class SpireHouse
{
    /// <summary>Height of a storey in pixels. The game stacks storeys by the same number, in BackdropKitData.</summary>
    const int Storey = 48;

    /// <summary>What has become of a storey. Its sheet has a frame for each, in this order.</summary>
    enum Fate { Whole, Finned, Shaded, Pierced, Inhabited, Terraced, Stripped }

    /// <summary>
    /// The 7 frames of a storey are the values of Fate, cast from the frame number, so a new fate
    /// needs a higher count here. The 20 extra pixels of width leave room for fins and terraces,
    /// which reach 9 beyond the wall on each side.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Module("spire_plinth", 160, 92, frames: 1, (p, _) => Plinth(p)),
        .. ((int[])[56, 64, 72, 80, 88]).Select(wide =>
            Module($"spire_floor_{wide}", wide + 20, Storey, frames: 7, (p, fate) => Floor(p, wide, (Fate)fate))),
        Module("spire_ring", 120, 36, frames: 4, (p, level) => Gallery(p, 88 - level * 8)),
        Module("spire_crown", 128, 200, frames: 3, Crown),
    ];

    /// <summary>A drum that turns away from the light less than a pipe does, so that its far side stays pale.</summary>
    static Form Rounded(Form form, float half) => form.Carved(q => -q.X * q.X / half * .4f);

    static void Plinth(Piece p)
    {
        // The big ball hollows out each buttress. At the top only 7 pixels are left, from x = 40
        // to 47, but below y = 8 the full 40 remain. The drum comes later and covers the inner 4.
        foreach (int side in (int[])[-1, 1])
        {
            var buttress = Poly(side * 40, 0, side * 40, 92, side * 48, 92, side * 80, 92, side * 80, 0)
                .Less(Ball(V(side * 84, 92), 37, 84));
            p.Concrete(p.Add(buttress, Precast.Brighter(side < 0 ? .5f : 0), relief: 0, bevel: 2),
                new(TileWide: 40, TileHigh: 23));
        }
        p.Concrete(p.AddSmooth(Rounded(Box(-44, 0, 88, 92), 44), Plaster, relief: 2),
            new(TileWide: 30, TileHigh: 23, Radius: 44));
        foreach (int x in (int[])[-31, 31])
        {
            // The same form serves the recess and the glass, so the bands of sky stay within the
            // window.
            var lancet = Hexagon(x, 30, half: 5, high: 46, point: 6);
            p.Recess(lancet, Mirror, () => Glaze(p, lancet));
        }
        Peel(p, V(32, 18), 10, 8, seed: 3);
        // The entrance.
        p.Add(Hexagon(0, -20, half: 20, high: 92, point: 16), Precast.Brighter(.5f), relief: 3);
        // The frames of the door start at y = −20, so their lower points are under the ground and
        // they look like pointed arches. From one to the next the half width shrinks by 4 and the
        // tip drops by 8.
        p.Add(Hexagon(0, -20, half: 16, high: 84, point: 13), Ochre);
        p.Recess(Hexagon(0, -20, half: 12, high: 76, point: 10), Indoors.Brighter(.5f), deep: 4, () =>
        {
            Glaze(p, Box(-12, 39, 24, 20));
            // Only the left half has a door leaf; the right half stays open and dark.
            p.Panel(p.Add(Box(-12, 0, 12, 38), Denim, relief: 2), new(TileWide: 12, TileHigh: 19, Staggered: false));
        });
        p.Add(Rounded(Box(-49, 84, 98, 8), 49), Precast.Brighter(.5f), relief: 4);
        p.Ribs(p.Mark(Rounded(Box(-44, 79, 88, 3), 44), Ochre), every: 3);
        p.Masonry(p.Add(Box(-80, 0, 160, 6), Precast.Stained(DriftSand).Brighter(.5f)), new(TileWide: 18, TileHigh: 6));
        p.Streak(amount: .45f, DriftSand, length: 20);
        p.Dust(amount: .4f, DriftSand, splash: 13);
        Vines(p, 30, 86, 16, longest: 34);
    }

    /// <summary>
    /// Draws one storey in layers: glass, panes, ledges, damage, ribs and additions. The ribs
    /// follow the damage, so they still cross a pierced wall, and they go a pixel past the top and
    /// bottom, so no ends show where storeys meet.
    /// </summary>
    static void Floor(Piece p, int wide, Fate fate)
    {
        int half = wide / 2;
        // Both the joints and the choice of panes use this tiling, so a changed pane fills exactly
        // the space between its joints. Three rows of 16 make up a storey.
        var panes = new Tiling(TileWide: 9, TileHigh: 16, half, Staggered: false);
        p.Mark(Rounded(Box(-half, 0, wide, Storey), half), Mirror);
        p.Masonry(Box(-half, 0, wide, Storey), panes);
        // Each pane at random: lit, shaded, gone, or a mirror.
        foreach (var pane in Piece.Cells(Box(-half, 0, wide, Storey)).GroupBy(cell => panes.PlateAt(cell.X, cell.Y)))
        {
            // A storey has three rows, so adding 3 for each fate gives every fate rows of its own
            // in the noise and a different pattern of panes. The width varies it further.
            float luck = Noise.Hash(pane.Key.Column, pane.Key.Row + 3 * (int)fate, wide);
            // The first match wins, and null leaves the mirror as it is. About 14 of 100 panes are
            // gone, or 60 in a stripped storey; an inhabited one has about 5 lit.
            var ramp =
                fate == Fate.Inhabited && luck > .95f ? Hearth :
                fate == Fate.Shaded && luck > .6f ? Ochre :
                luck < (fate == Fate.Stripped ? .6f : .14f) ? Indoors : null;
            if (ramp != null) foreach (var (x, y) in pane) p.Coat(Box(x, y, 1, 1), ramp.Brighter(ramp == Indoors ? .5f : 0));
        }
        // Ledges.
        for (int y = 0; y < Storey; y += 16)
            p.AddSmooth(Rounded(Box(-half, y, wide, 4), half), (y == 0 ? Plaster : Denim).Brighter(.5f));
        if (fate == Fate.Pierced)
        {
            // The box keeps the hole away from the lowest 4 and the topmost 2 pixels, so the
            // storey still joins its neighbours. The smaller bite after it goes past the right
            // edge and breaks the outline.
            p.Recess(Bite(V(wide * .2f, 25), wide * .32f, 18, seed: wide).And(Box(-half, 4, wide, 42)), Indoors.Brighter(.5f));
            p.Break(Bite(V(wide * .3f, 24), wide * .26f, 13, seed: wide + 1));
            p.Add(Rod(V(-2, 33), V(half, 24), 1.5f).Flat(), Precast, relief: 0);
        }
        // Upright ribs.
        foreach (float share in (float[])[-1, -.42f, .42f, 1])
            p.Add(Box(MathF.Round(half * share) - 2, -1, 4, Storey + 2),
                Plaster.Brighter(share < 0 ? .5f : share == 1 ? -.5f : 0), relief: 2);
        foreach (int side in fate == Fate.Finned ? (int[])[-1, 1] : [])
            p.Add(Poly(side * (half + 2), 2, side * (half + 9), 30, side * (half + 9), 40, side * (half + 2), 46),
                Plaster.Brighter(-side * .5f));
        if (fate == Fate.Terraced)
        {
            // The railing stops halfway to the right edge, as if the rest were lost. The creeper
            // starts at y = 24 and is at most 20 long, so it ends above the foot of the storey.
            p.Add(Rounded(Chamfer(-half - 9, 17, wide + 18, 7, cut: 0, cutBelow: 4), half + 9), Precast.Brighter(.5f), relief: 4);
            p.Railing(V(-half - 8, 24), V(half * .5f, 24), Iron, tall: 6);
            Vines(p, -half - 6, 24, 26, longest: 20);
        }
        p.Streak(amount: .3f, DriftSand, length: 10);
    }

    /// <summary>
    /// Frames 0 to 3 have walls 88, 80, 72 and 64 wide, the widths of the four wider storeys. The
    /// floor sticks out 15 on each side, so the widest takes 118 of the sheet's 120 pixels.
    /// </summary>
    static void Gallery(Piece p, int wide)
    {
        int half = wide / 2;
        p.Ribs(p.Mark(Rounded(Box(-half + 2, 0, wide - 4, 36), half), Plaster), every: 6);
        for (int x = -half + 10; x < half - 10; x += 12) p.Recess(Chamfer(x, 20, 6, 11, cut: 2), Indoors.Brighter(.5f), deep: 1);
        var bowl = Poly(-half - 1, 0, -half - 15, 12, half + 15, 12, half + 1, 0);
        p.Masonry(p.Add(Rounded(bowl, half + 15), Precast, relief: 0),
            new(TileWide: 11, TileHigh: 40, Radius: half + 15, Staggered: false));
        p.Add(Rounded(Box(-half - 15, 12, wide + 30, 7), half + 15), Terracotta.Brighter(.5f), relief: 3);
        p.AddSmooth(Rounded(Box(-half - 15, 18, wide + 30, 2), half + 15), Plaster.Brighter(1));
        p.Railing(V(-half - 14, 20), V(half - 6, 20), Iron, tall: 6);
        // Bites off the right tip of the floor. The railing ends before it, at half − 6, so no
        // rail hangs over the gap.
        p.Break(Bite(V(half + 17, 18), 9, 9, seed: wide));
        p.Streak(amount: .5f, DriftSand, length: 9);
    }

    static void Crown(Piece p, int kind)
    {
        Floor(p, 56, Fate.Stripped);
        // Domes like a pagoda's, a broken dome, or bare walls.
        if (kind == 0)
        {
            p.Mark(Rod(V(0, 140), V(0, 194), 1), Iron.Brighter(.5f));
            // From the top down, so that each lower dome covers the foot of the one above. Domes
            // are 17 apart and rise 26, and their half width grows from 6.6 to 29.
            for (int tier = 4; tier >= 0; tier--)
            {
                float half = 29 - tier * 5.6f, y = 60 + tier * 17;
                var dome = p.Add(Pod(V(0, y), half, 26, boxy: 2).And(Box(-40, y - 2, 80, 30)), tier % 2 == 0 ? Ochre : Precast,
                    relief: 2);
                p.Ribs(dome, every: 4);
                p.Recess(Hexagon(0, y + 7, half: 2, high: 11, point: 3), Indoors, deep: 1);
            }
            p.Light(V(0, 196), radius: 1.4f, Ramp.Alarm, lightScale: .8f);
        }
        else if (kind == 1)
        {
            // Pairs of height and radius: the dome swells from 24 at its foot to 33 at y = 78,
            // then narrows to 2 at the top.
            var dome = new RoundBody((At: 58, Radius: 24), (78, 33), (104, 18), (126, 2));
            p.Masonry(p.Mark(dome.Body, Denim.Brighter(.5f)), new(TileWide: 11, TileHigh: 12, Radius: 33, Staggered: false));
            p.Break(Bite(V(20, 94), 20, 19, seed: 2), Terracotta);
            // Drawn after the break, so the iron ribs cross the hole and seem to stand bare.
            foreach (float share in (float[])[.3f, .7f, .97f]) p.Mark(dome.Meridian(share), Iron);
            p.Mark(Rod(V(0, 122), V(-5, 172), 1), Iron.Brighter(.5f));
            p.Add(Ball(V(-1, 134), 4), Ochre.Brighter(.5f));
        }
        else
        {
            // The beams' ends meet walls drawn below, which cover them. If a wall in that list
            // moves, its beam has to move too.
            p.Truss(V(-22, 96), V(22, 88), deep: 5, Iron);
            p.Truss(V(-8, 126), V(20, 112), deep: 5, Iron);
            foreach (var (x, top) in ((int, int)[])[(-28, 118), (-13, 152), (6, 84), (21, 128)])
            {
                p.Masonry(p.Add(Poly(x, 58, x + 2, top, x + 6, top - 7, x + 7, 58), Plaster, relief: 2),
                    new(TileWide: 40, TileHigh: 16));
                Rebar(p, V(x + 2, top - 4), V(0, 11), count: 2);
            }
        }
        // The collar comes last for all kinds and hides the seam between the storey, which ends at
        // y = 48, and the tops, which start at 58.
        p.Ribs(p.Add(Rounded(Poly(-29, 46, -39, 57, -39, 61, 39, 61, 39, 57, 29, 46), 39), Plaster.Brighter(.5f), relief: 4),
            every: 5);
        p.Streak(amount: .4f, DriftSand, length: 12);
    }
}
