/*
 * Draws the scrap that Blockades lays on its heaps, one method to a thing. A method opens a Piece
 * with the bounds of its own small space, paints from back to front so that later forms cover
 * earlier ones, and hands the result to ScrapHeap.Scrap, which sets its origin down on the heap
 * and turns it. Weathering comes last, over the finished paint. Two ties reach beyond the drawing:
 * glass must use ScrapHeap.VisorGlass to be coded as a visor, and the pixels that Blockades notes
 * as lamp and hook follow from coordinates here.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>What lies in the heaps that close the training pen, each thing around its own middle or foot.</summary>
static class Junk
{
    static Ramp Rust => HeartRamps.Rust;

    /// <summary>A paint after years in the sun and the sand.</summary>
    public static Ramp Faded(Ramp paint) => paint.Stained(Ramp.Rock.Stained(Rust));

    /// <summary>
    /// Changes the piece in place and returns it, so that a method can end with this call. The wear
    /// sets chips and streaks, while the dust is the same for all. The paints must be ramps the
    /// piece was really painted with: Van passes its faded paint, not Ramp.Teal.
    /// </summary>
    static Piece Worn(Piece p, float wear, params Ramp[] paints)
    {
        p.Chip(wear, Rust, paints);
        p.Streak(wear, Ramp.Copper, length: 9);
        p.Dust(amount: .3f, Ramp.Dust);
        return p;
    }

    /// <summary>A war machine's head that looks at the base, with a corner of its skull gone.</summary>
    public static Piece GiantHead()
    {
        // Left, bottom, width and height: the space runs from −28 to 28 across and from −22 to 36
        // upwards, which leaves room for the aerial's ball, whose top is at 32.
        var p = new Piece(-28, -22, 56, 58, seed: 3);
        // Aerial and neck.
        p.AddSmooth(Rod(V(-17, 4), V(-21, 30), 1.2f), Ramp.Steel.Brighter(.5f));
        p.AddSmooth(Ball(V(-21, 30), 2), Ramp.Red.Brighter(.5f));
        p.Ribs(p.Add(Drum(-12, -22, 24, 10), Ramp.SteelDark.Brighter(.5f)), every: 3, lying: true);
        // The skull with its brow.
        var skull = p.AddSmooth(Pod(V(0, 2), 22, 19, boxy: 3), Ramp.Ivory.Brighter(.5f), relief: 2);
        // The stripe's outline goes up to 24, but the skull ends at 2 + 19 = 21, so it is cut to
        // the skull's form. The brow comes next and covers the area just below the stripe.
        p.Coat(skull.And(Poly(-6, 24, 5, 24, 9, 9, -1, 9)), Ramp.Teal.Darker(1));
        p.Add(Poly(-10, 10, 22, 11, 24, 7, -8, 6), Ramp.Ivory.Brighter(1), relief: 2);
        // The eyes: one still has its glass, the other is an empty ring.
        p.Recess(Poly(-7, 6, 22, 7, 22, -4, -4, -4), Ramp.Rubber.Darker(1), () =>
        {
            p.Mark(Ring(V(13, 1), 5, 3.2f), Ramp.Steel.Brighter(.5f));
            // ScrapHeap.Put finds visors by comparing a pixel's ramp with this one. In another
            // ramp the eye would look alike but get no mark. The hand's lens and the small head's
            // eyes depend on this too.
            p.Mark(Ball(V(13, 1), 3.3f).Flat(), ScrapHeap.VisorGlass.Brighter(1));
            p.Mark(Ring(V(1, 1), 4, 2.4f), Ramp.SteelDark);
        });
        // The jaw.
        p.Add(Poly(-4, -6, 23, -5, 20, -16, 0, -18), Ramp.Teal, relief: 2);
        p.Rivets(V(2, -9), V(19, -8), every: 4);
        p.Vent(6, -15, 11, 5);
        // Starts in the empty eye, whose middle is (1, 1), and runs over the jaw, so it has to
        // follow both.
        p.Cable(V(1, 0), V(-3, -13), sag: 0, Ramp.Red);
        // The ear.
        p.AddSmooth(Ball(V(-15, -1), 7.5f), Ramp.Teal, relief: 2);
        p.PivotPin(V(-15, -1), 3.6f);
        p.Rivets(V(-14, 13), V(-6, 16), every: 4);
        // The hole in the skull.
        p.Recess(Bite(V(15, 18), 6, 5, seed: 4).And(skull), Ramp.Deep.Darker(.5f), deep: 1,
            () => p.Cable(V(9, 18), V(20, 15), sag: 2, Ramp.Red));
        p.Crack(V(13, 14), V(10, 9));
        return Worn(p, wear: .42f, Ramp.Ivory, Ramp.Teal);
    }

    /// <summary>The giant machine's hand, which reaches out of the heap.</summary>
    public static Piece GiantHand()
    {
        var p = new Piece(-30, -10, 62, 62, seed: 7);
        // Takes the joints from the root to the tip and draws the outermost limb first, so that a
        // limb nearer the palm lies over the next. With three joints that is a teal tip, then an
        // ivory root. Neighbouring joints must differ, or Normalize has no direction to give.
        void Finger(params Vector2[] joints)
        {
            for (int i = joints.Length - 1; i > 0; i--)
            {
                // The shell stops 1.6 pixels short of the joint at either end, while the thinner
                // dark core starts at the joint itself and so shows in the bend.
                var gap = Vector2.Normalize(joints[i] - joints[i - 1]) * 1.6f;
                p.Mark(Capsule(joints[i - 1], joints[i] - gap, 2.4f), Ramp.SteelDark.Brighter(.5f));
                p.AddSmooth(Rod(joints[i - 1] + gap, joints[i] - gap, 3.4f), (i == 1 ? Ramp.Ivory : Ramp.Teal).Brighter(.5f));
            }
        }
        // Wrist and fingers.
        p.Add(Drum(-6, 0, 12, 14), Ramp.SteelDark.Brighter(.5f));
        // Each finger's root lies inside the palm's outline, and the palm is added afterwards to
        // hide it.
        Finger(V(10, 24), V(20, 33), V(29, 27));
        Finger(V(2, 27), V(6, 40), V(16, 47));
        Finger(V(-7, 27), V(-9, 40), V(-4, 51));
        Finger(V(-9, 14), V(-21, 20), V(-22, 31));
        // The palm with its lens, and the cuff.
        p.Panel(p.Add(Poly(-8, 10, -13, 16, -12, 28, 3, 29, 14, 23, 9, 11).Carved(q => -q.X * q.X / 45), Ramp.Ivory.Brighter(.5f),
            relief: 2), new(TileWide: 30, TileHigh: 15));
        p.AddSmooth(Ring(V(0, 20), 5.5f, 3), Ramp.Steel.Brighter(.5f));
        p.Mark(Ball(V(0, 20), 3.2f).Flat(), ScrapHeap.VisorGlass.Brighter(1));
        // The radius of the panels is half the drum's width of 26; change both together.
        p.Panel(p.Add(Drum(-13, -10, 26, 16), Ramp.Teal, relief: 2),
            new(TileWide: 9, TileHigh: 20, Radius: 13, Staggered: false));
        p.AddSmooth(Drum(-14, 4, 28, 3), Ramp.SteelLight.Brighter(.5f), relief: 2);
        return Worn(p, wear: .42f, Ramp.Ivory, Ramp.Teal);
    }

    public static Piece Container(Ramp paint, string number)
    {
        var p = new Piece(-30, -16, 60, 32, seed: 5);
        p.Ribs(p.Add(Box(-27, -13, 54, 26), paint.Brighter(.5f)), every: 5);
        // The plate lies over the ribs, so that the number gets an even ground.
        p.Add(Box(-14, -3, 19, 13), Ramp.Ivory);
        p.Stencil(number, -12, -2, size: 2, Ramp.Rubber);
        foreach (int y in (int[])[-14, 11]) p.Add(Box(-28, y, 56, 3), paint.Brighter(1), relief: 2);
        foreach (int x in (int[])[-28, 24]) p.Add(Box(x, -14, 4, 28), paint.Brighter(.5f));
        p.Recess(Bite(V(16, 4), 5, 8, seed: 3), Ramp.Deep.Darker(1));
        return Worn(p, wear: .45f, paint, Ramp.Ivory);
    }

    /// <summary>The front of a van, with its nose in the sand.</summary>
    public static Piece Van()
    {
        var p = new Piece(-34, -20, 68, 42, seed: 11);
        var paint = Faded(Ramp.Teal);
        var hull = Poly(-31, -13, -31, 13, -27, 17, 10, 17, 19, 4, 29, 1, 31, -13);
        // Rounds the roof backwards: nothing is carved up to a height of 10, and at the top edge,
        // 17, it is 7² / 9, about 5.4.
        p.Add(hull.Carved(q => -MathF.Pow(Math.Max(0, q.Y - 10), 2) / 9), paint.Brighter(.5f));
        p.Coat(Box(-34, 1, 68, 20), Ramp.Ivory);
        p.Brighten(Box(-7, -13, 1, 28), -1);
        // The side window with a broken pane, and to its left one without glass.
        p.Window(Poly(-3, 3, -3, 13, 8, 13, 14, 3), Ramp.Glass, paneWidth: 30,
            () => p.Mark(Bite(V(0, 10), 5, 5), Ramp.Rubber.Darker(1)));
        p.Recess(Chamfer(-27, 3, 16, 10, cut: 2, cutBelow: 1), Ramp.Deep.Darker(1));
        // Door handle, headlight and bumper.
        p.AddSmooth(Box(-4, -1, 4, 1.5f), Ramp.SteelLight.Brighter(1));
        p.AddSmooth(Ball(V(28, -2), 2.4f, 3), Ramp.Ivory.Brighter(1));
        p.Add(Chamfer(22, -13, 11, 4, cut: 1, cutBelow: 1), Ramp.SteelLight.Brighter(.5f), relief: 2);
        // The wheel arch; only the hub is left in it.
        p.Recess(Ball(V(10, -13), 8).And(hull), Ramp.Rubber.Darker(1));
        p.PivotPin(V(10, -12), 4.5f);
        return Worn(p, wear: .48f, paint, Ramp.Ivory);
    }

    /// <summary>
    /// Stands on its lower end, about which the heap turns it.
    /// </summary>
    public static Piece Girder(int length)
    {
        var p = new Piece(-7, 0, 14, length + 4, seed: 2);
        p.Mark(Box(-4, 0, 8, length), Ramp.Copper.Stained(Rust).Darker(.5f));
        // Counted down from the top, so that an uneven rest falls at the foot: a length of 56
        // gives bars at 45, 33, 21 and 9.
        for (int y = length - 11; y > 0; y -= 12) p.AddSmooth(Box(-3, y, 6, 2), Ramp.Copper.Stained(Rust).Brighter(.5f));
        foreach (int x in (int[])[-5, 3]) p.AddSmooth(Box(x, 0, 2, length), Ramp.Copper.Stained(Rust).Brighter(1));
        // Blockades.Left notes its hook at this plate's lower left corner. With the foot at (−16,
        // 44) and the turn Steep, (−6, 53) comes to about (−45, 89). Another length, place or turn
        // needs another note.
        p.Add(Box(-6, length - 3, 12, 3), Ramp.Steel.Brighter(.5f));
        return p;
    }

    /// <summary>A bent post whose lamp, under a red shade, hangs to the left (−1) or to the right (1).</summary>
    public static Piece LampPost(int side)
    {
        // The side only multiplies x and thus mirrors the post, so it must be −1 or 1.
        var p = new Piece(-22, 0, 44, 50, seed: 4);
        p.Pipe(r: 1.5f, Ramp.Steel, V(0, 0), V(side * 2, 36), V(side * 6, 44), V(side * 14, 44));
        // Blockades notes the lamp by hand: a post at (42, 58) puts this lamp's pixel (13, 37) at
        // (55, 95). Whoever moves the lamp must move the notes of both heaps.
        p.Mark(Ball(V(side * 13.5f, 37.5f), 2.6f, 3), Ramp.Amber);
        // The box keeps just the upper half of the ellipse, from 39 up, so that the lamp shows
        // beneath the shade.
        p.AddSmooth(Ball(V(side * 13.5f, 39), 6.5f, 4.5f).And(Box(-22, 39, 44, 6)), Ramp.Red.Brighter(.5f));
        return p;
    }

    public static Piece Pipes()
    {
        var p = new Piece(-12, -14, 32, 58, seed: 6);
        p.Pipe(r: 2, Ramp.Steel, V(9, -14), V(9, 14));
        p.Pipe(r: 3.5f, Faded(Ramp.Copper), V(-2, -4), V(-2, 35), V(13, 35));
        // The right heap's hook hangs here: with the pipes at (30, 52), this flange's lower left
        // corner is at (43, 82), and the note is one pixel to its left.
        p.Add(Box(13, 30, 3, 10), Ramp.Steel.Brighter(.5f));
        p.AddSmooth(Ring(V(-2, 21), 5.5f, 3), Ramp.Red, relief: 2);
        p.PivotPin(V(-2, 21), 1.8f);
        return p;
    }

    /// <summary>A concrete pipe seen from its end, half full of sand.</summary>
    public static Piece Culvert()
    {
        var p = new Piece(-15, -15, 30, 30, seed: 8);
        p.Add(Ball(V(0, 0), 13.5f).Flat(), Ramp.SteelLight.Stained(Ramp.Dust), bevel: 2);
        // The sand's top is at −11 + 7 = −4 and 3 pixels right of the middle, so its surface
        // slants within the opening.
        p.Recess(Ball(V(0, 0), 9), Ramp.Deep.Darker(1), deep: 4, () => p.Mark(Ball(V(3, -11), 13, 7), Ramp.Dust.Darker(.5f)));
        p.Crack(V(-8, 12), V(-6, 6));
        return p;
    }

    /// <summary>
    /// The legs end 22 pixels below the origin, so a barrier placed at a height of 23 stands just
    /// above the ground.
    /// </summary>
    public static Piece Barrier()
    {
        var p = new Piece(-22, -22, 44, 38, seed: 9);
        foreach (int x in (int[])[-13, 10]) p.Add(Box(x, -22, 3, 34), Ramp.Steel.Brighter(.5f));
        foreach (int y in (int[])[3, -8])
        {
            p.HazardStripes(p.Add(Box(-19, y, 38, 7), Ramp.Hazard.Brighter(.5f), relief: 2), every: 12);
            p.Brighten(Box(-19, y, 38, 1), -1);
        }
        p.Break(Bite(V(-19, -7), 6, 5, seed: 2), Rust);
        p.Chip(amount: .25f, Rust, Ramp.Hazard);
        return p;
    }

    public static Piece Barrel(Ramp paint)
    {
        var p = new Piece(-9, -12, 18, 24, seed: 10);
        p.AddSmooth(Drum(-7, -10, 14, 20), paint.Brighter(.5f));
        p.Coat(Box(-7, -2, 14, 5), Ramp.Ivory);
        // The two middle hoops border the ivory band, which runs from −2 to 3.
        foreach (int y in (int[])[-11, -4, 3, 9]) p.AddSmooth(Drum(-8, y, 16, 2), paint.Brighter(1));
        return Worn(p, wear: .3f, paint);
    }

    public static Piece Tyre(int radius)
    {
        // The radius is also the seed, so tyres of different sizes do not share one pattern of
        // wear.
        var p = new Piece(-radius - 1, -radius - 1, 2 * radius + 2, 2 * radius + 2, seed: radius);
        p.AddSmooth(Ring(V(0, 0), radius, radius * .4f), Ramp.Rubber.Brighter(1.5f));
        // One notch on the upper rim, turned about the middle in 14 equal steps of about 26
        // degrees.
        for (int i = 0; i < 14; i++) p.Brighten(Box(-.6f, radius - 2.5f, 1.2f, 3).Turned(default, i * MathF.Tau / 14), -1.5f);
        p.AddSmooth(Ball(V(0, 0), radius * .5f), Ramp.Ivory);
        p.PivotPin(default, radius * .25f);
        return Worn(p, wear: .4f, Ramp.Ivory);
    }

    public static Piece Gear(int radius)
    {
        var p = new Piece(-radius - 1, -radius - 1, 2 * radius + 2, 2 * radius + 2, seed: radius);
        // Each bar runs through the middle and makes two opposite teeth, so four bars, 45 degrees
        // apart, give eight. The disc is 3 pixels smaller than the radius, which is how far the
        // teeth stand out.
        var teeth = Enumerable.Range(0, 4).Select(i => Box(-2.2f, -radius, 4.4f, 2 * radius).Turned(default, i * MathF.PI / 4));
        p.Add(Union([Ball(V(0, 0), radius - 3).Flat(), .. teeth]), Faded(Ramp.Copper).Brighter(.5f));
        p.Recess(Ball(V(0, 0), radius * .5f), Rust, deep: 1);
        p.PivotPin(default, radius * .28f);
        return p;
    }

    public static Piece Slab()
    {
        var p = new Piece(-14, -7, 30, 22, seed: 12);
        // The bars come first, so that the slab hides their lower ends; they spread as they rise,
        // from 4 to 6.4 and from 8 to 12.8.
        foreach (int x in (int[])[4, 8]) p.Wire(V(x, 3), V(x * 1.6f, 11), Rust, Tone.Base);
        p.Add(Poly(-12, -6, -12, 5, 0, 6, 4, 3, 9, 4, 12, -1, 11, -6), Ramp.SteelLight.Stained(Ramp.Dust).Brighter(.5f),
            bevel: 2);
        p.Crack(V(-4, 5), V(-6, -4));
        return p;
    }

    /// <summary>The head of a robot like those of the base.</summary>
    public static Piece SmallHead(Trade trade)
    {
        var p = new Piece(-11, -8, 22, 19, seed: 13);
        p.AddSmooth(Pod(V(0, 0), 8, 6.4f, boxy: 3.4f), Ramp.Ivory.Brighter(.5f));
        p.Mark(Pod(V(0, -.5f), 6, 2.6f, boxy: 5), Ramp.Rubber.Darker(.5f));
        foreach (int x in (int[])[-4, 2]) p.Mark(Box(x, -1, 2, 2), ScrapHeap.VisorGlass.Brighter(1.5f));
        // The cap is cut off below 3, which keeps it clear of the visor, and is a pixel wider than
        // the head on either side.
        p.AddSmooth(Ball(V(0, 2), 9, 7).And(Box(-10, 3, 20, 8)), Faded(trade.Coat).Brighter(.5f));
        return Worn(p, wear: .4f, Ramp.Ivory);
    }
}
