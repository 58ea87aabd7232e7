namespace Tarnwel;

// The stands of a developer's run, and their panels. The polygon is a firing range, where robots fight creatures.
public partial class World
{
    /// <summary>The stand where a part is fitted into a turret's printer.</summary>
    public TurretFit Fit;

    /// <summary>The stand for the backpacks.</summary>
    public PackStand Packs;

    /// <summary>The stand with two titans, their shafts and wrecks.</summary>
    public TitanStand Titans;

    /// <summary>The stand with the launch tower and the workshops for the rocket.</summary>
    public RocketStand Rockets;

    void BuildSandbox()
    {
        // Builds the settings editor during the boot already, since that takes a while.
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

    /// <summary>Runs an open test stand in place of the game; returns false if none is open.</summary>
    bool TickStand(float dt)
    {
        if (OpenStand.Lives())
        {
            if (OpenStand.AimsBeam) AimOnStand();
            OpenStand.Tick(dt);
            return true;
        }
        if (!SandboxOpen) return false;
        AimOnStand();
        UpdateTime(dt);
        Sandbox.Tick(dt);
        return true;
    }

    /// <summary>Finds what the hero's energy beam points at; without the game's own frame, nobody else does.</summary>
    void AimOnStand() => BeamCandidate = Astronaut.Active ? null : FindBeamTarget(Protagonist);
}
