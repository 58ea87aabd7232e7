namespace Tarnwel;

// The passport, a run's report, as it is written. The names and the order of the fields are those of the file. Milliseconds are
// those of a frame.
public sealed partial class Bench
{
    [Serializable]
    public sealed class Passport
    {
        /// <summary>Version of the file's format.</summary>
        public int format = 1;
        public string date, build, device, cpu, gpu, os, api;
        public int cores, ramMb, vramMb, width, height;
        public float refreshHz;

        /// <summary>
        /// timings: the times of CPU and GPU could be measured. save: the party that is shipped for benchmarks was found.
        /// </summary>
        public bool timings, save;
        public bool development;

        /// <summary>How allocations were measured, in words.</summary>
        public string allocBy;
        public List<Stage> stages = [];
    }

    [Serializable]
    public sealed class Stage
    {
        public string key, title;
        public float seconds;
        public int frames;

        /// <summary>fps: frames per second, on average. fpsLow1: those in the slowest hundredth of the frames.</summary>
        public float avgMs, p50Ms, p95Ms, p99Ms, maxMs, fps, fpsLow1;

        /// <summary>
        /// Averages. presentWaitMs: waiting for the display. scriptsMs: from a frame's beginning to the end of its late pass.
        /// </summary>
        public float cpuMainMs, cpuRenderMs, gpuMs, presentWaitMs, scriptsMs, allocKbPerFrame;

        /// <summary>Garbage collections, frames above 50 ms, and those between 25 and 50 ms.</summary>
        public int gcCount, freezes, drops;

        /// <summary>
        /// unfocusedS: seconds without the focus. The others are average numbers in a frame; setPass counts changes of material.
        /// </summary>
        public float unfocusedS, drawCalls, batches, setPass, enemies, robots;

        /// <summary>Shares of all frames: those with two players at this machine, and those with a view for each of them.</summary>
        public float coop, split;

        /// <summary>All large parts of the game, such as the robots or the hero: the slots of FrameProf.</summary>
        public List<Part> parts = [];

        /// <summary>The slowest of everything that the engine times in a frame; empty unless in a development build.</summary>
        public List<Part> things = [];

        /// <summary>The slowest methods of the game that the engine calls in each frame, from the same list as things.</summary>
        public List<Part> scripts = [];

        /// <summary>Time taken by all these methods together; 0 unless in a development build.</summary>
        public float scriptsInvokeMs;

        /// <summary>The slowest small steps of the game's code, by the names that it gives FrameProf.</summary>
        public List<Part> steps = [];
        public List<Spike> spikes = [];

        /// <summary>Number of components that are called in every frame.</summary>
        public int updaters;

        /// <summary>The classes that have most of these components.</summary>
        public List<Count> census = [];
    }

    [Serializable]
    public sealed class Part
    {
        public string name;
        public float ms;
    }

    /// <summary>One of the slowest frames, with its slowest step and whether garbage was collected in it.</summary>
    [Serializable]
    public sealed class Spike
    {
        public float ms, stepMs;
        public string step;
        public bool gc;
    }

    [Serializable]
    public sealed class Count
    {
        public string name;
        public int n;
    }
}
