namespace Tarnwel;

// The door. A green arrow invites a walker in. If he knocks while there is no iron, the gate jams and the arrow turns red.
public partial class Factory
{
    /// <summary>Pixels: half the width of the gate on the factory's picture, and its height.</summary>
    internal const float GATE_HALF = 27, GATE_H = 61;

    /// <summary>Share of its whole way that the gate moves per second.</summary>
    const float GATE_SPEED = 0.35f;

    /// <summary>Height of the arrow over the door.</summary>
    const float ARROW_Y = 65;

    /// <summary>Seconds in which the arrow turns red, and in which it fades after its last blink.</summary>
    const float ARROW_STOP = 0.35f, RED_FADE = 0.3f;

    /// <summary>Blinks of the red arrow, seconds from one to the next, and seconds that each is lit.</summary>
    const int RED_BLINKS = 4;
    const float RED_PERIOD = 0.3f, RED_LIT = 0.18f;

    /// <summary>
    /// Tugs at the jammed gate, seconds of each, and pixels by which the first one lifts the gate. The sound gate_jam has its two
    /// tugs at the same moments, in /tools/sound/Clips/RobotFactory.cs.
    /// </summary>
    const int JAM_TUGS = 2;
    const float JAM_TUG = 0.42f, JAM_LIFT = 6;

    /// <summary>Red flashes of the jammed gate, and seconds of each.</summary>
    const int DENY_BLINKS = 3;
    const float DENY_BLINK = 0.34f;

    static readonly Color DENY_TINT = new(1, 0.53f, 0.48f);

    /// <summary>Seconds on the clock of an effect that is long over.</summary>
    const float LONG_AGO = 99;

    /// <summary>How far the gate is open, from 0 to 1. It opens as soon as the factory can sell a robot.</summary>
    float gate;

    /// <summary>True from a knock at the paid factory without iron until the door is left or there is iron.</summary>
    bool refused;

    /// <summary>Seconds since that knock was refused.</summary>
    float refusedT;

    /// <summary>How far the arrow has turned from green to red, from 0 to 1.</summary>
    float arrowStop;

    /// <summary>Seconds into the jerks of the jammed gate, and into its red flashes. They stop once that is over.</summary>
    float jamT = LONG_AGO, denyT = LONG_AGO;

    /// <summary>
    /// Whether a player steers this walker, and it is anywhere in front of the factory. An empty titan may stand there, too: then
    /// the nearer of the two takes him in, but always the titan while the gate is shut.
    /// </summary>
    public bool AtDoor(Protagonist p) =>
        p.Lives() && p.Steered && Math.Abs(p.X - X) < HALF_W &&
        !TitanField.TakesIn(p, insteadOf: Ready ? X : float.PositiveInfinity);

    /// <summary>Whether this walker's pilot enters the shop if he presses up.</summary>
    public bool TakesIn(Protagonist p) => Ready && !World.I.InScreen && AtDoor(p);

    /// <summary>The walker at the door; null for none.</summary>
    Protagonist Visitor
    {
        get
        {
            foreach (var walker in World.I.Walkers())
                if (AtDoor(walker)) return walker;
            return null;
        }
    }

    /// <summary>Whether the door shows this walker its arrow.</summary>
    public bool Beckons(Protagonist p) => AtDoor(p) && !RefusalOver && (Ready || Starving || refused);

    /// <summary>Whether the red arrow has faded. The door then shows none until its visitor has left or there is iron.</summary>
    bool RefusalOver => refused && refusedT >= ARROW_STOP + RED_BLINKS * RED_PERIOD + RED_FADE;

    /// <summary>
    /// Answers a walker who wants a robot while there is no iron: the arm looks for some, and the gate jams. If only energy is
    /// missing, nothing happens.
    /// </summary>
    public void Knock()
    {
        if (!Belt.Lives() || loaded || Belt.HasOre || Belt.Delivering) return;
        Belt.Search();
        jamT = denyT = 0;
        if (Paid) (refused, refusedT) = (true, 0);
    }

    /// <param name="ready">Whether the factory can sell a robot now.</param>
    void TickDoor(bool ready, float dt)
    {
        gate = Maths.Toward(gate, ready ? 1 : 0, GATE_SPEED * dt);
        float jam = Jam(dt);
        DrawGate(GATE_HALF, GATE_H, gate < 0.01f ? jam / GATE_H : gate);
        DrawDeny(dt);

        var visitor = Visitor;
        if (refused && (ready || visitor == null || !Paid)) refused = false;
        if (refused) refusedT += dt;
        arrowStop = Maths.Toward(arrowStop, refused ? 1 : 0, dt / ARROW_STOP);
        if (!World.I.InScreen && !World.I.GameOver && Beckons(visitor))
            DrawEnterArrow(ARROW_Y, Ease.Smooth(arrowStop), RefusalFade());
    }

    /// <summary>Opacity of the arrow, from 0 to 1: once red, it blinks and then fades. Before that it is 1.</summary>
    float RefusalFade()
    {
        float t = refusedT - ARROW_STOP, fading = t - RED_BLINKS * RED_PERIOD;
        if (!refused || t < 0) return 1;
        if (fading < 0) return t % RED_PERIOD < RED_LIT ? 1 : 0;
        return 1 - Ease.Smooth(fading / RED_FADE);
    }

    /// <summary>Lets the jammed gate jerk; returns the pixels by which it is lifted.</summary>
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

    /// <summary>Height of a tug at a share u of its time, from 0 to 1: up with a jerk, down again, and a small rebound.</summary>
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

    /// <summary>Draws the red flashes of the jammed gate.</summary>
    void DrawDeny(float dt)
    {
        // Share of its time for which a flash is seen.
        const float LIT = 0.8f;
        if (denyT >= DENY_BLINKS * DENY_BLINK) return;
        denyT += dt;
        float blink = Maths.Sin(Maths.PI * Maths.Clamp01(denyT % DENY_BLINK / DENY_BLINK / LIT));
        if (denyT >= DENY_BLINKS * DENY_BLINK || blink <= 0.01f) return;
        float alpha = blink * GameConfig.I.robots.gateDeny;
        var tint = DENY_TINT.WithAlpha(alpha);
        P.Rect(Pos - new Vector2(GATE_HALF, 0), new(2 * GATE_HALF, GATE_H), tint, Band + L_LIGHT, unlit: true);
        P.Glow(Pos + new Vector2(0, GATE_H / 2), (0.7f + 0.15f * blink) * GATE_H, tint.WithAlpha(0.55f * alpha), Band + L_LIGHT);
    }
}
