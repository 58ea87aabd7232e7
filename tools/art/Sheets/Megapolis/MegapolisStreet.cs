using static Tarnwel.Art.Form;
using City = Tarnwel.Art.MegapolisRamps;

namespace Tarnwel.Art;

/// <summary>What still stands, runs and leaks in the streets.</summary>
[NotInGame]
static class MegapolisStreet
{
    /// <summary>Brightness of a tired lamp in each frame, 0 to 9.</summary>
    const string Unsteady = "999929999990939999";

    /// <summary>Columns of <see cref="Sign"/>, which runs through once in as many frames.</summary>
    const int SignWide = 24;

    const int SteamFrames = 16;

    public static readonly Sheet
        Lamp = new("street_lamp", 92, 104, Unsteady.Length, foot: (26, 2), (c, i) => Post(c, power: Flicker(i))),
        Vending = new("vending_machine", 40, 58, SignWide, foot: (19, 2), Machine),
        Vent = new("steam_vent", 56, 92, SteamFrames, foot: (26, 2), Steam),
        Rubble = new("city_rubble", 84, 42, frames: 1, foot: (42, 2), (c, _) => Heap(c)),
        Cables = new("cable_drum", 64, 36, frames: 1, foot: (24, 2), (c, _) => Reel(c));

    /// <summary>A tired lamp: full power, with gaps. From 0 to 1.</summary>
    public static float Flicker(int frame) => (Unsteady[frame % Unsteady.Length] - '0') / 9f;

    /// <summary>A bent post, a hood, and its light in the wet air.</summary>
    static void Post(Canvas c, float power)
    {
        Vector2 neck = V(0, 78), hood = V(24, 88);
        // The cone of light.
        for (int y = 0; y < 86; y++)
            for (int x = -18; x < 66; x++)
            {
                float off = MathF.Abs(x + .5f - hood.X) / (8 + (86 - y) * .36f);
                int tone = (off < 1 ? 1 : 0) + (off < .62f ? 1 : 0) - (power < .5f ? 1 : 0);
                if (tone > 0 && power > 0) c.Dot(x, y, City.LampLight, tone);
            }
        // Foot, post, bent neck, switch box, hood and bulb.
        c.Paint(Slab(V(-7, 0), V(-6, 5), V(-3, 8), V(4, 8), V(7, 5), V(8, 0)), Ramp.SteelDark, Relief.Strong);
        c.Paint(Drum(-2, 6, 5, 40), Ramp.Steel, Relief.Strong);
        c.Paint(Drum(-3, 44, 7, 4), Ramp.Copper, Relief.Strong);
        c.Paint(Capsule(V(.5f, 46), neck, 1.8f), Ramp.Steel);
        c.Paint(Capsule(neck, neck + V(7, 12), 1.7f), Ramp.Steel);
        c.Paint(Capsule(neck + V(7, 12), hood + V(-4, 4), 1.7f), Ramp.Steel);
        c.Paint(Box(-5, 20, 10, 13), Ramp.Teal, Relief.Strong);
        c.Paint(Slab(hood + V(-11, 0), hood + V(-7, 6), hood + V(6, 6), hood + V(11, 0)), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(hood.X - 8, hood.Y - 2, 16, 2),
            (power > 0 ? Ramp.Amber : Ramp.Glass).Brighter(power > .5f ? 2 : power > 0 ? 0 : -1), Relief.None);
        if (power == 0) return;
        c.Lamps.Add(new(hood - V(0, 4), Ramp.Amber[Tone.Base], Scale: 1.3f, 1.4f * power, Halo: 22));
        c.Lamps.Add(new(V(hood.X, 12), Ramp.Amber[Tone.Base], Scale: .8f, 1.2f * power));
    }

    /// <summary>A sign: arrows that lead to a steaming cup.</summary>
    static readonly string[] Sign =
    [
        "4...4...4......4.4......",
        ".4...4...4....4.4.......",
        "..4...4...4...444444....",
        ".4...4...4....4444.4....",
        "4...4...4......44444....",
    ];

    /// <summary>A red box that still offers something warm; its sign runs by one dot a frame.</summary>
    static void Machine(Canvas c, int frame)
    {
        c.Paint(Box(-13, 2, 27, 48), Ramp.Red, Relief.Strong);
        c.Paint(Box(-14, 0, 29, 4), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(-14, 40, 29, 12), Ramp.Ivory.Brighter(1), Relief.Strong);
        c.Paint(Box(-12, 42, 25, 8), Ramp.Rubber.Darker(1), Relief.None);
        for (int x = 0; x < 23; x++)
            for (int y = 0; y < 5; y++)
                if (Sign[4 - y][(x + frame) % SignWide] == '4') c.Dot(x - 11, y + 43, Ramp.Amber, Tone.Lit);
        c.Paint(Box(-10, 15, 15, 22), Ramp.Amber, Relief.Soft);
        for (int row = 0; row < 3; row++)
        {
            for (int i = 0; i < 4; i++)
            {
                var tin = ((i + row) % 3) switch { 0 => Ramp.Red, 1 => Ramp.Teal, _ => Ramp.Olive };
                c.ToneRows(V(-9 + i * 4 - i / 3, 17 + row * 7), tin, "32", "21", "21", "21");
            }
            c.Paint(Box(-10, 15 + row * 7, 15, 1), Ramp.SteelDark, Relief.None);
        }
        // The panel with its buttons, and the hatch below the tins.
        c.Paint(Box(7, 26, 5, 8), Ramp.SteelDark);
        c.ToneRows(V(8, 28), Ramp.Cyan, "3.2", "...", "2.3");
        c.Paint(Box(-9, 6, 14, 6), Ramp.Rubber.Darker(1));
        c.Lamps.Add(new(V(-3, 26), Ramp.Amber[Tone.Lit], Scale: .8f, Power: 1, Halo: 18));
        c.Lamps.Add(new(V(0, 46), Ramp.Amber[Tone.Base], Scale: .5f, Power: .6f, Halo: 12));
    }

    /// <summary>A grating and the warm breath of what runs below: puffs that rise, grow and thin out.</summary>
    static void Steam(Canvas c, int frame)
    {
        const int puffs = 8;
        for (int i = puffs - 1; i >= 0; i--)
        {
            // All depends on t alone, so that the frames loop.
            float t = (frame / (float)SteamFrames + i) / puffs, r = 5 + t * 10;
            var at = V(MathF.Sin(t * 13) * (1.5f + t * 4) + t * t * 13, 5 + t * 72);
            c.Paint(Ball(at, r * 1.1f) with
            {
                NormalAt = p =>
                {
                    var d = (p - at) / r;
                    float torn = (Noise.At(d.X * 2.2f + t * 9, d.Y * 2.2f, seed: 161) - .4f) * (.5f + t);
                    return d.Length() + torn > 1.05f - t * t * .7f ? null : Vector3.Normalize(new(d, .6f));
                },
            }, City.Steam, Relief.None);
        }
        c.Lamps.Add(new(V(0, 10), Ramp.Amber[Tone.Base], Scale: .7f, Power: 1));
        c.Paint(Box(-11, 0, 22, 5), Ramp.Steel, Relief.Strong);
        for (int x = -9; x < 10; x += 3) c.Paint(Box(x, 1, 1, 3), Ramp.Rubber.Darker(1), Relief.None);
        c.HazardStripes(-14, 0, 3, 4);
        c.HazardStripes(11, 0, 3, 4);
    }

    /// <summary>A wall that came down: stones and bricks, two slabs with bare iron.</summary>
    static void Heap(Canvas c)
    {
        foreach (var (x, y, turn, half) in ((int, int, float, int)[])[(-7, 15, .55f, 17), (12, 13, -.7f, 16)])
        {
            Vector2 along = V(MathF.Cos(turn), MathF.Sin(turn)) * half, up = V(-along.Y, along.X) / half * 3, at = V(x, y);
            if (turn < 0) along = -along;
            for (int k = -1; k < 2; k++) c.Line(at + along, at + along * 1.35f + up * k * 1.4f, Ramp.Copper, Tone.Base, sag: 1);
            c.Paint(Slab(at - along - up, at - along + up, at + along + up, at + along * .92f - up), City.Concrete,
                Relief.Strong);
            c.Seam(at + up * .6f, at + along * .1f - up * .6f);
        }
        for (int i = 0; i < 34; i++)
        {
            float up = 1 - i / 34f;
            var at = V((Noise.Roll(i, 1, seed: 162) - .5f) * 66 * (1.15f - up), 3.6f + up * 11);
            MegapolisGround.Chunk(c, at, 3.4f - up * 1.4f, i % 4 == 0 ? City.Brick : City.Concrete, brighter: i % 2 - 1);
        }
    }

    /// <summary>A drum of thick cable, half unwound.</summary>
    static void Reel(Canvas c)
    {
        for (int i = 0; i < 3; i++)
            c.Paint(Capsule(V(4, 2 + i), V(34 - i * 6, 1.4f), 1.4f), (i == 1 ? Ramp.Red : Ramp.Rubber).Brighter(1));
        c.Paint(Ball(V(0, 14), 14), Ramp.Bark, Relief.Strong);
        c.Paint(Ring(V(0, 14), 11, 5), Ramp.Rubber.Brighter(1), Relief.Soft);
        c.Paint(Ring(V(0, 14), 8.5f, 7), Ramp.Rubber.Darker(1), Relief.None);
        c.Paint(Ball(V(0, 14), 4), Ramp.Steel, Relief.Strong);
    }
}
