/*
 * Paints the habitat and the two halves of the garden's globe onto the one Piece that the
 * platform's sheet passes around. X is absolute along the platform and Y is 0 at the deck, so what
 * hangs below has negative heights. RootBowl is called well before Habitat and Lounge, and Deck
 * after them all, so the deck's edge covers the seams. Lounge and RootBowl both centre on Dome,
 * which keeps the halves in line; Root and Fish only fill the bowl's window.
 */
using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PlatformRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.PlatformPlan;

namespace Tarnwel.Art;

// The habitat with the cryo room, and the lounge, a garden in a globe, from outside. The door inside both is CryoRoom.Door.
static partial class SkyHarbour
{
    /// <summary>
    /// The hull's axis is at 22 and its radius reaches 24, so it dips 2 pixels below the deck's
    /// surface, where Deck paints over it. The passage, the roof box and the aerials come before
    /// the hull, which hides their joints: its top is at 46, while the box starts at 42 and the
    /// aerials at 44.
    /// </summary>
    static void Habitat(Piece p)
    {
        var hull = new RoundBody((At: 105, Radius: 8), (111, 18), (128, 24), (246, 24), (262, 20), (268, 12))
            { Axis = 22, Lying = true };
        // The passage to the next room, and aerials on the roof.
        p.Add(Rod(V(262, 14), V(290, 14), 7), BlueSteel.Brighter(.5f));
        p.Ribs(p.Add(Chamfer(140, 42, 44, 11, cut: 4), BlueSteel.Brighter(.5f)), every: 3);
        foreach (var (x, tall) in ((int, int)[])[(204, 88), (212, 70)]) p.Wire(V(x, 44), V(x, tall), Ramp.SteelLight, Tone.Lit);
        p.Light(V(204.5f, 89), radius: 1.5f, Ramp.Alarm, lightScale: .1f);
        // The hull with its stripe and seams.
        p.AddRound(hull, Enamel.Brighter(1));
        p.Coat(hull.Stripe(-1, -.5f), Ramp.Teal);
        for (int x = 122; x < 240; x += 37) p.PlateRing(hull, x, x + 37, .62f);
        foreach (int x in (int[])[116, 190, 230]) p.AddSmooth(hull.Part(x, x + 4, thicker: 1), BlueSteel.Brighter(1), relief: 2);
        // Windows, with somebody in each.
        foreach (int x in (int[])[132, 152, 172])
            p.Window(Chamfer(x - 4, 15, 9, 17, cut: 3, cutBelow: 3), Ramp.Cyan, paneWidth: 20, () =>
                p.Mark(Ball(V(x + .5f, 25), 2.6f).Or(Chamfer(x - 2, 14, 5, 8, cut: 1)).Flat(), Ramp.Cyan.Darker(1)));
        p.Porthole(V(207, 25), 5);
    }

    static void Lounge(Piece p)
    {
        var centre = V(Dome, 6);
        // Cuts a form off at y = 6, the height of the globe's centre, and so turns balls and rings
        // into domes.
        Form Above(Form form) => form.And(Box(0, 6, Width, 99));
        // The air inside, brighter towards the ground.
        p.Mark(Above(Ball(centre, 60)).Flat(), Air.Darker(1));
        // Six nested ellipses, from 66 by 54 down to 21 by 19, each add half a step, so the light
        // builds up towards their middle. The first is wider than the dome, hence the cut with the
        // ball of 60.
        for (int i = 0; i < 6; i++) p.Brighten(Above(Ball(V(356, 10), 66 - i * 9, 54 - i * 7).And(Ball(centre, 60))), .5f);
        // The dome's far ribs.
        foreach (float r in (float[])[18, 40, 54])
            p.Mark(Above(Ball(centre, r, 60).Less(Ball(centre, r - 1, 60))).Flat(), Ramp.Teal.NoOutline);
        foreach (int y in (int[])[30, 50]) p.Mark(Box(0, y, Width, 1).And(Ball(centre, 60)), Ramp.Teal.NoOutline);
        // After the air and the ribs, so that the plants stand before them, and before the glass,
        // so that the reflections lie over the plants.
        DomeGarden.Plant(p);
        // The glass with two reflections, its cap with a mast, and the rim on which it stands.
        p.Mark(Above(Ring(centre, 61, 59)), Enamel.NoOutline.Brighter(1));
        // A wedge from the centre cuts each reflection out of a thin ring. The wedges' outer
        // corners are absolute X, unlike Dome.
        p.Mark(Ring(centre, 56, 52.5f).And(Poly(Dome, 6, 270, 44, 306, 76)), Ramp.Shine.Brighter(1));
        p.Mark(Ring(centre, 56, 54.5f).And(Poly(Dome, 6, 410, 16, 410, 44)), Ramp.Shine.Darker(1));
        p.Add(Chamfer(Dome - 11, 63, 22, 7, cut: 4), Bronze.Brighter(1), relief: 0);
        p.Mark(Drum(Dome - 1, 70, 2, 9), Ramp.SteelLight.Brighter(1));
        // The rim reaches y = 7 and so hides the edge at 6 where the dome is cut off.
        p.Ribs(p.Add(Chamfer(Dome - 66, 0, 132, 7, cut: 3), Bronze.Brighter(.5f)), every: 11);
    }

    /// <summary>The lower half of the garden's globe, with a window on the water in which its roots hang.</summary>
    static void RootBowl(Piece p)
    {
        var bowl = new RoundBody((At: -78, Radius: 12), (-70, 30), (-52, 50), (-28, 62), (-4, 66)) { Axis = Dome };
        // The spike ends at -76, 2 pixels inside the bowl, which is added after it and hides the
        // joint.
        p.AddRound(new RoundBody((At: -128, Radius: .8f), (-100, 2), (-92, 6), (-76, 9)) { Axis = Dome }, BlueSteel.Brighter(1));
        p.Light(V(Dome, -128), radius: 1.5f, Ramp.Cyan);
        p.AddRound(bowl, Ramp.Teal.Brighter(.5f), relief: 4);
        p.Underlight(bowl);
        p.PlateRing(bowl, from: -66, to: -6, -.85f, -.5f, 0, .5f, .85f);
        p.Add(Drum(Dome - 30, -72, 60, 4), Bronze.Brighter(.5f), relief: 3);
        p.AddSmooth(bowl.Part(-17, -10, thicker: 1), Enamel.Brighter(1.5f), relief: 2);
        var middle = V(Dome - 10, -34);
        p.AddSmooth(Ring(middle, 26, 21), Enamel.Brighter(1), relief: 3);
        // One pixel wider than the ring's inner radius of 21, so no gap shows between ring and
        // water.
        p.Recess(Ball(middle, 22).Flat(), Water.Darker(1), () =>
        {
            for (int i = 0; i < 4; i++) p.Brighten(Ball(middle + V(0, 20), 36 - i * 6, 40 - i * 8), .5f);
            // Nine roots start just above the window's edge and fan out from the middle. In C# the
            // remainder of a negative odd number is -1, so odd roots are longer on the left: 27
            // for i = -3, but 19 for i = 3.
            for (int i = -4; i <= 4; i++) Root(p, middle + V(i * 2.2f, 23), i * .22f, 26 - Math.Abs(i) - i % 2 * 4, i);
            foreach (var at in (Vector2[])[middle + V(-7, -10), middle + V(9, -6)]) Fish(p, at);
        });
        p.Pipe(r: 1.5f, Bronze, V(Dome + 15, -36), V(Dome + 32, -36), V(Dome + 32, -18));
        p.Porthole(V(Dome + 44, -26), 3);
    }

    /// <summary>
    /// Walks one pixel a step and leaves a ball at each. A bend of 0 leads straight down, a
    /// positive one to the right. "left" falls from 1 towards 0, so the root straightens, apart
    /// from a small wave, and thins from a radius of 1.9 to about .6. Even seeds give darker roots.
    /// </summary>
    static void Root(Piece p, Vector2 from, float angle, float length, int seed)
    {
        for (int i = 0; i < length; i++)
        {
            float left = 1 - i / length, bend = angle * left * 1.4f + .5f * MathF.Sin(i * .45f + seed * 2);
            from += V(MathF.Sin(bend), -MathF.Cos(bend));
            p.Mark(Ball(from, .6f + 1.3f * left * left).Flat(), Greenery.Brighter(seed % 2 == 0 ? -1 : 0));
        }
    }

    /// <summary>
    /// "at" is the middle of the body. The tail reaches 7 pixels to the left and the eye is 2 to
    /// the right, so the fish faces right.
    /// </summary>
    static void Fish(Piece p, Vector2 at)
    {
        p.Mark(Ball(at, 4, 2.4f).Or(Poly(-3, 0, -7, 3, -7, -3).Moved(at.X, at.Y)), Ramp.WindowLight.Brighter(1));
        p.Dot(at.X + 2, at.Y, Ramp.WindowLight, Tone.Outline);
    }
}
