namespace Tarnwel;

// The belt's picture. Columns and rows are those of the platform's sheet: from its left edge, and from its top.
public sealed partial class WarlordBelt
{
    /// <summary>Height of the platform's sheet.</summary>
    const int SHEET_H = 256;

    /// <summary>First and last row of the belt, and the row of its floor.</summary>
    const int BAND_TOP = 132, BAND_BOT = 176, FLOOR = 173;

    /// <summary>Column of the chute through which warlords come out.</summary>
    const int ISSUE = PlatformPlan.Chute;

    /// <summary>Columns from one cell to the next, and from a cell's middle to its wall.</summary>
    const int PITCH = 22, HALF = 8;

    /// <summary>Index of the last of the six cells, the one under the chute.</summary>
    const int SLOTS = 5;

    /// <summary>First and last column of the window through which the cells are seen.</summary>
    const int WIN0 = 654, WIN1 = 765;

    /// <summary>First and last column and row of all that is painted. SkyHarbour in /tools/art leaves this place free.</summary>
    const int CX0 = 651, CX1 = 768, CY0 = 110, CY1 = 176;

    /// <summary>Number of columns and of rows of all that is painted.</summary>
    const int CW = CX1 - CX0 + 1, CH = CY1 - CY0 + 1;

    /// <summary>Seconds in which the band of cold light rises through a cell.</summary>
    const float WAVE_T = 18;

    /// <summary>Thickness of the cold light in rows, its opacity, and the steepness of its edges.</summary>
    const float WAVE_W = 9, WAVE_A = 0.22f, WAVE_EDGE = 2.2f;

    /// <summary>Share of its rise by which the cold light lags from one cell to the next.</summary>
    const float WAVE_LAG = 0.23f;

    /// <summary>Seconds in which the wall lights around a waking warlord come on, and go out again.</summary>
    const float WALL_LIGHTS_ON = 0.2f, WALL_LIGHTS_OFF = 0.4f;

    /// <summary>Changes per second of the blinking lamps.</summary>
    const float BLINK_HZ = 10;

    static readonly Color32 NICHE = new(18, 21, 32), BACK = new(16, 18, 28), GLASS_TINT = new(48, 112, 158),
        GLASS_HI = new(180, 232, 250), LAMP = new(110, 210, 255), GREEN = new(120, 255, 150);

    [Lasting(Because.CATALOG)]
    static readonly Color32[] STEEL = [new(36, 40, 52), new(62, 68, 82), new(98, 106, 122), new(140, 148, 164)];

    /// <summary>Rows of the lights on a cell's walls.</summary>
    static ReadOnlySpan<int> WakeRows => [144, 154];

    /// <summary>Pixels of the picture while it is painted, bottom row first.</summary>
    readonly Color32[] canvas = new Color32[CW * CH];
    Texture tex;

    /// <summary>Pixels of a folded warlord, and their columns and rows (fw, fh).</summary>
    Color32[] folded;
    int fw, fh;

    /// <summary>True while only the window may be painted.</summary>
    bool clipped;

    bool Seen => Painter.Worth(Rect.Between(WorldX(CX0), RowBottom(CY1), WorldX(CX0) + CW, RowBottom(CY0)));

    void Build(int order)
    {
        Tex.Warm(Tex.WARLORD);
        var sprite = Tex.One("warlord_folded");
        if (sprite != null) folded = Tex.Pixels(sprite, out fw, out fh);
        tex = new(CW, CH) { Name = "warlord_belt" };
        var whole = Sprite.Whole(tex, Vector2.Zero);
        OwnedAssets.Hold(Object, whole, tex);
        var picture = Object.AddSprite("warlord_belt", World.LitMaterial, order + 1, whole);
        picture.Object.Position = new(WorldX(CX0), RowBottom(CY1));
        rising = Object.AddSprite("warlord_rising", World.LitMaterial, warlordOrder, sprite, shown: false);
        rising.FlipX = true;
        Paint(0);
    }

    /// <param name="t">World time in seconds.</param>
    void Paint(float t)
    {
        Array.Clear(canvas);
        Box(CX0, CX1, BAND_TOP, BAND_BOT, STEEL[2]);
        Box(WIN0, WIN1, BAND_TOP + 1, BAND_BOT - 1, BACK);
        int moved = state == State.Shift ? Maths.RoundInt(PITCH * Ease.Smooth(stateT / SHIFT)) : 0;
        clipped = true;
        for (int i = 0; i <= SLOTS; i++) Cell(ISSUE + PITCH * (i - SLOTS) + moved, i, t);
        clipped = false;
        Box(CX0, WIN0 - 1, BAND_TOP, BAND_BOT, STEEL[1]);
        Box(WIN1 + 1, CX1, BAND_TOP, BAND_BOT, STEEL[1]);

        // The chute above the last cell.
        PaintNiche(ISSUE, CY0, BAND_TOP);
        PaintColdWave(ISSUE, CY0, BAND_TOP, top: CY0, t, SLOTS);
        PaintGlass(ISSUE, CY0, BAND_TOP);
        Shutter();
        canvas.CopyTo(tex.Pixels);
        tex.Apply();
    }

    /// <param name="cx">Column of the cell's middle.</param>
    /// <param name="i">Number of the cell, from the far end.</param>
    void Cell(int cx, int i, float t)
    {
        const float BREATH = 0.3f, BREATH_SWING = 0.08f;
        // True for the cell under the chute from the moment its warlord wakes until the belt has moved on.
        bool leaving = i == SLOTS && state != State.Idle, waking = leaving && state == State.Wake;
        float light = Math.Max(BREATH + BREATH_SWING * Maths.Sin(2 * t + i - turns),
            waking ? Ease.Smooth(stateT / SHUTTER) : leaving ? 1 : 0);
        PaintNiche(cx, BAND_TOP + 1, BAND_BOT - 1);
        Ellipse(cx, FLOOR - 1, LAMP, rx: 7, ry: 9, strength: light / 2 + 0.15f);
        PaintColdWave(cx, BAND_TOP + 1, FLOOR - 1, top: cx == ISSUE ? CY0 : BAND_TOP + 1, t, i);
        Box(cx - HALF + 1, cx + HALF - 1, FLOOR, FLOOR + 1, STEEL[2]);
        Put(cx, FLOOR, LAMP, light / 2 + 0.5f);
        if (waking && (int)(stateT * BLINK_HZ) % 2 == 0) GreenLamps(cx);
        WakeLights(cx, leaving ? Wakefulness : 0);
        if (waking || !leaving) PaintFoldedWarlord(cx);
        PaintGlass(cx, BAND_TOP + 1, BAND_BOT - 1);
    }

    /// <summary>
    /// Brightness of the wall lights in the cell that a warlord leaves: they come on at once, and go out in the second half of
    /// the rise.
    /// </summary>
    float Wakefulness => state switch
    {
        State.Wake => Ease.Smooth(stateT / WALL_LIGHTS_ON),
        State.Rise => Ease.Smooth((RISE - stateT) / WALL_LIGHTS_OFF),
        _ => 0,
    };

    void GreenLamps(int cx)
    {
        const int APART = 3;
        Put(cx - APART, FLOOR, GREEN, 1);
        Put(cx + APART, FLOOR, GREEN, 1);
        Ellipse(cx, FLOOR, GREEN, rx: 6, ry: 3, strength: 0.6f);
    }

    void WakeLights(int cx, float wake)
    {
        const float DIM = 0.4f, OFF = 0.05f;
        foreach (int row in WakeRows)
            for (int column = cx - HALF - 1; column <= cx + HALF + 1; column += 2 * (HALF + 1))
            {
                Put(column, row, wake > OFF ? LAMP : STEEL[3], Math.Max(wake, DIM));
                if (wake > OFF) Ellipse(column, row, LAMP, rx: 3, ry: 3, strength: wake / 2);
            }
    }

    void Shutter()
    {
        const int LEAF = HALF - 1, THICK = 4;
        int open = Maths.RoundInt((1 - Shut) * LEAF);
        for (int row = 0; row < THICK && open < LEAF; row++)
        {
            var steel = STEEL[row == 0 ? 3 : row == THICK - 1 ? 1 : 2];
            Box(ISSUE - LEAF, ISSUE - open, CY0 + row, CY0 + row, steel);
            Box(ISSUE + open, ISSUE + LEAF, CY0 + row, CY0 + row, steel);
        }
    }
}
