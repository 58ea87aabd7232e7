using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What is seen through the glass of a walker, and the glass. All is placed from the middle of the pilot's helmet.
/// </summary>
static class Cabin
{
    /// <summary>
    /// The room with its light on: dark behind the helmet, so that it stands out, and bright over the controls.
    /// </summary>
    /// <param name="beat">A count that goes on with time: the button on the stick blinks with it.</param>
    public static void Lit(Canvas c, Form glass, Vector2 head, int beat)
    {
        Form Glow(float r) => glass.And(Ball(head + V(10, -7), r, r * 1.1f)).Flat();
        c.Paint(glass.Flat(), Ramp.WindowLight.Darker(1), Relief.None);
        c.Paint(Glow(17), Ramp.WindowLight.HalfDarker, Relief.None);
        c.Paint(Glow(13), Ramp.WindowLight, Relief.None);
        c.Paint(Glow(10), Ramp.WindowLight.HalfDarker.Brighter(1), Relief.None);
        c.Paint(Glow(7), Ramp.WindowLight.Brighter(1), Relief.None);
        Furnish(c, glass, head, beat);
        c.Lamps.Add(new(head + V(5, -2), Ramp.Amber[Tone.Lit], Scale: .3f, Power: .7f));
    }

    /// <summary>The room with its light out.</summary>
    public static void Dark(Canvas c, Form glass, Vector2 head)
    {
        c.Paint(glass.Flat(), WalkerRamps.Unlit.Darker(1), Relief.None);
        c.Paint(glass.And(Ball(head + V(8, -6), 12, 13)).Flat(), WalkerRamps.Unlit, Relief.None);
        Furnish(c, glass, head, beat: 0);
    }

    /// <summary>The seat, and the stick with its blinking button.</summary>
    static void Furnish(Canvas c, Form room, Vector2 head, int beat)
    {
        void Part(Form form, Toned ramp) => c.Paint(room.And(form.Moved(head.X, head.Y)), ramp, Relief.None);
        // Backrest, headrest and cushion.
        Part(Capsule(V(-4.5f, -14), V(-5.5f, -3), 2.2f), Ramp.Copper.Darker(1));
        Part(Pod(V(-5, 1), 2.4f, 2.8f, boxy: 3), Ramp.Copper);
        Part(Pod(V(-1, -12.5f), 5.5f, 2.6f, boxy: 3), Ramp.Copper.Darker(1));
        // The stick and its button.
        Part(Box(8, -14, 1, 8), Ramp.Rubber.Brighter(1));
        Part(Box(8, -6, 1, 1), Ramp.Green.Brighter((beat & 2) == 0 ? 1 : -1));
    }

    /// <summary>The sky in the upper rim of the glass: one patch, which the game gives the colour that a player has chosen.</summary>
    /// <param name="swung">Returns a part of a closed canopy where it is now; null while the canopy is closed.</param>
    public static void Sheen(Canvas c, Form glass, Func<Form, Form>? swung = null)
    {
        void Band(Form band, int brighter) => c.Paint(swung?.Invoke(band) ?? band, WalkerRamps.Pane.Brighter(brighter),
            Relief.None);
        Form Rim(float deep) => glass.Less(glass.Moved(-deep * .6f, -deep)).Flat();
        Band(Rim(2.8f), brighter: 0);
        Band(Rim(1.5f), brighter: 1);
        Band(Rim(2.2f).Less(Rim(.7f)).And(Ball(glass.Max - V(4, 5), 3.2f)), brighter: 2);
    }

    /// <summary>Glass with no light behind it also mirrors the sky in two slanting streaks.</summary>
    public static void Streaks(Canvas c, Form glass, Func<Form, Form>? swung = null)
    {
        var at = (glass.Min + glass.Max) / 2;
        foreach (var (x, wide) in ((float, float)[])[(1, 2.6f), (5.5f, 1.1f)])
        {
            var streak =
                glass.And(Slab(at + V(x - 7, -7), at + V(x + 12, 12), at + V(x + wide + 12, 12), at + V(x + wide - 7, -7)));
            c.Paint(swung?.Invoke(streak.Flat()) ?? streak.Flat(), WalkerRamps.Pane, Relief.None);
        }
        Sheen(c, glass, swung);
    }

    /// <summary>A canopy's frame with its glass. What is already painted is seen through it.</summary>
    /// <param name="swung">Returns a part of the closed canopy where it is now.</param>
    public static void Canopy(Canvas c, Form frame, Form glass, Ramp ramp, Func<Form, Form> swung)
    {
        foreach (var (x, y) in Piece.Cells(swung(glass)))
            if (!c.Has(V(x, y))) c.Dot(x, y, WalkerRamps.Tint, Tone.Base);
        c.Paint(swung(frame.Less(glass).Flat()), ramp.Brighter(1), Relief.None);
        Streaks(c, glass, swung);
    }
}
