namespace Tarnwel;

// Adds up the figures of each frame while a stage of the benchmark is open.
public sealed partial class Bench
{
    /// <summary>Milliseconds from which a frame counts as a freeze, and as a drop.</summary>
    const float FREEZE_MS = 50, DROP_MS = 25;

    /// <summary>Number of the slowest frames that a stage lists.</summary>
    const int SPIKES = 12;

    /// <summary>Figures of the open stage, added up over its frames.</summary>
    struct Sums
    {
        /// <summary>
        /// Milliseconds of all work on the processor, of drawing alone, of the graphics card, of waiting for the display, and of the
        /// scripts.
        /// </summary>
        public double CpuMain, CpuRender, Gpu, Wait, Scripts;

        /// <summary>Bytes allocated, and numbers of draw calls, of batches (see Counters) and of changes of material.</summary>
        public double Alloc, Draws, Batches, SetPass;
        public double Enemies, Robots;

        /// <summary>Frames with two players at this machine, and those of them with a view for each.</summary>
        public double Coop, Split;

        /// <summary>Frames whose processor times are known, and those of them with the graphics card's.</summary>
        public int TimingFrames, GpuFrames;
    }

    /// <summary>The report of the whole run.</summary>
    readonly Passport pass = new();

    /// <summary>Milliseconds of each frame of the open stage.</summary>
    readonly List<float> ms = new(8192);

    /// <summary>Nanoseconds that each thing timed by FreezeTrap has taken in the open stage.</summary>
    readonly List<double> thingSum = [];

    /// <summary>The stage that is being measured; null between two stages.</summary>
    Stage cur;
    Sums sum;

    /// <summary>Bytes that the run had allocated by the last frame.</summary>
    long allocAt;

    /// <summary>Number of garbage collections in the whole run, when the stage began and at the last frame.</summary>
    int gcAt, spikeGc;

    /// <summary>Number of frames still to be left out, because the bench itself makes them slow.</summary>
    int skip;

    /// <summary>Begins a stage with empty sums.</summary>
    /// <param name="key">Name of the stage in the report's file; title is the one that people read.</param>
    void Open(Step next, string key, string title)
    {
        Go(next);
        (cur, sum) = (new() { key = key, title = title }, default);
        ms.Clear();
        thingSum.Clear();
        Array.Clear(FrameProf.Total);
        FrameProf.MsBy.Clear();
        allocAt = Counters.AllocatedBytes;
        gcAt = spikeGc = Counters.Collections(0);
    }

    void Sample(double seconds, World w)
    {
        if (cur == null) return;
        long allocated = Counters.AllocatedBytes - allocAt;
        bool collected = Counters.Collections(0) != spikeGc;
        (allocAt, spikeGc) = (allocAt + allocated, Counters.Collections(0));
        if (skip > 0)
        {
            skip--;
            return;
        }
        float took = (float)(seconds * 1000);
        ms.Add(took);
        if (!App.Focused) cur.unfocusedS += (float)seconds;
        if (took > FREEZE_MS) cur.freezes++;
        else if (took > DROP_MS) cur.drops++;
        if (took > DROP_MS) KeepSpike(took, collected);
        sum.Alloc += allocated;
        AddEngine(Counters.LastFrame);
        AddTrap();
        sum.Enemies += w.Enemies.Count;
        sum.Robots += w.Robots.Count;
        if (!World.LocalViews) return;
        sum.Coop++;
        if (w.ViewsSplit) sum.Split++;
    }

    /// <summary>Puts a frame on the stage's list of slowest frames, if it is slow enough.</summary>
    /// <param name="took">Milliseconds of the frame.</param>
    /// <param name="collected">Whether garbage was collected in it.</param>
    void KeepSpike(float took, bool collected)
    {
        var spikes = cur.spikes;
        int at = 0;
        while (at < spikes.Count && spikes[at].ms >= took) at++;
        if (at >= SPIKES) return;
        spikes.Insert(at, new()
        {
            ms = took, step = FrameProf.LastSlowStep ?? "", stepMs = (float)FrameProf.LastSlowMs, gc = collected,
        });
        if (spikes.Count > SPIKES) spikes.RemoveAt(SPIKES);
    }

    void AddEngine(in FrameFigures last)
    {
        sum.Draws += last.Draws;
        sum.Batches += last.Batches;
        sum.SetPass += last.MaterialChanges;
        if (float.IsNaN(last.RenderMs + last.WaitMs)) return;
        sum.TimingFrames++;
        sum.CpuMain += last.CpuMs;
        sum.CpuRender += last.RenderMs;
        sum.Wait += last.WaitMs;
        if (float.IsNaN(last.GpuMs)) return;
        sum.GpuFrames++;
        sum.Gpu += last.GpuMs;
    }

    /// <summary>Adds what the watch for freezes has measured in the scripts.</summary>
    void AddTrap()
    {
        if (FreezeTrap.I == null) return;
        sum.Scripts += FreezeTrap.I.ScriptsMs;
        while (thingSum.Count < FreezeTrap.ThingCount) thingSum.Add(0);
        for (int i = 0; i < thingSum.Count; i++) thingSum[i] += FreezeTrap.ThingNs(i);
    }
}
