namespace Tarnwel;

// The signs of a full station, which wastes the sun: the air shimmers, the cells glow, and sparks rise from the wings.
public sealed partial class ChargeStation
{
    /// <summary>Seconds in which the signs of waste appear and go.</summary>
    const float SPILL_RISE = 1.6f, SPILL_FALL = 1.1f;

    /// <summary>Strength below which nothing is drawn.</summary>
    const float FAINT = 0.002f;

    /// <summary>Greatest opacity of the glowing cells.</summary>
    const float HEAT_ALPHA = 0.55f;

    /// <summary>Seconds for which the cells glow, and for which they then rest.</summary>
    const float HEAT_PULSE = 2, HEAT_REST = 2;

    /// <summary>Seconds from one band of heat on a wing to the next.</summary>
    const float BAND_PERIOD = 2.4f;

    /// <summary>Share of the time between two bands in which one climbs the wing.</summary>
    const float BAND_RUN = 0.65f;

    /// <summary>Greatest opacity of a band.</summary>
    const float BAND_ALPHA = 0.8f;

    /// <summary>Heights in pixels between which the wings have cells.</summary>
    const float CELLS_BOTTOM = 27, CELLS_TOP = 69;

    /// <summary>Columns of a frame at which the two wings begin at their foot.</summary>
    const float WING_BOTTOM_L = 17, WING_BOTTOM_R = 107;

    /// <summary>Width of a wing in pixels.</summary>
    const float WING_W = 16;

    /// <summary>Sparks per second in full sunlight.</summary>
    const float SPARK_RATE = 14;

    /// <summary>Seconds that a spark lasts: least and most.</summary>
    const float SPARK_LIFE_MIN = 1, SPARK_LIFE_MAX = 1.8f;

    /// <summary>Pixels per second at which a spark starts: least and most upwards, and most to the side.</summary>
    const float SPARK_UP_MIN = 12, SPARK_UP_MAX = 24, SPARK_SIDE = 5;

    /// <summary>Upward pull on a spark in pixels per second squared, and its drag.</summary>
    const float SPARK_LIFT = 8, SPARK_DRAG = 0.6f;

    /// <summary>Share of sparks that are two pixels wide.</summary>
    const float SPARK_DROP_SHARE = 0.25f;

    /// <summary>The shimmering air over a wing, in pixels: width, height of its lower edge, and how far up it reaches.</summary>
    const float SPILL_HAZE_W = 22, SPILL_HAZE_FROM = CELLS_TOP, SPILL_HAZE_H = 44;

    /// <summary>Pixels by which the shimmering air bends the picture.</summary>
    const float SPILL_HAZE_AMP = 1.6f;

    /// <summary>Numbers of the wings.</summary>
    const int LEFT = 0, RIGHT = 1;

    static readonly Color BAND_COLOR = new(1, 0.75f, 0.38f);

    /// <summary>Opacity of each row of a band.</summary>
    static readonly float[] BAND_ROWS = [0.25f, 0.55f, 0.85f, 1, 0.85f, 0.55f, 0.25f];

    /// <summary>Columns at which each wing begins at its top, one for each frame.</summary>
    static readonly float[] WING_TOP_L = [3, 9, 15, 19, 25, 31], WING_TOP_R = [92, 98, 106, 108, 114, 120];

    [Lasting(Because.ASSET)] static Sprite bandSprite;

    /// <summary>Band of heat that climbs each wing, and place of the shimmering air over it.</summary>
    readonly SpriteRenderer[] heatBands = new SpriteRenderer[2];
    readonly SceneObject[] hazeAnchors = new SceneObject[2];
    Sprite[] heatFrames;
    SpriteRenderer heatGlow;
    SpriteMask heatMask;

    /// <summary>Strength of the signs, from 0 to 1, before smoothing.</summary>
    float spill;

    /// <summary>Sparks that are due.</summary>
    float sparkDebt;

    /// <summary>How strongly the signs of waste are seen, from 0 to 1.</summary>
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
        var haze = HeatHaze.Attach(anchor, SPILL_HAZE_W, on: () => spill > 0.01f, strength: () => SPILL_HAZE_AMP * SpillK,
            top: () => Pos.Y + SPILL_HAZE_FROM);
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
    /// Left edge of a wing, in pixels from the station's middle. up: from 0 at the wing's foot to 1 at its top.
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

    /// <summary>Draws a bright band that climbs the wing; the right wing's comes half a period later.</summary>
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
