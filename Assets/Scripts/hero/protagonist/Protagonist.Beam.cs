namespace Tarnwel;

// While its button is held, the beam carries energy, counted in grams, to what the hero stands by, or from there. Once it carries,
// it keeps to that thing and direction until that is done, and then goes out until the button is pressed again.
public partial class Protagonist
{
    /// <summary>Seconds without anything to carry after which a beam that has carried goes out.</summary>
    const float BEAM_LOCK_GRACE = 0.2f;

    /// <summary>Share of the beam's length that its grains cover per second.</summary>
    const float BEAM_SPIN = 0.5f;

    /// <summary>
    /// The beam moves whole hundredths of a gram; the rest waits for the next frame. Even a long frame moves no more than what
    /// flows in CARRY_TIME seconds, plus CARRY_SLACK grams.
    /// </summary>
    const float CARRY_TIME = 0.25f, CARRY_SLACK = 0.01f;

    /// <summary>Maximum grams that wait to be shown as grains on a mast.</summary>
    const float MOST_FLOW = 1.2f;

    /// <summary>The thing that the beam is on; null while it is off.</summary>
    public Entity BeamTarget;

    /// <summary>The thing that the beam would go to now; null for none.</summary>
    public Entity Candidate;

    /// <summary>Direction of the energy: 1 gives, −1 takes, 0 rests.</summary>
    public int BeamDir;

    /// <summary>
    /// beamLock: the thing that the held beam keeps to. beamLockDir: the direction in which it carries; 0 while it keeps to
    /// nothing.
    /// </summary>
    Entity beamLock;
    int beamLockDir;

    /// <summary>True after a beam that carried has gone out, until its button is released.</summary>
    bool beamSpent;

    /// <summary>beamIdle: seconds without anything to carry. beamCarry: grams that are due, less than a hundredth.</summary>
    float beamIdle, beamCarry;

    /// <summary>gramFlow: grams moved since the last grain was shown. gramTarget: the thing that they went to or came from.</summary>
    float gramFlow;
    Entity gramTarget;

    /// <summary>The thing that the held beam keeps to; null for none.</summary>
    public Entity BeamLock => beamLockDir != 0 ? beamLock : null;

    /// <summary>Whether the beam can't go on before its button is released.</summary>
    public bool BeamSpent => beamSpent;

    /// <summary>
    /// Whether the player asks to be taken in or up where he stands: with Up, or with the beam's keys while it has nothing to do.
    /// </summary>
    public bool AsksIn => Ctl.Pressed(GameInput.Command.Up) || Ctl.EnterPressed() && !BeamServes;

    /// <summary>Whether the beam carries something or fetches planks, or would if its button were pressed now.</summary>
    bool BeamServes =>
        BeamDir != 0 || (Candidate.Lives() ? FreeWay(Candidate) != 0 : Secrets.Partner(SeatNo) && HasPlankRoom);

    void UpdateBeam(float dt, World w)
    {
        if (Offline || Secrets.SeatInside(SeatNo)) BeamOff();
        else if (beamSpent || !Ctl.Beam()) DropBeam();
        else if (beamLockDir != 0 && (beamIdle >= BEAM_LOCK_GRACE || !w.BeamReaches(this, beamLock))) SpendBeam();
        else Transfer(dt, beamLockDir != 0 ? beamLock : Candidate, w);
    }

    /// <summary>
    /// Notes that the beam's button was released after the beam went out. Called also while the player doesn't steer, so that the
    /// button may be pressed again before he steers. While time stands still, a window may hide that it is held.
    /// </summary>
    void RearmBeam() => beamSpent &= Time.Delta <= 0 || Ctl.Beam();

    /// <summary>Turns the beam off until its button is released. A press that fetched a plank then moves no energy.</summary>
    internal void SpendBeam()
    {
        DropBeam();
        beamSpent = true;
    }

    /// <summary>Turns the beam off; if it was carrying, until its button is released.</summary>
    void BeamOff()
    {
        if (beamLockDir != 0) SpendBeam();
        else DropBeam();
    }

    void DropBeam()
    {
        beamLock = BeamTarget = null;
        beamLockDir = BeamDir = 0;
    }

    void Transfer(float dt, Entity target, World w)
    {
        BeamTarget = target.Lives() ? target : null;
        BeamDir = 0;
        if (BeamTarget == null) return;
        BeamDir = Way(target, dt);
        int way = beamLockDir != 0 ? beamLockDir : BeamDir;
        float step = NextStep(dt, way < 0 ? IntakeRate : Beam.flowRate);
        float moved = BeamDir > 0 ? Give(target, step) : BeamDir < 0 ? Take(target, step) : 0;
        if (beamLockDir == 0 && BeamDir != 0) (beamLock, beamLockDir, beamIdle) = (target, BeamDir, 0);
        ShowGrams(target, moved, w);
        beamPhase = Maths.Repeat(beamPhase + dt * BEAM_SPIN, 1);
    }

    bool CanGive(Entity target) => target.CanAccept() && Energy > 0;
    bool CanTake(Entity target) => target.CanSupply() && !Grams.Enough(Energy, MaxEnergy);

    /// <summary>
    /// Returns the direction for a beam that begins: 1 to give, −1 to take, 0 for neither. A thing that can do both is given to as
    /// long as the hero has anything.
    /// </summary>
    int FreeWay(Entity target) => CanGive(target) ? 1 : CanTake(target) && PackTakes ? -1 : 0;

    /// <summary>Returns the direction, 1 to give and −1 to take, and counts the seconds without anything to carry.</summary>
    int Way(Entity target, float dt)
    {
        if (beamLockDir == 0) return FreeWay(target);
        bool give = CanGive(target), take = CanTake(target);
        bool done = beamLockDir > 0 ? !give : !take || TankFull;
        beamIdle = done ? beamIdle + dt : 0;
        return (beamLockDir > 0 ? give : take && PackTakes) ? beamLockDir : 0;
    }

    /// <summary>Returns the grams that the beam may move in this frame.</summary>
    /// <param name="rate">Grams per second.</param>
    float NextStep(float dt, float rate)
    {
        beamCarry = Math.Min(beamCarry + rate * dt, rate * CARRY_TIME + CARRY_SLACK);
        float step = Grams.Whole(beamCarry);
        beamCarry -= step;
        return step;
    }

    // Give and Take move up to "step" grams, and return those moved.
    float Give(Entity target, float step)
    {
        if (step <= 0) return 0;
        float given = target.Charge(Grams.Portion(Energy, step));
        Grams.Spend(ref Energy, given);
        Achievements.Invested(given);
        GivenGrams = Math.Min(GivenGrams + given, OLD_HAND);
        return given;
    }

    float Take(Entity target, float step) =>
        step <= 0 ? 0 : Grams.Pour(ref Energy, MaxEnergy, target.Drain(Math.Min(step, MaxEnergy - Energy)));

    /// <summary>Shows each whole gram that arrives: it rings, and runs down the receiver's mast.</summary>
    void ShowGrams(Entity target, float moved, World w)
    {
        if (target != gramTarget) (gramTarget, gramFlow) = (target, 0);
        gramFlow = Math.Min(gramFlow + moved, MOST_FLOW);
        if (gramFlow < 1 || beamReach < 0.99f || BeamDir == 0) return;
        gramFlow -= 1;
        if (BeamDir > 0)
        {
            Sfx.Step("gram_give", target.X);
            w.AbsorbGram(target.BeamAnchor(), target.MastBase(), ENERGY, target);
        }
        else
        {
            Sfx.Step("gram", X);
            w.AbsorbGram(Pos + AntennaTip(), MastBase(), ENERGY, this);
        }
    }
}
