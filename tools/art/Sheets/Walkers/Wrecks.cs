using static Tarnwel.Art.Form;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// What is left when a walker has been blown apart: a battered hull, and the pieces that stand or fly around. The game has the
/// hull's size, and the places from which hatch, arm and pieces start (WalkerSheet).
/// </summary>
static class Wrecks
{
    public static readonly Sheet[] Sheets =
    [
        new("hero_walker_wreck_hull", 68, 48, frames: 1, foot: (38, 2), (c, _) => LegsWreck(c)),
        new("hero_walker_wreck_hatch", 22, 20, frames: 8, foot: (11, 3), (c, i) => Hatch(c, i / 7f)),
        new("hero_walker_wreck_farleg", 26, 44, frames: 1, foot: (13, 2),
            (c, _) => LegsWalker.Leg(c, V(2, 34), boot: new(X: 4), brighter: 0)),
        // The leg that is left standing buckles: the game blends from the first frame to the last.
        new("hero_walker_wreck_leg", 72, 46, frames: 6, foot: (36, 2),
            (c, i) => LegsWalker.Leg(c, V(-i * .6f, 35 - i * 2.6f), boot: new(X: -1.5f), brighter: 0)),
        new("spider_walker_wreck_hull", 56, 60, frames: 1, foot: (28, 2), (c, _) => SpiderWreck(c)),
        new("spider_walker_wreck_legs", 44, 26, frames: 6, foot: (22, 7), Limb),
        new("tracks_walker_wreck_hull", 80, 66, frames: 1, foot: (40, 2), (c, _) => TracksWreck(c)),
        new("tracks_walker_wreck_bits", 26, 24, frames: 4, foot: (13, 12), Bit),
    ];

    static void LegsWreck(Canvas c)
    {
        var p = LegsHull.Build(luggage: false);
        Burn(p, V(-17, 58), V(2, 62), V(6, 40), V(-12, 40));
        // The stump of a thigh, and its hip.
        p.Add(Tapered(V(0, 35), V(-13, 33), (Share: 0, Half: 4), (.7f, 3.4f), (1, 1)).Flat(), Ramp.SteelLight);
        Socket(p, V(0, 35), 5.4f);
        Lay(c, p, V(-7, -30), LegsHull.Glass(more: 0), LegsHull.Helmet, lamp: V(23, 38), flag: V(-16, 60));
    }

    static void SpiderWreck(Canvas c)
    {
        var p = SpiderHull.Build();
        Burn(p, V(-15, 52), V(-13, 22), V(17, 47), V(2, 16));
        foreach (int x in (int[])[-13, -3, 20]) Socket(p, V(x, 12), 3.8f);
        Lay(c, p, V(0, -8), SpiderHull.Glass(more: 0), SpiderHull.Helmet, lamp: V(14, 13), flag: V(-14, 55));
    }

    /// <summary>The wreck of a tracked walker. It sits on its belly; the belt has come off and trails behind.</summary>
    static void TracksWreck(Canvas c)
    {
        var p = TracksHull.Build(cab: true, plough: false);
        p.Add(Shapes.Poly(-22, 5, -15, 19, 17, 12, 19, 5), Ramp.Steel.Darker(.5f));
        foreach (int x in (int[])[-3, 5]) Socket(p, V(x, 9), 3);
        RubberTrack.Wheel(p, V(-14, 17), 5.3f, way: 0);
        RubberTrack.Wheel(p, V(17, 11), 5.8f, way: 5);
        Burn(p, V(-15, 55), V(-12, 28), V(13, 24), V(19, 56));
        Lay(c, p, V(0, -4), TracksHull.Glass(more: 0), TracksHull.Helmet, lamp: V(20, 29), flag: V(-14, 56));
        for (float x = -36; x < 24; x += .25f)
            RubberTrack.Cleat(c, V(x, .5f + Math.Max(0, 3 - MathF.Abs(x + 27) * .6f)), V(0, 1), x + 40);
    }

    /// <summary>The hull on the ground, with its light still on behind cracked glass, and its flagstaff broken.</summary>
    /// <param name="at">Place of the hull's own zero in the picture. The next four are places on the hull.</param>
    /// <param name="flag">Foot of the flagstaff.</param>
    static void Lay(Canvas c, Piece hull, Vector2 at, Form glass, Vector2 head, Vector2 lamp, Vector2 flag)
    {
        var snapped = flag + at + V(-1, 6);
        c.Line(flag + at, snapped, Ramp.SteelDark.NoOutline, Tone.Shadow);
        c.Line(snapped, snapped + V(-5, -2), Ramp.SteelDark.NoOutline, Tone.Shadow);
        c.ToneRows(snapped + V(-7, -7), Ramp.RedCloth, "222", "221", "12.", "1..", "1..");
        hull.Put(c, at, relief: 0);
        glass = glass.Moved(at.X, at.Y);
        Cabin.Lit(c, glass, head + at, beat: 2);
        Cabin.Sheen(c, glass);
        var struck = head + at + V(9, 1);
        foreach (var way in (Vector2[])[V(-3, 6), V(2, -6), V(3, 2), V(-3, -3)])
            c.Line(struck, struck + way, WalkerRamps.Pane, Tone.High);
        Headlamp(c, lamp + at, lit: false);
    }

    /// <summary>Paint that has burnt away: bare metal in a ragged, sooty rim.</summary>
    static void Burn(Piece p, params Vector2[] spots)
    {
        foreach (var at in spots)
        {
            p.Brighten(Shapes.Bite(at, 6, 5, seed: (int)at.X), -1);
            p.Coat(Shapes.Bite(at, 3.4f, 2.8f, seed: (int)at.Y), Ramp.SteelLight.Brighter(1.5f));
        }
    }

    /// <summary>Where a limb was: a dark hole with loose cables.</summary>
    static void Socket(Piece p, Vector2 at, float size)
    {
        Edged(p, Ball(at, size).Flat(), Ramp.Steel, bevel: 1);
        p.Mark(Ball(at, size - 1.6f).Flat(), Ramp.Rubber.Darker(1));
        p.Wire(at, at + V(-size, 1 - size), Ramp.RedCloth, Tone.Lit);
        p.Wire(at + V(1, 0), at + V(2, 1 - size), Ramp.Hazard, Tone.Lit);
    }

    /// <summary>A small door in the belly that falls open; the arm comes out of it.</summary>
    static void Hatch(Canvas c, float open)
    {
        c.Paint(Box(-5, 0, 10, 8), Ramp.Steel.Darker(1), Relief.Strong);
        c.Paint(Box(-4, 1, 8, 6), Ramp.Rubber.Darker(1), Relief.None);
        c.Paint(Box(-5, 0, 10 - 7 * open, 8).Moved(-3 * open, 0), WalkerRamps.Hull, Relief.Strong);
    }

    /// <summary>Six legs that were torn off; the last three, from the far side, are darker.</summary>
    static void Limb(Canvas c, int piece) =>
        SpiderWalker.Limb(V(-16, 0), V(-2, 6 + piece % 3 * 2), V(18, -1), brighter: piece < 3 ? 0 : -1).Put(c, relief: 0);

    /// <summary>The plough's blade, two rollers, and a length of the belt.</summary>
    static void Bit(Canvas c, int piece)
    {
        var p = new Piece(-13, -12, 26, 24);
        if (piece == 0) TracksHull.Blade(p, V(-30, -12));
        else if (piece < 3) Hub(p, default, 3.6f, brighter: .5f);
        else
            for (float x = -8; x < 8; x += .25f) RubberTrack.Cleat(c, V(x, -x * x * .03f), V(0, 1), x + 8);
        p.Put(c, relief: 0);
    }
}
