namespace Tarnwel;

// A full station wastes the sun, and shows it: the air shimmers, the cells glow, sparks rise from the wings.
public sealed partial class ChargeStation
{
    /// <summary>Seconds in which the signs of waste appear and go.</summary>
    const float SPILL_RISE = 1.6f, SPILL_FALL = 1.1f;

    /// <summary>Strength below which nothing is drawn.</summary>
    const float FAINT = 0.002f;

    /// <summary>Greatest opacity of the glowing cells, and the seconds for which they glow and rest.</summary>
    const float HEAT_ALPHA = 0.55f, HEAT_PULSE = 2, HEAT_REST = 2;

    /// <summary>Seconds between two bands of heat on a wing, the share of that time in which one runs, and its opacity.</summary>
    const float BAND_PERIOD = 2.4f, BAND_RUN = 0.65f, BAND_ALPHA = 0.8f;

    /// <summary>Heights in pixels between which the wings have cells.</summary>
    const float CELLS_BOTTOM = 27, CELLS_TOP = 69;

    /// <summary>Left edges of the two wings at the bottom, in pixels of the sheet, and the width of a wing.</summary>
    const float WING_BOTTOM_L = 17, WING_BOTTOM_R = 107, WING_W = 16;

    /// <summary>Sparks per second, the seconds that one lasts, and the pixels per second at which it starts to rise.</summary>
    const float SPARK_RATE = 14, SPARK_LIFE_MIN = 1, SPARK_LIFE_MAX = 1.8f, SPARK_UP_MIN = 12, SPARK_UP_MAX = 24;

    /// <summary>
    /// Greatest speed of a spark to the side, its upward pull, its drag, and the share of sparks that are large.
    /// </summary>
    const float SPARK_SIDE = 5, SPARK_LIFT = 8, SPARK_DRAG = 0.6f, SPARK_DROP_SHARE = 0.25f;

    /// <summary>Pixels of the shimmering air over a wing: width, lower edge, height, and how far it bends the picture.</summary>
    const float SPILL_HAZE_W = 22, SPILL_HAZE_FROM = 69, SPILL_HAZE_H = 44, SPILL_HAZE_AMP = 1.6f;

    const int LEFT = 0, RIGHT = 1;

    static readonly Color BAND_COLOR = new(1, 0.75f, 0.38f);
    static readonly float[] BAND_ROWS = [0.25f, 0.55f, 0.85f, 1, 0.85f, 0.55f, 0.25f];

    /// <summary>The sheet's column of each wing's upper left corner, frame by frame.</summary>
    static readonly float[] WING_TOP_L = [3, 9, 15, 19, 25, 31], WING_TOP_R = [92, 98, 106, 108, 114, 120];

    [Lasting(Because.ASSET)] static Sprite bandSprite;

    readonly SpriteRenderer[] heatBands = new SpriteRenderer[2];
    readonly SceneObject[] hazeAnchors = new SceneObject[2];
    Sprite[] heatFrames;
    SpriteRenderer heatGlow;
    SpriteMask heatMask;
    float spill, sparkDebt;

    /// <summary>How much of the sun is wasted, 0 to 1.</summary>
    public float SpillK => Ease.Smooth(spill);

    void BuildSpill()
    {
        hazeAnchors[LEFT] = HazeAnchor("spill_haze_l");
        hazeAnchors[RIGHT] = HazeAnchor("spill_haze_r");
        if ((heatFrames = Tex.Maybe("base_heat")) == null) return;
        heatGlow = Spr.Object.AddSprite("heat", P.UnlitMaterial, Band + L_GLINT, shown: false);
        heatMask = new SceneObject("heat_mask", Spr.Object).Add<SpriteMask>();
        (heatMask.CustomRange, heatMask.BackOrder, heatMask.FrontOrder) = (true, Band + L_GLINT, Band + L_RUIN);
        heatMask.Enabled = false;
        heatBands[LEFT] = HeatBand("heat_band_l");
        heatBands[RIGHT] = HeatBand("heat_band_r");
    }

    SceneObject HazeAnchor(string name)
    {
        var anchor = new SceneObject(name, Object);
        var haze = HeatHaze.Attach(anchor, SPILL_HAZE_W, () => spill > 0.01f, () => SPILL_HAZE_AMP * SpillK,
            () => Pos.Y + SPILL_HAZE_FROM);
        if (haze.Lives()) haze.Rise = SPILL_HAZE_H;
        return anchor;
    }

    SpriteRenderer HeatBand(string name)
    {
        bandSprite = bandSprite.Alive() ?? Sprite.Painted("heat_band", 1, BAND_ROWS.Length, Vector2.Zero,
            static (_, y) => new Color32(255, 255, 255, (byte)Maths.RoundInt(255 * BAND_ROWS[y])));
        var band = Spr.Object.AddSprite(name, P.UnlitMaterial, Band + L_RUIN, bandSprite, shown: false);
        band.Masking = Masking.Inside;
        band.Object.Scale = new(SHEET_HALF, 1);
        return band;
    }

    void Spill(float dt)
    {
        float wanted = Spilling ? Maths.Clamp01(Sunlight) : 0;
        spill = Maths.Toward(spill, wanted, dt / (wanted > spill ? SPILL_RISE : SPILL_FALL));
        for (int wing = LEFT; wing <= RIGHT; wing++) hazeAnchors[wing].LocalPosition = new(WingEdge(wing, 1) + WING_W / 2, 0);
        if (heatGlow.Lives()) Glow(SpillK);
        sparkDebt = dt > 0 && SpillK > FAINT ? sparkDebt + SPARK_RATE * SpillK * dt : 0;
        for (; sparkDebt >= 1; sparkDebt--) Spark();
    }

    /// <summary>
    /// Returns a wing's left edge, in pixels from the station's middle; "up" is 0 at the wing's foot and 1 at its top.
    /// </summary>
    float WingEdge(int wing, float up)
    {
        var (bottom, tops) = wing == LEFT ? (WING_BOTTOM_L, WING_TOP_L) : (WING_BOTTOM_R, WING_TOP_R);
        int i = Math.Clamp((int)panel, 0, tops.Length - 2);
        return Maths.Lerp(bottom, Maths.Lerp(tops[i], tops[i + 1], panel - i), up) - SHEET_HALF;
    }

    void Glow(float strength)
    {
        float t = Maths.Repeat(WorldTime.Now, HEAT_PULSE + HEAT_REST);
        float pulse = t < HEAT_PULSE ? Maths.Sin(Maths.PI * t / HEAT_PULSE) : 0;
        heatGlow.Enabled = heatMask.Enabled = pulse > FAINT && strength > FAINT;
        if (heatGlow.Enabled)
        {
            heatGlow.Sprite = heatMask.Sprite = heatFrames[Math.Min(PanelFrame, heatFrames.Length - 1)];
            heatGlow.Color = Color.White.WithAlpha(HEAT_ALPHA * strength * pulse);
        }
        for (int wing = LEFT; wing <= RIGHT; wing++) Sweep(wing, strength * pulse);
    }

    /// <summary>Draws a bright band that climbs the wing; the two wings take turns.</summary>
    void Sweep(int wing, float strength)
    {
        float run = Maths.Repeat(0.5f * wing + WorldTime.Now / BAND_PERIOD, 1) / BAND_RUN;
        var band = heatBands[wing];
        band.Enabled = heatGlow.Enabled && run < 1;
        if (!band.Enabled) return;
        float y = Maths.Smooth(CELLS_BOTTOM - BAND_ROWS.Length, CELLS_TOP, run);
        band.Object.LocalPosition = new(wing == LEFT ? -SHEET_HALF : 0, Maths.Round(y));
        band.Color = BAND_COLOR.WithAlpha(BAND_ALPHA * strength * Maths.Sin(Maths.PI * run));
    }

    void Spark()
    {
        float up = Maths.Sqrt(SharedRandom.Value);
        float x = WingEdge(SharedRandom.Chance(0.5f) ? LEFT : RIGHT, up) + Vary(0, WING_W);
        float y = Maths.Lerp(CELLS_BOTTOM + 2, CELLS_TOP - 1, up);
        bool large = SharedRandom.Chance(SPARK_DROP_SHARE);
        var at = Pos + new Vector2(MathF.Floor(x), MathF.Floor(y)) + new Vector2(large ? 0 : 0.5f);
        var speed = new Vector2(Vary(-SPARK_SIDE, SPARK_SIDE), Vary(SPARK_UP_MIN, SPARK_UP_MAX));
        var color = Color.Lerp(ENERGY, Color.White, Vary(0, 0.35f));
        Motes.Emit(at, speed, Vary(SPARK_LIFE_MIN, SPARK_LIFE_MAX), color, size: large ? 2 : 1,
            Motes.Look.Glow, accel: new(0, SPARK_LIFT), SPARK_DRAG, twinkle: Vary(3, 6), order: Band + L_SPARKS, unlit: true);
    }
}
