namespace Tarnwel;

/// <summary>The sounds of one moving part: when it starts either way, while it moves, and when it stops.</summary>
public sealed class MotionSound
{
    /// <summary>The least change in a frame that counts as moving.</summary>
    const float EPS = 0.00001f;

    /// <summary>Place of the part in the last frame, and whether that is known yet.</summary>
    float prev;
    bool started;

    /// <summary>Frame in which the part was last looked at.</summary>
    int frame = -1;

    /// <summary>Direction of the part: 1 while it rises, −1 while it falls, 0 at rest.</summary>
    int dir;

    /// <summary>
    /// Plays the part's sounds; any of them may be null. Is called in every frame. Only the first call in a frame counts: two
    /// players' scenes may share the part, and to the second one it would seem to have stopped.
    /// </summary>
    /// <param name="value">Place of the part on its way, in any unit: "up" plays when it begins to grow, "down" to shrink.</param>
    /// <param name="x">World x from which the sounds come; y is their height, NaN for the ground.</param>
    /// <param name="owner">The thing that makes the looping sound; null for no loop.</param>
    public void Watch(float value, float x, string up = null, string down = null, string loop = null, string stop = null,
        object owner = null, float y = float.NaN)
    {
        if (!started) (prev, started) = (value, true);
        if (Time.Delta <= 0 || frame == Time.ScriptFrame) return;
        frame = Time.ScriptFrame;
        float delta = value - prev;
        prev = value;
        if (Sfx.Quiet) return;

        int now = delta > EPS ? 1 : delta < -EPS ? -1 : 0;
        string begun = now == dir ? null : now > 0 ? up : now < 0 ? down : stop;
        if (begun != null) Sfx.At(begun, x, y);
        if (now != 0 && loop != null) Sfx.Hold(owner, loop, x, y: y);
        dir = now;
    }
}
