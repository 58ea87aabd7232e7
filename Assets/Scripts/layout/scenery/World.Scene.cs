namespace Tarnwel;

// The sky behind everything and the planes of ground that move against each other.
public sealed partial class World
{
    /// <summary>A plane of soil, repeated sideways. The higher its number, the nearer it is; −1 isn't one of the planes.</summary>
    public struct Layer
    {
        public SpriteRenderer Sr;

        /// <summary>How far it moves with the camera.</summary>
        public float Scroll;
        public float Width, Y;
        public int Plane;
    }

    public readonly List<Layer> layers = [];
    public int nearPlane = -1;

    /// <summary>How thick the morning fog is.</summary>
    public float fogK;

    /// <summary>The bottom of the near plane, where water meets it.</summary>
    [Party] public static float NearFoot;

    [Unbuilt] public void BuildSky() { }
    [Unbuilt] public void BuildGround() { }
    [Unbuilt] public void AddLayer(string texName, float scroll, float y, int order, int plane) { }

    /// <summary>The picture of a plane, a blank one without the sheet.</summary>
    [Unbuilt] public static Sprite SoilSprite(string name) => null;
    [Unbuilt] public static Material PlaneMaterial(Sprite sprite) => LitMaterial;

    /// <summary>How much of its height a plane keeps when the camera rises.</summary>
    [Unbuilt] public static float PlaneKeep(int plane) => 0;

    /// <summary>Fills what opens under a plane.</summary>
    [Unbuilt] public void Foot(SpriteRenderer sr) { }

    /// <summary>The ridge before everything.</summary>
    [Unbuilt] public void PlaceFore() { }
    [Unbuilt] public static float ForeBottom => 0;

    [Unbuilt] public float ViewSkyLift => 0;
    [Unbuilt] public void SkyViewProps() { }
    [Unbuilt] public void FogColumn(Painter p, float x, float drift, float t) { }

    /// <summary>A far or a middle plane hides the point.</summary>
    [Unbuilt] public bool BehindFarPlans(float x, float y) => false;

    /// <summary>What the watch windows show, by middle and half width; none without one.</summary>
    [Unbuilt] public IReadOnlyList<(float x, float half)> WatchSpans() => null;

    /// <summary>What the second view shows and the first doesn't.</summary>
    [Unbuilt]
    public bool SecondSpan(float half, out float lo, out float hi)
    {
        lo = hi = 0;
        return false;
    }

    /// <summary>There is room for a strait.</summary>
    [Unbuilt] public static bool StraitFree(float x, float half) => true;
}
