namespace Tarnwel;

// Writes a line about a frame that took too long.
public sealed partial class FreezeTrap
{
    /// <summary>Milliseconds from which a step is named.</summary>
    const double STEP_NAMED_MS = 5;

    /// <summary>Nanoseconds from which a timed part of the frame is named.</summary>
    const int THING_NAMED_NS = 2_000_000;

    /// <summary>Maximum number of timed parts that a line names.</summary>
    const int THINGS_NAMED = 4;

    /// <summary>Freezes of the run without a known cause, and those caused by work that is known to be slow.</summary>
    int count, ownCount;

    /// <summary>
    /// Milliseconds of the longest freeze without a known cause. wasWorst: what "worst" was before the last such freeze, which
    /// doesn't count if it turns out to be the window's closing.
    /// </summary>
    double worst, wasWorst;

    /// <summary>Real time of the last freeze without a known cause, in Time.Ticks.</summary>
    long lastAt;

    /// <param name="ms">Length of the frame.</param>
    /// <param name="collections">Garbage collections in this frame.</param>
    /// <param name="middle">Those among them that went beyond the youngest generation.</param>
    /// <param name="full">Those that took in all generations.</param>
    /// <param name="grown">Bytes by which the heap grew in this frame.</param>
    /// <param name="heap">Bytes of the heap now.</param>
    void Report(double ms, int collections, int middle, int full, long grown, long heap)
    {
        bool known = own != null && ownMs > ms / 2;
        if (known) ownCount++;
        else (count, wasWorst, worst, lastAt) = (count + 1, worst, Math.Max(worst, ms), Time.Ticks);

        sb.Clear();
        if (own != null) sb.Append($"{(known ? "свой " : "")}[{own} {ownMs:0} мс] ");
        sb.Append($"фриз {ms:0} мс · скрипты {ScriptsMs:0} · тактов физики {fixedSteps} (их скрипты {fixedMs:0})");
        sb.Append($" · прочее {Math.Max(0, ms - ScriptsMs - fixedMs):0}");
        if (collections > 0)
            sb.Append(" · сборка мусора ").Append(full > 0 ? "полная" : middle > 0 ? "средняя" : "малая");
        sb.Append($" · память {(grown < 0 ? "" : "+")}{grown / MEGABYTE:0.0} МБ (всего {heap / MEGABYTE:0})");
        if (loads > 0) sb.Append($" · листов подгружено {loads}: ").Append(loaded).Append(loads > NAMES ? "…" : "");
        TellHalts();
        if (World.I.Lives()) TellWorld(World.I);
        else sb.Append(" · мира нет");
        if (App.DevelopmentBuild) TellThings();
        if (spots.Length > 0) sb.Append(" · места:").Append(spots);
        if (FrameProf.SlowMs > STEP_NAMED_MS) sb.Append($" · дольше всего: [{FrameProf.SlowStep}] {FrameProf.SlowMs:0} мс");
        sb.Append($" · кадр {Time.Frame}");
        WriteLine();
    }

    void TellHalts() => sb.Append(App.Focused ? "" : " · окно без фокуса").Append(Halt.Paused ? " · пауза" : "");

    void TellWorld(World w)
    {
        sb.Append($" · {Biomes.Current?.Key ?? "?"} сол {w.Day}{(w.IsNight ? " ночь" : " день")}");
        if (w.ViewsSplit) sb.Append(" · сплитскрин");
        sb.Append($" · тварей {w.Enemies.Count} роботов {w.Robots.Count}");
        if (Painter.I != null) sb.Append($" · примитивов {Painter.I.Pool}");
        TellPlayer(w, seat: 0);
        if (w.ViewsSplit) TellPlayer(w, seat: 1);
    }

    void TellPlayer(World w, int seat)
    {
        sb.Append($" · игрок {seat + 1}: ");
        if (w.PlayerOf(seat).Alive() is not { } body)
        {
            sb.Append("нет");
            return;
        }
        sb.Append(body switch { Astronaut => "космонавт", TitanPilot => "Титан", _ => "шагоход" });
        sb.Append($" @{Maths.RoundInt(body.X)}");
        if (body.Object.GetAbove<OrbitalPlatform>(inactiveToo: true) != null) sb.Append(" орбита");
        if (w.views[seat].Cam.Alive() is not { } cam) return;
        bool InView(Entity thing) => thing.Lives() && Math.Abs(thing.X - cam.Object.Position.X) < cam.HalfWidth;
        sb.Append($", в кадре тварей {w.Enemies.Count(InView)} роботов {w.Robots.Count(InView)}");
    }

    void TellThings()
    {
        sb.Append(" · по вещам:");
        int length = sb.Length;
        var slow = Counters.Markers.Where(thing => thing.Nanoseconds >= THING_NAMED_NS);
        foreach (var thing in slow.OrderByDescending(thing => thing.Nanoseconds).Take(THINGS_NAMED))
            sb.Append($" {thing.Name} {thing.Nanoseconds / 1e6:0} мс;");
        if (sb.Length == length) sb.Append($" нет дольше {THING_NAMED_NS / 1e6:0} мс");
    }
}
