namespace Tarnwel;

// Turns a stage's frames into its figures in the passport.
public sealed partial class Bench
{
    /// <summary>Most entries in each of a stage's lists.</summary>
    const int THINGS = 60, SCRIPTS = 60, STEPS = 90, CENSUS = 30;

    void Close()
    {
        var s = cur;
        cur = null;
        (s.seconds, s.frames) = ((float)InStep, ms.Count);
        pass.stages.Add(s);
        if (s.frames == 0) return;
        Rank(s, ms);
        Average(s);
        ListParts(s);
        ListThings(s);
        Census(s);
        Log.Info($"Контрольный прогон: «{s.title}» — кадр {s.avgMs:0.00} мс ({s.fps:0} к/с), 1 % худших {s.fpsLow1:0} к/с, " +
            $"главный поток {s.cpuMainMs:0.00}, отрисовка {s.cpuRenderMs:0.00}, видеокарта {s.gpuMs:0.00}, " +
            $"аллокаций {s.allocKbPerFrame:0.0} КБ за кадр");
    }

    /// <summary>Sorts the frames by their length, and reads the average, the percentiles and the frame rates.</summary>
    internal static void Rank(Stage s, List<float> ms)
    {
        float At(double share) => ms[(int)Math.Round((ms.Count - 1) * share)];
        static float Rate(float frameMs) => frameMs > 0 ? 1000 / frameMs : 0;
        ms.Sort();
        (s.avgMs, s.p50Ms, s.p95Ms, s.p99Ms, s.maxMs) = (ms.Average(), At(0.5), At(0.95), At(0.99), ms[^1]);
        (s.fps, s.fpsLow1) = (Rate(s.avgMs), Rate(ms.TakeLast(Math.Max(1, ms.Count / 100)).Average()));
    }

    static float Mean(double all, int frames) => frames > 0 ? (float)(all / frames) : 0;

    void Average(Stage s)
    {
        int n = s.frames, timed = sum.TimingFrames;
        pass.timings |= timed > 0;
        (s.cpuMainMs, s.cpuRenderMs) = (Mean(sum.CpuMain, timed), Mean(sum.CpuRender, timed));
        (s.gpuMs, s.presentWaitMs) = (Mean(sum.Gpu, sum.GpuFrames), Mean(sum.Wait, timed));
        (s.allocKbPerFrame, s.scriptsMs) = (Mean(sum.Alloc / 1024, n), Mean(sum.Scripts, n));
        s.gcCount = Counters.Collections(0) - gcAt;
        (s.drawCalls, s.batches, s.setPass) = (Mean(sum.Draws, n), Mean(sum.Batches, n), Mean(sum.SetPass, n));
        (s.enemies, s.robots) = (Mean(sum.Enemies, n), Mean(sum.Robots, n));
        (s.coop, s.split) = (Mean(sum.Coop, n), Mean(sum.Split, n));
    }

    static void ListParts(Stage s)
    {
        Part Of(string name, double allMs) => new() { name = name, ms = Mean(allMs, s.frames) };
        s.parts = [.. FrameProf.Names.Zip(FrameProf.Total, Of)];
        s.steps = [.. FrameProf.MsBy.Select(step => Of(step.Key, step.Value)).OrderByDescending(step => step.ms).Take(STEPS)];
    }

    void ListThings(Stage s)
    {
        var things = thingSum.Select((ns, i) => new Part { name = FreezeTrap.ThingName(i), ms = Mean(ns / 1e6, s.frames) })
            .Where(thing => thing.ms > 0).OrderByDescending(thing => thing.ms).ToList();
        var scripts = things.FindAll(thing => thing.name.EndsWith("[Invoke]"));
        s.things = [.. things.Take(THINGS)];
        s.scripts = [.. scripts.Take(SCRIPTS).Select(script => new Part { name = ScriptName(script.name), ms = script.ms })];
        s.scriptsInvokeMs = scripts.Sum(script => script.ms);
    }

    /// <summary>Shortens a marker such as "Tarnwel!::Robot.OnFrame() [Invoke]" to "Robot.OnFrame".</summary>
    static string ScriptName(string marker)
    {
        string name = marker[(marker.IndexOf('!') + 1)..].TrimStart(':');
        return name.IndexOf('(') is > 0 and var end ? name[..end] : name;
    }

    void Census(Stage s)
    {
        var kinds = ScriptCensus.Take(fixedToo: true);
        s.updaters = kinds.Sum(kind => kind.Value);
        s.census = [.. kinds.Take(CENSUS).Select(kind => new Count { name = kind.Key, n = kind.Value })];

        // All this work makes the next frame slow, so that one is left out.
        skip = 1;
    }
}
