namespace Tarnwel;

// The roots under which the scene's things hang.
public partial class World
{
    /// <summary>Root of all that belongs to the ground below, the biome in play.</summary>
    public SceneObject BiomeRoot { get; private set; }

    /// <summary>Root of all that belongs to space.</summary>
    public SceneObject OrbitRoot { get; private set; }

    /// <summary>
    /// Shapes for which the painter gets ready at the start: those of a frame in the busiest fights, and some to spare. It is no
    /// limit.
    /// </summary>
    const int MOST_SHAPES = 2300;

    /// <summary>Root of the world's own things, also while a test stand is open.</summary>
    public SceneObject MainStage { get; private set; }

    /// <summary>Root of the things in play: those of the open test stand, or else the world's own.</summary>
    public SceneObject Stage { get; set; }

    void BuildRoots()
    {
        GpuWarm.Begin();
        UnitFit.Apply();
        Fx.Load();
        UseRoster(null); // The world's own.
        BiomeRoot = new("Biome", Object);
        OrbitRoot = new("Orbit", Object);
        OrbitView.Add(OrbitRoot);
        MainStage = Stage = new("Stage", BiomeRoot);
        camZoom = BaseZoom;
        LitMaterial = Assets.Load<Material>("Materials/SpriteLit");
        Pallor.Init();
        Painter.I = new(Object, LitMaterial, UnlitMaterial);
        Painter.I.Stock(MOST_SHAPES);
    }

    /// <summary>The first thing of this kind on the open test stand, or else in the world; null if there is none.</summary>
    public T StandOne<T>() where T : Component => Stage.Lives() ? Stage.GetAll<T>(inactiveToo: true).FirstOrDefault() : null;
}
