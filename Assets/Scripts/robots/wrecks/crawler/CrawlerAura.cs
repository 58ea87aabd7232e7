namespace Tarnwel;

/// <summary>
/// Electricity that runs along a crawling wreck's outline in the colours of its weapon, and throws sparks. The owner's actions
/// (Px, Line, Spark) do the drawing.
/// </summary>
public sealed partial class CrawlerAura(RobotParts.Weapon weapon)
{
    /// <param name="Arc">Colour of an arc or a star. Its brightest pixels have that of ArcCore.</param>
    /// <param name="SparkGap">Mean seconds between two showers of sparks at full power.</param>
    /// <param name="ArcGap">Mean seconds between two arcs or stars at full power.</param>
    /// <param name="Branch">Whether the arcs leap out from the outline and fork.</param>
    /// <param name="ArcLen">Most pixels that an arc leaps out, or half of the most that it spans along the outline.</param>
    public sealed record Style(Color Wave, Color WaveHot, Color SparkA, Color SparkB, Color Arc, Color ArcCore,
        float SparkGap, float ArcGap, bool Arcs = false, bool Stars = false, bool Branch = false, int ArcLen = 0);

    /// <summary>Gravity of the sparks, in pixels per second squared.</summary>
    public const float SPARK_FALL = 260;

    /// <summary>Rate per second at which sparks lose speed.</summary>
    public const float SPARK_DRAG = 0.4f;

    /// <summary>Twinkles of a spark per second.</summary>
    public const float SPARK_TWINKLE = 16;

    /// <summary>Lengths of the bright and of the faint wave, in pixels of the outline.</summary>
    const float WAVE_LEN = 5, ECHO_LEN = 3;

    /// <summary>Gap between two rounds of a wave, in pixels of the outline.</summary>
    const float WAVE_REST = 10;

    /// <summary>Pixels of the outline that the bright wave runs along per second.</summary>
    const float WAVE_SPEED = 26;

    /// <summary>Value of the noise, 0 to 1, below which a pixel of the wave stays dark.</summary>
    const float WAVE_DROP = 0.25f;

    /// <summary>Alpha, out of 255, from which on a pixel belongs to the picture.</summary>
    const byte SOLID_FROM = 9;

    static readonly Style GUN = new(
        Wave:   new(1, 0.62f, 0.12f), WaveHot: new(1, 0.9f, 0.45f),
        SparkA: new(1, 0.88f, 0.25f), SparkB:  new(1, 0.97f, 0.7f),
        Arc:    new(1, 0.52f, 0.1f),  ArcCore: new(1, 0.9f, 0.55f), SparkGap: 0.4f, ArcGap: 0.8f, Stars: true);
    static readonly Style ROCKETS = new(
        Wave:   new(0.86f, 0.18f, 0.16f), WaveHot: new(1, 0.55f, 0.5f),
        SparkA: new(1, 0.25f, 0.2f),      SparkB:  new(1, 0.62f, 0.55f),
        Arc:    new(0.9f, 0.14f, 0.14f),  ArcCore: new(1, 0.7f, 0.66f), SparkGap: 0.55f, ArcGap: 0.7f, Arcs: true, ArcLen: 8);
    static readonly Style LASER = new(
        Wave:   new(0.2f, 0.62f, 0.95f), WaveHot: new(0.75f, 0.95f, 1),
        SparkA: new(0.35f, 0.8f, 1),     SparkB:  new(0.82f, 0.97f, 1),
        Arc:    new(0.3f, 0.75f, 1),     ArcCore: new(0.88f, 0.99f, 1), SparkGap: 0.45f, ArcGap: 0.45f, Arcs: true, Branch: true,
        ArcLen: 14);

    /// <summary>Turns the middle of one of the picture's pixels into the lower left corner of that pixel in the world.</summary>
    public Func<Vector2, Vector2> Cell;

    /// <summary>Draws a pixel of a colour on a layer, 0 to 2 from back to front.</summary>
    public Action<Vector2, Color, int> Px;

    /// <summary>Draws a line between two points, of a colour and on a layer.</summary>
    public Action<Vector2, Vector2, Color, int> Line;

    /// <summary>Throws a spark: place, speed, seconds, colour.</summary>
    public Action<Vector2, Vector2, float, Color> Spark;

    readonly Style st = StyleOf(weapon);

    /// <summary>Middles of the outline's pixels, relative to the picture's foot.</summary>
    Vector2[] rim = [];
    float sparkT;

    public bool Ready => rim.Length > 0;

    public static Style StyleOf(RobotParts.Weapon weapon) => weapon switch
    {
        RobotParts.Weapon.MachineGun => GUN,
        RobotParts.Weapon.Rockets => ROCKETS,
        _ => LASER,
    };

    /// <summary>Reads the outline of a picture, from left to right and without its underside.</summary>
    public void Build(Sprite s)
    {
        if (!s.Lives()) return;
        byte[] alpha = Tex.ReadAlpha(s, out int w, out int h);
        bool Solid(int x, int y) => x >= 0 && x < w && y < h && (alpha == null || alpha[x + w * y] >= SOLID_FROM);

        List<Vector2> found = [];
        for (int x = 0; x < w; x++)
            for (int y = h - 1; y >= 0; y--)
                if (Solid(x, y) && !(Solid(x, y + 1) && Solid(x - 1, y) && Solid(x + 1, y)))
                    found.Add(new Vector2(x + 0.5f, y + 0.5f) - s.PivotPixels);
        rim = [.. found];
    }

    /// <param name="power">Strength from 0 to 1; a weak aura is faint and seldom flashes.</param>
    public void Tick(float dt, float time, float power)
    {
        if (!Ready || power <= 0) return;
        Waves(time, power);
        Sparks(dt, power);
        if (st.Arcs) Arcs(dt, power);
        if (st.Stars) Stars(dt, power);
    }

    /// <summary>Draws the two waves: a bright one runs forwards, a faint and slower one backwards.</summary>
    void Waves(float time, float power)
    {
        float round = rim.Length + WAVE_REST, way = WAVE_SPEED * time;
        for (int i = 0; i < rim.Length; i++)
        {
            float wave = 1 - Maths.Repeat(way - i, round) / WAVE_LEN;
            float echo = 1 - Maths.Repeat(round / 2 + 0.6f * way + i, round) / ECHO_LEN;
            float lit = Math.Max(wave, 0.5f * echo);
            if (lit <= 0 || Maths.Perlin(0.61f * i, 9 * time) < WAVE_DROP) continue;
            Px(Cell(rim[i]), Color.Lerp(st.Wave, st.WaveHot, lit * lit).WithAlpha(Maths.Clamp01(1.2f * lit) * power), 0);
        }
    }

    void Sparks(float dt, float power)
    {
        sparkT -= dt;
        if (sparkT > 0) return;
        sparkT = st.SparkGap * Vary(0.5f, 1.6f) / power;
        var at = Cell(SharedRandom.Pick(rim)) + new Vector2(0.5f);
        for (int n = SharedRandom.Range(3, 7); n > 0; n--)
            Spark(at, new(Vary(-28, 28), Vary(12, 52)), Vary(0.3f, 0.7f), Color.Lerp(st.SparkA, st.SparkB, Vary(0, 1)));
    }
}
