namespace Tarnwel.Engine;

/// <summary>What a routine may yield. It may also yield null to wait for the next frame, or another routine for its end.</summary>
public abstract class Wait
{
    /// <summary>After this frame's picture is drawn, with the interface.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    public static Wait Seconds(float gameTime) => new Span(gameTime);
    public static Wait Until(Func<bool> test) => new Test(test);

    internal sealed class FrameEnd : Wait;

    internal sealed class Span(float seconds) : Wait
    {
        internal readonly float seconds = seconds;
    }

    internal sealed class Test(Func<bool> test) : Wait
    {
        internal readonly Func<bool> test = test;
    }
}
