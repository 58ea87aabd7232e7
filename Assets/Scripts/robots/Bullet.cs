namespace Tarnwel;

/// <summary>A machine gunner's shot.</summary>
public partial class Bullet : Component
{
    /// <summary>Runs once when a shot at a point arrives.</summary>
    public Action OnHit;

    /// <summary>At a creature. Without damage of its own it does what the settings say; a reach of 0 has no end.</summary>
    [Unbuilt]
    public void Init(Vector2 from, Enemy t, float dmg = 0, float aimLift = 0, Vector2 lead = default, float range = 0,
        float aimDx = 0) { }

    [Unbuilt] public void InitAt(Vector2 from, Vector2 at) { }
}
