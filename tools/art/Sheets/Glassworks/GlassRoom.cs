using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>Within the glassworks: the kiln's dome, and the master's gallery under three stained windows.</summary>
static class GlassRoom
{
    /// <summary>
    /// Everything is painted in pixels from the foot of the entrance arch. Shift: pixels to its right at which the game places
    /// the sheets (PictureAt in its SecretGlass).
    /// </summary>
    const int Shift = 173, Wide = 460, High = 196, Left = Shift - Wide / 2;

    static readonly Ramp Wall = new(0x1C1220, 0x321E2C, 0x502E36, 0x7A4A40);
    static readonly (int X, Ramp Glass, Ramp Unlit, int Light)[] Windows =
        [(118, BlueGlow, Cobalt, 0x58A8FF), (206, Gold, Honey, 0xFFD070), (294, GreenGlow, BottleGreen, 0x70F0B0)];
    static readonly Vector2 Lens = V(.5f, 98);
    static readonly Ramp[] Wares = [Honey, Cobalt, BottleGreen, Aqua, RedPaint];

    static Form Doorway => RoundArch(0, 0, GlassworksKit.ArchW, GlassworksKit.ArchH);
    static Form Hollow(float more) => RoundArch(18, 0, 64 + more, 176 + more).Or(Chamfer(40, 0, 346 + more, 168 + more, cut: 34));

    public static readonly Sheet
        Inside = Inner("secret_glass_in", Room),
        // The glass that daylight shines through, as it is by night.
        Night = Inner("secret_glass_night", c =>
        {
            var p = new Piece(Left, 0, Wide, High);
            foreach (var (x, _, unlit, _) in Windows) Panes(p, x, unlit, Frost, light: .35f);
            SetTones(p, Ball(Lens, 9.5f), Frost, (_, n) => .5f + n.Z);
            p.Put(c, V(-Shift, 0), relief: 0);
        }),
        WayOut = Inner("secret_glass_door", c => RoomLight.Fill(c, Doorway.Moved(-Shift, 0))),
        Beams = Inner("secret_glass_beams", c =>
        {
            foreach (var (x, _, _, light) in Windows) Shaft(c, x - Shift, light);
        });

    static Sheet Inner(string name, Action<Canvas> paint) =>
        new(name, Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) => paint(c), outlined: false);

    static void Room(Canvas c)
    {
        var p = new Piece(Left, 0, Wide, High, seed: 31);
        p.Masonry(p.Add(Hollow(10), Brick.Darker(.5f)), new(TileWide: 10, TileHigh: 5));
        p.Recess(Hollow(0), Wall, deep: 5, () =>
        {
            p.Masonry(Hollow(0), new(TileWide: 14, TileHigh: 6));
            p.DarkenFoot(60);
            foreach (var (x, glass, _, _) in Windows) Window(p, x, glass);
            foreach (int x in (int[])[74, 162, 250, 338]) Pillar(p, x);
            Shelves(p, 88, wide: 62);
            Shelves(p, 176, wide: 44);
            Furnace(p, 364);
            Floats(p);
        });
        DoorFrame(p);
        // The tiled floor.
        SetTones(p, Box(-56, 0, 452, 3), Lapis, (q, _) => (int)(q.X + 99) / 8 % 2 + (q.Y > 2 ? 2 : 1));
        GlassRuin.Shards(p, V(312, 2), count: 5, tall: 16);
        p.Put(c, V(-Shift, 0), relief: 0);
    }

    static void DoorFrame(Piece p)
    {
        // Blocks nine pixels high, and above them the thirteen wedges of the arch, .242 radians each.
        p.Clad(p.Add(RoundArch(0, 0, half: 38, tall: 83), Stone.Darker(1), relief: 3), q =>
            q.Y < 45 ? (20, (int)q.Y / 9) : ((int)(Bearing(q - V(0, 45)) / .242f), 9));
        // The sky and a dune, seen through the door.
        SetTones(p, Doorway, Aqua, (q, _) => Dither.Step((int)q.X + 99, (int)q.Y, 4.2f - q.Y / 50, steps: 2));
        SetTones(p, Doorway.Only(q => q.Y < 24 + 6 * MathF.Sin(q.X * .07f)), DesertRamps.Sand, (q, _) =>
            q.Y < 12 - q.X * .15f ? 2 : 3);
        // Above the door a lens in a ring with twelve rays.
        for (int i = 0; i < 12; i++)
            p.Add(Rod(Lens, OnCircle(Lens, i % 2 == 0 ? 22 : 17, i * MathF.PI / 6), 1.2f), Brass.Darker(.5f));
        p.AddSmooth(Ring(Lens, 13, 9), Brass, relief: 2);
        SetTones(p, Ball(Lens, 9.5f), Gold, (_, n) => 1.5f + 2.5f * n.Z);
    }

    static void Window(Piece p, int x, Ramp glass)
    {
        p.Add(PointedArch(x, 86, half: 21, tall: 74), Stone.Darker(1), relief: 3);
        Panes(p, x, glass, glass == Gold ? Ember : Gold, light: 1);
        p.Add(Box(x - 24, 84, 48, 4), Stone.Darker(.5f), relief: 3);
    }

    /// <summary>A sun over small leaded panes, which stand on their corners.</summary>
    /// <param name="light">How brightly the sky shines through them.</param>
    static void Panes(Piece p, int x, Ramp glass, Ramp sun, float light)
    {
        var (panes, at) = (PointedArch(x, 90, half: 17, tall: 65), V(x, 130));
        // 200 keeps the numbers of the panes above 0.
        SetTones(p, panes, glass, (q, _) =>
            light * (1.3f + (q.Y - 90) / 50 + Noise.Hash((int)(q.X + q.Y) / 9, (int)(q.X - q.Y + 200) / 9)));
        SetTones(p, panes.Only(q => (int)(q.X + q.Y) % 9 == 0 || (int)(q.X - q.Y + 200) % 9 == 0), Gloom, (_, _) => light);
        SetTones(p, Ball(at, 10), Gloom, (_, _) => light);
        SetTones(p, Ball(at, 9), sun, (_, n) => light * (1.5f + 2.5f * n.Z));
    }

    static void Pillar(Piece p, int x)
    {
        p.Masonry(p.AddSmooth(Drum(x - 6, 0, 12, 170), Wall.Brighter(.5f), relief: 3), new(TileWide: 99, TileHigh: 12));
        foreach (int y in (int[])[76, 150]) p.Add(Drum(x - 8, y, 16, 6), Lapis, relief: 2);
    }

    static void Shelves(Piece p, int left, int wide)
    {
        for (int y = 14; y < 70; y += 23)
        {
            p.Add(Box(left, y - 2, wide, 2), Ramp.Bark.Darker(.5f), relief: 3);
            for (int x = left + 6; x < left + wide - 3; x += 10)
            {
                float luck = Noise.Hash(x, y), belly = 3 + luck * 4;
                if (luck < .18f) continue;
                var vase = Union(Ball(V(x, y + belly), 4.4f - luck, belly), Drum(x - 1, y, 3, 2 * belly + 4));
                BlownGlass(p, vase, Wares[(x / 10 + y) % Wares.Length].Darker(.5f));
            }
        }
    }

    /// <summary>The furnace, which has never gone out.</summary>
    static void Furnace(Piece p, int x)
    {
        p.Masonry(p.AddSmooth(Drum(x - 7, 50, 14, 120), Brick.Darker(1), relief: 3), new(TileWide: 7, TileHigh: 5));
        p.Masonry(p.Add(RoundArch(x, 0, half: 24, tall: 68), Brick.Darker(.5f), relief: 4, bevel: 3),
            new(TileWide: 9, TileHigh: 5));
        p.Recess(RoundArch(x, 26, half: 12, tall: 24), Gloom.Darker(1));
        SetTones(p, RoundArch(x, 27, half: 10, tall: 21), Ember, (q, _) =>
            4.3f - (q - V(x, 30)).Length() / 6 + Noise.At(q.X * .5f, q.Y * .3f) - .5f);
        p.Add(Box(x - 15, 23, 30, 3), Stone, relief: 3);
    }

    /// <summary>Balls of glass that hang from the dome.</summary>
    static void Floats(Piece p)
    {
        for (int i = 0; i < 7; i++)
        {
            var at = V(-24 + i * 14, 150 - i * 11 % 17 - Math.Abs(i - 3) * 3);
            p.Wire(at, at with { Y = 180 }, Wall, Tone.Lit);
            BlownGlass(p, Ball(at, 4 + i % 2), Wares[i % Wares.Length].Brighter(.5f));
        }
    }

    /// <summary>Light in a window's colour falls to the right, fainter below.</summary>
    static void Shaft(Canvas c, int window, int light)
    {
        Ramp[] films = [.. new[] { .025f, .055f, .1f }.Select(o => new Ramp(light, light, light, light) { Opacity = o })];
        for (int y = 0; y < 124; y++)
        {
            float down = 1 - y / 124f, middle = window + 46 * down, half = 17 + 13 * down;
            for (int x = (int)(middle - half); x < middle + half; x++)
            {
                float across = (x + .5f - middle) / half;
                float strength =
                    (Noise.At(across * 3.5f + 9, window) * 2 + 1.6f - down - across * across) * Math.Min(1, down * 5);
                if (strength > 0) c.Dot(x, y, films[Math.Min((int)strength, 2)], Tone.Base);
            }
        }
    }
}
