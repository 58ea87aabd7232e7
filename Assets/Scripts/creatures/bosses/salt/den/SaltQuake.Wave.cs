namespace Tarnwel;

// The wave of sand. It starts at the gap from which the ooze rises, and throws back walkers, robots and the titan.
public sealed partial class SaltQuake
{
    /// <summary>Grains and puffs of sand per second at full strength.</summary>
    const float WAVE_GRAINS = 520, WAVE_PUFFS = 90;

    /// <summary>Strength below which the wave does nothing.</summary>
    const float SPENT = 0.01f;

    /// <summary>Pixels from the ridge's top to either side at which it is about a third as high.</summary>
    const float RIDGE_W = 16;

    /// <summary>
    /// The ripple behind the ridge. RIPPLE_AT: pixels from the ridge's top to the ripple's middle. RIPPLE_W: its width, measured
    /// like RIDGE_W. RIPPLE_WAVE: pixels per radian of the waves on it.
    /// </summary>
    const float RIPPLE_AT = 44, RIPPLE_W = 14, RIPPLE_WAVE = 9;

    /// <summary>Height of the ripple, as a share of the ridge's height.</summary>
    const float RIPPLE_K = 0.27f;

    /// <summary>Pixels in front of and behind the ridge's top that are drawn; farther off, the sand is too low to see.</summary>
    const int RIDGE_AHEAD = 40, RIDGE_BEHIND = 72;

    static readonly Color SAND_CREST = new(0.89f, 0.72f, 0.50f);

    /// <summary>Pixels from the gap that the wave had reached in the last frame.</summary>
    float waveWas;

    /// <summary>Walkers, titans and robots that the wave has passed.</summary>
    readonly HashSet<Component> passed = [];

    /// <summary>Numbers of grains and puffs, with fractions, that are still to appear.</summary>
    float grainCarry, puffCarry;

    /// <summary>World x of the gap.</summary>
    float Gap => rock.ToWorld(Inner);

    /// <summary>Pixels from the gap to the den's front edge.</summary>
    static float Inner => SaltOozeOut.GAP_X;

    /// <summary>Pixels from the gap to where the wave dies.</summary>
    static float Reach => Inner + Math.Max(Cfg.saltWaveReach, 0);

    /// <summary>The wave's strength at d pixels from the gap: 1 up to the den's front edge, 0 where the wave dies.</summary>
    static float Power(float d) => Ease.InQuad(1 - (d - Inner) / Math.Max(Cfg.saltWaveReach, 1));

    void Wave(float dt)
    {
        float to = Math.Min(Reach, Math.Max(Cfg.saltWaveSpeed, 0) * waveT), power = Power(to);
        if (to > waveWas) Push(World.I, to);
        waveWas = to;
        if (dt <= 0 || power <= SPENT) return;
        float vigour = Maths.Sqrt(power);
        Ridge(Gap + to * rock.Out, Math.Max(Cfg.saltWaveRidge, 0) * vigour);
        for (grainCarry += WAVE_GRAINS * power * dt; grainCarry >= 1; grainCarry--) Grain(SharedRandom.Side, vigour);
        for (puffCarry += WAVE_PUFFS * power * dt; puffCarry >= 1; puffCarry--) Puff(SharedRandom.Side, vigour);
    }

    void Grain(int side, float vigour) => Motes.Emit(
        new(Gap + side * (waveWas + Vary(-8, 4)), 0.5f), vigour * new Vector2(side * Vary(30, 140), Vary(160, 380)),
        life: Vary(0.4f, 0.8f), SaltTones.AnySand, size: SharedRandom.Chance(0.4f) ? 2 : 1, accel: SAND_FALL,
        order: ORDER_SAND, floor: 0);

    void Puff(int side, float vigour) => Motes.Emit(
        new(Gap + side * (waveWas - Vary(0, 30)), Vary(1, 4)), new(side * Vary(10, 40), vigour * Vary(20, 60)),
        life: Vary(1, 1.6f), SaltTones.SAND.WithAlpha(0.6f * vigour), size: Vary(6, 12), Motes.Look.Puff,
        drag: 2.2f, grow: 6, order: ORDER_SAND);

    /// <summary>Throws what the wave passes as it comes this many pixels from the gap.</summary>
    void Push(World w, float to)
    {
        float power, away;
        foreach (var walker in w.Walkers())
        {
            if (!Crossed(walker, walker.X) || !SaltToss.CanThrow(walker)) continue;
            SaltToss.Hop(walker, power * Cfg.saltWaveWalkerHop);
            walker.Knock(away * Cfg.saltWaveWalkerKnock);
        }
        if (TitanBody.Nearest(rock.FrontX) is TitanField titan && Crossed(titan, titan.BodyX))
        {
            float hop = power * Cfg.saltWaveTitanHop;
            titan.Kick(Gap, hop, SaltToss.FlightTime(hop), power * Cfg.saltWaveTitanKnock);
        }
        foreach (var robot in w.Robots)
            if (robot.Lives() && Cfg.saltWaveRobotHop > 0 && Crossed(robot, robot.X))
                robot.Knock(away * Cfg.saltWaveRobotKnock, power * Cfg.saltWaveRobotHop);

        // Whether the wave has just passed a thing at x. Sets "power" to its strength there, and "away" to that strength with the
        // direction away from the gap as its sign.
        bool Crossed(Component thing, float x)
        {
            float far = Math.Abs(x - Gap);
            power = Power(far);
            away = power * Maths.Side(x - Gap);
            if (far <= to) return passed.Add(thing) && power > SPENT;
            passed.Remove(thing);
            return false;
        }
    }

    /// <summary>Draws the hump of sand on the wave's front, column by column; none within the den.</summary>
    void Ridge(float front, float height)
    {
        if (Painter.I is not { } painter || height < 0.5f) return;
        for (int behind = -RIDGE_AHEAD; behind <= RIDGE_BEHIND; behind++)
        {
            float x = MathF.Floor(front) - behind * rock.Out, fromRipple = behind - RIPPLE_AT;
            float ripple = behind > 0 ? RIPPLE_K * Ease.Bell(fromRipple / RIPPLE_W) * Maths.Cos(fromRipple / RIPPLE_WAVE) : 0;
            int high = Maths.RoundInt(height * (Ease.Bell(behind / RIDGE_W) + ripple));
            if (high <= 0 || rock.ToRight(x) > 0) continue;
            painter.Rect(new(x, 0), new(1, high - 1), SaltTones.SAND, ORDER_SAND);
            painter.Rect(new(x, high - 1), Vector2.One, SAND_CREST, ORDER_SAND);
        }
    }
}
