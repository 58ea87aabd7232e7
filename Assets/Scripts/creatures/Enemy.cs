namespace Tarnwel;

/// <summary>
/// A hostile creature. This is what all kinds share: where it comes from, how it walks, strikes, flees and dies. A kind
/// overrides what it does differently.
/// </summary>
public abstract partial class Enemy : Entity
{
    public enum St { Walk, Flee }

    /// <summary>What a test stand has a creature do.</summary>
    public enum Drill { Free, Stand, Patrol }

    /// <summary>Where it came from, −1 or 1.</summary>
    public int Side = 1;
    public St State;
    public Drill Mode;

    /// <summary>Its walk at this moment, weather and all.</summary>
    public float speed = 42;

    /// <summary>How fast it really moves, to the right above 0.</summary>
    public float Vx;
    public int facing = -1;

    /// <summary>The robot that it is after.</summary>
    public Robot chaseBot;

    /// <summary>Keeps its pose for a show; it moves, thinks and strikes no more.</summary>
    public bool Posed;

    /// <summary>The kind's number in the <see cref="Bestiary"/>.</summary>
    public int KindNumber => Bestiary.NumberOf(GetType());

    [Unbuilt] public void Init(int side, int day) { }

    /// <summary>Comes up out of the ground; the dust flies this way, or to the base for 0.</summary>
    [Unbuilt] public void Emerge(float dir) { }
    [Unbuilt] public void Flee() { }

    /// <summary>Pushes it aside within a time.</summary>
    [Unbuilt] public void Shove(float dx, float time) { }

    [Unbuilt] public EnemySave Capture() => null;
    [Unbuilt] public void Restore(EnemySave s) { }

    /// <summary>Whoever it belongs to saves it.</summary>
    public virtual bool OwnerSaves => false;

    /// <summary>Names the variant of its body, for saves.</summary>
    public virtual string PartsKey => "";
    public virtual void ForceParts(string key) { }
}
