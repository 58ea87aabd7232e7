namespace Tarnwel;

// The stands of a developer's run, each with the panel that drives it.
public partial class World
{
    public TurretFit Fit;
    public PackStand Packs;
    public TitanStand Titans;
    public RocketStand Rockets;

    void BuildSandbox()
    {
        _ = Menu;
        (Polygon = Under<Polygon>(Object)).Init(this);
        (Garden = Under<Garden>(Object)).Init(this);
        (Yard = Under<TurretYard>(Object)).Init(this);
        (Fit = Under<TurretFit>(Object)).Init(this);
        (Packs = Under<PackStand>(Object)).Init(this);
        (Titans = Under<TitanStand>(Object)).Init(this);
        (Rockets = Under<RocketStand>(Object)).Init(this);
        (Parade = Under<Parade>(Object)).Init(this);

        Under<GardenPanel>(Object).Init(Garden);
        Under<TurretYardPanel>(Object).Init(Yard);
        Under<TurretFitPanel>(Object).Init(Fit);
        Under<PackStandPanel>(Object).Init(Packs);
        Under<PolygonPanel>(Object).Init(Polygon);

        (Sandbox = Under<Sandbox>(Object)).Init(this);
        Under<SandboxPanel>(Object).Init(Sandbox);
        Under<SandboxLabels>(Object).Init(Sandbox);
    }

    /// <summary>An open stand takes the place of the game; of several only the first runs.</summary>
    bool TickStand(float dt)
    {
        if (ParadeOpen) { AimOnStand(); Parade.Tick(dt); }
        else if (Fit.Lives() && Fit.IsOpen) Fit.Tick(dt);
        else if (Rockets.Lives() && Rockets.IsOpen) { AimOnStand(); Rockets.Tick(dt); }
        else if (Titans.Lives() && Titans.IsOpen) Titans.Tick(dt);
        else if (Packs.Lives() && Packs.IsOpen) Packs.Tick(dt);
        else if (YardOpen) { AimOnStand(); Yard.Tick(dt); }
        else if (GardenOpen) { AimOnStand(); UpdateTime(dt); Garden.Tick(dt); }
        else if (PolygonOpen) { AimOnStand(); Polygon.Tick(dt); }
        else if (SandboxOpen) { AimOnStand(); UpdateTime(dt); Sandbox.Tick(dt); }
        else return false;
        return true;
    }

    void AimOnStand() => BeamCandidate = Astronaut.Active ? null : FindBeamTarget(Protagonist);
}
