namespace Tarnwel.Art;

/// <summary>
/// The plate on which an achievement slides in, with its flash, glow and rim. The game stretches what lies between the
/// icon's socket and the right end, so nothing there changes from column to column.
/// </summary>
static class AwardPlates
{
    /// <summary>Size of the plate.</summary>
    const int Wide = 72, High = 46;

    /// <summary>Pixels by which the plate's glow reaches beyond it on every side.</summary>
    const int Halo = 2;

    /// <summary>The square socket of the icon: its side, and its distance from the plate's left edge.</summary>
    const int Socket = 36, SocketX = 5;

    static readonly Ramp
        Face = new(0x0B111B, 0x101926, 0x152132, 0x1C2C42), Frame = new(0x1E3E52, 0x2F6A84, 0x4AA6C0, 0x9CEAF8),
        Gold = new(0x7A5230, 0xB88638, 0xE8BA48, 0xFFE08C), NearGlow = Light(.6f), FarGlow = Light(.22f);

    public static readonly Sheet
        Plate = new("ach_plate", Wide, High, frames: 1, foot: (0, 0), (c, _) => Paint(c), outlined: false),
        Flash = Traced("ach_plate_flash", around: 0, depth => depth >= 0 ? MenuRamps.Sign : null),
        Rim = Traced("ach_plate_rim", around: 0, depth => depth is 0 or 1 ? MenuRamps.Sign : null),
        Glow = Traced("ach_plate_glow", around: Halo, depth => depth switch { -1 => NearGlow, -2 => FarGlow, _ => null });

    static Ramp Light(float opacity) => new(0x59F2FF, 0x59F2FF, 0x59F2FF, 0x59F2FF) { Kind = Kind.Lamp, Opacity = opacity };

    /// <summary>
    /// How many pixels within the plate's edge a pixel lies: 0 on the edge, −1 right outside. Two opposite corners are cut deeply,
    /// the others a little.
    /// </summary>
    static int Depth(int x, int y)
    {
        int right = Wide - 1 - x, top = High - 1 - y;
        return new[] { x, y, right, top, x + top - 4, right + y - 4, x + y - 1, right + top - 1 }.Min();
    }

    /// <summary>Makes a sheet that follows the plate's outline.</summary>
    /// <param name="around">Pixels by which the sheet is larger than the plate on every side.</param>
    /// <param name="at">Returns the ramp for a depth, or null for nothing there.</param>
    static Sheet Traced(string name, int around, Func<int, Ramp?> at) =>
        new(name, Wide + 2 * around, High + 2 * around, frames: 1, foot: (around, around), (c, _) =>
        {
            for (int y = -around; y < High + around; y++)
                for (int x = -around; x < Wide + around; x++)
                    if (at(Depth(x, y)) is { } ramp) c.Dot(x, y, ramp, Tone.Base);
        }, outlined: false);

    static void Paint(Canvas c)
    {
        for (int y = 0; y < High; y++)
            for (int x = 0; x < Wide; x++)
            {
                int depth = Depth(x, y);
                if (depth == 0) c.Dot(x, y, Face, Tone.Outline);
                else if (depth == 1) c.Dot(x, y, Frame, y > High - 7 ? Tone.Lit : y < 6 ? Tone.Shadow : Tone.Base);
                else if (depth == 2) c.Dot(x, y, Face, y > High - 7 ? Tone.High : Tone.Shadow);
                else if (depth > 2) c.Dot(x, y, Face, x < SocketX + Socket + 2 ? Tone.Lit : Tone.Base);
            }
        int low = (High - Socket) / 2;
        for (int y = 0; y < Socket; y++)
            for (int x = 0; x < Socket; x++)
            {
                int across = Math.Min(x, Socket - 1 - x), up = Math.Min(y, Socket - 1 - y);
                bool rim = across == 0 || up == 0, corner = across + up < 6;
                if (rim) c.Dot(SocketX + x, low + y, Gold, (y > x ? Tone.Base : Tone.Shadow) + (corner ? 2 : 0));
                else c.Dot(SocketX + x, low + y, Face, Tone.Outline);
            }
        // A gleam on the upper left corner.
        c.ToneRows(new(4, High - 3), Frame, ".444444444", "4.........");
    }
}
