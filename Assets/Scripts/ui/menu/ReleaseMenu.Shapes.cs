namespace Tarnwel;

// The menu's plates, rims and switches: painted once, a texel for a pixel of the menu.
public sealed partial class ReleaseMenu
{
    /// <summary>Pixels by which corners of plates are cut, and width of the glow around the chosen one.</summary>
    const int CUT = 3, GLOW = 2;

    /// <summary>Size of a switch, and the width of its knob.</summary>
    const int TOG_W = 29, TOG_H = 14, KNOB_W = 10;

    /// <summary>Size of a save slot's picture, and the pixels by which its corners are cut.</summary>
    const int SHOT_W = 106, SHOT_H = 60, SHOT_CUT = 2;

    [Lasting(Because.ASSET)] static readonly Dictionary<(int W, int H, bool Chosen), Sprite> plates = [];
    readonly Dictionary<(int W, int H), Sprite> rims = [];

    public static Sprite MenuPlate(int w, int h) => PlateSprite(w, h, chosen: false);
    public static Sprite DifficultyBack(bool chosen) => PlateSprite(DIFF_ROW_W, ROW_H, chosen);

    /// <summary>
    /// Returns a plate's picture. It is larger than the plate by the glow on every side, whether that shines or not.
    /// </summary>
    static Sprite PlateSprite(int w, int h, bool chosen)
    {
        if (plates.TryGetValue((w, h, chosen), out var known) && known.Lives()) return known;
        return plates[(w, h, chosen)] = NewPlate(w, h, chosen);
    }

    static Sprite NewPlate(int w, int h, bool chosen)
    {
        Color32 glow = ACCENT.WithAlpha(90 / 255f), far = ACCENT.WithAlpha(40 / 255f);
        return PaintShared(w + 2 * GLOW, h + 2 * GLOW, (x, y) =>
        {
            var (row, column) = Depth(x - GLOW, y - GLOW, w, h);
            // Pixels from the plate out to this point; 0 or less on the plate.
            int ring = Math.Max(Math.Max(-row, -column), (CUT - row - column + 1) / 2);
            if (ring <= 0) return OnRim(row, column) ? chosen ? ACCENT : EDGE : PLATE;
            return !chosen ? default : ring == 1 ? glow : ring == 2 ? far : default;
        });
    }

    /// <summary>Returns the white outline of a plate, without room for a glow.</summary>
    Sprite RimSprite(int w, int h)
    {
        if (rims.TryGetValue((w, h), out var known)) return known;
        return rims[(w, h)] = PaintOwned(w, h, (x, y) =>
        {
            var (row, column) = Depth(x, y, w, h);
            return row + column >= CUT && OnRim(row, column) ? WHITE_TEXEL : default;
        });
    }

    static Sprite ShadePlateSprite(int w, int h) => PaintOwned(w + 2 * GLOW, h + 2 * GLOW, (x, y) =>
    {
        var (row, column) = Depth(x - GLOW, y - GLOW, w, h);
        return row < 0 || column < 0 || row + column < CUT ? default : OnRim(row, column) ? SHADE_EDGE : SHADE;
    });

    /// <summary>Paints a switch that is on or off.</summary>
    static Sprite Pill(bool on)
    {
        int knob = on ? TOG_W - CUT - KNOB_W : CUT;
        return PaintOwned(TOG_W, TOG_H, (x, y) =>
        {
            var (row, column) = Depth(x, y, TOG_W, TOG_H);
            if (row + column < CUT) return default;
            if (OnRim(row, column)) return on ? ACCENT : DIM;
            if (row >= CUT && x >= knob && x < knob + KNOB_W) return on ? WHITE : DIM;
            return on ? PILL_ON : PLATE;
        });
    }

    /// <summary>Paints the white shape of a save slot's picture.</summary>
    static Sprite HoleSprite() => PaintOwned(SHOT_W, SHOT_H, (x, y) => Cut(x, y) ? default : WHITE_TEXEL);

    /// <summary>Paints the outline of a save slot's picture.</summary>
    static Sprite FrameSprite()
    {
        static bool Outside(int x, int y) => x < 0 || y < 0 || x >= SHOT_W || y >= SHOT_H || Cut(x, y);
        static bool NextToOutside(int x, int y) =>
            Outside(x - 1, y) || Outside(x + 1, y) || Outside(x, y - 1) || Outside(x, y + 1);
        return PaintOwned(SHOT_W, SHOT_H, static (x, y) => !Outside(x, y) && NextToOutside(x, y) ? WHITE_TEXEL : default);
    }

    /// <summary>Whether a point lies in a cut corner of a save slot's picture.</summary>
    static bool Cut(int x, int y) => Math.Min(x, SHOT_W - 1 - x) + Math.Min(y, SHOT_H - 1 - y) < SHOT_CUT;

    static Sprite PaintBox(int w, int h, Color32 fill) => PaintOwned(w, h, (_, _) => fill);

    static readonly Color32 WHITE_TEXEL = new(255, 255, 255);

    /// <summary>
    /// Returns how far inside a rectangle a point is: from the nearer of its top and bottom, and from the nearer of its sides.
    /// </summary>
    static (int Row, int Column) Depth(int x, int y, int w, int h) => (Math.Min(y, h - 1 - y), Math.Min(x, w - 1 - x));
    static bool OnRim(int row, int column) => row == 0 || column == 0 || row + column == CUT;

    /// <summary>Paints a picture for this menu alone. It is destroyed with the menu, which each world makes anew.</summary>
    static Sprite PaintOwned(int w, int h, Func<int, int, Color32> at)
    {
        var sprite = PaintShared(w, h, at);
        OwnedAssets.Hold(I.Object, sprite, sprite.Texture);
        return sprite;
    }

    static Sprite PaintShared(int w, int h, Func<int, int, Color32> at) => Sprite.Painted("menu", w, h, MIDDLE, at);
}
