namespace Tarnwel;

/// <summary>The platform in orbit. All who need it share one.</summary>
[RunOrder(50)]
[NotSaved("орбитальная платформа: строится полётом заново")]
public sealed partial class OrbitalPlatform : Component, PollenRibbons.IDeck
{
    public const float W = 1241, PAD_X = 981, PAD_RISE = 6;

    /// <summary>The height one walks on.</summary>
    [Unbuilt] public float DeckY { get; private set; }

    /// <summary>The middle of the rocket's pad, and its surface.</summary>
    [Unbuilt] public float PadX { get; private set; }
    public float PadTop => DeckY + PAD_RISE;
    [Unbuilt] public float Left { get; private set; }
    [Unbuilt] public bool Flip { get; private set; }
    [Unbuilt] public PadStation Station { get; private set; }
    [Unbuilt] public PollenRibbons Ribbons { get; private set; }

    /// <summary>How far a room's view has opened.</summary>
    [Unbuilt] public float RoomShown => 0;

    /// <summary>The platform, new if there is none. Whoever takes it releases it.</summary>
    /// <param name="near">Where the platform's near end lies.</param>
    [Unbuilt]
    public static OrbitalPlatform Acquire(SceneObject parent, float near, int side, float deckY, int order,
        int rocketOrder) => null;
    [Unbuilt] public static void Release(OrbitalPlatform p) { }

    /// <summary>The station grips the landed rocket.</summary>
    [Unbuilt] public void Grab() { }
    [Unbuilt] public void GrabNow() { }
}
