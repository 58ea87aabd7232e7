namespace Tarnwel;

/// <summary>A creature that is put together from a head, a body and a chassis.</summary>
public abstract partial class Alien : Enemy
{
    /// <summary>Set before it is made, these take the place of parts drawn by chance.</summary>
    public AlienParts.Part ForcedBody, ForcedChassis;

    /// <summary>It has moved in this frame.</summary>
    protected bool Moved;

    public abstract AlienParts.Kind Kind { get; }
    [Unbuilt] public override float WalkSpeed => 0;

    /// <summary>A frame of attack: walls, robots, the hero, or on towards the base.</summary>
    [Unbuilt] protected void Charge(float dt, World w) { }
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }
}
