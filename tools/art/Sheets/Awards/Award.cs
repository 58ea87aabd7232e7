using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What the achievements' icons are made of: 32 pixels square about the middle, a coloured ground, and outlined subjects on it.
/// </summary>
static class Award
{
    const int Half = 16;

    /// <summary>
    /// Grounds: purple for fights, green for what lives, night blue for space, teal for machines and the rest. Brown and dark red set
    /// off single icons from others like them; dark red is also for the red nights.
    /// </summary>
    public static readonly Ramp
        Purple = new(0x2A1834, 0x45224C, 0x66305E, 0x8A446C), Green = new(0x12302E, 0x1A4A3E, 0x28664C, 0x3E8458),
        NightBlue = new(0x0E1430, 0x16204C, 0x20306A, 0x2E4688), Teal = new(0x12283C, 0x1A405A, 0x245C78, 0x327C94),
        Brown = new(0x40241E, 0x663626, 0x92502E, 0xBC723A), DarkRed = new(0x220A16, 0x3C0E1C, 0x5C1422, 0x80202A);

    public static readonly Ramp
        Orange = new(0x9C3420, 0xD85A2C, 0xF48440, 0xFFB070), Gold = new(0x94601C, 0xD89C28, 0xF8CC48, 0xFFF0A0),
        Blue = new(0x1C4A8C, 0x2C74C4, 0x4CA0E4, 0x9CD8F8), Red = new(0x8C1420, 0xCC2830, 0xF0503C, 0xFF9068),
        Pink = new(0x8C1C58, 0xD03C80, 0xF470A4, 0xFFB4CC);

    static readonly Dictionary<char, string[]> Figures = new()
    {
        ['0'] = [".444.", "44.44", "44.44", "44.44", "33.33", "33.33", ".333."],
        ['1'] = [".44", "444", ".44", ".44", ".33", ".33", ".33"],
        ['5'] = ["44444", "44...", "4444.", "...44", "...33", "33.33", ".333."],
        ['K'] = ["44.44", "44.44", "4444.", "444..", "3333.", "33.33", "33.33"],
    };

    /// <param name="subjects">Back to front, each with an outline of its own.</param>
    public static Sheet Icon(string id, Ramp ground, params Action<Canvas>[] subjects) =>
        new("ach_" + id, 2 * Half, 2 * Half, frames: 1, foot: (Half, Half), (c, _) =>
        {
            Ground(c, ground);
            foreach (var subject in subjects)
            {
                var layer = c.Layer();
                subject(layer);
                layer.Outline();
                c.Lay(layer);
            }
        }, outlined: false);

    /// <summary>Brightest behind the subject. NightBlue and DarkRed have stars, all others rays.</summary>
    static void Ground(Canvas c, Ramp ground)
    {
        bool starry = ground == NightBlue || ground == DarkRed;
        for (int y = -Half; y < Half; y++)
            for (int x = -Half; x < Half; x++)
            {
                float far = V(x + .5f, y + .5f).Length(), ray = MathF.Cos(8 * MathF.Atan2(y + .5f, x + .5f));
                c.Dot(x, y, ground, Math.Clamp((int)(5.6f - far / 5 + (starry || ray < 0 ? 0 : .8f)), Tone.Shadow, Tone.High));
                if (starry && far > 11 && Noise.Hash(x, y, seed: 5) > .975f) c.Dot(x, y, Ramp.Enamel, Tone.Shadow);
            }
    }

    /// <summary>A count along the lower edge.</summary>
    public static Action<Canvas> Count(string text, Ramp ink) => c =>
    {
        int x = -(text.Sum(sign => Figures[sign][0].Length + 1) - 1) / 2;
        c.Paint(Box(x - 1, -15, 3 - 2 * x, 9).Flat(), Ramp.Rubber.Darker(1), Relief.None);
        foreach (char sign in text)
        {
            c.ToneRows(V(x, -14), ink, Figures[sign]);
            x += Figures[sign][0].Length + 1;
        }
    };

    public static void Glint(Canvas c, float x, float y) =>
        c.ToneRows(V(x - 2, y - 2), Ramp.Amber, "..2..", "..4..", "24442", "..4..", "..2..");

    /// <summary>A bar of even width.</summary>
    public static Form Bar(Vector2 a, Vector2 b, float width)
    {
        var side = Vector2.Normalize(V(a.Y - b.Y, b.X - a.X)) * width / 2;
        return Slab(a + side, b + side, b - side, a - side);
    }

    public static Form Heart(Vector2 at, float r) =>
        Ball(at + V(-r / 2, r * .35f), r * .58f).Or(Ball(at + V(r / 2, r * .35f), r * .58f))
        .Or(Slab(at + V(-r, r * .1f), at + V(0, -r), at + V(r, r * .1f))).Flat();

    /// <summary>The pilot's helmet, looking at us.</summary>
    public static void Helmet(Canvas c, Vector2 at, float r, Ramp glass)
    {
        c.Paint(Ball(at, r), Ramp.Enamel, Relief.Strong);
        c.Paint(Pod(at + V(0, -r * .08f), r * .7f, r * .5f, boxy: 2.6f), glass, Relief.None);
        c.Dot(at.X - r * .4f, at.Y + r * .1f, Ramp.Enamel, Tone.Edge);
    }
}
