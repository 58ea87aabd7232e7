namespace Tarnwel;

/// <summary>
/// The test stand where everything stands in a row and can be seen in one walk: buildings with their masts up, deposits, finds, hints,
/// robots at work, and the herds.
/// </summary>
public sealed partial class Parade : Component, IStand
{
    /// <summary>Pixels a second by which the keys move the view.</summary>
    const float PAN_SPEED = 450;

    /// <summary>The hero can go so far beyond the ends of the row, and a view without him begins so far within.</summary>
    const float BEYOND = 150, VIEW_IN = 260;

    readonly World.Roster roster = new();
    World w;
    SceneObject root;

    /// <summary>Half the row, where the hero is put, and the middle of the view.</summary>
    float half, heroSpot, pan;

    /// <summary>It rains on the parade.</summary>
    public bool Wet;

    /// <summary>The animals of the row.</summary>
    public readonly List<Grazer> herd = [];

    public bool IsOpen => root != null;
    public bool HeroHere => IsOpen && w.HeroOnStand;
    public event Action Changed;

    /// <summary>The stand reaches this far to both sides.</summary>
    public float Half => half + BEYOND;

    static float Zoom => GameConfig.I.camera.baseZoom / ZoomCore.Current;

    public void Init(World world) => w = world;

    public void Open()
    {
        if (IsOpen || w.InScreen) return;
        if (w.PolygonOpen) w.Polygon.Close();
        if (w.GardenOpen) w.Garden.Close();
        root = w.LendStage("ParadeStage", roster);
        (w.IsNight, w.CycleT, w.Daylight) = (false, World.DayLength / 2, 1);
        if (w.weather.Lives())
        {
            if (Wet && !w.weather.Held) w.weather.Force(Weather.Phase.Rain, Weather.RainKind.Water);
            w.weather.Settle();
        }
        LineUp();
        if (w.hero.Lives())
        {
            w.hero.Restore();
            w.BringHero(heroSpot);
        }
        pan = HeroHere ? heroSpot : Math.Min(0, VIEW_IN - half);
        w.PlaceCamera(pan, Zoom);
        Changed?.Invoke();
    }

    public void Close()
    {
        if (!IsOpen) return;
        (root, mastHeap) = (null, null);
        herd.Clear();
        w.TakeStageBack();
        Changed?.Invoke();
    }

    public void Toggle()
    {
        if (IsOpen) Close();
        else Open();
    }

    public void Tick(float dt)
    {
        herd.RemoveAll(static beast => !beast.Lives());
        foreach (var beast in herd) beast.Tick(dt, w);
        if (HeroHere)
        {
            pan = Math.Clamp(w.hero.X, -half, half);
            w.FollowHero(dt);
            return;
        }
        pan = Math.Clamp(pan + GameInput.Axis(withMouse: false) * PAN_SPEED * dt, -half, half);
        w.PlaceCamera(pan, Zoom);
    }

    /// <summary>A new thing on the stage.</summary>
    public T Spawn<T>(string name) where T : Component, new() => new SceneObject(name, root).Add<T>();
}
