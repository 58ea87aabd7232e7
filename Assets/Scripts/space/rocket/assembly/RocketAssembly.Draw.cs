namespace Tarnwel;

// Paints arms, seams, sparks and lights pixel by pixel, but only when they have changed and somebody looks.
public partial class RocketAssembly
{
    /// <summary>A picture over the whole rocket.</summary>
    sealed class Layer
    {
        public readonly Texture Texture = new(CW, CH) { Filter = Filtering.Point };
        public readonly int Order;

        public Layer(SceneObject root, string name, int order, Material material)
        {
            Order = order;
            var sprite = Sprite.Whole(Texture, new(-CX0 / (float)CW, 0));
            OwnedAssets.Hold(root.AddSprite(name, material, order, sprite).Object, Texture, sprite);
        }
    }

    /// <summary>The canvas's width and height, and its left edge, in pixels from the tower's middle.</summary>
    const int CW = 200, CH = 330, CX0 = -112;

    /// <summary>What is painted to the right of this lies behind the tower's lattice; in pixels from its middle.</summary>
    const int TRUSS_X = 42;

    /// <summary>Seconds of the flash when a part lands, and of the ring of light that runs outwards from its seam.</summary>
    const float FLASH_TIME = 0.4f, RING_TIME = 0.6f;

    /// <summary>Seconds for which a landing lights up its surroundings and throws sparks.</summary>
    const float BLAZE_TIME = 0.9f;

    /// <summary>Half the height of the flash, and pixels by which its points stand out on each side of the seam.</summary>
    const int FLASH_HIGH = 5, FLASH_OVER = 30;

    /// <summary>Half the ring's width when it vanishes, and its height as a share of its width.</summary>
    const float RING_TO = 88, RING_FLAT = 0.2f;

    /// <summary>Thickness of the ring in pixels, in front of the rocket, when it appears and when it vanishes.</summary>
    const float RING_THICK = 6, RING_THIN = 2;

    /// <summary>Pixels of the ring that vanish together when it breaks up.</summary>
    const float RING_PIECE = 7;

    /// <summary>Seconds of flight that a spark's streak shows, and seconds that a spark with one lives at least.</summary>
    const float STREAK = 0.04f, STREAK_LIFE = 0.6f;

    /// <summary>Strength of the light of a landing, and how far it reaches, as a multiple of World.LIGHT_REACH.</summary>
    const float BLAZE = 2.6f, BLAZE_REACH = 2;

    /// <summary>Pixels from a seam down to its latches.</summary>
    const float LATCH_BELOW = 3;

    /// <summary>Place of the light tubes' picture, in pixels from the tower's foot.</summary>
    static readonly Vector2 TUBES_AT = new(65, 44);

    /// <summary>Place of the tower's red warning light, in pixels from the tower's middle and from the ground.</summary>
    const float BEACON_X = 46, BEACON_Y = 314;

    /// <summary>Places of the lights on either side of the rocket, and height of the one on its tip.</summary>
    const float SIDE_LEFT = -50, SIDE_RIGHT = 8, SIDE_Y = 120, TIP_Y = 254;

    /// <summary>How often per second the warning light changes, and the side lights with the tower's tubes.</summary>
    const float BEACON_RATE = 3, SIDE_RATE = 2;

    /// <summary>Seconds of life that are left to a spark when it begins to cool.</summary>
    const float SPARK_WHITE = 0.7f;

    /// <summary>Changes of a cooling spark's colour per second.</summary>
    const float SPARK_COOLS = 4;

    /// <summary>Share of their life after which half of the puffs are gone.</summary>
    const float PUFF_THINS = 0.4f;

    static readonly Color32[]
        HEAT = [new(255, 255, 240), new(255, 230, 150), new(255, 170, 70), new(220, 90, 40), new(140, 50, 30)],
        SPARK = [new(255, 250, 220), new(255, 210, 120), new(255, 150, 60)],
        CHIP = [new(60, 62, 72), new(110, 116, 130), new(184, 102, 50), new(64, 110, 164)];

    static readonly Color32 BEACON_TOP = new(255, 220, 200);

    /// <summary>A strong colour around flash and ring, which sets them off from a pale hull by day.</summary>
    static readonly Color32 FLASH_RIM = new(255, 128, 32);
    static readonly Color32 PUFF_NEW = new(230, 234, 240), PUFF_OLD = new(190, 196, 206);

    readonly PixCanvas cv = new(CW, CH, CX0);

    /// <summary>What is shown in front of the tower's lattice, and behind it.</summary>
    readonly Layer front, back;

    /// <summary>What shines by itself, in front of everything else: lights, and the blaze of a landing.</summary>
    readonly Layer shine;

    /// <summary>The light that a landing throws on hull and ground.</summary>
    readonly Light2D blaze;

    /// <summary>The tubes of light on the tower's posts.</summary>
    readonly SpriteRenderer tubes;
    readonly Sprite[] tubeF = Tex.Frames("launch_tower_lights");

    /// <summary>Whether the finished rocket's lights are on, the warning light is lit, and the side lights are swapped.</summary>
    (bool On, bool Beacon, bool Swapped) lamps;

    /// <summary>Whether the picture must be painted again, and whether something shines on it.</summary>
    bool stale, shining;

    void Draw()
    {
        foreach (var clamp in clamps) clamp.Draw();
        bool on = lights.At(clock) > 0.5f;
        var now = on ? (on, (int)(BEACON_RATE * clock) % 2 == 0, (int)(SIDE_RATE * clock) % 2 == 0) : default;
        (stale, lamps) = (stale || now != lamps, now);
        // The first frame is dark.
        tubes.Sprite = Tex.Pick(tubeF, on ? 1 + (int)(SIDE_RATE * clock) % Math.Max(tubeF.Length - 1, 1) : 0);
        Blaze();
        float left = Root.Position.X + CX0;
        if (!stale || Painter.I?.Unseen(left, 0, left + CW, CH) == true) return;
        stale = false;
        cv.Clear();
        foreach (var seam in seams) DrawHeat(seam);
        foreach (var arm in arms) arm.Draw(cv, clock);
        DrawBits();
        Upload();
        DrawShine();
    }

    /// <summary>Lets the latest landing light up the rocket and the ground.</summary>
    void Blaze()
    {
        float left = 0;
        for (int part = 0; part < PARTS; part++)
        {
            float k = 1 - (clock - landedAt[part]) / BLAZE_TIME;
            if (k > left) (left, blaze.Object.LocalPosition) = (k, new(AX, Joint(part).Y));
        }
        (blaze.Enabled, blaze.Intensity) = (left > 0, BLAZE * left * left);
    }

    /// <summary>Paints what shines by itself. It uses the canvas again, so the other layers must have been copied.</summary>
    void DrawShine()
    {
        bool shone = shining;
        shining = lamps.On || blaze.Enabled;
        if (!shining && !shone) return;
        cv.Clear();
        for (int part = 0; part < PARTS; part++)
        {
            float age = clock - landedAt[part];
            if (part > 0 && age < RING_TIME) DrawRing(Joint(part), age / RING_TIME);
            if (age < FLASH_TIME) DrawFlash(Joint(part), age / FLASH_TIME);
        }
        if (blaze.Enabled) DrawStreaks();
        if (lamps.On) DrawLights();
        cv.Px.CopyTo(shine.Texture.Pixels);
        shine.Texture.Apply();
    }

    /// <summary>Draws a seam that glows where it was just welded.</summary>
    void DrawHeat(Seam seam)
    {
        for (int i = 0; i < seam.Heat.Length; i++)
        {
            float heat = seam.Heat[i], x = AX + i - Seam.MAX_HALF;
            int cooled = Math.Min((int)((1 - heat) * HEAT.Length), HEAT.Length - 1);
            if (heat > 0) cv.Dot(x, seam.Y, HEAT[cooled]);
            if (heat > 0.5f) cv.Dot(x, seam.Y + 1, HEAT[cooled + 1]);
        }
    }

    /// <summary>Draws the ring of light that runs outwards from a seam. Its far side is hidden by the rocket.</summary>
    /// <param name="k">From 0, when it appears, to 1, when it has vanished.</param>
    void DrawRing((float Y, float Half) seam, float k)
    {
        float wide = Maths.Lerp(seam.Half, RING_TO, Ease.OutQuad(k)), high = RING_FLAT * wide;
        float thick = Maths.Lerp(RING_THICK, RING_THIN, k);
        for (int y = -(int)high; y <= high; y++)
            for (int x = -(int)wide; x <= wide; x++)
            {
                if (y > 0 && Math.Abs(x) <= seam.Half || Outside(0) || !Outside(thick)) continue;
                // In the end it breaks up.
                if (Maths.Hash01(MathF.Floor(x / RING_PIECE) + (y > 0 ? 100 : 0)) < 2 * k - 1) continue;
                bool rim = !Outside(thick / 3);
                cv.Dot(AX + x, seam.Y + y, rim ? FLASH_RIM : HEAT[k < 0.4f ? 0 : 1]);

                // Whether the place lies outside the ellipse that is smaller by a number of pixels.
                bool Outside(float less) =>
                    new Vector2(x / (wide - 2 * less), y / Math.Max(high - less, 0.5f)).LengthSquared() > 1;
            }
    }

    /// <summary>Draws the flash along the seam on which a part has landed.</summary>
    /// <param name="k">From 0, when it appears, to 1, when it is gone.</param>
    void DrawFlash((float Y, float Half) seam, float k)
    {
        int high = Maths.CeilInt(FLASH_HIGH * (1 - k));
        for (int row = -high; row <= high; row++)
        {
            // The middle rows end in long points.
            float reach = seam.Half + FLASH_OVER * (1 - k) / (1 + row * row);
            cv.HLine(AX - reach, AX + reach, seam.Y + row, FLASH_RIM);
            if (Math.Abs(row) == high) continue;
            reach -= 4;
            cv.HLine(AX - reach, AX + reach, seam.Y + row, HEAT[k < 0.5f ? 0 : 1]);
        }
    }

    /// <summary>Draws the long-lived sparks of a landing as streaks.</summary>
    void DrawStreaks()
    {
        foreach (var spark in sparks)
        {
            if (spark.Life < STREAK_LIFE) continue;
            var tail = spark.Pos - STREAK * spark.Vel;
            cv.Line(spark.Pos - Vector2.UnitY, tail - Vector2.UnitY, FLASH_RIM);
            cv.Line(spark.Pos, tail, HEAT[1]);
        }
    }

    /// <summary>Draws a square with 2 · half + 1 pixels to a side.</summary>
    void Square(Vector2 at, int half, Color32 color)
    {
        float x = Maths.Round(at.X);
        for (int row = -half; row <= half; row++) cv.HLine(x - half, x + half, at.Y + row, color);
    }

    void DrawBits()
    {
        for (int i = 0; i < chips.Count; i++)
            cv.HLine(chips[i].Pos.X, chips[i].Pos.X + (i % 3 == 0 ? 1 : 0), chips[i].Pos.Y, CHIP[i % CHIP.Length]);
        foreach (var spark in sparks)
        {
            int cooled = (int)((SPARK_WHITE - spark.Life + spark.Age) * SPARK_COOLS);
            cv.Dot(spark.Pos.X, spark.Pos.Y, SPARK[Math.Clamp(cooled, 0, SPARK.Length - 1)]);
        }
        foreach (var puff in puffs)
            if (puff.Age < PUFF_THINS * puff.Life || (int)(7 * puff.Pos.X + 3 * puff.Pos.Y) % 2 == 0)
                cv.Dot(puff.Pos.X, puff.Pos.Y, puff.Age < puff.Life / 2 ? PUFF_NEW : PUFF_OLD);
    }

    void DrawLights()
    {
        if (lamps.Beacon) Lamp(BEACON_X, BEACON_Y, PixCanvas.RED, BEACON_TOP);
        if (!CmdModule.Enabled) return;
        Lamp(SIDE_LEFT, SIDE_Y, PixCanvas.CYAN, lamps.Swapped ? PixCanvas.CYAN : PixCanvas.WHITE);
        Lamp(SIDE_RIGHT, SIDE_Y, PixCanvas.CYAN, lamps.Swapped ? PixCanvas.WHITE : PixCanvas.CYAN);
        Lamp(AX, TIP_Y, PixCanvas.CYAN, PixCanvas.WHITE);
    }

    /// <summary>Draws a round lamp, five pixels wide.</summary>
    void Lamp(float x, float y, Color32 rim, Color32 core)
    {
        for (int row = -2; row <= 2; row++)
        {
            int half = Math.Abs(row) == 2 ? 1 : 2;
            cv.HLine(x - half, x + half, y + row, rim);
        }
        Square(new(x, y), half: 1, core);
    }

    /// <summary>Copies the canvas into the two layers.</summary>
    void Upload()
    {
        const int FRONT_COLUMNS = TRUSS_X - CX0;
        Span<Color32> inFront = front.Texture.Pixels, behind = back.Texture.Pixels;
        for (int row = 0; row < CW * CH; row += CW)
        {
            cv.Px.AsSpan(row, FRONT_COLUMNS).CopyTo(inFront[row..]);
            cv.Px.AsSpan(row + FRONT_COLUMNS, CW - FRONT_COLUMNS).CopyTo(behind[(row + FRONT_COLUMNS)..]);
        }
        front.Texture.Apply();
        back.Texture.Apply();
    }
}
