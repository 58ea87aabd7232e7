using static Tarnwel.Art.CaravanRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The survivors: nine looks of one little puppet that faces right. The last is the girl. Survivors.SHEETS and GIRL in the game
/// must agree.
/// </summary>
static class Folk
{
    /// <param name="Hair">Hair or a hat, row by row from above the head down, with Crown as its colour.</param>
    sealed record Look(Ramp Skin, Ramp Shirt, Ramp Trousers, Ramp Crown, params string[] Hair);

    static readonly Ramp
        Fair = new(0xB0644C, 0xE89C70, 0xFCC498, 0xFFE4C4), Tan = new(0x7C4438, 0xB46C48, 0xDC9860, 0xF8C888),
        Denim = new(0x242C48, 0x34486C, 0x50709C, 0x84A4C8), Sky = new(0x30609E, 0x4C90D0, 0x7CBCEC, 0xC0E4FC);

    static readonly Look[] Looks =
    [
        new(Fair, Poppy, Denim, Cocoa, "", "...3332.", "..333222", "..222..2", "..21", "..1"),
        new(Tan, Sky, Cocoa, Ramp.Hazard, "...443", "..44332", "..333322", ".22222221"),
        new(Fair, Ramp.Leaf, Cocoa, Ramp.Enamel, "", "", "..3", "..32", "..22", "..2.3..3", "....4443", ".....332", "......2"),
        new(Hazel, Cream, Denim, Ramp.Rubber, "...3332", "..343332", ".33332222", ".2222", ".222", "..1"),
        new(Fair, Ramp.Hazard, Denim, Ramp.RedCloth, "", "...3332", "..333222", "..22222111"),
        new(Tan, Ramp.RedCloth, Ramp.Olive, Fawn, "...4432", "...3332", "...1111", "4433333221"),
        new(Fair, Ramp.Teal, Ramp.Steel, Poppy, "...3.3.3", "..333332", "..332232", "..22", "..21"),
        new(Tan, Ramp.Enamel, Ramp.Olive, Sky, "....44", "...3332", "..333222", "..444433", "..1"),
        new(Fair, Ramp.RedCloth, Fair, Brass, "", ".3.4443", "34344333", "32333..3", "3.32", "2.2", "2"),
    ];

    public static readonly Sheet[] Sheets = [.. Looks.SelectMany((look, i) => (Sheet[])
        [Page($"survivor_{i}", look, FolkActs.First), Page($"survivor_{i}_2", look, FolkActs.Second)])];

    static Sheet Page(string name, Look look, Stance[] frames) =>
        new(name, 24, 24, frames.Length, foot: (12, 0), (c, f) => Paint(c, look, frames[f]));

    static void Paint(Canvas c, Look look, Stance s)
    {
        Vector2 body = V(0, s.Up), chest = body + V(s.Lean / 2, 0), head = body + V(s.Lean, s.Nod);
        Arm(c, look, chest + V(1, 9), body + s.FarHand, brighter: -1);
        Leg(c, look, body + V(0, 4), V(-s.Step, Math.Max(s.Up, s.FarLift)), brighter: -1);
        Leg(c, look, body + V(-2, 4), V(s.Step - 2, Math.Max(s.Up, s.NearLift)), brighter: 0);
        c.ToneRows(body + V(-2, 5), look.Shirt, "3332", "3322", "2221");
        c.ToneRows(chest + V(-2, 8), look.Shirt, ".43.", "4332", "3332");
        bool girl = look == Looks[^1];
        if (girl) c.ToneRows(body + V(-3, 3), look.Shirt, ".3322.", "333221", "444433");   // her skirt
        Head(c, look, head, s);
        Arm(c, look, chest + V(-1, 9), body + s.NearHand, brighter: 0);
        s.Prop?.Invoke(c, Vector2.Round(body + s.NearHand));
    }

    static void Head(Canvas c, Look look, Vector2 at, Stance s)
    {
        var layer = c.Layer();
        layer.ToneRows(at + V(-3, 11), look.Skin, ".4443.", "344443", "334443", "233333", "233333", ".2222.");
        layer.ToneRows(at + V(-5, 19 - look.Hair.Length), look.Crown, look.Hair);
        layer.ToneRows(at + V(-1, 13), Coal, s.EyesShut ? ["1.1"] : ["0.0", "1.1"]);
        if (s.MouthOpen) layer.ToneRows(at + V(0, 11), Ramp.RedCloth, "1", "1");
        c.Lay(s.LooksBack ? layer.Mirrored() : layer);
    }

    static void Arm(Canvas c, Look look, Vector2 shoulder, Vector2 hand, int brighter)
    {
        hand = Vector2.Round(hand);
        c.Line(shoulder + V(.5f, .5f), hand + V(.5f, .5f), look.Shirt, brighter < 0 ? Tone.Shadow : Tone.High);
        c.Dot(hand.X, hand.Y, look.Skin, Tone.High + brighter);
    }

    static void Leg(Canvas c, Look look, Vector2 hip, Vector2 foot, int brighter)
    {
        for (int x = 0; x < 2; x++) c.Line(hip + V(x + .5f, .5f), foot + V(x + .5f, .5f), look.Trousers, Tone.Lit - x + brighter);
        c.ToneRows(foot, Cocoa, brighter < 0 ? "111" : "221");
    }
}

/// <summary>The puppet in one frame.</summary>
sealed record Stance
{
    /// <summary>Places of the hands, in pixels from between the feet. Up moves them, too.</summary>
    public Vector2 NearHand { get; init; } = new(-1, 5);
    public Vector2 FarHand { get; init; } = new(2, 5);

    /// <summary>Pixels by which the whole body is lifted; below 0 it crouches.</summary>
    public int Up { get; init; }

    /// <summary>Pixels by which the head is ahead; the chest follows half as far.</summary>
    public int Lean { get; init; }

    /// <summary>Pixels by which the head is lifted; below 0 it nods.</summary>
    public int Nod { get; init; }

    /// <summary>Pixels by which the near foot is ahead, and the far one behind.</summary>
    public int Step { get; init; }

    /// <summary>Pixels from the ground up to each foot, unless Up lifts the body higher: then the feet hang as high.</summary>
    public int NearLift { get; init; }
    public int FarLift { get; init; }

    /// <summary>Whether the eyes are shut.</summary>
    public bool EyesShut { get; init; }

    /// <summary>Whether the mouth is open.</summary>
    public bool MouthOpen { get; init; }

    /// <summary>Whether the puppet looks back over its shoulder.</summary>
    public bool LooksBack { get; init; }

    /// <summary>Paints what the near hand holds, given its place.</summary>
    public Action<Canvas, Vector2>? Prop { get; init; }
}
