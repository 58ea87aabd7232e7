using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.WoodRamps;

namespace Tarnwel.Art;

// Within: the castaway's loft in the stump, warm from a jar of fireflies, and the trunk, green from its mushrooms.
static partial class HollowStump
{
    /// <summary>The lights inside: a jar of fireflies, and a grove of glowing mushrooms.</summary>
    static readonly Vector2 Jar = V(-28, 124), Grove = V(150, 26);

    static readonly Ramp
        Wood = new(0x1E161E, 0x34242A, 0x543834, 0x7C5440), WarmWood = new(0x3A2224, 0x603828, 0x925830, 0xC88844),
        GreenWood = new(0x141E24, 0x1C3434, 0x28544A, 0x40806A), Fog = new(0x30344C, 0x505870, 0x788098, 0xA0A8B8);

    /// <summary>The form with a ragged outline.</summary>
    static Form Rough(Form form, int seed) =>
        form.Only(q => form.NormalAt(q + 5 * V(Noise.At(q.Y * .11f, seed) - .5f, Noise.At(q.X * .13f, seed + 1))) != null);

    static Form Shell => Rough(Poly(-78, 0, -72, 60, -62, 120, -60, 190, -40, 178, -24, 192, -8, 172, 22, 170, 36, 184, 56, 164,
        60, 120, 78, 110, 130, 104, 176, 94, 198, 70, 202, 0), seed: 1);

    static Form Cavity => Poly(-68, 0, -63, 60, -54, 120, -48, 160, -20, 166, 24, 162, 46, 152, 52, 114, 72, 101, 128, 95,
        172, 85, 190, 64, 193, 0);

    public static readonly Sheet
        Inside = Inner("secret_forest_in", c =>
        {
            Walls(c);
            Loft(c);
            Growth(c);
        }),
        WayOut = Inner("secret_forest_door", c => RoomLight.Fill(c, Doorway)),
        Beams = Inner("secret_forest_beams", c =>
        {
            RoomLight.Shaft(c, V(10, 166), holeHalf: 10, V(70, 0), floorHalf: 26);
            RoomLight.Shaft(c, V(112, 98), holeHalf: 4, V(140, 0), floorHalf: 14);
        });

    /// <summary>Width of the inner pictures, and the column in them at which the stump's middle lies.</summary>
    const int Wide = 320, FootX = Wide / 2 - (int)SecretForestKit.InnerShift;

    /// <summary>A picture of the room. x is 0 at the stump's middle for "paint", but at the picture's own middle in the sheet.</summary>
    static Sheet Inner(string name, Action<Canvas> paint) =>
        new(name, Wide, 200, frames: 1, foot: (Wide / 2, 0), (c, _) =>
        {
            var room = new Canvas(Wide, 200, FootX, footY: 0);
            paint(room);
            for (int row = 0; row < room.Height; row++)
                for (int column = 0; column < Wide; column++)
                    if (room.Cell(column, row, out int tone) is { } ramp) c.Dot(column - Wide / 2, row, ramp, tone);
        }, outlined: false);

    static void Walls(Canvas c)
    {
        var p = new Piece(-FootX, 0, Wide, 200, seed: 9);
        var cavity = Rough(Cavity, seed: 5);
        SetTones(p, Shell, Wood, (q, _) => Rings(cavity, q));
        foreach (var (x, y) in Piece.Cells(cavity)) Fibre(p, V(x, y));
        // The holes through which the shafts of light in Beams fall.
        foreach (var (at, r) in ((Vector2, float)[])[(V(10, 168), 9), (V(112, 100), 4.5f)])
        {
            // Daylight lies on the splinters around a hole.
            p.Coat(Bite(at - V(0, 2), r + 7, r + 6, seed: 2), Heartwood.Darker(1));
            p.Coat(Bite(at - V(0, 1), r + 3, r + 3, seed: 3), Heartwood.Brighter(1.5f));
            p.Break(Bite(at + V(0, r * .4f), r, r * 1.3f, seed: 4));
        }
        Woods(p);
        SetTones(p, Box(-76, 0, 276, 6).Only(q => q.Y < 2 + 3 * Noise.At(q.X * .2f)), Litter, (q, _) =>
            2 + 2 * Noise.Hash((int)q.X / 2, (int)q.Y));
        p.Put(c, relief: 0);

        // The posts of the pointed doorway, and one where the fallen trunk begins.
        Skin rib = ((Skin)Wood).Lightened(.15f).Bark(4);
        c.Grow(Limb((X: 2, Y: 96, Radius: 3), (-12, 83, 5), (-33, 58, 5.5f), (-39, 24, 5.5f), (-45, -2, 7)), rib, seamless: 6);
        c.Grow(Limb((-2, 96, 3), (14, 82, 5), (34, 56, 5.5f), (40, 24, 5.5f), (47, -2, 7)), rib, seamless: 6);
        c.Grow(Limb((52, 150, 3), (54, 112, 6), (66, 70, 5), (64, 30, 4.5f), (72, -2, 7)), rib, seamless: 10);
    }

    /// <summary>The cut through the wall: pale sapwood at the hollow, then year rings that darken towards the bark.</summary>
    static float Rings(Form cavity, Vector2 q)
    {
        int deep = 1;
        while (deep < 14
            && !Enumerable.Range(0, 8).Any(i => cavity.NormalAt(OnCircle(q, deep, i * MathF.PI / 4)) != null)) deep++;
        float bark = 1.5f + MathF.Round(Noise.At(q.X * .4f, q.Y * .05f) * 2) / 2;
        return deep switch { < 3 => 4, 3 or 7 or 11 => 1.5f, < 7 => 3, < 11 => 2.5f, _ => bark };
    }

    /// <summary>Through the doorway: trees in the fog, the near ones darker.</summary>
    static void Woods(Piece p)
    {
        SetTones(p, Doorway, Fog, (q, _) => Dither.Step((int)q.X + 99, (int)q.Y, 3.4f - MathF.Abs(q.Y - 22) / 36, steps: 2));
        foreach (var (x, r, tone) in ((int, float, float)[])[(-6, 1.5f, 2), (9, 1.2f, 2), (28, 2, 2), (-21, 4, 1), (17, 3, 1)])
        {
            var tree = Union(Horn(V(x, 0), V(x + 6, 40), V(x - 3, 84), r * 1.3f, r * .6f),
                Horn(V(x + 2, 30 + r * 3), V(x + 12, 44), V(x + 14, 66), r * .5f, .6f),
                Horn(V(x + 2, 44), V(x - 9, 52), V(x - 12, 70), r * .4f, .6f));
            SetTones(p, tree.And(Doorway), Fog, (_, _) => tone);
        }
        SetTones(p, Doorway.Only(q => q.Y < 5 + 7 * Noise.At(q.X * .12f, 7) + 3 * Noise.Hash((int)q.X)), Fog, (_, _) => .5f);
    }

    /// <summary>
    /// One pixel of the wall's grain. It runs upwards in the stump and sideways in the fallen trunk, and takes the colour of the
    /// nearest light.
    /// </summary>
    static void Fibre(Piece p, Vector2 at)
    {
        const int TrunkFrom = 64;
        bool lying = at.X > TrunkFrom;
        float along = lying ? at.X : at.Y, into = at.X - TrunkFrom;
        float across = lying ? at.Y + into * into * .0012f : at.X * (1 + at.Y * .002f);
        float strip = across / 9 + Noise.At(along * .025f, across * .08f) * 1.6f, part = strip - MathF.Floor(strip);
        float tone = part < .14f ? .5f : (part < .4f ? 1.5f : 1) + (Noise.Hash((int)MathF.Floor(strip), 4) > .6f ? .5f : 0);
        float ragged = (Noise.At(along * .06f, across * .4f) - .5f) * .3f;
        float warm = 1 - (at - Jar).Length() / 62 + ragged, green = 1 - ((at - Grove) / V(70, 66)).Length() + ragged;
        if (warm > .25f) p.Dot(at.X, at.Y, WarmWood, tone + MathF.Floor(warm * 4) / 2 - .5f);
        else if (green > .1f) p.Dot(at.X, at.Y, GreenWood, tone + MathF.Floor(green * 3.4f) / 2);
        else p.Dot(at.X, at.Y, Wood, tone + (warm > 0 ? .5f : 0));
    }

    static void Loft(Canvas c)
    {
        var p = new Piece(-FootX, 0, Wide, 200, seed: 6);
        // Tally marks on the wall, and the ladder.
        for (int i = 0; i < 19; i++)
            p.Wire(V(14 + i % 10 * 3, 150 - i / 10 * 9), V(14 + i % 10 * 3, 145 - i / 10 * 9), Heartwood,
                i % 5 == 4 ? Tone.Outline : Tone.Shadow);
        foreach (int x in (int[])[-60, -50]) p.Wire(V(x, 6), V(x + 4, 98), Hay, Tone.Shadow);
        for (int y = 12; y < 96; y += 9) p.Add(Box(-61 + y / 23, y, 13, 2), Rind.Darker(.5f));
        p.Planks(p.Add(Box(-58, 96, 112, 5), Rind, relief: 4), new(TileWide: 28, TileHigh: 5));

        // A hammock from the ship's parachute.
        float Sag(float x) => 136 - 22 * (1 - MathF.Pow((x - 18) / 33, 2));
        var cloth = p.AddSmooth(Box(-14, 104, 64, 34).Only(q => q.Y > Sag(q.X) - 1 && q.Y < 136 - (136 - Sag(q.X)) * .55f)
            .Carved(q => MathF.Sin((q.Y - Sag(q.X)) * 1.3f)), Ramp.Ivory, relief: 4);
        p.Coat(cloth.Only(q => (int)((q.X + 14) / 11) % 2 == 0), Ramp.RedCloth);
        p.Wire(V(-14, 135), V(-20, 162), Hay, Tone.Base);

        // His helmet has become a flowerpot.
        p.Add(Ball(V(-44, 108), 7).Only(q => q.Y < 112), Ramp.Ivory.Brighter(.5f), relief: 2);
        p.Add(Pod(V(-42, 107), 4, 2.5f, boxy: 3), Ramp.Glass.Darker(.5f), relief: 0);
        Foliage(p, V(-44, 116), 5);
        p.Mark(Ball(V(-46, 122), 2), Ramp.RedCloth.Brighter(1));
        // Three books.
        foreach (var (x, high, ramp) in ((int, int, Ramp)[])[(-14, 9, Ramp.Teal), (-10, 11, Ramp.Red), (-6, 8, Ramp.Hazard)])
            p.Add(Box(x, 101, 4, high), ramp.Darker(.5f));

        p.Wire(Jar + V(0, 8), Jar + V(0, 40), Hay, Tone.Shadow);
        SetTones(p, Pod(Jar, 5.5f, 7, boxy: 3), LandmarkRamps.Gold,
            (q, n) => Noise.Hash((int)q.X, (int)q.Y) < .14f ? 4 : 1 + n.Z * 1.6f);
        p.Add(Drum(Jar.X - 4, Jar.Y + 6, 8, 3), Ramp.Copper);
        p.Put(c);
    }

    static void Growth(Canvas c)
    {
        // Roots that hang from the roof; some end in a glowing cap.
        for (int i = 0; i < 11; i++)
        {
            float x = 78 + i * 10 + Noise.Roll(i) * 6, top = 103 - i * i * .24f, hang = 12 + Noise.Roll(i, 2) * 22;
            float sway = Noise.Roll(i, 3) * 8 - 4;
            c.Grow(Limb((x, top, 2), (x + sway, top - hang * .5f, 1.3f), (x - sway * .4f, top - hang, .6f)),
                i % 3 == 0 ? Lichen : Wood, seamless: 4);
            if (i % 3 == 1) c.ToneRows(V(x - sway * .4f - 1, top - hang - 3), Glowcap, ".3.", "343", ".2.");
        }
        new TreeBrush(c, Rind, seed: 2).ShelfFungi((62, 92, 9), (68, 82, 6), (183, 62, 7), (188, 54, 5));
        foreach (var (x, y, size) in ((int, int, float)[])
            [(184, 2, 15), (171, 2, 8), (190, 2, 5), (178, 1, 3.5f), (104, 2, 6), (96, 2, 3.5f), (111, 1, 2.5f)])
            Mushroom(c, V(x, y), size);
        // Glowing spores in the air.
        for (int i = 0; i < 16; i++) c.Dot(100 + Noise.Roll(i, 7) * 84, 14 + Noise.Roll(i, 8) * 56, Glowcap, 2 + i % 2);
    }
}
