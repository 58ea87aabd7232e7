namespace Tarnwel;

/// <summary>The beacon that orders work on something and calls robots to it. A hero throws it there.</summary>
public sealed partial class Beacon
{
    /// <summary>Whom it calls.</summary>
    public Robot.Role CallJob = Robot.Role.Miner;
    public bool Landed;

    /// <summary>All places are seen from the owner; one that has landed already doesn't fly.</summary>
    [Unbuilt]
    public Beacon(Entity owner, string sheet, Vector2 seat, Vector2 throwFrom, int order, Vector2 pips, Vector2 lamp,
        bool landed) { }

    [Unbuilt] public void Tick(float dt, bool calling, bool alive) { }

    /// <summary>Pips for the grams that it still wants.</summary>
    [Unbuilt] public void DrawNeed(int total, float filled) { }
    [Unbuilt] public void Remove() { }

    [Unbuilt] public static bool InReach(Entity owner, Vector2 seat, Protagonist hero) => false;

    /// <summary>The nearest hero who can throw one there.</summary>
    [Unbuilt] public static Protagonist Thrower(Entity owner, Vector2 seat) => null;
    [Unbuilt] public static Vector2 ThrowFrom(Entity owner, Vector2 seat, Protagonist hero) => default;
}
