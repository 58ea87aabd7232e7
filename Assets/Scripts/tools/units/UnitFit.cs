namespace Tarnwel;

/// <summary>The fit book: where the parts of every unit sit on each other, as the unit designer left them.</summary>
public static partial class UnitFit
{
    const float TURN_FRAME = 0.1f;
    static readonly float[] LOOK_HOLD = [0.3f, 1.2f];

    /// <summary>Grows with every edit, so that units know when to fit themselves anew.</summary>
    [Lasting("конструктор юнитов"), Unbuilt] public static int Version { get; private set; }

    /// <summary>Everything must fit itself anew.</summary>
    [Unbuilt] public static void Touch() { }

    /// <summary>Reads the book during the boot.</summary>
    [Unbuilt] public static void Apply() { }

    /// <summary>
    /// Where a joint ("body", "head", "lift", "lamp", "visor", "spark") sits for this head, chassis and body; code is what
    /// the part itself says, for joints that nobody moved.
    /// </summary>
    [Unbuilt] public static Vector2 Fit(string unit, string slot, string chassis, string body, Vector2 code) => code;

    /// <summary>Seconds that a robot holds its gaze: 0 in passing, 1 at the farthest.</summary>
    [Unbuilt] public static float LookHold(int i) => LOOK_HOLD[i];

    /// <summary>Seconds for each frame of a robot's turn.</summary>
    [Unbuilt] public static float TurnFrameTime() => TURN_FRAME;

    /// <summary>Counts round and round, backward too.</summary>
    public static int Wrap(int index, int count) => count < 1 ? 0 : (index % count + count) % count;
}
