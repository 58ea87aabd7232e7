namespace Tarnwel;

/// <summary>
/// Lets a pilot change between walker and titan, and drives the titan for him. The walker goes to a spot in front of the titan,
/// a drawn scene takes the pilot across, and the empty walker follows the titan by itself.
/// </summary>
public sealed partial class TitanSwap
{
    enum Who { Hero, Titan }

    /// <summary>
    /// Free: no change is under way. HeroToSpot: the pilot in his walker is led to the spot. WalkerToSpot: the titan has stopped,
    /// and the empty walker comes to the spot. Play: the drawn scene. AstroWalk: a pilot on foot goes to the titan.
    /// </summary>
    enum Phase { Free, HeroToSpot, WalkerToSpot, Play, AstroWalk }

    /// <summary>Pixels that the titan keeps from a strait, so that a walker has room in front of it.</summary>
    public const float SHORE_KEEP = 200;

    /// <summary>How quickly the place that Tick returns follows the pilot, per second.</summary>
    const float CAM_RATE = 4;

    /// <summary>The titans among which AstroNear looks for one to board.</summary>
    [Party] static readonly List<TitanSwap> live = [];

    readonly SceneObject root;
    readonly TitanRig rig;

    /// <summary>Left and right end of the titan's range.</summary>
    readonly float lo, hi;

    /// <summary>Sorting order of the titan's body.</summary>
    readonly int baseOrder;

    /// <summary>
    /// The machine in which the pilot sits; during a change, the one that he leaves. A pilot on foot counts as one in his walker.
    /// </summary>
    Who active;
    Phase phase;

    /// <summary>Place of the walker, or of its pilot while he is out on foot; and the place at which the view looks.</summary>
    float heroX, camX;

    /// <summary>Side of the titan on which the walker's spot lies, as the last change chose it: −1 left, 1 right.</summary>
    int side = 1;

    /// <param name="heroAt">Place of the walker.</param>
    /// <param name="lo">Left end of the titan's range; "hi" is the right one.</param>
    /// <param name="walker">The world's walker; without one, a doll is made.</param>
    public TitanSwap(SceneObject root, TitanRig rig, float heroAt, float lo, float hi, int order, Protagonist walker = null)
    {
        (this.root, this.rig, this.lo, this.hi, baseOrder, Walker) = (root, rig, lo, hi, order, walker);
        heroX = camX = heroAt;
        live.Add(this);
        MakeWalker();
        MakeLayers();
        rig.Facing = 1;
        rig.Park();
        ShowParked();
    }

    /// <summary>Place of the titan; once it is destroyed, the place where it last stood.</summary>
    public float TitanX => rig.Lives() ? field = rig.Object.Position.X : field;
    public float HeroX => heroX;
    public int Side => side;

    /// <summary>The world's walker that is bound to this titan; null on a test stand that plays by itself, with a doll.</summary>
    public Protagonist Walker { get; private set; }

    /// <summary>Whether the pilot sits in the walker or is on foot, and no change is under way.</summary>
    public bool InHero => active == Who.Hero && phase == Phase.Free;

    /// <summary>Whether the pilot sits in the titan, and no change is under way.</summary>
    public bool InTitan => active == Who.Titan && phase == Phase.Free;

    /// <summary>Whether the pilot sits in the titan: he drives it, or waits for the walker that he has called.</summary>
    public bool PilotInside => active == Who.Titan && phase is Phase.Free or Phase.WalkerToSpot;

    /// <summary>Whether a change is under way, in any of its phases.</summary>
    public bool Playing => phase != Phase.Free;

    /// <summary>Whether the drawn scene plays in which the pilot crosses over.</summary>
    public bool InPlay => phase == Phase.Play;

    /// <summary>Whether the walker is led to its spot with the pilot in it.</summary>
    public bool HeroMoving => phase == Phase.HeroToSpot;

    public bool AstroWalking => phase == Phase.AstroWalk;

    static GameConfig.TitanCfg Cfg => GameConfig.I.titan;

    /// <summary>
    /// Plays a frame; returns the place at which the view should look. Only the test stand uses that: see TitanField.FollowCam.
    /// </summary>
    /// <param name="up">Whether the pilot has pressed up, which lets him change machines if he can.</param>
    /// <param name="targetX">World x at which the cannon and the rockets aim.</param>
    /// <param name="salvo">Whether to fire rockets if he doesn't change machines now; null means the value of "up".</param>
    public float Tick(float dt, float axis, bool up, bool fire, float targetX, bool? salvo = null)
    {
        if (!InTitan && phase != Phase.WalkerToSpot) rig.TickWithoutPilot(dt);
        float look = phase switch
        {
            Phase.HeroToSpot => HeroToSpot(dt),
            Phase.WalkerToSpot => WalkerToSpot(dt),
            Phase.Play => Play(dt),
            Phase.AstroWalk => AstroWalk(),
            _ => active == Who.Hero ? DriveHero(dt, axis, up) : DriveTitan(dt, axis, up, fire, salvo ?? up, targetX),
        };
        Autopilot();
        return camX = Maths.Lerp(camX, look, Ease.Approach(CAM_RATE * dt));
    }

    float DriveHero(float dt, float axis, bool up)
    {
        if (AstroOut) return heroX = Astronaut.I.X;
        FollowWalker();
        if (up && CanSwap) BeginHeroToSpot();
        else if (doll != null) DriveDoll(dt, axis);
        return heroX;
    }

    float DriveTitan(float dt, float axis, bool up, bool fire, bool salvo, float targetX)
    {
        if (up && CanSwap)
        {
            BeginWalkerToSpot();
            Move(axis: 0, dt);
            return TitanX;
        }
        if (fire) rig.FireCannon(targetX);
        if (salvo) rig.OrderSalvo(targetX, targetY: 0);
        Move(axis, dt);
        return TitanX;
    }

    void Move(float axis, float dt)
    {
        float wanted = rig.Drive(axis, dt), from = TitanX;
        if (wanted == 0) return;
        Shove(wanted);

        // Only an end or a shore holds the legs back. Comparing the steps isn't enough: far from x = 0 they are rounded.
        float goal = from + wanted;
        if (goal < lo || goal > hi || StopAtShore(from, goal) != goal) rig.Held(wanted, TitanX - from);
    }

    /// <summary>Moves the titan by dx pixels, but no farther than to a shore or to the end of its range.</summary>
    public void Shove(float dx) => PutTitan(StopAtShore(TitanX, TitanX + dx));

    static float StopAtShore(float from, float to) => Water.Hold(from, to, flies: false, SHORE_KEEP);

    void PutTitan(float x) => rig.Object.Position = rig.Object.Position with { X = Math.Max(lo, Math.Min(x, hi)) };
}
