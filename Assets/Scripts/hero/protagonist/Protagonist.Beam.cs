namespace Tarnwel;

// While its button is held, the beam carries energy, counted in grams, from the hero to a thing near him, or from there to him.
// Once it carries, it keeps to that thing and direction until nothing is left to carry. Then it goes out until the button is
// pressed again.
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

    /// <summary>Direction of the energy: 1 from the hero to the thing, −1 from there to him, 0 while none flows.</summary>
    public int BeamDir;

    /// <summary>The thing that the beam keeps to since it has begun to carry; null for none.</summary>
    Entity beamLock;

    /// <summary>The direction that the beam keeps to, as in <see cref="BeamDir"/>; 0 while it keeps to nothing.</summary>
    int beamLockDir;

    /// <summary>True after a beam that carried has gone out, until its button is released.</summary>
    bool beamSpent;

    /// <summary>Seconds for which a beam that keeps to a thing has had nothing to carry.</summary>
    float beamIdle;

    /// <summary>Grams left over from the last frame, because they were less than a hundredth. The next frame adds them.</summary>
    float beamCarry;

    /// <summary>Grams moved since the last grain was shown on a mast.</summary>
    float gramFlow;

    /// <summary>The thing that the grams in gramFlow went to or came from.</summary>
    Entity gramTarget;

    /// <summary>The thing that the held beam keeps to; null for none.</summary>
    public Entity BeamLock => beamLockDir != 0 ? beamLock : null;

    /// <summary>Whether the beam can't go on before its button is released.</summary>
    public bool BeamSpent => beamSpent;

    /// <summary>
    /// Whether the player asks to be taken in or up where he stands: with Up, or, while the beam has nothing to do, with Down or
    /// Action, which otherwise switch the beam on.
    /// </summary>
    public bool AsksIn => Ctl.Pressed(GameInput.Command.Up) || Ctl.EnterPressed() && !BeamServes;

    /// <summary>Whether the beam carries energy or fetches planks, or would if its button were pressed now.</summary>
    bool BeamServes
    {
        get
        {
            if (BeamDir != 0) return true;
            if (Candidate.Lives()) return StartDir(Candidate) != 0;
            // Partner isn't the other player here, but a memory plank within the beam's reach, which needs room in the backpack.
            // The lab's tills count as well, but where somebody may be taken in there are none.
            return Secrets.Partner(SeatNo) && HasPlankRoom;
        }
    }

    void UpdateBeam(float dt, World w)
    {
        // Offline isn't about the network: the walker has no beam now, for example aboard a greater machine.
        if (Offline || Secrets.SeatInside(SeatNo)) BeamOff();
        else if (beamSpent || !Ctl.Beam()) DropBeam();
        else if (beamLockDir != 0 && (beamIdle >= BEAM_LOCK_GRACE || !w.BeamReaches(this, beamLock))) SpendBeam();
        else Transfer(dt, beamLockDir != 0 ? beamLock : Candidate, w);
    }

    /// <summary>
    /// Lets the next press switch the beam on again, if the button has been released since the beam went out. Called also while
    /// the player doesn't steer, so that the button may be pressed again before he steers.
    /// </summary>
    void RearmBeam()
    {
        // A menu that stops time also takes the input: Ctl.Beam() is false then, even if the button is still held.
        bool timeStopped = Time.Delta <= 0;
        beamSpent &= timeStopped || Ctl.Beam();
    }

    /// <summary>
    /// Turns the beam off until its button is released. Also called when a press has fetched a plank, so that it moves no energy
    /// besides.
    /// </summary>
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

    /// <summary>Turns the beam off for now. It may go on in the next frame if its button is held.</summary>
    void DropBeam()
    {
        beamLock = BeamTarget = null;
        beamLockDir = BeamDir = 0;
    }

    /// <summary>Moves this frame's energy between the hero and a thing; null for none.</summary>
    void Transfer(float dt, Entity target, World w)
    {
        BeamTarget = target.Lives() ? target : null;
        BeamDir = 0;
        if (BeamTarget == null) return;
        BeamDir = NextDir(target, dt);
        int dir = beamLockDir != 0 ? beamLockDir : BeamDir;
        float step = NextStep(dt, dir < 0 ? IntakeRate : Beam.Flow);
        float moved = BeamDir > 0 ? Give(target, step) : BeamDir < 0 ? Take(target, step) : 0;
        if (beamLockDir == 0 && BeamDir != 0) (beamLock, beamLockDir, beamIdle) = (target, BeamDir, 0);
        ShowGrams(target, moved, w);
        beamPhase = Maths.Repeat(beamPhase + dt * BEAM_SPIN, 1);
    }

    bool CanGive(Entity target) => target.CanAccept() && Energy > 0;

    /// <summary>Whether the thing has energy and the hero has room for some. His backpack may still need time for it.</summary>
    bool CanTake(Entity target) => target.CanSupply() && !Grams.Enough(Energy, MaxEnergy);

    /// <summary>
    /// Returns the direction for a beam that begins: 1 to give, −1 to take, 0 for neither. A thing that can do both is given to as
    /// long as the hero has anything.
    /// </summary>
    int StartDir(Entity target) => CanGive(target) ? 1 : CanTake(target) && PackTakes ? -1 : 0;

    /// <summary>
    /// Returns the direction for this frame, as in <see cref="BeamDir"/>, and counts the seconds without anything to carry.
    /// </summary>
    int NextDir(Entity target, float dt)
    {
        if (beamLockDir == 0) return StartDir(target);
        bool give = CanGive(target), take = CanTake(target);
        // A full backpack (TankFull) ends the taking. If it only can't keep up, PackTakes is false, and the beam waits for it.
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
        // Counted for the hints. Who has given OLD_HAND grams is experienced enough, and counting ends.
        GivenGrams = Math.Min(GivenGrams + given, OLD_HAND);
        return given;
    }

    float Take(Entity target, float step) =>
        step <= 0 ? 0 : Grams.Pour(ref Energy, MaxEnergy, target.Drain(Math.Min(step, MaxEnergy - Energy)));

    /// <summary>Shows each whole gram that arrives: it rings, higher at quick repeats, and runs down the receiver's mast.</summary>
    void ShowGrams(Entity target, float moved, World w)
    {
        if (target != gramTarget) (gramTarget, gramFlow) = (target, 0);
        gramFlow = Math.Min(gramFlow + moved, MOST_FLOW);
        // beamReach is the share of its length to which the beam has grown: no gram arrives before the beam does.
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
