namespace Tarnwel;

/// <summary>A creature whose body comes with one of several chassis, its gear, and a sheet for each thing it does.</summary>
public abstract partial class Beast : Enemy
{
    /// <summary>Minimum seconds in which an act's pictures are played.</summary>
    const float LEAST_ACT = 0.05f;
    static readonly Color GLOW = new(0.9f, 0.25f, 0.7f);

    /// <summary>Chassis to take instead of a random one. Must be set before Init.</summary>
    public BeastParts.Gear Forced;

    /// <summary>The creature's chassis; null for a kind that has none.</summary>
    public BeastParts.Gear Gear { get; private set; }

    /// <summary>Whether the creature shows its walk. MoveX sets it; a Think that may stand still clears it first.</summary>
    protected bool Moved;

    /// <summary>Value of <see cref="Front"/>; −1 until it is measured.</summary>
    float front = -1;

    /// <summary>The act that plays: seconds left, seconds in all, and frames per second.</summary>
    float actT, actLen, actFps;

    /// <summary>The light that the creature sheds in the dark.</summary>
    protected Light2D Light { get; private set; }

    public abstract BeastParts.Kind Kind { get; }
    protected virtual float WalkFps => 9;
    string WalkAct => Kind.Walk;
    protected override bool FacesRight => true;

    public override float AimHeight => Kind.Aim;
    public override float WalkSpeed => Kind.Speed(Gear);
    public override string PartsKey => Gear?.Key ?? "";
    protected override float Front => front >= 0 ? front : front = InkAhead(WalkSheet, FacesRight);

    Sprite[] WalkSheet => Tex.Frames(Kind.Sheet(Gear, WalkAct));

    /// <summary>Name of the act that plays, which is part of its sheet's name; null while the creature just walks.</summary>
    protected string Act { get; private set; }
    protected bool Acting => Act != null;

    /// <summary>Share of the act that is over, from 0 to 1.</summary>
    protected float ActK => actLen <= 0 ? 1 : 1 - Maths.Clamp01(actT / actLen);

    /// <summary>Seconds for which the act has played.</summary>
    protected float ActElapsed => actLen - actT;

    public override void ForceParts(string key) => Forced = Kind.Gears.LastOrDefault(gear => gear.Key == key) ?? Forced;

    /// <summary>Chooses the chassis, which everything else depends on, and returns the hit points.</summary>
    public override float HpFor()
    {
        Gear = Forced ?? Kind.Roll();
        return Kind.BodyHp + (Gear?.Hp ?? 0);
    }

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        MakeSprite(WalkSheet, Band + L_MAIN);
        Light = World.MakeLight(Object, new(0, Kind.Aim / 2), intensity: 0.6f, GLOW, scale: 0.4f);
    }

    protected override void Rest(float dt) => Moved = false;
    protected override void Evicted(float dt) => BreakOff();
    protected override void StrikeOnRun(float dt, World w) => BreakOff();

    /// <summary>Ends an act that the creature needn't finish, so that it walks and doesn't slide along in its pose.</summary>
    protected void BreakOff()
    {
        if (Acting && !MidAct && !AtTarget) ActDone(Act);
    }

    public override void MoveX(float dx)
    {
        base.MoveX(dx);
        Moved = true;
    }

    /// <summary>Begins an act: plays its pictures once within this number of seconds.</summary>
    protected void Play(string act, float seconds)
    {
        Act = act;
        actLen = actT = seconds;
        SetSheet(Tex.Frames(Kind.Sheet(Gear, act)));
        actFps = Frames / Math.Max(LEAST_ACT, seconds);
    }

    protected void StopAct()
    {
        if (!Acting) return;
        Act = null;
        SetSheet(WalkSheet);
    }

    /// <summary>Called when the time of an act is over, and again in each frame until it calls StopAct or Play.</summary>
    protected virtual void ActDone(string act) => StopAct();

    protected override void Animate(float dt)
    {
        if (Acting)
        {
            actT -= dt;
            Animate(dt, actFps);
            if (actT <= 0) ActDone(Act);
        }
        else if ((Moved || State == St.Flee) && !AweStill) Animate(dt, WalkFps);
    }

    /// <summary>Walks on for a frame to where Heading leads: to prey or to the base, never home to the lair.</summary>
    protected void StepHome(float dt)
    {
        float heading = Heading(World.I);
        if (heading != 0) MoveX(heading * speed * dt);
    }
}
