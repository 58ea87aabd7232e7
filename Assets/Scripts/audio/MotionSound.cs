namespace Tarnwel;

/// <summary>The sounds of one moving part: when it starts either way, while it moves, and when it stops.</summary>
public sealed partial class MotionSound
{
    /// <summary>Call it every frame with the part's position. Any sound may be missing.</summary>
    [Unbuilt]
    public void Watch(float value, float x, string up = null, string down = null, string loop = null, string stop = null,
        object owner = null, float y = float.NaN) { }
}
