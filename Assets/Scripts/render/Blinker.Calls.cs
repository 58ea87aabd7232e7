namespace Tarnwel;

// Which jobs have a robot outdoors, and the click of a lamp that begins to call one.
public static partial class Blinker
{
    /// <summary>Frames without a call after which a lamp's next call makes a sound again.</summary>
    const int LIT_GAP = 4;

    /// <summary>The jobs that some robot outdoors has, one bit each, and the frame in which they were counted; −1 before.</summary>
    [Lasting(Because.SCRATCH)] static int present;
    [Lasting(Because.SCRATCH)] static int presentFrame = -1;

    /// <summary>Time.ScriptFrame at each lamp's last call. It rests while the world waits, so that no lamp clicks after that.</summary>
    [Party] static readonly Dictionary<(int Seed, Color32 Tint), int> seen = [];

    /// <summary>Whether a robot of this job is out and about.</summary>
    public static bool Present(Robot.Role job)
    {
        if (presentFrame != Time.Frame) CountPresent();
        return (present & 1 << (int)job) != 0;
    }

    /// <summary>Notes which jobs have a robot outdoors in this frame.</summary>
    static void CountPresent()
    {
        presentFrame = Time.Frame;
        present = 0;
        if (!World.I.Lives()) return;
        foreach (var robot in World.I.Robots)
            if (robot.Lives() && !robot.Sheltered) present |= 1 << (int)robot.Job;
    }

    /// <summary>Makes the sound of a lamp that begins to call, but not of one that called a few frames ago already.</summary>
    static void Called(float x, Color tint, float seed)
    {
        var key = (Maths.RoundInt(seed * 100000), (Color32)tint);
        if (!seen.TryGetValue(key, out int last) || Time.ScriptFrame - last > LIT_GAP) Sfx.At("blinker", x);
        seen[key] = Time.ScriptFrame;
    }
}
