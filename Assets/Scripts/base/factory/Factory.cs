namespace Tarnwel;

/// <summary>
/// The factory that sells robots. It needs energy, which is paid into its annex, and iron, which comes on its belt. When it has
/// both, it opens its gate, and a walker at the door can order a robot.
/// </summary>
public sealed partial class Factory : Entity
{
    /// <summary>Half the factory's width in pixels.</summary>
    public const float HALF_W = 84;
    const string SHEET = "factory";

    /// <summary>Side of the factory's sheet in pixels.</summary>
    const int SHEET_SIZE = 168;

    /// <summary>Power of the lamp at the door, and of the one a little higher on the right.</summary>
    const float LAMP_A = 2.4f, LAMP_B = 1.8f;

    /// <summary>Colour of the rails on the survivors' balcony.</summary>
    static readonly Color RAILS = new Color32(110, 116, 128, 255);

    public Annex Annex;
    public Conveyor Belt;

    /// <summary>Whether a chunk of ore is inside, enough for one robot.</summary>
    public bool loaded;

    /// <summary>Whether the factory was ready in the previous frame.</summary>
    bool wasReady;

    Light2D lampA, lampB;
    LightCore.Lamps drawnLamps;
    Decay decay;

    public void Init(float x)
    {
        X = x;
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        MakeSprite(Tex.Frames(SHEET), Band + L_MAIN);
        decay = new(this, "factory_ruin", Band + L_MAIN + 1, HALF_W, ruin: World.I.Lives() && World.I.Pristine ? 0 : 1);
        lampA = World.MakeLight(Object, new(0, 36), LAMP_A, new(1, 0.85f, 0.6f), scale: 3.2f, managed: false);
        lampB = World.MakeLight(Object, new(51, 63), LAMP_B, new(1, 0.6f, 0.25f), scale: 2, managed: false);
        MakeBoard();
        drawnLamps = LightCore.Attach(Spr, offset: 3, SHEET);
        LightCore.Flood(Object, new(0, 76), angle: 180, width: 70, range: 130, new(1, 0.88f, 0.7f), power: 1);
        Survivors.Attach(this, SHEET_SIZE, SHEET_SIZE, RAILS, new Survivors.Balcony(X0: 18, X1: 149, Row: 69, Count: 4));
    }

    /// <summary>How ruined the factory is, from 0 to 1.</summary>
    public float Ruin => decay?.Ruin ?? 0;

    /// <summary>Whether the factory has iron, or needs none.</summary>
    public bool Stocked => Cheats.FreeBuilds || !Belt.Lives() || loaded;
    public bool HasMaterial => loaded;
    bool Paid => Annex.Lives() && Annex.Ready;

    /// <summary>Whether the factory can sell a robot now.</summary>
    public bool Ready => Paid && Stocked;

    /// <summary>Whether the factory can release a robot: it has iron, and its annex, if there is one, is paid.</summary>
    public bool CanRelease => Stocked && (!Annex.Lives() || Annex.Ready);

    /// <summary>Whether the factory is paid, but there is no iron on the belt or inside.</summary>
    public bool Starving => !Cheats.FreeBuilds && Paid && Belt.Lives() && !loaded && !Belt.Feeding && !Belt.HasOre;

    public void SpendMaterial()
    {
        if (Cheats.FreeBuilds) return;
        loaded = false;
        World.I.Alive()?.IronChanged();
    }

    /// <summary>Sets the brightness of the lamps in the factory's picture, from 0 to 1; they are dimmed while the shop is open.</summary>
    public void SetLampShade(float k)
    {
        if (drawnLamps == null) return;
        drawnLamps.Shade = k;
        drawnLamps.Sync();
    }

    /// <summary>Draws the ruin like the factory's own picture, which the shop puts in front of the dark.</summary>
    public void MatchRuin() => decay?.Follow(Spr);

    /// <summary>Whether a save notes iron: a chunk is inside or on its way in.</summary>
    public bool CaptureLoaded => loaded || Belt.Lives() && Belt.Delivering;

    public string Report()
    {
        var (energy, cost) = Annex.Lives() ? (Annex.Energy, Annex.Cost) : default;
        string belt = Belt.Lives() ? Belt.Report() : "ленты нет";
        return FormattableString.Invariant($"энергия={energy:F1}/{cost:F0} цех={(loaded ? 1 : 0)} {belt}");
    }

    protected override void OnFrame()
    {
        if (!World.I.Lives()) return;
        bool ready = Ready;
        if (ready && !wasReady) Wake();
        wasReady = ready;
        FeedShop();
        Glow(ready, Time.Delta);
        if (needLamp.Enabled = Starving) DrawStarving(WorldTime.Now);
        TickDoor(ready, RealClock.Dt);
        if (BuilderMissing) WorkerGhost.Draw(Robot.Role.Builder, Pos, Band + L_OVER, left: false);
        else if (RepairmanMissing) WorkerGhost.Draw(Robot.Role.Repairman, Pos, Band + L_OVER, left: false);
    }

    /// <summary>Takes into the workshop the iron that the arm has brought, and asks for more as soon as there is room.</summary>
    void FeedShop()
    {
        if (!Belt.Lives()) return;
        if (Belt.TakeDelivered())
        {
            loaded = true;
            World.I.IronChanged();
        }
        if (!loaded && !Belt.Feeding && Belt.HasOre) Belt.Consume();
    }
}
