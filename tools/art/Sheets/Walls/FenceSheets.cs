using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The electric fence on both sides of the base: a low footing, and pylons with an insulator for each strand. Dark, since the hero
/// walks in front of it.
/// </summary>
static class FenceSheets
{
    /// <summary>
    /// Heights of the insulators above a pylon's foot. The game draws the strands; it has their heights from the ground
    /// (BaseFence.STRAND_Y), 8 more than these.
    /// </summary>
    static readonly int[] Strands = [7, 16, 25];

    /// <summary>A fragment of the footing, as long and as high as the game lays it (BaseFence.FRAG and PLINTH_H).</summary>
    public static readonly Sheet Footing = new("fence_base", 25, 9, frames: 5, foot: (12, 0), (c, frame) =>
    {
        var p = new Piece(-12, 0, 25, 9, seed: frame);
        p.Concrete(p.Mark(Box(-14, -1, 28, 8), Ramp.Steel.Stained(Ramp.Rock)), new(TileWide: 40, TileHigh: 20));
        p.Brighten(Box(-13, 0, 26, 2), -.5f);
        if (frame == 1) p.Vent(-6, 2, 11, 3);
        if (frame == 2) p.Crack(V(3, 7), V(-1, 0));
        if (frame == 3) p.HazardStripes(Box(-8, 2, 15, 3), every: 6);
        p.AddSmooth(Box(-14, 7, 28, 2), Ramp.Steel.Brighter(.5f));
        p.Brighten(Box(-13, 8, 26, 1), .5f);
        p.Brighten(Box(-12, 0, 1, 9), -1);
        p.Chip(amount: .35f, HeartRamps.Rust, Ramp.Hazard);
        p.Streak(amount: .3f, Ramp.Copper, length: 4);
        p.Dust(amount: .15f, Ramp.Dust, splash: 2);
        p.Put(c);
    }, outlined: false, midPixel: true);

    /// <summary>Two looks of a pylon, which take turns along the fence.</summary>
    public static readonly Sheet Pylon = new("fence_pylon", 11, 39, frames: 2, foot: (5, 0), (c, frame) =>
    {
        var p = new Piece(-5, 0, 11, 39, seed: frame);
        p.AddSmooth(Drum(-1, 0, 3, 33), Ramp.Steel);
        p.Add(Poly(-3, 0, -1.5f, 5, 2.5f, 5, 4, 0), Ramp.Steel.Brighter(.5f));
        p.Coat(Box(-1, 19, 3, 4), frame == 0 ? Ramp.Teal : Ramp.Hazard);
        foreach (int y in Strands)
        {
            p.AddSmooth(Drum(-2, y - 1, 5, 3), Ramp.Ivory.Brighter(.5f));
            p.Dot(0, y, Ramp.Cyan, Tone.Base);
        }
        p.Add(Chamfer(-2, 30, 5, 3, cut: 0, cutBelow: 1), Ramp.SteelDark.Brighter(.5f));
        if (frame == 0) p.Add(Chamfer(-2, 33, 5, 3, cut: 2), Ramp.Teal.Brighter(.5f), relief: 0);
        else p.Mark(Box(-1, 33, 3, 3), Ramp.Cyan.Brighter(.5f));
        p.Put(c);
    }, midPixel: true);
}
