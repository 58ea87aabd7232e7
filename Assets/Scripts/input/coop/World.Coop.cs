namespace Tarnwel;

// The second player beside the first, and his things that wait for him while he isn't there.
public partial class World
{
    HotJoin HotJoin => field ??= new(this);

    /// <summary>
    /// Brings a second player in when he presses a button on a second pad, or a developer the key for it. The key also sends him
    /// away.
    /// </summary>
    public void HotJoinTick() => HotJoin.HotJoinTick();

    /// <summary>Memory planks in the lab's bank. They belong to the party and not to a player.</summary>
    public int PlankBank;

    /// <summary>The second player's walker on its way home without him.</summary>
    public Protagonist homing;

    /// <summary>
    /// Grams of energy in the walker that waits at the base for a second player; −1 if there is no walker, and after a load, when
    /// secondRecord holds them.
    /// </summary>
    public float parkedGrams = -1;

    /// <summary>Memory planks that a save held beside that walker. When a player leaves, his go into the bank.</summary>
    public int parkedPlanks;

    /// <summary>Id of the kind of walker in which he comes again; null for the biome's own.</summary>
    internal string parkedKind;

    /// <summary>Called when the walker that the second player has left is back in the base, or was lost on the way.</summary>
    public void SecondHome(Protagonist walker, bool lost)
    {
        homing = null;
        BankPlanks(TakePlanksOf(walker), "долетела в шагоход второго без пилота");
        if (lost) Log.Info("Кооп: пустой шагоход второго разбит по дороге — граммы пропали");
        else
        {
            Park(walker);
            Log.Info($"Кооп: пустой шагоход второго ушёл в базу, ждёт граммов {parkedGrams:0.##}");
        }
        SecondDeparture.Remove(walker);
    }

    /// <summary>Adds a walker's energy to what waits at the base for a second player.</summary>
    internal void Park(Protagonist walker) => parkedGrams = walker.Energy + Math.Max(0, parkedGrams);

    /// <summary>Takes a walker's planks, and those on their way to it; returns their number.</summary>
    internal static int TakePlanksOf(Protagonist walker) => walker.TakePlanks() + PackHandover.TakeQueued(walker);

    /// <summary>
    /// Moves an absent second player's memory planks into the bank; his energy goes on waiting for him. His death is forgotten:
    /// when he joins again he comes out of the base.
    /// </summary>
    public void BankAbsentSecond()
    {
        if (Seat.Two) return;
        ClearDeath(seat: 1);
        int planks = Math.Max(0, parkedPlanks);
        parkedPlanks = 0;
        if (secondRecord is { } saved)
        {
            planks += Math.Max(0, saved.basePlanks);
            saved.basePlanks = 0;
            if (saved.seated)
            {
                planks += Math.Max(0, saved.hero.planks);
                saved.hero.planks = 0;
            }
        }
        BankPlanks(planks, "второго нет в поднятой партии");
    }

    /// <summary>Puts in planks for which a player, or the pedestal of a pet, had no room.</summary>
    public void BankOverflow(int n, string why) => BankPlanks(n, why);

    /// <summary>Puts in a plank that a player hands over in the lab.</summary>
    public void BankPut() => BankPlanks(1, "сдал в банк лаборатории");

    /// <summary>Takes out a plank for a player in the lab; returns false if there is none.</summary>
    public bool BankTake()
    {
        if (PlankBank <= 0) return false;
        PlankBank--;
        Log.Info($"банк планок: −1, всего {PlankBank} (забрал в лаборатории)");
        return true;
    }

    /// <summary>Adds n planks to the lab's bank. why: a reason for the log.</summary>
    internal void BankPlanks(int n, string why)
    {
        if (n < 1) return;
        PlankBank += n;
        Log.Info($"банк планок: +{n}, всего {PlankBank} ({why})");
    }

    internal SecondArrival SecondArrival => field ??= new(this);

    /// <summary>Brings the second player in.</summary>
    /// <param name="firstPad">The first player's own pad; only used along with secondPad.</param>
    /// <param name="secondPad">The second player's own pad; null to share out the devices by themselves.</param>
    /// <param name="inPlace">Whether he appears where the saved party had him, instead of at the base.</param>
    /// <param name="keyHalves">Whether both players share the keyboard even if there is a pad.</param>
    public void JoinSecond(Gamepad firstPad = null, Gamepad secondPad = null, bool inPlace = false, bool keyHalves = false) =>
        SecondArrival.JoinSecond(firstPad, secondPad, inPlace, keyHalves);

    /// <summary>Brings the second player back, into a pod or beside the first, with the device and the colour he had.</summary>
    /// <param name="dev0">The first player's device. He gets his back as well, and his pad (pad0).</param>
    /// <param name="glass1">Index in Seat.GLASS of the second player's colour.</param>
    public void JoinSecondInPod(Seat.Device dev0, Seat.Device dev1, Gamepad pad0, Gamepad pad1, int glass1) =>
        SecondArrival.JoinSecondInPod(dev0, dev1, pad0, pad1, glass1);

    SecondDeparture SecondDeparture => field ??= new(this);

    /// <summary>Lets the second player go.</summary>
    /// <param name="cutOff">Whether he played on another machine and the line broke, which nobody wanted.</param>
    public void LeaveSecond(bool cutOff = false) => SecondDeparture.LeaveSecond(cutOff);
}
