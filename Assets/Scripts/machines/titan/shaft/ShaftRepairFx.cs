using System.Runtime.InteropServices;

namespace Tarnwel;

/// <summary>What gets out through the seam of the shut lids while the titan is welded: sparks, arcs, steam and quakes.</summary>
public sealed class ShaftRepairFx
{
    /// <summary>A spark: its place (P), speed (V) and colour (C), the seconds that it lives, and its age (T).</summary>
    record struct Spark(Vector2 P, Vector2 V, float Life, Color C, float T = 0);

    /// <summary>Sorting orders of the effects, and of the bar that shows how far the repair is.</summary>
    const int FX_ORDER = 4794, BAR_ORDER = 7056;

    const int BAR_DOTS = 79;

    /// <summary>Height in pixels of the highest dot of the seam.</summary>
    const float SEAM_TOP = TitanHatch.Top - 1;

    /// <summary>World y of the bar that shows the repair's progress: it lies in the ground.</summary>
    const float BAR_Y = -4;

    /// <summary>Height at which a spark bounces.</summary>
    const float FLOOR = 0.5f;

    /// <summary>Pixels per second squared at which sparks fall.</summary>
    const float GRAVITY = 260;

    /// <summary>Pixels per second from which on a spark leaves a streak.</summary>
    const float STREAK_SPEED = 50;

    static readonly Color[] HOT =
        [new(1, 1, 0.92f), new(1, 0.9f, 0.5f), new(1, 0.68f, 0.28f), new(1, 0.5f, 0.16f), new(1, 0.3f, 0.12f)];

    static readonly Color COLD = new(0.78f, 0.1f, 0.05f), BLUE = new(0.36f, 0.72f, 1), BLUE_HI = new(0.82f, 0.96f, 1),
        STEAM = new(0.82f, 0.84f, 0.86f, 0.3f), BAR = new(0.85f, 0.46f, 0.16f);

    /// <summary>Opacity of the glow beside an arc, 1 pixel away from the seam, 2 pixels and so on.</summary>
    static readonly float[] HALO = [0.55f, 0.32f, 0.17f, 0.08f, 0.03f];

    /// <summary>Sorting order of the effects. The test stand's shaft has another.</summary>
    public int Order = FX_ORDER;

    readonly List<Spark> sparks = [];

    /// <summary>Seconds until the next shower of sparks, welding spark, arc, puff of steam, and quake.</summary>
    float sparkT, weldT, flashT = 0.6f, steamT, shakeT = 2;

    /// <summary>
    /// The electric arc along the seam. flashOn: seconds for which it still shows; 0 or less without one. flashK: its strength,
    /// 0 to 1. flashY: the height where it is brightest.
    /// </summary>
    float flashOn, flashK, flashY;

    static Painter Painter => Painter.I;

    /// <param name="owner">Object to which the sound belongs.</param>
    public void Tick(World w, object owner, float x, float dt)
    {
        Sfx.Hold(owner, "titan_repair", x);
        for (sparkT -= dt; sparkT <= 0; sparkT += Vary(0.02f, 0.07f)) Shower(x);
        if (Due(ref weldT, dt, 0.12f, 0.35f)) w.WeldSparks(new(x, Vary(4, SEAM_TOP)));
        if (Due(ref flashT, dt, 0.25f, 1.1f))
        {
            (flashOn, flashK, flashY) = (Vary(0.12f, 0.35f), Vary(0.6f, 1), Vary(6, 32));
            Sfx.At("titan_repair_flash", x);
        }
        if (Painter != null && flashOn > 0) DrawArc(x);
        else if (Painter != null) DrawSeam(x);
        flashOn -= dt;
        if (Due(ref steamT, dt, 0.3f, 0.8f)) Steam(x);
        if (Due(ref shakeT, dt, 2, 5)) Quake(w, x);
    }

    void Shower(float x)
    {
        float y = Vary(3, SEAM_TOP);
        for (int i = SharedRandom.Range(3, 8); i > 0; i--)
        {
            int side = SharedRandom.Side;
            sparks.Add(new(new(x + side / 2f, y), new(side * Vary(25, 150), Vary(-10, 120)), Vary(0.45f, 1.3f),
                SharedRandom.Pick(HOT)));
        }
    }

    void Steam(float x)
    {
        for (int i = 0; i < 3; i++)
            Motes.Emit(new(x + Vary(-4, 4), SEAM_TOP + Vary(0, 2)), new(Vary(-8, 8), Vary(10, 24)), life: Vary(0.8f, 1.4f), STEAM,
                size: 2.2f, Motes.Look.Puff, drag: 1.2f, grow: 2.2f, order: Order - 1);
        for (int i = 0; i < 4; i++)
            sparks.Add(new(new(x + Vary(-1, 1), SEAM_TOP + 1), new(Vary(-40, 40), Vary(30, 90)), Vary(0.4f, 0.9f),
                HOT[SharedRandom.Range(2, HOT.Length)]));
    }

    static void Quake(World w, float x)
    {
        Sfx.At("titan_repair_quake", x);
        w.Shake(Vary(1.6f, 3.4f), time: 0.35f, x, swell: false);
        for (int i = 0; i < 4; i++) w.DragDust(new(x + Vary(-90, 90), 1), SharedRandom.Side, strength: 0.6f);
    }

    void DrawArc(float x)
    {
        float power = flashK * (0.6f + 0.4f * Maths.Sin(60 * WorldTime.Now));
        for (int y = 1; y <= SEAM_TOP; y++)
        {
            float close = 1 - Math.Abs(y - flashY) / SEAM_TOP;
            Dot(new(x, y), Color.Lerp(BLUE, BLUE_HI, Maths.Clamp01(power * close)), Order);
            for (int k = 1; k <= HALO.Length; k++)
            {
                var halo = BLUE.WithAlpha((close + 1) / 2 * power * HALO[k - 1]);
                Dot(new(x - k, y), halo, Order);
                Dot(new(x + k, y), halo, Order);
            }
        }
        Painter.Glow(new(x, flashY), 46 * power, BLUE.WithAlpha(0.55f * power), Order - 1);
        Painter.Glow(new(x, flashY), 16 * power, BLUE_HI.WithAlpha(0.9f * power), Order - 1);
        Painter.Glow(new(x, 2), 28 * power, BLUE.WithAlpha(0.35f * power), Order - 1);
    }

    void DrawSeam(float x)
    {
        var faint = BLUE.WithAlpha(0.25f + 0.15f * Maths.Sin(7 * WorldTime.Now));
        for (int y = 2; y <= SEAM_TOP; y += 2) Dot(new(x, y), faint, Order);
    }

    /// <summary>Moves and draws the sparks, which finish their flight after the welding has stopped.</summary>
    public void TickSparks(float dt)
    {
        for (int i = sparks.Count - 1; i >= 0; i--)
            if (sparks[i].Life <= sparks[i].T + dt) sparks.RemoveAt(i);
            else Fly(ref CollectionsMarshal.AsSpan(sparks)[i], dt);
    }

    void Fly(ref Spark spark, float dt)
    {
        var from = spark.P;
        spark.T += dt;
        spark.V -= new Vector2(0, GRAVITY * dt);
        spark.P += spark.V * dt;
        if (spark.P.Y < FLOOR) (spark.P, spark.V) = (new(spark.P.X, FLOOR), spark.V * new Vector2(0.6f, -0.35f));
        if (Painter == null) return;
        float k = spark.T / spark.Life;
        var color = Color.Lerp(spark.C, COLD, k).WithAlpha(1 - k * k);
        Dot(spark.P, color, Order);
        if (spark.V.Length() > STREAK_SPEED) Dot((from + spark.P) / 2, color.WithAlpha(color.A / 2), Order);
    }

    /// <summary>Draws a dotted line below the lids that shows how far the repair has come, 0 to 1.</summary>
    public static void LoadBar(float x, float k)
    {
        if (Painter == null || Painter.Unseen(new(x, BAR_Y), BAR_DOTS + 1, 2)) return;
        for (int i = Maths.RoundInt(Maths.Clamp01(k) * BAR_DOTS) - 1; i >= 0; i--)
            Dot(new(Maths.Round(x - (BAR_DOTS - 1)) + 2 * i, BAR_Y), BAR, BAR_ORDER);
    }

    static void Dot(Vector2 at, Color color, int order) =>
        Painter.Rect(Maths.Round(at.X, at.Y), Vector2.One, color, order, unlit: true);
}
