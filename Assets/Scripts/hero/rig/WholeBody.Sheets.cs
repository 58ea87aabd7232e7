namespace Tarnwel;

// The drawings of a walker. The legs have no glass, so they are never painted.
public sealed partial class WholeBody
{
    /// <summary>Ends of the sheets' names, one for each height from which the walker can start.</summary>
    static readonly string[] START = ["_start_up", "_start_mid", "_start_down"];

    // Names that end in L are those of the legs.
    Sprite[] walk, idle, pilot, walkL, idleL;
    Sprite[][] stop, start, stopL, startL;

    string StopName(int i) => $"_stop_{i * Sheet.StopEvery:00}";

    void LoadLegs()
    {
        string prefix = Sheet.Prefix + "_legs";
        walkL = Tex.Frames(prefix + "_walk");
        idleL = Tex.Frames(prefix + "_idle");
        stopL = Many(Sheet.StopReal.Length, i => Tex.Frames(prefix + StopName(i)));
        startL = Many(START.Length, i => Tex.Frames(prefix + START[i]));
    }

    void LoadPainted()
    {
        walk = Body("_walk");
        idle = Body("_idle");
        stop = Many(Sheet.StopReal.Length, i => Body(StopName(i)));
        start = Many(START.Length, i => Body(START[i]));
        pilot = GlassPaint.Helmet(Sheet.Prefix + "_pilot", glass) ?? [];
    }

    Sprite[] Body(string name) => GlassPaint.Frames(Sheet.Prefix + name, glass) ?? [];

    static Sprite[][] Many(int count, Func<int, Sprite[]> load)
    {
        var sheets = new Sprite[count][];
        for (int i = 0; i < count; i++) sheets[i] = load(i);
        return sheets;
    }
}
