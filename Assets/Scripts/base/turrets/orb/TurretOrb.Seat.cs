namespace Tarnwel;

// An orb takes its seat: it flies up above the mast, gathers itself, and drops.
public partial class TurretOrb
{
    enum SeatStage { Approach, Gather, Drop }

    /// <summary>Pixels above the seat to which the orb flies first.</summary>
    const float SEAT_RISE = 46;

    /// <summary>Speed on the way to the point above the seat, as a multiple of the usual.</summary>
    const float SEAT_RUSH = 2.6f;

    /// <summary>Seconds that the orb gathers itself above the seat.</summary>
    const float SEAT_HOLD = 1;

    /// <summary>Pixels per second at which the orb rises while it gathers itself.</summary>
    const float SEAT_GATHER = 7;

    /// <summary>Acceleration of the drop onto the seat, in pixels per second squared.</summary>
    const float SEAT_FALL = 520;

    /// <summary>Pixels that a shot kicks the orb back, and pixels per second at which it returns.</summary>
    const float RECOIL = 3.5f, RECOIL_BACK = 26;

    SeatStage seatStage;

    /// <summary>Seconds for which the orb still gathers itself, the height at which it does, and its speed as it drops.</summary>
    float seatHold, hoverY, fallV;

    /// <summary>Pixels by which a shot or a blow has moved the orb off its seat.</summary>
    Vector2 recoil;

    /// <summary>Kicks the orb back, away from the direction of its shot.</summary>
    public void Recoil(Vector2 dir) => recoil = RECOIL * TurretBolt.Heading(dir, to: default);   // from dir to 0: the way back

    void GoToSeat(Turret mast) => (Owner, seatStage, State) = (mast, SeatStage.Approach, Phase.Seating);

    void SeatItself(float dt)
    {
        // Pixels from the point above the seat at which the orb has reached it.
        const float NEAR = 4;
        var seat = Owner.OrbSeat;
        // Another orb may have been quicker.
        if (!Takes(Owner)) State = Phase.Home;
        else if (seatStage == SeatStage.Approach)
        {
            var above = seat + new Vector2(0, SEAT_RISE);
            Follow(above, dt, SEAT_RUSH, carry: 0);
            if (Vector2.Distance(flyPos, above) < NEAR) (hoverY, seatStage, seatHold) = (flyPos.Y, SeatStage.Gather, SEAT_HOLD);
        }
        else if (seatStage == SeatStage.Gather)
        {
            Follow(new(seat.X, hoverY += SEAT_GATHER * dt), dt, rush: 1, carry: 0);
            if ((seatHold -= dt) <= 0) (fallV, seatStage) = (0, SeatStage.Drop);
        }
        else Drop(seat, dt);
    }

    void Drop(Vector2 seat, float dt)
    {
        // Pixels per second sideways.
        const float CENTRING = 60;
        fallV += SEAT_FALL * dt;
        aim = flyPos = new(Maths.Toward(flyPos.X, seat.X, CENTRING * dt), flyPos.Y - fallV * dt);
        vel = new(0, -fallV);
        PlaceFly(dt);
        if (flyPos.Y > seat.Y + 0.5f) return;
        TakeSeat();
        SeatSparks(seat);
        World.I.OrbSeated();
        Sfx.At("turret_orb_land", X);
    }

    void TakeSeat()
    {
        Park(Owner.OrbSeat);
        State = Phase.Seated;
        Owner.TakeOrb(this);
    }

    void Sit(float dt)
    {
        if (recoil != default)
        {
            recoil = Maths.Toward(recoil, default, RECOIL_BACK * dt);
            Object.Position = flyPos + recoil;
        }
        if (Owner is { Aiming: false }) Watch(dt);
    }

    void SeatSparks(Vector2 seat)
    {
        const int SPARKS = 26, CRUMBS = 6;
        Vector2 at = seat + new Vector2(0, 3), gravity = new(0, -260);
        for (int i = 0; i < SPARKS; i++)
        {
            var round = SharedRandom.OnCircle;
            var way = Vector2.Normalize(new(round.X, 0.7f * round.Y + 0.25f));
            float speed = Vary(70, 190);
            Motes.Emit(at + 5 * way, way * speed, Vary(0.3f, 0.7f), speed > 140 ? new(1, 0.92f, 0.72f) : new(1, 0.55f, 0.18f),
                size: 1, Motes.Look.Glow, gravity, drag: 1.6f, order: Band + L_OVER, unlit: true);
        }
        for (int i = 0; i < CRUMBS; i++)
            Motes.Emit(at, Vector2.Normalize(new(Vary(-1, 1), Vary(0.1f, 0.5f))) * Vary(30, 60), Vary(0.5f, 0.9f),
                new(0.95f, 0.35f, 0.12f), size: 2, accel: gravity, drag: 0.8f, order: Band + L_OVER, unlit: true);
        P.Glow(at, 22, new(1, 0.78f, 0.45f, 0.5f), Band + L_LIGHT);
        P.Glow(at, 40, new(1, 0.45f, 0.2f, 0.22f), Band + L_GEAR);
        World.I.Shake(amp: 2.2f, time: 0.22f, seat.X, swell: false);
    }
}
