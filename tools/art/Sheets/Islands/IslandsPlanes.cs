using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The three planes of the islands, as tiles: worn rocks and what has sunk between them, standing in a shallow sea that shows
/// them upside down.
/// </summary>
static class IslandsPlanes
{
    const int Wide = Wastes.Wide;

    /// <summary>The level of the sea in the near plane, above its lowest row.</summary>
    public const int SeaLevel = 12;

    public static readonly Sheet
        Far = Tile("bg_far_islands", height: 184, sea: 34, c =>
        {
            Stack(c, 6, half: 12, sea: 34, top: 104, seed: 1);
            foreach (var (x, half, top) in ((int, int, int)[])[(72, 4, 58), (92, 6, 70), (112, 4, 54), (160, 5, 62)])
                Stack(c, x, half, sea: 34, top, seed: x);
            Stack(c, 190, half: 40, sea: 34, top: 48, seed: 3);
            Stack(c, 410, half: 60, sea: 34, top: 56, seed: 6);
            Stack(c, 450, half: 13, sea: 34, top: 88, seed: 7);
            Stack(c, 513, half: 11, sea: 34, top: 177, seed: 4);
            Stack(c, 586, half: 46, sea: 34, top: 140, seed: 9, hole: Pod(V(582, 54), 22, 44, boxy: 2.2f));
            Fall(c, 572, sea: 34, top: 126);
            Stack(c, 742, half: 30, sea: 34, top: 96, seed: 21);
            Stack(c, 778, half: 14, sea: 34, top: 152, seed: 22);
            Stack(c, 868, half: 6, sea: 34, top: 64, seed: 23);
            Stack(c, 960, half: 70, sea: 34, top: 62, seed: 24);
            Stack(c, 1004, half: 18, sea: 34, top: 118, seed: 25, hole: Pod(V(1004, 60), 8, 22, boxy: 2.2f));
            foreach (var (x, half, top) in ((int, int, int)[])[(1096, 5, 66), (1120, 9, 90), (1150, 4, 58), (1226, 26, 52)])
                Stack(c, x, half, sea: 34, top, seed: x);
        }),
        Middle = Tile("bg_mid_islands", height: 138, sea: 23, c =>
        {
            Stairs(c, 560, sea: 23, steps: 12);
            Tower(c, V(206, 23), wide: 18, height: 40, lean: -.24f, seed: 24);
            Tower(c, V(340, 23), wide: 24, height: 109, lean: .13f, seed: 29);
            Tower(c, V(366, 23), wide: 18, height: 62, lean: -.16f, seed: 22);
            Stack(c, 520, half: 30, sea: 23, top: 34, seed: 12);
            Stack(c, 62, half: 34, sea: 23, top: 36, seed: 11);
            Stack(c, 724, half: 22, sea: 23, top: 88, seed: 31);
            Stack(c, 760, half: 40, sea: 23, top: 38, seed: 32);
            Tower(c, V(930, 23), wide: 28, height: 84, lean: -.1f, seed: 33);
            Tower(c, V(966, 23), wide: 16, height: 48, lean: .2f, seed: 34);
            Stairs(c, 1064, sea: 23, steps: 9);
            Stack(c, 1190, half: 16, sea: 23, top: 64, seed: 35);
        }),
        Near = Tile("bg_near_islands", height: 104, SeaLevel, c =>
        {
            Sunk(c, V(272, 12));
            Stack(c, 374, half: 11, sea: SeaLevel, top: 52, seed: 15);
            Stack(c, 420, half: 44, sea: SeaLevel, top: 27, seed: 16);
            IslandsHomes.Lighthouse(c, V(414, 26));
            IslandsHomes.Airliner(c, V(112, 12));
            Jetty(c, 470, sea: SeaLevel, posts: 9);
            IslandsHomes.Trawler(c, V(650, 19));
            Stack(c, 655, half: 62, sea: SeaLevel, top: 20, seed: 44);
            Stack(c, 740, half: 16, sea: SeaLevel, top: 42, seed: 41);
            Jetty(c, 790, sea: SeaLevel, posts: 14);
            Stack(c, 1010, half: 14, sea: SeaLevel, top: 84, seed: 42);
            Stack(c, 1036, half: 34, sea: SeaLevel, top: 30, seed: 43);
            IslandsHomes.StiltHut(c, V(1164, 12));
        });

    public static readonly Sheet NearWindows = PlaneWindows.Of(Near, glow: 6, c => IslandsHomes.Beam(c, V(414, 82)));

    static Sheet Tile(string name, int height, int sea, Action<Canvas> paint) => Wastes.Tile(name, height, c =>
    {
        paint(c);
        Sea(c, sea);
    });

    /// <summary>
    /// A rock that the sea has worn: hard layers jut out over soft ones, the foot is eaten away, the crown is green. It may have
    /// a hole.
    /// </summary>
    /// <param name="x">Column of its middle; "half" is half its width.</param>
    /// <param name="sea">Row of the water's surface, out of which the rock stands up to the row "top".</param>
    public static void Stack(Canvas c, float x, float half, int sea, int top, int seed, Form? hole = null)
    {
        float thick = Math.Clamp((top - sea) / 9f, 5, 11), mostJut = Math.Min(5, half * .32f);
        // Pixels by which a layer juts out; below 0 it stands back.
        float Jut(int layer) => (Noise.Roll(layer, 2, seed) - .5f) * 2 * mostJut;
        for (int px = (int)(x - half * 1.4f - 12); px < x + half * 1.4f + 12; px++)
            for (int y = sea; y <= top; y++)
            {
                // The middle winds on its way up, and the layers slope a little.
                float up = y - sea, off = px + .5f - x - (Noise.At(up * .024f, 9, seed) - Noise.At(0, 9, seed)) * half * .9f;
                float level = y / thick + Noise.At(y * .06f, 1, seed) * 1.6f + off * .005f;
                int layer = (int)MathF.Floor(level);
                float part = level - layer;   // from the layer's lower edge, 0, to its upper one, 1

                // Half the width in this row. The sea has eaten most some 8 pixels up; the lowest 4 pixels spread out again.
                float taper = half * (1.04f - .12f * up / (top - sea)), spread = Math.Max(0, 4 - up) * 1.5f;
                float eaten = Math.Min(7, half * .3f) * MathF.Exp(-(up - 8) * (up - 8) / 30);
                float rough = (Noise.At(y * .4f, off < 0 ? 3 : 4, seed) - .5f) * 2;
                float wornEdge = 2 * MathF.Pow(MathF.Abs(part * 2 - 1), 5);
                float wide = taper + Jut(layer) - eaten + spread + rough - wornEdge;

                float u = off / wide;   // from the left edge, -1, to the right one, 1
                // Pixels below the crown, which is uneven and falls off towards the sides.
                float below = top - MathF.Pow(MathF.Abs(u), 3) * thick * .8f - Noise.At(px * .12f, 5, seed) * thick * .7f - y;
                if (MathF.Abs(u) > 1 || below < 0 || hole?.NormalAt(V(px, y)) != null) continue;

                int tone = u < -.55f ? 3 : u < .3f ? 2 : 1;
                // Light from the left falls through the hole onto its right edge; the left one lies in shade.
                if (hole?.NormalAt(V(px - 2, y)) != null) tone++;
                if (hole?.NormalAt(V(px + 3, y)) != null) tone--;
                float turf = 2.5f + Noise.At(px * .5f, 6, seed) * 4 + MathF.Abs(u) * 3, underEdge = (1 - part) * thick;
                bool ledge = Jut(layer + 1) < Jut(layer) - 1.5f && underEdge < 1 + Noise.At(px * .3f, layer, seed) * 3;
                if (below < turf)
                    c.Dot(px, y, IslandsRamps.Turf,
                        Math.Clamp(below < 1.2f ? tone + 1 : below > turf - 1.5f ? tone - 1 : tone, 0, 4));
                else if (ledge) c.Dot(px, y, IslandsRamps.Turf, tone);
                else
                {
                    bool overhung = underEdge < 1.3f && Jut(layer + 1) > Jut(layer);
                    int shade = (up < 5 ? 1 : 0) + (overhung ? 1 : 0);
                    c.Dot(px, y, IslandsRamps.SeaRock, Math.Clamp(tone + Grain(px, layer, underEdge, seed) - shade, 0, 4));
                }
            }
    }

    /// <summary>Each layer is cracked into blocks of its own width; some lie deeper, some catch the light.</summary>
    /// <param name="underEdge">Pixels below the layer's upper edge.</param>
    static int Grain(int x, int layer, float underEdge, int seed)
    {
        float at = (x + Noise.Roll(layer, 7, seed) * 20) / (5 + Noise.Roll(layer, 8, seed) * 7);
        float grain = Noise.Hash((int)MathF.Floor(at), layer, seed);
        bool crack = at - MathF.Floor(at) < .13f && grain < .7f;
        return crack ? -1 : grain < .17f ? -1 : grain > .9f || underEdge < 1 && grain > .4f ? 1 : 0;
    }

    /// <summary>A waterfall: the rain still runs off the rocks.</summary>
    static void Fall(Canvas c, int x, int sea, int top)
    {
        for (int y = sea; y < top; y++)
            for (int i = 0; i < 3; i++)
                if (Noise.At(i * 7, y * .35f, seed: 24) > .2f + i * .16f)
                    c.Dot(x + i, y, IslandsRamps.Foam, i == 0 ? Tone.High : Tone.Lit);
        for (int i = -5; i < 8; i++) c.Dot(x + i, sea + Noise.Roll(i, 0, seed: 25) * 3, IslandsRamps.Foam, Tone.Lit);
    }

    /// <summary>A drowned tower: it leans, its top is torn off, weeds hang from its lower storeys.</summary>
    static void Tower(Canvas c, Vector2 foot, int wide, int height, float lean, int seed)
    {
        var (sin, cos) = MathF.SinCos(lean);
        for (int px = (int)(foot.X - height); px < foot.X + height; px++)
            for (int py = (int)foot.Y; py < foot.Y + height + 8; py++)
            {
                var d = V(px + .5f, py + .5f) - foot;
                int u = (int)MathF.Floor(d.X * cos - d.Y * sin + wide / 2f), v = (int)MathF.Floor(d.X * sin + d.Y * cos + 40);
                int up = v - 40;   // from its foot; v counts from below it, so that it can be divided into storeys
                if (u < 0 || u >= wide || up > height - Noise.Roll(u / 4, 1, seed) * height * .2f) continue;
                bool frame = v % 6 == 0 || u % 4 == 0, gone = Noise.Hash(u / 4, v / 6, seed) < .4f * up / height;
                if (!frame && gone) continue;
                bool weed = up < 12 + Noise.Roll(u, 2, seed) * 16;
                c.Dot(px, py, weed ? IslandsRamps.Turf : IslandsRamps.SeaRock,
                    u < wide / 4 ? Tone.Lit : frame ? Tone.Base : v % 6 is 2 or 3 or 4 ? Tone.Outline : Tone.Shadow);
            }
    }

    /// <summary>Sea stairs: a broad flight that comes out of the water and ends at a gate to nowhere.</summary>
    static void Stairs(Canvas c, int left, int sea, int steps)
    {
        int deck = left + steps * 4, high = sea + steps * 3;
        for (int x = left; x < deck + 28; x++)
        {
            int step = Math.Min(steps, (x - left) / 4), top = sea + 2 + step * 3 - (step % 5 == 3 ? 2 : 0);
            for (int y = sea; y < top; y++)
            {
                bool joint = (y - sea) % 7 == 0 || (x + (y - sea) / 7 * 5) % 11 == 0,
                    moss = y - sea < 4 + Noise.At(x * .3f, 0, seed: 26) * 9;
                c.Dot(x, y, moss ? IslandsRamps.Turf : IslandsRamps.SeaRock,
                    y == top - 1 ? Tone.High : x > deck + 16 ? joint ? Tone.Outline : Tone.Shadow : joint ? Tone.Shadow
                    : Tone.Base);
            }
        }
        foreach (int x in (int[])[1, 20]) c.Paint(Drum(deck + x, high + 2, 6, 24 - x / 2), IslandsRamps.SeaRock, Relief.Strong);
        var lintel = Slab(V(deck - 2, high + 25), V(deck - 1, high + 30), V(deck + 17, high + 29), V(deck + 14, high + 25));
        c.Paint(lintel, IslandsRamps.SeaRock, Relief.Strong);
        for (int x = 0; x < 16; x++) c.Dot(deck - 1 + x, high + 29 + Noise.Roll(x, 0, seed: 27) * 2, IslandsRamps.Turf, Tone.Lit);
    }

    /// <summary>A ship that went down almost upright: mast, bridge and funnel still look out.</summary>
    static void Sunk(Canvas c, Vector2 at)
    {
        Vector2 Lean(float x, float y) => at + V(x + y * .09f, y - x * .06f);
        var top = Lean(-8, 84);
        // The mast with its yards and stays.
        c.Paint(Capsule(Lean(-8, -6), top, 1.4f, .8f), IslandsRamps.SeaRock.Darker(1));
        for (int i = 0; i < 2; i++)
            c.Line(Lean(-16 - i * 4, 74 - i * 16), Lean(i * 4, 74 - i * 16), IslandsRamps.SeaRock, Tone.Outline);
        c.Line(top, Lean(-54, -4), IslandsRamps.SeaRock, Tone.Outline, sag: 2);
        c.Line(top, Lean(56, 0), IslandsRamps.SeaRock, Tone.Outline, sag: 3);
        // The funnel with its band.
        c.Paint(Slab(Lean(13, -4), Lean(13, 38), Lean(23, 38), Lean(23, -4)), IslandsRamps.SeaRock.Brighter(1), Relief.Strong);
        c.Paint(Slab(Lean(13, 24), Lean(13, 33), Lean(23, 33), Lean(23, 24)), Ramp.RedCloth.Darker(1), Relief.None);
        // The bridge with four windows and moss on its roof.
        c.Paint(Slab(Lean(-22, -4), Lean(-22, 22), Lean(10, 22), Lean(10, -4)), IslandsRamps.SeaRock, Relief.Strong);
        for (int i = 0; i < 4; i++)
        {
            int left = -19 + i * 7;
            c.Paint(Slab(Lean(left, 11), Lean(left, 17), Lean(left + 5, 17), Lean(left + 5, 11)), IslandsRamps.SeaRock.Darker(2),
                Relief.None);
        }
        c.Paint(Slab(Lean(-25, 22), Lean(-25, 25), Lean(12, 25), Lean(12, 22)), IslandsRamps.Turf);
    }

    /// <summary>What is left of a landing stage.</summary>
    static void Jetty(Canvas c, int left, int sea, int posts)
    {
        for (int i = 0; i < posts; i++)
        {
            float high = 9 + Noise.Roll(i, 0, seed: 28) * 8;
            c.Paint(Drum(left + i * 9, sea, 3, high), IslandsRamps.SeaRock.Darker(1));
            if (i % 4 != 2) c.Paint(Box(left + i * 9 - 1, sea + 8, 10, 2), IslandsRamps.SeaRock);
        }
    }

    /// <summary>Calm water up to a level. What stands above is seen in it, pressed together and broken by ripples.</summary>
    static void Sea(Canvas c, int level)
    {
        for (int y = 0; y < level; y++)
            for (int x = 0; x < Wide; x++)
            {
                int down = level - 1 - y, from = level + IslandsStrait.MirroredHeight(down);
                // The ripples stand still, in another frame for each plane.
                int column = (x + IslandsStrait.RippleShift(down, frame: level) + Wide) % Wide;
                bool shade = from < c.Height && c.Cell(column, from, out _) != null;
                bool glint = Noise.At(x * 80f / Wide, y * 1.7f, level, period: 80) > .8f;
                c.Dot(x, y, IslandsRamps.Sea, glint ? Tone.High : shade ? Tone.Shadow : Tone.Lit);
            }
    }
}
