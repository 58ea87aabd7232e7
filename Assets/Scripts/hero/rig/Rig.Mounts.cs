namespace Tarnwel;

// Where body and head sit on the chassis. After Restyle they glide to their new places.
public sealed partial class Rig
{
    /// <summary>Seconds after which a gliding part still has 41% of its way to go.</summary>
    const float GLIDE = 0.12f;

    /// <summary>Squared distance in pixels below which a part has arrived.</summary>
    const float NEAR = 0.0001f;

    /// <summary>Squared speed below which a part has come to rest.</summary>
    const float STILL = 0.001f;

    /// <summary>Where body and head belong, in pixels from the machine's foot.</summary>
    Vector2 bodyMount, headMount;

    /// <summary>Where body and head are shown while they glide there, and their speeds in pixels per second.</summary>
    Vector2 shownBody, shownHead, bodyVel, headVel;

    /// <summary>The time at which body and head last glided on; below 0 they sit where they should.</summary>
    float mountClock = -1;

    /// <summary>Moves body and head aside; they glide back.</summary>
    public void NudgeShown(Vector2 d)
    {
        shownBody += d;
        shownHead += d;
        mountClock = Clock;
    }

    void SnapMounts()
    {
        (shownBody, shownHead) = (bodyMount, headMount);
        bodyVel = headVel = default;
        mountClock = -1;
    }

    void GlideMounts()
    {
        if (mountClock < 0)
        {
            (shownBody, shownHead) = (bodyMount, headMount);
            return;
        }
        float now = Clock, dt = Math.Max(0, now - mountClock);
        mountClock = now;
        if (dt > 0)
        {
            shownBody = Maths.Damp(shownBody, bodyMount, ref bodyVel, GLIDE, dt);
            shownHead = Maths.Damp(shownHead, headMount, ref headVel, GLIDE, dt);
        }
        if (Settled(shownBody, bodyMount, bodyVel) && Settled(shownHead, headMount, headVel)) SnapMounts();
    }

    static bool Settled(Vector2 at, Vector2 target, Vector2 velocity) =>
        Vector2.DistanceSquared(at, target) < NEAR && velocity.LengthSquared() < STILL;
}
