using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WalkerKit;

namespace Tarnwel.Art;

/// <summary>
/// The hull of the walker on tracks: a snub snow tractor with a plough. Its whole cab tips back to let the pilot out.
/// </summary>
static class TracksHull
{
    /// <summary>The middle of the pilot's helmet, and the seat of the pack (see LegsHull).</summary>
    public static readonly Vector2 Helmet = V(9, 44), PackSeat = V(-4, 47);

    /// <summary>The hinge of the cab, the headlamp, and the foot of the pennant.</summary>
    static readonly Vector2 hinge = V(0, 55), lamp = V(20, 29), flagFoot = V(-15, 54);

    /// <summary>Radians by which the cab tips.</summary>
    const float Tips = 1.8f;

    /// <summary>The hull with its cab; and without it, for when the cab is tipped.</summary>
    static readonly Lazy<Piece> whole = new(() => Build(cab: true)), open = new(() => Build(cab: false));

    /// <summary>The outline of the cab's glass, larger by "more" pixels on each side.</summary>
    public static Form Glass(float more) =>
        Pod(V(11, 43), 11.4f + more, 10.6f + more, boxy: 2.9f).And(Box(1 - more, 33 - more, 30, 30));
    static Form Roof => Poly(-2, 54, 0, 58, 14, 58, 20, 56, 25, 53.6f, 25, 53, 16, 54);

    /// <summary>Paints the hull under way, like <see cref="LegsHull.Driven"/>.</summary>
    public static void Driven(Canvas c, Vector2 rise, float swing, int beat)
    {
        Pennant(c, flagFoot + rise, swing, beat);
        Manned(c, whole.Value, Glass(more: 0), Helmet, lamp, rise, beat);
    }

    /// <summary>
    /// Paints the empty hull, with its cab tipped by a share. The game draws the cockpit and the pilot behind it.
    /// </summary>
    public static void Parked(Canvas c, float tipped)
    {
        Form Swung(Form form) => form.Turned(hinge, Noise.Ease(tipped) * Tips);
        Pennant(c, flagFoot, swing: 0, beat: 0);
        (tipped > 0 ? open : whole).Value.Put(c, relief: 0);
        if (tipped > 0)
        {
            Cabin.Canopy(c, Glass(more: 1.6f), Glass(more: 0), WinterRamps.SignalOrange, Swung);
            c.Paint(Swung(Roof), Ramp.Ivory.Brighter(1));
        }
        else
        {
            Cabin.Dark(c, Glass(more: 0), Helmet);
            Cabin.Streaks(c, Glass(more: 0));
        }
        Headlamp(c, lamp, lit: false);
    }

    /// <summary>
    /// Paints what is behind the pilot while the cab is tipped: the cab's far side, so that he is seen against something calm.
    /// </summary>
    public static void Cockpit(Canvas c)
    {
        var wall = Poly(-2, 30, -2, 53, 9, 53, 15, 45, 21, 41, 23, 30);
        c.Paint(wall, WinterRamps.SignalOrange.Darker(1), Relief.None);
        Cabin.Dark(c, wall.And(wall.Moved(-1.5f, -1.5f)), Helmet - V(1, 0));
        c.Outline();
    }

    /// <summary>A new piece each time, because a wreck breaks its own.</summary>
    /// <param name="plough">False for a wreck, whose blade has come off.</param>
    public static Piece Build(bool cab, bool plough = true)
    {
        var p = new Piece(-34, 0, 70, 70);
        p.Add(Rod(V(18, 20), V(plough ? 29 : 25, plough ? 12 : 15), 1.6f), Ramp.Steel);
        if (plough) Blade(p, default);
        Jet(p, V(-17, 41));
        Cradle(p, PackSeat, Ramp.Ivory, upTo: -1);
        var shell = Pod(V(9, 40), 15, 16, boxy: 3.6f).And(Box(-3, 30, cab ? 40 : 2, 40));
        Edged(p, shell, WinterRamps.SignalOrange, bevel: 1);
        if (cab) p.AddSmooth(Glass(more: 1.2f).Flat(), Ramp.SteelLight.Brighter(1));
        Bonnet(p);
        if (!cab) return p;
        p.Light(V(6, 59), radius: 2, Ramp.Amber, lightScale: .25f);
        p.Add(Roof, Ramp.Ivory.Brighter(1));
        return p;
    }

    /// <summary>The plough in front. moved: pixels away from its place on the hull.</summary>
    public static void Blade(Piece p, Vector2 moved)
    {
        var blade = p.Add(Poly(26, 3, 26, 12, 27, 19, 33, 22, 31, 16, 31, 9, 34.6f, 3).Moved(moved.X, moved.Y),
            Ramp.Hazard.Brighter(.5f));
        p.Coat(blade.And(Rows(3 + moved.Y, 6 + moved.Y)), Ramp.SteelLight.Brighter(.5f));
    }

    static void Bonnet(Piece p)
    {
        p.Add(Chamfer(-16, 12, 36, 12, cut: 0, cutBelow: 3), Ramp.SteelDark);
        var tub = Edged(p, Pod(V(2, 26.5f), 24, 6.5f, boxy: 4), WinterRamps.SignalOrange, bevel: 1);
        p.Coat(tub.And(Rows(23, 25)), Ramp.Ivory.Brighter(1));
        p.Vent(4, 26, 9, 5);
        Badge(p, -6, 25);
    }
}
