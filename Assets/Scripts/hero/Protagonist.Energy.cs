namespace Tarnwel;

// The energy that the walker carries, and the beam that moves it in and out.
public partial class Protagonist
{
    /// <summary>The backpack takes a gram as soon as nearly a whole one waits for it.</summary>
    const float NEARLY_GRAM = 0.9f;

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

    public float MaxEnergy => pack == null ? Beam.maxEnergy : Math.Max(pack.Capacity, pack.Energy + (pack.Full ? 0 : 1));
    public bool TankFull => pack?.Full ?? Grams.Enough(Energy, MaxEnergy);
    public bool CanTakeEnergy => !Grams.Enough(Energy, MaxEnergy) && PackTakes;
    bool PackTakes => pack == null || !pack.Full && Energy - pack.Energy < NEARLY_GRAM;

    /// <summary>The player wants to pay and has nothing.</summary>
    public bool PayingEmpty => BeamTarget.Lives() && BeamDir == 0 && Energy <= 0 && BeamTarget.CanAccept();

    /// <summary>Its lamps may shine: the pilot is in and steers.</summary>
    public bool BeamLit => !Vacant && !PilotAway && float.IsNaN(AutoTo) && lampsShown;

    /// <summary>Out of play for the moment: away, inside a machine, or on the way home.</summary>
    [Unbuilt] public bool Offline => false;
    public Vector2 MastTip => PackShown ? pack.MastTip : Pos + AntennaTip();

    [Unbuilt] void UpdateBeam(float dt, World w) { }
    [Unbuilt] void BeamOff() { }

    /// <summary>Lightning has struck the mast.</summary>
    [Unbuilt] public void CatchLightning() { }
}
