using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The icons that two players send each other: heart, laugh, like, dislike, devil and cool; the steam into which each
/// dissolves; and the cells of the fan from which a player picks one. The game repeats all sizes and the number of the steam's
/// frames (CoopEmotes).
/// </summary>
static class Emotes
{
    /// <summary>Number of emotes, side of an icon, and frames in which each turns to steam.</summary>
    const int Kinds = 6, Side = 22, SteamFrames = 10;

    static readonly Ramp
        Sunny = new(0xC8781C, 0xF4B62C, 0xFFD84C, 0xFFF2A0), Heart = new(0x9C1838, 0xE0304C, 0xFF5C68, 0xFFB4B0),
        Imp = new(0x54208C, 0x8440C8, 0xAC6CE8, 0xD8B0FF),
        Vapour = new(0xB4C0D0, 0xDCE4EC, 0xF4F8FC, 0xFFFFFF) { Opacity = .75f },
        CellBody = new(0x0C1018, 0x141C28, 0x1E2A3A, 0x54647C) { Opacity = .96f },
        CellShine = new(0xFFFFFF, 0xFFFFFF, 0xFFFFFF, 0xFFFFFF) { Opacity = .3f };

    /// <summary>CellLit is a white glow: the game lays it over the chosen Cell, in the player's colour.</summary>
    public static readonly Sheet
        Icons = new("ui_emote", Side, Side, Kinds, foot: (Side / 2, Side / 2), Paint),
        Steam = new("ui_emote_steam", Side, 32, Kinds * SteamFrames, foot: (Side / 2, Side / 2), Dissolve, outlined: false),
        Cell = new("ui_emote_cell", 27, 31, frames: 1, foot: (13, 15), (c, _) => Hexagon(c, lit: false), outlined: false),
        CellLit = new("ui_emote_cell_lit", 27, 31, frames: 1, foot: (13, 15), (c, _) => Hexagon(c, lit: true), outlined: false),
        Arrow = new("ui_emote_arrow", 5, 9, frames: 1, foot: (0, 0), (c, _) => c.ToneRows(V(0, 0), MenuRamps.Sign,
            "0....", "20...", "220..", "2220.", "22220", "2220.", "220..", "20...", "0...."), outlined: false);

    static void Paint(Canvas c, int kind)
    {
        switch (kind)
        {
            case 0:
                c.Paint(Ball(V(-4.5f, 3.5f), 5.3f).Or(Ball(V(4.5f, 3.5f), 5.3f))
                    .Or(Slab(V(-9, 1), V(0, -9.4f), V(9, 1), V(0, 4))).Flat(), Heart);
                c.ToneRows(V(-7, 3), Heart, ".44", "44.", "4..");
                break;
            case 1: Laugh(c); break;
            case 2: Thumb(c, up: 1, Ramp.Leaf); break;
            case 3: Thumb(c, up: -1, Ramp.Red); break;
            case 4: Devil(c); break;
            default: Cool(c); break;
        }
    }

    static void Laugh(Canvas c)
    {
        c.Paint(Ball(V(0, 0), 9.4f), Sunny);
        // Eyes, mouth, teeth, tongue, and tears that fly off to both sides.
        c.ToneRows(V(-6, 2), Ramp.Bark, "00........00", "..00....00..", "00........00");
        c.ToneRows(V(-5, -7), Ramp.Bark, "0000000000", "0000000000", "0000000000", ".00000000.", "..000000..", "...0000...");
        c.ToneRows(V(-4, -3), Ramp.Enamel, "44444444");
        c.ToneRows(V(-2, -6), Heart, "3333");
        c.ToneRows(V(-10, -3), Ramp.Glass,
            "..3..............3..", ".43..............34.", "433..............334", ".2................2.");
    }

    /// <param name="up">1 for a thumb that points up, −1 down.</param>
    static void Thumb(Canvas c, int up, Ramp cuff)
    {
        c.Paint(Pod(V(0, -3 * up), 6, 6, boxy: 4).Or(Capsule(V(-2, 0), V(.5f, 7.4f * up), 3.2f, 2.3f)).Flat(), Sunny);
        for (int finger = 3; finger >= 0; finger--)
        {
            float y = (1.5f - 3 * finger) * up;
            c.Paint(Box(2, y - 1.5f, 7.6f - finger * .7f, 3), Sunny, Relief.None);
            if (finger < 3) c.Line(V(3, y - up), V(8.4f - finger * .7f, y - up), Sunny, Tone.Shadow);
        }
        c.Paint(Box(-10, -3.5f * up - 5.5f, 4, 11), cuff, Relief.Strong);
    }

    static void Devil(Canvas c)
    {
        foreach (int side in new[] { -1, 1 }) c.Paint(Slab(V(side * 2, 5), V(side * 9.4f, 10.4f), V(side * 8.6f, 1)), Heart);
        c.Paint(Ball(V(0, -1.4f), 8.6f), Imp);
        c.ToneRows(V(-6, 0), Imp, "00........00", ".000....000.", "...00..00...");
        c.ToneRows(V(-5, -1), Sunny, "44......44", "443....344");
        c.ToneRows(V(-6, -7), Imp, "0..........0", ".0000000000.", "..00000000..", "....0000....");
        c.ToneRows(V(-3, -6), Ramp.Enamel, "44..44", "4....4");
    }

    static void Cool(Canvas c)
    {
        c.Paint(Ball(V(0, 0), 9.4f), Sunny);
        c.ToneRows(V(-9, -1), Ramp.Rubber,
            "000000000000000000", ".0111111001111110.", ".0111110..0111110.", ".0111110..0111110.", "..00000....00000..");
        c.ToneRows(V(-6, 0), Ramp.Glass, "..4........4", ".3........3.", "2........2..");
        c.ToneRows(V(-3, -6), Ramp.Bark, ".......0", "0.....0.", ".00000..");
    }

    /// <summary>The icon turns to vapour from the top down, and the vapour rises in wisps and thins out.</summary>
    static void Dissolve(Canvas c, int frame)
    {
        var icon = Icons[frame / SteamFrames];
        float time = (frame % SteamFrames + 1f) / SteamFrames;
        for (int row = 0; row < Side; row++)
            for (int column = 0; column < Side; column++)
            {
                if (icon.Cell(column, row, out int tone) is not { } ramp) continue;
                // Below 0 the pixel is still solid. The upper rows turn to vapour first.
                float wisp = Noise.At(column * .35f, row * .2f, seed: 7),
                    age = time - .45f * (1 - (float)row / Side) - .25f * wisp;
                if (age <= 0) c.Dot(column - Side / 2, row - Side / 2, ramp, tone);
                else if (Noise.At(column * .6f, row * .6f, seed: 3) > age * 1.7f)
                    c.Dot(column - Side / 2 + 1.6f * MathF.Sin(row * .5f + age * 9), row - Side / 2 + age * (14 + 10 * wisp),
                        Vapour, Math.Max(tone, 1));
            }
    }

    static void Hexagon(Canvas c, bool lit)
    {
        for (int y = -15; y <= 15; y++)
            for (int x = -13; x <= 13; x++)
            {
                int depth = Math.Min(13 - Math.Abs(x), 15 - Math.Abs(y) - Math.Abs(x) / 2);
                if (depth < 0) continue;
                if (lit) c.Dot(x, y, depth < 2 ? MenuRamps.Sign : CellShine, Tone.Base);
                else c.Dot(x, y, CellBody, depth switch { 0 => Tone.Outline, 1 => Tone.High, _ => y > 2 ? Tone.Lit : Tone.Base });
            }
    }
}
