namespace Tarnwel.Engine;

/// <summary>What a routine may yield; null waits for the next frame.</summary>
public abstract class Wait
{
    /// <summary>After this frame's cameras have rendered.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    public static Wait Seconds(float gameTime) => new Span { left = gameTime };
    public static Wait Until(Func<bool> test) => new Test { test = test };

    internal sealed class FrameEnd : Wait;
    internal sealed class Span : Wait { internal float left; }
    internal sealed class Test : Wait { internal Func<bool> test = null!; }
}
