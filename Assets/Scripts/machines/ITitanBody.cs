namespace Tarnwel;

/// <summary>A body as big as a titan, which creatures look for.</summary>
public interface ITitanBody
{
    float BodyX { get; }
    bool BodyAlive { get; }
    void BodyHit(float dmg);
}
