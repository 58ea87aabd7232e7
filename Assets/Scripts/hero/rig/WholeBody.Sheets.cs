namespace Tarnwel;

// The drawings of a walker. The legs have no glass, so they are never painted.
public sealed partial class WholeBody
{
    /// <summary>Ends of the sheets' names, one for each height of the swaying hull from which the walker can start.</summary>
    static readonly string[] START = ["_start_up", "_start_mid", "_start_down"];

    /// <summary>
    /// Names of the whole walker's sheets. A frame's glass is painted when it is first shown: all at once would hold the game up
    /// for a moment whenever a player comes in or chooses a colour.
    /// </summary>
    readonly string walk, idle;
    readonly string[] stop, start;

    /// <summary>The pilot's helmet.</summary>
    Sprite[] pilot;

    // The drawings of the legs, both of them: L stands for legs, not for left.
    Sprite[] walkL, idleL;
    Sprite[][] stopL, startL;

    /// <summary>End of the name of the sheet that stops a walk at its frame i × StopEvery.</summary>
    string StopName(int i) => $"_stop_{i * Sheet.StopEvery:00}";

    void LoadLegs()
    {
        string prefix = Sheet.Prefix + "_legs";
        walkL = Tex.Frames(prefix + "_walk");
        idleL = Tex.Frames(prefix + "_idle");
        stopL = Many(Sheet.StopReal.Length, i => Tex.Frames(prefix + StopName(i)));
        startL = Many(START.Length, i => Tex.Frames(prefix + START[i]));
    }

    void LoadHelmet() => pilot = GlassPaint.Helmet(Sheet.Prefix + "_pilot", glass) ?? [];

    /// <summary>Returns a frame of the whole walker, legs included, with the glass in the player's colour.</summary>
    Sprite Frame(string sheet, int k) => GlassPaint.Frame(sheet, k, glass);

    static T[] Many<T>(int count, Func<int, T> make)
    {
        var made = new T[count];
        for (int i = 0; i < count; i++) made[i] = make(i);
        return made;
    }
}
