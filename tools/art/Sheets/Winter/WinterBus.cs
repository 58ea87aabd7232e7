using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>The last bus, its tail sunk in a drift. Its sign still says where it was going.</summary>
[NotInGame]
static class WinterBus
{
    /// <summary>Pixels by which the bus stands higher for every pixel to the right.</summary>
    const float Rise = .07f;

    public static readonly Sheet Sheet = new("snow_bus", 144, 62, frames: 8, foot: (72, 2), Paint);

    static void Paint(Canvas c, int frame)
    {
        // The bus is given as if it stood level: On slopes a form, and Lean a point.
        void On(Form form, Toned ramp, Relief relief = Relief.Soft) => c.Paint(form.Sloped(Rise), ramp, relief);
        Vector2 Lean(float x, float y) => V(x, y + MathF.Round(x * Rise));

        var body = Pod(V(0, 20), 54, 18, boxy: 7);
        On(body, Ramp.Teal, Relief.Strong);
        On(body.And(Box(-54, 2, 110, 12)), Ramp.Ivory, Relief.None);
        On(body.And(Box(-54, 14, 110, 2)), SignalOrange, Relief.None);
        // The front wheel in its arch. The rear one is under the snow.
        On(Ball(V(30, 3), 9.5f).And(Box(0, 2, 60, 20)), Ramp.Rubber, Relief.Strong);
        c.Paint(Ball(V(30, 6), 7), Ramp.Rubber.Brighter(1), Relief.Strong);
        c.Paint(Ball(V(30, 6), 3.4f), Ramp.Steel, Relief.None);

        // Windows with ice in their corners.
        for (int i = 0; i < 5; i++)
        {
            float x = -44 + i * 15;
            On(Box(x - 1, 18, 13, 13), Ramp.SteelDark);
            On(Box(x, 19, 11, 11), Ramp.Glass.Darker(1), Relief.None);
            c.Line(Lean(x + 7, 28), Lean(x + 3, 21), Ramp.Glass, Tone.Lit);
            c.ToneRows(Lean(x, 19), Ice, "4..........", "43.......3.", "444.3...344");
        }
        // Door, windscreen and headlight.
        On(Box(34, 4, 9, 27), Ramp.SteelDark);
        On(Box(35, 14, 7, 16), Ramp.Glass.Darker(1), Relief.None);
        On(body.And(Box(46, 17, 10, 14)), Ramp.Glass, Relief.Strong);

        c.Paint(Pod(Lean(53, 10), 2.4f, 3.4f, boxy: 3), Ramp.SteelLight, Relief.Strong);
        WinterFrost.Icicles(c, Lean(-50, 36), Lean(44, 36), length: 9, seed: 6);
        WinterFrost.LaySnow(c, left: -55, right: 53, x => 36 + x * Rise, thick: 8, seed: 3, Relief.Strong);
        // The sign on the roof. One of its letters flickers.
        c.Paint(Box(14, 42, 27, 10), Ramp.SteelDark, Relief.Strong);
        c.ToneRows(V(18, 45), Ramp.Amber, "3.3.333.......333", "333.3.3.......33.", "3.3.3.3.......3..", "3.3.333.......333");
        c.ToneRows(V(26, 45), frame is 2 or 5 ? Ramp.Amber : Ramp.Copper, "1...1", "11.11", "1.1.1", "1...1");
        c.Lamps.Add(new(V(26, 47), Ramp.Amber[Tone.Base], Scale: .5f, Power: .7f, Halo: 14));
        WinterFrost.LaySnow(c, V(12, 52), V(38, 52), thick: 4, seed: 2);
        // Snow in front of the bus.
        WinterFrost.Heap(c, left: -80, right: 24, height: 22, seed: 5, lip: .34f);
        WinterFrost.Heap(c, left: -10, right: 80, height: 5, seed: 7);
    }
}
