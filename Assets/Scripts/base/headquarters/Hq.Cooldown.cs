namespace Tarnwel;

// After a rebuild the base needs a while until it takes in another wreck. Red lamps over the gate count it down;
// when they are idle, the same lamps greet a pilot on foot whose walker waits inside.
public sealed partial class Hq
{
    const int GATE_LAMPS = 9;

    /// <summary>
    /// Pixels of the row of lamps, from the middle of the building's foot: X0, the left edge of the leftmost lamp; STEP, from one lamp
    /// to the next; Y, their height above the ground; W, the width of one.
    /// </summary>
    const float GATE_LAMP_X0 = -32, GATE_LAMP_STEP = 8, GATE_LAMP_Y = 59, GATE_LAMP_W = 4;

    /// <summary>Seconds in which a lamp goes out.</summary>
    const float GATE_LAMP_FADE = 0.45f;

    /// <summary>Seconds of one pulse of the lamps, and their brightness at its lowest.</summary>
    const float GATE_BREATH = 1.8f, GATE_BREATH_LOW = 0.35f;

    /// <summary>Seconds in which the greeting runs from the edges to the middle.</summary>
    const float WELCOME_RUN = 1.1f;

    /// <summary>Brightness below which a lamp isn't drawn.</summary>
    const float DARK_LAMP = 0.01f;

    /// <summary>Glows that are drawn over each other to make one lamp bright enough.</summary>
    const int GATE_GLOW_PASSES = 3;

    /// <summary>A lamp that still counts the cooldown down, one that has gone out, and the glow of the greeting.</summary>
    static readonly Color COOL_RED = new(1, 0.26f, 0.2f), COOL_OFF = new(0.17f, 0.15f, 0.17f), WELCOME = new(0.45f, 0.95f, 1);

    /// <summary>Seconds until the base takes in another wreck, and how many there were at first.</summary>
    float cooldown, cooldownFull;
    public float Cooldown => cooldown;

    /// <summary>Whether a lost walker can be rebuilt now.</summary>
    public bool Ready => cooldown <= 0;

    public void StartCooldown() => cooldown = cooldownFull = Math.Max(0, GameConfig.I.protagonist.reviveCooldown);

    /// <summary>Goes on with a wait of which this many seconds are left.</summary>
    public void RestoreCooldown(float left)
    {
        StartCooldown();
        cooldown = Math.Clamp(left, 0, cooldownFull);
    }

    void DrawCooldown()
    {
        float wave = 0.5f - 0.5f * Maths.Cos(2 * Maths.PI * WorldTime.Now / GATE_BREATH);
        float breath = Maths.Lerp(GATE_BREATH_LOW, 1, wave);
        for (int i = 0; i < GATE_LAMPS; i++)
        {
            float k = Ease.Smooth((cooldown - cooldownFull * i / GATE_LAMPS) / GATE_LAMP_FADE) * breath;
            GateLamp(i, Color.Lerp(COOL_OFF, COOL_RED, k));
            if (k > DARK_LAMP) GateGlow(i, 3 + 4 * k, COOL_RED.WithAlpha(0.65f * k));
        }
    }

    /// <summary>Greets the pilot with the lamps: two waves run from the outer ones and meet in the middle.</summary>
    void DrawWelcome()
    {
        const int MIDDLE = GATE_LAMPS / 2;
        float wave = (MIDDLE + 2) * Maths.Repeat(WorldTime.Now / WELCOME_RUN, 1) - 1;
        for (int i = 0; i < GATE_LAMPS; i++)
        {
            int fromEnd = MIDDLE - Math.Abs(i - MIDDLE);
            float k = Ease.Smooth(1 - 0.8f * Math.Abs(fromEnd - wave)) * (1 - Ruin);
            if (k <= DARK_LAMP) continue;
            GateLamp(i, Color.Lerp(COOL_OFF, Color.White, k));
            GateGlow(i, 3 + 5 * k, WELCOME.WithAlpha(0.6f * k));
        }
    }

    Vector2 GateLampAt(int i) => Pos + new Vector2(GATE_LAMP_X0 + GATE_LAMP_STEP * i, GATE_LAMP_Y);
    void GateLamp(int i, Color color) => P.Rect(GateLampAt(i), new(GATE_LAMP_W, 1), color, Band + L_GEAR, unlit: true);

    void GateGlow(int i, float radius, Color color)
    {
        for (int pass = 0; pass < GATE_GLOW_PASSES; pass++)
            P.Glow(GateLampAt(i) + new Vector2(GATE_LAMP_W / 2, 0.5f), radius, color, Band + L_GEAR);
    }
}
