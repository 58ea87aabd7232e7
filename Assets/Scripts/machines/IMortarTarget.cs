namespace Tarnwel;

/// <summary>A boss that the titan's rockets can hit. They find those that <see cref="MortarTargets"/> lists.</summary>
public interface IMortarTarget
{
    /// <summary>Whether rockets can hit the boss now. A hit may still do it no harm.</summary>
    bool MortarReady { get; }

    /// <summary>The place in the world at which the rockets aim.</summary>
    Vector2 AimPoint { get; }

    /// <summary>
    /// Whether a rocket strikes the boss on its way of one frame, between two places; "at" gets the place. The blast follows
    /// separately.
    /// </summary>
    bool Struck(Vector2 from, Vector2 to, out Vector2 at);

    /// <summary>
    /// Called once for each rocket that is fired at a point. Returns true if the boss draws it to itself; "at" gets the place.
    /// </summary>
    bool Claim(Vector2 target, out Vector2 at);

    /// <summary>
    /// Called for each rocket that bursts while the boss is ready, wherever that is. The boss judges whether it is near enough.
    /// </summary>
    void Blast(Vector2 at, float radius, float damage);

    /// <summary>Returns how thick the boss's fog is at a place: 0 for none, 1.2 at most.</summary>
    float Fog(Vector2 at);

    /// <summary>Whether the fog makes a rocket or a bolt burst in this frame, which is a matter of chance.</summary>
    bool FogBurst(Vector2 at, float dt);
}
