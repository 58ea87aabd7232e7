/*
 * Closes a measured stage by turning the raw sums gathered over its frames into averages,
 * percentiles and ranked lists. Close detaches the stage from cur, sets its length and frame
 * count, and adds it to the passport before the helpers fill in that same object. The frame count
 * must come first, because most helpers divide by it. Census comes last of them and sets skip,
 * which keeps its own cost out of the figures.
 */
namespace Tarnwel;

// Turns a stage's frames into its figures in the passport, which is the run's report.
public sealed partial class Bench
{
    /// <summary>Maximum number of entries in each of a stage's lists.</summary>
    const int THINGS = 60, SCRIPTS = 60, STEPS = 90, CENSUS = 30;

    /// <summary>Ends the open stage, and adds its figures to the passport.</summary>
    void Close()
    {
        var stage = cur;
        cur = null;
        (stage.seconds, stage.frames) = ((float)InStep, ms.Count);
        pass.stages.Add(stage);
        // A stage without frames stays in the passport with its figures unset; MeasureFrames would
        // fail on an empty list.
        if (stage.frames == 0) return;
        MeasureFrames(stage, ms);
        Average(stage);
        ListParts(stage);
        ListThings(stage);
        Census(stage);
        Log.Info($"Контрольный прогон: «{stage.title}» — " +
            $"кадр {stage.avgMs:0.00} мс ({stage.fps:0} к/с), 1 % худших {stage.fpsLow1:0} к/с, " +
            $"главный поток {stage.cpuMainMs:0.00}, отрисовка {stage.cpuRenderMs:0.00}, видеокарта {stage.gpuMs:0.00}, " +
            $"аллокаций {stage.allocKbPerFrame:0.0} КБ за кадр");
    }

    /// <summary>Sorts the frames by their length, and reads the average, the percentiles and the frame rates.</summary>
    internal static void MeasureFrames(Stage stage, List<float> ms)
    {
        // Picks the nearest rank, so the list must be sorted and not empty: with 101 frames, a
        // share of 0.95 reads index 95.
        float At(double share) => ms[(int)Math.Round((ms.Count - 1) * share)];
        static float Rate(float frameMs) => frameMs > 0 ? 1000 / frameMs : 0;
        // Sorts the caller's list in place. The percentiles, the maximum and the slowest hundredth
        // all rely on this order; 250 frames give the 2 longest, and fewer than 200 give just one.
        ms.Sort();
        (stage.avgMs, stage.p50Ms, stage.p95Ms, stage.p99Ms, stage.maxMs) = (ms.Average(), At(0.5), At(0.95), At(0.99), ms[^1]);
        (stage.fps, stage.fpsLow1) = (Rate(stage.avgMs), Rate(ms.TakeLast(Math.Max(1, ms.Count / 100)).Average()));
    }

    static float Mean(double all, int frames) => frames > 0 ? (float)(all / frames) : 0;

    void Average(Stage stage)
    {
        // Timings are divided by the frames that delivered them, not by all frames, or missing
        // ones would pull the means down.
        int n = stage.frames, timed = sum.TimingFrames;
        pass.timings |= timed > 0;
        (stage.cpuMainMs, stage.cpuRenderMs) = (Mean(sum.CpuMain, timed), Mean(sum.CpuRender, timed));
        (stage.gpuMs, stage.presentWaitMs) = (Mean(sum.Gpu, sum.GpuFrames), Mean(sum.Wait, timed));
        (stage.allocKbPerFrame, stage.scriptsMs) = (Mean(sum.Alloc / 1024, n), Mean(sum.Scripts, n));
        stage.gcCount = Counters.Collections(generation: 0) - gcAt;
        (stage.drawCalls, stage.batches, stage.setPass) = (Mean(sum.Draws, n), Mean(sum.Batches, n), Mean(sum.SetPass, n));
        (stage.enemies, stage.robots) = (Mean(sum.Enemies, n), Mean(sum.Robots, n));
        (stage.coop, stage.split) = (Mean(sum.Coop, n), Mean(sum.Split, n));
    }

    static void ListParts(Stage stage)
    {
        Part Of(string name, double allMs) => new() { name = name, ms = Mean(allMs, stage.frames) };
        stage.parts = [.. FrameProf.Names.Zip(FrameProf.Total, Of)];
        stage.steps = [.. FrameProf.MsBy.Select(step => Of(step.Key, step.Value)).OrderByDescending(step => step.ms).Take(STEPS)];
    }

    void ListThings(Stage stage)
    {
        // Names are looked up by position in thingSum, so this must happen before filtering and
        // sorting. Nanoseconds become milliseconds.
        var things = thingSum.Select((ns, i) => new Part { name = FreezeTrap.ThingName(i), ms = Mean(ns / 1e6, stage.frames) })
            .Where(thing => thing.ms > 0).OrderByDescending(thing => thing.ms).ToList();
        // Taken from the full list, so scripts ranked below the THINGS limit still count in
        // scriptsInvokeMs.
        var scripts = things.FindAll(thing => thing.name.EndsWith("[Invoke]"));
        stage.things = [.. things.Take(THINGS)];
        stage.scripts = [.. scripts.Take(SCRIPTS).Select(script => new Part { name = ScriptName(script.name), ms = script.ms })];
        stage.scriptsInvokeMs = scripts.Sum(script => script.ms);
    }

    /// <summary>Shortens a marker such as "Tarnwel!::Robot.OnFrame() [Invoke]" to "Robot.OnFrame".</summary>
    static string ScriptName(string marker)
    {
        // Without a "!" IndexOf gives −1, so the slice starts at 0 and keeps the whole marker.
        string name = marker[(marker.IndexOf('!') + 1)..].TrimStart(':');
        return name.IndexOf('(') is > 0 and var end ? name[..end] : name;
    }

    void Census(Stage stage)
    {
        var kinds = ScriptCensus.Take(earlyToo: true);
        // Sums all kinds, while the list below is cut to CENSUS entries.
        stage.updaters = kinds.Sum(kind => kind.Value);
        stage.census = [.. kinds.Take(CENSUS).Select(kind => new Count { name = kind.Key, n = kind.Value })];

        // All this work makes the next frame slow, so that one is left out.
        skip = 1;
    }
}
