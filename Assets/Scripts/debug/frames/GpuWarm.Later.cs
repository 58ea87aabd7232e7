namespace Tarnwel;

// What a new party will see only much later needn't hold up its start.
public static partial class GpuWarm
{
    /// <summary>
    /// Materials of what takes days to come in the first biome, such as bad weather, hidden rooms, portals and the titan, and
    /// then of what only other biomes have. The soonest come first.
    /// </summary>
    [Lasting(Because.CATALOG)]
    static readonly string[] LATER =
    [
        "Rain", "GroundWet", "Cloud", "SpriteMute", "SpriteIndoors", "StormVeil", "StormSand", "StormBlur", "StormTwister",
        "WreckSmoke", "PortalField", "PortalScreen", "PortalGlitch", "PortalMorph", "PortalClot", "SpriteWhite", "SpriteHit",
        "SpriteUnder", "SaltCrystal", "SaltArm", "OozeFlesh", "SaltFog", "GlassRay", "OracleSand", "OracleGrains", "Flamethrower",
        "BoilHeat", "SnowPile", "SnowFlake", "AuroraCloud", "HealBeam", "PetShimmer", "Water", "UiFilm",
    ];

    /// <summary>Real seconds between two materials that are compiled in a pause, so that its menus stay responsive.</summary>
    const double GAP = 0.5;

    /// <summary>Real seconds of compiling after which the loading screen gets a frame.</summary>
    const double SLICE = 0.2;

    /// <summary>Materials that are still to be compiled.</summary>
    [Lasting(Because.ONCE)] static readonly List<Material> later = [];

    /// <summary>Real time in seconds at which the last material was ready.</summary>
    [Lasting(Because.ONCE)] static double compiledAt;

    /// <summary>Number of materials that are still to be compiled.</summary>
    internal static int Left => later.Count;

    /// <summary>Puts materials off that a new party will need only much later.</summary>
    internal static void PutOff(Material[] materials)
    {
        var shown = Shown();
        foreach (string name in LATER)
            if (Array.Find(materials, m => m.Name == name) is { } material && !shown.Contains(material.ShaderName))
                later.Add(material);
        Camera.BeforeAll += CompileInPause;
    }

    /// <summary>
    /// Compiles for a while materials that were put off but that this world may need at any time; false when none is left.
    /// </summary>
    /// <param name="newParty">True if the world may wait for all that it doesn't show yet; a loaded one needs everything.</param>
    public static bool CatchUp(bool newParty)
    {
        if (later.Count == 0) return false;
        var shown = Shown();
        double from = Time.SinceStart;
        while (Time.SinceStart - from < SLICE)
        {
            // The order doesn't matter here: the world begins when all that it needs is compiled.
            int next = later.FindLastIndex(material => !newParty || shown.Contains(material.ShaderName));
            if (next < 0) return false;
            Compile(next);
        }
        return true;
    }

    /// <summary>The shaders of all that the world shows.</summary>
    static HashSet<string> Shown() =>
        [.. Scenes.All<Renderer>().Where(r => r.Enabled && r.Material.Lives()).Select(r => r.Material.ShaderName)];

    /// <summary>Compiles one material if the game is paused, as a longer frame harms nobody then.</summary>
    static void CompileInPause()
    {
        if (later.Count == 0)
        {
            Camera.BeforeAll -= CompileInPause;
            return;
        }

        bool paused = Time.Scale == 0 && !BootLoop.Running && World.I.Alive() is { LoadVisible: false };
        if (paused && Time.SinceStart - compiledAt > GAP) Compile(0);
    }

    /// <summary>
    /// Compiles a material by drawing samples far from everything, into a corner of the window that is then drawn over.
    /// </summary>
    static void Compile(int index)
    {
        const float FAR_OFF = 200000, HALF_HEIGHT = 16, CORNER = 0.1f;
        var material = later[index];
        later.RemoveAt(index);
        if (!material.Lives()) return;
        stage = new("GpuWarm") { Position = new(0, FAR_OFF) };
        try
        {
            MakeSamples(material);
            var eye = new SceneObject("eye", stage) { Z = -1 }.Add<Camera>();
            (eye.Enabled, eye.HalfHeight, eye.Viewport) = (false, HALF_HEIGHT, new(0, 0, CORNER, CORNER));
            eye.Render();
            // Sees nothing, and so clears the corner.
            eye.Mask = 0;
            eye.Render();
        }
        catch (Exception error)
        {
            Log.Warn($"Прогрев шейдеров: {material.Name} не удался — {error.Message}");
        }
        RemoveSamples();
        compiledAt = Time.SinceStart;
    }
}
