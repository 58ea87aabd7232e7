using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The pilot's posture, measured from the point between the feet: head, hip, feet and hands. The turn is how far the helmet
/// has been turned: 0 to the right, 2 at the viewer, 4 to the left; 5 shows the pilot from behind, and −1 lying face up.
/// </summary>
readonly record struct Posture(Vector2 Head, Vector2 Hip, Vector2 NearFoot, Vector2 FarFoot, Vector2 NearHand, Vector2 FarHand,
    int Turn = 0)
{
    public const int FaceUp = -1;

    public static readonly Posture Stands =
        new(V(.5f, 11.8f), V(0, 4.4f), V(-1.8f, 0), V(2.2f, 0), V(-1.4f, 4.6f), V(2.8f, 4.8f));

    public Posture Moved(Vector2 by) => new(Head + by, Hip + by, NearFoot + by, FarFoot + by, NearHand + by, FarHand + by, Turn);

    /// <summary>The posture after breathing out: head and hands have sunk, hip and feet stay.</summary>
    public Posture Sunk(float by) =>
        this with { Head = Head - V(0, by), NearHand = NearHand - V(0, by), FarHand = FarHand - V(0, by) };

    public static Posture Mix(Posture a, Posture b, float t) =>
        new(Vector2.Lerp(a.Head, b.Head, t), Vector2.Lerp(a.Hip, b.Hip, t),
            Vector2.Lerp(a.NearFoot, b.NearFoot, t), Vector2.Lerp(a.FarFoot, b.FarFoot, t),
            Vector2.Lerp(a.NearHand, b.NearHand, t), Vector2.Lerp(a.FarHand, b.FarHand, t), t < .5f ? a.Turn : b.Turn);
}

/// <summary>
/// The pilot on foot, 17 pixels tall and more than half of it helmet: a wide blue visor, a red suit, yellow boots.
/// </summary>
static class Astronaut
{
    const int FromBehind = 5;

    /// <param name="head">Paints what he has in place of the helmet.</param>
    public static void Paint(Canvas c, Posture p, Action? head = null)
    {
        if (p.Turn >= FromBehind)
        {
            Behind(c, p);
            return;
        }
        var chest = Vector2.Lerp(p.Hip, p.Head, .25f);
        Arm(c, chest + V(1, .5f), p.FarHand + V(.8f, 0), dark: true);
        Leg(c, p.Hip + V(1, 0), p.FarFoot, dark: true);
        // The pack on his back.
        c.ToneRows(chest + V(-5.5f, -2), WalkerRamps.Hull, ".44", "433", "332", "322", "211");
        Leg(c, p.Hip - V(1, 0), p.NearFoot - V(.4f, 0), dark: false);
        c.ToneRows(chest + V(-3, -3), Ramp.RedCloth, "233332", "333332", "333321", "222211");
        if (head == null) Helmet(c, p.Head, p.Turn);
        else head();
        Arm(c, chest + V(-1, .4f), p.NearHand - V(0, .4f), dark: false);
    }

    /// <summary>
    /// Paints him from behind, as he climbs a ladder: his hands are beside the helmet, and the pack covers his back.
    /// </summary>
    static void Behind(Canvas c, Posture p)
    {
        var chest = Vector2.Lerp(p.Hip, p.Head, .25f);
        Arm(c, chest + V(-3, -1), p.NearHand - V(1.8f, 3), dark: false);
        Arm(c, chest + V(3, -1), p.FarHand + V(1.8f, -3), dark: false);
        Leg(c, p.Hip - V(1.5f, 0), p.NearFoot - V(.6f, 0), dark: false);
        Leg(c, p.Hip + V(1.5f, 0), p.FarFoot, dark: false);
        Helmet(c, p.Head, FromBehind);
        c.ToneRows(p.Head + V(-4, -4), Ramp.Ivory, "2.......2", "11.....11", "..11111..");
        c.ToneRows(chest + V(-3, -3), Ramp.RedCloth, "3.....2", "3.....2", "3.....1", "2222211");
        c.ToneRows(chest + V(-2, -2), WalkerRamps.Hull, "44443", "43332", "43332", "22211");
    }

    /// <summary>Paints the helmet with its visor, and the yellow caps over its ears.</summary>
    public static void Helmet(Canvas c, Vector2 at, int turn)
    {
        c.ToneRows(at + V(-5, -4), Ramp.Ivory,
            "...44444...", ".445544443.", ".454444443.", "44444444443", "44444444443", "44444444443", "34444444432",
            ".334444432.", "..2233322..");
        if (turn == Posture.FaceUp)
        {
            c.ToneRows(at + V(-3, 1), Ramp.Glass, ".00000.", "0121110", "0111110", ".00000.");
            c.ToneRows(at + V(-1, -2), Ramp.Hazard, "33", "21");
            return;
        }
        // The visor slides across the helmet as it turns.
        if (turn < FromBehind)
            c.ToneRows(at + V(-1 - turn, -3), Ramp.Glass, ".00000.", "0114410", "0111410", "0222220", ".00000.");
        // The caps over his ears: one is seen while he looks to the other side, both from behind.
        if (turn is < 2 or FromBehind) c.ToneRows(at + V(turn == 0 ? -4 : -5, -1), Ramp.Hazard, "33", "21");
        if (turn > 2) c.ToneRows(at + V(turn == 4 ? 3 : 4, -1), Ramp.Hazard, "33", "21");
    }

    static void Leg(Canvas c, Vector2 hip, Vector2 foot, bool dark)
    {
        c.Paint(Capsule(hip, foot + V(0, 2), 1.4f).Flat(), Ramp.RedCloth.Brighter(dark ? -1 : 0), Relief.None);
        c.ToneRows(foot + V(-1, 0), Ramp.Hazard, dark ? ["21.", "222"] : ["43.", "333"]);
    }

    static void Arm(Canvas c, Vector2 shoulder, Vector2 hand, bool dark)
    {
        c.Paint(Capsule(shoulder, hand, 1.1f).Flat(), Ramp.RedCloth.Darker(1), Relief.None);
        c.ToneRows(hand - V(.5f, 0), Ramp.Ivory, dark ? ["33", "22"] : ["44", "33"]);
    }
}
