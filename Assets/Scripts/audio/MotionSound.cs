namespace Tarnwel;

/// <summary>The sounds of one moving part: when it starts either way, while it moves, and when it stops.</summary>
public sealed class MotionSound
{
    /// <summary>The least change in a frame that counts as moving.</summary>
    const float EPS = 0.00001f;

    float prev;
    bool started;

    /// <summary>Direction of the part: 1 while it rises, −1 while it falls, 0 at rest.</summary>
    int dir;

    /// <summary>Plays the part's sounds. Is called in every frame with the part's position; any sound may be null.</summary>
    public void Watch(float value, float x, string up = null, string down = null, string loop = null, string stop = null,
        object owner = null, float y = float.NaN)
    {
        if (!started) (prev, started) = (value, true);
        if (Time.Delta <= 0) return;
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
