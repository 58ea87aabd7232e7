namespace Tarnwel.Engine;

/// <summary>A key that stays down counts again and again after a while.</summary>
sealed class KeyRepeat
{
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
