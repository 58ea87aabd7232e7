namespace Tarnwel;

/// <summary>A titan's body as creatures see it. They attack those that were added to <see cref="TitanBody"/>.</summary>
public interface ITitanBody
{
    float BodyX { get; }
    bool BodyAlive { get; }
    void BodyHit(float dmg);
}
