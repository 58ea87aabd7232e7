namespace Tarnwel;

// What moves the walker when the player doesn't: scenes, machines that carry it, the way home.
public partial class Protagonist
{
    /// <summary>Held in place, or walking by itself to <see cref="AutoTo"/>.</summary>
    public bool Held;

    /// <summary>Where a held walker goes by itself; not a number for nowhere.</summary>
    public float AutoTo = float.NaN;

    /// <summary>A creature holds it.</summary>
    public bool Grabbed;

    /// <summary>The pilot has left it.</summary>
    public bool Vacant;

    /// <summary>The empty walker goes somewhere by itself.</summary>
    public bool VacantWalk;

    /// <summary>The pilot sits in the titan.</summary>
    public bool PilotAway;

    public bool WalkOnly;

    /// <summary>On its way home by itself.</summary>
    public bool Homing;

    /// <summary>A display piece on a stand.</summary>
    public bool Mannequin;

    /// <summary>The colossus whose lift carries it.</summary>
    public ColossusRig OnLift;

    /// <summary>Where it walks to on the lift; not a number for nowhere.</summary>
    public float LiftTo = float.NaN;

    /// <summary>What twisters do to it.</summary>
    public TwisterToss TwisterHop;
    public WindGrit windGrit = new();

    /// <summary>The first player sits in the titan.</summary>
    public static bool InTitan => TitanField.SeatIn(0);

    /// <summary>Walking out of the base's gate.</summary>
    [Unbuilt] public bool LeavingBase => false;

    [Unbuilt] public override bool InCutscene => false;
    [Unbuilt] public bool CutsceneArrived => false;

    /// <summary>Walks somewhere by itself and then faces a place.</summary>
    [Unbuilt] public void BeginCutscene(float walkTo, float faceAt) { }
    [Unbuilt] public void EndCutscene() { }

    [Unbuilt] public void Hold(bool on) { }

    [Unbuilt] public void GoHome(Hq gate) { }
    [Unbuilt] public void StopHome() { }
    [Unbuilt] public void LeaveBase(Hq gate, int face) { }

    /// <summary>Stands outside the gate at once.</summary>
    [Unbuilt] public void SkipLeave() { }

    [Unbuilt] public void Vacate() { }
    [Unbuilt] public void Vacate(float x, int face) { }
    [Unbuilt] public void Board(float x, int face) { }

    [Unbuilt] public void BoardLift(ColossusRig lift) { }
    [Unbuilt] public void LeaveLift(bool seated) { }
    [Unbuilt] public void EnterMachine(bool hidden) { }
    [Unbuilt] public void LeaveMachine(float at) { }

    [Unbuilt] public void InitMannequin(float x, bool acid, bool still) { }

    // One frame of each mode.
    [Unbuilt] void MannequinTick(float dt) { }
    [Unbuilt] void LiftTick(float dt) { }
    [Unbuilt] void HomeTick(float dt) { }
    [Unbuilt] void LeaveTick(float dt) { }
    [Unbuilt] void HeldTick(float dt) { }
    [Unbuilt] void AutoTick(float dt) { }
    [Unbuilt] void CutsceneTick(float dt) { }

    /// <summary>Goes along with a machine at this place.</summary>
    [Unbuilt] void Ride(float dt, float x, float vx, int facing) { }

    /// <summary>Fades in where it has appeared.</summary>
    [Unbuilt] void Emerge(float dt) { }
}
