namespace Tarnwel;

/// <summary>
/// The test stand for backpacks: six walkers in a row, each with another backpack and an enlarged copy of it above. Grams come in
/// and go out, steps shake them, and the shapes can be dragged into another form.
/// </summary>
public sealed partial class PackStand : TestStand
{
    /// <summary>X of the row's middle.</summary>
    const float CENTER_X = 0;

    /// <summary>Speed of the stand in slow motion, as a share of the usual one.</summary>
    const float SLOW = 0.2f;

    /// <summary>
    /// Settings of the whole game as they were before the stand opened. Separate is restored when it closes, Grains only after a
    /// self-test: what a developer has set here stays.
    /// </summary>
    (bool Separate, float Grains) before;

    /// <summary>Whether the carriers walk to and fro by themselves.</summary>
    public bool Patrol { get; set; }

    /// <summary>Whether the covers always stay open. Otherwise they close as in the game.</summary>
    public bool KeepOpen { get; set; } = true;

    /// <summary>Whether time runs slowly on this stand.</summary>
    public bool Slow { get; set; }

    public override bool AimsBeam => false;

    protected override void SetUp()
    {
        before = (PackSim.Separate, GameConfig.I.pack.grains);
        if (!SelfTest) LoadShapes();
        settled = [.. shapes];
        undo.Clear();
        BuildCarriers();
        w.PlaceCamera(CENTER_X, World.StandZoom);
        Filling = true;
        if (SelfTest) BeginTest();
    }

    protected override void PackUp()
    {
        foreach (var carrier in carriers) carrier.Pack.Destroy();
        carriers.Clear();
        LetGo();
        StopOrders();
        PackSim.Separate = before.Separate;
        if (SelfTest) GameConfig.I.pack.grains = before.Grains;
    }

    public override void Tick(float dt)
    {
        w.PlaceCamera(CENTER_X, World.StandZoom);
        float t = Slow ? dt * SLOW : dt;
        foreach (var carrier in carriers)
        {
            Drive(carrier, t);
            Move(carrier, most: FlowRate * t);   // grams
        }
        EndFlow();
        MovePacks(t);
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

    public void ToggleKeepOpen() => KeepOpen = !KeepOpen;
    public void TogglePatrol() => Patrol = !Patrol;
    public void ToggleSlow() => Slow = !Slow;

    /// <summary>How grains move, in the whole game. One of <see cref="Backpack.GRID"/> and its neighbours.</summary>
    public int Grains
    {
        get => Maths.RoundInt(GameConfig.I.pack.grains);
        set => GameConfig.I.pack.grains = value;
    }

    /// <summary>Switches whether grains and parts lie in layers of their own, where they don't push each other.</summary>
    public void ToggleSeparate()
    {
        PackSim.Separate = !PackSim.Separate;
        foreach (var carrier in carriers) carrier.Pack.Sim.Wake();
    }
}
