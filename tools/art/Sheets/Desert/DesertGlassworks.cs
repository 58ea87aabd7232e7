using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A tower that catches the sun in a flower of mirrors and burns sand to glass with a single thin ray. The game's glassworks are
/// <see cref="GlassRuin"/>.
/// </summary>
[NotInGame]
static class DesertGlassworks
{
    /// <summary>The middle of the dish of mirrors, the lens in front of it, and the place where the ray falls.</summary>
    static readonly Vector2 Flower = V(4, 118), Lens = V(-21, 133), Spot = V(-56, 2);

    public static readonly Sheet Tower = new("desert_glassworks", 126, 162, frames: 8, foot: (82, 4), (c, frame) =>
    {
        Wares(c);
        Kiln(c);
        Mirrors(c, frame);
        Pool(c);
        Ray(c, frame);
    });

    /// <summary>A round kiln of old brick that narrows to a mast; the fire in it never goes out.</summary>
    static void Kiln(Canvas c)
    {
        float Half(float y) => y < 20 ? 25 : 8 + 17 * MathF.Pow(Math.Max(0, 1 - (y - 20) / 62), 1.6f);
        c.Paint(Drum(-2, 70, 8, 44), Ramp.Steel, Relief.Strong);
        c.Paint(new(V(-25, 0), V(29, 82), p => Drum(2 - Half(p.Y), 0, Half(p.Y) * 2, 82).NormalAt(p)), DesertRamps.Clay,
            Relief.Strong);
        // Courses of brick, some darker or paler.
        for (int y = 2; y < 80; y += 4)
            for (int x = -24; x < 30; x++)
            {
                if (MathF.Abs(x - 2) > Half(y) - 2) continue;
                c.Brighten(x, y, Noise.Hash(x / 7, y, seed: 212) > .12f ? -1 : 0);
                // A brick is 8 pixels long, and every other course is shifted by half of one. 80 keeps the sum above 0.
                int along = x + y / 4 % 2 * 4 + 80;
                if (along % 8 == 0) for (int i = 1; i < 4; i++) c.Brighten(x, y + i, by: -1);
                else if (Noise.Hash(along / 8, y, seed: 211) > .8f)
                    for (int i = 1; i < 4; i++) c.Brighten(x, y + i, by: 1);
            }
        // Iron hoops.
        foreach (int y in (int[])[22, 52, 78]) c.Paint(Drum(1 - Half(y), y, Half(y) * 2 + 2, 4), Ramp.Steel, Relief.Strong);
        // The door, with the fire hotter towards its middle.
        var door = Pod(V(2, 7), 8, 11, boxy: 2.4f).And(Box(-10, 0, 24, 20));
        c.Paint(Pod(V(2, 8), 11, 13, boxy: 2.4f).And(Box(-12, 0, 28, 24)), Ramp.SteelDark.Brighter(1), Relief.Strong);
        for (int ring = 0; ring < 4; ring++)
            c.Paint(door.And(Ball(V(2, 2), 20 >> ring, 26 >> ring)).Flat(), Ramp.WindowLight.Brighter(ring - 1), Relief.None);
        c.Lamps.Add(new(V(2, 8), Ramp.Amber[Tone.Base], Scale: 1, Power: 1, Halo: 18));
        // A window above it.
        c.Paint(Box(-3, 34, 8, 10), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(-2, 35, 6, 8), Ramp.WindowLight.Brighter(1), Relief.None);
    }

    /// <summary>Glass that has been blown hangs out to cool.</summary>
    static void Wares(Canvas c)
    {
        c.Paint(Drum(37, 0, 3, 40), Ramp.Bark, Relief.Strong);
        c.Line(V(14, 46), V(38, 38), Ramp.Rubber, Tone.Base, sag: 2);
        foreach (var (x, y, r) in ((int, int, float)[])[(24, 31, 4), (33, 28, 5)])
        {
            c.Line(V(x, y + r), V(x, 40), Ramp.Rubber, Tone.Base);
            c.Paint(Ball(V(x, y), r), DesertRamps.GreenGlass, Relief.Strong);
            c.Dot(x - 2, y + 1, DesertRamps.GreenGlass, Tone.Edge);
        }
    }

    /// <summary>Twelve mirrors in a dish that faces the sun, and the lens in front of it.</summary>
    static void Mirrors(Canvas c, int frame)
    {
        // Half axes of the dish, which is seen aslant.
        Vector2 wide = V(.58f, .81f) * 30, deep = V(-.81f, .58f) * 19;
        Vector2 On(float angle, float r) => Flower + (wide * MathF.Cos(angle) + deep * MathF.Sin(angle)) * r;
        for (int i = 0; i < 12; i++)
        {
            float a = i * MathF.Tau / 12, half = .23f, left = a - half * .5f, right = a + half * .5f;
            var mirror = Slab(On(left, .3f), On(a - half, .9f), On(left, 1), On(right, 1), On(a + half, .9f), On(right, .3f));
            // A flash runs around the dish once in the 8 frames.
            bool flashes = (i + 12 - frame * 12 / 8) % 12 < 2;
            c.Paint(mirror, Ramp.Glass.Brighter(flashes ? 2 : i is > 1 and < 7 ? 0 : 1), Relief.Strong);
        }
        c.Paint(Ball(Flower, 6), Ramp.Copper, Relief.Strong);
        foreach (float a in (float[])[.7f, 2.4f]) c.Line(On(a, .95f), Lens, Ramp.Steel, Tone.Shadow);
        c.Paint(Ball(Lens, 6), Ramp.Steel, Relief.Strong);
        c.Light(Lens, radius: 4, Ramp.Amber, lightScale: .9f, power: 1);
    }

    /// <summary>Where the ray falls, sand runs and sets as green glass.</summary>
    static void Pool(Canvas c)
    {
        var ground = Box(-90, 0, 70, 10);
        c.Paint(Pod(Spot, 16, 4, boxy: 2.2f).And(ground), DesertRamps.GreenGlass, Relief.Strong);
        c.Paint(Ball(Spot, 9, 3).And(ground).Flat(), Ramp.Amber, Relief.None);
        c.Paint(Ball(Spot, 5, 2).And(ground).Flat(), Ramp.Amber.Brighter(2), Relief.None);
    }

    static void Ray(Canvas c, int frame)
    {
        for (float y = Spot.Y; y < Lens.Y; y++)
        {
            float x = float.Lerp(Spot.X, Lens.X, (y - Spot.Y) / (Lens.Y - Spot.Y));
            for (int i = -1; i <= 1; i++) c.Dot(x + i, y, Ramp.Amber, i == 0 ? Tone.High : Tone.Base);
        }
        for (int i = 0; i < 7; i++)   // sparks
        {
            float t = (i * 3 + frame) % 8 / 8f, side = Noise.Roll(i, 0, seed: 213) * 2 - 1;
            c.Dot(Spot.X + side * t * 14, Spot.Y + 22 * t * (1.2f - t) + 1, Ramp.Amber, t < .5f ? Tone.High : Tone.Base);
        }
        c.Lamps.Add(new(Spot, Ramp.Amber[Tone.Base], Scale: 1.2f, Power: 1.6f, Halo: 18 + frame % 2 * 3));
    }
}
