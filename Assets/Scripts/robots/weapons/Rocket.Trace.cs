using System.Globalization;

namespace Tarnwel;

// Writes into the log how well rockets hit creatures that leap.
public partial class Rocket
{
    /// <summary>True to log and count the rockets at creatures that don't fly. Only the stand with leaping ones sets it.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool Trace;

    /// <summary>
    /// Rockets that burst while their target was alive, and those of them that hit it; then the same for targets that were off the
    /// ground at the launch. Rockets that chance made miss don't count.
    /// </summary>
    [Party] static int traceShots, traceHits, traceAloft, traceAloftHits;

    /// <summary>traced: this rocket is counted. traceUp: its target was off the ground. traceOff: chance made it miss.</summary>
    bool traced, traceUp, traceOff;

    public static string TraceSummary() =>
        $"Ракеты по лягушкам (без промаха жребием): долетело {traceShots}, попало {traceHits}; " +
        $"из них пущено в прыжок {traceAloft}, попало {traceAloftHits}";

    static string Px(float v) => v.ToString("F0", CultureInfo.InvariantCulture);

    /// <param name="ahead">World x at which the target is expected when the rocket lands.</param>
    /// <param name="aim">World x at which the rocket aims.</param>
    /// <param name="off">Whether chance makes the rocket miss.</param>
    void TraceLaunch(Enemy target, float ahead, float aim, bool off)
    {
        (traced, traceUp, traceOff) = (true, target.Pos.Y > 0.5f, off);
        // Where the rocket would aim if the target simply went on at its present speed.
        float at = target.X + aimDx, plain = at + target.Vx * FlightTime(at - from.X);
        Log.Info($"Ракета: пуск по {target.GetType().Name}{(traceUp ? " в прыжке" : " на грунте")} x={Px(target.X)} " +
            $"h={Px(target.Pos.Y)} → упреждение {Px(ahead)}, прицел {Px(aim)}{(off ? " (промах жребием)" : "")}; " +
            $"прежнее упреждение дало бы {Px(plain)} на высоте {Px(target.Pos.Y + target.AimHeight)}");
    }

    void TraceBurst(Vector2 at, Enemy hit)
    {
        if (!prey.Lives()) return;
        bool got = hit == prey;
        if (!traceOff)
        {
            traceShots++;
            if (got) traceHits++;
            if (traceUp) traceAloft++;
            if (traceUp && got) traceAloftHits++;
        }
        Log.Info($"Ракета: разрыв x={Px(at.X)} h={Px(at.Y)}, тварь x={Px(prey.X)} h={Px(prey.Pos.Y)}, " +
            $"мимо на {Px(Math.Abs(at.X - prey.X))}{(got ? " — попала" : " — нет")}");
    }
}
