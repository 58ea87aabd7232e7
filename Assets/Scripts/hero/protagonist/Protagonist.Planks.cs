namespace Tarnwel;

// Memory planks (collected finds) travel in the backpack, among the grains of energy.
public partial class Protagonist
{
    /// <summary>Kind of the memory plank among a backpack's parts.</summary>
    const int PLANK = Backpack.BREATH_KIND;

    /// <summary>Seconds for which room for another plank counts after it was last seen, unless all in the backpack lies still.</summary>
    const float ROOM_HOLD = 2;

    /// <summary>World time until which there counts as room for another plank.</summary>
    float roomUntil;

    /// <summary>Planks that still go into the backpack; −1 until a new hero gets those that he starts with.</summary>
    int planksDue = -1;

    /// <summary>Number of planks in the backpack and on their way into it.</summary>
    public int PackPlanks => (pack?.PartCount(PLANK) ?? 0) + Math.Max(0, planksDue);

    /// <summary>
    /// Whether another plank fits into the backpack, or has just fitted: while the hero walks, the planks in it jump about, and
    /// leave room for another only now and then.
    /// </summary>
    public bool HasPlankRoom
    {
        get
        {
            if (pack?.HasRoomFor(PLANK) == true) roomUntil = WorldTime.Now + ROOM_HOLD;
            else if (pack is null or { Still: true }) roomUntil = 0;
            return WorldTime.Now < roomUntil;
        }
    }

    /// <summary>Whether a plank at x is near enough, and the backpack has room for it.</summary>
    /// <param name="reach">Pixels within which the plank can be taken.</param>
    public bool CanTakePlank(float x, float reach) => Machine && Math.Abs(X - x) < reach && HasPlankRoom;

    /// <summary>Gives the hero planks. They go into the backpack, or into the pet lab's bank if they don't fit.</summary>
    public void GivePlanks(int n)
    {
        if (n > 0) planksDue = Math.Max(0, planksDue) + n;
    }

    /// <summary>Cancels the planks that aren't in the backpack yet.</summary>
    public void ForgetDuePlanks() => planksDue = Math.Min(planksDue, 0);

    /// <summary>Takes all planks from the hero, and returns how many.</summary>
    public int TakePlanks()
    {
        int planks = PackPlanks;
        while (pack != null && pack.RemovePart(PLANK)) { }
        ForgetDuePlanks();
        return planks;
    }

    /// <summary>
    /// Puts the planks into the backpack. More fit in once the first ones have settled, so those that find no place wait for that
    /// and for some shakes, and only then go into the pet lab's bank.
    /// </summary>
    void StowPlanks()
    {
        if (planksDue <= 0) return;
        while (planksDue > 0 && pack.AddPart(PLANK)) planksDue--;
        if (planksDue > 0 && (!pack.Still || pack.ShakeForPart())) return;
        if (planksDue > 0 && World.I.Lives()) World.I.BankOverflow(planksDue, $"не влезли в рюкзак места {SeatNo + 1}");
        planksDue = 0;
    }

    /// <summary>Leaves the planks hanging where the hero died.</summary>
    public void LosePlanks()
    {
        int planks = TakePlanks();
        if (planks == 0) return;
        LostPlanks.Drop(World.I, X, planks);
        Log.Info($"Планки памяти: {planks} остались висеть на месте гибели @{Maths.RoundInt(X)}");
    }
}
