using System.Globalization;
using System.Text;

namespace Tarnwel;

/// <summary>
/// Launch key --packleak: carries every backpack through a minute of walking, jerking and one long jump while energy
/// comes and goes, and tells how many grains have leaked out or lie in each other.
/// </summary>
public static class PackLeakTest
{
    const string KEY = "--packleak";

    /// <summary>Seconds of a step, and the number of steps.</summary>
    const float TICK = 1 / 60f;
    const int TICKS = 3600;

    /// <summary>Pixels per second at which the carrier walks, and by which its speed changes each second.</summary>
    const float SPEED = 210, PUSH = 900;

    /// <summary>Pixels of the long jump.</summary>
    const float JUMP = 2600;

    /// <summary>Ticks at which the grains are counted: before the jump, after it, and at the end.</summary>
    static readonly int[] LOOKS = [1740, 1920, TICKS - 1];

    [OnStart(SceneStart.After)]
    public static void Run()
    {
        if (!App.Args.Contains(KEY)) return;
        var host = new SceneObject("PackLeak");
        foreach (var shape in PackShape.Tests)
        {
            Scenario(host, shape, "ходит и скачет", frantic: false);
            Scenario(host, shape, "дёргается и скачет", frantic: true);
            Backpack.JumpGuard = false;
            Scenario(host, shape, "дёргается и скачет, скачок толкает зёрна", frantic: true);
            Backpack.JumpGuard = true;
        }
        App.Quit();
    }

    static void Scenario(SceneObject host, PackShape shape, string what, bool frantic)
    {
        var pack = new Backpack(host, shape, sortOrder: 0, seed: 7);
        pack.Settle(energy: 6);
        pack.AddPart(MemoryPlank.PLANK_KIND);
        var report = new StringBuilder($"Рюкзак-утечка, «{shape.Title}», {what}:");
        float t = 0, x = 0, v = 0;
        int facing = 1;
        for (int i = 0; i < TICKS; i++)
        {
            t += TICK;
            float wanted = Wanted(Maths.Repeat(t, 6));
            // Instead of walking to the left, a frantic carrier turns round again and again.
            if (frantic) wanted *= facing;
            v = Maths.Toward(v, wanted, PUSH * TICK);
            if (Math.Abs(v) > 4) facing = Math.Sign(v);
            x += v * TICK;
            if (At(t, 30)) x += JUMP;
            pack.Carry(TICK, new(x, 0), facing);
            // One gram comes in per second. At second 20, four go out at once instead.
            if (At(t, 20)) pack.Spend(4);
            else pack.Pour(TICK);
            pack.Tick(TICK);
            if (LOOKS.Contains(i)) report.Append(CultureInfo.InvariantCulture, $"\n  {t:0} с: {Stats(pack)}");
        }
        Log.Info(report.ToString());
        pack.Destroy();
    }

    /// <summary>Returns the carrier's wanted speed: he walks to the right, stops, walks to the left, and stops again.</summary>
    /// <param name="phase">Seconds since he last set out to the right, 0 to 6.</param>
    static float Wanted(float phase) => phase < 2.5f ? SPEED : phase is >= 3 and < 5.5f ? -SPEED : 0;

    /// <summary>Whether the step that has led to t ends at this second.</summary>
    static bool At(float t, float second) => Math.Abs(t - second) < TICK / 2;

    static string Stats(Backpack pack)
    {
        // Grains are two pixels wide: nearer than 1.5 to each other, one lies in the other.
        var grains = pack.Sim.Grains;
        int outside = grains.Count(g => pack.Sim.Sdf(g.P.X, g.P.Y) > 0.1f), stacked = 0;
        for (int i = 0; i < grains.Count; i++)
            for (int j = i + 1; j < grains.Count; j++)
                if (Math.Abs(grains[i].P.X - grains[j].P.X) < 1.5f && Math.Abs(grains[i].P.Y - grains[j].P.Y) < 1.5f) stacked++;
        var line = new StringBuilder();
        line.Append(CultureInfo.InvariantCulture,
            $"зёрен {grains.Count}, запас {pack.Energy:0.00}, вне полости {outside}, друг на друге {stacked}");
        if (pack.Sim.Squeezed) line.Append(", сжата");
        if (pack.Full) line.Append(", полон");
        if (!pack.Room) line.Append(", горловина занята");
        return line.ToString();
    }
}
