namespace Tarnwel.Engine;

/// <summary>A named step of the frame. Its kind is a type, so that anyone can find it again.</summary>
public sealed record LoopStep(Type Kind, Action Run);

/// <summary>An ordered group of steps.</summary>
public sealed record LoopPhase(string Name, LoopStep[] Steps);

/// <summary>The frame as data: read it, copy it, change the copy and install that. A swap holds from the next frame.</summary>
public static class FrameLoop
{
    public static LoopPhase[] Current { get; private set; } = [];

    /// <summary>The layer's own loop.</summary>
    public static LoopPhase[] Standard => [];

    public static void Install(LoopPhase[] phases) => Current = phases;
}
