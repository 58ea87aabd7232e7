namespace Tarnwel;

// The door: it invites a walker in, or refuses him with a jammed gate and a red arrow.
public partial class Factory
{
    /// <summary>Pixels: half the gate's width, and its height.</summary>
    const float GATE_HALF = 27, GATE_H = 61;

    /// <summary>Share of its way that the gate moves per second.</summary>
    const float GATE_SPEED = 0.35f;

    /// <summary>Height in pixels of the arrow that invites a walker in.</summary>
    const float ARROW_Y = 65;

    /// <summary>
    /// Seconds of the refusing arrow: until it is red, from one blink to the next, of light in a blink, and until it is gone.
    /// </summary>
    const float ARROW_STOP = 0.35f, RED_PERIOD = 0.3f, RED_LIT = 0.18f, RED_FADE = 0.3f;
    const int RED_BLINKS = 4;

    /// <summary>Seconds of a tug of the locked gate, and pixels by which it lifts.</summary>
    const float JAM_TUG = 0.42f, JAM_LIFT = 6;
    const int JAM_TUGS = 2;

    const float DENY_BLINK = 0.34f;
    const int DENY_BLINKS = 3;
    const float LONG_AGO = 99;

    static readonly Color DENY_TINT = new(1, 0.53f, 0.48f);

    float gate;

    /// <summary>Whether somebody knocked at the paid factory while there was no iron.</summary>
    bool refused;
    float refusedT;

    /// <summary>How far the arrow has turned from blinking green to steady red, 0 to 1.</summary>
    float arrowStop;

    /// <summary>Seconds since the last jam and the last red flash began.</summary>
    float jamT = LONG_AGO, denyT = LONG_AGO;

    public bool AtDoor(Protagonist p) => p.Lives() && p.Machine && Math.Abs(p.X - X) < HALF_W;

    /// <summary>Whether the door shows this walker its arrow.</summary>
    public bool Beckons(Protagonist p) => AtDoor(p) && !RefusalOver && (Ready || Starving || refused);

    bool RefusalOver => refused && refusedT >= ARROW_STOP + RED_BLINKS * RED_PERIOD + RED_FADE;

    /// <summary>Answers a walker who wants a robot though the factory isn't ready: it looks for iron and refuses.</summary>
    public void Knock()
    {
        if (!Belt.Lives() || loaded || Belt.HasOre || Belt.Delivering) return;
        Belt.Search();
        jamT = denyT = 0;
        if (Paid) (refused, refusedT) = (true, 0);
    }

    void TickDoor(bool ready, float dt)
    {
        gate = Maths.Toward(gate, ready ? 1 : 0, GATE_SPEED * dt);
        float jam = Jam(dt);
        DrawGate(GATE_HALF, GATE_H, gate < 0.01f ? jam / GATE_H : gate);
        DrawDeny(dt);

        var visitor = World.I.ProtagonistNear(X);
        if (refused && (ready || !AtDoor(visitor) || !Paid)) refused = false;
        if (refused) refusedT += dt;
        arrowStop = Maths.Toward(arrowStop, refused ? 1 : 0, dt / ARROW_STOP);
        if (!World.I.InScreen && !World.I.GameOver && Beckons(visitor))
            DrawEnterArrow(ARROW_Y, Ease.Smooth(arrowStop), RefusalFade());
    }

    /// <summary>Returns the brightness of the arrow while the factory refuses, 0 to 1.</summary>
    float RefusalFade()
    {
        float t = refusedT - ARROW_STOP, fading = t - RED_BLINKS * RED_PERIOD;
        if (!refused || t < 0) return 1;
        if (fading < 0) return t % RED_PERIOD < RED_LIT ? 1 : 0;
        return 1 - Ease.Smooth(fading / RED_FADE);
    }

    /// <summary>Moves the locked gate; returns the pixels by which it is lifted.</summary>
    float Jam(float dt)
    {
        if (jamT >= JAM_TUGS * JAM_TUG) return 0;
        bool begins = jamT <= 0;
        jamT += dt;
        if (jamT >= JAM_TUGS * JAM_TUG) return 0;
        if (begins) Sfx.At("gate_jam", X);
        float height = jamT < JAM_TUG ? JAM_LIFT : 0.7f * JAM_LIFT;
        return Maths.Round(height * Tug(Maths.Clamp01(jamT % JAM_TUG / JAM_TUG)));
    }

    /// <summary>Returns the height of a tug at a share of its time: up with a jerk, down again, and a small rebound.</summary>
    static float Tug(float u)
    {
        static float Arc(float x) => 1 - x * x;
        return u switch
        {
            < 0.22f => Arc(1 - u / 0.22f),
            < 0.6f => Arc((u - 0.22f) / 0.38f),
            < 0.8f => 0.18f * Maths.Sin(Maths.PI * (u - 0.6f) / 0.2f),
            _ => 0,
        };
    }

    void DrawDeny(float dt)
    {
        const float LIT = 0.8f;
        if (denyT >= DENY_BLINKS * DENY_BLINK) return;
        denyT += dt;
        float b = Maths.Sin(Maths.PI * Maths.Clamp01(denyT % DENY_BLINK / DENY_BLINK / LIT));
        if (denyT >= DENY_BLINKS * DENY_BLINK || b <= 0.01f) return;
        float alpha = b * GameConfig.I.robots.gateDeny;
        P.Rect(Pos - new Vector2(GATE_HALF, 0), new(2 * GATE_HALF, GATE_H), DENY_TINT.WithAlpha(alpha), Band + 9, unlit: true);
        P.Glow(Pos + new Vector2(0, GATE_H / 2), (0.7f + 0.15f * b) * GATE_H, DENY_TINT.WithAlpha(0.55f * alpha), Band + 9);
    }
}
