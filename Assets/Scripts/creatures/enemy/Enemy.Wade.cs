namespace Tarnwel;

// The ground slopes down into a strait. A creature there thinks as if it stood on level ground, but is lower for all others.
public abstract partial class Enemy
{
    /// <summary>Pixels by which the ground of a strait changes the creature's height now: below 0 there, and 0 on land.</summary>
    float wadeApplied;

    /// <summary>Lowers the creature into the strait after it has thought. RaiseFromStrait undoes that before the next time.</summary>
    void LowerIntoStrait()
    {
        wadeApplied = Flies ? 0 : Water.Floor(X);
        if (wadeApplied != 0) Y += wadeApplied;
    }

    void RaiseFromStrait()
    {
        if (wadeApplied != 0) Y -= wadeApplied;
        wadeApplied = 0;
    }
}
