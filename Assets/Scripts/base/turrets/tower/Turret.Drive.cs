namespace Tarnwel;

// How a turret that has turned into a tank cranks its engine, waits, rolls and parks.
public partial class Turret
{
    /// <summary>Wait: the engine runs, and the tank is about to set off. Park: it has arrived, and is about to unfold.</summary>
    enum Drive { Crank, Wait, Roll, Park }

    /// <summary>Pixels per second squared at which the tank gathers speed and brakes.</summary>
    const float TANK_ACCEL = 9;

    /// <summary>Pixels in about one turn of the wheels.</summary>
    const float ROLL_STRIDE = 41;

    /// <summary>Pixels from the tank's middle to its leading edge.</summary>
    internal const float TANK_NOSE = 31;

    /// <summary>Beats per second while the engine is cranked, and beats from one jerk of the tank to the next.</summary>
    const int CRANK_HZ = 20, CRANK_EVERY = 3;

    Drive drive;

    /// <summary>driveT: seconds in the present step of the drive. driveV: pixels per second, above 0 to the right.</summary>
    float driveT, driveV;

    /// <summary>
    /// rolled: pixels that the tank has rolled, by which its wheels are drawn. When the trip gets longer, whole turns are dropped.
    /// driveStride: pixels in a whole turn of the wheels on this trip.
    /// </summary>
    float rolled, driveStride;

    /// <summary>Number of the beat that the cranking has come to; −1 before the first.</summary>
    int shakeTick = -1;

    void StartEngine()
    {
        (State, rolled, drive, driveT, shakeTick) = (Phase.Driving, 0, Drive.Crank, 0, -1);
        SetSheet(rollF);
        if (warm) RollOff();   // without cranking
        // The sound of the cranking, despite its name.
        else Sfx.At("turret_roll", X);
        warm = false;
    }

    void RollOff()
    {
        (drive, driveT, rolled) = (Drive.Roll, 0, 0);
        Restride();
    }

    /// <summary>Stretches the stride so that the wheels keep their phase now, and end a whole turn on arrival.</summary>
    void Restride()
    {
        float way = Math.Abs(driveTo - X), phase = Fraction(rolled / Math.Max(driveStride, 1));
        float turns = Math.Max(1, Maths.Round(way / ROLL_STRIDE + phase));
        // Less than a quarter turn would be left for the whole way.
        if (turns - phase < 0.25f) turns++;
        driveStride = way / (turns - phase);
        rolled = phase * driveStride;
    }

    void DriveOn(float dt)
    {
        if (Retarget())
        {
            if (drive == Drive.Roll) Restride();
            else if (drive == Drive.Park) RollOff();
        }
        driveT += dt;
        switch (drive)
        {
            case Drive.Crank: Crank(); break;
            case Drive.Wait when driveT >= Cfg.tankThink: RollOff(); break;
            case Drive.Roll: Roll(dt); break;
            case Drive.Park when driveT >= Cfg.tankThink:
                (State, foldT) = (Phase.Unfolding, 1);
                ShowFold();
                Sfx.At("turret_to_tower", X);
                break;
        }
    }

    void Crank()
    {
        int tick = (int)(driveT * CRANK_HZ);
        if (tick != shakeTick)
        {
            // A long first frame has passed beat 0 already.
            bool first = shakeTick < 0, jerks = first || tick % CRANK_EVERY == 0;
            shakeTick = tick;
            Spr.Object.LocalPosition = first ? new(0, 1) : jerks ? new(tick / CRANK_EVERY % 2 == 0 ? 1 : -1, 0) : default;
            if (jerks) CrankDust(first ? 14 : 2, puff: first);
        }
        if (driveT >= Cfg.tankCrank) (Spr.Object.LocalPosition, drive, driveT) = (default, Drive.Wait, 0);
    }

    void Roll(float dt)
    {
        Sfx.Hold(this, "turret_drive", X);
        float way = driveTo - X, braking = MathF.Sqrt(2 * TANK_ACCEL * Math.Abs(way));
        driveV = Maths.Toward(driveV, Maths.Side(way) * Math.Min(Cfg.tankSpeed, braking), TANK_ACCEL * dt);
        float step = driveV * dt;
        if (Math.Abs(way) <= Math.Abs(step) + 0.5f)
        {
            (X, driveT, driveV, drive, Frame) = (driveTo, 0, 0, Drive.Park, 0);
            return;
        }
        X += step;
        rolled += Math.Abs(step);
        Frame = (int)(Fraction(rolled / Math.Max(driveStride, 1)) * Frames);
        if (step == 0) return;
        WheelDust(step);
        Crush(Maths.Side(step));
    }

    void Crush(int dir) => Leech.Trample(World.I, X, X + TANK_NOSE * dir, dir, unit: "турель", what: "танчик");
}
