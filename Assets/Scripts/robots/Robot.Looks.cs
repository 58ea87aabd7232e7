namespace Tarnwel;

public partial class Robot
{
    public static readonly Color FEAR_RED = new(1, 44 / 255f, 44 / 255f);

    [Unbuilt] public string HeadSheet => null;
    [Unbuilt] public string ChassisSheet => null;

    /// <summary>How its chassis goes: "legs", "spider", "tracks", "hover", "wheels".</summary>
    [Unbuilt] public string Gait => null;

    /// <summary>The height of its crown.</summary>
    [Unbuilt] public float Top => 0;
    [Unbuilt] public Rect? Body => null;
    [Unbuilt] public Rect? Feet => null;
    [Unbuilt] public Vector2? HeadCenter => null;

    /// <summary>Replaces the list's contents with the layers that are shown.</summary>
    [Unbuilt] public void InkLayers(List<SpriteRenderer> into) { }

    /// <summary>The red of a frightened robot, and how strong it is at a moment.</summary>
    [Unbuilt]
    public static Color FearPulse(float t, out float k)
    {
        k = 0;
        return default;
    }

    [Unbuilt] public static Color FearCloud(float k) => default;
}
