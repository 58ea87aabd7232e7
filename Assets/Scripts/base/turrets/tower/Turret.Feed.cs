namespace Tarnwel;

// Energy on its way to a shot: pulses climb the wire in the mast, and rings of dots fall into the eye.
public partial class Turret
{
    /// <summary>Seconds for which the wire in the mast glows after an orb has sat down.</summary>
    const float CHARGE_TIME = 2.2f;

    /// <summary>Times per second that a pulse climbs the wire.</summary>
    const float CHARGE_SPEED = 1.5f;

    /// <summary>Number of pulses on the wire at a time.</summary>
    const int CHARGE_BOLTS = 3;

    /// <summary>Number of times that the rings fall into the eye while the turret aims.</summary>
    const int INTAKE_WAVES = 4;

    /// <summary>Number of dots in the smallest ring.</summary>
    const int INTAKE_DOTS = 12;

    /// <summary>Radius in pixels at which the smallest ring begins.</summary>
    const float INTAKE_R = 24;

    /// <summary>Opacity up to which a dot isn't drawn.</summary>
    const float FAINT_DOT = 0.03f;

    /// <summary>Pixels from the mast's middle to the wire, tier by tier: the groove on each tier's picture.</summary>
    static readonly float[] WIRE_AT = [8, 6, 4];

    /// <summary>Seconds that are left of the glow after an orb has sat down. Recharges make the wire glow without it.</summary>
    float chargeT;

    /// <summary>Number of times that a pulse has climbed the wire: until now, and until the last recharge ended.</summary>
    float feedRun, feedEnd;

    /// <summary>Returns the world x of the wire at a height above the turret's foot.</summary>
    float WireX(float height) => Maths.Round(X + WIRE_AT[height < TierBase(1) ? 0 : height < TierBase(2) ? 1 : 2]);

    /// <summary>Draws the pulses on the wire. Those that are under way when the recharge ends still arrive.</summary>
    void DrawFeed(float dt)
    {
        if (Orb is not { Seated: true } || Travelling) return;
        chargeT = Math.Max(0, chargeT - dt);
        feedRun += CHARGE_SPEED * dt;
        bool recharges = coolT > 0 && Armed, greeting = !recharges && chargeT > 0;
        if (recharges) feedEnd = feedRun;
        if (!greeting && feedRun - feedEnd > 1) return;
        for (int i = 0; i < CHARGE_BOLTS; i++)
        {
            float lead = i / (float)CHARGE_BOLTS;
            // After a recharge, only pulses that set off before its end are drawn.
            if (greeting || MathF.Floor(lead + feedRun) <= MathF.Floor(lead + feedEnd))
                DrawPulse(Fraction(lead + feedRun), greeting ? chargeT / CHARGE_TIME : 1);
        }
    }

    void DrawPulse(float risen, float alpha)
    {
        // Pixels of a pulse; how far it runs beyond both ends of the wire; and from one of its pixels to the next.
        const int PIXELS = 5;
        const float BEYOND = 8, APART = 2;
        float low = Pos.Y - BEYOND, top = OrbSeat.Y + BEYOND, head = Maths.Lerp(low, top, risen);
        for (int j = 0; j < PIXELS && head - APART * j >= low; j++)
        {
            float y = head - APART * j, strength = alpha * (1 - 0.18f * j) * (risen > 0.9f ? 1.4f : 1);
            Speck(new(WireX(y - Pos.Y), y), new(1, 0.46f - 0.04f * j, 0.2f, Math.Min(strength, 1)), Band + L_OVER, unlit: true);
        }
        if (risen > 0.88f) P.Glow(new(X, top), 10, new(1, 0.3f, 0.22f, 0.3f * alpha), Band + L_LIGHT);
    }

    /// <summary>Draws the energy that gathers in the turret's eye: rings that close in on it, and sparks from the wire.</summary>
    /// <param name="k">Share of the aiming time that has passed.</param>
    void DrawIntake(Vector2 eye, float k)
    {
        const int RINGS = 3, SPARKS = 5;
        for (int ring = 0; ring < RINGS; ring++) DrawIntakeRing(eye, k, ring);
        var tremor = new Vector2(1.2f * k * k * Maths.Sin(34 * Now), 0);
        P.Glow(eye + tremor, 6 + 10 * k, new(1, 0.32f + 0.2f * k, 0.24f, 0.18f + 0.4f * k), ORDER_SHOT - 2);
        P.Glow(eye, 3 + 5 * k, new(1, 0.8f, 0.7f, 0.25f + 0.5f * k), ORDER_SHOT - 1);
        var wire = new Vector2(WireX(TierBase(2)), Pos.Y + TierBase(2));
        for (int i = 0; i < SPARKS; i++)
        {
            float flown = Fraction(3 * k + 0.2f * i), alpha = (0.7f - 0.6f * flown) * k;
            if (alpha <= FAINT_DOT) continue;
            Speck(Maths.Lerp(wire, eye, flown * flown), BLIP.WithAlpha(alpha), ORDER_SHOT - 1, unlit: true);
        }
    }

    static void DrawIntakeRing(Vector2 eye, float k, int ring)
    {
        // Pixels of the streak behind each dot.
        const int STREAK = 3;
        int dots = INTAKE_DOTS + 4 * ring;
        float closed = Fraction(INTAKE_WAVES * k - 0.22f * ring);
        float radius = Maths.Lerp(INTAKE_R + 7 * ring, 2.5f, closed * closed);
        float turn = 0.7f * MathF.Floor(INTAKE_WAVES * k) + 0.9f * closed + 0.4f * ring;
        float alpha = (1 - 0.22f * ring) * (0.4f + 0.6f * k) * (0.95f - 0.8f * closed);
        for (int i = 0; i < dots; i++)
        {
            var ray = Maths.Direction(turn + i * 2 * Maths.PI / dots);
            for (int j = 0; j < STREAK; j++)
            {
                var color = new Color(1, 0.3f + 0.1f * j, 0.24f, alpha * (1 - 0.32f * j));
                if (color.A > FAINT_DOT) Speck(Maths.Round(eye + ray * (radius + 1.6f * j)), color, ORDER_SHOT - 1, unlit: true);
            }
        }
    }
}
