namespace Tarnwel;

/// <summary>A lost hero wakes in a spare body and comes back down.</summary>
[NotSaved("пока герой возрождается, партия не пишется (World.Settled)")]
public partial class Respawn : Component
{
    /// <summary>The first player's.</summary>
    [Unbuilt] public static Respawn I => null;
    [Unbuilt] public static Respawn Of(int seat) => null;

    /// <summary>The players who are up in space.</summary>
    [Party] public static bool HeroAway, SecondAway;

    [Unbuilt] public static bool Reviving(int seat) => false;

    /// <summary>A direct one needs no spare body.</summary>
    [Unbuilt] public static void Begin(World w, int seat, bool direct) { }

    /// <summary>The player has gone up to space.</summary>
    [Unbuilt] public static void Away(int seat) { }

    /// <summary>The player is back on the ground.</summary>
    [Unbuilt] public static void Landed(int seat) { }

    /// <summary>The body is still being dressed, before the shuttle.</summary>
    [Unbuilt] public bool Dressing => false;
    [Unbuilt] public bool WaitsDrop => false;

    /// <summary>Leads a shuttle that both players share.</summary>
    [Unbuilt] public bool LeadsJoint => false;
    [Unbuilt] public void JoinedDrop() { }
}
