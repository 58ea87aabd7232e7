using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The tree's plinth as it is found: rusted and dark, its right end broken away; and how repairmen weld it whole from left to
/// right. The bed of earth has lasted, and so has most of the left half, so that a newcomer sees what it was.
/// </summary>
static class HeartRuin
{
    /// <summary>Where the broken end begins, and where the plinth ends.</summary>
    const int Torn = 38, End = 97;

    /// <summary>Left of this column the upper corner is gone too, so that the broken claw, HeartArms.Wreck, is seen.</summary>
    const int Corner = -86;

    /// <summary>Frames in which the repairmen mend it.</summary>
    public const int MendFrames = 24;

    /// <summary>How high the wreck still stands in a column right of the left corner.</summary>
    public static int Top(int x)
    {
        if (x < Torn) return HeartPlinth.Deck;
        float left = Noise.Ease((End - x) / (float)(End - Torn));
        return Math.Min(6 + (int)(left * 15 + Noise.At(x * .21f, 0, seed: 82) * 8), HeartPlinth.Deck - 1);
    }

    public static void Paint(Canvas c)
    {
        HeartPlinth.Paint(c);
        c.Repaint((x, y, ramp) => x >= Torn && y >= Top(x) || x < Corner && y > 9 ? null : Old(x, y, ramp));
        // The torn edge is bright, and dark streaks run down from it.
        for (int x = Torn; x < End; x++)
        {
            int top = Top(x) - 1;
            c.Brighten(x, top, by: 1);
            if (Noise.Roll(x, 3, seed: 83) > .8f) for (int y = top; y > top - 5; y--) c.Brighten(x, y, by: -1);
        }
        // Bent ribs and torn cables at the broken end, and the heart with a crack through it.
        foreach (var (x, dx, up) in ((int, int, int)[])[(44, 7, 8), (63, 8, 12), (84, 5, 7)])
            c.Paint(Capsule(V(x, Top(x) - 3), V(x + dx, Top(x) + up - 3), 1.3f, .8f), HeartRamps.Rust, Relief.Strong);
        c.Line(V(46, Top(46) - 1), V(66, Top(66) - 1), Ramp.Rubber, Tone.Base, sag: 4);
        c.Line(V(-4, 15), V(0, 9), Ramp.Rubber, Tone.Outline);
        c.Line(V(0, 9), V(-2, 5), Ramp.Rubber, Tone.Outline);
        c.Line(V(0, 9), V(5, 11), Ramp.Rubber, Tone.Outline);
    }

    static Ramp? Old(int x, int y, Ramp ramp)
    {
        if (ramp.Kind == Kind.Lamp) return ramp == Ramp.Energy ? HeartRamps.Unlit : Ramp.Rubber;
        bool rusty = Noise.At(x * .16f, y * .22f, seed: 84) > (x < 16 ? .7f : .56f);
        if (rusty && ramp != Ramp.Soil) return HeartRamps.Rust;
        return ramp == Ramp.SteelLight ? Ramp.Steel : ramp == Ramp.Steel ? Ramp.SteelDark : ramp;
    }

    /// <summary>The weld runs from the left end to the right one; behind it everything is whole, but still dark.</summary>
    public static void Mend(Canvas c, int frame)
    {
        float front = -104 + frame * 208 / (MendFrames - 1f);
        Paint(c);
        var whole = c.Layer();
        HeartPlinth.Paint(whole);
        whole.Repaint((_, _, ramp) => ramp.Kind == Kind.Lamp ? HeartRamps.Unlit : ramp);
        bool Done(int x, int y) => x < front + (Noise.Hash(x / 3, y / 3, seed: 85) - .5f) * 14;
        c.Take(whole, Done);
        for (int y = 1; y < 28; y++)
            for (int x = -98; x < 98; x++)
                if (Done(x, y) && !Done(x + 1, y) && Noise.Hash(x, y, seed: 86 + frame) > .55f)
                    c.Dot(x, y, Ramp.WindowLight, 2 + y % 3);
    }
}
