namespace Tarnwel.Engine;

/// <summary>Repeats a key that is held down.</summary>
sealed class KeyRepeat
{
    /// <summary>Seconds from the press to the first repetition, and between repetitions.</summary>
    const double FIRST_WAIT = 0.4, NEXT_WAIT = 0.035;

    Key held;

    /// <summary>Time.RealNow from which on the next repetition is due.</summary>
    double next;

    /// <summary>
    /// Returns whether the key acts in this frame: it was pressed, or a repetition is due. Ask once a frame, as that uses the
    /// repetition up.
    /// </summary>
    public bool Struck(Keyboard keyboard, Key key)
    {
        if (keyboard[key].Down)
        {
            (held, next) = (key, Time.RealNow + FIRST_WAIT);
            return true;
        }
        if (held != key || !keyboard[key].Held || Time.RealNow < next) return false;
        next = Time.RealNow + NEXT_WAIT;
        return true;
    }
}
