using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The pilot's posture, measured from the point between the feet: head, hip, feet and hands. The turn is how far the helmet
/// has been turned: 0 ahead, 2 at the viewer, 4 back; 5 shows the pilot from behind.
/// </summary>
readonly record struct Posture(Vector2 Head, Vector2 Hip, Vector2 NearFoot, Vector2 FarFoot, Vector2 NearHand, Vector2 FarHand, int Turn = 0)
{
    public static readonly Posture Stands = new(V(.5f, 11.8f), V(0, 4.4f), V(-1.6f, 0), V(1.8f, 0), V(-1.4f, 4.6f), V(2.8f, 4.8f));

    public Posture Moved(Vector2 by) => new(Head + by, Hip + by, NearFoot + by, FarFoot + by, NearHand + by, FarHand + by, Turn);

    /// <summary>What breathes: head and hands sink, the feet stay.</summary>
    public Posture Sunk(float by) => this with { Head = Head - V(0, by), NearHand = NearHand - V(0, by), FarHand = FarHand - V(0, by) };

    public static Posture Mix(Posture a, Posture b, float t) => new(Vector2.Lerp(a.Head, b.Head, t), Vector2.Lerp(a.Hip, b.Hip, t),
        Vector2.Lerp(a.NearFoot, b.NearFoot, t), Vector2.Lerp(a.FarFoot, b.FarFoot, t), Vector2.Lerp(a.NearHand, b.NearHand, t), Vector2.Lerp(a.FarHand, b.FarHand, t), t < .5f ? a.Turn : b.Turn);
}

/// <summary>The pilot on foot, 17 pixels tall: a large pale helmet, a red suit, heavy boots.</summary>
static class Astronaut
{
    static readonly string[][] Faces =
    [
        [".0000", "01110", "01141", "01110", ".0000"], [".00000.", "0111110", "0114140", "0111110", ".00000."], [".00000.", "0111110", "0141410", "0111110", ".00000."],
        [".00000.", "0111110", "0414110", "0111110", ".00000."], ["0000.", "01110", "14110", "01110", "0000."],
    ];

    static readonly int[] FaceLeft = [0, -2, -3, -4, -5];

    public static void Paint(Canvas c, Posture p)
    {
        if (p.Turn >= Faces.Length)
        {
            Behind(c, p);
            return;
        }
        var chest = Vector2.Lerp(p.Hip, p.Head, .42f);
        Arm(c, chest + V(1, .8f), p.FarHand, -1);
        Leg(c, p.Hip + V(.8f, 0), p.FarFoot, -1);
        c.Paint(Pod(chest + V(-3.2f, .2f), 2, 2.8f, 3), Ramp.Steel);
        Leg(c, p.Hip - V(.8f, 0), p.NearFoot, 0);
        c.Paint(Capsule(p.Hip, chest, 2.6f, 3), Ramp.Cloth, 0, Join.Soft);
        c.Paint(Ball(p.Head, 4.7f, 4.5f), Ramp.Ivory, 1, Join.Soft);
        c.Stamp(p.Head + V(FaceLeft[p.Turn], -2), Ramp.Glass, Faces[p.Turn]);
        Arm(c, chest + V(-.6f, .6f), p.NearHand, 0);
    }

    /// <summary>Hands and face are beyond the helmet; the pack covers the back.</summary>
    static void Behind(Canvas c, Posture p)
    {
        var chest = Vector2.Lerp(p.Hip, p.Head, .42f);
        Arm(c, chest + V(-2.4f, 1), p.NearHand, 0);
        Arm(c, chest + V(2.4f, 1), p.FarHand, 0);
        Leg(c, p.Hip - V(1.4f, 0), p.NearFoot, 0);
        Leg(c, p.Hip + V(1.4f, 0), p.FarFoot, 0);
        c.Paint(Ball(p.Head, 4.7f, 4.5f), Ramp.Ivory, 1, Join.Soft);
        c.Paint(Capsule(p.Hip, chest, 3, 3.2f), Ramp.Cloth, 0, Join.Soft);
        c.Paint(Pod(chest, 2.6f, 3, 3), Ramp.Steel, 1);
    }

    static void Leg(Canvas c, Vector2 hip, Vector2 foot, int shift)
    {
        c.Paint(Capsule(hip, foot + V(0, 2), 1.6f, 1.4f), Ramp.Cloth, shift, Join.None);
        c.Paint(Slab(foot + V(-1.6f, 0), foot + V(-1.6f, 2.1f), foot + V(.8f, 2.1f), foot + V(2.3f, 1.1f), foot + V(2.3f, 0)), Ramp.Light, shift + 1, Join.None);
    }

    static void Arm(Canvas c, Vector2 shoulder, Vector2 hand, int shift)
    {
        c.Paint(Capsule(shoulder, hand, 1.3f, 1.1f), Ramp.Cloth, shift + 1, shift < 0 ? Join.None : Join.Soft);
        c.Paint(Ball(hand, 1.1f), Ramp.Light, shift + 1, Join.None);
    }
}
