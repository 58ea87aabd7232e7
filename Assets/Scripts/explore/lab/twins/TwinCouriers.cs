namespace Tarnwel;

/// <summary>
/// Two small jet drones. They dance over a buried pet, lift it out on ropes once it is free, and let it down through the lab's
/// hatch when a hero is there to see it.
/// </summary>
[NotSaved("курьеры: уехал ли с ними питомец, пишет его ловушка (DuneTrap.Capture)")]
public sealed partial class TwinCouriers : Entity
{
    /// <summary>
    /// The drones dance, land beside the freed pet, shoot their ropes (Hook), run up the engines (Spool) and carry it off. From
    /// Arrive on they are over the lab: they let the pet down, pull in the ropes (Reel), and fall asleep on the lab's decks. In
    /// MakeWay they leave instead if another pet is free or on its way. The phases follow each other in this order.
    /// </summary>
    public enum Phase
    {
        Swarm, Approach, Descend, Settle, Hook, Spool, Climb, Away, Arrive, Lower, Reel, MakeWay, ToDeck, DeckDown, Rest,
        Sleep,
    }

    /// <summary>Pixels to either side of the pet at which the drones begin.</summary>
    const float START_GAP = 30;

    /// <summary>Pixels above a landing spot from which the drones descend.</summary>
    const float APPROACH_Y = 34;

    /// <summary>The left drone and the right one.</summary>
    readonly Twin[] tw = new Twin[2];

    IPetTrap trap;
    PetLab lab;
    TwinSwarm swarm;

    /// <summary>Seconds since the current phase began.</summary>
    float phaseT;

    public Phase State { get; private set; }
    public override bool Roams => true;

    public static TwinCouriers Spawn(World w, IPetTrap trap)
    {
        var twins = new SceneObject("TwinCouriers", w.Stage).Add<TwinCouriers>();
        twins.Init(trap);
        return twins;
    }

    void Init(IPetTrap owner)
    {
        (trap, X) = (owner, owner.PetAt.X);
        TakeBand(BAND_ROBOT, ROBOT_SLOTS);
        for (int i = 0; i < tw.Length; i++) tw[i] = new(this, i);
        swarm = new(seed: 101 + Maths.RoundInt(X * 7));
        swarm.Begin(tw[0].Pos, tw[1].Pos);
        pet = Object.AddSprite("pet on ropes", World.LitMaterial, ORDER_CARGO, trap.PetHanging, shown: false);
        if (!trap.Taken) return;

        // They are already on their way with the pet, as after a saved game was loaded.
        AimRopes();
        foreach (var t in tw)
        {
            t.Ropes.SetAll();
            t.RopeLen = PET_HANG;
        }
        (petOn, State) = (true, Phase.Away);
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w || !trap.Lives()) return;
        float dt = Time.Delta;
        (lab, phaseT) = (w.petLab.Alive(), phaseT + dt);
        if (lab == null && State > Phase.Away) return;
        if (State < Phase.Away) SweepSnow();
        if (Step(w, dt))
        {
            if (State == Phase.Sleep)
            {
                lab.TwinsHome = true;
                Object.Active = false;
                Object.Discard();
                return;
            }
            (State, phaseT) = (State + 1, 0);
        }
        if (State != Phase.Away)
        {
            if (petOn) PetSwing(dt);
            foreach (var t in tw) t.Ropes.Tick(dt, t.Pos, Cargo);
        }
        Draw(dt);
    }

    /// <summary>Does the current phase; returns true when it is over.</summary>
    bool Step(World w, float dt) => State switch
    {
        Phase.Swarm => Swarm(dt),
        // A single "&" lets the second drone fly also while the first one hasn't arrived.
        Phase.Approach => tw[0].Approach(Spot(tw[0]), dt) & tw[1].Approach(Spot(tw[1]), dt),
        Phase.Descend => tw[0].Descend(Spot(tw[0]), X, dt) & tw[1].Descend(Spot(tw[1]), X, dt),
        Phase.Settle => Settle(dt),
        Phase.Hook => Hook(),
        Phase.Spool => Spool(),
        Phase.Climb => Climb(dt),
        Phase.Away => Away(w),
        Phase.Arrive => Arrive(dt),
        Phase.Lower => Lower(dt),
        Phase.Reel => Reel(dt),
        Phase.MakeWay => MakeWay(w, dt),
        Phase.ToDeck => tw[0].Approach(DeckSpot(0), dt) & tw[1].Approach(DeckSpot(1), dt),
        Phase.DeckDown => tw[0].Descend(DeckSpot(0), lab.X, dt) & tw[1].Descend(DeckSpot(1), lab.X, dt),
        Phase.Rest => Rest(dt),
        _ => phaseT >= (sleep?.Length ?? 0) / SLEEP_FPS + SLEEP_HOLD,
    };

    protected override void OnGone()
    {
        if (lab.Lives() && lab.Visitors == this) (lab.Busy, lab.Visitors) = (false, null);
    }
}
