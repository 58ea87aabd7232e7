namespace Tarnwel;

// A burst orb is thrown off its mast, lies smoking, and lifts off again once it is mended.
public partial class TurretOrb
{
    /// <summary>
    /// The throw: pixels per second upwards, gravity in pixels per second squared, and the share of its speed with which the orb
    /// hops after landing.
    /// </summary>
    const float THROW_UP = 110, THROW_G = 300, THROW_HOP = 0.22f;

    /// <summary>Pixels from the turret towards the base at which the wreck lies if the world has no place for a wall.</summary>
    const float WRECK_NO_WALL = 56;

    /// <summary>Height in pixels to which a repaired orb rises, and the seconds that this takes.</summary>
    const float LIFT_H = 26, LIFT_TIME = 1.7f;

    /// <summary>Seconds for which the wreck smokes.</summary>
    const float SMOKE_TIME = 7;

    Vector2 throwVel;

    /// <summary>Seconds since the broken orb was hit again, which bursts it.</summary>
    float throwT;

    /// <summary>World x at which the wreck comes to lie.</summary>
    float landX;

    /// <summary>Seconds for which the lying wreck will still smoke, and seconds until the next puff.</summary>
    float smokeT, smokeClock;

    /// <summary>Seconds since the repaired orb began to lift off, and the height at which it did.</summary>
    float liftT, liftY0;

    /// <summary>How often the thrown orb has hit the ground.</summary>
    int throwHits;

    /// <summary>True once the orb has burst and flies off its mast.</summary>
    bool thrownOut;

    /// <summary>Bursts the orb, which can still be mended. Until it is thrown off, <see cref="OrbDeath"/> shows it.</summary>
    void Perish()
    {
        (State, throwT, thrownOut, throwHits, smokeClock, Hp) = (Phase.Thrown, 0, false, 0, 0, 0);
        (landX, recoil) = (WreckSpot(), default);
        OrbDeath.Spawn(Middle, floor: 0, Spr.Order, "turret_orb_perish");
        Spr.Enabled = eyeSr.Enabled = false;
        ApplyCracks();
        KillVeil();
        Robot.ReleaseAll(Robot.Claim.OrbFix, this);
        Owner?.LoseOrb();
    }

    /// <summary>
    /// Returns the place where the wreck will lie: between the turret and the nearest place for a wall, built or
    /// not; without one, a little towards the base.
    /// </summary>
    float WreckSpot()
    {
        // Pixels that the wreck keeps from its turret and from the next wall.
        const float OFF_TURRET = 28, OFF_WALL = 12;
        // Pixels that must be left between those distances. Otherwise the wreck lies midway between turret and wall.
        const float ROOM = 30;
        float from = Owner?.X ?? X, x = from - (Owner?.Side ?? Maths.Side(from)) * WRECK_NO_WALL;
        if (World.I.Walls.Where(wall => wall.Lives()).MinBy(wall => Math.Abs(wall.X - from)) is { } near &&
            Math.Abs(near.X - from) > 1)
        {
            int way = Maths.Side(near.X - from);
            float first = from + OFF_TURRET * way, last = near.X - OFF_WALL * way;
            x = (last - first) * way > ROOM ? (first + last) / 2 : (from + near.X) / 2;
        }
        return World.I.ClampToStage(x);
    }

    void FlyOff(float dt)
    {
        if ((throwT += dt) < OrbDeath.BURST_AT) return;
        if (!thrownOut) ThrowOut();
        throwVel.Y -= THROW_G * dt;
        flyPos += throwVel * dt;
        if ((smokeClock -= dt) <= 0)
        {
            smokeClock = 0.05f;
            Motes.Emit(Middle + new Vector2(Vary(-6, 6), Vary(-4, 6)), new(Vary(-4, 4), Vary(4, 10)), Vary(0.7f, 1.2f),
                new(0.17f, 0.16f, 0.19f, Vary(0.35f, 0.55f)), size: 1.6f, Motes.Look.Puff, new(0, 6), drag: 1.4f, grow: 2.2f,
                order: Band);
        }
        if (flyPos.Y <= 0) HitGround();
        Park(flyPos);
    }

    void ThrowOut()
    {
        float flight = (THROW_UP + MathF.Sqrt(THROW_UP * THROW_UP + 2 * THROW_G * Math.Max(Pos.Y, 0))) / THROW_G;
        (thrownOut, flyPos, throwVel) = (true, Pos, new((landX - X) / flight, THROW_UP));
        SetBand(BAND_ROBOT);
        Spr.Enabled = true;
        ShowDeadEye();
    }

    /// <summary>Lets the wreck hop once, and then lie.</summary>
    void HitGround()
    {
        flyPos = new(landX, 0);
        if (++throwHits == 1)
        {
            throwVel = new(0, -THROW_HOP * throwVel.Y);
            World.I.GroundPuff(flyPos);
            World.I.Shake(amp: 2.6f, time: 0.25f, landX, swell: false);
            Sfx.At("turret_orb_fall", landX);
            return;
        }
        (State, throwVel, smokeT) = (Phase.Wrecked, default, SMOKE_TIME);
        World.I.DragDust(flyPos, -Owner?.Side ?? 1, strength: 0.4f);
    }

    void Smoulder(float dt)
    {
        if (smokeT <= 0) return;
        float k = Maths.Clamp01((smokeT -= dt) / SMOKE_TIME);
        if ((smokeClock -= dt) > 0) return;
        smokeClock = 0.9f - 0.78f * k;
        Motes.Emit(Middle + new Vector2(Vary(-7, 7), Vary(0, 8)), new(Vary(-3, 3), Vary(6, 12)), Vary(1, 1.8f),
            new(0.2f, 0.19f, 0.22f, (0.4f + 0.6f * k) * Vary(0.2f, 0.4f)), size: 1.4f, Motes.Look.Puff, new(0, 5), drag: 1.2f,
            grow: 2.4f, order: Band);
    }

    void Lift(float dt)
    {
        const float GRAINS_A_SECOND = 14;
        float k = Maths.Clamp01((liftT += dt) / LIFT_TIME);
        Park(new(flyPos.X, Maths.Lerp(liftY0, Math.Max(liftY0, LIFT_H), Ease.Smooth(k))));
        if (k < 0.5f && SharedRandom.Chance(GRAINS_A_SECOND * dt))
            Motes.Emit(Pos + new Vector2(Vary(-10, 10), 2), new(Vary(-5, 5), Vary(-14, -4)), Vary(0.4f, 0.8f),
                new(0.55f, 0.5f, 0.46f, 0.7f), size: 1, accel: new(0, -120), order: Band + L_GEAR, floor: 0);
        var mast = SeatFor();
        if (mast != null) LookAt(mast.OrbSeat, dt);
        if (k < 1) return;
        // The orb has just risen, so it skips the seconds (WAKE_HOLD) for which a new one hangs still before it flies off.
        (bobT, flyT, floorY, State) = (0, WAKE_HOLD, flyPos.Y, Phase.Home);
        if (mast != null) GoToSeat(mast);
    }
}
