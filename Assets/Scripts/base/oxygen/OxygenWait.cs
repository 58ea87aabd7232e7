namespace Tarnwel;

/// <summary>
/// The tree's dome boils from the payment for the release of its oxygen until the release: the glass glows, sparks run up to a
/// bright knot below its top, bubbles rise, the valves at its foot hiss, quicker and quicker. In the end the glass knocks.
/// </summary>
public sealed partial class OxygenWait
{
    /// <summary>Seconds in which the boiling comes into view, and in which it fades.</summary>
    const float IN = 1.2f, OUT = 1;

    /// <summary>Seconds of the flare with which the wait begins.</summary>
    const float SWELL = 1.6f;

    /// <summary>Seconds in which <see cref="near"/> can change from 0 to 1.</summary>
    const float NEAR_EASE = 1.5f;

    /// <summary>Seconds of one pulse and of one spark's climb: CALM long before the release, EAGER right at it.</summary>
    const float CALM = 3.4f, EAGER = 0.75f, RISE_CALM = 5.5f, RISE_EAGER = 1.8f;

    /// <summary>Number of sparks at a time: long before the release, and right at it.</summary>
    const int SPARKS_CALM = 8, SPARKS = 20;

    /// <summary>Pixels from the glass's top down to the knot.</summary>
    const float APEX_DOWN = 13;

    static readonly Color SKY = new(0.55f, 0.82f, 1), SKY_PALE = new(0.82f, 0.95f, 1), FOAM = new(0.94f, 1, 1);

    static GameConfig.TreeCfg Cfg => GameConfig.I.tree;
    static Painter P => Painter.I;

    /// <summary>
    /// How visible all of it is, and how near the release is, each from 0 to 1. After the release "near" stays until all has
    /// faded.
    /// </summary>
    float show, near;

    /// <summary>Seconds since the wait began, or since the party was loaded in the middle of it.</summary>
    float since;

    /// <summary>Phases of the pulse and of the sparks' climb, 0 to 1.</summary>
    float breath, flow;

    /// <summary>Whether the dome was waiting in the last frame.</summary>
    bool was;

    /// <summary>The middle of the dome's foot in this frame.</summary>
    Vector2 foot;

    /// <summary>The dome's height and half its width in pixels, and the opacity of the boiling.</summary>
    float height, halfWidth, opacity;

    /// <summary>Sorting orders behind the tree and in front of it.</summary>
    int back, front;

    /// <summary>Pixels by which the glass jumps in this frame.</summary>
    public Vector2 Jolt { get; private set; }

    /// <param name="left">Seconds until the release.</param>
    /// <param name="foot">The middle of the dome's foot.</param>
    /// <param name="band">The lowest sorting order of the plinth on which the tree stands.</param>
    public void Tick(bool waiting, float left, Vector2 foot, float domeH, float domeHalf, int band, float dt)
    {
        (this.foot, height, halfWidth, back, front) = (foot, domeH, domeHalf, band - 5, band - 1);
        Approach(waiting, left, dt);
        float heat = Ease.Smooth(near);
        breath = Maths.Repeat(breath + dt / (CALM - (CALM - EAGER) * heat), 1);
        flow = Maths.Repeat(flow + dt / (RISE_CALM - (RISE_CALM - RISE_EAGER) * heat), 1);
        Jolt = default;
        opacity = Ease.Smooth(show) * Math.Max(0, Cfg.oxyWaitGlow);
        if (domeH <= 0 || show <= 0.001f || opacity <= 0.001f)
        {
            Settle();
            return;
        }
        if (P == null) return;

        float pulse = Maths.Pow(0.5f - 0.5f * Maths.Cos(2 * Maths.PI * breath), 1 + 1.2f * heat);
        float swell = since < SWELL ? Maths.Sin(Maths.PI * since / SWELL) : 0;
        float power = opacity * (1 + 0.9f * swell);
        P.Haze(foot + new Vector2(0, height / 2), 0.9f * halfWidth, height / 2,
            SKY.WithAlpha(0.12f * opacity * swell + (0.5f * heat + 0.8f) * (0.09f * pulse + 0.05f) * power), back, unlit: true);
        var knot = Maths.Round(foot.X, foot.Y + height - APEX_DOWN);
        DrawKnot(knot, heat, pulse, power);
        DrawSparks(knot.Y, heat, (0.35f * pulse + 0.5f) * power);
        Boil(waiting, heat * heat, swell, dt);
        Hiss(waiting, heat * heat, dt);
        Knock(waiting, heat, dt);
    }

    void Approach(bool waiting, float left, float dt)
    {
        if (waiting && !was) (since, firstHiss) = (0, true);
        if (!waiting) firstHiss = false;
        was = waiting;
        since += dt;
        show = Maths.Toward(show, waiting ? 1 : 0, dt / (waiting ? IN : OUT));
        float goal = 1 - Maths.Clamp01(left / Math.Max(1, Cfg.oxyWaitNear));
        if (waiting) near = Maths.Toward(near, goal, dt / NEAR_EASE);
        else if (show <= 0) near = 0;
    }

    /// <summary>Draws the light below the dome's top towards which all sparks climb.</summary>
    void DrawKnot(Vector2 at, float heat, float pulse, float power)
    {
        P.Haze(at - new Vector2(0, 4), (0.15f * heat + 0.45f) * halfWidth, 8 * heat + 10,
            SKY_PALE.WithAlpha((0.6f * heat + 0.7f) * (0.12f * pulse + 0.08f) * power), back, unlit: true);
        float r = (8 * heat + 4) * (0.3f * pulse + 0.85f);
        P.Glow(at, 2 * r, SKY.WithAlpha((0.2f * pulse + 0.22f) * power), back);
        P.Glow(at, r, SKY_PALE.WithAlpha((0.3f * pulse + 0.35f) * power), back);
        int arm = heat * pulse > 0.5f ? 2 : 1;
        var tint = SKY_PALE.WithAlpha(Maths.Clamp01((0.45f * pulse + 0.55f) * power));
        P.Rect(at - new Vector2(arm, 0), new(2 * arm + 1, 1), tint, front, unlit: true);
        P.Rect(at - new Vector2(0, arm), new(1, 2 * arm + 1), tint, front, unlit: true);
    }

    void DrawSparks(float top, float heat, float power)
    {
        float count = (SPARKS - SPARKS_CALM) * heat + SPARKS_CALM;
        for (int i = 0; i < SPARKS && count > i; i++)
        {
            float climbed = Maths.Repeat(Hash(i, salt: 3) + flow, 1), way = Ease.Smooth(climbed);
            float alpha = power * Maths.Clamp01(count - i) * Maths.Sin(Maths.PI * climbed);
            if (alpha <= 0.02f) continue;
            float from = foot.Y + 10 + Hash(i, salt: 2) * height * 0.45f, y = from + (top - from) * way;
            float sway = Maths.Sin(1.7f * i + 3 * Maths.PI * climbed) * (2.5f * Hash(i, salt: 4) + 1.5f);
            float x = (halfWidth - 14) * (2 * Hash(i, salt: 1) - 1) + sway;
            float room = Math.Max(0, HalfAt(y - foot.Y) - 6);
            var at = Maths.Round(foot.X + Math.Clamp(x * (1 - way), -room, room), y);
            var tint = Color.Lerp(SKY, SKY_PALE, way);
            bool big = i % 4 == 0;
            if (big) P.Glow(at + Vector2.One, 3, tint.WithAlpha(0.35f * alpha), front);
            P.Rect(at, big ? new(2, 2) : Vector2.One, tint.WithAlpha(Maths.Clamp01(alpha)), front, unlit: true);
        }
    }

    /// <summary>Returns a number from 0 to 1 that is fixed for each spark.</summary>
    static float Hash(int i, int salt) => Maths.HashBits((uint)((i + 1) * 73856093) ^ (uint)(salt * 19349663));

    /// <summary>Returns the pixels from the middle to the glass at this height.</summary>
    float HalfAt(float y)
    {
        float cap = Math.Min(halfWidth, height), up = y - (height - cap);
        return cap <= 1 || up <= 0 ? halfWidth : halfWidth * MathF.Sqrt(Math.Max(0, 1 - up / cap * (up / cap)));
    }

    /// <summary>Returns the height of the glass at x pixels from the middle.</summary>
    float TopAt(float x)
    {
        float cap = Math.Min(halfWidth, height), side = Math.Min(Math.Abs(x) / Math.Max(halfWidth, 1), 1);
        return height - cap + cap * MathF.Sqrt(1 - side * side);
    }
}
