using static Tarnwel.Art.CaravanRamps;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Two who walk in front of a house, so that developers can compare how tall people should be: a person of 16 pixels, and a
/// pilot of 17. The game shows the next frame after each pixel of their way.
/// </summary>
static class Strollers
{
    /// <summary>Frames in which each of them takes two steps.</summary>
    const int PersonCycle = 8, PilotCycle = 10;

    public static readonly Sheet[] Sheets =
    [
        new("people_walker_16", 16, 18, PersonCycle, foot: (8, 1), (c, f) => Person(c, FolkActs.Walk(f))),
        new("people_astro_17", 20, 21, PilotCycle, foot: (10, 2),
            (c, f) => Astronaut.Paint(c, AstronautMoves.Walk(f / (float)PilotCycle))),
    ];

    static void Person(Canvas c, Stance s)
    {
        Leg(c, V(0, 4), V(-s.Step, s.FarLift), brighter: -1);
        Leg(c, V(-1, 4), V(s.Step - 1, s.NearLift), brighter: 0);
        c.ToneRows(V(-2, 4), Ramp.Teal, "433", "433", "332", "322", "221");
        c.ToneRows(V(-2, 9), Ramp.Ivory, "443.", "4433", "4433", ".32.");
        c.Dot(1, 11, Cocoa, Tone.Outline);
        c.ToneRows(V(-3, 11), Cocoa, ".3332", "3322.", "32...");
        var hand = V(-s.Step / 2f - 1, 5);
        c.Line(V(-.5f, 8.5f), hand + V(.5f, .5f), Ramp.Teal, Tone.High);
        c.Dot(hand.X, hand.Y, Ramp.Ivory, Tone.Lit);
    }

    /// <param name="brighter">Tones by which the leg is lighter than usual; below 0, darker.</param>
    static void Leg(Canvas c, Vector2 hip, Vector2 foot, int brighter)
    {
        for (int x = 0; x < 2; x++) c.Line(hip + V(x + .5f, .5f), foot + V(x + .5f, .5f), Ramp.Steel, Tone.Lit - x + brighter);
        c.ToneRows(foot, Cocoa, brighter < 0 ? "11" : "221");
    }
}
