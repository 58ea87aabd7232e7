using static Tarnwel.GameInput;

namespace Tarnwel;

// The bench under the tree, for one or for two.
public sealed partial class PlatformVisit
{
    /// <summary>Seconds to sit down or stand up.</summary>
    const float SIT_TIME = 0.6f;

    /// <summary>Pixels from the bench within which a press makes the visitor sit down.</summary>
    const float BENCH_REACH = 10;

    /// <summary>Pixels from the bench's middle to the seat on either half.</summary>
    const float BENCH_PAIR = 4;

    /// <summary>Pixels per second at which a sitting visitor slides to his seat.</summary>
    const float BENCH_SLIDE = 12;

    /// <summary>Seconds between two glances of a sitting visitor, at least and at most.</summary>
    const float LOOK_GAP_MIN = 2.5f, LOOK_GAP_MAX = 5;

    /// <summary>The glances around: frames of the sitting sheet, and the seconds that each is shown.</summary>
    static readonly (int Frame, float Time)[][] LOOKS = [[(1, 0.12f), (2, 1.4f), (1, 0.12f)], [(3, 1.2f)]];

    /// <summary>The visitor's half of the bench: −1 left, 1 right, 0 when he has it to himself.</summary>
    int benchSide;

    readonly Glances glances = new(LOOKS, LOOK_GAP_MIN, LOOK_GAP_MAX);

    /// <summary>Whether the visitor sits on the bench, sits down or gets up.</summary>
    public bool SitsOnBench => state is State.Sit or State.Seated or State.Stand;

    /// <summary>Like SitsOnBench, but already true on the visitor's way to the bench.</summary>
    public bool OnBench => SitsOnBench || state == State.ToBench;

    PlatformVisit BenchMate => Other is { OnBench: true } other && other.lounge == lounge ? other : null;

    /// <summary>Whether a partner on the bench has moved over to his half. True without a partner.</summary>
    bool MateSettled => BenchMate is not { SitsOnBench: true } mate || Math.Abs(mate.x - mate.BenchSeat()) <= TOUCH;

    /// <summary>
    /// Chooses the visitor's half of the bench, and returns his place there. Of two, the one who sat down first keeps the right
    /// half.
    /// </summary>
    float BenchSeat()
    {
        if (BenchMate is not { } mate) benchSide = 0;
        else if (benchSide == 0 && mate.benchSide != 0) benchSide = -mate.benchSide;
        else if (benchSide == 0)
        {
            bool first = SitsOnBench == mate.SitsOnBench ? seat == 0 : SitsOnBench;
            benchSide = first ? 1 : -1;
        }
        return lounge.BenchX + benchSide * BENCH_PAIR;
    }

    void WalkToBench(float dt)
    {
        if (!WalkTo(dt, BenchSeat(), lounge.Floor) || !MateSettled) return;
        face = -1;
        glances.Rest(now: 0, LOOK_GAP_MIN);
        GameStats.Mark("bench");
        if (BenchMate is { SitsOnBench: true }) Achievements.Grant("bench_two", Achievements.ANYBODY);
        Sfx.At("bench_sit", x, y);
        Go(State.Sit, "космонавт сел на лавочку");
    }

    void UseBench(float dt)
    {
        if (state != State.Stand) x = Maths.Toward(x, BenchSeat(), BENCH_SLIDE * dt);
        if (state != State.Seated)
        {
            if (stepT >= SIT_TIME) Go(state == State.Sit ? State.Seated : State.Dome);
        }
        else if (WantsOut(Ctl.EnterPressed()))
        {
            Sfx.At("bench_stand", x, y);
            Go(State.Stand);
        }
    }

    /// <summary>
    /// Returns whether the visitor wants to get up: by the key for that, or by one to either side. Uses up the press.
    /// </summary>
    /// <param name="pressed">Whether the key for that has just been pressed.</param>
    bool WantsOut(bool pressed)
    {
        if (!pressed && !Ctl.Pressed(Command.Left) && !Ctl.Pressed(Command.Right)) return false;
        Ctl.EatEnter();
        return true;
    }
}
