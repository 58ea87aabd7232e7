namespace Tarnwel;

// The second player comes and goes.
public partial class World
{
    /// <summary>Memory planks that belong to the party.</summary>
    public int PlankBank;

    /// <summary>The second player's walker on its way home without him.</summary>
    public Protagonist homing;

    /// <summary>What waits at the base for a second player; −1 grams for no walker.</summary>
    public float parkedGrams = -1;
    public int parkedPlanks;

    [Unbuilt] public void HotJoinTick() { }

    /// <summary>Brings the second player in.</summary>
    /// <param name="inPlace">Where the saved party had him, instead of at the base.</param>
    /// <param name="keyHalves">Both share the keyboard.</param>
    [Unbuilt]
    public void JoinSecond(Gamepad firstPad = null, Gamepad secondPad = null, bool inPlace = false, bool keyHalves = false,
        bool quiet = false) { }
    [Unbuilt] public void JoinSecondInPod(Seat.Device dev0, Seat.Device dev1, Gamepad pad0, Gamepad pad1, int glass1) { }
    [Unbuilt] public void LeaveSecond() { }

    /// <summary>The second player's walker, which he has left, is back in the base, or was lost on the way.</summary>
    [Unbuilt] public void SecondHome(Protagonist walker, bool lost) { }

    /// <summary>What a second player who isn't there carried goes to the base.</summary>
    [Unbuilt] public void BankAbsentSecond() { }
    [Unbuilt] public void BankPut() { }
    [Unbuilt] public bool BankTake() => false;

    /// <summary>Planks that found no place go to the bank.</summary>
    [Unbuilt] public void BankOverflow(int n, string why) { }
}
