namespace Tarnwel;

/// <summary>
/// The effect at a mast that takes in a gram: a ring opens at the mast's tip, and small lights spiral down to its foot.
/// </summary>
public sealed partial class Absorb : Component
{
    [Knob("Сколько живёт", 0.2f, 3, 0.05f, "с")] static float LIFE = 0.95f;
    [Knob("Огоньков", 1, 20, 1)] static int MOTES = 7;
    [Knob("Витков по мачте", 0.2f, 6, 0.1f)] static float TURNS = 1.6f;
    [Knob("Точек в кольце", 3, 32, 1)] static int RING_DOTS = 12;

    /// <summary>Sorting order: above the beam that brings the gram.</summary>
    public const int ORDER = Entity.ORDER_OVERLAY + 3;

    /// <summary>Share of the effect's time in which a light goes down the mast.</summary>
    const float WAY = 0.78f;

    Vector2 tip, foot;
    Color col;

    /// <summary>The thing with the mast, which may walk on meanwhile; null in the effect designer.</summary>
    Entity taker;

    /// <summary>Share of the effect's time that is over.</summary>
    float t;

    /// <summary>
    /// For each light: the share of the effect's time at which it sets out, and the angle and radius at which its spiral begins.
    /// </summary>
    readonly (float Start, float Angle, float Radius)[] lights = new (float, float, float)[Math.Max(1, MOTES)];

    public void Init(Vector2 tip, Vector2 foot, Color col, Entity taker)
    {
        (this.tip, this.foot, this.col, this.taker) = (tip, foot, col, taker);
        for (int i = 0; i < lights.Length; i++)
            lights[i] = (0.035f * i + Vary(0, 0.03f), Maths.GOLDEN_ANGLE * i + Vary(0, 0.6f), Vary(3.5f, 6.5f));
    }

    protected override void OnFrame()
    {
        t += Fx.Dt / Math.Max(0.05f, LIFE);
        if (t >= 1)
        {
            Object.Discard();
            return;
        }
        if (taker.Lives()) StayOn(taker.MastBase());
        float opened = 3.2f * t;
        if (opened < 1) Ring(opened);
        foreach (var (start, angle, radius) in lights)
        {
            float gone = Maths.Clamp01((t - start) / WAY);
            if (gone > 0) Light(gone, angle + gone * TURNS * 2 * Maths.PI, radius);
        }
        float end = Maths.Clamp01((t - 0.72f) / 0.28f);
        if (end > 0) Flash.Burst(foot, radius: 7, col, ORDER, 0.6f * (1 - end) * Maths.Clamp01(4 * end));
    }

    void StayOn(Vector2 mastFoot) => (tip, foot) = (tip + mastFoot - foot, mastFoot);

    /// <summary>Draws a ring around the mast's tip. opened: how far it has spread, 0 to 1; it fades meanwhile.</summary>
    void Ring(float opened)
    {
        float left = 1 - opened, radius = 2 + 9 * (1 - left * left);
        for (int i = 0; i < RING_DOTS; i++)
        {
            float angle = 2 * Maths.PI * i / RING_DOTS;
            Dot(tip + radius * new Vector2(Maths.Cos(angle), 0.75f * Maths.Sin(angle)), 1, col.WithAlpha(0.85f * left), ORDER);
        }
        Painter.I.Glow(tip, 6 + 6 * opened, col.WithAlpha(0.35f * left), ORDER);
    }

    /// <summary>Draws a light. It swings around the mast, ever closer, and is larger in front of it than behind it.</summary>
    void Light(float gone, float angle, float radius)
    {
        float down = Ease.Smooth(gone), near = 0.5f * Maths.Sin(angle) + 0.5f;
        float shown = Maths.Clamp01(gone / 0.12f) * (1 - Maths.Clamp01((gone - 0.8f) / 0.2f));
        var at = Maths.Lerp(tip, foot, down) + new Vector2(Maths.Cos(angle) * (1 - 0.85f * down) * radius, 0);
        Dot(at, near > 0.5f ? 2 : 1, col.WithAlpha(shown * (0.45f + 0.5f * near)), ORDER);
        if (near > 0.6f) Dot(at, 1, Color.White.WithAlpha(0.8f * shown), ORDER + 1);
    }

    /// <summary>Draws a dot on whole pixels.</summary>
    static void Dot(Vector2 at, float size, Color color, int order) =>
        Painter.I.Rect(Maths.Floor(at), new(size), color, order, unlit: true);
}
