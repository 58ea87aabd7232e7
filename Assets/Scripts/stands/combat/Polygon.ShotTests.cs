using static System.FormattableString;

namespace Tarnwel;

// "--aimtest" tells how a turret aims at creatures that press against it, "--rocketfrogs" how rockets hit frogs that leap.
public sealed partial class Polygon
{
    /// <summary>Seconds for which the aim is watched, and seconds between two lines about it in the log.</summary>
    const float AIM_RUN = 20, AIM_EVERY = 0.5f;

    /// <summary>X of the two gunners with rockets, and the x at which frogs appear, give or take FROG_SPREAD pixels.</summary>
    const float FROG_FRONT = -60, FROG_BACK = -210, FROG_OUT = 240, FROG_SPREAD = 30;

    /// <summary>Maximum number of frogs at a time.</summary>
    const int FROG_COUNT = 3;

    /// <summary>Seconds between two frogs, and seconds that the run lasts without a window.</summary>
    const float FROG_GAP = 1.2f, FROG_RUN = 60;

    readonly List<Enemy> frogs = [];

    /// <summary>Seconds since the test of the aim began, and until its next line in the log.</summary>
    float aimT, aimLogT;

    /// <summary>Seconds since the test with the frogs began, and until the next frog may appear.</summary>
    float frogT, frogNext;

    const string AIM = "Проверка прицела: ";

    /// <summary>Writes into the log how the turret aims, and then ends the program.</summary>
    public void AimTest()
    {
        if (!IsOpen || NewOrb(AIM) == null) return;
        PutSturdy(BeastParts.Brooder.Make(), turret.X - 5, Enemy.Drill.Stand);
        PutSturdy(BeastParts.Brooder.Make(), turret.X + 10, Enemy.Drill.Free);
        for (float x = -60; x >= -100; x -= 20) PutSturdy(BeastParts.Leech.Make(), x, Enemy.Drill.Stand);
        (aimT, aimLogT, test) = (0, 0, AimStep);
    }

    void AimStep(float dt)
    {
        aimT += dt;
        aimLogT -= dt;
        if (aimLogT <= 0 && turret.Lives())
        {
            aimLogT = AIM_EVERY;
            Log.Info(Invariant($"{AIM}t={aimT:F1} ") + turret.DebugAim());
        }
        if (aimT >= AIM_RUN) End(passed: true);
    }

    /// <summary>Sends frogs against two gunners with rockets. With a window this goes on until the stand is cleared.</summary>
    public void RocketFrogs()
    {
        if (!IsOpen) return;
        SetOrder(Duty.Hold);
        SetMode(Enemy.Drill.Free);
        var rockets = GunnerHead.Bodies.Find(static body => body.Arm == RobotParts.Weapon.Rockets);
        Gunner(FROG_BACK, rockets).Hp = Gunner(FROG_FRONT, rockets).Hp = STURDY;
        frogs.Clear();
        (frogT, frogNext, test) = (0, 0, FrogStep);
        Log.Info(Invariant($"Стенд ракет по лягушкам: ракетчики на {FROG_BACK} и {FROG_FRONT}, лягушки выходят с {FROG_OUT}"));
    }

    void FrogStep(float dt)
    {
        frogT += dt;
        frogNext -= dt;
        frogs.RemoveAll(frog => !frog.Lives() || !roster.Enemies.Contains(frog));
        if (frogs.Count < FROG_COUNT && frogNext <= 0)
        {
            frogNext = FROG_GAP;
            frogs.Add(Put(BeastParts.Frog.Make(), FROG_OUT + Dice.Range(-FROG_SPREAD, FROG_SPREAD)));
        }
        if (!App.Batch || frogT < FROG_RUN) return;
        Log.Info(Rocket.TraceSummary());
        End(passed: true);
    }
}
