/*
 * Draws the street level of the honeycomb houses in three widths, the wider two with one frame for
 * each entrance. A frame is built in layers: Wall, then peeled plaster, shops or posters at the
 * sides, the entrance in the middle, and Age last, so that dirt and creepers lie over everything.
 * Entrances share Doorway, which makes the frame and opening and takes a callback for what is
 * inside. Positions are measured from the middle of the wall, with the ground at zero.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.HouseKit;
using static Tarnwel.Art.QuarterRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The ground floor of a honeycomb house. Players and creatures pass in front of it, so most of what catches the eye is above
/// their heads.
/// </summary>
static class CombHall
{
    /// <summary>
    /// The top ledge in Wall ends exactly here, at 88 + 8. The bands are plain numbers, so a new
    /// height means moving them too.
    /// </summary>
    const int High = 96;

    /// <summary>The entrances, one a frame. The game picks a frame at random (ENTRANCES in BackdropBuilder.Comb is their count).</summary>
    static readonly Action<Piece>[] Entrances = [Lobby, Archway, Garage, Cinema, Collapsed];

    /// <summary>Indices of two entrances that change the wall beside them.</summary>
    const int Arch = 1, Ruin = 4;

    /// <summary>
    /// Must stay below Entrances: static fields are set in the order they are written, and the
    /// spread reads Entrances.Length at once.
    /// </summary>
    public static readonly Sheet[] All =
    [
        Module("comb_base_72", 72, High, frames: 1, (p, _) =>
        {
            Wall(p, 72);
            Shop(p, -18, 36, Ochre, seed: 1);
            Age(p, 72);
        }),
        .. ((int[])[168, 192]).Select(wide => Module($"comb_base_{wide}", wide, High, Entrances.Length, (p, kind) =>
        {
            Wall(p, wide);
            Peel(p, V(wide / 2 - 16 - kind * 5, 52), 13, 9, kind);
            Peel(p, V(-wide / 2 + 12, 20 + kind * 6), 9, 12, kind + 5);
            // The shop's width makes it end at -42 for either size (-70 + 28 or -82 + 40), clear
            // of the door frame at -32. The one on the right mirrors it from 42. Arch and Ruin are
            // positions in Entrances, so reordering that list means changing them.
            if (kind != Arch) Shop(p, -wide / 2 + 14, wide / 2 - 56, kind % 2 == 0 ? Terracotta : Denim, kind);
            if (kind is Arch or Ruin) Shop(p, 42, wide / 2 - 56, Ochre, kind + 1);
            else Posters(p, 44, kind);
            if (kind == Arch) p.Stencil("14", -wide / 2 + 16, 34, size: 4, Denim.Stained(Plaster).Brighter(.5f));
            Entrances[kind](p);
            Age(p, wide);
        })),
    ];

    static void Wall(Piece p, int wide)
    {
        p.Concrete(p.Mark(Box(-wide / 2, 0, wide, High), Plaster), new(TileWide: 48, TileHigh: 36));
        p.Masonry(p.Add(Box(-wide / 2, 0, wide, 13), Precast.Stained(DriftSand)), new(TileWide: 16, TileHigh: 7));
        // A band with a row of honeycomb cells, between two ledges.
        p.Coat(Box(-wide / 2, 73, wide, 14), Denim.Stained(Precast).Brighter(.5f));
        // Cells are 24 apart and start half a step in, so a width has to be a multiple of 24 to
        // end as it began: 72 gives cells at -24, 0 and 24.
        for (int x = -wide / 2 + 12; x < wide / 2; x += 24)
            p.Recess(Hexagon(x, 74, half: 4, high: 11, point: 3), Indoors.Brighter(1), deep: 1);
        p.Add(Box(-wide / 2, 71, wide, 2), Precast.Brighter(.5f), relief: 2);
        p.Concrete(p.Add(Box(-wide / 2, 88, wide, 8), Precast.Brighter(.5f), relief: 3), new(TileWide: 48, TileHigh: 30));
    }

    static void Age(Piece p, int wide)
    {
        p.Crack(V(wide / 2 - 30, 88), V(wide / 2 - 38, 56));
        p.Streak(amount: .4f, DriftSand, length: 18);
        p.Dust(amount: .3f, DriftSand, splash: 12);
        Vines(p, -wide / 2 + 3, 90, 12, longest: 30);
        ShadeEdges(p, wide);
    }

    /// <summary>A shop with its shutter down, under a torn awning.</summary>
    static void Shop(Piece p, int x, int wide, Ramp cloth, int seed)
    {
        // The seed sets how far the shutter is down: its lower edge is at 14, 19 or 24, over a
        // sill at 13. It always reaches past the opening's top at 53, so no gap shows above it.
        p.Recess(Box(x, 13, wide, 40), Indoors.Brighter(1),
            () => p.Ribs(p.Add(Box(x, 14 + seed % 3 * 5, wide, 40), Precast), every: 4, lying: true));
        p.Add(Poly(x - 4, 51, x - 1, 62, x + wide + 1, 62, x + wide + 4, 51), Plaster.Brighter(1), relief: 4);
        for (int stripe = x - 4; stripe < x + wide + 4; stripe += 10) p.Coat(Box(stripe, 51, 5, 11), cloth.Darker(.5f));
        // Flaps share the stripes' grid, two to a period of 10, so coloured ones hang under
        // coloured stripes: with x = 42, those at 38 and 48 take the cloth and 43 is plain. Hashes
        // up to .25 leave a gap, which makes the tear.
        for (int flap = x - 4; flap < x + wide; flap += 5)
            if (Noise.Hash(flap, seed) > .25f)
                p.Add(Chamfer(flap, 47, 5, 4, cut: 0, cutBelow: 1.5f), (flap - x + 4) % 10 == 0 ? cloth : Plaster);
    }

    static void Posters(Piece p, int x, int seed)
    {
        p.Pipe(r: 1.5f, Iron, V(x - 4, 88), V(x - 4, 8));
        foreach (var (dx, y, paper) in ((int, int, Ramp)[])[(4, 24, Ochre), (15, 20 + seed * 2, Denim)])
        {
            // The last two points cut off the lower right corner, as if torn.
            p.Mark(Poly(x + dx, y, x + dx, y + 18, x + dx + 13, y + 18, x + dx + 13, y + 5, x + dx + 7, y), paper.Brighter(.5f));
            p.Coat(Ball(V(x + dx + 6.5f, y + 11), 3.5f), Plaster.Brighter(.5f));
        }
    }

    static void Doorway(Piece p, Form opening, Action inside)
    {
        // The frame comes first because the opening is sunk into it, and the threshold last, over
        // both. Openings have to fit within 64 by 66.
        p.Concrete(p.Add(Chamfer(-32, 0, 64, 66, cut: 6), Precast.Brighter(.5f), relief: 3), new(TileWide: 32, TileHigh: 22));
        p.Recess(opening, Indoors.Brighter(.5f), deep: 4, inside);
        p.Add(Box(-35, 0, 70, 3), Precast.Brighter(.5f));
    }

    /// <summary>Glass doors under a canopy that has lost one of its ties.</summary>
    static void Lobby(Piece p)
    {
        Doorway(p, Box(-25, 3, 50, 52), () =>
        {
            // The pane left out, 0 to 12 wide and up to 41, is an open door; the bars drawn next
            // border it on three sides.
            Glaze(p, Box(-25, 3, 50, 52).Less(Box(0, 3, 12, 38)).Less(Bite(V(-18, 20), 7, 11)), brighter: -.5f);
            foreach (int x in (int[])[-13, -1, 12]) p.AddSmooth(Box(x, 3, 2, 52), Precast);
            p.AddSmooth(Box(-25, 41, 50, 2), Precast);
        });
        p.Wire(V(-36, 65), V(-26, 86), Iron, Tone.Shadow);
        p.Wire(V(26, 86), V(29, 72), Iron, Tone.Shadow);
        // Turned about the foot of the tie that holds, so that end stays put while the far one, 78
        // away, shifts by about 7.
        p.Add(Chamfer(-42, 60, 84, 6, cut: 0, cutBelow: 3).Turned(V(-36, 63), -.09f), Terracotta.Brighter(.5f), relief: 5);
    }

    /// <summary>A passage to the yard: the land behind is seen through it.</summary>
    static void Archway(Piece p)
    {
        // Starting 14 below ground hides the hexagon's lower point, so the sides rise straight
        // from 0 to 46 and only the upper point shows, at 60.
        var arch = Hexagon(0, -14, half: 24, high: 74, point: 14);
        Doorway(p, arch, () => p.Masonry(arch, new(TileWide: 10, TileHigh: 6)));
        // The hole is narrower than the arch and 3 off centre, which leaves 10 of masonry on the
        // left and 4 on the right, like a passage seen at an angle. It starts at 3 to spare the
        // threshold.
        p.Break(Hexagon(3, -14, half: 17, high: 64, point: 10).And(Box(-30, 3, 60, 70)));
        p.Add(Poly(-4, 57, -6, 69, 6, 69, 4, 57), Terracotta.Brighter(.5f), relief: 2);
        p.Railing(V(-14, 3), V(-4, 3), Iron, tall: 24);
    }

    static void Garage(Piece p)
    {
        // The lower edge slopes from 24 down to 15, so the door hangs askew.
        Doorway(p, Box(-26, 3, 52, 50),
            () => p.Ribs(p.Add(Poly(-26, 24, -26, 54, 26, 54, 26, 15), Ochre, relief: 3), every: 4, lying: true));
        p.Stencil("08", -7, 55, size: 2, Denim.Darker(.5f));
        p.Chip(amount: .5f, Terracotta, Ochre);
    }

    static void Cinema(Piece p)
    {
        Doorway(p, Box(-25, 3, 50, 46), () =>
        {
            // Curtains, tied back.
            foreach (int side in (int[])[-1, 1])
                p.Ribs(p.AddSmooth(Poly(side * 26, 50, side * 4, 50, side * 17, 22, side * 18, 3, side * 26, 3), Terracotta,
                    relief: 2), every: 3);
        });
        // A rising sun above the board with what was last shown.
        p.Add(Ball(V(0, 72), 19).And(Box(-20, 72, 40, 20)).Flat(), Ochre.Brighter(.5f), relief: 2);
        // Five rays, .6 radians apart, end 17 from the sun's centre and so stay inside its radius
        // of 19. The board drawn next covers their feet.
        for (int ray = -2; ray <= 2; ray++)
            p.Wire(V(ray * 2, 73), V(0, 72) + V(MathF.Sin(ray * .6f), MathF.Cos(ray * .6f)) * 17, Ochre, Tone.Shadow);
        p.Add(Chamfer(-40, 53, 80, 20, cut: 3, cutBelow: 3), Terracotta, relief: 5);
        p.Recess(Box(-35, 57, 70, 12), Plaster.Brighter(1.5f), deep: 1);
        p.Stencil("201", -28, 58, size: 2, Indoors.Darker(1));
        p.Stencil("7", 14, 58, size: 2, Indoors.Darker(1));
    }

    static void Collapsed(Piece p)
    {
        Doorway(p, Box(-25, 3, 50, 50).Or(Bite(V(12, 54), 20, 14, seed: 4)), () =>
        {
            // Each step is 6 shorter than the one below and starts at the same left edge, so the
            // stairs climb to the left, from 40 wide to 4.
            for (int step = 0; step < 7; step++) p.Add(Box(-25, 3 + step * 5, 40 - step * 6, 5), Indoors.Brighter(1.5f));
        });
        // Drawn after the doorway, so the fallen beam lies across the opening and its frame
        // instead of inside.
        p.Add(Rod(V(-16, 56), V(26, 8), 4).Flat(), Precast.Brighter(.5f), relief: 3);
        Rebar(p, V(6, 66), V(1, -9), count: 4);
        p.Rubble(6, 36, size: 8, Precast, y: 1);
    }
}
