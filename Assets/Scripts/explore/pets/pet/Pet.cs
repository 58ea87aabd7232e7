namespace Tarnwel;

/// <summary>
/// A small creature that follows its owner. It looks for a job near him when he stops or turns, and when it has caught up with
/// him or finished a job. A kind gives it its looks, its speeds and its job.
/// </summary>
public abstract partial class Pet : Entity
{
    /// <summary>Joy: is glad that its owner stops after a long way. Descend, Rise: jumps off its pedestal, or back onto it.</summary>
    public enum Mode { Stand, Follow, ToTask, Work, Fidget, Joy, Descend, Rise }

    /// <summary>Pixels from its goal at which a pet has arrived.</summary>
    const float ARRIVE = 1.5f;

    /// <summary>Pixels beyond the search radius that a job may usually keep a pet from its owner.</summary>
    const float USUAL_REACH = 40;

    /// <summary>Half the width in pixels of a pet without a picture.</summary>
    const float USUAL_FRONT = 16;

    /// <summary>The pet's number in PetHall.Keys; −1 for a pet that has no place in the pet hall.</summary>
    public int HallIndex = -1;

    /// <summary>Seat of the owner.</summary>
    public int Seat;

    /// <summary>Whether the pet is back on its pedestal to stay, or has none to go to.</summary>
    public bool Seated;
    public Mode State;

    protected Look look;

    /// <summary>Pixels per second; negative to the left.</summary>
    protected float vx;

    /// <summary>Side to which the pet looks, −1 or 1.</summary>
    protected int face = 1;

    /// <summary>Place where the pet stands for its job, and the side to which it looks there.</summary>
    float standX;
    protected int taskFace = 1;

    /// <summary>Seconds until the next fidget, and until the next search for a job.</summary>
    float idleT, seekT;

    /// <summary>Pixels above the ground: by a jump or on a perch, and by hovering.</summary>
    float lift, hoverNow;
    float hoverV;

    public static GameConfig.PetCfg Cfg => GameConfig.I.pets;

    /// <summary>Key of the pet's kind in PetKind.</summary>
    public abstract string Key { get; }
    public float Vx => vx;
    public int Face => face;

    /// <summary>Direction in which the pet looks at its job, −1 or 1.</summary>
    public int TaskFace { get => taskFace; set => taskFace = value; }

    /// <summary>Pixels per second at which the hovering pet rises.</summary>
    public float HoverV => hoverV;

    /// <summary>Place of the pet's body in the world, without the drift that is only drawn. The rules use this one.</summary>
    public Vector2 Stand => new(X + look.BodyShift * face, Pos.Y + lift + hoverNow);

    /// <summary>Half the width of the pet's picture.</summary>
    public float Front => look.Idle is [var rest, ..] ? rest.Rect.Size.X / 2 : USUAL_FRONT;

    bool OnTask => State is Mode.ToTask or Mode.Work;
    bool Jumping => State is Mode.Descend or Mode.Rise;

    protected abstract float RunSpeed { get; }
    protected abstract float WalkSpeed { get; }

    /// <summary>
    /// Looks for a job within a radius of its owner, and remembers it; tells where to stand for it and which way to look.
    /// </summary>
    protected abstract bool FindTask(World w, float ownerX, float radius, out float stand, out int lookTo);

    /// <summary>Does one step of the job; returns true when the job is finished.</summary>
    protected abstract bool Work(float dt);

    /// <summary>Forgets the job. Called when the pet must leave it unfinished; Work itself forgets one that it finishes.</summary>
    protected virtual void DropTask() { }

    /// <summary>Pixels per second on the way to a job.</summary>
    protected virtual float TaskSpeed => WalkSpeed;

    /// <summary>Whether the pet can begin its job from where it is.</summary>
    /// <param name="d">Pixels to the place where the pet stands for the job.</param>
    protected virtual bool AtTask(float d) => Math.Abs(d) <= ARRIVE && Math.Abs(vx) < WalkSpeed;

    /// <summary>Called on the way to a job, for kinds whose job may move meanwhile. There are none now.</summary>
    protected virtual void TaskMoved(ref float stand, ref int lookTo) { }

    /// <summary>Pixels beyond the search radius that a job may keep the pet from its owner.</summary>
    protected virtual float TaskReach => USUAL_REACH;

    /// <summary>Returns the speed that the pet wants while it works, below 0 to the left. Called before each step of Work.</summary>
    protected virtual float WorkPace() => 0;

    /// <summary>Returns the pet's picture at work, t seconds after the work began.</summary>
    protected virtual Sprite WorkFrame(float t) => Cycle(look.Work, look.WorkFps * t);

    /// <summary>Seconds between searches for a job besides those that every pet makes (see <see cref="Pet"/>); 0 for none.</summary>
    protected virtual float SeekEvery => 0;

    /// <summary>Whether the pet makes the searches of SeekEvery also while it follows a moving owner.</summary>
    protected virtual bool SeekOnMove => false;

    /// <summary>Height in pixels at which the pet wants to hover.</summary>
    protected virtual float HoverWant => look.Hover;

    /// <summary>Called last in each of the pet's frames.</summary>
    protected virtual void After(float dt) { }

    /// <summary>Pixels by which the pet's picture is moved, and nothing else.</summary>
    protected virtual Vector2 Bob => default;

    /// <summary>The facing that the pet wants while it has no job; 0 for any.</summary>
    protected virtual int LookAt => 0;

    /// <summary>Pixels that the pet keeps behind its owner.</summary>
    protected virtual float KeepGap => Cfg.keepGap;

    protected static T Make<T>(World w) where T : Pet, new() => new SceneObject(typeof(T).Name, w.Stage).Add<T>();

    protected void Setup(float x, int seat, Look look)
    {
        (X, Seat, this.look) = (x, seat, look);
        TakeBand(BAND_PET, slots: 1);
        MakeSprite(look.Idle, Band + L_MAIN);
        (idleT, hoverNow) = (NextIdle(), look.Hover);
    }

    static float NextIdle() => Dice.Range(Cfg.idleMin, Math.Max(Cfg.idleMin, Cfg.idleMax));

    void Go(Mode mode)
    {
        (State, playT) = (mode, 0);
        if (mode == Mode.Stand) idleT = NextIdle();
        else if (mode == Mode.Follow) apart = 0;
        else if (mode == Mode.Joy) PlaySound(look.JoySound);
        else if (mode == Mode.Fidget && fidget < look.FidgetSound?.Length) PlaySound(look.FidgetSound[fidget]);
    }

    protected void PlaySound(string sound)
    {
        if (!string.IsNullOrEmpty(sound) && Heard) Sfx.At(sound, X);
    }
}
