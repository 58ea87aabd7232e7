/*
 * Draws a snowed-in house as one sheet of 16 frames, layer by layer from back to front. For each
 * frame the sheet's callback runs the five painters in a fixed order, and a later one covers what
 * it overlaps. Only the chimney is given the frame, for its steam. Front and Roof share the ridge
 * and the eaves, while the other painters use fixed numbers that must be kept in step by hand.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>The garden house: a timber hut with lit windows, and a glass side in which it is always summer.</summary>
[NotInGame]
static class WinterHouse
{
    /// <summary>The tip of the gable, and where the roof ends on both sides.</summary>
    static readonly Vector2 Ridge = V(-16, 66), LeftEave = V(-56, 27), RightEave = V(24, 27);

    public static readonly Sheet Sheet = new("garden_house", 148, 120, frames: 16, foot: (70, 2), (c, frame) =>
    {
        // The divisor must match the frame count: the moment then runs from 0 to 15/16.
        Chimney(c, frame / 16f);
        Garden(c);
        Front(c);
        Roof(c);
        Porch(c);
    });

    static void Chimney(Canvas c, float moment)
    {
        WinterFrost.Steam(c, V(6, 78), V(22, 34), size: 9, moment, puffs: 5);
        c.Paint(Box(1, 44, 10, 30), Ramp.Copper.Darker(1), Relief.Strong);
        // The seams start by turns at x = 2 (y = 52) and x = 1 (y = 56).
        for (int y = 52; y < 74; y += 4) c.Seam(V(1 + y % 8 / 4, y), V(9, y));
        c.Paint(Box(-1, 73, 14, 3), Ramp.Steel, Relief.Strong);
        WinterFrost.LaySnow(c, V(-1, 76), V(8, 76), 2.5f, seed: 2);
    }

    static void Front(Canvas c)
    {
        // The walls stand 8 pixels inside the eaves. The 27 is the eaves' height and brings the
        // wall's foot down to 0, so change them together.
        var wall = Slab(LeftEave + V(8, -27), LeftEave + V(8, 0), Ridge - V(0, 3), RightEave - V(8, 0), RightEave - V(8, 27));
        c.Paint(wall, Timber, Relief.Strong);
        // Logs with their grain.
        for (int y = 4; y < 62; y += 5)
            for (int x = -50; x < 18; x++)
            {
                // The loops cover a rectangle; a null normal means that the pixel lies outside the
                // gable.
                if (wall.NormalAt(V(x + .5f, y + .5f)) == null) continue;
                c.Brighten(x, y, by: -1);
                // Integer division gives neighbours one hash, hence streaks: x = 9 to 17 all use
                // 1.
                if (Noise.Hash(x / 9, y, seed: 4) > .45f) c.Brighten(x, y + 3, by: 1);
                if (Noise.Hash(x / 5, y, seed: 5) > .8f) c.Brighten(x, y + 2, by: -1);
            }
        // The corner posts.
        foreach (int x in (int[])[-48, 12]) c.Paint(Box(x, 0, 4, 30), Ramp.Bark, Relief.Strong);

        Window(c, V(-43, 10), "....1.", "...111", "..1111", "..1111");
        Window(c, V(-4, 10), ".1..1.", "..11..", "...1..", "..000.", "..000.");
        // The round window in the gable.
        c.Paint(Ball(V(-16, 45), 7), Ramp.Ivory, Relief.Strong);
        c.Paint(Ball(V(-16, 45), 5), Ramp.Amber, Relief.None);
        c.Line(V(-16, 40), V(-16, 49), Ramp.Bark, Tone.Base);
        c.Line(V(-21, 45), V(-12, 45), Ramp.Bark, Tone.Base);
        c.Lamps.Add(new(V(-16, 45), Ramp.Amber[Tone.Base], Scale: .5f, Power: .7f, Halo: 14));

        // The door.
        c.Paint(Box(-25, 0, 17, 24), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(-23, 0, 13, 22), Ramp.Teal, Relief.Strong);
        c.Paint(Box(-20, 12, 7, 7), Ramp.Amber, Relief.Soft);
        c.Seam(V(-17, 8), V(-17, 1));
        c.Dot(-12, 9, Ramp.Copper, Tone.High);
    }

    /// <summary>A lit window: its cross, what stands on the sill, snow on the ledge.</summary>
    static void Window(Canvas c, Vector2 at, params string[] inside)
    {
        const int wide = 14, high = 13;
        c.Paint(Box(at.X - 2, at.Y - 2, wide + 4, high + 4), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(at.X, at.Y, wide, high), Ramp.Amber, Relief.None);
        c.Paint(Box(at.X + 2, at.Y + 2, wide - 4, high - 5), Ramp.Amber.Brighter(1), Relief.None);
        // The rows start 8 pixels in, so six characters just fill the 14 of the pane. The cross
        // comes later and lies over them.
        c.ToneRows(at + V(wide - 6, 0), Ramp.WindowLight, inside);
        c.Line(at + V(wide / 2, 0), at + V(wide / 2, high - 1), Ramp.Bark, Tone.Base);
        c.Line(at + V(0, high / 2 + 1), at + V(wide - 1, high / 2 + 1), Ramp.Bark, Tone.Base);
        WinterFrost.LaySnow(c, at + V(-3, -2), at + V(wide + 3, -2), 2.2f, seed: wide);
        c.Lamps.Add(new(at + V(wide / 2f, high / 2f), Ramp.Amber[Tone.Base], Scale: 1, Power: .9f, Halo: 22));
    }

    /// <summary>Two thick slopes of snow over dark boards; icicles at the eaves.</summary>
    static void Roof(Canvas c)
    {
        foreach (var eave in (Vector2[])[RightEave, LeftEave])
        {
            c.Paint(Slab(Ridge - V(0, 7), Ridge, eave, eave - V(0, 4)), Ramp.Bark, Relief.Strong);
            bool left = eave.X < Ridge.X;
            // Both spans run from left to right along the underside of the boards: (-56, 23) to
            // (-44, 33), and (11, 34) to (23, 23).
            WinterFrost.Icicles(c, left ? eave - V(0, 4) : eave - V(13, -7), left ? eave + V(12, 6) : eave - V(1, 4), length: 9,
                seed: left ? 3 : 5);
        }
        // The 5 under the root rounds the peak. Above the ridge the height is 70 - 4.9 = 65.1, and
        // at an eave, 40 pixels away, about 30.5.
        float HeightAt(float x) => Ridge.Y + 4 - MathF.Sqrt(V(x - Ridge.X, 5).LengthSquared()) * .98f;
        WinterFrost.LaySnow(c, LeftEave.X - 4, RightEave.X + 4, HeightAt, thick: 9, seed: 12, Relief.Strong);
    }

    /// <summary>Beds, a lamp that stands for the sun, and glass from which the snow slides.</summary>
    static void Garden(Canvas c)
    {
        var room = Slab(V(14, 0), V(14, 36), V(56, 23), V(56, 0));
        c.Paint(room, Ramp.Leaf.Darker(1), Relief.Strong);
        // Plants; some of them bear fruit.
        for (int i = 0; i < 46; i++)
        {
            float x = 18 + Noise.Roll(i, 1, seed: 6) * 36, high = 5 + Noise.Roll(i, 2, seed: 6) * 13;
            // The remainder sets both height and tone: with high = 12 the leaves sit at 8, 12 or
            // 16, the lowest darkest. The room's outline clips them.
            c.Paint(Ball(V(x, 4 + high * (i % 3 + 1) / 3), 2.6f, 2).And(room), Ramp.Leaf.Brighter(i % 3 - 1), Relief.Soft);
            if (i % 7 == 0) c.ToneRows(V(x, high), Ramp.RedCloth, "33", "32");
        }
        // The lamp.
        c.Paint(Box(18, 24, 26, 2), Ramp.Amber.Brighter(2), Relief.None);
        c.Lamps.Add(new(V(34, 18), Ramp.Green[Tone.Base], Scale: .8f, Power: .9f, Halo: 24));
        // The frame of the glass.
        for (int x = 14; x <= 56; x += 14) c.Paint(Box(x - 1, 0, 2, 36 - (x - 14) * .31f), Ramp.Ivory, Relief.None);
        c.Paint(Box(14, 13, 42, 1), Ramp.Ivory, Relief.None);
        c.Paint(Box(14, 0, 44, 4), Ramp.Ivory, Relief.Strong);
        c.Paint(Slab(V(13, 34), V(13, 37), V(59, 23), V(59, 20)), Ramp.Ivory.Brighter(1), Relief.Strong);
        // Both ends lie on the upper edge of the beam above, so move them with it.
        WinterFrost.LaySnow(c, V(22, 34), V(48, 26), 4, seed: 7);
        WinterFrost.Icicles(c, V(50, 21), V(59, 19), length: 8, seed: 2);
    }

    /// <summary>Firewood, a lantern at the eave, the doorstep, and drifts that nobody has cleared.</summary>
    static void Porch(Canvas c)
    {
        // Three rows of three, the middle one shifted by half a gap: i = 4 lies at (-57.5, 8.4).
        for (int i = 0; i < 9; i++)
            c.Paint(Ball(V(-65 + i % 3 * 5 + i / 3 % 2 * 2.5f, 4 + i / 3 * 4.4f), 2.6f), Timber.Brighter(1), Relief.Strong);
        WinterFrost.LaySnow(c, V(-69, 15), V(-49, 15), 3.5f, seed: 9);
        c.Line(V(20, 24), V(20, 20), Ramp.Rubber, Tone.Base);
        c.Light(V(20.5f, 17.5f), radius: 2.4f, Ramp.Amber, lightScale: .8f);
        c.Paint(Box(-27, 0, 21, 2), Ramp.Steel.Brighter(1), Relief.Strong);
        WinterFrost.Heap(c, -76, -26, 4, seed: 4, lip: .3f);
        // The drifts come last to bury what stands on the ground, and the gap from -26 to -4 keeps
        // the door clear.
        WinterFrost.Heap(c, -4, 76, 5, seed: 5);
    }
}
