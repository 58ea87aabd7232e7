namespace Tarnwel;

public abstract partial class Enemy
{
    public enum St { Walk, Flee }

    /// <summary>What a test stand has a creature do.</summary>
    public enum Drill { Free, Stand, Patrol }
}
