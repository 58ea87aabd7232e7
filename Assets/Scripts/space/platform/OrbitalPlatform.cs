namespace Tarnwel;

/// <summary>The platform in orbit, on which rockets land. Both players' flights share one.</summary>
[RunOrder(50)]
[NotSaved("орбитальная платформа: строится полётом заново")]
public sealed class OrbitalPlatform : Component, PollenRibbons.IDeck
{
    /// <summary>Pixels: the platform's width, and the deck's height in its picture.</summary>
    public const float W = PlatformPlan.Width, DECK_TOP = 146;

    /// <summary>The rocket's pad: its middle from the platform's left end, its height over the deck, half its width.</summary>
    public const float PAD_X = PlatformPlan.Pad, PAD_RISE = 6, PAD_HALF = 150;

    /// <summary>Pixels over which the pad's edge slopes down to the deck.</summary>
    const float PAD_SLOPE = 6;

    /// <summary>Steps of sorting order from the rocket up to the warlord.</summary>
    const int WARLORD_OVER_ROCKET = 5;

    [Party] static OrbitalPlatform shared;

    /// <summary>Number of callers that have acquired the platform and not released it yet.</summary>
    int holders;
    DomeLounge[] rooms;
    ShuttleBay bay;

    public static OrbitalPlatform Shared => shared.Alive();

    /// <summary>World height of the deck's surface.</summary>
    public float DeckY { get; private set; }

    /// <summary>World x of the middle of the rocket's pad.</summary>
    public float PadX { get; private set; }

    /// <summary>World height of the pad's surface.</summary>
    public float PadTop => DeckY + PAD_RISE;

    /// <summary>World x of the left edge of the platform's picture.</summary>
    public float Left { get; private set; }

    /// <summary>World height of the lower edge of the platform's picture.</summary>
    public float Bottom { get; private set; }
    public PadStation Station { get; private set; }
    public PlatformEngines Engines { get; private set; }
    public PollenRibbons Ribbons { get; private set; }

    /// <summary>
    /// How far the inside of either room has come into view, 0 to 1; 0 while a player at this computer is out on the platform.
    /// </summary>
    public float RoomShown => rooms == null || PlatformVisit.AnyOutdoors ? 0 : Math.Max(rooms[0].Shown, rooms[1].Shown);

    /// <summary>Returns the platform, a new one if there is none. The caller must release it.</summary>
    /// <param name="right">World x of the platform's right end. This and the rest only count for a new platform.</param>
    /// <param name="deckY">World height of the deck's surface.</param>
    /// <param name="order">Sorting order of the hull.</param>
    /// <param name="rocketOrder">Sorting order of the rocket on its pad.</param>
    public static OrbitalPlatform Acquire(SceneObject parent, float right, float deckY, int order, int rocketOrder)
    {
        if (Shared == null) shared = Create(parent, right, deckY, order, rocketOrder);
        shared.holders++;
        return shared;
    }

    /// <summary>Gives the platform back. It goes when nobody else has acquired it.</summary>
    public static void Release(OrbitalPlatform p)
    {
        if (!p.Lives() || --p.holders > 0) return;

        // A discarded object lives until the end of the frame; nobody may pick it up in that time.
        if (shared == p) shared = null;
        p.Object.Discard();
    }

    /// <summary>Returns the lounge and the cryo room, which are made on the first call.</summary>
    /// <param name="top">Sorting order of the darkness over the world, above which their insides are drawn.</param>
    public DomeLounge[] Rooms(int order, int top) =>
        rooms ??= [new(Object, this, DomeLounge.Dome, order, top), new(Object, this, DomeLounge.Cryo, order, top)];

    /// <summary>Returns the shuttle's bay, which is made on the first call.</summary>
    public ShuttleBay Bay(int order) => bay ??= new(Object, this, order);

    /// <summary>Returns the height of the floor, deck or pad, at x.</summary>
    public float FloorAt(float x) =>
        Maths.Lerp(PadTop, DeckY, (Math.Abs(x - PadX) - PAD_HALF + PAD_SLOPE / 2) / PAD_SLOPE);

    /// <summary>Makes the station's arms grip the landed rocket. GrabNow spares the movement: they hold it at once.</summary>
    public void Grab() => Station.Grab();
    public void GrabNow() => Station.GrabNow();

    static OrbitalPlatform Create(SceneObject parent, float right, float deckY, int order, int rocketOrder)
    {
        var go = new SceneObject("orbital_platform", parent);
        OrbitView.Add(go);
        var p = go.Add<OrbitalPlatform>();
        p.DeckY = Maths.Round(deckY);
        p.PadX = Maths.Round(right - W + PAD_X);
        p.ShowHull(right - W, deckY, order);
        p.Station = new(go, p.PadX, p.PadTop, rocketOrder);
        p.Ribbons = new(go, p, World.I.RibbonsLeft);
        p.Engines = new(p, go, order);
        WarlordBelt.Attach(p, order, rocketOrder + WARLORD_OVER_ROCKET);
        return p;
    }

    void ShowHull(float from, float deckY, int order)
    {
        var hull = Object.Add<SpriteRenderer>();
        (hull.Sprite, hull.Material, hull.Order) = (Tex.One("orbital_platform"), World.LitMaterial, order);
        var box = hull.Sprite?.Bounds ?? new(-W / 2, 0, W, 0);
        Object.Position = Maths.Round(from + W / 2 - (box.X + box.W / 2), deckY - DECK_TOP - box.Y);
        (Left, Bottom) = (Object.Position.X + box.X, Object.Position.Y + box.Y);
    }

    protected override void OnFrame()
    {
        // All that is shown and played here belongs to the orbit's scene.
        using var orbit = World.Orbit(DeckY);
        Station.Tick(Time.Delta);
        Ribbons.Tick(Time.Delta);
        Engines.Tick(Time.Delta);
    }

    protected override void OnGone()
    {
        foreach (var room in rooms ?? []) room.Destroy();
        bay?.Destroy();
        Station?.Destroy();
        Ribbons?.Destroy();
        Engines?.Destroy();
        if (shared == this) shared = null;
    }
}
