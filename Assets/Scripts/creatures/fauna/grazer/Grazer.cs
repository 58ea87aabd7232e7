namespace Tarnwel;

/// <summary>A peaceful animal. As it grazes it gathers energy, which a beam can take.</summary>
public partial class Grazer : Entity
{
    /// <summary>
    /// Leave: on its way to its den, or to VanishDist if it has none. Enter: in the den's mouth. Emerge: on its way to the pasture.
    /// </summary>
    protected enum Mood { Graze, Amble, Flee, Leave, Emerge, Enter }

    /// <summary>Height in pixels at which an energy dome ripples when the animal knocks against it.</summary>
    const float DOME_BUMP_Y = 11;

    /// <summary>Speed of an animal that leaves a dome, as a multiple of its pace.</summary>
    const float DOME_PACE = 1.5f;

    /// <summary>
    /// DREGS: grams that are too few for a beam. LEAST_HOLD: minimum grams of a full organ, whatever the settings say.
    /// </summary>
    const float DREGS = 0.05f, LEAST_HOLD = 0.5f;

    /// <summary>Seconds that a pinned animal waits after a beam, and in which a whole organ (Cfg.hold) then refills.</summary>
    const float PIN_WAIT = 0.5f, PIN_REFILL = 1.5f;

    public Fauna.Kind kind;

    /// <summary>Grams of energy in the organ that a beam can empty.</summary>
    public float charge;

    protected Mood mood;
    protected float vx;
    protected int facing = 1;

    /// <summary>Side of the map to which the animal belongs, −1 or 1.</summary>
    int side = 1;

    /// <summary>The den in which the animal lives or into which it has fled; null until one is looked for.</summary>
    Den home;

    /// <summary>
    /// housed: whether the animal has gone into its den. outside: whether it has come out by the door on its way to the pasture,
    /// which may then lead past the mouth.
    /// </summary>
    bool housed, outside;

    /// <summary>Grams to which a pinned animal refills, and the seconds since a beam last took some.</summary>
    float pinFill, drainedT;

    protected static GameConfig.WorldMapCfg Cfg => Fauna.Herd;

    public float Half => kind.Half;

    /// <summary>Whether the animal stands still as an exhibit on the developers' parade of all things.</summary>
    public bool Pinned { get; private set; }

    /// <summary>Whether the animal is in a den because it fled there, and not to rest.</summary>
    public bool Chased { get; private set; }
    public bool Calm => mood is Mood.Graze or Mood.Amble;
    bool Homing => mood is Mood.Leave or Mood.Enter;

    /// <summary>Whether the animal is in its den's mouth, on the way out or in.</summary>
    public bool InMouth => (mood == Mood.Enter || mood == Mood.Emerge && !outside) && home.Lives() && home.Holds(X);

    /// <summary>How brightly the animal is lit in a den's mouth: 0 at its inner end, 1 from its middle on; −1 outside.</summary>
    protected float MouthLight => InMouth ? home.Light(X) : -1;

    /// <summary>Whether the animal has left, into its den or past VanishDist.</summary>
    public bool Gone => housed || mood == Mood.Leave && Home == null && Math.Abs(X) >= VanishDist;

    /// <summary>
    /// Distance from the middle at which an animal without a den is gone: beyond the first cave, or at the edge of a map that
    /// ends sooner.
    /// </summary>
    float VanishDist => Math.Min(World.CAVE_X + Cfg.beyond, Math.Abs(ClampToStage(side * float.MaxValue, World.I)));

    /// <summary>The animal's den, or null. Looks for another one if the old one is gone.</summary>
    public Den Home
    {
        get
        {
            if (!home.Lives() && World.I.Alive() is { } w) home = kind.Lone ? w.LairDen(kind.Home) : w.DenOf(side);
            return home.Alive();
        }
    }

    /// <param name="fill">Grams of energy that it has gathered already.</param>
    public void Init(int herdSide, float x, float fill, Fauna.Kind breed)
    {
        (side, X, charge, kind) = (herdSide, x, fill, breed);
        (targetX, facing) = (x, -herdSide);
        MakeLook();
        Dress();
    }

    public void Tick(float dt, World w)
    {
        float was = X;
        bool free = !Pinned && !LeaveDome(dt);
        if (Pinned) Refill(dt);
        if (free)
        {
            Listen(dt, w);
            Think(dt, w);
        }
        X = ClampToStage(X, w);
        if (free) HoldAtDome(was);
        Show(dt);
    }

    static float ClampToStage(float x, World w) => w.Lives() ? w.ClampToStage(x) : Math.Clamp(x, World.WorldLo, World.WorldHi);

    public GrazerSave Capture() => new()
    {
        kind = kind.Key, side = side, x = X, charge = charge,
        leaving = Homing, coming = mood == Mood.Emerge, pasture = mood == Mood.Emerge ? pasture : 0,
    };

    public override bool Roams => true;
    public override bool CanSupply() => charge > DREGS;
    public override bool HasAntenna() => CanSupply();
    public override Vector2 AntennaFoot() => OrganNow;
    public override float AntennaLen() => 0;

    public override float Drain(float amount)
    {
        float taken = Math.Min(amount, charge);
        (drainedT, charge) = (0, Math.Max(0, charge - taken));
        return taken;
    }

    /// <summary>Fills the organ, as a stroke of lightning does.</summary>
    public void Fill() => charge = Cfg.hold;

    /// <summary>Makes the animal a show-piece that stays in its place, with this many grams, to which it refills.</summary>
    public void Pin(float fill) => (pinFill, Pinned, charge) = (fill, true, fill);

    void Refill(float dt)
    {
        vx = 0;
        drainedT += dt;
        if (drainedT >= PIN_WAIT && charge < pinFill)
            charge = Maths.Toward(charge, pinFill, Math.Max(LEAST_HOLD, Cfg.hold) / PIN_REFILL * dt);
    }

    /// <summary>Lets the animal run out from under an energy dome; false if it isn't under one.</summary>
    bool LeaveDome(float dt)
    {
        if (!EnergyDome.Under(X, Half, side, out int dir, out float outX)) return false;
        vx = Maths.Toward(vx, Pace * DOME_PACE * Weather.Slow * dir, SPEED_UP * Pace * dt);
        if (!Rooted) X += vx * dt;
        if ((X - outX) * dir > 0) X = outX;
        Turn();
        return true;
    }

    void HoldAtDome(float was)
    {
        float held = EnergyDome.Hold(X, was, Half, side, DOME_BUMP_Y);
        if (held != X) (X, vx, targetX) = (held, 0, held);
    }
}
