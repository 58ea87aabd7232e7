namespace Tarnwel;

// The energy that the walker carries, and the beam that moves it in and out.
public partial class Protagonist
{
    /// <summary>Grams.</summary>
    public float Energy;

    /// <summary>What the beam is on.</summary>
    public Entity BeamTarget;

    /// <summary>What the beam would go to now.</summary>
    public Entity Candidate;

    /// <summary>1 gives, −1 takes, 0 rests.</summary>
    public int BeamDir;

    /// <summary>The beam stays off until its button is released.</summary>
    public bool beamSpent;

    /// <summary>What the held beam keeps to.</summary>
    [Unbuilt] public Entity BeamLock => null;

    [Unbuilt] public float MaxEnergy => 0;
    [Unbuilt] public bool TankFull => false;
    [Unbuilt] public bool CanTakeEnergy => false;

    /// <summary>Out of play for the moment: away, inside a machine, or on the way home.</summary>
    [Unbuilt] public bool Offline => false;

    [Unbuilt] public Vector2 MastTip => default;

    /// <summary>Lightning has struck the mast.</summary>
    [Unbuilt] public void CatchLightning() { }
}
