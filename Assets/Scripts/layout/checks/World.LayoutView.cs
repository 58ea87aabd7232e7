namespace Tarnwel;

// The planner's screen, which shows the whole map at once: cameras photograph it piece by piece.
public sealed partial class World
{
    /// <summary>Times of day that the planner's screen shows, as shares of the day.</summary>
    const float SHOWN_MORNING = 0.18f, SHOWN_NOON = 0.5f, SHOWN_DUSK = 0.922f;

    readonly List<Camera> layoutEyes = [];

    TurretGhosts TurretGhosts => field ??= new(this);

    /// <summary>Shows where turrets could stand and which walls found no place, or stops showing it.</summary>
    public void ShowTurretGhosts(bool on) => TurretGhosts.ShowTurretGhosts(on);

    /// <summary>Returns the world x of each important thing, with the key of its icon in LayoutScreen.ICON_KINDS.</summary>
    public List<(float x, string key)> LayoutIcons()
    {
        var icons = new List<(float x, string key)>();
        foreach (var wall in Walls) Add(wall, "wall");
        foreach (var cave in Caves) Add(cave, "cave");
        Add(RocketSmelter, "smelter");
        Add(Institute, "institute");
        Add(RocketCarousel, "carousel");
        if (worldTree.Lives()) icons.Add((worldTree.X, "tree"));
        foreach (var lab in Labs) Add(lab, "lab");
        Add(Workshop, "pack");
        if (forest.Lives()) icons.Add((forest.X, "forest"));
        if (glassworks.Lives()) icons.Add((glassworks.X, "glassworks"));
        Add(sandOracle, "pack"); // It gives a hero a backpack.
        if (!float.IsNaN(TitanShaftX)) icons.Add((TitanShaftX, "shaft"));
        Add(RocketHive, "hive");
        foreach (var depot in OutpostDepot.All) Add(depot, "depot");
        return icons;

        void Add(Entity thing, string key)
        {
            if (thing.Lives() && !float.IsNaN(thing.X)) icons.Add((thing.X, key));
        }
    }

    /// <summary>Gives each piece of the map that the planner's screen shows a camera of its own.</summary>
    public void HoldLayoutEyes()
    {
        if (LayoutScreen.Chunks is not { } chunks) return;
        while (layoutEyes.Count > chunks.Length) DropEye();
        while (layoutEyes.Count < chunks.Length)
            layoutEyes.Add(new SceneObject("LayoutEye" + layoutEyes.Count, Object).Add<Camera>());
        for (int i = 0; i < chunks.Length; i++)
        {
            var (eye, chunk) = (layoutEyes[i], chunks[i]);
            eye.CopyFrom(V.Cam);
            (eye.Target, eye.HalfHeight, eye.Aspect) = (LayoutScreen.Targets[i], chunk.H / 2, chunk.W / Math.Max(chunk.H, 1));
            PutCamera(eye, chunk.Center.X, chunk.Center.Y);
            eye.Enabled = V.Cam.Enabled;
        }
    }

    void DropEye()
    {
        layoutEyes[^1].Object.Discard();
        layoutEyes.RemoveAt(layoutEyes.Count - 1);
    }

    /// <summary>Lets the cameras take pictures for the planner's screen, or stops them, so that it keeps the last ones.</summary>
    public void RunLayoutCamera(bool on)
    {
        if (V.Cam.Lives()) V.Cam.Enabled = on;
        foreach (var eye in layoutEyes) eye.Enabled = on;
    }

    /// <summary>Gives the view back to the game.</summary>
    public void ReleaseLayoutCamera()
    {
        ShowTurretGhosts(on: false);
        foreach (var wall in Walls)
        {
            if (!wall.Lives()) continue;
            wall.Object.Active = true;
            wall.GameLook();
        }
        foreach (var turret in Turrets)
            if (turret.Lives()) turret.Object.Active = true;
        while (layoutEyes.Count > 0) DropEye();
        var camera = V.Cam;
        (camera.Target, camera.Enabled, camera.Aspect) = (null, true, float.NaN);
        V.camZoom = BaseZoom;
        // The whole map was seen from far above.
        (V.camDrop, V.camDropV) = (0, 0);
        camera.HalfHeight = HALF_SCREEN / BaseZoom;
        if (hero.Lives()) SnapCamera(hero.X, zoom: false);
    }

    /// <summary>Sets the clock to morning (0), noon (1), dusk (2) or night (3).</summary>
    public void ShowDayPhase(int phase)
    {
        BloodNight = false;
        IsNight = phase > 2;
        CycleT = phase switch
        {
            0 => DayLength * SHOWN_MORNING,
            1 => DayLength * SHOWN_NOON,
            2 => DayLength * SHOWN_DUSK,
            _ => NightLength / 2,
        };
        SettleLight();
    }

    /// <summary>Shows or hides the walls, the turrets and the marks of where turrets could stand.</summary>
    public void LayoutWalls(bool show)
    {
        foreach (var wall in Walls)
        {
            if (!wall.Lives()) continue;
            wall.Object.Active = show;
            if (show) wall.LayoutSolid();
        }
        foreach (var turret in Turrets)
            if (turret.Lives()) turret.Object.Active = show;
        TurretGhosts.SetActive(show);
    }
}
