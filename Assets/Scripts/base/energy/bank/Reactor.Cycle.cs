using static System.FormattableString;

namespace Tarnwel;

// One night of the bank: the stake, which is the whole input, moves to the output as the night goes by. In the morning the gain
// pours in, and the output cools.
public sealed partial class Reactor
{
    /// <summary>Seconds in which "reactorBonus" grams pour into the output, and in which the finished output cools.</summary>
    const float GAIN_POUR = 1.6f, PIP_COOL_TIME = 2.4f;

    /// <summary>Steps in which the stake is made smaller until it fits into the output together with its gain.</summary>
    const int STAKE_TRIES = 4;

    bool wasNight;

    /// <summary>Grams that still fit into the output.</summary>
    float OutRoom => Math.Max(0, OutCap - OutGrams - pending);

    /// <summary>
    /// Whether the bank would react if night fell now: only with a full input, all of which fits into the output with its gain.
    /// </summary>
    public bool WillReact => InputFull && Grams.Enough(PlanStake(), InCap);

    /// <summary>
    /// Grams of the input that fit into the output together with their gain. If these aren't all, nothing reacts: a smaller stake
    /// is worked out only to tell that.
    /// </summary>
    public float PlanStake()
    {
        float room = OutRoom, planned = Math.Min(InGrams, room);
        for (int i = 0; i < STAKE_TRIES && !Grams.Enough(room, planned + Cfg.ReactorGain(planned)); i++)
            planned = Grams.Snap(Math.Max(0, room - Cfg.ReactorGain(planned)));
        return planned;
    }

    void TickCycle(World w, float dt)
    {
        FollowClock(w);
        if (Reacting) React(w.NightPart);
        if (pending > 0 && dt > 0) PourGain(dt);
        for (int i = 0; i < flash.Length; i++) flash[i] = Math.Max(0, flash[i] - dt);
        if (OutputEmpty) cool = 0;
        else if (!Reacting && pending <= 0) cool = Maths.Toward(cool, 1, dt / PIP_COOL_TIME);
    }

    /// <summary>
    /// Begins or ends the bank's night with the world's. The world also calls this right at dusk: a death by day brings the dusk
    /// and stops the biome at once, and the party may be saved before the bank's next frame.
    /// </summary>
    public void FollowClock(World w)
    {
        if (!Whole) return;
        if (w.IsNight && !wasNight) Nightfall();
        if (!w.IsNight && wasNight) Daybreak();
        wasNight = w.IsNight;
    }

    /// <summary>
    /// Ends the bank's last night if it is still at work, and lets it begin this one in the next frame. Called when night fell while
    /// nobody was in this biome.
    /// </summary>
    public void MissedDusk()
    {
        Daybreak();
        wasNight = false;
    }

    void Nightfall()
    {
        if (WillReact)
        {
            (Reacting, stake, moved) = (true, PlanStake(), 0);
            Log.Info(Invariant($"Повербанк: реакция, вклад {stake:0.##} г, утром прибавка {Cfg.ReactorGain(stake):0.##} г"));
        }
        // The text names the usual reason. A full input for which the output lacks room is logged with it too.
        else if (InGrams > Grams.EPS)
            Log.Info(Invariant($"Повербанк: вход не полон ({InGrams:0.##} г) — реакции нет, вклад ждёт"));
    }

    void React(float nightPart)
    {
        float step = Math.Min(Grams.Snap(nightPart * stake) - moved, InGrams);
        if (step <= 0) return;
        Move(step);
        moved = Grams.Snap(moved + step);
    }

    void Daybreak()
    {
        if (!Reacting) return;
        Move(stake - moved);
        float gain = Math.Min(Cfg.ReactorGain(stake), OutRoom);
        pending = Grams.Snap(pending + gain);
        Log.Info(Invariant($"Повербанк: утро, вклад {stake:0.##} г + прибавка {gain:0.##} г"));
        // heat is that of the rods. How far the output has cooled is told by "cool".
        (Reacting, heat, stake, moved) = (false, 1, 0, 0);
    }

    /// <summary>Turns grams that were put in into grams that can be taken out.</summary>
    void Move(float amount)
    {
        float grams = Grams.Snap(Math.Min(amount, InGrams));
        if (grams <= 0) return;
        Grams.Spend(ref InGrams, grams);
        OutGrams = Grams.Snap(Math.Min(OutCap, OutGrams + grams));
    }

    void PourGain(float dt)
    {
        // Rounded up to a hundredth of a gram, so that something flows in the shortest frame, and the output gets exactly what
        // "pending" loses.
        float flow = Grams.Snap(Cfg.reactorBonus / GAIN_POUR * dt + Grams.EPS);
        float pour = Math.Min(Math.Min(pending, flow), Math.Max(0, OutCap - OutGrams));
        int filling = Maths.FloorInt(OutGrams + Grams.EPS);
        OutGrams = Grams.Snap(OutGrams + pour);
        Grams.Spend(ref pending, pour);
        if (OutputFull) pending = 0;
        for (int i = filling; i < flash.Length && OutGrams - Grams.EPS > i; i++)
            if (flash[i] <= 0) flash[i] = FLASH_TIME;
    }
}
