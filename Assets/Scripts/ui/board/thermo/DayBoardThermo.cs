namespace Tarnwel;

/// <summary>
/// The thermometer at the day board's right side: the days in this biome as red liquid, ten to a tube ("unit"). Nights get
/// harder with them. It is painted pixel by pixel, and its rows are counted downwards.
/// </summary>
public sealed partial class DayBoardThermo
{
    /// <summary>Days that fill a tube; maximum number of tubes, and of days.</summary>
    const int DAYS = 10, MAX_UNITS = 6, MAX_DAYS = DAYS * MAX_UNITS;

    /// <summary>Pixels of a day in its tube.</summary>
    const int SEG = 5;

    /// <summary>The first tube's left column of liquid, and pixels from tube to tube.</summary>
    const int TX = 127, STEP = 10;

    /// <summary>Rows of the tubes' zero line, of their top and of their bulb.</summary>
    const int ZERO = 95, TOP = 45, BULB_Y = 98;

    /// <summary>Seconds that a new tube slides into its place, and then rests.</summary>
    const float SLIDE = 1.3f, SLIDE_REST = 0.3f;

    /// <summary>
    /// Seconds into a rise at which the motes have merged into the new day, and that the liquid surges after it.
    /// </summary>
    const float MERGE = 1.85f, SURGE = 1.4f;

    /// <summary>Seconds between two shimmers of the liquid.</summary>
    const float FLASH_EVERY_MIN = 5, FLASH_EVERY_MAX = 10;

    enum Phase { None, Slide, Rise }

    readonly Entity board;
    readonly int band;

    /// <summary>
    /// Layers, from back to front: brackets and wires, the tube that slides in and its liquid, the other tubes and theirs.
    /// </summary>
    readonly Canvas back, slideSteel, slideLight, steel, light;
    Phase phase;

    /// <summary>Days that the liquid shows, and those that it is rising to.</summary>
    int shown, target;

    /// <summary>Seconds into the phase.</summary>
    float pt;

    /// <summary>
    /// Seconds of the run's clock at which the last shimmer began (at first long ago, so that none is seen), and at which the
    /// next one will.
    /// </summary>
    float flashT0 = -100, nextFlash;

    /// <summary>Number of tubes for which the steel was last painted; 0 makes it paint again.</summary>
    int backUnits;

    public DayBoardThermo(Entity board, int band)
    {
        (this.board, this.band) = (board, band);
        var root = new SceneObject("thermo", board.Object) { LocalPosition = new(Canvas.FIRST_X - CX, 0) };
        var unlit = World.UnlitMaterial;
        back = new(root, "back", World.LitMaterial, band + 5);
        slideSteel = new(root, "slide", World.LitMaterial, band + 6);
        slideLight = new(root, "slideLight", unlit, band + 7);
        steel = new(root, "steel", World.LitMaterial, band + 8);
        light = new(root, "light", unlit, band + 9);
        slideSteel.Sr.Enabled = slideLight.Sr.Enabled = false;
        nextFlash = (float)Time.Now + Vary(FLASH_EVERY_MIN, FLASH_EVERY_MAX);
    }

    /// <summary>Days that the liquid shows, or will show once it has risen.</summary>
    public int Shown => phase == Phase.None ? shown : target;

    /// <summary>Returns the number of tubes for a number of days.</summary>
    public static int Units(int days) => Math.Clamp((days + DAYS - 1) / DAYS, 1, MAX_UNITS);

    /// <summary>Returns how many of the days are in one tube; unit is its index.</summary>
    public static int Fill(int days, int unit) => Math.Clamp(days - DAYS * unit, 0, DAYS);

    /// <summary>Returns the width of the thermometer's picture in pixels: 29 of them lie beside the tubes.</summary>
    public static int Width(int units) => STEP * units + 29;

    /// <summary>Shows a number of days at once.</summary>
    public void Sync(int days) => (shown, phase, backUnits) = (Math.Max(days, 0), Phase.None, 0);

    /// <summary>Pours one more day in; shows any other change at once.</summary>
    public void Dawn(int days)
    {
        bool next = days == Shown + 1 && days <= MAX_DAYS;
        Sync(next ? days - 1 : days);
        if (!next) return;
        (target, pt, phase) = (days, 0, days > 1 && (days - 1) % DAYS == 0 ? Phase.Slide : Phase.Rise);
        ScatterMotes();
    }

    /// <param name="follow">Whether changes of the days are shown without a dawn.</param>
    public void Step(float dt, int days, bool follow)
    {
        pt += dt;
        if (phase == Phase.Slide && pt >= SLIDE + SLIDE_REST) (phase, pt, backUnits) = (Phase.Rise, 0, 0);
        else if (phase == Phase.Rise && pt >= MERGE + SURGE) Sync(target);
        if (phase == Phase.None && follow && days != shown) Sync(days);

        float t = (float)Time.Now;
        if (t >= nextFlash) (flashT0, nextFlash) = (t, t + Vary(FLASH_EVERY_MIN, FLASH_EVERY_MAX));
        if (steel.Sr.Seen || back.Sr.Seen || phase != Phase.None) Draw(t);
    }

    void Draw(float t)
    {
        bool sliding = phase == Phase.Slide;
        int days = Math.Min(sliding ? target - 1 : Shown, MAX_DAYS), still = Units(days), units = sliding ? still + 1 : still;
        // Pixels that the new tube stands right of the first one's place.
        float slideX = sliding ? STEP * (still - 1 + Ease.OutBack(pt / SLIDE, swing: 1.6f)) : 0;
        int wholeX = Maths.FloorInt(slideX);
        if (sliding || units != backUnits) PaintSteel(units, still, wholeX);

        UpdateHue(t);
        light.Clear(Width(units));
        for (int unit = 0; unit < still; unit++) PaintLiquid(light, STEP * unit, t, PourOf(unit, days, t));
        // The lamp on the junction box blinks once a second.
        light.Put(115, 99, Tone(Maths.Repeat(t, 1f) < 0.5f ? 2.6f : 0.6f));
        if (phase == Phase.Rise && pt is >= MERGE and < MERGE + RING) PaintRing((pt - MERGE) / RING);
        light.Push();

        slideSteel.Sr.Enabled = slideLight.Sr.Enabled = sliding;
        if (sliding) PaintSliding(units, wholeX, slideX - wholeX, t);
        if (Painter.I != null) DrawEffects(days, still, slideX, t);
    }

    /// <summary>Paints the tube that slides in.</summary>
    /// <param name="ox">Whole pixels that the tube stands right of the first one's place.</param>
    /// <param name="rest">Part of a pixel that the tube has slid beyond its last whole pixel.</param>
    void PaintSliding(int units, int ox, float rest, float t)
    {
        slideSteel.Clear(Width(units));
        slideLight.Clear(Width(units));
        PaintTube(slideSteel, ox);
        PaintLiquid(slideLight, ox, t, default);
        slideSteel.Push();
        slideLight.Push();
        slideSteel.Sr.Object.LocalPosition = slideLight.Sr.Object.LocalPosition = new(rest, 0);
    }
}
