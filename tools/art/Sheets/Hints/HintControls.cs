using static Tarnwel.Art.Form;
using static Tarnwel.Art.HintRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// Pictures of keys, buttons and a stick that press themselves, in four frames each. What is pressed sinks and lights up.
/// </summary>
static class HintControls
{
    /// <summary>Pixels by which a key sinks.</summary>
    const int Travel = 3;

    /// <summary>Letters of 5 by 7, top row first.</summary>
    static readonly Dictionary<char, string> Letters = new()
    {
        ['S'] = ".#### ##... ##... .###. ...## ...## ####.",
        ['H'] = "##.## ##.## ##.## ##### ##.## ##.## ##.##",
        ['I'] = ".#### ..##. ..##. ..##. ..##. ..##. .####",
        ['F'] = "##### ##... ##... ####. ##... ##... ##...",
        ['T'] = "##### ##### .##.. .##.. .##.. .##.. .##..",
        ['L'] = "##... ##... ##... ##... ##... ##### #####",
        ['R'] = "####. ##.## ##.## ####. ####. ##.## ##.##",
        ['2'] = "####. ...## ...## .###. ##... ##... #####",
        ['A'] = ".###. ##.## ##.## ##### ##.## ##.## ##.##",
        ['D'] = "####. ##.## ##.## ##.## ##.## ##.## ####.",
    };

    /// <summary>The two keys that walk, with an arrow or a letter on each.</summary>
    public static void Sideways(Canvas c, int frame, bool letters)
    {
        foreach (int side in (int[])[-1, 1])
        {
            var sign = letters ? Text(side < 0 ? "A" : "D", side * 10, 13) : Arrow(side * 10, 16, larger: 0, way: side);
            // The left key is pressed in the first two frames, the right one in the others.
            Key(c, Chamfer(side * 10 - 9, 7, 18, 18, cut: 2, cutBelow: 2), pressed: frame / 2 == (side + 1) / 2, sign);
        }
        Fill(c, Chevron(Sway(frame) * 5, way: Math.Sign(Sway(frame))), Line);
    }

    /// <summary>The key that means "down". letter: it shows an S instead of an arrow.</summary>
    public static void Down(Canvas c, int frame, bool letter) =>
        Key(c, Chamfer(-12, 7, 24, 24, cut: 2, cutBelow: 2), pressed: frame >= 2,
            letter ? Text("S", 0, 16) : Arrow(0, 19, larger: 2, way: 1, down: true));

    /// <summary>The Shift key of a keyboard.</summary>
    public static void Shift(Canvas c, int frame)
    {
        Key(c, Chamfer(-19, 7, 38, 16, cut: 2, cutBelow: 2), pressed: frame > 0, Text("SHIFT", 0, 11));
        Rush(c, frame);
    }

    /// <summary>The two triggers of a pad. Both sink and light up, though one alone would do.</summary>
    /// <param name="left">The name on the left one; "right" is that on the other.</param>
    public static void Triggers(Canvas c, int frame, string left, string right)
    {
        Key(c, Chamfer(-19, 7, 18, 18, cut: 5, cutBelow: 1), pressed: frame > 0, Text(left, -10, 11));
        Key(c, Chamfer(1, 7, 18, 18, cut: 5, cutBelow: 1), pressed: frame > 0, Text(right, 10, 11));
        Rush(c, frame);
    }

    /// <summary>The one trigger of somebody who holds half a pad.</summary>
    public static void Trigger(Canvas c, int frame, string sign)
    {
        Key(c, Chamfer(-10, 7, 20, 18, cut: 5, cutBelow: 1), pressed: frame > 0, Text(sign, 0, 11));
        Rush(c, frame);
    }

    /// <summary>The cross of a pad, whose lower arm is pressed.</summary>
    public static void Cross(Canvas c, int frame)
    {
        Rimmed(c, Box(-17, 16, 34, 12).Or(Box(-6, 16, 12, 22)), Cap);
        Key(c, Chamfer(-7, 4, 14, 14, cut: 2, cutBelow: 2), pressed: frame >= 2, Arrow(0, 11, larger: 0, way: 1, down: true));
    }

    /// <summary>
    /// What a finger does on the screen: it lies at one side or the other, or in the middle, or it taps a side twice and stays.
    /// </summary>
    public enum Touching { Sides, Middle, Twice }

    public static void Finger(Canvas c, int frame, Touching how)
    {
        Rimmed(c, Chamfer(-19, 5, 38, 22, cut: 2, cutBelow: 2), Cap);
        int x = how switch { Touching.Middle => 0, Touching.Sides when frame < 2 => -12, _ => 12 };
        bool down = how switch { Touching.Sides => true, Touching.Middle => frame >= 2, _ => frame != 1 };
        if (down) Fill(c, Ball(V(x, 16), 4.6f), Line);
        else Rimmed(c, Ball(V(x, 16), 4.6f), Cap);
        if (how == Touching.Sides) Fill(c, Chevron(Math.Sign(x) * 5, way: Math.Sign(x)), Line);
        if (how == Touching.Twice) Rush(c, frame);
    }

    /// <summary>The stick of a pad, which leans to one side and then to the other.</summary>
    public static void Stick(Canvas c, int frame)
    {
        var top = V(Sway(frame) * 3, 19);
        Rimmed(c, Ball(V(0, 6), 14, 5), Cap);
        Fill(c, Capsule(V(0, 7), top, 2.6f), Side);
        Fill(c, Ball(top, 9, 4.5f), Line);
        Fill(c, Ball(top + V(0, 1), 5.5f, 1.8f), Side);
        Fill(c, Chevron(Sway(frame) * 5, way: Math.Sign(Sway(frame))), Line);
    }

    /// <summary>The four buttons of a pad's face; the lowest is the large one.</summary>
    /// <param name="sign">A letter on that button, "x" for a cross, or "" for a dot.</param>
    public static void Buttons(Canvas c, int frame, string sign)
    {
        foreach (var at in (Vector2[])[V(-13, 26), V(0, 34), V(13, 26)]) Rimmed(c, Ball(at, 4.6f), Cap);
        var middle = V(.5f, 14.5f);
        var cross = Rod(middle - V(4, 4), middle + V(4, 4), 1.2f).Or(Rod(middle + V(-4, 4), middle + V(4, -4), 1.2f));
        Key(c, Ball(middle, 9.5f), pressed: frame >= 2,
            sign switch { "" => Ball(middle, 3), "x" => cross, _ => Text(sign, 1, 11) });
    }

    /// <summary>How far a control leans in each frame: half (−1) and all the way (−2) to the left, then the same to the right.</summary>
    static int Sway(int frame) => ((int[])[-1, -2, 1, 2])[frame];

    /// <summary>More and more chevrons: it goes faster.</summary>
    static void Rush(Canvas c, int frame)
    {
        for (int i = 0; i < 3; i++) Fill(c, Chevron(i * 9 - 9, way: 1), i < frame ? Line : Cap);
    }

    static void Key(Canvas c, Form top, bool pressed, Form sign)
    {
        int sunk = pressed ? Travel : 0;
        for (int y = Travel + 1; y > sunk; y--) Fill(c, top.Moved(0, -y), Side);
        Rimmed(c, top.Moved(0, -sunk), pressed ? Line : Cap);
        Fill(c, sign.Moved(0, -sunk), pressed ? Ink : Line);
    }

    static void Rimmed(Canvas c, Form form, Ramp inside)
    {
        Fill(c, form, Line);
        Fill(c, form.And(form.Moved(1, 0)).And(form.Moved(-1, 0)).And(form.Moved(0, 1)).And(form.Moved(0, -1)), inside);
    }

    static void Fill(Canvas c, Form form, Ramp ramp) => c.Paint(form, ramp, Relief.None);

    /// <summary>A chevron above the controls, which points to a side: −1 left, 1 right.</summary>
    static Form Chevron(int x, int way) =>
        // The hundredth keeps the slanted edges off the middles of pixels, where rounding would decide.
        Poly(-4 * way, 5, 0, 5, 5 * way, 0, 0, -5, -4 * way, -5, way, 0).Moved(x + .01f, 32);

    /// <summary>An arrow around (x, y).</summary>
    /// <param name="larger">Pixels by which it is larger than usual.</param>
    /// <param name="way">1 for an arrow to the right, −1 to the left.</param>
    /// <param name="down">Turns an arrow to the right downwards.</param>
    static Form Arrow(int x, int y, int larger, int way, bool down = false)
    {
        float tip = (6.1f + larger) * way, wing = 6 + larger, shaft = 2;
        Vector2[] points =
            [V(tip, 0), V(0, wing), V(0, shaft), V(-tip * .85f, shaft), V(-tip * .85f, -shaft), V(0, -shaft), V(0, -wing)];
        return Slab([.. points.Select(p => (down ? V(p.Y, -p.X) : p) + V(x, y))]);
    }

    /// <summary>A word, centred on a column and standing on a row.</summary>
    static Form Text(string word, int middle, int y)
    {
        int left = middle - word.Length * 3;
        var box = Box(left, y, word.Length * 6, 7);
        // A letter's rows of 5 pixels are joined by blanks, so each takes 6 characters of its string.
        return box with
        {
            NormalAt = p => box.NormalAt(p) != null && (int)(p.X - left) is var x
                && (Letters[word[x / 6]] + " ")[(6 - (int)(p.Y - y)) * 6 + x % 6] == '#' ? Vector3.UnitZ : null,
        };
    }
}
