namespace Tarnwel;

// Writes a line each minute about what made the garbage.
public sealed partial class FreezeTrap
{
    /// <summary>Bytes from which a slot of the profiler is named: a twentieth of a megabyte.</summary>
    const int SLOT_NAMED_BYTES = (1 << 20) / 20;

    /// <summary>Number of steps that are named, those with the most bytes.</summary>
    const int STEPS_NAMED = 12;

    sealed class CameraCost(string name)
    {
        public readonly string Name = name;
        public long Bytes;
        public int Renders;
    }

    /// <summary>Cost of each camera, by the id of its object. In that order the oldest comes first.</summary>
    readonly SortedList<int, CameraCost> cameras = [];

    /// <summary>Bytes by which the heap has grown in this minute (min): in all, while scripts ran, and after them.</summary>
    long minGrow, minScripts, minRest;

    /// <summary>Bytes of the heap when the scripts of the last frame had ended; −1 for none.</summary>
    long memScripts = -1;

    /// <summary>Bytes of the heap when a camera began to draw.</summary>
    long camMem;

    /// <summary>Garbage collections of the run until this minute began.</summary>
    int minGc;

    void CameraBegins(Camera camera) => camMem = Counters.HeapBytes;

    void CameraEnds(Camera camera)
    {
        long grown = Math.Max(0, Counters.HeapBytes - camMem);
        if (!cameras.TryGetValue(camera.Object.Id, out var cost)) cameras[camera.Object.Id] = cost = new(camera.Object.Name);
        cost.Renders++;
        cost.Bytes += grown;
    }

    void TellMinute()
    {
        sb.Clear();
        sb.Append($"минута: куча выросла на {minGrow / MEGABYTE:0.0} МБ");
        sb.Append($" · сборок мусора {Counters.Collections(generation: 0) - minGc}");
        sb.Append($" · всего {Counters.HeapBytes / MEGABYTE:0} МБ · за скриптами {minScripts / MEGABYTE:0.0} МБ");
        sb.Append($", после них (отрисовка, движок) {minRest / MEGABYTE:0.0} МБ · части, МБ:");
        for (int i = 0; i < FrameProf.Names.Length; i++)
            if (FrameProf.Bytes[i] > SLOT_NAMED_BYTES) sb.Append($" {FrameProf.Names[i]} {FrameProf.Bytes[i] / MEGABYTE:0.0}");
        sb.Append(" · камеры, МБ (кадров):");
        foreach (var cost in cameras.Values) sb.Append($" {cost.Name} {cost.Bytes / MEGABYTE:0.0} ({cost.Renders})");
        sb.Append(" · шаги, МБ:");
        foreach (var (step, bytes) in FrameProf.MemBy.OrderByDescending(step => step.Value).Take(STEPS_NAMED))
            sb.Append($" [{step}] {bytes / MEGABYTE:0.0}");
        WriteLine();

        cameras.Clear();
        FrameProf.MemBy.Clear();
        Array.Clear(FrameProf.Bytes);
        (minScripts, minRest, minGrow, minGc) = (0, 0, 0, Counters.Collections(generation: 0));
    }
}
