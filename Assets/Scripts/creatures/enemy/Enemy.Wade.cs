namespace Tarnwel;

// The ground slopes down into a strait. A creature there thinks as if it were level, and is only drawn lower.
public abstract partial class Enemy
{
    /// <summary>Pixels by which the ground of a strait moves the picture now; below 0, as the creature wades.</summary>
    float wadeApplied;

    /// <summary>Lowers the picture into the strait, after the creature has thought. Unwade undoes that before the next time.</summary>
    void Wade()
    {
        wadeApplied = Flies ? 0 : Water.Floor(X);
        if (wadeApplied != 0) Y += wadeApplied;
    }

    void Unwade()
    {
        if (wadeApplied != 0) Y -= wadeApplied;
        wadeApplied = 0;
    }
}
