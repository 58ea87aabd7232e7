namespace Tarnwel;

/// <summary>
/// The test stand for backpacks: six walkers in a row, each with another backpack and an enlarged copy of it above. Grams come in
/// and go out, steps shake them, and the shapes can be dragged into another form.
/// </summary>
public sealed partial class PackStand : Component, IStand
{
    /// <summary>The middle of the row.</summary>
    const float CENTER_X = 0;

    /// <summary>How fast the stand runs when it is slowed down.</summary>
    const float SLOW = 0.2f;

    readonly World.Roster roster = new();
    World w;
    SceneObject root;

    /// <summary>Settings of the whole game, which finds them again as they were.</summary>
    (bool Separate, float Grains) before;

    public bool IsOpen => root != null;

    /// <summary>After whatever the panel shows.</summary>
    public event Action Changed;

    /// <summary>The carriers walk to and fro by themselves.</summary>
    public bool Patrol { get; set; }

    /// <summary>Covers never close; otherwise they do as in the game.</summary>
    public bool KeepOpen { get; set; } = true;
    public bool Slow { get; set; }

    static float Zoom => GameConfig.I.camera.baseZoom / ZoomCore.Current;

    public void Init(World world) => w = world;

    public void Open()
    {
        if (IsOpen || w.InScreen) return;
        before = (PackSim.Separate, GameConfig.I.pack.grains);
        root = w.LendStage("PackStandStage", roster);
        (w.Daylight, w.CycleT, w.IsNight) = (1, 0, false);
        if (!SelfTest) LoadShapes();
        undo.Clear();
        BuildCarriers();
        w.PlaceCamera(CENTER_X, Zoom);
        Filling = true;
        if (SelfTest) BeginTest();
        Changed?.Invoke();
    }

    public void Close()
    {
        if (!IsOpen) return;
        foreach (var carrier in carriers) carrier.Pack.Destroy();
        carriers.Clear();
        LetGo();
        StopOrders();
        root = null;
        PackSim.Separate = before.Separate;
        if (SelfTest) GameConfig.I.pack.grains = before.Grains;
        w.TakeStageBack();
        Changed?.Invoke();
    }

    public void Tick(float dt)
    {
        w.PlaceCamera(CENTER_X, Zoom);
        float t = Slow ? dt * SLOW : dt;
        foreach (var carrier in carriers)
        {
            Drive(carrier, t);
            Move(carrier, FlowRate * t);
        }
        EndFlow();
        Mount(t);
        DrawBeams(t);
        foreach (var carrier in carriers)
        {
            carrier.Pack.AlwaysOpen = KeepOpen;
            if (GameInput.Beam()) carrier.Pack.Peek();
            carrier.Pack.Tick(t);
        }
        PlaceLenses();
        EditShapes();
        if (SelfTest) RunTest(dt);
    }

    public void ToggleKeepOpen() => Switch(KeepOpen = !KeepOpen);
    public void TogglePatrol() => Switch(Patrol = !Patrol);
    public void ToggleSlow() => Switch(Slow = !Slow);
    void Switch(bool _) => Changed?.Invoke();

    /// <summary>How grains move, in the whole game: <see cref="Backpack.GRID"/> and so on.</summary>
    public int Grains
    {
        get => Maths.RoundInt(GameConfig.I.pack.grains);
        set
        {
            GameConfig.I.pack.grains = value;
            Changed?.Invoke();
        }
    }

    /// <summary>Grains and parts push each other, or don't.</summary>
    public void ToggleSeparate()
    {
        PackSim.Separate = !PackSim.Separate;
        foreach (var carrier in carriers) carrier.Pack.Sim.Wake();
        Changed?.Invoke();
    }
}
