namespace Tarnwel;

// The sky behind everything and the planes of ground that move against each other.
public sealed partial class World
{
    /// <summary>A picture of soil, repeated sideways. Planes are numbered from the farthest; −1 is none of them.</summary>
    public struct Layer
    {
        public SpriteRenderer Sr;

        /// <summary>How far it moves with the camera.</summary>
        public float Scroll;
        public float Width, Y;
        public int Plane;
    }

    public readonly List<Layer> layers = [];

    /// <summary>Veils of haze before the far planes, and pictures of the ground that take the light's colour.</summary>
    public readonly List<SpriteRenderer> hazes = [], groundTinted = [];

    /// <summary>Windows that burn at night in the planes and the far places.</summary>
    public readonly CityWindows Windows = new();

    /// <summary>The base's grass.</summary>
    public readonly Meadow Meadow = new();

    /// <summary>What grows and lies along the ground's edge.</summary>
    public GroundDecor decor;

    /// <summary>The sky is one large square with a material of its own.</summary>
    public Material skyMat;
    public SpriteRenderer skySr;
    public int nearPlane = -1;

    /// <summary>The edge of the ground, and the ridge before everything.</summary>
    public SpriteRenderer groundLayer, foreLayer;

    /// <summary>What fills the screen under them.</summary>
    public SpriteRenderer foreFillSr, deepSr;

    /// <summary>By plane: the strip that fills what opens under it.</summary>
    public readonly Dictionary<SpriteRenderer, SpriteRenderer> feet = [];

    /// <summary>The sky's parts, which are placed in front of each camera that draws.</summary>
    public SceneObject sky, saturn;
    public SceneObject planet => planetSpr?.Object;

    /// <summary>For looking at the sky alone.</summary>
    [Lasting(Because.TOOL)]
    public static bool HideParallax;

    MorningFog MorningFog => field ??= new(this);
    ShootingStars ShootingStars => field ??= new(this);

    /// <summary>How thick the morning fog is, 0 to 1.</summary>
    public float fogK => MorningFog.fogK;

    /// <summary>The bottom of the near plane, where water meets it.</summary>
    [Party] public static float NearFoot;

    /// <summary>How much of its size a plane keeps when the view widens.</summary>
    public static float PlaneKeep(int plane) => plane switch { 0 => Cam.farKeep, 1 => Cam.midKeep, _ => Cam.nearKeep };

    /// <summary>How far a plane sinks under a view that rises: the farther it is, the less.</summary>
    public static float PlaneDrop(float scroll, float lift) => lift * (1 - (1 - scroll) * 0.5f);

    /// <summary>How bright a colour in linear light looks.</summary>
    public static float LinLuma(Color lin) => 0.2126f * lin.R + 0.7152f * lin.G + 0.0722f * lin.B;

    /// <summary>The height whose sky the current view shows.</summary>
    public float ViewSkyLift => vi != 0 ? V.skyLift : SkyLift;

    /// <summary>What the second view shows and the first doesn't.</summary>
    public bool SecondSpan(float half, out float lo, out float hi)
    {
        lo = hi = 0;
        if (Second2 is not { } second || !views[0].Cam.Lives()) return false;
        float x = views[0].Cam.Object.Position.X, other = second.Object.Position.X;
        lo = other < x ? other - half : Math.Max(other - half, x + half);
        hi = other < x ? Math.Min(other + half, x - half) : other + half;
        return hi > lo;
    }
}
