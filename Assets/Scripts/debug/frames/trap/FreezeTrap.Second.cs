namespace Tarnwel;

// Writes a line about each second that held a slow frame, and a census after the first seconds.
public sealed partial class FreezeTrap
{
    /// <summary>Seconds after the start at which the scripts are counted.</summary>
    const int CENSUS_AT = 10;

    /// <summary>Classes that the census names, the most numerous ones.</summary>
    const int CENSUS_CLASSES = 25;

    const int MINUTE = 60;

    /// <summary>Timestamp at which this second began.</summary>
    long secAt;

    /// <summary>Bytes allocated in this second, and by which the heap grew. Frames in which it shrank count as 0.</summary>
    long secAlloc, secGrow;

    /// <summary>This second's frames, slow frames and garbage collections.</summary>
    int secFrames, secSlow, secGc;

    /// <summary>Seconds since the start.</summary>
    int seconds;

    /// <summary>
    /// Milliseconds of this second's frames: all together, the longest one, their scripts, and their early steps, which the log
    /// calls physics.
    /// </summary>
    double secSum, secMax, secScripts, secFixed;

    /// <summary>
    /// Adds a frame to the sums of the present second. The sums are logged at the second's end if one of its frames was slow.
    /// </summary>
    /// <param name="now">Timestamp of the frame's end.</param>
    /// <param name="ms">Length of the frame in milliseconds.</param>
    /// <param name="gcs">Garbage collections during the frame.</param>
    void Second(long now, double ms, int gcs)
    {
        if (secAt == 0) secAt = now;
        secFrames++;
        secSum += ms;
        secMax = Math.Max(secMax, ms);
        secGc += gcs;
        secScripts += ScriptsMs;
        secFixed += fixedMs;
        secAlloc += Counters.LastFrame.AllocatedBytes;
        if (ms > SLOW_MS) secSlow++;
        if (now - secAt < Time.TicksPerSecond) return;

        if (secSlow > 0) TellSecond();
        // The minute's sum.
        minGrow += secGrow;
        secAt = now;
        secAlloc = secGrow = secFrames = secSlow = secGc = 0;
        secSum = secMax = secScripts = secFixed = 0;
        Array.Clear(FrameProf.Ms);
        if (++seconds % MINUTE == 0) TellMinute();
        if (seconds == CENSUS_AT) Census();
    }

    void TellSecond()
    {
        double n = secFrames;
        sb.Clear();
        sb.Append($"секунда: кадров {secFrames} · средний {secSum / n:0.0} мс · худший {secMax:0} мс · медленных {secSlow}");
        sb.Append($" · в среднем скрипты {secScripts / n:0.0} · физика {secFixed / n:0.0}");
        sb.Append($" · прочее {Math.Max(0, secSum - secScripts - secFixed) / n:0.0}");
        if (secGc > 0) sb.Append($" · сборок мусора {secGc}");
        sb.Append($" · выделено за кадр {secAlloc / n / 1024:0} КБ · куча выросла на {secGrow / 1024.0:0} КБ за секунду");
        sb.Append(" · части, мс за кадр:");
        for (int i = 0; i < FrameProf.Names.Length; i++)
            sb.Append($"{(i > 0 ? "," : "")} {FrameProf.Names[i]} {FrameProf.Ms[i] / n:0.0}");
        TellHalts();
        if (World.I.Alive() is { } w)
            sb.Append($" · тварей {w.Enemies.Count} роботов {w.Robots.Count}{(w.ViewsSplit ? " · сплитскрин" : "")}");
        WriteLine();
    }

    /// <summary>Logs the display, and how many scripts of each class are updated in every frame.</summary>
    void Census()
    {
        sb.Clear();
        sb.Append($"экран {Display.CurrentMode.Rate:0.00} Гц, {Display.Width}×{Display.Height}");
        sb.Append(Display.VSync > 0 ? ", синхронизация включена" : ", синхронизация выключена");
        sb.Append(FramePace.Locked ? ", ровный шаг держится" : ", ровный шаг не держится");
        sb.Append(" · перепись скриптов с обновлением:");
        sb.AppendJoin(',', ScriptCensus.Take(earlyToo: false).Take(CENSUS_CLASSES).Select(kind => $" {kind.Key} {kind.Value}"));
        WriteLine();
    }
}
