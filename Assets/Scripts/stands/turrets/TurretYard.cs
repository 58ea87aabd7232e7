namespace Tarnwel;

/// <summary>
/// The test stand for turrets: one goes through its whole life there, from the heap of soil to the armed tower that drives
/// after a new wall, with robots, iron, laboratories, an orb and creatures around it.
/// </summary>
public sealed partial class TurretYard : Component, IStand
{
    /// <summary>How far the hero can go to both sides.</summary>
    public const float HALF = 3000;

    /// <summary>So far beyond the ends something still counts as in the yard, and farther out the hero is taken back.</summary>
    const float MARGIN = 60, HERO_OUT = 200;

    readonly World.Roster roster = new();
    World w;
    SceneObject root;

    public bool IsOpen => root != null;
    public bool HeroHere => IsOpen && w.hero.Lives() && w.hero.Object.Parent == root;

    /// <summary>After whatever its buttons have done.</summary>
    public event Action Changed;

    static float Zoom => GameConfig.I.camera.baseZoom / ZoomCore.Current;

    public void Init(World world) => w = world;
    public static bool Inside(float x) => Math.Abs(x) <= HALF + MARGIN;

    public void Open()
    {
        if (IsOpen || w.InScreen) return;
        if (w.PolygonOpen) w.Polygon.Close();
        if (w.GardenOpen) w.Garden.Close();
        if (w.ParadeOpen) w.Parade.Close();
        root = w.LendStage("TurretYardStage", roster);
        (w.CycleT, w.IsNight, w.Daylight) = (0, false, 1);
        w.PlaceCamera(0, Zoom);
        Build();
        Changed?.Invoke();
    }

    public void Close()
    {
        if (!IsOpen) return;
        StopShow();
        fixTest = wreckTest = false;
        Forget();
        root = null;
        w.TakeStageBack();
        Changed?.Invoke();
    }

    public void Toggle()
    {
        if (IsOpen) Close();
        else Open();
    }

    public void Restart()
    {
        if (!IsOpen) return;
        StopShow();
        w.WipeStage();
        Forget();
        Build();
        Changed?.Invoke();
    }

    public void Tick(float dt)
    {
        if (!w.hero.Lives()) return;
        if (fixTest) FixStep(dt);
        if (wreckTest) WreckStep(dt);
        if (!IsOpen) return;
        if (!HeroHere || Math.Abs(w.hero.X) > HALF + HERO_OUT) AddHero();
        if (w.HasIronRequest && !noIron && !ShardHere) DropShard();
        if (ShowRunning) ShowStep(dt);
        else w.FollowHero(dt);
    }

    /// <summary>Whole and full, and back where he begins.</summary>
    public void AddHero()
    {
        if (!IsOpen || !w.hero.Lives()) return;
        w.hero.Restore();
        w.BringHero(World.OrbTrace ? HERO_BY_ORB : HERO_START);
    }

    void MoveHero(float x)
    {
        if (HeroHere) w.BringHero(x);
    }
}
