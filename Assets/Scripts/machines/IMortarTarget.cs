namespace Tarnwel;

/// <summary>What the titan's rockets come down on.</summary>
public interface IMortarTarget
{
    /// <summary>It can be hurt now.</summary>
    bool MortarReady { get; }
    Vector2 AimPoint { get; }

    /// <summary>A rocket on its way from here to there strikes it; gives the place.</summary>
    bool Struck(Vector2 from, Vector2 to, out Vector2 at);

    /// <summary>Takes a rocket that was aimed at a point; gives the place where it should come down.</summary>
    bool Claim(Vector2 target, out Vector2 at);
    void Blast(Vector2 at, float radius, float damage);

    /// <summary>How thick its fog is at a place.</summary>
    float Fog(Vector2 at);

    /// <summary>A rocket bursts inside the fog in this frame.</summary>
    bool FogBurst(Vector2 at, float dt);
}
