namespace Tarnwel;

/// <summary>A camel. It takes energy into its glass hump and brings more of it back, which looks like golden sand.</summary>
[NotSaved("часть каравана: пишется и поднимается вместе с ним (Caravan.Capture)")]
public sealed partial class Camel : Entity
{
    /// <summary>Kneel is the way down from Stand to Lie, Rise the way up again.</summary>
    public enum Pose { Stand, Walk, Kneel, Lie, Rise }

    /// <summary>Grams of energy that the camel was given on this stop.</summary>
    public float Deposit;

    /// <summary>
    /// Gold: grams of energy that it still has to give back. GoldFull: those it brought from the oasis, 0 once all are given.
    /// </summary>
    public float Gold, GoldFull;

    Caravan owner;

    public Pose Now { get; private set; }

    /// <summary>Grams that each camel takes.</summary>
    public static float Ask => Math.Max(1, Maths.Round(GameConfig.I.resources.caravanAsk));

    /// <summary>Grams that a full deposit turns into.</summary>
    static float Bring => Math.Max(1, Maths.Round(GameConfig.I.resources.caravanBring));

    /// <summary>Whether the camel has been given all that it takes.</summary>
    public bool Loaded => Grams.Enough(Deposit, Ask) && Gold <= Grams.EPS;

    /// <summary>Whether the caravan is at the base to give energy back, and not to take any.</summary>
    public bool Unloading => owner.Lives() && owner.Unloading;

    /// <summary>Whether the camel has nothing more to trade at this stop.</summary>
    public bool Done => Unloading ? Gold <= Grams.EPS : Loaded;

    /// <summary>Whether the caravan may go on as far as this camel is concerned.</summary>
    public bool Ready => Done && Now == Pose.Stand;

    /// <summary>Whether the caravan is at its camp, and not on a trip. The camel itself may still be on its feet.</summary>
    public bool AtRest => owner.Lives() && owner.Resting;
    public override bool Roams => true;

    bool Trades => AtRest && Now == Pose.Lie;

    public void Init(Caravan caravan, float x)
    {
        (owner, X) = (caravan, x);
        TakeBand(BAND_FRONT, FRONT_SLOTS);
        MakeLooks();
        SetupAntenna();
    }

    public override Vector2 AntennaFoot() => sheet?.Mast[frame] ?? default;
    public override float AntennaLen() => GameConfig.I.beam.camelMast;

    public override bool CanAccept() => Trades && !Unloading && Gold <= Grams.EPS && !Grams.Enough(Deposit, Ask);
    public override float Charge(float amount) => CanAccept() ? Grams.Pour(ref Deposit, Ask, amount) : 0;
    public override bool CanSupply() => Trades && Unloading && Gold > Grams.EPS;

    public override float Drain(float amount)
    {
        if (!CanSupply()) return 0;
        float given = Math.Min(Grams.Portion(Gold, amount), Gold);
        Grams.Spend(ref Gold, given);
        if (Gold <= Grams.EPS) GoldFull = 0;
        if (given > 0) sand.Thaw();
        return given;
    }

    /// <summary>Turns the energy that the camel was given into what it brings back. Called as it enters the oasis.</summary>
    public void TurnGold()
    {
        if (Deposit <= Grams.EPS) return;
        Gold = GoldFull = Bring * Maths.Clamp01(Deposit / Ask);
        Deposit = 0;
        sand.TurnGold(HumpSand.ReturnGrains(part: 1));
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives() || sheet == null) return;
        if (AtRest) TickRest(Time.Delta);
        TickTransition(Time.Delta);
        TickSand(Time.Delta);
        UpdateAntennaLight();
        DrawAntenna();
    }
}
