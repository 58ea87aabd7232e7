namespace Tarnwel.Engine;

/// <summary>Repeats a key that is held down.</summary>
sealed class KeyRepeat
{
    /// <summary>Seconds from the press to the first repetition, and between repetitions.</summary>
    const double FIRST_WAIT = 0.4, NEXT_WAIT = 0.035;

    Key held;
    double next;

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
