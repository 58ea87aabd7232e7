namespace Tarnwel;

/// <summary>
/// Sand that the storm blows over one body: smears slide along its outline and trail off behind it, and grains burst on
/// the side that the wind meets.
/// </summary>
public sealed partial class WindGrit
{
    /// <summary>Height in pixels of a tall body, for which the rates below are given.</summary>
    const float HEIGHT = 58;

    /// <summary>Pixels per second of a grain that flies at the body.</summary>
    const float HIT_SPEED = 220;
    const int MAX_STREAKS = 160;

    // TRAIL: pixels behind the body over which a smear fades. ABOVE: share of the smears that run 2 or 4 pixels above the row
    // whose outline they follow.
    [Knob("Штрихов",          0,   400, 5,     "в с на высокое тело")] public static float STREAKS = 150;
    [Knob("Скорость",         50,  600, 10,    "пикс/с")] public static float SPEED = 250;
    [Knob("Штрих: короткий",  2,   80,  1,     "пикс")]   public static float LEN_MIN = 14;
    [Knob("Штрих: длинный",   2,   120, 1,     "пикс")]   public static float LEN_MAX = 34;
    [Knob("Плотность",        0,   1,   0.01f)]           public static float ALPHA = 0.65f;
    [Knob("Шлейф за телом",   0,   150, 1,     "пикс")]   public static float TRAIL = 92;
    [Knob("Доля над строкой", 0,   1,   0.05f)]           public static float ABOVE = 0.4f;
    [Knob("Ударов",           0,   800, 10,    "в с")]    public static float HITS = 200;
    [Knob("Искр с удара",     0,   5,   1)]               public static float SPARKS = 2;

    /// <summary>Colours of smears, and of the grains that burst.</summary>
    static readonly Color[]
        SMEAR = [new Color32(150, 112, 76, 255), new Color32(126, 94, 64, 255), new Color32(168, 130, 92, 255)],
        DARK = [new Color32(92, 72, 54, 255), new Color32(110, 86, 62, 255), new Color32(78, 62, 48, 255)];

    /// <summary>Opacities of the pieces of a smear, from its head to its tail.</summary>
    static readonly float[] FAINTER = [1, 0.6f, 0.3f];

    /// <summary>One picture of the body.</summary>
    public record struct Layer(Sprite Sprite, Vector2 Pos, bool Flip);

    /// <summary>
    /// A smear of sand. Front, Back: x of the body's edges on its row, where the wind meets the body and where it leaves it. Y: that
    /// row. All three are relative to the body. Way: pixels that the smear has moved.
    /// </summary>
    struct Streak
    {
        public float Front, Back, Y, Way, Length, Speed, Alpha, Thick;
        public Color Color;
    }

    readonly List<Layer> layers = [];
    readonly Streak[] streaks = new Streak[MAX_STREAKS];

    /// <summary>Number of smears.</summary>
    int count;

    /// <summary>Numbers of smears and hits, with fractions, that are still to appear.</summary>
    float streakCarry, hitCarry;

    /// <summary>Lowest and highest row of the body.</summary>
    float yMin, yMax;

    /// <summary>How much sand the wind carries, from 0 to 1; 0 in a calm.</summary>
    public static float Strength => Weather.I.Alive() is { } w && Math.Abs(w.Wind) >= 0.05f ? Maths.Clamp01(w.Dust) : 0;

    /// <summary>Direction of the wind: −1 to the left, 1 to the right.</summary>
    public static float Side => Weather.I.Alive() is { Wind: < 0 } ? -1 : 1;

    public bool Quiet => count == 0;

    /// <summary>Blows sand over a body that has several pictures.</summary>
    /// <param name="anchor">Place of the body.</param>
    /// <param name="k">Strength of the storm, 0 to 1.</param>
    /// <param name="wind">Direction of the wind, −1 or 1.</param>
    public void Tick(float dt, List<SpriteRenderer> from, Vector2 anchor, float k, float wind)
    {
        layers.Clear();
        bool seen = false;
        int order = int.MinValue;
        foreach (var sr in from)
        {
            if (!sr.Lives() || !sr.Enabled || !sr.Sprite.Lives() || sr.Color.A <= 0.05f) continue;
            layers.Add(new(sr.Sprite, sr.Object.Position, sr.FlipX));
            order = Math.Max(order, sr.Order);
            seen |= sr.Seen;
        }
        if (seen) Step(dt, anchor, k, wind, order + 1);
        else count = 0;
    }

    /// <summary>Blows sand over a body that has one picture.</summary>
    public void Tick(float dt, Layer one, float k, float wind, int order)
    {
        layers.Clear();
        layers.Add(one);
        Step(dt, one.Pos, k, wind, order);
    }

    void Step(float dt, Vector2 anchor, float k, float wind, int order)
    {
        for (int i = count - 1; i >= 0; i--)
            if (!Move(ref streaks[i], anchor, wind, order, dt)) streaks[i] = streaks[--count];
        if (k <= 0.01f || !FindHeight()) return;

        float share = Maths.Clamp01((yMax - yMin) / HEIGHT) * k * dt;
        for (streakCarry += STREAKS * share; streakCarry >= 1; streakCarry--) Smear(anchor, wind);
        for (hitCarry += HITS * share; hitCarry >= 1; hitCarry--) Hit(wind, order);
    }

    float AnyRow() => MathF.Floor(SharedRandom.Range(yMin, yMax)) + 0.5f;

    void Smear(Vector2 anchor, float wind)
    {
        float y = AnyRow();
        if (count == MAX_STREAKS || !Edges(y, out float lo, out float hi)) return;
        if (SharedRandom.Value < ABOVE) y += 2 * SharedRandom.Range(1, 3);
        var (front, back) = wind < 0 ? (hi, lo) : (lo, hi);
        streaks[count++] = new()
        {
            Front = front - SharedRandom.Range(0f, 2f) * wind - anchor.X, Back = back - anchor.X, Y = y - anchor.Y,
            Length = SharedRandom.Range(LEN_MIN, Math.Max(LEN_MIN, LEN_MAX)), Speed = SPEED * SharedRandom.Range(0.8f, 1.2f),
            Alpha = ALPHA * SharedRandom.Range(0.75f, 1.2f), Thick = SharedRandom.Value < 0.67f ? 2 : 1,
            Color = SMEAR[SharedRandom.Range(0, SMEAR.Length)],
        };
    }

    /// <summary>Throws a grain at the body, where it bursts.</summary>
    void Hit(float wind, int order)
    {
        float y = AnyRow();
        if (!Edges(y, out float lo, out float hi)) return;
        float edge = (wind < 0 ? hi : lo) - SharedRandom.Range(-2f, 1f) * wind, run = SharedRandom.Range(6f, 12f);
        var color = DARK[SharedRandom.Range(0, DARK.Length)];
        Motes.Emit(new(edge - run * wind, y), new(HIT_SPEED * wind, 0), life: run / HIT_SPEED, color, size: 1, order: order);
        for (int i = 0; i < SPARKS; i++)
            Motes.Emit(new(edge, y), new(SharedRandom.Range(30f, 70f) * -wind, SharedRandom.Range(-60f, 60f)),
                life: SharedRandom.Range(0.12f, 0.25f), color, size: 1, accel: new(0, -200), order: order);
    }

    /// <summary>
    /// Moves and draws a streak. It comes out of the edge that the wind meets, and fades behind the body. Returns false once it
    /// is gone.
    /// </summary>
    static bool Move(ref Streak streak, Vector2 anchor, float wind, int order, float dt)
    {
        streak.Way += streak.Speed * dt;
        float head = streak.Front + streak.Way * wind, past = (head - streak.Back) * wind, trail = Math.Max(TRAIL, 1);
        if (past - streak.Length > trail) return false;
        float alpha = streak.Alpha * Maths.Clamp01(1 - Math.Max(past, 0) / trail), piece = streak.Length / FAINTER.Length;
        for (int i = 0; i < FAINTER.Length && Painter.I is { } painter; i++)
        {
            float from = Math.Max(streak.Way - (i + 1) * piece, 0), to = Math.Max(streak.Way - i * piece, 0);
            if (to - from < 0.5f) break;
            float left = streak.Front + (wind < 0 ? -to : from);
            var color = streak.Color.WithAlpha(alpha * FAINTER[i]);
            painter.Rect(anchor + new Vector2(left, streak.Y - 0.5f), new(to - from, streak.Thick), color, order);
        }
        return true;
    }
}
