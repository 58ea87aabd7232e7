namespace Tarnwel;

/// <summary>A titan's body as creatures see it that look for one to attack.</summary>
public interface ITitanBody
{
    float BodyX { get; }
    bool BodyAlive { get; }
    void BodyHit(float dmg);
}
