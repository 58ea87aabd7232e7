namespace Tarnwel;

// Gunners fight in squads, and keep watch by the walls.
public partial class Robot
{
    /// <summary>Stays where it is.</summary>
    public bool HoldGround;

    /// <summary>Picks no targets.</summary>
    public bool HoldFire;

    /// <summary>The warlord who leads it.</summary>
    public Warlord Squad;

    /// <summary>From a save, until the warlords have gathered their squads again: the side (0 for none) and the rank.</summary>
    public int SquadSide, SquadRank = -1;

    /// <summary>Seconds that it has had nothing to shoot at.</summary>
    float idleT;

    /// <summary>Shots that are left of a burst, and whether its laser burns.</summary>
    int burstLeft;
    bool laserLit;

    /// <summary>Its place in the row of gunners goes by this.</summary>
    public float LineKey { get; private set; }

    /// <summary>A target is within reach.</summary>
    [Unbuilt] public bool Engaged { get; private set; }
    [Unbuilt] public bool Strolling { get; private set; }

    [Unbuilt] public float Reach => 0;

    /// <summary>How far behind a wall it may stand.</summary>
    [Unbuilt] public float WallReach => 0;

    [Unbuilt] public void JoinSquad(Warlord lord) { }
    [Unbuilt] public void LeaveSquad() { }

    /// <summary>Goes for a walk outside and looks around there.</summary>
    [Unbuilt] public void BeginStroll() { }

    /// <summary>A frame of its duty.</summary>
    [Unbuilt] void Gunner(float dt, World w) { }
    [Unbuilt] void MuzzleFlash(float dt) { }

    /// <summary>Shoots for show.</summary>
    [Unbuilt] void ParadeFire(float dt) { }
}
