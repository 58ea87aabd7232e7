namespace Tarnwel;

/// <summary>The test stand where robots fight creatures, which come from the right.</summary>
public sealed partial class Polygon : Component, IStand
{
    /// <summary>Between these the creatures walk to and fro.</summary>
    public const float PatrolMin = -60, PatrolMax = 390;

    /// <summary>Where robots are set down, give or take, and where the wall and the turret stand.</summary>
    const float UNIT_X = -210, UNIT_SPREAD = 24, WALL_X = 60, TURRET_X = -140;

    /// <summary>Gunners stand so far behind the wall.</summary>
    const float BEHIND_WALL = 27;

    /// <summary>Pixels a second by which the keys move the view, and the longest frame that moves it, in seconds.</summary>
    const float PAN_SPEED = 450, LONGEST = 0.05f;

    readonly World.Roster roster = new();
    readonly HandCam hand = new();
    World w;
    SceneObject root;

    /// <summary>The party's biome; the stand can be dressed as another.</summary>
    int homeBiome;

    public bool IsOpen => root != null;
    public bool HeroHere => IsOpen && w.HeroOnStand;

    static float Zoom => GameConfig.I.camera.baseZoom / ZoomCore.Current;

    public void Init(World world) => w = world;

    public void Open()
    {
        if (IsOpen || w.InScreen) return;
        if (w.GardenOpen) w.Garden.Close();
        if (w.ParadeOpen) w.Parade.Close();
        root = w.LendStage("PolygonStage", roster);
        (w.Daylight, homeBiome) = (1, World.Biome);
        hand.Reset(0);
        w.PlaceCamera(0, Zoom);
    }

    public void Close()
    {
        if (!IsOpen) return;
        StopTests();
        w.ShowBiome(homeBiome);
        (wall, turret, root) = (null, null, null);
        w.TakeStageBack();
    }

    public void Tick(float dt)
    {
        MoveView(dt);
        roster.Enemies.RemoveAll(static foe => !foe.Lives());
        test?.Invoke(dt);
    }

    void MoveView(float dt)
    {
        if (HeroHere)
        {
            w.FollowHero(dt);
            hand.Reset(w.CameraX);
            return;
        }
        float frame = Math.Min(Time.RealDelta, LONGEST);
        hand.Nudge(GameInput.Axis(withMouse: false) * PAN_SPEED * frame);
        if (!Cheats.Inspect) hand.Step(w.ViewCamera(0), frame);
        hand.X = Math.Clamp(hand.X, -World.SpanHalf, World.SpanHalf);
        w.PlaceCamera(hand.X, Zoom);
    }
}
