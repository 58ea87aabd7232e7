namespace Tarnwel;

// The way under the ground: the player steers the clot while the time lasts, and brings it up.
public partial class OutpostTrip
{
    /// <summary>Seconds under the ground before the player may surface.</summary>
    const float EXIT_AFTER = 0.25f;

    /// <summary>Seconds of the dip before the way up, and of the rush upwards.</summary>
    const float SWING = 0.18f, RUSH = 0.12f;

    /// <summary>Pixels by which the clot dips before the way up, and by which it bobs while it is steered.</summary>
    const float SWING_DEEP = 10, BOB = 2;

    /// <summary>Pixels that the clot keeps from the world's ends.</summary>
    const float EDGE = 40;

    /// <summary>Pixels of ground that are seen under the clot at its lowest.</summary>
    const float GROUND_BELOW = 6;

    /// <summary>Seconds after which the view still has 41% of its way down to the clot, or up from it, to go.</summary>
    const float LOOK_TIME = 0.3f;

    /// <summary>Radians per second of the clot's bobbing.</summary>
    const float BOB_RATE = 3;

    /// <summary>The most pulses of darkness per second.</summary>
    const float PULSE_CAP = 3;

    /// <summary>The share of the warning in which the pulses grow to their strength.</summary>
    const float PULSE_IN = 0.15f;

    /// <summary>The sway that shows an idle player that the clot can move: legs in shares of the setting hintSway.</summary>
    static readonly (float From, float To, float Seconds)[] HINT = [(0, 1, 0.5f), (1, -1, 1), (-1, 0, 0.5f)];

    /// <summary>Seconds that a player who hasn't steered yet has waited since the last sway.</summary>
    float idleT;

    /// <summary>Seconds into the sway; −1 without one.</summary>
    float hintT = -1;

    /// <summary>World x at which the sway began.</summary>
    float hintBase;

    /// <summary>Whether the player has steered the clot, and whether his time ran out.</summary>
    bool steered, timedOut;

    /// <summary>
    /// From 0 to 1: how far the warning has come, the pulse of its darkness, how dark the view is (by the pulse and the black
    /// together), and how far it has gone black.
    /// </summary>
    float warn, darkWave, dark, black;

    /// <summary>Number of pulses so far, with fractions.</summary>
    float darkPhase;

    /// <summary>Second of the trip at which the time ran out; −1 before.</summary>
    float lostT = -1;

    /// <summary>Second of the trip at which the way out began, and how dark and how black the view was then.</summary>
    float exitT, exitDark, exitBlack;

    /// <summary>Pixels by which the view has sunk, and their change per second.</summary>
    float lookDown, lookDownV;

    /// <summary>Lowers the view as far as the whole clot needs: half a screen shows little of the ground.</summary>
    void LookDown(float dt)
    {
        const float LOWEST = DEPTH + SWING_DEEP + CLOT_R + GROUND_BELOW, UNSEEN = 0.1f;
        float hidden = step is >= Step.Merge and <= Step.Rush ? Math.Max(LOWEST + World.I.BottomOverLift(seat), 0) : 0;
        if (hidden == 0 && lookDown == 0) return;
        lookDown = Maths.Damp(lookDown, hidden, ref lookDownV, LOOK_TIME, dt);
        if (hidden == 0 && lookDown < UNSEEN) (lookDown, lookDownV) = (0, 0);
        World.I.SetLift(seat, -lookDown);
    }

    /// <summary>
    /// Returns the world x at which a clot bound for "at" ends up. It stays on the portal's island: a walker that comes up beyond
    /// a strait could never go home.
    /// </summary>
    float Reach(float at)
    {
        float inWorld = Math.Min(Math.Max(at, World.WorldLo + EDGE), World.WorldHi - EDGE);
        return Water.Hold(op.X, inWorld, hero.Kind.Flies, Water.ROBOT_SHORE_KEEP);
    }

    /// <summary>Steers the clot until the player surfaces or his time is up.</summary>
    void Under(float dt)
    {
        Hint(Dir, dt);
        if (hintT < 0) Drive(Dir * Cfg.aimSpeed, Cfg.aimAccel, dt);
        y = -DEPTH + BOB * Maths.Sin(BOB_RATE * t);
        float left = Cfg.tripTime - t, warning = Cfg.tripTime * Maths.Clamp01(Cfg.warnShare);
        warn = warning > 0 ? Maths.Clamp01(1 - left / warning) : 0;
        DarkPulse(dt);
        if (left <= 0)
        {
            (step, timedOut, vx, lostT) = (Step.Lost, true, 0, t);
            Sfx.At("outpost_trip_lost", x);
        }
        else if (t - T_DIVE1 >= EXIT_AFTER && hero.Ctl.EnterPressed())
        {
            hero.Ctl.EatEnter();
            StartExit();
        }
    }

    void Drive(float speed, float accel, float dt)
    {
        vx = Maths.Toward(vx, speed, accel * dt);
        float wanted = x + vx * dt;
        x = Reach(wanted);
        if (x != wanted) vx = 0;
    }

    /// <summary>Lets the clot sway while the player hasn't steered it yet.</summary>
    void Hint(int dir, float dt)
    {
        steered |= dir != 0;
        if (steered)
        {
            if (hintT >= 0) (hintT, vx) = (-1, 0);
        }
        else if (hintT >= 0) Sway(dt);
        else if ((idleT += dt) >= Cfg.hintWait) (hintT, hintBase, vx) = (0, x, 0);
    }

    void Sway(float dt)
    {
        float into = hintT += dt, was = x;
        int leg = 0;
        while (leg < HINT.Length && into >= HINT[leg].Seconds) into -= HINT[leg++].Seconds;
        bool over = leg == HINT.Length;
        float offset = over ? 0 : Maths.Lerp(HINT[leg].From, HINT[leg].To, Ease.Smooth(into / HINT[leg].Seconds));
        x = Reach(hintBase + offset * Cfg.hintSway);
        vx = dt > 0 ? (x - was) / dt : 0;
        if (over) (idleT, hintT, vx) = (0, -1, 0);
    }

    /// <summary>Darkens the view as a warning: first in ever faster pulses, and then to black.</summary>
    void DarkPulse(float dt)
    {
        (dark, black) = (0, 0);
        if (warn <= 0) return;
        float pulsing = Math.Clamp(Cfg.darkBlinkShare, 0.05f, 0.95f), ebb = Maths.Clamp01(Cfg.darkDepth);
        darkPhase += Maths.Lerp(Cfg.darkPulseFrom, Math.Min(Cfg.darkPulseTo, PULSE_CAP), Ease.InQuad(warn / pulsing)) * dt;
        darkWave = 0.5f - 0.5f * Maths.Cos(MathF.Tau * darkPhase);
        black = Ease.Smooth((warn - pulsing) / (1 - pulsing));
        float pulse = Ease.Smooth(warn / PULSE_IN) * Maths.Clamp01(Cfg.darkStrength) * (1 - ebb + ebb * darkWave);
        dark = pulse + black * (1 - pulse);
    }

    /// <summary>Puts the clot back under its own outpost while the view is black.</summary>
    void Lost()
    {
        y = -DEPTH;
        if (t - lostT < Cfg.darkHold) return;
        (x, histN) = (op.X, 0);
        if (seat == 1) World.I.SnapSecondView(x);
        else World.I.SnapCamera(x, zoom: false);
        StartExit();
    }

    void StartExit() => (step, exitT, exitDark, exitBlack, warn) = (Step.Swing, t, dark, black, 0);

    /// <summary>Dips the clot, to gather speed for the way up.</summary>
    void Swing(float dt)
    {
        Drive(speed: 0, 2 * Cfg.aimAccel, dt);
        y = -DEPTH - SWING_DEEP * Ease.Smooth((t - exitT) / SWING);
        if (t - exitT < SWING) return;
        step = Step.Rush;
        Sfx.At("outpost_trip_rise", x);
        if (timedOut) Sfx.At("outpost_trip_fail", x);
    }

    void Rush()
    {
        float risen = Ease.InQuad((t - exitT - SWING) / RUSH);
        y = (DEPTH + SWING_DEEP) * (risen - 1);
        if (risen >= 1) Hit();
    }
}
