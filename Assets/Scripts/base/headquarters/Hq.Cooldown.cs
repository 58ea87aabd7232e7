namespace Tarnwel;

// After a rebuild the base needs a while until it takes in another wreck. Red lamps over the gate count it down.
public sealed partial class Hq
{
    const int GATE_LAMPS = 9;
    const float GATE_LAMP_X0 = -32, GATE_LAMP_STEP = 8, GATE_LAMP_Y = 59, GATE_LAMP_W = 4, GATE_LAMP_FADE = 0.45f;
    const float GATE_BREATH = 1.8f, GATE_BREATH_LOW = 0.35f;
    const int GATE_GLOW_PASSES = 3;
    static readonly Color COOL_RED = new(1, 0.26f, 0.2f), COOL_OFF = new(0.17f, 0.15f, 0.17f);

    /// <summary>Seconds left, and those it began with.</summary>
    float cooldown, cooldownFull;

    /// <summary>A lost walker can be rebuilt.</summary>
    public bool Ready => cooldown <= 0;

    public void StartCooldown() => cooldown = cooldownFull = Math.Max(0, GameConfig.I.protagonist.reviveCooldown);

    void CoolTick()
    {
        cooldown = Math.Max(0, cooldown - Time.Delta);
        if (cooldown <= 0 || !Spr.Lives()) return;
        float wave = 0.5f - 0.5f * Maths.Cos(2 * Maths.PI * WorldTime.Now / GATE_BREATH);
        float breath = Maths.Lerp(GATE_BREATH_LOW, 1, wave);
        for (int i = 0; i < GATE_LAMPS; i++)
        {
            float left = cooldown - cooldownFull * i / GATE_LAMPS;
            CoolLamp(GATE_LAMP_X0 + GATE_LAMP_STEP * i, Ease.Smooth(left / GATE_LAMP_FADE) * breath);
        }
    }

    void CoolLamp(float x, float k)
    {
        int order = Band + L_GEAR;
        var at = Pos + new Vector2(x, GATE_LAMP_Y);
        P.Rect(at, new(GATE_LAMP_W, 1), Color.Lerp(COOL_OFF, COOL_RED, k), order, unlit: true);
        if (k <= 0.01f) return;
        for (int i = 0; i < GATE_GLOW_PASSES; i++)
            P.Glow(at + new Vector2(GATE_LAMP_W / 2, 0.5f), 3 + 4 * k, COOL_RED.WithAlpha(0.65f * k), order);
    }
}
