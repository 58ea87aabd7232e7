namespace Tarnwel;

/// <summary>
/// The beacon, "bug" for short, that marks something for robots to work on. A hero who comes near throws it there by himself.
/// </summary>
public sealed partial class Beacon
{
    const string RELIC = "beacon_relic";

    /// <summary>Pixels by which a thrown beacon rises above the straight line to its place.</summary>
    const float FLY_LIFT = 30;

    /// <summary>Height in pixels at which a hero throws the beacon, and from which it falls when there is no hero.</summary>
    const float THROW_Y = 24, DROP_H = 70;

    /// <summary>Height in pixels of the beacon's light.</summary>
    const float GLOW_Y = 7;

    /// <summary>Frames per second of the beacon's picture.</summary>
    const float FPS = 5;

    /// <summary>Pixels: the side of a pip, and from one pip to the next.</summary>
    const float PIP_SIZE = 1.5f, PIP_STEP = 3;
    static readonly Color GLOW = new(0.72f, 0.9f, 1), GLOW_RELIC = new(1, 0.62f, 0.55f);

    /// <summary>Half the beacon's width in pixels.</summary>
    const float HALF = 8;

    /// <summary>The party's beacons. Those that are gone leave the list when the next one is made.</summary>
    [Party] public static readonly List<Beacon> All = [];

    /// <summary>The kind of robot in whose colour the lamp calls. Who comes is decided in Robot.Tasks.cs, not here.</summary>
    public Robot.Role CallJob = Robot.Role.Miner;
    public bool Landed;

    readonly SceneObject host;
    readonly SpriteRenderer sr;
    readonly Sprite[] frames;

    /// <summary>
    /// The plate that a crystal's beacon holds up while it waits for payment, dark and lit; null for other beacons.
    /// </summary>
    readonly Sprite[] plate;

    /// <summary>Picture of the beacon with its lights off.</summary>
    readonly Sprite idle;

    /// <summary>Where the beacon stands or will land, and where its flight began, relative to the owner.</summary>
    readonly Vector2 spot, from;

    /// <summary>Places of the pips and of the lamp, relative to the spot.</summary>
    readonly Vector2 pipsAt, lampAt;

    /// <summary>The beacon's sorting order.</summary>
    readonly int layer;

    /// <summary>Whether this is the red beacon for a turret's heap of rubble, laboratory or orb.</summary>
    readonly bool relic;

    /// <summary>Share of the flight that is done, 0 to 1.</summary>
    float flyT;

    /// <summary>Frames that the picture has played.</summary>
    float animT;

    /// <summary>Spot and throwFrom are relative to the owner. A beacon that has landed already doesn't fly.</summary>
    /// <param name="pips">Place of the pips that show the price, relative to the spot.</param>
    /// <param name="lamp">Place of the lamp, relative to the spot.</param>
    public Beacon(Entity owner, string sheet, Vector2 spot, Vector2 throwFrom, int order, Vector2 pips, Vector2 lamp,
        bool landed)
    {
        host = owner.Object;
        (this.spot, pipsAt, lampAt, layer, relic, Landed) = (spot, pips, lamp, order, sheet == RELIC, landed);
        from = landed ? spot : throwFrom;
        frames = Tex.Frames(sheet);
        idle = Tex.One(sheet + "_off");
        plate = Tex.Maybe(sheet + "_waits");
        sr = host.AddSprite("beacon", World.LitMaterial, order, at: from);
        sr.Sprite = frames is [var first, ..] ? first : null;
        if (landed) Glow();
        All.RemoveAll(static beacon => !beacon.sr.Lives());
        All.Add(this);
    }

    /// <summary>World x of the ends of the ground on which the beacon stands; null while it flies or when it is gone.</summary>
    public (float Left, float Right)? Ground
    {
        get
        {
            if (!Landed || !sr.Lives() || !sr.Object.ActiveInTree) return null;
            float x = host.Position.X + spot.X;
            return (x - HALF, x + HALF);
        }
    }

    /// <summary>Plays the lamp, and moves a beacon that is still in the air.</summary>
    /// <param name="calling">Whether the work is paid for, and nobody does it.</param>
    /// <param name="alive">Whether there is work to do or to pay.</param>
    public void Tick(float dt, bool calling, bool alive)
    {
        if (!sr.Lives()) return;
        animT += FPS * dt;
        // While it calls a repairman it is dark, so that only the lamp in his colour is seen.
        bool lit = alive && !(calling && CallJob != Robot.Role.Miner) && frames.Length > 0;
        sr.Sprite = lit ? frames[(int)animT % frames.Length] : idle;
        Settle(dt);
        if (!Landed) Fly(dt);
        else if (calling)
            Blinker.Call(CallJob, host.Position + spot + lampAt - Vector2.One, layer + 1, height: 2, Blinker.Seed(host),
                call: true);
    }

    void Fly(float dt)
    {
        float time = Vector2.Distance(from, spot) / Math.Max(1, GameConfig.I.beam.beaconSpeed);
        flyT = time > 0 ? Math.Min(flyT + dt / time, 1) : 1;
        Tumble(Maths.Lerp(from, spot, flyT) + new Vector2(0, 4 * flyT * (1 - flyT) * FLY_LIFT));
        if (flyT < 1) return;
        Landed = true;
        Touchdown();
        Glow();
        Sfx.At("beacon_land", host.Position.X + spot.X);
        if (World.I.Lives()) World.I.Sparks(host.Position + spot + new Vector2(0, 3));
    }

    /// <summary>
    /// Adds the beacon's light. A beacon beside its owner's middle lights beaconReach pixels towards that, and half as many away
    /// from it.
    /// </summary>
    void Glow()
    {
        var cfg = GameConfig.I.light;
        if (cfg.beaconLight <= 0 || !World.I.Lives()) return;
        float reach = Math.Max(1, cfg.beaconReach);
        int side = spot.X > 0.5f ? -1 : spot.X < -0.5f ? 1 : 0;
        var at = new Vector2(0.25f * reach * side, GLOW_Y);
        World.MakeLight(sr.Object, at, cfg.beaconLight, relic ? GLOW_RELIC : GLOW, 0.75f * reach / World.LIGHT_REACH);
    }

    /// <summary>Draws the price as pips, one for each gram.</summary>
    /// <param name="filled">Grams that are paid.</param>
    public void DrawNeed(int total, float filled)
    {
        if (!Landed) return;
        NeedPips(host.Position + spot + pipsAt, total, filled, PIP_SIZE, PIP_STEP, layer + 1);
        if (plate == null || frames.Length == 0 || Painter.I is not { } p) return;
        // In step with the lamp, which is lit in the first half of the beacon's frames.
        bool lit = (int)animT % frames.Length < frames.Length / 2;
        p.Stretch(Tex.Pick(plate, lit ? 1 : 0), host.Position + spot, Vector2.One, Color.White, layer - 1, unlit: lit);
    }

    public void Remove()
    {
        if (!sr.Lives()) return;
        if (World.I.Lives()) World.I.Sparks(sr.Object.Position + new Vector2(0, 3));
        sr.Object.Discard();
    }

    /// <summary>Whether a hero is near enough, and free, to throw a beacon there.</summary>
    public static bool InReach(Entity owner, Vector2 spot, Protagonist hero)
    {
        if (!hero.Lives() || !(Away(owner, spot, hero) < GameConfig.I.beam.beaconThrow)) return false;
        return hero.Machine && !hero.Offline && !Secrets.SeatInside(hero.SeatNo);
    }

    /// <summary>Returns the nearest hero who can throw a beacon there; null without one.</summary>
    public static Protagonist Thrower(Entity owner, Vector2 spot)
    {
        if (!World.I.Lives()) return null;
        Protagonist nearest = null;
        foreach (var hero in World.I.Walkers())
        {
            if (!InReach(owner, spot, hero)) continue;
            if (nearest == null || Away(owner, spot, hero) < Away(owner, spot, nearest)) nearest = hero;
        }
        return nearest;
    }

    /// <summary>Returns the pixels between a hero and the beacon's place.</summary>
    static float Away(Entity owner, Vector2 spot, Protagonist hero) => Math.Abs(hero.X - owner.X - spot.X);

    /// <summary>Returns where a beacon is thrown from, relative to the owner: a hero's hand, or the sky above the spot.</summary>
    public static Vector2 ThrowFrom(Entity owner, Vector2 spot, Protagonist hero) =>
        hero.Lives() ? new(hero.X - owner.X, THROW_Y) : spot + new Vector2(0, DROP_H);
}
