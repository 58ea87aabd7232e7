using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The three cells at work, and the parts of the backpack that grow in them row by row.
public partial class PackWorkshop
{
    /// <summary>Seconds of one stroke of the press.</summary>
    const float STROKE_TIME = 2.2f;

    /// <summary>Seconds in which the pressed cover cools.</summary>
    const float COOL_TIME = 1.76f;

    /// <summary>Seconds in which the flask fills with ink.</summary>
    const float FILL_TIME = 1.5f;

    /// <summary>Shares of a stroke after which the ram is down, and after which it rises again.</summary>
    const float STROKE_DOWN = 0.35f, STROKE_RISE = 0.45f;

    /// <summary>Depth in pixels at which the ram hits the cover.</summary>
    const float HIT_DEPTH = 5.5f;

    /// <summary>Depth in pixels of the ink in the flask.</summary>
    const float INK_DEPTH = 5;
    const float WELD_SPARKS_PER_SECOND = 40;

    /// <summary>
    /// A small lightning bolt in the flask: for each row downwards, the pixels from the electrode to the right.
    /// </summary>
    static readonly int[] ZAP = [1, 2, 2, 3, 2, 3, 4];

    /// <summary>Seconds from one bolt to the next, and for which each is seen.</summary>
    const float ZAP_EVERY = 0.9f, ZAP_TIME = 0.15f;

    /// <summary>
    /// Seconds that the current cell has worked. In a loaded party it starts high, so that the flask is full at once.
    /// </summary>
    float workT = 100;

    /// <summary>Counts down from 1 to 0 until the next spark.</summary>
    float sparkT;

    /// <summary>Pixels that the press's ram is down.</summary>
    float ramStroke;

    /// <summary>Flash of the press when the ram hits, and heat of the pressed cover, from 0 to 1.</summary>
    float flash, heat;

    /// <summary>Pixels, −1 to 1, by which the floating rim moves up and down; the core does the opposite.</summary>
    int Bob => Maths.RoundInt(Maths.Sin(Maths.PI * clock));

    /// <summary>Flickering light of the weld, from 0 to 1.</summary>
    float WeldFlicker => Math.Abs(Maths.Sin(10 * Maths.PI * clock)) * (0.6f + 0.4f * Maths.Sin(6 * clock + 1));

    /// <summary>Where a part is printed: the middle of its lower edge.</summary>
    static Vector2 Slot(int i) => i == RIM ? RimSlot : i == COVER ? CoverSlot : CoreSlot;

    /// <summary>Rows of a part that are printed at this progress, from 0 to 1.</summary>
    int PrintedRows(int i, float progress) => Math.Max(1, Maths.RoundInt(partBox[i].H * progress));

    /// <summary>Shows the finished parts, and as much as is printed of the next one.</summary>
    /// <param name="section">The cell that prints, from 1; 0 for none, PRINTED once the backpack is finished.</param>
    /// <param name="progress">How far that cell is, from 0 to 1.</param>
    void PaintParts(int section, float progress)
    {
        for (int i = 0; i < CELLS; i++)
        {
            int cell = i + 1, rows = PrintedRows(i, cell == section ? progress : 1);
            parts[i].Enabled = cell < section || cell == section && !Starting(cell);
            if (!parts[i].Enabled) continue;
            var corner = ShowPart(i, rows);
            if (i != COVER) PaintEmitterBeam(i == RIM ? ForgeEmitter : FlaskEmitter, corner.Y);
            if (i == RIM && rows < partBox[i].H) BrightBox(corner + Up(rows - 1), partBox[i].W, 1, WORK_HI);
        }
    }

    /// <summary>Shows the lowest rows of a part in its cell. Returns the part's lower left corner.</summary>
    Vector2 ShowPart(int i, int rows)
    {
        (parts[i].Enabled, parts[i].Sprite) = (true, Reveal(i, rows));
        if (i == COVER) parts[i].Color = new(1, 1 - 0.28f * heat, 1 - 0.55f * heat);
        int bob = i == RIM ? Bob : i == CORE ? -Bob : 0;
        return parts[i].Object.LocalPosition = Maths.Round(Slot(i).X - partBox[i].W / 2f, Slot(i).Y + bob);
    }

    /// <summary>Paints the beam in which a part floats.</summary>
    void PaintEmitterBeam(Vector2 emitter, float top)
    {
        float alpha = 0.1f + 0.05f * Pulse(2);
        for (int dx = -2; dx <= 2; dx++)
            BrightBox(emitter + new Vector2(dx, 0), 1, top - emitter.Y, ENERGY_GLOW.WithAlpha(alpha * (1 - Math.Abs(dx) / 3f)), L_GLOWS);
    }

    void PaintCell(float dt, int section, float progress)
    {
        if (section != PRESS) heat = Math.Max(0, heat - dt / COOL_TIME);
        if (Starting(section)) CellStart(dt, section);
        else if (section == FORGE) ForgeWork(dt, progress);
        else if (section == PRESS) PressWork(dt);
        else if (seen) FlaskWork();
    }

    void ForgeWork(float dt, float progress)
    {
        var head = weld.Object.LocalPosition = Weld + new Vector2(Maths.Round(4 * Maths.Sin(Maths.PI * workT)), 0);
        var arc = new Vector2(head.X, RimSlot.Y + Bob + PrintedRows(RIM, progress) + 1);
        PaintRod(head.X - 0.5f, arc.Y + 2);
        Glow(arc, 18, WORK, 0.3f + 0.2f * WeldFlicker);
        for (sparkT -= WELD_SPARKS_PER_SECOND * dt; sparkT <= 0; sparkT++)
            if (seen) Spark(ToWorld(arc), new(Vary(-40, 40), Vary(10, 50)), life: Vary(0.25f, 0.45f), Band + L_MOTES);
        Smoke(dt, period: 1);
    }

    /// <summary>Paints the welding rod, from its head down to the height "tip".</summary>
    void PaintRod(float x, float tip)
    {
        if (tip >= WeldRodTop) return;
        Box(new(x, tip), 1, WeldRodTop - tip, ROD_LIT);
        Box(new(x + 1, tip), 1, WeldRodTop - tip, ROD_DARK);
        Box(new(x - 1, tip - 1), 4, 1, ROD_TIP);
    }

    void PressWork(float dt)
    {
        float share = Maths.Repeat(workT / STROKE_TIME, 1);
        float stroke = RAM_DEPTH * (Ease.InQuad(share / STROKE_DOWN) - Ease.Smooth(Maths.Share(STROKE_RISE, 1, share)));
        if (stroke >= HIT_DEPTH && ramStroke < HIT_DEPTH)
        {
            flash = heat = 1;
            for (int i = 0; seen && i < 3; i++) Steam(new(Vary(-10, 2), Vary(16, 30)), life: Vary(1.2f, 1.8f), alpha: 0.5f);
        }
        PlaceRam(ramStroke = stroke);
        heat = Math.Max(0, heat - dt / COOL_TIME);
    }

    void FlaskWork()
    {
        PaintBath(Ease.Smooth(workT / FILL_TIME));
        CoilPulse(Maths.Repeat(clock, 1), length: 7, alpha: 1);
        if (clock % ZAP_EVERY < ZAP_TIME)
        {
            Bolt(ZAP);
            Glow(Electrode + new Vector2(2, -3), 6, ENERGY_GLOW, 0.5f);
        }
        Glow(CoreSlot + Up(8), 9, ENERGY_GLOW, 0.18f + 0.1f * Pulse(2));
    }

    /// <summary>Paints the flask's ink with its waves and bubbles, and the threads that climb from it to the core.</summary>
    void PaintBath(float fill)
    {
        const int THREADS = 3, BUBBLES = 8;
        for (int i = 0; i < InkWidth; i++)
        {
            float wave = 0.6f * Maths.Sin(0.21f * i - Maths.PI * clock) + 0.8f * Maths.Sin(0.55f * i + 2 * Maths.PI * clock);
            float depth = Maths.Round(fill * (INK_DEPTH + Maths.Round(wave)));
            if (depth < 1) continue;
            Box(Ink + new Vector2(i, 0), 1, depth - 1, INK.WithAlpha(0.88f), L_LAMPS);
            Box(Ink + new Vector2(i, depth - 1), 1, 1, INK_SURFACE, L_LAMPS);
        }
        float surface = Ink.Y + INK_DEPTH, gap = fill * (CoreSlot.Y - Bob - surface);
        for (int j = 0; j < THREADS; j++)
            Box(new(CoreSlot.X - 3 + 3 * j, surface), 1, gap * Maths.Repeat(j / 3f + clock, 1), INK.WithAlpha(0.8f), L_LAMPS);
        for (int j = 0; j < BUBBLES; j++)
        {
            // The odd factors of j scatter the bubbles over the ink, and let each rise at its own time.
            float risen = Maths.Repeat(0.37f * j + 0.75f * clock, 1);
            Pixel(Ink + Maths.Round(4 + 11.3f * j % 28, INK_DEPTH * risen), ENERGY_HI.WithAlpha(1 - 0.6f * risen));
        }
    }

    /// <summary>Paints heat that runs along the three turns of the flask's coil.</summary>
    void CoilPulse(float share, int length, float alpha)
    {
        for (int i = 0; i < length; i++)
        {
            float x = Maths.Round(CoilWidth * share) - i;
            var color = (i > 1 ? WORK : WORK_HI).WithAlpha(alpha * (1 - i / (float)length));
            for (int dy = -2; dy <= 2 && x >= 0; dy += 2) Pixel(Coil + new Vector2(x, dy), color);
        }
    }

    /// <summary>Paints a lightning bolt that comes down from the flask's electrode.</summary>
    void Bolt(int[] shape)
    {
        for (int row = 0; row < shape.Length; row++) Pixel(Electrode + new Vector2(shape[row], -row), ENERGY_HI);
    }
}
