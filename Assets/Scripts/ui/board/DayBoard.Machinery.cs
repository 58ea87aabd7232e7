using static Tarnwel.DayBoardData;

namespace Tarnwel;

// The small things that move on the board, and how it greets a hero. Places are pixels from the upper left corner of the board's
// picture, and y runs down. "lift" is by how much the upper part of a short board lies lower.
public sealed partial class DayBoard
{
    /// <summary>
    /// Pixels from the board: nearer than HELLO_NEAR a hero is greeted, and again only after he was beyond HELLO_FAR.
    /// </summary>
    const float HELLO_NEAR = 80, HELLO_FAR = 120;

    /// <summary>Seconds that the greeting's wave runs, that the hook lamp flares, and between two greetings.</summary>
    const float HELLO_TIME = 0.55f, HELLO_FLARE = 0.4f, HELLO_COOL = 6;

    /// <summary>Seconds of the dawn's sequence until a spark has climbed the conduit, and until the wheel turns.</summary>
    const float SPARK_TIME = 0.45f, WHEEL_AT = 0.2f;

    /// <summary>Whether a player is near the board. He counts as near until he is beyond HELLO_FAR.</summary>
    bool heroNear;

    /// <summary>Seconds since the greeting began, until the next one is allowed, and since the board was pressed down.</summary>
    float helloT = OFF, helloCool, hopT = OFF;

    /// <summary>Position of the dial's needle, from 0 (left) to 1 (right).</summary>
    float needleU = 0.15f;

    /// <summary>Pixels by which the whole board is pressed down for a moment.</summary>
    int hop;

    /// <summary>Side to which the wind blows, −1 or 1: the weather vane's tail is there.</summary>
    int vaneDir = 1;

    /// <summary>Presses the board down by a pixel for a moment, after hopT was started.</summary>
    void Dip(float dt)
    {
        Run(ref hopT, dt, 0.2f);
        int now = hopT is > 0.04f and < 0.16f ? 1 : 0;
        if (now != hop) Spr.Object.LocalPosition = new(0, -(hop = now));
    }

    /// <summary>Greets a player who comes near, in whatever machine or on foot, and notes whether one is near.</summary>
    void Greet(World w, float dt)
    {
        helloCool -= dt;
        float far = w.PlayerNear(X, static body => body.IsWhole) is { } player ? Math.Abs(player.X - X) : float.PositiveInfinity;
        if (overT < 0 && !heroNear && far < HELLO_NEAR && helloCool <= 0) (helloT, helloCool) = (0, HELLO_COOL);
        heroNear = far < (heroNear ? HELLO_FAR : HELLO_NEAR);
        Run(ref helloT, dt, HELLO_TIME + HELLO_FLARE);
    }

    /// <summary>Moves the dial's needle: it jumps up and sinks slowly; at rest it trembles.</summary>
    void MoveNeedle(float dt, float t)
    {
        bool greets = helloT is >= 0 and < 0.3f;
        // overT runs once the party is lost.
        float target =
            overT >= 0 ? 0.02f
            : greets ? 0.4f
            : dawnT >= DIAL_AT ? 0.85f
            : 0.15f + 0.03f * Maths.Sin(17 * t);
        needleU = Maths.Toward(needleU, target, (target > needleU ? 3.5f : 0.4f) * dt);
    }

    void DrawMachinery(float t)
    {
        var weather = Weather.I.Alive();
        if (dawnT is >= 0 and < SPARK_TIME) DrawConduitSpark();
        DrawWheel();
        var needle = Maths.Direction(MathF.PI * (0.85f - 0.8f * needleU));
        for (int i = 1; i <= 2; i++) Metal(DIAL.X + 0.8f * i * needle.X, DIAL.Y + lift - 0.8f * i * needle.Y, STEEL[0]);
        if (Maths.Repeat(t, 1.5f) < 0.2f) DrawBeacon(OnThisBoard(BEACON));
        DrawVane(t, weather?.WindNow ?? 0, weather?.Gust ?? 0);
        DrawHookLamp(t, weather?.WindNow ?? 0);
        if (tapeT >= 0) DrawCableSpark(OnThisBoard(TAPE));
    }

    /// <summary>Draws the spark that climbs the conduit at dawn, with its tail below it.</summary>
    void DrawConduitSpark()
    {
        var head = new Vector2(CONDUIT_X, GROUND - CONDUIT_LEN * Ease.Smooth(dawnT / SPARK_TIME));
        for (int i = 0; i < 4; i++) Cell(head + new Vector2(0, 2 * i), BLUE[i == 0 ? 4 : 2], 1 - 0.25f * i);
        Glow(head, 4, BLUE[3], 0.5f);
    }

    /// <summary>Draws the wheel's four spokes. At dawn they make a quarter turn, after which they look as before.</summary>
    void DrawWheel()
    {
        float turn = dawnT >= WHEEL_AT ? Ease.OutBack(2 * (dawnT - WHEEL_AT)) : 0;
        for (int spoke = 0; spoke < 4; spoke++)
        {
            var way = Maths.Direction((turn + spoke) * MathF.PI / 2);
            for (int i = 1; i <= 2; i++) Metal(WHEEL.X + Maths.Round(i * way.X), WHEEL.Y + Maths.Round(i * way.Y), BRASS);
        }
    }

    void DrawBeacon(Vector2 at)
    {
        Cell(at, BEACON_ON);
        Cell(at + Vector2.UnitX, BEACON_ON, 0.7f);
        Glow(at + Vector2.UnitX / 2, 4, BEACON_ON, 0.6f);
    }

    /// <summary>Draws the weather vane, whose tail bobs in gusts.</summary>
    void DrawVane(float t, float wind, float gust)
    {
        if (Math.Abs(wind) > 0.05f) vaneDir = Math.Sign(wind);
        float y = VANE_Y + lift, bob = Maths.Round(Math.Clamp(0.6f * Maths.Sin(1.3f * t) + 1.5f * gust, -1, 1));
        for (int i = -5; i <= 5; i++) Metal(VANE_X + i * vaneDir, y + (i >= 3 ? bob : 0), STEEL[i >= 2 ? 3 : 5]);
        Metal(VANE_X - 4 * vaneDir, y - 1, STEEL[5]);
        Metal(VANE_X - 4 * vaneDir, y + 1, STEEL[4]);
        for (int i = -2; i <= 2; i++)
            if (i != 0) Metal(VANE_X + 5 * vaneDir, y + i + bob, VANE_TAIL);
    }

    /// <summary>Draws the lamp that hangs from a hook and swings in the wind.</summary>
    void DrawHookLamp(float t, float wind)
    {
        float swing = Math.Clamp(0.08f * Maths.Sin(1.7f * t) + 0.35f * wind, -0.6f, 0.6f);
        Vector2 hook = OnThisBoard(HOOK), down = new(Maths.Sin(swing), Maths.Cos(swing)), end = hook + down * HOOK_LEN;
        for (float s = 0; s < HOOK_LEN; s += 0.8f) Cell(hook + down * s, STEEL[1], unlit: false);
        for (int i = -1; i <= 1; i++)
        {
            Metal(end.X + i, end.Y, STEEL[4 - i]);
            Cell(end + new Vector2(i, 1), BLUE[i == 0 ? 4 : 3]);
        }
        Cell(end + new Vector2(0, 2), BLUE[2]);
        float flare = helloT is >= 0 and < HELLO_FLARE ? 1 - helloT / HELLO_FLARE : 0;
        Glow(new(MathF.Floor(end.X) + 0.5f, MathF.Floor(end.Y) + 1.5f), 5 + 4 * flare, BLUE[3], 0.35f + 0.5f * flare);
    }

    /// <summary>Draws the sparks at the taped spot of a cable.</summary>
    void DrawCableSpark(Vector2 tape)
    {
        Cell(tape - Vector2.One, Color.White, 1, L_SPARK);
        Cell(tape - 2 * Vector2.One, BLUE[4], 1, L_SPARK);
        Cell(tape + Vector2.UnitY, BLUE[3], 1, L_SPARK);
        Glow(tape - Vector2.One / 2, 4, BLUE[3], 0.7f);
    }
}
