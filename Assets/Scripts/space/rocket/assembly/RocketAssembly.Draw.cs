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

    /// <summary>Seconds of the flash when a part lands, and of the rings around its latches.</summary>
    const float FLASH_TIME = 0.3f, RING_TIME = 0.5f;

    /// <summary>Half the height of the flash, and pixels by which it is wider than its seam on each side.</summary>
    const int FLASH_HIGH = 10, FLASH_OVER = 34;

    /// <summary>Pixels of a row at each end of the flash that have the colour of its rim.</summary>
    const float FLASH_EDGE = 22;

    /// <summary>Radius of a ring around a latch when it appears, and when it vanishes.</summary>
    const float RING_FROM = 5, RING_TO = 26;

    /// <summary>Pixels from a seam down to its latches.</summary>
    const float LATCH_BELOW = 3;

    /// <summary>Squares of which a ring is made.</summary>
    const int RING_DOTS = 96;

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

    static readonly Color32 AFTERGLOW = new(255, 220, 150), BEACON_TOP = new(255, 220, 200);

    /// <summary>Strong colours around flash and rings, which set them off from a pale hull by day.</summary>
    static readonly Color32 FLASH_RIM = new(255, 140, 40), RING_RIM = new(20, 130, 225);
    static readonly Color32 PUFF_NEW = new(230, 234, 240), PUFF_OLD = new(190, 196, 206);

    readonly PixCanvas cv = new(CW, CH, CX0);

    /// <summary>What is shown in front of the tower's lattice, and behind it.</summary>
    readonly Layer front, back;

    /// <summary>What shines by itself: lights, flashes and rings. It lies in front of the dust, which would hide it.</summary>
    readonly Layer shine;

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

    /// <summary>Paints what shines by itself. It uses the canvas again, so the other layers must have been copied.</summary>
    void DrawShine()
    {
        bool shone = shining;
        shining = lamps.On;
        foreach (float at in landedAt) shining |= clock - at < RING_TIME;
        if (!shining && !shone) return;
        cv.Clear();
        for (int part = 0; part < PARTS; part++) DrawFlash(part, (clock - landedAt[part]) / FLASH_TIME);
        for (int part = 1; part < PARTS; part++) DrawRings(Joint(part).Y, (clock - landedAt[part]) / RING_TIME);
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

    /// <summary>Draws widening rings around the latches of a seam at height y.</summary>
    /// <param name="k">How far the rings have widened; they are gone at 1.</param>
    void DrawRings(float y, float k)
    {
        if (k >= 1) return;
        float radius = Maths.Lerp(RING_FROM, RING_TO, Ease.OutQuad(k));
        foreach (float hook in HOOKS)
            for (int i = 0; i < 2 * RING_DOTS; i++)
            {
                // First the ring's edges, then its middle.
                var at = new Vector2(AX + hook, y - LATCH_BELOW) + Maths.Direction(i * MathF.Tau / RING_DOTS) * radius;
                if (i < RING_DOTS) Square(at, half: 1, RING_RIM);
                else cv.Dot(at.X, at.Y, PixCanvas.WHITE);
            }
    }

    /// <summary>Draws the flash under a part that has landed: a blade of light, which is gone when k is 1.</summary>
    void DrawFlash(int part, float k)
    {
        if (k >= 1) return;
        var (y, half) = Joint(part);
        int high = Maths.CeilInt(FLASH_HIGH * (1 - k));
        for (int row = -high; row <= high; row++)
        {
            float reach = (half + FLASH_OVER) * (1 - Math.Abs(row) / (high + 1f)), core = reach - FLASH_EDGE;
            cv.HLine(AX - reach, AX + reach, y + row, FLASH_RIM);
            cv.HLine(AX - core, AX + core, y + row, k < 0.5f ? PixCanvas.WHITE : AFTERGLOW);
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
