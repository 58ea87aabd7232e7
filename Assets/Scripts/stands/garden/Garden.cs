namespace Tarnwel;

/// <summary>The test stand for the tree and those who tend it.</summary>
public sealed partial class Garden : Component, IStand
{
    /// <summary>How far the hero can go to both sides.</summary>
    public const float HALF = 630;

    /// <summary>So far beyond the ends something still counts as on the stand.</summary>
    const float MARGIN = 60;

    /// <summary>Pixels a second by which the keys move the view.</summary>
    const float PAN_SPEED = 450;

    /// <summary>How many times faster the meadow can grow.</summary>
    public const float FAST = 20;

    /// <summary>The daylight of a run that shows the night.</summary>
    const float DARK = 0.1f;

    /// <summary>Robots work where they stand.</summary>
    [Lasting(Because.TOOL)] public static bool Still;

    readonly World.Roster roster = new();
    World w;
    SceneObject root;

    /// <summary>The middle of the view.</summary>
    float pan;

    public bool IsOpen => root != null;
    public bool HeroHere => IsOpen && w.HeroOnStand;
    public TreeCore Tree { get => field.Alive(); internal set; }

    /// <summary>The stand's own meadow, drawn in place of the world's.</summary>
    public Meadow Meadow { get; } = Meadow.ForStand();
    public bool MeadowPaused { get; private set; }
    public bool MeadowFast { get; private set; }

    public event Action Changed;

    static float Zoom => GameConfig.I.camera.baseZoom / ZoomCore.Current;

    public void Init(World world) => w = world;
    public static bool Inside(float x) => Math.Abs(x) <= HALF + MARGIN;

    public void Open()
    {
        if (IsOpen || w.InScreen) return;
        if (w.PolygonOpen) w.Polygon.Close();
        if (w.ParadeOpen) w.Parade.Close();
        root = w.LendStage("GardenStage", roster);
        (w.IsNight, w.CycleT, w.Daylight) = (w.NightDemo, 0, w.NightDemo ? DARK : 1);
        pan = 0;
        w.PlaceCamera(pan, Zoom);
        Changed?.Invoke();
    }

    public void Close()
    {
        if (!IsOpen) return;
        root = null;
        Meadow.StandSet(0);
        (GroundDecor.ShowLawn, GroundDecor.ShowAccents, GroundDecor.StandSalt) = (true, true, 0);
        w.TakeStageBack();
        Changed?.Invoke();
    }

    public void Toggle()
    {
        if (IsOpen) Close();
        else Open();
    }

    /// <summary>Takes everything off the stand but its meadow.</summary>
    public void Clear()
    {
        if (!IsOpen) return;
        w.WipeStage();
        Changed?.Invoke();
    }

    public void Tick(float dt)
    {
        if (!MeadowPaused) Meadow.StandTick(w, dt, MeadowFast ? FAST : 1);
        if (HeroHere)
        {
            pan = Math.Clamp(w.hero.X, -HALF, HALF);
            w.FollowHero(dt);
        }
        else
        {
            pan = Math.Clamp(pan + GameInput.Axis(withMouse: false) * PAN_SPEED * dt, -HALF, HALF);
            w.PlaceCamera(pan, Zoom);
        }
        w.Raid();
    }
}
